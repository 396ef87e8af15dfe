using static Match3Base.Match3Constants;

namespace Match3.Tests;

public sealed class BoardTests
{
    readonly World world = new();

    [Fact]
    public void TheFirstBoardHasNoMatchAndCountsItsColours()
    {
        for (int seed = 0; seed < 20; seed++)
        {
            Random.Seed(seed);
            var board = TestStage.Draw(string.Join('\n', Enumerable.Repeat("???????????", 9))).Board();
            Assert.False(board.GetMatchChecker().FindMatches([], true));
            foreach (int colour in new[] { 3, 4, 5, 6, 7 })
                Assert.Equal(board.GetTiles().Cast<Tile>().Count(t => t.Layers[MATCHABLE_LAYER] == colour), board.Counts.GetPieceCountByMatchableId(colour));
        }
    }

    [Fact]
    public void AMatchThatTheStageItselfHoldsStays()
    {
        List<string> warnings = [];
        void Note(LogLine line) => warnings.Add(line.Text);
        Log.Written += Note;
        try { Assert.Equal("AAA\nBCB", TestStage.Draw("AAA\nBCB").Board().Picture(3, 2)); }
        finally { Log.Written -= Note; }
        Assert.Contains("Match3BoardController: Stage contains an initial match", warnings);
    }

    const int Crate = 35, Drink = 37, Chain = 9;

    [Theory]
    [InlineData(3, 4, true, true)]
    [InlineData(3, -1, true, true)]
    [InlineData(-1, -1, false, false)]
    [InlineData(3, Crate, false, false)]
    [InlineData(73, -1, false, true)]
    [InlineData(-1, 73, false, true)]
    [InlineData(73, 72, false, true)]
    [InlineData(30, 72, true, true)]
    [InlineData(30, 3, true, true)]
    [InlineData(Drink, 3, true, true)]
    [InlineData(Drink, 30, false, false)]
    [InlineData(Drink, 73, false, true)]
    public void KnowsWhatMayBeSwapped(int first, int second, bool coloured, bool colourless)
    {
        foreach (var (mode, expected) in new[] { (PowerUpMode.ColoredSpecials, coloured), (PowerUpMode.ColorlessSpecials, colourless) })
        {
            var board = TestStage.Draw("AB\nBA").Board(mode);
            Assert.Equal(expected, board.CanSwap(new(0, 0, first, false), new(1, 0, second, false), false));
            board.SetPiece(1, 0, CHAIN_LAYER, Chain);
            Assert.False(board.CanSwap(new(0, 0, first, false), new(1, 0, second, false), false));
        }
    }

    [Fact]
    public void WhatCantBeMovedIsMarkedAsLongAsItLasts()
    {
        var board = TestStage.Draw("AB\nBA").Board();
        var steps = new (int Layer, int Id, bool Marked)[]
        {
            (CHAIN_LAYER, Chain, true), (MATCHABLE_LAYER, Crate, true),
            (MATCHABLE_LAYER, 3, true), // a fruit carried under the chain
            (CHAIN_LAYER, -1, false), (MATCHABLE_LAYER, Crate, true), (CHAIN_LAYER, Chain, true), (CHAIN_LAYER, -1, true),
            (MATCHABLE_LAYER, -1, false),
        };
        foreach (var (layer, id, marked) in steps)
        {
            board.SetPiece(0, 0, layer, id);
            Assert.Equal(marked, board.GetMatchChecker().isObstacle(0, 0));
        }
    }

    [Fact]
    public void LookingAtASwapChangesNothing()
    {
        var board = TestStage.Draw("AACA\nBCDB").Board();
        List<Match> matches = [];
        Assert.True(board.CheckMatchOnSwapNotDestroying(new(3, 0), new(2, 0), matches));
        Assert.Equal(3, matches.Single().positions.Count);
        Assert.Equal("AACA\nBCDB", board.Picture(4, 2));
        Assert.True(board.GetTileAtPosition(3, 0).HasDefaultPiece);
    }

