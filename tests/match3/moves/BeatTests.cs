/*
 * Plays short matches frame by frame and checks what is on screen between a move and the settled
 * board. Play draws a five-column level, lets a test change the stage, and returns a VisibleMatch
 * that has already come to rest. The tests then swap, advance a fixed number of frames or until
 * something happens, and read the board's state, the pieces' animations and the goal counters.
 * Screens are mocked, so a test itself reports that a banner has closed before the match goes on.
 */
using ZKQuorl.Flow;

namespace Match3.Tests;

/// <summary>What is seen between a swap and the settled board.</summary>
public sealed class BeatTests
{
    readonly World world = new();

    // Swapped down, the C of column 2 makes a match in row 2.
    const string Level = """
        ABCDE
        DECBA
        CCADB
        BADEC
        """;

    /// <summary>
    /// The level must be five columns wide, because the top cell of columns 0 to 4 becomes a
    /// spawner. The changes come afterwards and can override that.
    /// </summary>
    static VisibleMatch Play(string level, Action<StageConfig>? change = null)
    {
        var stage = TestStage.Draw(level);
        for (int x = 0; x < 5; x++) stage.At(x, 0).IsSpawner = true;
        change?.Invoke(stage);
        return new(stage);
    }

    [Fact]
    public void ASwapEndsAndItsOwnMatchBurstsFrameByFrame()
    {
        var match = Play(Level);
        GridPosition[] matched = [new(0, 2), new(1, 2), new(2, 2)];
        match.Swap(2, 1, Direction.Down).Frames(1);
        Assert.Equal("Swap", match.State);
        match.Until(() => match.State != "Swap", "the pieces have changed places");
        // In this very frame the rules have gone on to destroy, and the state of destruction was entered with what they say.
        Assert.Equal("Destroy", match.State);
        // The board view still shows the three C, id 6, when destruction begins. They burst only
        // later.
        Assert.Equal([6, 6, 6], matched.Select(cell => match.View.PieceAt(cell)!.id));
        match.Until(() => match.Doing(matched).Contains("Match"), "a piece bursts");
        Assert.Equal("Match Match Match", match.Doing(matched));
        // Neighbours of the match must not join in, neither beside it nor below it.
        Assert.Equal("Idle Idle", match.Doing(new(3, 2), new(2, 3)));
        Assert.Equal("", match.Settle().Differences());
        // The level starts with 20 moves, and an accepted swap costs one.
        Assert.Equal(19, match.Turns.MoveCounter);
    }

    [Theory]
    [InlineData(0, 0, Direction.Right, true)] // no match
    [InlineData(0, 0, Direction.Left, true)] // beyond the edge
    [InlineData(4, 0, Direction.Down, true)] // a crate
    [InlineData(3, 3, Direction.Up, false)] // chained
    public void ARefusedSwapComesBack(int x, int y, Direction way, bool moves)
    {
        var match = Play(Level, stage =>
        {
            stage.At(4, 1).PiecesId[1] = 35;
            // Layer 0 holds the chain and layer 1 the piece, so the fruit at (3,3) stays where it
            // is, under a chain.
            stage.At(3, 3).PiecesId[0] = 9;
        });
        // Piece and resting place are taken before the swap, since the comparison has to follow
        // this very object and not whatever the cell shows later.
        var (piece, place) = (match.View.PieceAt(new GridPosition(x, y))!.Object, match.View.GetPiecePosition(x, y, 1));
        match.Swap(x, y, way).Frames(1);
        Assert.Equal("DoubleSwap", match.State);
        match.Frames(3);
        // Four frames in, a free piece is on its way out and back, while the chained one has not
        // left its place.
        Assert.Equal(moves, piece.Position != place);
        Assert.Equal("", match.Settle().Differences());
        // A refused swap costs no move.
        Assert.Equal(20, match.Turns.MoveCounter);
    }

    [Fact]
    public void AHintShowsAfterFourSecondsAndEndsWithATouch()
    {
        var match = Play(Level);
        // At 60 frames a second this is 3.83 seconds, just short of the four. The next 15 frames
        // bring it to 4.08.
        match.Frames(230);
        Assert.Equal("Idle", match.State);
        match.Frames(15);
        Assert.Equal("Hint", match.State);
        bool IsHinted() => match.Doing(from x in Enumerable.Range(0, 5) from y in Enumerable.Range(0, 4) select new GridPosition(x, y)).Contains("Clue");
        Assert.True(IsHinted());
        match.Animations.TriggerIdleFromHint();
        match.Frames(2);
        Assert.Equal(("Idle", false), (match.State, IsHinted()));

        // A swap ends a hint as well.
        match.Frames(250).Swap(2, 1, Direction.Down).Frames(1);
        Assert.Equal("Swap", match.State);
    }

