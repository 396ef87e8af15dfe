using System.Collections;

namespace Match3Base;

/// <summary>The turn loop: what follows from a move until the player may move again, or the match is over.</summary>
public sealed partial class Match3Controller : ClassController, IMatch3Controller
{
    readonly List<MatchHint> matchHints = new(16);
    readonly List<ShuffleInfo> shuffleData = new(99);
    readonly List<Routine> inputRoutines = [];

    Match3SceneParams match = null!;
    IMatch3FlowController flowController = null!;
    GravityController gravity = null!;
    Match3DestroyController destroyController = null!;
    IEventManager events = null!;
    IMatch3Analytics? analytics;
    IBoardAnimations? animations;
    IMatch3Spotlight? spotlight;
    IMatch3SceneView? sceneView;
    int moveCounter, comboSequenceCounter;
    bool isLost;

    public Match3GoalsController Match3GoalsController { get; private set; } = null!;
    IMatch3GoalsController IMatch3Controller.Match3GoalsController => Match3GoalsController;

    public IMatch3BoardController Match3BoardController { get; private set; } = null!;
    public IMatch3Statistics Match3Statistics { get; private set; } = null!;
    public Match3BoosterController? Match3BoosterController { get; private set; }
    public BalancingAnalyzer BalancingAnalyzer { get; private set; } = null!;

    internal GravityController Gravity => gravity;
    public IStageConfig StageConfig => match.Stage;
    public Match3Context Match3Context => match.Context;
    IMatch3BoardView? BoardView => Match3BoardController.GetMatch3BoardView();

    /// <summary>Without a screen every routine runs to its end at once, and whoever plays judges the goals.</summary>
    public bool RunningInVisualMode { get; private set; } = true;

    /// <summary>Under thorns the level ends when a bubble gets to them, and not when the moves are spent.</summary>
    public bool UpdateBubbleWhenStabilize => StageConfig.GetStageInfo().PreIdleVanishPoints.Count > 0;

    public bool IsAllGoalsCompleted { get; private set; }

    /// <summary>Automatic shuffles since a move was last possible.</summary>
    public int ShuffleCounter { get; set; }

    public int MoveCounter
    {
        get => moveCounter;
        set
        {
            if (value >= 0) moveCounter = value;
            else if (value != moveCounter) Log.Error("[Match3Controller] Move counter should never be negative!");
        }
    }

    /// <summary>Some stages have no limit.</summary>
    public bool IsOutOfMoves => moveCounter <= 0 && StageConfig.GetNumberOfMoves() >= 0;

    public bool GameOver => moveCounter == 0 && !IsAllGoalsCompleted;

    /// <summary>The board is still and its animations have ended.</summary>
    public Action? OnStabilize { get; set; }

    public override void RegisterController() => mvcRoot!.RegisterController(this);

    /// <summary>
    /// Binds the match. With a registry and an event bus of its own it runs beside the match on the screen and
    /// leaves that one alone.
    /// </summary>
    public void Init(Match3SceneParams match, IMatch3FlowController flowController, IMatch3Statistics statistics, GravityController gravity,
        IMatch3Spotlight? spotlight = null, IMatch3SceneView? sceneView = null, MVCRoot? externalRoot = null, IEventManager? externalEvents = null)
    {
        this.match = match;
        this.flowController = flowController;
        Match3Statistics = statistics;
        this.gravity = gravity;
        this.spotlight = spotlight;
        this.sceneView = sceneView;
        if (externalRoot is not null)
        {
            mvcRoot = externalRoot;
            RunningInVisualMode = false;
        }
        events = externalEvents ?? Match3Services.Instance.GetService<IEventManager>()!;
        analytics = RunningInVisualMode ? Match3Services.Instance.GetService<IMatch3Analytics>() : null;

        Match3BoardController = mvcRoot!.GetController<IMatch3BoardController>()!;
        Match3GoalsController = mvcRoot.GetController<Match3GoalsController>()!;
        destroyController = Match3BoardController.GetDestroyer();
        animations = mvcRoot.GetController<Match3Initializer>()?.AnimationController;
        BalancingAnalyzer = new(Match3BoardController, gravity.SpawnerManager, statistics);

        moveCounter = StageConfig.GetNumberOfMoves();
        UpdateMovesUI(moveCounter, 0);
        IsAllGoalsCompleted = isLost = false;
        if (RunningInVisualMode) Match3BoosterController = mvcRoot.GetController<Match3BoosterController>();
        if (spotlight is not null) InitSpotlight(spotlight);

        statistics.InitDroppingProgress();
        statistics.SetInitialStageStartTime();
        Listen();
        if (RunningInVisualMode) ZKApp.QuorlEventProxy.ShutdownEvent += KeepWin;
    }

