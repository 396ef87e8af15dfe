using System.Collections;

namespace Lunvik.House;

/// <summary>Halts the film while somebody speaks, and lets the player leave it through a fade.</summary>
public sealed class CinematicController : Component
{
    const float LongestWait = 5;

    readonly IEventManager eventManager = GameServices.GetService<IEventManager>()!;
    bool isCinematicMode, isLeaving;

    public required SceneObject skipButton { get; init; }

    Timeline playableDirector => Get<Timeline>()!;

    protected override void OnCreated()
    {
        eventManager.AddEventListener<TimelineSpeedEvent>(TimelineStateEvent);
        eventManager.AddEventListener<SetCinematicEvent>(SetCinematicMode);
        eventManager.AddEventListener<FullScreenTouchEvent>(EnableSkipButton);
        eventManager.AddEventListener<SkipButtonPressEvent>(OnSkipped);
        ZKApp.Audio.TransitionToSnapshot("Before_and_After", 0);
    }

    protected override void OnDestroyed()
    {
        eventManager.RemoveEventListener<TimelineSpeedEvent>(TimelineStateEvent);
        eventManager.RemoveEventListener<SetCinematicEvent>(SetCinematicMode);
        eventManager.RemoveEventListener<FullScreenTouchEvent>(EnableSkipButton);
        eventManager.RemoveEventListener<SkipButtonPressEvent>(OnSkipped);
        eventManager.RemoveEventListener<EndDialogEvent>(ContinueTimeline);
        ZKApp.Audio.TransitionToSnapshot("Map_Edit_Mode", .5f);
    }

    void TimelineStateEvent(TimelineSpeedEvent? speed) => playableDirector.Speed = speed is { timelineState: CinematicSpeedEnum.PAUSE } ? 0 : 1;

    void SetCinematicMode(SetCinematicEvent? mode)
    {
        isCinematicMode = mode is { IsEnabled: true };
        if (!isCinematicMode && skipButton.Exists()) skipButton.Active = false;
    }

    void EnableSkipButton(FullScreenTouchEvent? touch)
    {
        if (skipButton.Exists() && playableDirector.Speed >= 1 && isCinematicMode) skipButton.Active = true;
    }

    /// <summary>The film halts for a dialogue, if there is one.</summary>
    public void Say(string narrative)
    {
        var said = new CinematicNarrativeEvent(narrative) { IgnoreHasPlayedEvent = true };
        eventManager.DispatchEvent(said);
        if (!said.IsTold) return;
        eventManager.DispatchEvent(new TimelineSpeedEvent { timelineState = CinematicSpeedEnum.PAUSE });
        eventManager.AddEventListener<EndDialogEvent>(ContinueTimeline);
    }

    void ContinueTimeline(EndDialogEvent? end)
    {
        eventManager.RemoveEventListener<EndDialogEvent>(ContinueTimeline);
        eventManager.DispatchEvent(new TimelineSpeedEvent { timelineState = CinematicSpeedEnum.PLAY });
    }

    void OnSkipped(SkipButtonPressEvent? press) => FadeOutCinematic();

    /// <summary>The house takes its place again behind the colour.</summary>
    public void FadeOutCinematic()
    {
        if (isLeaving) return;
        isLeaving = true;
        ZKApp.InstanceManager.InstantiateAs<FadeBehaviour>(Template.At("Story/Fade")!)!.OnCompleteFadeIn += () => eventManager.DispatchEvent<OnCinematicExitEvent>();
    }

    /// <summary>What has just come or gone in the house isn't shown before light has settled on it.</summary>
    public void WaitForLight(Timeline line)
    {
        line.IsPaused = true;
        Run(WaitForIt());

        IEnumerator WaitForIt()
        {
            double end = Time.UnscaledTotal + LongestWait;
            // What comes and goes in this frame is only seen in the next.
            yield return Wait.Seconds(0);
            yield return Wait.Until(() => World.Current.IsSharp || Time.UnscaledTotal > end);
            line.IsPaused = false;
        }
    }

    [Template("Story/Fade")]
    static SceneObject Fade()
    {
        var image = new Image { Colour = Paint.Violet.WithAlpha(0) };
        var fade = new SceneObject("Fade") { new Canvas { Order = 100 }, new SceneObject("Colour") { Rect.Filling(-2), image } };
        return fade.With(_ => new FadeBehaviour { fadeImage = image, fadeInColor = Paint.Violet, fadeOutColor = Paint.Violet.WithAlpha(0), fadeTime = .6f });
    }
}