    [Theory]
    [InlineData(-1, -1, Direction.Right)]
    [InlineData(11, 3, Direction.Left)]
    [InlineData(5, -1, Direction.Down)]
    [InlineData(5, 9, Direction.Up)]
    [InlineData(0, 0, Direction.Left)]
    public void OutsideTheBoardEverythingFallsBackIntoIt(int x, int y, Direction expected)
    {
        var stage = TestStage.Draw("AB\nBA");
        stage.At(0, 0).GravityDirection = Direction.Left;
        var match = new TestMatch(stage);
        Assert.Equal(expected, new Match3BoardInfoStrategy(match.Turns, match.Board, match.Gravity).GetGravityDirection(x, y));
    }

    [Fact]
    public void AShuffleMovesOnlyWhatTheStageLeftOpen()
    {
        var stage = TestStage.Draw("???A");
        List<ShuffleInfo> steps = [];
        var board = stage.Board();
        var before = board.Picture(4, 1);
        board.AutoShuffle(steps);
        Assert.Equal([new(new(0, 0), new(2, 0))], steps);
        Assert.Equal($"{before[2]}{before[1]}{before[0]}A", board.Picture(4, 1));
    }

    [Fact]
    public void AMatchOfSpecialsGoesOffWithoutAMove()
    {
        var board = TestStage.Draw("ABC\nrcr\nCBA", new() { ['r'] = 28, ['c'] = 29 }).Board(PowerUpMode.ColoredSpecials);
        Assert.True(board.CheckMatchOnWholeGrid(null));
        Assert.Equal("A.C\n...\nC.A", board.Picture(3, 3));
    }

    [Fact]
    public void AStageIsFilledWithThePowersOfTheMode()
    {
        var stage = TestStage.Draw("r", new() { ['r'] = (int)PiecesConfigEnum.PIECE_ROW_B });
        Assert.Equal("-", stage.Board().Picture(1, 1));
        Assert.Equal(["<22>", new GridPosition(0, 0)], new object[] { stage.Board(PowerUpMode.ColoredSpecials).Picture(1, 1), stage.Board().GetSpecialPiecesInBoard()[0] });
    }

    [Theory]
    [InlineData(PiecesConfigEnum.OBST_BLOCKING_A, ".")]
    [InlineData(PiecesConfigEnum.OBST_BLOCKING_A_2, "<140>")]
    [InlineData(PiecesConfigEnum.OBST_BLOCKING_B, "<141>")]
    [InlineData(PiecesConfigEnum.OBST_BLOCKING_ROW, "<156>")]
    public void AWallOpensToItsOwnFruit(PiecesConfigEnum wall, string after)
    {
        var match = new TestMatch(TestStage.Draw("wBC\nAAB\nBCA", new() { ['w'] = (int)wall }));
        match.Play(new([], HintType.SWIPE, new(2, 2), Direction.Up, HintsRelevance.MATCH_3));
        Assert.StartsWith(after, match.Board.Picture(1, 1));
    }

    [Fact]
    public void ATreasureIsFoundWhenNoGrassIsLeftOnIt()
    {
        var stage = TestStage.Draw("ABC\nBCA");
        stage.At(0, 0).PiecesId[2] = 11;
        stage.At(1, 0).PiecesId[2] = 36;
        stage.CollectTreasures = [new() { Positions = [new(0, 0), new(1, 0)] }, new() { Positions = [new(2, 0)] }];
        var statistics = new Match3Statistics(stage, 1);
        var treasures = stage.Board(statistics: statistics).Treasures;
        Assert.Equal(3, statistics.MultiLevelStatisticsHelper.GrassAnalyticsHelper.GrassGoals);
        Assert.Equal((false, true), (treasures.CheckTreasureDiscovery(0), treasures.CheckTreasureDiscovery(1)));
        Assert.Equal((0, 0, -1), (treasures.RemoveTreasurePosition(0, 0), treasures.RemoveTreasurePosition(1, 0), treasures.RemoveTreasurePosition(1, 0)));
        Assert.True(treasures.CheckTreasureDiscovery(0));
        treasures.RemoveTreasure(0);
        Assert.False(treasures.CheckTreasureDiscovery(0));
    }
}
