using System.Collections;
using ZKQuorl.Flow;
using static Match3Base.Direction;

namespace Match3.Tests.Turns;

public sealed class MoveTests
{
    readonly World world = new();

    // Always leaves a move, so that the board isn't shuffled: the E below goes up.
    const string Spare = "#EEF";

    static StageConfig Stage(string picture, params (int Piece, int Amount)[] goals)
    {
        var rows = picture.Split('/');
        rows[0] = rows[0].PadRight(7, '#') + Spare;
        rows[1] = rows[1].PadRight(7, '#') + "#BCE";
        var stage = TestStage.Draw(string.Join('\n', rows));
        foreach (var (piece, amount) in goals) stage.CollectGoals.Add(new() { PieceId = piece, Amount = amount });
        return stage;
    }

    static string Picture(PlayedMatch match, int columns, int rows) => match.Board.Picture(columns, rows).Replace('\n', '/');

    [Theory]
    [InlineData("ABCDE/BCDEB/AADAC", 3, 2, Left, "...DE/ABCEB/BCDDC", 19, 3)]
    [InlineData("ABCDE/BCDEB/AADAC", 0, 0, Right, "ABCDE/BCDEB/AADAC", 20, 0)] // no match: back again, and free
    [InlineData("AABAA/BCACD/CDBDC", 2, 0, Down, "..*../BCBCD/CDBDC", 19, 5)] // five in a row leave a rainbow where the swap was
    public void ASwapTakesAMoveIfItMatches(string board, int x, int y, Direction direction, string after, int moves, int collected)
    {
        var match = new PlayedMatch(Stage(board, (3, 9))).Settle().Swap(x, y, direction);
        Assert.Equal(after, Picture(match, 5, 3));
        Assert.Equal((moves, collected, true), (match.Turns.MoveCounter, match.Statistics.GetNumberOfCollectedPieces(3), match.CanTouch));
    }

    /// <summary>Over long cascades, with chains, conveyors, bubbles and whatever else a stage has.</summary>
    [Fact]
    public void AGoalCountsExactlyWhatIsSeenGoing()
    {
        TestStage.Catalogue();
        int seen = 0;
        foreach (var stage in Resources.LoadAll<StageConfig>("Match3/Configs/Stages"))
        {
            var endless = stage.Copy();
            (endless.NumberOfMoves, endless.CollectGoals) = (99, [new() { PieceId = 3, Amount = 9999 }]);
            var screen = new Screen();
            var match = new PlayedMatch(endless, flow: screen).Settle();
            for (int i = 0; i < 15; i++)
            {
                List<MatchHint> hints = [];
                match.Board.GetMatchHints(hints);
                if (hints is [{ Direction: not Center } hint, ..]) match.Swap(hint.PieceToSwap.x, hint.PieceToSwap.y, hint.Direction);
            }
            seen += screen.Gone;
            Assert.Equal(screen.Gone, match.Statistics.GetNumberOfCollectedPieces(3));
            match.Leave();
        }
        Assert.InRange(seen, 100, 10_000);
    }

    /// <summary>Counts the strawberries in what it is given to show.</summary>
    sealed class Screen : IMatch3FlowController
    {
        public int Gone;

        public IEnumerator HoldDestroyLoopSemaphore(List<DestroyEntry> destroyList, Dictionary<GridPosition, GravityPath> gravityPaths, bool isPieceDestroy, int comboSequenceCounter)
        {
            Gone += destroyList.Sum(entry => entry.piecesToDestroy.Count(piece => piece is { Piece.id: 3, SkipAsGoal: false }));
            yield return null;
        }

        static IEnumerator Nothing() { yield return null; }
        public IEnumerator HoldBoardChangeSemaphore(Piece p1, Piece? p2, bool validSwap) => Nothing();
        public IEnumerator HoldPreIdleSemaphore(PreIdleData data) => Nothing();
        public IEnumerator HoldBonusSemaphore(List<Piece> piecesToDestroy) => Nothing();
        public IEnumerator HoldEndGameSemaphore() => Nothing();
        public IEnumerator HoldShuffleSemaphore(List<ShuffleInfo> shuffleData) => Nothing();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheLastMoveWinsIfItReachesTheGoals(bool givesUpThen)
    {
        var stage = Stage("ABCDE/BCDEB/AADAC", (3, 3));
        stage.NumberOfMoves = 1;
        var match = new PlayedMatch(stage).Settle().Swap(3, 2, Left, frames: 20);
        if (givesUpThen) match.Events.DispatchEvent<OnGiveUpEvent>();
        match.Settle(160);
        Assert.Contains(match.Screens.Triggers, t => t.Trigger == ZKMachinaTriggers.Match3PostBonus);
        Assert.DoesNotContain(match.Screens.Triggers, t => t.Trigger == ZKMachinaTriggers.Match3OutOfMoves);
        Assert.Equal("win", match.Statistics.GetFinishStatus());
    }

