using static Match3Base.Match3Constants;

namespace Match3Base;

/// <summary>Bubbles rise a step, and leave the board at its edge or at a wall.</summary>
public sealed class SwappingPreIdleStrategy(Match3BoardController board, IPreIdleHandler handler) : IPreIdleStrategy
{
    public void ProcessPreIdlePositions(PreIdleData preIdleData)
    {
        var leaving = new List<GridPosition>();
        GridPosition[] bubbles = [.. handler.GetPreIdlePiecesOnBoard()];
        for (int i = bubbles.Length - 1; i >= 0; i--)
        {
            var next = bubbles[i] + board.GetPieceAtPosition(bubbles[i], MATCHABLE_LAYER)!.PreIdleSwapDirection;
            if (!board.IsPieceTile(next.x, next.y)) leaving.Add(bubbles[i]);
            else if (CanRise(bubbles[i], next))
            {
                board.SwapPieces(bubbles[i], next, MATCHABLE_LAYER);
                preIdleData.SwapedPreIdlePieces.Add(new(bubbles[i], next));
            }
        }
        if (leaving.Count == 0) return;
        board.DestroyPositions(leaving, new(), true);
        preIdleData.DestroyedPreIdlePieces.AddRange(leaving);
    }

    bool CanRise(GridPosition bubble, GridPosition next)
    {
        int above = board.GetPieceIdAtPosition(next, MATCHABLE_LAYER);
        if (above == (int)PiecesConfigEnum.EMPTY_TILE) return false;
        return above == (int)PiecesConfigEnum.PIECE_REMOVE_EQUAL
            || board.CanSwap(new(bubble, board.GetPieceIdAtPosition(bubble, MATCHABLE_LAYER), false), new(next, above, false), true);
    }
}
