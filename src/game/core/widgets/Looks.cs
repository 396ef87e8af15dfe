namespace Lunvik.Core;

/// <summary>Lets the state machine on its object show whether something is on.</summary>
public sealed class AnimatedToggle : Component
{
    public void Toggle(bool isOn) => Get<StateMachine>()!.Set(isOn ? "ON" : "OFF");
}

/// <summary>A picture for what can be used, and another for what can't.</summary>
public sealed class MultiStateButton : Component
{
    public required Sprite enabledIcon { get; init; }
    public required Sprite disabledIcon { get; init; }

    public void EnableState() => Get<Image>()!.Sprite = enabledIcon;
    public void DisableState() => Get<Image>()!.Sprite = disabledIcon;
}

/// <summary>Stays where its parent is.</summary>
public sealed class LockedPosition : Component
{
    protected override void OnUpdate() => Object.LocalPosition = default;
}
