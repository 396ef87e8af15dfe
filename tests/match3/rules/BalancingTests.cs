namespace Match3.Tests;

public sealed class BalancingTests
{
    readonly World world = new();

    /// <summary>Shares in 10,000 draws from colours of 30 each, with 10 % promised to the missing one.</summary>
    [Theory]
    [InlineData(-1, -1, .25, .25)]
    [InlineData(2, -1, .10, .30)]
    [InlineData(-1, 3, .167, .5)]
    [InlineData(2, 3, .10, .5)]
    public void AMissingColourAndARepeatedOneGetTheirShare(int missing, int doubled, double shareOf2, double shareOf3)
    {
        Random.Seed(9);
        var table = new DynamicWeightedRandomPiece(new() { [2] = 30, [3] = 30, [4] = 30, [5] = 30 }, 10);
        var drawn = Enumerable.Range(0, 10_000).Select(_ => table.GetItem(missing, doubled, -1)).CountBy(id => id).ToDictionary();
        Assert.Equal(shareOf2, drawn[2] / 10_000.0, .02);
        Assert.Equal(shareOf3, drawn[3] / 10_000.0, .02);
    }

    /// <summary>20 pieces in 20 moves, help from 5 moves on, 2 moves of grace.</summary>
    [Theory]
    [InlineData(5, 12, true)]
    [InlineData(5, 13, false)]
    [InlineData(6, 0, false)]
    public void HelpComesToWhoeverFallsBehindNearTheEnd(int movesLeft, int collected, bool helps)
    {
        var stage = TestStage.Draw("ABC\nBCA");
        stage.CollectGoals.Add(new() { PieceId = 3, Amount = 20 });
        stage.DynamicBalancing = new() { MovesThreshold = 5, DelayedMovesThreshold = 2, MissingFruitEnabled = true };
        var match = new TestMatch(stage);
        match.Statistics.PieceCollectGoals[3].Collected = collected;
        Assert.Equal(helps, match.Turns.BalancingAnalyzer.TryActivateDynamicBalancing(movesLeft));
        Assert.Equal(helps, match.Gravity.SpawnerManager.IsInEasyZone());
    }
}
