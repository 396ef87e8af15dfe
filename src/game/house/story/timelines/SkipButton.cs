namespace Lunvik.House;

/// <summary>The player has seen enough of a comic or film. Listeners get null.</summary>
public sealed class SkipButtonPressEvent : ZKEvent;

/// <summary>The player needn't wait where a comic or film does. Listeners get null.</summary>
public sealed class TimelineSkipStepEvent : ZKEvent;

/// <summary>Ends a comic or film, once.</summary>
public sealed class SkipButton : Component
{
    protected override void OnCreated() => Get<Button>()!.Clicked += OnSkipButtonPressed;

    void OnSkipButtonPressed()
    {
        GameServices.GetService<IEventManager>()!.DispatchEvent<SkipButtonPressEvent>();
        ZKApp.InstanceManager.Destroy(Object);
    }
}
