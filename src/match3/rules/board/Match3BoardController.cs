using System.Numerics;

namespace Match3Base;

/// <summary>The board of one level: its cells, and everything that has to be kept in step with them.</summary>
public sealed partial class Match3BoardController : SceneController, IMatch3BoardController, IGrowablePositionTracker
{
    public const int TUTORIAL_SEED = 42;

    /// <summary>The board on the screen; none when a level is played without one.</summary>
    public IMatch3BoardView? Match3BoardView;

    Tile[,]? tiles;
    IStageConfig stageConfig = null!;
    PieceConfig piecesConfig = null!;
    IMatch3Statistics match3Statistics = null!;
    PowerUpModeLoader powerUpModeLoader = null!;
    MatchPatternsConfig patternsConfig = null!;
    MatchCheckerGrid checkerGrid = null!;
    Match3DestroyController destroyer = null!;

    public PieceCounts Counts { get; private set; } = null!;
    public BuriedTreasures Treasures { get; private set; } = null!;

    IEventManager? eventManager;
    ICanSwapExtension? canSwapExtension;

    PieceStateHandler pieceStateHandler = null!;
    PreIdleHandler preIdleHandler = null!;
    TiledPiecesHandler tiledPiecesHandler = null!;
    DoubleHitPieceTracker doubleHitPieceTracker = null!;
    IObstacleFixedGrowingTracker? fixedGrowingTracker;
    Dictionary<int, List<GridPosition>> statefulPieces = [];

    /// <summary>Cells of special pieces and rainbows.</summary>
    readonly OrderedPositions specialPieces = new();

    public override void RegisterController() => mvcRoot!.RegisterController<IMatch3BoardController>(this);

    public void Init(PieceConfig pieceConfig, IStageConfig stage, IMatch3Statistics statistics, PowerUpModeLoader loader, IObstacleFixedGrowingTracker? growingTracker, IEventManager events)
    {
        if (loader is null) throw Failure("PowerUpModeLoader cannot be null");
        if (loader.PatternsConfig is null || loader.PreSwapPatternsConfig is null) throw Failure("Patterns Config failed to load!");
        powerUpModeLoader = loader;
        patternsConfig = loader.PatternsConfig;
        piecesConfig = pieceConfig;
        stageConfig = stage;
        match3Statistics = statistics;
        fixedGrowingTracker = growingTracker;

        StageCheck.Refuse(stage, pieceConfig);

        // The handlers take registrations while the board loads, and are told about the match afterwards.
        statefulPieces = [];
        pieceStateHandler = new(this);
        preIdleHandler = new();
        tiledPiecesHandler = new();
        doubleHitPieceTracker = new();
        SowSeed();
        destroyer = mvcRoot?.GetController<Match3DestroyController>() ?? new();
        destroyer.Init(this, statistics, loader, pieceStateHandler, events);

        LoadBoard(stage);
        pieceStateHandler.Init(statefulPieces, pieceConfig.knownPieces, events);
        preIdleHandler.Init(this, statistics, [pieceStateHandler, doubleHitPieceTracker], events);
        tiledPiecesHandler.Init(Match3BoardView, events);
        eventManager = events;
    }

    /// <summary>All chance of the level follows from one number. A tutorial is the same for everybody.</summary>
    void SowSeed()
    {
        int seed = stageConfig.GetStageInfo().HasSpotlight() ? TUTORIAL_SEED : Random.Range(-99, 99);
        Random.Seed(seed);
        match3Statistics.StoreSpawnerSeed(seed);
    }

    Tile[,] Tiles => tiles ?? throw Failure("Not initialized!");

    static InvalidOperationException Failure(string what)
    {
        Log.Error("Match3BoardController: " + what);
        return new("Match3BoardController: " + what);
    }

    public IStageConfig GetLoadedStageConfig() => stageConfig;
    public Tile[,] GetTiles() => Tiles;
    public PieceConfig GetPiecesConfig() => piecesConfig;
    public MatchCheckerGrid GetMatchChecker() => checkerGrid;
    public MatchPatternsConfig GetPatternsConfig() => patternsConfig;
    public PowerUpModeLoader GetPowerUpModeLoader() => powerUpModeLoader;
    public Match3DestroyController GetDestroyer() => destroyer;
    public IPieceStateHandler GetPieceStateHandler() => pieceStateHandler;
    public IPreIdleHandler GetPreIdleHandler() => preIdleHandler;
    public IDoubleHitPieceTracker GetDoubleHitPieceTracker() => doubleHitPieceTracker;
    public IMatch3BoardView? GetMatch3BoardView() => Match3BoardView;
    public Vector3 GetMovesUIPosition() => Match3BoardView?.MovesUIPosition ?? default;

    public ICanSwapExtension? GetCanSwapExtension() => canSwapExtension;

    public void SetCanSwapExtension(ICanSwapExtension? extension)
    {
        canSwapExtension = extension;
        if (Match3BoardView is not null) Match3BoardView.CanSwapExtension = extension;
    }

    public bool UpdateStatefulPieces() => pieceStateHandler.UpdateStatefulPieces();
    public PreIdleData GetPreIdleData() => preIdleHandler.GetPreIdleData();
    public void UpdateTiledPieces() => tiledPiecesHandler.UpdateTiledPieces();
    public void UpdateTiledPiece(GridPosition position) => tiledPiecesHandler.UpdateTiledPiece(position);
    public void UpdateTiledTiles() => tiledPiecesHandler.UpdateTiledTiles();
    public List<GrowingPosition> GetFreeEmptyEdgePositions() => fixedGrowingTracker?.GetFreeEmptyEdgePositions() ?? [];
}
