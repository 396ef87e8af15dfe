namespace Match3Base;

/// <summary>Knows where growing obstacles may spread.</summary>
public interface IObstacleFixedGrowingTracker : IGrowablePositionTracker
{
    void Init();
    void AddPiece(PieceConfigEntry pieceConfig, GridPosition position);
    void RemovePiece(PieceConfigEntry pieceConfig, GridPosition position);
}

public interface IGrowablePositionTracker
{
    List<GrowingPosition> GetFreeEmptyEdgePositions();
}

/// <summary>A free cell, and the obstacle that may grow into it.</summary>
public readonly record struct GrowingPosition(int Id, GridPosition Position);
