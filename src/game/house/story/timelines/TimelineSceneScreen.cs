using System.Collections;
using Lunvik.Analytics;

namespace Lunvik.House;

/// <summary>Shows a comic or film over the scene, and lets whoever opened it know of its end.</summary>
public sealed class TimelineSceneScreen : ZKMachinaScreenBase
{
    const float FadeSeconds = .4f;

    readonly IEventManager eventManager = GameServices.GetService<IEventManager>()!;
    readonly ZKBackKeyAction backKey;
    SkipButton? skipButton;
    Timeline? director;
    int narrativeOrder;
    bool wasSkipped;

    public TimelineSceneScreen() => backKey = new(BackKeyListener, shouldPopAutomatically: false);

    CanvasGroup? Picture => director!.Get<CanvasGroup>();
    TimelineScreenParams Story => (TimelineScreenParams)ScreenParams!;

    protected override IEnumerator ShowAnimation()
    {
        ZKBackKeyManager.Instance.PushAction(backKey);
        yield return base.ShowAnimation();
        yield return StoryScene.Load(Story.BundleName, Story.SceneName);
        // Without its file it's over at once.
        if (!Scenes.IsLoaded(Story.SceneName))
        {
            Run(GoOn(Story.AfterTimelineCallback));
            yield break;
        }
        Init();
        if (Picture is { } picture) yield return picture.FadeTo(1, FadeSeconds).From(0).Unscaled().Play();
    }

    void Init()
    {
        director = Scenes.Find<Timeline>()!;
        director.Object.Add(new TimelineDirectorMonitor()).OnTimelineEnd += OnTimelineEnd;
        narrativeOrder = Story.NarrativeOrder > 0 ? Story.NarrativeOrder
            : GameServices.GetService<IGameAnalyticsParameterHub>()?.GetKeyValue(AnalyticsConstants.CURRENT_HOUSE_NARRATIVE_ORDER) as int? ?? 0;
        GameServices.GetService<IGameAnalytics>()?.NarrativeStarted().LogNarrativeStarted(Story.SceneName, narrativeOrder);
        skipButton = Scenes.Find<SkipButton>(inactive: true);
        eventManager.AddEventListener<SkipButtonPressEvent>(OnSkipButtonPressed);
    }

    void OnTimelineEnd()
    {
        eventManager.RemoveEventListener<SkipButtonPressEvent>(OnSkipButtonPressed);
        Run(GoOn(Story.AfterTimelineCallback));
    }

    void OnSkipButtonPressed(SkipButtonPressEvent? press)
    {
        eventManager.RemoveEventListener<SkipButtonPressEvent>(OnSkipButtonPressed);
        wasSkipped = true;
        director!.Speed = 0;
        if (Story.SkipButtonCallback is { } skipped) Run(GoOn(skipped));
    }

    /// <summary>When whoever opened it leads nowhere else, the player comes back to where it was opened.</summary>
    IEnumerator GoOn(Action? callback)
    {
        yield return Wait.Until(() => Flow.IsInFront(this));
        callback?.Invoke();
        if (Flow.IsInFront(this)) Flow.DispatchTrigger(ZKMachinaTriggers.BackKey);
    }

    /// <summary>The back key goes on a step, and shows the button that leaves.</summary>
    void BackKeyListener()
    {
        if (skipButton.Exists()) skipButton.Object.Active = true;
        eventManager.DispatchEvent<TimelineSkipStepEvent>();
    }

    protected override IEnumerator HideAnimation()
    {
        ZKBackKeyManager.Instance.RemoveAction(backKey);
        eventManager.RemoveEventListener<SkipButtonPressEvent>(OnSkipButtonPressed);
        if (!director.Exists()) yield break;
        if (Picture is { } picture) yield return picture.FadeTo(0, FadeSeconds).Unscaled().Play();
        yield return BundleResources.UnloadScene(Story.BundleName, Story.SceneName);
        var report = GameServices.GetService<IGameAnalytics>()?.NarrativeFinished();
        if (ScreenName.EqualsIgnoreCase("CINEMATIC")) report?.LogFinishedCinematic(Story.SceneName, narrativeOrder, wasSkipped);
        else report?.LogFinishedComic(Story.SceneName, narrativeOrder, wasSkipped);
    }

    [Template("Screens/Introduction")] static SceneObject Introduction() => Build();
    [Template("Screens/Cinematic")] static SceneObject Cinematic() => Build();

    static SceneObject Build() => new SceneObject("Timeline") { Rect.Filling() }.With(_ => new TimelineSceneScreen { UsesDefaultModal = false });
}