    [Fact]
    public void WhatIsGatheredCountsWhenItLands()
    {
        var match = Play(Level, stage => stage.CollectGoals.Add(new() { PieceId = 6, Amount = 9 }));
        var goal = (CollectGoalUI)match.Turns.Match3GoalsController.GoalsView!.GetGoalsUI(6)!;
        match.Swap(2, 1, Direction.Down).Until(() => match.Animations.IsAnyAnimationRunning, "something flies");
        // The three C are already destroyed for the rules, but the counter waits until they
        // arrive: 9 stays 9 in flight and becomes 6 after landing.
        Assert.Equal("9", goal.text.Value);
        match.Until(() => !match.Animations.IsAnyAnimationRunning, "it lands");
        Assert.Equal("6", goal.text.Value);
    }

    /// <summary>Not one too few, even if the next move comes while the fruit of the last still flies.</summary>
    [Fact]
    public void AGoalNeverPromisesTooMuch()
    {
        var match = Play(Level, stage => stage.CollectGoals.Add(new() { PieceId = 6, Amount = 30 }));
        var goals = match.Turns.Match3GoalsController;
        var shown = (CollectGoalUI)goals.GoalsView!.GetGoalsUI(6)!;
        List<MatchHint> hints = [];
        for (int move = 0; move < 6; move++)
        {
            match.Board.GetMatchHints(hints);
            // Center stands for a special piece to be set off where it is, not for a swap, so the
            // loop cannot play it.
            if (hints[0].Direction == Direction.Center) break;
            // Until tests its condition before it advances, so one frame is run first. Otherwise
            // the rest before the swap could be taken for the rest after it.
            match.Swap(hints[0].PieceToSwap.x, hints[0].PieceToSwap.y, hints[0].Direction).Frames(1).Until(() =>
            {
                // Checked before every frame of the wait. With 3 collected of 30 the counter may
                // show 27 to 30: higher while fruit flies, but not lower than what is really left.
                Assert.InRange(int.Parse(shown.text.Value), 30 - match.Turns.Match3Statistics.GetNumberOfCollectedPieces(6), 30);
                return match.CanTouch && match.State is "Idle" or "Hint";
            }, "the board rests");
        }
        match.Until(() => !match.Animations.IsAnyAnimationRunning, "all have landed");
        Assert.Equal("", match.Differences());
    }

    [Fact]
    public void AThornPopsABubbleBeforeTheLevelIsLost()
    {
        const int bubble = 40;
        var match = Play(Level, stage =>
        {
            stage.NumberOfMoves = -1;
            stage.At(0, 1).PiecesId[1] = bubble;
            // The thorns are at (0,0), directly above the bubble, so a single step up brings it
            // there.
            stage.At(0, 0).IsPreIdleVanisher = true;
            stage.CollectGoals.Add(new() { PieceId = bubble, Amount = 1 });
        });
        // A move count of -1 means no limit, so this level can be lost only through its goal.
        Assert.Equal("∞", CounterUI.instance!.text.Value);
        match.Swap(2, 1, Direction.Down).Until(() => match.View.PieceAt(new GridPosition(0, 0))?.id == bubble, "the bubble rises")
            .Until(() => match.Screens.Triggers.Exists(t => t.Item1 == ZKMachinaTriggers.Match3GameOverBubbles), "the level is lost");
        // The piece must already be gone from the view when the losing screen is called for.
        Assert.NotEqual(bubble, match.View.PieceAt(new GridPosition(0, 0))?.id);
    }

