namespace Lunvik.House;

/// <summary>The player has seen enough of a comic or film. Sent without an event.</summary>
public sealed class SkipButtonPressEvent : ZKEvent;

/// <summary>The player needn't wait where a comic or film does. Sent without an event.</summary>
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
