namespace Match3Base;

public interface IDoubleHitPieceTracker
{
    void AddPieceToTrack(Piece piece);
    List<Piece> GetTrackedPieces();

    /// <summary>Tells whether that was the piece's last hit point.</summary>
    bool DecreasePieceHP(Piece piece);

    bool RemoveFromTrack(Piece piece);
}

public readonly record struct TrackerState(int PieceId, int PieceHP);

/// <summary>Counts the moves until double-hit pieces change.</summary>
public sealed class DoubleHitPieceTracker : IDoubleHitPieceTracker, IPreIdleTracker
{
    const int PIECE_HP = 2;

    // In the order in which they came: a plain one fills its gaps, and a restored match would go another way.
    OrderedDictionary<GridPosition, TrackerState> pieceTracker = [];

    public void AddPieceToTrack(Piece piece) => pieceTracker[piece.ToGridPosition()] = new(piece.id, PIECE_HP);

    public List<Piece> GetTrackedPieces() => [.. pieceTracker.Select(t => new Piece(t.Key, t.Value.PieceId, false))];

    public bool DecreasePieceHP(Piece piece)
    {
        var cell = piece.ToGridPosition();
        if (!pieceTracker.TryGetValue(cell, out var state)) return false;
        if (state.PieceHP == 1) return pieceTracker.Remove(cell);
        pieceTracker[cell] = state with { PieceHP = state.PieceHP - 1 };
        return false;
    }

    public bool RemoveFromTrack(Piece piece) => pieceTracker.Remove(piece.ToGridPosition());

    public void OnPreIdleMovement(List<MovingPair> movingPaths)
    {
        // All are taken up before any is set down: a belt is a circle.
        var carried = movingPaths.ConvertAll(way => (way.To, IsTracked: pieceTracker.Remove(way.From, out var state), State: state));
        foreach (var (to, isTracked, state) in carried)
            if (isTracked) pieceTracker[to] = state;
    }

    public OrderedDictionary<GridPosition, TrackerState> Capture() => new(pieceTracker);
    public void Restore(OrderedDictionary<GridPosition, TrackerState> captured) => pieceTracker = new(captured);
}