    [Theory]
    [InlineData(false), InlineData(true)]
    public void MovesThatAreLeftBecomePowers(bool skips)
    {
        var match = Play(Level, stage =>
        {
            // One of the four moves reaches the goal of three C, which leaves three for the bonus.
            stage.NumberOfMoves = 4;
            stage.CollectGoals.Add(new() { PieceId = 6, Amount = 3 });
        });
        int mostPowers = 0;
        match.Swap(2, 1, Direction.Down).Until(() => match.Screens.Triggers.Exists(t => t.Item1 == ZKMachinaTriggers.Match3AllGoalsCompleted), "the goals are reached");
        // The mocked screen does not close by itself. The bonus waits for this callback.
        match.Screens.TriggerRegisteredStateListeners(ZKMachinaStates.ALL_GOALS_COMPLETED, StateCallback.OnExit);
        match.Until(() => match.State == "Bonus", "the bonus begins").Until(() =>
        {
            // The condition also acts: the skip is sent again in each frame that is still in the
            // bonus, until the results open.
            if (skips && match.State == "Bonus") match.Events.DispatchEvent(new SkipBonusEvent());
            // Index i runs through the 20 cells, five to a row. Powers go off again, so the
            // highest number seen at one time is kept.
            mostPowers = Math.Max(mostPowers, Enumerable.Range(0, 20).Count(i => match.View.PieceAt(new GridPosition(i % 5, i / 5)) is { id: >= 70 and <= 73 }));
            return match.Screens.Triggers.Exists(t => t.Item1 == ZKMachinaTriggers.Match3PostBonus);
        }, "the results open");
        if (skips) return;
        // Three moves are left, so at least three powers must have stood on the board together.
        Assert.InRange(mostPowers, 3, 6);
        Assert.Equal(0, CounterUI.instance!.CurrentValue);
    }

    [Theory]
    [InlineData(false), InlineData(true)]
    public void WhoeverClosesTheGameWhileCoinsAreCountedHasWon(bool hasBegun)
    {
        var match = Play(Level, stage => stage.CollectGoals.Add(new() { PieceId = 6, Amount = 3 }));
        match.Swap(2, 1, Direction.Down).Until(() => match.Screens.Triggers.Exists(t => t.Item1 == ZKMachinaTriggers.Match3AllGoalsCompleted), "the goals are reached");
        if (hasBegun)
        {
            match.Screens.TriggerRegisteredStateListeners(ZKMachinaStates.ALL_GOALS_COMPLETED, StateCallback.OnExit);
            match.Until(() => match.State == "Destroy", "powers go off");
        }
        world.Quit();
        // Exactly one trigger is wanted, whether the game closes before the bonus or during it.
        // None would lose the win, and two would report it twice.
        Assert.Single(match.Screens.Triggers, t => t.Item1 == ZKMachinaTriggers.Match3PostBonus);
    }

    [Fact]
    public void ALevelCanBeLeftInTheMiddleOfAMove()
    {
        // A rainbow takes its time, and in the end damages a crate. The next level takes the place of the last.
        foreach (int frames in new[] { 5, 30, 80 })
            Play(Level, stage => (stage.At(3, 1).PiecesId[1], stage.At(0, 1).PiecesId[1]) = (30, 34)).Swap(3, 1, Direction.Left).Frames(frames);
        var last = Play(Level).Frames(200);
        // A piece with another parent would be a leftover of one of the matches that were
        // abandoned.
        Assert.All(Scenes.All<VisualPieceBehaviour>(), piece => Assert.Same(last.View.Object, piece.Object.Parent));
        Assert.Equal("", last.Settle().Differences());
    }

    [Fact]
    public void PiecesThatWaitForEachOtherFallAllTheSame()
    {
        var match = Play(Level);
        var info = new Match3BoardInfoStrategy(match.Turns, match.Board, match.Turns.Gravity);
        GravityPath Way(int id, params GridPosition[] cells)
        {
            var path = new GravityPath(0) { pieceId = id };
            foreach (var cell in cells) path.AddNewPosition(cell);
            return path;
        }

        var fall = new GravityState();
        fall.Init(match.View, info);
        // The paths are keyed by the cell they end in. Each of these two ends where the other
        // begins, so waiting for a free target would never finish.
        fall.SetupGravity(new() { [new(1, 0)] = Way(3, new(0, 0), new(1, 0)), [new(0, 0)] = Way(5, new(1, 0), new(0, 0)) }, new([], match.Board.GetPiecesConfig()));
        fall.StartAnimation();
        match.Until(() => fall.StateAnimationPromise.IsResolved, "they have fallen");
        Assert.Equal([5, 3], [match.View.PieceAt(new GridPosition(0, 0))!.id, match.View.PieceAt(new GridPosition(1, 0))!.id]);
    }
}
