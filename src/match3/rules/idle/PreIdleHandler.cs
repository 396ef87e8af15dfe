namespace Match3Base;

/// <summary>Lets everything that moves by itself take its step after a move.</summary>
public interface IPreIdleHandler
{
    void Init(Match3BoardController boardController, IMatch3Statistics statistics, List<IPreIdleTracker> trackers, IEventManager events);
    void AddPreIdlePiecePosition(GridPosition piecePosition);
    void AddPreIdleTilePosition(GridPosition tilePosition);
    void RemovePreIdlePiecePosition(GridPosition piecePosition);
    void SetPreIdlePiecesInBoard(IReadOnlyCollection<GridPosition> preIdlePiecesInBoard);
    List<GridPosition> GetPreIdlePiecesOnBoard();
    List<GridPosition> GetPreIdleTilesOnBoard();
    PreIdleData GetPreIdleData();
}

public interface IPreIdleStrategy
{
    void ProcessPreIdlePositions(PreIdleData preIdleData);
}

/// <summary>Who keeps track of pieces by their cells has to know which ones a belt carried.</summary>
public interface IPreIdleTracker
{
    void OnPreIdleMovement(List<MovingPair> movingPaths);
}

public sealed class PreIdleHandler : IPreIdleHandler, IDisposable
{
    readonly List<GridPosition> preIdleTilesOnBoard = [], preIdlePiecesOnBoard = [];
    IPreIdleStrategy[] strategies = [];
    IPreIdleStrategy fixedGrowingStrategy = null!;
    IEventManager? eventManager;

    /// <summary>Nothing grows after a move that destroyed a growing obstacle.</summary>
    internal bool ShouldInstantiateFixedGrowing { get; set; } = true;

    public void Init(Match3BoardController boardController, IMatch3Statistics statistics, List<IPreIdleTracker> trackers, IEventManager events)
    {
        strategies =
        [
            new SwappingPreIdleStrategy(boardController, this),
            new MovingPreIdleStrategy(boardController, this, trackers, statistics),
            new FixedDoubleHitPreIdleStrategy(boardController),
        ];
        fixedGrowingStrategy = new FixedGrowingPreIdleStrategy(boardController, boardController);
        eventManager = events;
        events.AddEventListener<DestroyedObstacleFixedGrowingEvent>(StopGrowing);
    }

    void StopGrowing(DestroyedObstacleFixedGrowingEvent? signal) => ShouldInstantiateFixedGrowing = false;

    public void Dispose() => eventManager?.RemoveEventListener<DestroyedObstacleFixedGrowingEvent>(StopGrowing);

    public void AddPreIdlePiecePosition(GridPosition piecePosition) => Add(preIdlePiecesOnBoard, piecePosition);
    public void AddPreIdleTilePosition(GridPosition tilePosition) => Add(preIdleTilesOnBoard, tilePosition);
    public void RemovePreIdlePiecePosition(GridPosition piecePosition) => preIdlePiecesOnBoard.Remove(piecePosition);

    static void Add(List<GridPosition> positions, GridPosition position)
    {
        if (!positions.Contains(position)) positions.Add(position);
    }

    public void SetPreIdlePiecesInBoard(IReadOnlyCollection<GridPosition> preIdlePiecesInBoard)
    {
        GridPosition[] copy = [.. preIdlePiecesInBoard];
        preIdlePiecesOnBoard.Clear();
        preIdlePiecesOnBoard.AddRange(copy);
    }

    public List<GridPosition> GetPreIdlePiecesOnBoard() => preIdlePiecesOnBoard;
    public List<GridPosition> GetPreIdleTilesOnBoard() => preIdleTilesOnBoard;

    public PreIdleData GetPreIdleData()
    {
        // In this order: each sees the board as the one before left it.
        var data = new PreIdleData();
        foreach (var strategy in strategies) strategy.ProcessPreIdlePositions(data);
        if (ShouldInstantiateFixedGrowing) fixedGrowingStrategy.ProcessPreIdlePositions(data);
        ShouldInstantiateFixedGrowing = true;
        return data;
    }
}
