using ZKMatch3Base;
using ZKQuorl.Flow;

namespace Match3Base;

/// <summary>Teaches a level's moves step by step: a few cells are lit, a hand shows what to do, and nothing else is allowed.</summary>
public sealed partial class Match3Spotlight : Component, IMatch3Spotlight, ICanSwapExtension
{
    IEventManager events = null!, gameEvents = null!;
    IMatch3BoardController match3BoardController = null!;
    IZKMachina? screens;
    Match3BoardView? match3BoardView;
    IStageConfig? stageConfig;
    Match3SpotlightStatistics? spotlightStatistics;
    int currentStep;
    bool isShowingSpotlight, hasSettled, isDestroyed = true;

    /// <summary>Without one there is no tutorial.</summary>
    public SpotlightVisual? SpotlightVisual { get; init; }

    public event Action? OnDestroyAction;

    IStageInfo? Info => stageConfig?.GetStageInfo();

    public void Init(IEventManager gameEvents, IMatch3BoardController board)
    {
        this.gameEvents = gameEvents;
        match3BoardController = board;
        screens = Surroundings.Screens;
        events = Match3Services.Instance.GetService<IEventManager>()!;
        Get<Match3TutorialController>()?.Follow(gameEvents);
        foreach (var button in Scenes.All<DisabledWhileOnboarding>(inactive: true)) button.Follow(gameEvents);
        isDestroyed = isShowingSpotlight = false;
        if (SpotlightVisual is null) FinishTutorial();
        else events.AddEventListener<Match3StageLoadedEvent>(OnStageLoaded);
    }

    public void SetStageConfig(IStageConfig stageConfig) => this.stageConfig = stageConfig;

    public bool TryGetSpotlightHint() => !isDestroyed && Info?.HasSpotlightInfo(currentStep) == true;

    public bool IsSpotlightHint(MatchHint hint) => hint.Positions.TrueForAll(CanSelect);

    void OnStageLoaded(Match3StageLoadedEvent? loaded)
    {
        if (loaded?.Match3BoardView is not Match3BoardView view)
        {
            Log.Error("[Match3Spotlight] Match3StageLoadedEvent not found.");
            FinishTutorial();
            return;
        }
        match3BoardView = view;
        stageConfig = loaded.StageConfig;
        SpotlightVisual!.Initialize(view, stageConfig);
        match3BoardController.SetCanSwapExtension(this);
        if (screens is null) SetupSpotlight(null);
        else screens.AddStateListener(ZKMachinaStates.START_BANNER, StateCallback.OnExit, SetupSpotlight);
    }

    /// <summary>The start banner has gone: from here on the player is guided.</summary>
    void SetupSpotlight(ZKMachinaScreenBase? screen)
    {
        events.AddEventListener<Match3SwapEvent>(OnSwap);
        events.AddEventListener<Match3StabilizeEvent>(OnStabilizeBoard);
        events.AddEventListener<Match3OnSelectInGameBoosterEvent>(OnSelectBooster);
        SetupBooster();
        screens?.RemoveStateListener(ZKMachinaStates.START_BANNER, StateCallback.OnExit, SetupSpotlight);
        screens?.AddStateListener(ZKMachinaStates.MATCH3, StateCallback.OnWillSendToBack, OnExitMatch3State);
        screens?.AddStateListener(ZKMachinaStates.MATCH3, StateCallback.OnReturnToFront, OnEnterMatch3State);
    }

    void OnStabilizeBoard(Match3StabilizeEvent? signal)
    {
        hasSettled = true;
        // The booster's use ends its step, not the board that comes to rest on the way.
        if (!IsBoosterStepOpen) ShowCurrentSpotlight();
    }

    void ShowCurrentSpotlight()
    {
        if (isShowingBoosterSpotlight) ShowSuggestion();
        else CallCurrentUIAgent();
        if (boosterButton?.Booster is Match3DestroyTileBooster inHand) SpotlightVisual!.ShowBoosterSpotlight(inHand.BoosterDestructionBoosterType);
        ShowStep();
    }

    void ShowStep()
    {
        if (!SpotlightVisual!.AddTutorialTileMasks(match3BoardView, stageConfig!, currentStep)) FinishTutorial();
        else isShowingSpotlight = true;
    }

    void CallCurrentUIAgent()
    {
        if (Info is not { } info || currentStep >= info.SpotlightTags.Count) return;
        gameEvents.DispatchEvent(new SpotlightUIAgentEvent { Id = info.SpotlightTags[currentStep], TextPosition = info.SpotlightTextPositions.ElementAtOrDefault(currentStep) });
        spotlightStatistics = new(stageConfig!.GetName(), currentStep);
        Get<SpotlightTouchCounter>()?.Init(spotlightStatistics);
        spotlightStatistics.StartSpotlightDisplayCounter();
        events.DispatchEvent(new StartSpotlightStepEvent { SpotlightStatistics = spotlightStatistics });
    }

    /// <summary>A move destroys in several rounds and tells of each: only the first ends the step, also under a popup.</summary>
    void OnSwap(Match3SwapEvent? signal)
    {
        bool isFirst = hasSettled;
        hasSettled = false;
        if (!isFirst || IsBoosterStepOpen) return;
        Advance();
        if (isShowingSpotlight) Hide();
    }

    void Advance()
    {
        var done = spotlightStatistics;
        currentStep++;
        if (done is not null) events.DispatchEvent(new FinishedSpotlightStepEvent { SpotlightStatistics = done });
    }

    void Hide()
    {
        SpotlightVisual!.Hide();
        isShowingSpotlight = false;
        gameEvents.DispatchEvent<SpotlightHideEvent>();
        spotlightStatistics?.StopSpotlightDisplayCounter();
    }

    void OnExitMatch3State(ZKMachinaScreenBase? screen)
    {
        if (!isDestroyed && isShowingSpotlight) Hide();
    }

    void OnEnterMatch3State(ZKMachinaScreenBase? screen)
    {
        if (!isDestroyed && !isShowingSpotlight && hasSettled) ShowCurrentSpotlight();
    }

    void FinishTutorial()
    {
        if (isDestroyed) return;
        isDestroyed = true;
        FreeBoosters();
        gameEvents.DispatchEvent<SpotlightDestroyEvent>();
        if (match3BoardController.GetCanSwapExtension() == this) match3BoardController.SetCanSwapExtension(null);
        events.RemoveEventListener<Match3SwapEvent>(OnSwap);
        events.RemoveEventListener<Match3StabilizeEvent>(OnStabilizeBoard);
        ForgetBoosterStep();
        OnDestroyAction?.Invoke();
    }

    protected override void OnDestroyed()
    {
        if (events is null) return;
        FinishTutorial();
        events.RemoveEventListener<Match3StageLoadedEvent>(OnStageLoaded);
        events.RemoveEventListener<Match3OnSelectInGameBoosterEvent>(OnSelectBooster);
        screens?.RemoveStateListener(ZKMachinaStates.START_BANNER, StateCallback.OnExit, SetupSpotlight);
        screens?.RemoveStateListener(ZKMachinaStates.MATCH3, StateCallback.OnWillSendToBack, OnExitMatch3State);
        screens?.RemoveStateListener(ZKMachinaStates.MATCH3, StateCallback.OnReturnToFront, OnEnterMatch3State);
    }
}
