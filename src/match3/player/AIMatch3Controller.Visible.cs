using Match3Base.Model;

namespace Match3Base;

public sealed partial class AIMatch3Controller
{
    Match3Controller? onScreen;

    /// <summary>A player for the match on the screen. It tries its moves on a board of its own.</summary>
    public static AIMatch3Controller ForVisualBoard(Match3Controller match, float intelligence, float maxIntelligence = 20)
    {
        var stage = (StageConfig)match.StageConfig;
        var settings = new RunSettings { StageToTest = stage, NumberOfMovesToTest = stage.NumberOfMoves, Intelligence = intelligence, MaxIntelligence = maxIntelligence };
        return new(stage, settings) { onScreen = match };
    }

    /// <summary>Plays a move, and another each time the board has come to rest, until the match can't go on.</summary>
    public void PlayOnVisualBoard()
    {
        if (onScreen is not { } match) throw new InvalidOperationException("this player has no match on the screen");
        match.OnStabilize -= PlayOnVisualBoard;
        if (match.IsOutOfMoves || match.Match3GoalsController.HasCompletedAllGoals()) return;
        match.OnStabilize += PlayOnVisualBoard;
        if (FindMove() is not var (cell, way)) return;
        if (way == Direction.Center) match.OnDestroySpecialWithDoubleTap(cell);
        else match.OnSwapPieces(PieceAt(cell), PieceAt(cell + way));
    }

    public void StopOnVisualBoard() => onScreen!.OnStabilize -= PlayOnVisualBoard;

    /// <summary>What it would do now in the match on the screen. In the centre: a double tap.</summary>
    public (GridPosition Cell, Direction Way)? FindMove()
    {
        var match = onScreen!;
        new Match3GameState(match.Match3BoardController, match.Match3GoalsController, match.Match3Statistics, match.Gravity).RestoreTo(board, goals, statistics, gravity);
        turns.MoveCounter = match.MoveCounter;
        turns.ShuffleCounter = match.ShuffleCounter;
        // While a tutorial shows a step, only that may be done.
        if (match.Match3BoardController.GetCanSwapExtension() is { } tutorial && FindShown(tutorial) is { } shown) return shown;
        return (ChooseMove() ?? ShownHint(match)) is { } move ? (move.PieceToSwap, move.Direction) : null;
    }

    /// <summary>Among chains the thorough search overlooks what the board shows to anybody.</summary>
    MatchHint? ShownHint(Match3Controller match)
    {
        match.Match3BoardController.GetMatchHints(matchHints);
        return matchHints.Count > 0 ? matchHints[0] : null;
    }

    /// <summary>A swap, or a double tap where nothing can be swapped.</summary>
    (GridPosition Cell, Direction Way)? FindShown(ICanSwapExtension tutorial)
    {
        (GridPosition, Direction)? power = null;
        foreach (var tile in board.GetTiles())
        {
            var cell = new GridPosition(tile.X, tile.Y);
            foreach (var way in DirectionUtils.OrthogonalDirectionsNoCenter)
                if (BoardUtils.IsInsideBounds(cell + way) && tutorial.CanSwap(PieceAt(cell), PieceAt(cell + way)) && board.CanSwap(PieceAt(cell), PieceAt(cell + way), true)) return (cell, way);
            if (tutorial.CanDoubleTap(cell) && board.CanDoubleTap(cell)) power = (cell, Direction.Center);
        }
        return power;
    }
}
