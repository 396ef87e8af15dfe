namespace Match3Base;

/// <summary>Counts the moves until double-hit pieces change.</summary>
public interface IDoubleHitPieceTracker
{
    void AddPieceToTrack(Piece piece);
    List<Piece> GetTrackedPieces();

    /// <summary>True when that was its last hit point.</summary>
    bool DecreasePieceHP(Piece piece);

    bool RemoveFromTrack(Piece piece);
}

public readonly record struct TrackerState(int PieceId, int PieceHP);
