namespace Match3Base;

/// <summary>Puts pieces where others may lie.</summary>
static class Replacing
{
    /// <summary>The board itself doesn't count what is written over: without this the rarest colour would soon be a wrong one.</summary>
    public static void Replace(this IMatch3BoardController board, Piece piece, int layer)
    {
        int old = board.GetPieceIdAtPosition(piece.x, piece.y, layer);
        if (old != -1) board.DecrementPieceCounter(old);
        board.IncrementPieceCounter(piece.id);
        board.SetPiece(piece, layer);
    }
}
