using ZKQuorl.Flow;

namespace Match3Base;

/// <summary>The match's screen round the board: moves, Skip, and the way out.</summary>
public sealed class Match3SceneView : Component, IMatch3SceneView
{
    ZKBackKeyAction? givingUp;
    CounterUI? moveCounterUI;
    IEventManager? eventManager;
    IMatch3Statistics? match3Statistics;
    IZKMachina? screens;

    public required Button SkipBonusButton { get; init; }
    public required SceneObject quitButton { get; init; }

    /// <summary>What may be used only while the board rests.</summary>
    public required CanvasGroup holderPanelCanvas { get; init; }

    public void Init(int numberOfMoves, IMatch3Statistics match3Statistics)
    {
        this.match3Statistics = match3Statistics;
        screens = Surroundings.Screens;
        eventManager = Match3Services.Instance.GetService<IEventManager>()!;
        eventManager.AddEventListener<OnHidingMatch3SceneElementsEvent>(HideMatch3Elements);
        eventManager.AddEventListener<TouchInteractionEvent>(SetTouchInteraction);
        eventManager.AddEventListener<OnWinningGameEvent>(HideQuitGameButton);
        eventManager.AddEventListener<OnMatch3GameStarted>(ShowQuitGameButton);
        eventManager.AddEventListener<UpdateMovesCounterEvent>(UpdateMovesCounterUI);
        screens?.AddStateListener(ZKMachinaStates.MATCH3, StateCallback.OnReturnToFront, OnReturnToMatch3);
        screens?.AddStateListener(ZKMachinaStates.GAME_OVER_BANNER, StateCallback.OnEnter, OnPostGameOverShown);

        // Before, there is nothing yet that one could give up.
        quitButton.Get<Button>()!.Clicked += OnGiveUpButtonClicked;

        if (Scenes.All<CounterUI>(inactive: true) is not [var counter])
        {
            Log.Error("There should be only one CounterUI in the scene");
            throw new InvalidOperationException("More than one CounterUI in match3 scene");
        }
        moveCounterUI = counter;
        counter.UpdateCounter(numberOfMoves, numberOfMoves, false);
        if (Scenes.Find<StageIndexUI>(inactive: true) is { } level)
        {
            level.SetStageIndex(match3Statistics.GetStageIndex());
            if (match3Statistics.GetStage().IsHardLevel()) level.Object.Harden();
        }
        Scenes.Find<Match3CharacterMoodController>(inactive: true)?.Follow(eventManager);
    }

    protected override void OnStarted() => SkipBonusButton.Clicked += SkipBonus;

    public void SkipBonus() => eventManager?.DispatchEvent(new SkipBonusEvent());
    public void EnableSkipBonus() => SkipBonusButton.Object.Active = true;

    void UpdateMovesCounterUI(UpdateMovesCounterEvent e) => moveCounterUI?.UpdateCounter(e.OldValue, e.NewValue, false);
    void ShowQuitGameButton(OnMatch3GameStarted? signal) => quitButton.Active = true;

    void HideQuitGameButton(OnWinningGameEvent? signal) => quitButton.Active = false;

    void SetTouchInteraction(TouchInteractionEvent e) => holderPanelCanvas.Interactable = e.Enable;
    void HideMatch3Elements(OnHidingMatch3SceneElementsEvent? signal) => SkipBonusButton.Object.Active = false;

    /// <summary>From now on the key asks whether to leave. It's asked for once, and stays below what other screens ask for.</summary>
    void OnReturnToMatch3(ZKMachinaScreenBase? screen)
    {
        if (givingUp is null) ZKBackKeyManager.Instance.PushAction(givingUp = new(OnGiveUpButtonClicked, shouldPopAutomatically: false));
    }

    void OnPostGameOverShown(ZKMachinaScreenBase? screen) => GiveBackKey();

    void GiveBackKey()
    {
        if (givingUp is not null) ZKBackKeyManager.Instance.RemoveAction(givingUp);
        givingUp = null;
    }

    public void OnGiveUpButtonClicked()
    {
        // Nobody gives up what is won, even if the last goal still flies to its counter.
        if (Get<Match3GoalsController>()!.HasCompletedAllGoals()) return;
        eventManager?.DispatchEvent<OnGiveUpOpened>();
        screens?.ScheduleTrigger(ZKMachinaStates.MATCH3, ZKMachinaTriggers.Match3GiveUp, new GiveUpParams { match3Statistics = match3Statistics! });
    }

    protected override void OnDisabled()
    {
        Time.Scale = 1;
        ZKApp.InstanceManager.ClearAllPools();
    }

    protected override void OnDestroyed()
    {
        GiveBackKey();
        screens?.RemoveStateListener(ZKMachinaStates.MATCH3, StateCallback.OnReturnToFront, OnReturnToMatch3);
        screens?.RemoveStateListener(ZKMachinaStates.GAME_OVER_BANNER, StateCallback.OnEnter, OnPostGameOverShown);
        eventManager?.Clear();
        // Only what the match brought: the catalogue of pieces is the next one's, too.
        Match3Services.Instance.UnregisterService<IEventManager>(null);
        Match3Services.Instance.UnregisterService<IMatch3Analytics>(null);
    }
}
