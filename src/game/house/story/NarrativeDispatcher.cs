using Lunvik.Analytics;
using Lunvik.Economy;
using static ZKQuorl.Flow.ZKMachinaStates;

namespace Lunvik.House;

/// <summary>Lets the friends talk about what happens, each thing once.</summary>
public interface INarrativeDispatcher
{
    void Initialize(INarrativeSystem narrativeSystem, IEventManager eventManager, IGameAnalytics? gameAnalytics);
}

public sealed class NarrativeDispatcher(IZKMachina flow) : INarrativeDispatcher
{
    const string NARRATIVE_MAP_ASSET_BUNDLE_NAME = "narrativemap", DEFAULT_NARRATIVE_MAP_NAME = "NarrativeMap";

    static readonly ZKMachinaStates[] dialogues = [DIALOG, DIALOG_ONBOARD, DIALOG_ONBOARD_NO_BACK, DIALOG_CINEMATIC, DIALOG_ONBOARD_HOUSE];

    readonly NarrativeMap map = BundleResources.LoadAsset<NarrativeMap>(NARRATIVE_MAP_ASSET_BUNDLE_NAME, DEFAULT_NARRATIVE_MAP_NAME) ?? new();
    INarrativeSystem narrativeSystem = null!;
    IEventManager eventManager = null!;
    INarrativeFinishedAnalytics? narrativeFinishedAnalytics;

    public void Initialize(INarrativeSystem narrativeSystem, IEventManager eventManager, IGameAnalytics? gameAnalytics)
    {
        (this.narrativeSystem, this.eventManager, narrativeFinishedAnalytics) = (narrativeSystem, eventManager, gameAnalytics?.NarrativeFinished());
        eventManager.AddEventListener<UnlockRoomEvent>(Tell);
        eventManager.AddEventListener<PostUnlockRoomEvent>(Tell);
        eventManager.AddEventListener<MasteredRoomEvent>(Tell);
        eventManager.AddEventListener<PostMasteredRoomEvent>(OnPostMasteredRoomEvent);
        eventManager.AddEventListener<EnterHouseEvent>(Tell);
        eventManager.AddEventListener<FinishHouseEvent>(Tell);
        eventManager.AddEventListener<PostMasteredHouseEvent>(Tell);
        eventManager.AddEventListener<UnlockSlotEvent>(Tell);
        eventManager.AddEventListener<DecorateSlotEvent>(OnDecorateSlotEvent);
        eventManager.AddEventListener<MilestoneSlotEvent>(Tell);
        eventManager.AddEventListener<OnboardingEvent>(Tell);
        eventManager.AddEventListener<CinematicNarrativeEvent>(Tell);
        foreach (var state in dialogues) flow.AddStateListener(state, StateCallback.OnExit, OnDialogExit);
        foreach (var dialogue in narrativeSystem.GetIncompleteNarratives().Where(ComesAgain).ToArray()) DoShowNarrative(dialogue);
    }

    /// <summary>True for a dialogue that is told again if the game is closed in its middle. What is said in a film comes again with the film.</summary>
    static bool ComesAgain(NarrativeBundleData dialogue) => !dialogue.canQuitGame && dialogue.TargetState != CINEMATIC;

    /// <summary>What has happened counts as told even without a dialogue: one that is written later is for new players.</summary>
    void Tell(TriggeredEvent? happened)
    {
        if (happened is null) return;
        var trigger = new EventTrigger(happened.Type, happened.GetSupportInfo());
        var dialogue = map.GetNarrative(trigger);
        bool isWaiting = dialogue is not null && ComesAgain(dialogue) && narrativeSystem.IsIncompleteNarrative(dialogue.AssetBundleName, dialogue.NarrativeName, dialogue.TargetState);
        happened.IsTold = isWaiting;
        if (!happened.IgnoreHasPlayedEvent && narrativeSystem.HasPlayedTrigger(trigger.Type, trigger.SupportInfo)) return;
        narrativeSystem.RegisterPlayedTrigger(trigger.Type, trigger.SupportInfo);
        if (dialogue is null || isWaiting) return;
        happened.IsTold = true;
        DoShowNarrative(dialogue);
    }

    void OnDecorateSlotEvent(DecorateSlotEvent? decoration)
    {
        if (decoration is { IsFirstTime: true }) Tell(decoration);
    }

    void DoShowNarrative(NarrativeBundleData dialogue)
    {
        narrativeSystem.RegisterNarrativeStart(dialogue.AssetBundleName, dialogue.NarrativeName, dialogue.TargetState, dialogue.canQuitGame, dialogue.SupportInfo);
        flow.ScheduleTrigger(dialogue.TargetState, dialogue.canQuitGame ? ZKMachinaTriggers.DialogOnboard : ZKMachinaTriggers.Dialog, new FlowvineDialogParams
        {
            AssetBundleName = dialogue.AssetBundleName, DialogSceneName = dialogue.NarrativeName, CanQuitGame = dialogue.canQuitGame, SupportInfo = dialogue.SupportInfo,
        });
    }

    void OnDialogExit(ZKMachinaScreenBase? screen)
    {
        if (screen is not FlowvineDialogScreen { ScreenParams: FlowvineDialogParams dialogue } shown) return;
        narrativeFinishedAnalytics?.LogFinishedDialogue(dialogue.DialogSceneName, shown.NarrativeOrder, shown.IsDialogSkipped, 0, 0);
        narrativeSystem.HasShownNarrativeCompletely(dialogue.AssetBundleName, dialogue.DialogSceneName);
    }

    /// <summary>A room is finished and the next one is open: a good moment to ask for a rating.</summary>
    void OnPostMasteredRoomEvent(PostMasteredRoomEvent? mastered)
    {
        Tell(mastered);
        eventManager.AddEventListener<PostUnlockRoomEvent>(OnUnlockRoomAfterMasteredEvent);
    }

    void OnUnlockRoomAfterMasteredEvent(PostUnlockRoomEvent? unlocked)
    {
        eventManager.RemoveEventListener<PostUnlockRoomEvent>(OnUnlockRoomAfterMasteredEvent);
        GameServices.GetService<IRatingController>()?.ShowRatingPopup(HOUSE);
    }
}
