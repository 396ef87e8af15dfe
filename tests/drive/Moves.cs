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

    /// <summary>The first move that matches something, of those that a tutorial allows.</summary>
    public static (GridPosition Cell, Direction Way)? Find()
    {
        if (MVCRoot.instance?.GetController<IMatch3BoardController>() is not { } board) return null;
        List<MatchHint> hints = [];
        board.GetMatchHintsForAIPlayer(hints, 1, fullSearch: true);
        board.GetMatchHints().Clear();
        foreach (var hint in hints)
            if (hint.HintType == HintType.SWIPE && board.CanSwap(Piece(board, hint.PieceToSwap), Piece(board, hint.PieceToSwap + hint.Direction), false)) return (hint.PieceToSwap, hint.Direction);
        return null;
    }

    static Piece Piece(IMatch3BoardController board, GridPosition cell) => new(cell, board.GetPieceIdAtPosition(cell, Match3Constants.MATCHABLE_LAYER), false);
}
