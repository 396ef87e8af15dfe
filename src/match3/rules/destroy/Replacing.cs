namespace Match3Base;

/// <summary>Changes the board and counts what goes and what comes, which the board itself leaves to others.</summary>
static class Replacing
{
    public static void Replace(this IMatch3BoardController board, Piece piece, int layer) => board.Replace(piece.x, piece.y, layer, piece.id);

    public static void Replace(this IMatch3BoardController board, int x, int y, int layer, int pieceId)
    {
        int old = board.GetPieceIdAtPosition(x, y, layer);
        if (old != -1) board.Counts.DecrementPieceCounter(old);
        board.Counts.IncrementPieceCounter(pieceId);
        board.SetPiece(x, y, layer, pieceId);
    }
}
