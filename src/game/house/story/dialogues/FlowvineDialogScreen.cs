using System.Collections;
using Lunvik.Analytics;

namespace Lunvik.House;

/// <summary>Which dialogue to show.</summary>
public sealed class FlowvineDialogParams : Asset
{
    public string? SupportInfo { get; init; }
    public required string DialogSceneName { get; init; }
    public required string AssetBundleName { get; init; }

    /// <summary>The back key leaves it.</summary>
    public bool CanQuitGame { get; init; }
}

/// <summary>Brings a dialogue over the state below, and goes back there when it has ended.</summary>
public sealed class FlowvineDialogScreen : ZKMachinaScreenBase
{
    const float fadeDelay = .5f;

    readonly IEventManager eventManager = GameServices.GetService<IEventManager>()!;
    readonly ZKBackKeyAction backKey;
    bool isLeaving;

    public FlowvineDialogScreen() => backKey = new(HandleBackKey, shouldPopAutomatically: false);

    public bool IsDialogSkipped { get; private set; }

    /// <summary>Its place among the stories of the house.</summary>
    public int NarrativeOrder { get; private set; }

    protected override IEnumerator ShowAnimation()
    {
        Object.Active = true;
        ZKBackKeyManager.Instance.PushAction(backKey);
        eventManager.AddEventListener<EndDialogEvent>(OnEndDialogEvent);
        if (ScreenParams is FlowvineDialogParams dialogue)
        {
            NarrativeOrder = GameServices.GetService<IGameAnalyticsParameterHub>()?.GetKeyValue(AnalyticsConstants.CURRENT_HOUSE_NARRATIVE_ORDER) as int? ?? 0;
            GameServices.GetService<IGameAnalytics>()?.NarrativeStarted().LogNarrativeStarted(dialogue.DialogSceneName, NarrativeOrder);
            yield return StoryScene.Load(dialogue.AssetBundleName, dialogue.DialogSceneName);
            if (Scenes.IsLoaded(dialogue.DialogSceneName)) yield break;
        }
        else this.LogError("Invalid params!");
        // Nobody would ever end it.
        Leave(ZKMachinaTriggers.BackKey);
    }

    void HandleBackKey()
    {
        if (ScreenParams is FlowvineDialogParams { CanQuitGame: true }) Leave(ZKMachinaTriggers.House);
    }

    void OnEndDialogEvent(EndDialogEvent? end)
    {
        if (end is not null) IsDialogSkipped = end.IsSkipped;
        Leave(ZKMachinaTriggers.BackKey);
    }

    /// <summary>Several may end it at the same time, and a second trigger would close what lies below.</summary>
    void Leave(ZKMachinaTriggers trigger)
    {
        if (!isLeaving) Flow.DispatchTrigger(trigger);
        isLeaving = true;
    }

    protected override IEnumerator HideAnimation()
    {
        // A finger that is still down must not go on to turn the house.
        Touches.CancelAll();
        ZKBackKeyManager.Instance.RemoveAction(backKey);
        eventManager.RemoveEventListener<EndDialogEvent>(OnEndDialogEvent);
        if (Scenes.Find<Talk>() is { } talk) yield return talk.Leave();
        if (ScreenParams is FlowvineDialogParams dialogue && Scenes.IsLoaded(dialogue.DialogSceneName))
            yield return BundleResources.UnloadScene(dialogue.AssetBundleName, dialogue.DialogSceneName);
        // What comes next has a dark of its own, and the scene would only flash up between the two.
        if (Flow.NextAfter(ZKMachinaStates.HOUSE) is null) yield return Wait.Seconds(fadeDelay - Talk.LeaveSeconds);
    }

    [Template("Screens/Dialog")]
    static SceneObject Build() => new SceneObject("Dialog") { Rect.Filling() }.With(_ => new FlowvineDialogScreen { UsesDefaultModal = false });
}
