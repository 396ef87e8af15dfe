namespace Match3Base;

/// <summary>Knows where growing obstacles may spread.</summary>
public interface IObstacleFixedGrowingTracker : IGrowablePositionTracker
{
    void Init();
    void AddPiece(PieceConfigEntry pieceConfig, GridPosition position);
    void RemovePiece(PieceConfigEntry pieceConfig, GridPosition position);

    /// <summary>Cells of growing obstacles, in the order in which they came.</summary>
    OrderedPositions GetTrackedPositions();
    void SetTrackedPositions(IReadOnlyCollection<GridPosition> positions);
}

public interface IGrowablePositionTracker
{
    List<GrowingPosition> GetFreeEmptyEdgePositions();
}

/// <summary>A free cell, and the obstacle that may grow into it.</summary>
public readonly record struct GrowingPosition(int Id, GridPosition Position);
