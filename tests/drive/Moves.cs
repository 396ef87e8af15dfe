using System.Numerics;
using Match3Base;
using static Match3Base.Match3AnimationState;

namespace Drive;

/// <summary>Sees on the board what a player would do next.</summary>
static class Moves
{
    /// <summary>The player may move: nothing falls or bursts.</summary>
    public static bool CanMove => Scenes.Find<Match3BoardView>() is { } board && !board.IsTouchLocked()
        && board.Get<BoardAnimationController>() is { IsAnyAnimationRunning: false } motions && (motions.IsStateMachineInState(Idle) || motions.IsStateMachineInState(Hint));

    /// <summary>Where a cell lies in the window. Columns and rows count from 0 in the upper left.</summary>
    public static Vector2 Place(GridPosition cell)
    {
        if (Scenes.Find<Match3BoardView>() is not { } board || Camera.Main is not { } camera) throw new StepFailedException("there is no board");
        return camera.ToScreen(board.GetPiecePosition(cell, Match3Constants.MATCHABLE_LAYER));
    }

    /// <summary>What the cleverest player would do, or the least clever. In the centre: a double tap.</summary>
    public static (GridPosition Cell, Direction Way)? Find(bool isClever = true) =>
        MVCRoot.instance?.GetController<Match3Controller>() is { } match ? AIMatch3Controller.ForVisualBoard(match, isClever ? 20 : 1).FindMove() : null;

    /// <summary>Two different fruits that match nothing when they change places.</summary>
    public static (GridPosition Cell, Direction Way)? FindWrong()
    {
        if (MVCRoot.instance?.GetController<IMatch3BoardController>() is not { } board) return null;
        foreach (var tile in board.GetTiles())
        {
            var (cell, beside) = (new GridPosition(tile.X, tile.Y), new GridPosition(tile.X + 1, tile.Y));
            if (IsFruit(board, cell) && IsFruit(board, beside) && KindAt(board, cell) != KindAt(board, beside) && !board.CheckMatchOnSwapNotDestroying(cell, beside, []))
                return (cell, Direction.Right);
        }
        return null;
    }

    static bool IsFruit(IMatch3BoardController board, GridPosition cell) =>
        BoardUtils.IsInsideBounds(cell) && board.GetPieceEntryById(KindAt(board, cell)) is { PieceType: PieceTypeEnum.Basic };

    static int KindAt(IMatch3BoardController board, GridPosition cell) => board.GetPieceIdAtPosition(cell, Match3Constants.MATCHABLE_LAYER);
}
