using static Match3Base.Match3Constants;

namespace Match3Base;

static class PieceLookup
{
    /// <summary>What is seen in the place of a piece; nothing off the board.</summary>
    public static VisualPieceBehaviour? PieceAt(this Match3BoardView view, Piece piece) => view.PieceAt(piece.ToGridPosition());

    public static VisualPieceBehaviour? PieceAt(this Match3BoardView view, GridPosition cell, int layer = MATCHABLE_LAYER) =>
        view.TryGetVisualPiece(cell.x, cell.y, out var piece, layer) ? piece : null;
}
