using static Match3Base.Match3Constants;

namespace Match3.Tests;

public sealed class PreIdleTests
{
    readonly World world = new();

    const int Bubble = 40, Crate = 35, Lantern = 100, Bramble = 170, Shutter = 181, Hen = 190;

    [Fact]
    public void BubblesRiseAndLeaveAtTheTopUncounted()
    {
        var stage = TestStage.Draw("uB.1\nCDAB\nCuvw\nBCDC", new() { ['u'] = Bubble, ['v'] = 41, ['w'] = 43, ['1'] = Crate });
        stage.CollectGoals = [new() { PieceId = Bubble, Amount = 2 }];
        var match = new TestMatch(stage);
        match.Board.SetPiece(2, 1, MATCHABLE_LAYER, -1);
        var data = match.Board.GetPreIdleData();
        Assert.Equal([new(0, 0)], data.DestroyedPreIdlePieces);
        Assert.Equal([new(new(3, 2), new(3, 1)), new(new(1, 2), new(1, 1))], data.SwapedPreIdlePieces);
        data = match.Board.GetPreIdleData();
        // Below a crate there is no way up.
        Assert.Equal([new(new(1, 1), new(1, 0))], data.SwapedPreIdlePieces);
        Assert.Equal(0, match.Statistics.GetNumberOfCollectedPieces(Bubble));
    }

    [Fact]
    public void ABeltCarriesAllItsPiecesAtOnceAndLanternsStayKnown()
    {
        var stage = TestStage.Draw("kB#\nCD#", new() { ['k'] = Lantern });
        foreach (var (x, y, way) in new[] { (0, 0, Direction.Right), (1, 0, Direction.Down), (1, 1, Direction.Left), (0, 1, Direction.Up) })
            (stage.At(x, y).IsPreIdleMoving, stage.At(x, y).PreIdleDirection) = (true, way);
        var board = stage.Board();
        Assert.Equal(4, board.GetPreIdleData().MovedPiecesOnPreIdleTiles.Count);
        Assert.Equal("C<100>\nDB", board.Picture(2, 2));
        Assert.Equal([new(1, 0)], board.GetPieceStateHandler().GetPieceStates()[Lantern].Positions);
    }

    [Fact]
    public void WhatABeltCarriesStaysHit()
    {
        var stage = TestStage.Draw("wB\nhC", new() { ['w'] = Shutter, ['h'] = Hen });
        foreach (var (x, y, way) in new[] { (0, 0, Direction.Right), (1, 0, Direction.Down), (1, 1, Direction.Left), (0, 1, Direction.Up) })
            (stage.At(x, y).IsPreIdleMoving, stage.At(x, y).PreIdleDirection) = (true, way);
        var match = new TestMatch(stage);
        match.Board.DestroyByPosition(new(0, 0), new(), false);
        // The pie can be had for one more move. The hen naps every other one.
        foreach (string expected in new[] { "<191><180>\nCB", "C<190>\nB<181>" })
        {
            match.Board.GetPreIdleData();
            Assert.Equal(expected, match.Board.Picture(2, 2));
        }
    }

    [Fact]
    public void LanternsGoTogetherOnceAllAreLit()
    {
        var stage = TestStage.Draw("kAk\nBkB", new() { ['k'] = Lantern });
        var match = new TestMatch(stage);
        foreach (var cell in new GridPosition[] { new(0, 0), new(2, 0), new(1, 1) })
        {
            Assert.False(match.Board.UpdateStatefulPieces());
            match.Board.DestroyByPosition(cell, new(), false);
            match.Board.GetDestroyer().ResetToLists();
        }
        Assert.True(match.Board.UpdateStatefulPieces());
        match.Board.GetDestroyer().UpdateMatch3BoardController();
        Assert.Equal(".A.\nB.B", match.Board.Picture(3, 2));
        Assert.False(match.Board.UpdateStatefulPieces());
    }

    [Fact]
    public void BramblesRestAfterAMoveThatCutOne()
    {
        var match = new TestMatch(TestStage.Draw("ABCD\nbCDb\nDABC", new() { ['b'] = Bramble }));
        Assert.Single(match.Board.GetPreIdleData().InstantiatedPieces);
        match.Board.DestroyByPosition(new(0, 1), new(), false);
        Assert.Empty(match.Board.GetPreIdleData().InstantiatedPieces);
        Assert.Single(match.Board.GetPreIdleData().InstantiatedPieces);
    }
}