    [Fact]
    public void ALostMatchStaysLockedUntilAnOfferGivesItBack()
    {
        var stage = Stage("ABCDE/BCDEB/AADAC", (3, 99));
        stage.NumberOfMoves = 1;
        var match = new PlayedMatch(stage).Settle().Swap(3, 2, Left);
        var (trigger, parameters) = match.Screens.Triggers[^1];
        Assert.Equal(ZKMachinaTriggers.Match3OutOfMoves, trigger);
        match.Turns.OnFinishBoardAnimations();
        Assert.False(match.CanTouch);

        var offer = (OutOfMovesScreenParams)parameters!;
        offer.Accepted(offer.CurrentBonus);
        match.Settle();
        Assert.Equal((offer.CurrentBonus.MoreMovesToGive, true), (match.Turns.MoveCounter, match.CanTouch));
        Assert.Equal(1, match.Statistics.GetExtraMovesRetry());
    }

    [Fact]
    public void WhoGivesUpWhileTheLastMoveFallsIsOfferedNothing()
    {
        var stage = Stage("ABCDE/BCDEB/AADAC", (3, 99));
        stage.NumberOfMoves = 1;
        var match = new PlayedMatch(stage).Settle().Swap(3, 2, Left, frames: 1);
        match.Events.DispatchEvent<OnGiveUpEvent>();
        Assert.DoesNotContain(match.Settle().Screens.Triggers, t => t.Trigger == ZKMachinaTriggers.Match3OutOfMoves);
    }

    [Fact]
    public void ABoardWithoutAMoveIsShuffledTwiceAndThenLost()
    {
        var stage = TestStage.Draw("ABC\nBCA\nCAB");
        stage.CollectGoals.Add(new() { PieceId = 3, Amount = 9 });
        var match = new PlayedMatch(stage).Settle();
        match.Screens.TriggerRegisteredStateListeners(ZKMachinaStates.GAME_OVER_BANNER, StateCallback.OnEnter);
        Assert.Equal((2, "reshuffle", false), (match.Statistics.GetAutoReshuffleCount(), match.Statistics.GetFinishStatus(), match.CanTouch));
        Assert.Equal(20, match.Turns.MoveCounter);
    }

    /// <summary>A snail crawls out at the bottom, or a bubble reaches a cell from which it gets away. More moves wouldn't help, so none are offered.</summary>
    [Theory]
    [InlineData(120, 0, 2, 1, false)]
    [InlineData(42, 0, 1, 1, true)]
    [InlineData(42, 0, 1, 9, true)]
    public void WhatGetsAwayLosesTheLevel(int piece, int x, int y, int moves, bool isMarked)
    {
        var stage = Stage("ABCDE/BCDEB/EADAC", (piece, 1));
        stage.NumberOfMoves = moves;
        stage.At(x, y).PiecesId![1] = piece;
        stage.At(x, 0).IsPreIdleVanisher = isMarked;
        var match = new PlayedMatch(stage).Settle().Swap(10, 1, Up);
        Assert.Equal(ZKMachinaTriggers.Match3GameOverBubbles, match.Screens.Triggers[^1].Trigger);
        Assert.DoesNotContain(match.Screens.Triggers, t => t.Trigger == ZKMachinaTriggers.Match3OutOfMoves);
    }

    /// <summary>A rainbow and a bomb clear half of the board, and with it four ripe dandelions.</summary>
    [Fact]
    public void NoSeedIsLostForWantOfRoom()
    {
        var stage = TestStage.Draw("xABxA\nB*oAB\nxBCxC\nCADBE", new() { ['x'] = 160 });
        for (int x = 0; x < 5; x++) stage.At(x, 0).IsSpawner = true;
        stage.CollectGoals.Add(new() { PieceId = 163, Amount = 99 });
        var match = new PlayedMatch(stage).Settle().Swap(1, 1, Right).Settle(300);
        Assert.Equal(12, match.Statistics.GetNumberOfCollectedPieces(163) + match.Board.GetTiles().Cast<Tile>().Count(tile => tile.GetMatchableLayerPiece() == 163));
    }

    [Fact]
    public void MovesFoundInASwapComeOnTopOfTheOneItTakes()
    {
        var match = new PlayedMatch(Stage("ABCDE/BCDEB/AADAC", (3, 9)));
        match.Board.SetPiece(0, 1, 1, 130);
        match.Settle().Swap(3, 2, Left);
        Assert.Equal(20 - 1 + 3, match.Turns.MoveCounter);
    }
}
