namespace Lunvik.Core;

/// <summary>A picture for what can be used, and another for what can't.</summary>
public sealed class MultiStateButton : Component
{
    public required Sprite enabledIcon { get; init; }
    public required Sprite disabledIcon { get; init; }

    public void EnableState() => Get<Image>()!.Sprite = enabledIcon;
    public void DisableState() => Get<Image>()!.Sprite = disabledIcon;
}
