namespace Match3Base;

/// <summary>What destroy strategies and views ask about the step under way.</summary>
public interface IMatch3DestroyController
{
    MatchInteraction? GetPiecesInteration(PieceConfigEntry pieceConfig1, PieceConfigEntry pieceConfig2);
    bool IsCenterCollapse(Piece piece, DestroyEntry entry);
    DestroyedPiece GetPieceToDestroy(int x, int y, int layer, int delay, DestroyedPiece? trigger);
    bool IsPieceBeingDestroyed(DestroyedPiece piece);
    bool IsPieceBeingDestroyedAtPosition(GridPosition position);
    bool HasPieceAbove(int x, int y);
    bool HasPieceBelow(int x, int y);
    bool CanDestroy(int pieceId);
    IReadOnlyCollection<DestroyedPiece> GetDestroyedPieces();

    /// <summary>Tells the match that this piece belongs to, which need not be the one on the screen.</summary>
    void DispatchEvent(ZKEvent happened);
}
