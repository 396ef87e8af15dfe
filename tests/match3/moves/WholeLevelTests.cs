using ZKMatch3Base;
using static Match3Base.Match3Constants;

namespace Match3.Tests;

/// <summary>Levels of the game on the screen, for as long as a player would play.</summary>
public sealed class WholeLevelTests
{
    readonly World world = new();

    /// <summary>A level that isn't won meanwhile.</summary>
    static StageConfig Stage(int level)
    {
        TestStage.Catalogue();
        var stage = Resources.Load<StageConfig>($"Match3/Configs/Stages/Stage{level}")!;
        stage.CollectGoals.Add(new() { PieceId = stage.PiecesProbability[0].PieceId, Amount = 999 });
        return stage;
    }

    /// <summary>So the seed in a level's report is enough to play it again.</summary>
    [Fact]
    public void ALevelGoesTheSameWayWithoutAScreen()
    {
        var stage = Stage(16);
        var seen = new VisibleMatch(stage);
        List<MatchHint> moves = [];
        for (int i = 0; i < 5; i++)
        {
            moves.Add(seen.Board.GetMatchHints().First(hint => hint.Direction != Direction.Center));
            seen.Swap(moves[i].PieceToSwap.x, moves[i].PieceToSwap.y, moves[i].Direction).Frames(1).Settle();
        }
        string end = seen.Board.Picture(BOARD_WIDTH, BOARD_HEIGHT);
        var unseen = new PlayedMatch(stage);
        foreach (var move in moves) unseen.Swap(move.PieceToSwap.x, move.PieceToSwap.y, move.Direction);
        Assert.Equal(end, unseen.Board.Picture(BOARD_WIDTH, BOARD_HEIGHT));
    }

    [Theory]
    [InlineData(16), InlineData(17), InlineData(29), InlineData(40)]
    public void ImpatientFingersLeaveTheBoardAsItIs(int level)
    {
        var (match, chance) = (new VisibleMatch(Stage(level)), new Generator(level));
        List<MatchHint> hints = [];
        match.Turns.MoveCounter = 99;
        for (int i = 0; i < 40; i++)
        {
            if (i % 4 == 0)
            {
                Assert.Equal("", match.Settle().Differences());
                match.Board.GetMatchHints(hints);
                match.Pull(hints[0].PieceToSwap, hints[0].Direction, 12);
            }
            else match.Pull(new(chance.Range(0, BOARD_WIDTH), chance.Range(0, BOARD_HEIGHT)), DirectionUtils.OrthogonalDirectionsNoCenter[chance.Range(0, 4)], chance.Range(3, 14));
            match.Frames(chance.Range(0, 60));
        }
        Assert.InRange(match.Turns.MoveCounter, 1, 92);
    }

    [Fact]
    public void AFruitPulledWhileSeedsStillFallMovesAsAnyOther()
    {
        var match = new VisibleMatch(Stage(16));
        var offer = new OutOfMovesBonusItem { MoreMovesToGive = 5, BoostersToGive = [.. BundleResources.LoadAllAssets<Match3StageBoosters>("boosters").Take(1)] };
        var move = match.Board.GetMatchHints().First(hint => hint.Direction != Direction.Center);
        match.Events.DispatchEvent(new TouchInteractionEvent { Enable = false });
        match.Events.DispatchEvent(new OnAcceptOutOfMovesOfferEvent { BonusAccepted = offer });
        match.Pull(move.PieceToSwap, move.Direction, 40).Settle();
        Assert.Empty(match.Strays);
    }
}
