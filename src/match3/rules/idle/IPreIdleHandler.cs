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

/// <summary>Wants to know which pieces the conveyors carried.</summary>
public interface IPreIdleTracker
{
    void OnPreIdleMovement(List<MovingPair> movingPaths);
}