    void Listen()
    {
        events.AddEventListener<ActivateEndGameBoosterEvent>(ActivateEndGameBooster);
        events.AddEventListener<ActivateStageBoostersEvent>(ActivateStageBoosters);
        events.AddEventListener<OnAcceptOutOfMovesOfferEvent>(AcceptOutOfMovesOffer);
        events.AddEventListener<OnGiveUpEvent>(OnGiveUp);
        events.AddEventListener<SkipBonusEvent>(SkipBonus);
        events.AddEventListener<GameOverEvent>(LogEventsAndProcessEndGame);
        events.AddEventListener<OnDestroyPieceMoreMoves>(AddMoves);
        events.AddEventListener<OnPiecesWithoutPlaceEvent>(AddPieces);
        events.AddEventListener<OnFinishedPieceMoreMovesAnimation>(ShowAddedMoves);
        events.AddEventListener<ActivateSpecialPiecesComboEvent>(TellGame);
        events.AddEventListener<OnSpecialPiecesVisualDestroyFinishedEvent>(TellGame);
    }

    /// <summary>The scene is gone: from now on the match does and hears nothing.</summary>
    public void Destroy()
    {
        if (RunningInVisualMode) ZKApp.QuorlEventProxy.ShutdownEvent -= KeepWin;
        winning?.Stop();
        shuffling?.Stop();
        ProcessEndGame();
        events.RemoveEventListener<ActivateEndGameBoosterEvent>(ActivateEndGameBooster);
        events.RemoveEventListener<ActivateStageBoostersEvent>(ActivateStageBoosters);
        events.RemoveEventListener<OnAcceptOutOfMovesOfferEvent>(AcceptOutOfMovesOffer);
        events.RemoveEventListener<OnGiveUpEvent>(OnGiveUp);
        events.RemoveEventListener<SkipBonusEvent>(SkipBonus);
        events.RemoveEventListener<GameOverEvent>(LogEventsAndProcessEndGame);
        events.RemoveEventListener<OnDestroyPieceMoreMoves>(AddMoves);
        events.RemoveEventListener<OnPiecesWithoutPlaceEvent>(AddPieces);
        events.RemoveEventListener<OnFinishedPieceMoreMovesAnimation>(ShowAddedMoves);
        events.RemoveEventListener<ActivateSpecialPiecesComboEvent>(TellGame);
        events.RemoveEventListener<OnSpecialPiecesVisualDestroyFinishedEvent>(TellGame);
        if (spotlight is not null) ForgetSpotlight();
    }

    void TellGame(ZKEvent happened) => Match3Context.ExternalEventManager.DispatchEvent(happened);

    void AddMoves(OnDestroyPieceMoreMoves given) => moveCounter += given.ModifierAmount;
    void AddPieces(OnPiecesWithoutPlaceEvent left) => gravity.SpawnerManager.Owe(left.PieceId, left.Amount);
    void ShowAddedMoves(OnFinishedPieceMoreMovesAnimation given) => UpdateMovesUI(moveCounter, given.ModifierAmount);

    void UpdateMovesUI(int value, int oldValueDecrement) =>
        events.DispatchEvent(new UpdateMovesCounterEvent { OldValue = moveCounter - oldValueDecrement, NewValue = value });

    void SetTouchInteraction(bool enable)
    {
        // A lost match stays as it is until an offer gives it back.
        events.DispatchEvent(new TouchInteractionEvent { Enable = enable && !isLost });
    }

    /// <summary>Runs a step of the match: frame by frame on the screen, at once without one.</summary>
    Routine? Run(IEnumerator steps)
    {
        if (RunningInVisualMode) return World.Current.Run(steps);
        AtOnce.Run(steps);
        return null;
    }
}
