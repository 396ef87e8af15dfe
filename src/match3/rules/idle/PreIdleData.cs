namespace Match3Base;

/// <summary>What moved by itself after a move. The lists are shared, not copied.</summary>
public readonly struct PreIdleData()
{
    public List<MovingPair> SwapedPreIdlePieces { get; } = [];
    public List<MovingPair> MovedPiecesOnPreIdleTiles { get; } = [];

    /// <summary>Bubbles and snails that left the board, at its edge or at a wall.</summary>
    public List<GridPosition> DestroyedPreIdlePieces { get; } = [];

    public List<Piece> InstantiatedPieces { get; } = [];
}

public readonly record struct MovingPair(GridPosition From, GridPosition To);
