using Match3Base.Model;
using ZKMatch3Base;

namespace Match3.Tests.Player;

public sealed class PlayerTests
{
    readonly World world = new();

    public PlayerTests() => TestStage.Catalogue();

    static StageConfig Stage(int number) => Resources.Load<StageConfig>($"Match3/Configs/Stages/Stage{number}")!;

    static RunSettings Settings(StageConfig stage, float intelligence = 0) =>
        new() { StageToTest = stage, NumberOfMovesToTest = stage.NumberOfMoves, Intelligence = intelligence, NumberOfAttempts = 5 };

    static List<AutomaticPlayerOutput> Play(RunSettings settings, List<int>? progress = null)
    {
        Random.Seed(3);
        var runner = new AutomaticPlayerRunner();
        AtOnce.Run(runner.RunAllAttempts(settings, done => progress?.Add(done)));
        return runner.Outputs;
    }

    [Fact]
    public void TheSameSeedPlaysTheSameMatches()
    {
        List<int> progress = [];
        var (first, second) = (Play(Settings(Stage(3)), progress), Play(Settings(Stage(3))));
        Assert.Equal([1, 2, 3, 4, 5], progress);
        Assert.Equal(first.Select(o => (o.moves, o.won, o.specialPiecesCreated)), second.Select(o => (o.moves, o.won, o.specialPiecesCreated)));
        Assert.True(first.Select(o => (o.moves, o.specialPiecesCreated)).Distinct().Count() > 1);
    }

    [Fact]
    public void ACleverPlayerNeedsFewerMoves() =>
        Assert.True(Play(Settings(Stage(1), 20)).Average(o => o.moves) < Play(Settings(Stage(1))).Average(o => o.moves));

    [Fact]
    public void WhatAPlayerTakesAlongSavesMoves()
    {
        var settings = Settings(Stage(3), 20);
        Assert.True(Play(settings with { PreGameBoosters = [.. Match3BoosterData.GetPreGameBoosters().Values] }).Average(o => o.moves) < Play(settings).Average(o => o.moves));
    }

    [Theory]
    [InlineData(20, 20, 7, 6)]
    [InlineData(10, 20, 7, 3)]
    [InlineData(1, 20, 1, 0)]
    [InlineData(7, 10, 10, 6)] // the quotient first would give 7
    public void CleverPlayersPickBetterMoves(float intelligence, float most, int moves, int rank) =>
        Assert.Equal(rank, AIMatch3Controller.RankOf(intelligence, most, moves));

    [Fact]
    public void MoreMovesAreGivenTwiceAndDontCountAsAWin()
    {
        var stage = TestStage.Draw("???????\n???????\n???????\n???????\n???????\n???????");
        for (int x = 0; x < 7; x++) stage.At(x, 0).IsSpawner = true;
        stage.CollectGoals.Add(new() { PieceId = 3, Amount = 9999 });
        Assert.All(Play(Settings(stage) with { UseMoreMoves = true }), o => Assert.Equal((30, false, GameOverType.OutOfMoves), (o.moves, o.won, o.Loss)));
    }

    [Fact]
    public void WithoutALimitOnlyThornsEndAMatch()
    {
        var attempts = Play(Settings(Stage(54), 15) with { UseMoreMoves = true });
        Assert.Contains(attempts, o => o.won);
        Assert.All(attempts, o => Assert.Equal(o.won ? GameOverType.None : GameOverType.BubbleScape, o.Loss));
    }

    [Fact]
    public void ABrokenStageIsGivenUpAtTheSecondFailure()
    {
        var stage = TestStage.Draw("A");
        stage.At(0, 0).PiecesId = [-1];
        Assert.Throws<InvalidOperationException>(() => Play(Settings(stage)));
    }

    [Fact]
    public void AMoveIsWorthWhatItBringsTheGoals()
    {
        var stage = TestStage.Draw("AABA\nCDAC\nDCDC");
        stage.CollectGoals.Add(new() { PieceId = 3, Amount = 9 });
        var match = new TestMatch(stage);
        var before = new Match3GameState(match.Board, match.Goals, match.Statistics);
        match.Play(new([new(2, 1)], HintType.SWIPE, new(2, 1), Direction.Up, HintsRelevance.MATCH_3));
        var after = new Match3GameState(match.Board, match.Goals, match.Statistics);
        // Four pieces at 3 points, and a special piece at 1.
        Assert.Equal(13, new AiPlayerScore(before, after, new(), match.Board, match.Statistics).CalculateTotalScore());
        before.RestoreGameState();
        match.Statistics.PieceCollectGoals[3].Goal = 4;
        match.Play(new([new(2, 1)], HintType.SWIPE, new(2, 1), Direction.Up, HintsRelevance.MATCH_3));
        Assert.Equal(int.MaxValue, new AiPlayerScore(before, new(match.Board, match.Goals, match.Statistics), new(), match.Board, match.Statistics).CalculateTotalScore());
    }
}
