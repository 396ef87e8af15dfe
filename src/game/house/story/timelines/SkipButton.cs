namespace Lunvik.House;

/// <summary>The player has seen enough of a comic or film. Listeners get null.</summary>
public sealed class SkipButtonPressEvent : ZKEvent;

/// <summary>The player needn't wait where a comic or film does. Listeners get null.</summary>
public sealed class TimelineSkipStepEvent : ZKEvent;

/// <summary>Ends a comic or film, once. It comes with the first touch.</summary>
public sealed class SkipButton : Component
{
    const float ComeSeconds = .34f;

    public static SceneObject Build() => Kit.Skip().With(_ => new SkipButton()).Shown(false);

    protected override void OnCreated()
    {
        Get<Button>()!.Clicked += OnSkipButtonPressed;
        Object.Rect.SlideYTo(Object.Rect.AnchoredPosition.Y, ComeSeconds).From(200).Unscaled().Play();
    }

    void OnSkipButtonPressed()
    {
        GameServices.GetService<IEventManager>()!.DispatchEvent<SkipButtonPressEvent>();
        ZKApp.InstanceManager.Destroy(Object);
    }
}
