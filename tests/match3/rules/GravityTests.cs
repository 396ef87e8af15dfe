using static Match3Base.Match3Constants;

namespace Match3.Tests;

public sealed class GravityTests
{
    readonly World world = new();

    static (Match3BoardController Board, GravityController Gravity) Fall(StageConfig stage)
    {
        var statistics = new Match3Statistics(stage, 1);
        var board = stage.Board(statistics: statistics);
        var spawners = new SpawnerManager();
        spawners.Init(board);
        var gravity = new GravityController(board, null, spawners, statistics);
        gravity.RunGravity();
        return (board, gravity);
    }

    [Fact]
    public void AColumnMovesDownAndANewPieceComes()
    {
        var stage = TestStage.Draw("A\nB\nC\n.");
        stage.At(0, 0).IsSpawner = true;
        var (board, gravity) = Fall(stage);
        Assert.Equal("ABC", board.Picture(1, 4).Replace("\n", "")[1..]);
        // Row by row from the bottom, so the whole column moves in one sweep.
        Assert.Equal(2, gravity.GetTicks());
        var entered = gravity.GetGravityPaths()[new(0, 0)];
        Assert.Equal((new GridPosition(0, -1), 0, 4), (entered.GetStartPosition(), entered.Tick, gravity.GetGravityPaths().Count));
        gravity.RunGravity();
        Assert.Equal((1, 0), (gravity.GetTicks(), gravity.GetGravityPaths().Count));
    }

    [Fact]
    public void WhatComesInAlongARowFollowsOneAfterTheOther()
    {
        var stage = TestStage.Draw("....");
        stage.At(0, 0).IsSpawner = true;
        for (int x = 0; x < 4; x++) stage.At(x, 0).GravityDirection = Direction.Right;
        var ways = Fall(stage).Gravity.GetGravityPaths();
        Assert.Equal([3, 2, 1, 0], Enumerable.Range(0, 4).Select(x => ways[new(x, 0)].Tick));
    }

    [Theory]
    [InlineData("A#B\nC.D", "A#.\nCBD")] // from the upper right first
    [InlineData("A#1\nC.D", ".#1\nCAD")]
    [InlineData("AEB\nC.D", "A.B\nCED")]
    [InlineData("1#1\nC.D", "1#1\nC.D")]
    public void PiecesSlideRoundCorners(string before, string after)
    {
        Dictionary<char, int> crate = new() { ['1'] = 35 };
        Assert.Equal(after.Replace("1", "<35>"), Fall(TestStage.Draw(before, crate)).Board.Picture(3, 2));
    }

    [Fact]
    public void NothingSlidesInWherePiecesWillFallStraight()
    {
        var stage = TestStage.Draw("A.B\nC.D\nE.A");
        stage.At(1, 0).IsSpawner = true;
        var board = Fall(stage).Board.Picture(3, 3);
        Assert.Equal("ACE BDA", $"{board[0]}{board[4]}{board[8]} {board[2]}{board[6]}{board[10]}");
    }

    [Fact]
    public void ATeleportCarriesAPieceToItsOtherEnd()
    {
        var stage = TestStage.Draw("A\n.\n#\n.\n.");
        stage.TeleportEntries = [new() { TeleportIn = new(0, 1), TeleportOut = new(0, 3) }];
        var (board, gravity) = Fall(stage);
        Assert.Equal("..#.A", board.Picture(1, 5).Replace("\n", ""));
        var way = gravity.GetGravityPaths()[new(0, 4)];
        Assert.Equal([new(0, 0), new(0, 1), new(0, 3), new(0, 4)], way.positions);
        Assert.Equal([2], way.teleportPoints);
    }

    [Fact]
    public void WhoeverWillHaveToWaitBeforeATeleportStartsLater()
    {
        var stage = TestStage.Draw("A#.\n.#.\nB#C");
        stage.TeleportEntries = [new() { TeleportIn = new(0, 2), TeleportOut = new(2, 2) }];
        for (int y = 0; y < 3; y++) stage.At(2, y).GravityDirection = Direction.Up;
        var (board, gravity) = Fall(stage);
        Assert.Equal(".#C\n.#B\n.#A", board.Picture(3, 3));
        Assert.Equal([0, 0, 1], Enumerable.Range(0, 3).Select(y => gravity.GetGravityPaths()[new(2, y)].Rests));
    }

    [Fact]
    public void PiecesThatFallRoundInACircleStopSometime()
    {
        var stage = TestStage.Draw("A.\nBC");
        var statistics = new Match3Statistics(stage, 1);
        var board = stage.Board(statistics: statistics);
        foreach (var (x, y, way) in new[] { (1, 0, Direction.Right), (1, 1, Direction.Down), (0, 1, Direction.Left), (0, 0, Direction.Up) })
            board.GetTileAtPosition(x, y).GravityDirection = way;
        var spawners = new SpawnerManager();
        spawners.Init(board);
        new GravityController(board, null, spawners, statistics).RunGravity();
        Assert.Equal(".ABC", string.Concat(board.Picture(2, 2).Replace("\n", "").Order()));
    }

    [Fact]
    public void ALongAwaitedDrinkComesForCertain()
    {
        const int drink = 37;
        var stage = TestStage.Draw("A\nB");
        stage.At(0, 0).IsSpawner = true;
        stage.PiecesProbability.Add(new() { PieceId = drink, Probability = 20, LimitOnBoard = 1, RandomMultiplier = 2 });
        var (board, gravity) = Fall(stage);
        for (int i = 0; i < 50; i++) gravity.RunGravity();
        board.SetPiece(0, 0, MATCHABLE_LAYER, -1);
        gravity.RunGravity();
        Assert.Equal(drink, board.GetPieceIdAtPosition(0, 0, MATCHABLE_LAYER));

        // One is the limit, and a drink that is not wanted any more never comes.
        board.SetPiece(0, 0, MATCHABLE_LAYER, -1);
        gravity.RunGravity();
        Assert.NotEqual(drink, board.GetPieceIdAtPosition(0, 0, MATCHABLE_LAYER));
        board.Counts.DecrementPieceCounter(drink);
        gravity.SetPieceInstantiationProbability(drink, 0);
        for (int i = 0; i < 20; i++)
        {
            board.SetPiece(0, 0, MATCHABLE_LAYER, -1);
            gravity.RunGravity();
            Assert.NotEqual(drink, board.GetPieceIdAtPosition(0, 0, MATCHABLE_LAYER));
        }
    }

    [Fact]
    public void TheEasyZoneBringsTheMissingColourAndTheBonusBringsAll()
    {
        var stage = TestStage.Draw("AABBA\nBBAAB\nAEDDB");
        stage.At(0, 0).IsSpawner = true;
        stage.DynamicBalancing = new() { MissingFruitEnabled = true, MinimumDropProbability = 10 };
        var board = stage.Board();
        var spawners = new SpawnerManager();
        spawners.Init(board);
        spawners.SetGoalsManager(new NoGoals());
        spawners.EnterEasyZone();
        Assert.Equal(6, spawners.GetMissingFruit());

        spawners.EnableEndGame();
        Assert.Equal([2, 3, 4, 5, 6, 7], Enumerable.Range(0, 300).Select(_ => spawners.Spawn(0, 0)).Distinct().Order());
    }

    sealed class NoGoals : IGoalChecker
    {
        public bool IsAGoal(int pieceId) => false;
    }
}
