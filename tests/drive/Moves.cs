using System.Numerics;
using Match3Base;
using static Match3Base.Match3AnimationState;

namespace Drive;

/// <summary>Sees on the board what a player would do next.</summary>
static class Moves
{
    /// <summary>The player may move: nothing falls or bursts.</summary>
    public static bool CanMove => Scenes.Find<Match3BoardView>() is { } board && !board.IsTouchLocked()
        && board.Get<BoardAnimationController>() is { IsAnimating: false } motions && (motions.IsStateMachineInState(Idle) || motions.IsStateMachineInState(Hint));

    /// <summary>Where a cell lies in the window. Columns and rows count from 0 in the upper left.</summary>
    public static Vector2 Place(GridPosition cell)
    {
        if (Scenes.Find<Match3BoardView>() is not { } board || Camera.Main is not { } camera) throw new StepFailedException("there is no board");
        return camera.ToScreen(board.GetPiecePosition(cell, Match3Constants.MATCHABLE_LAYER));
    }

    /// <summary>The first move that matches something; in a lesson the one that is shown.</summary>
    public static (GridPosition Cell, Direction Way)? Find()
    {
        if (MVCRoot.instance?.GetController<IMatch3BoardController>() is not { } board) return null;
        foreach (var (cell, way) in board.GetCanSwapExtension() is null ? Matching(board) : Neighbours())
            if (board.CanSwap(Piece(board, cell), Piece(board, cell + way), false)) return (cell, way);
        return null;
    }

    static IEnumerable<(GridPosition, Direction)> Matching(IMatch3BoardController board)
    {
        List<MatchHint> hints = [];
        board.GetMatchHintsForAIPlayer(hints, 1, fullSearch: true);
        board.GetMatchHints().Clear();
        return hints.Where(hint => hint.HintType == HintType.SWIPE).Select(hint => (hint.PieceToSwap, hint.Direction));
    }

    static IEnumerable<(GridPosition, Direction)> Neighbours() =>
        from x in Enumerable.Range(0, Match3Constants.BOARD_WIDTH)
        from y in Enumerable.Range(0, Match3Constants.BOARD_HEIGHT)
        from way in new[] { Direction.Right, Direction.Down }
        let cell = new GridPosition(x, y)
        let other = cell + way
        where BoardUtils.IsInsideBounds(other.x, other.y)
        select (cell, way);

    static Piece Piece(IMatch3BoardController board, GridPosition cell) => new(cell, board.GetPieceIdAtPosition(cell, Match3Constants.MATCHABLE_LAYER), false);
}
