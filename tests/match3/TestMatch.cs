using Match3Base.Mock;

namespace Match3.Tests;

/// <summary>A whole match without a screen, wired as the game wires it.</summary>
sealed class TestMatch
{
    public readonly Match3Statistics Statistics;
    public readonly IMatch3BoardController Board;
    public readonly Match3GoalsController Goals;
    public readonly GravityController Gravity;
    public readonly Match3Controller Turns = new();

    public TestMatch(IStageConfig stage)
    {
        TestStage.Catalogue();
        var events = new ZKEventManager();
        Statistics = new(stage, 1);
        var root = new MVCRoot();
        root.Setup(new Match3BoardController(), new Match3GoalsController(), new Match3DestroyController());
        Gravity = Match3Initializer.BuildRules(root, stage, Statistics, null, events);
        (Board, Goals) = (root.GetController<IMatch3BoardController>()!, root.GetController<Match3GoalsController>()!);
        Turns.Init(new() { Stage = stage }, new ByPassFlowController(), Statistics, Gravity, externalRoot: root, externalEvents: events);
    }

    /// <summary>Plays one of the moves that the board offers; false when there is none.</summary>
    public bool PlayAny()
    {
        List<MatchHint> hints = [];
        Board.GetMatchHintsForAIPlayer(hints, 8, false);
        if (hints.Count == 0) return false;
        Play(hints[Random.Range(0, hints.Count)]);
        return true;
    }

    public void Play(MatchHint hint)
    {
        Board.GetDestroyer().ResetToLists();
        AtOnce.Run(hint.Direction == Direction.Center ? Turns.MoveCycle(hint.PieceToSwap) : Turns.MoveCycle(At(hint.PieceToSwap), At(hint.PieceToSwap + hint.Direction)));
    }

    Piece At(GridPosition cell) => new(cell, Board.GetPieceIdAtPosition(cell, Match3Constants.MATCHABLE_LAYER), false);
}
