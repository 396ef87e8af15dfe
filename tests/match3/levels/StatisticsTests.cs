/*
 * Checks the figures kept beside a match: how a level ended, which special pieces count, how far
 * drinks are from their exit, and what is reported. The statistics and analytics tests feed
 * counters by hand and read the result. The graph tests draw a stage and ask Match3BoardGraph for
 * costs and distances, and DrinkGoalProgress is then followed through moves, a spawn and a
 * restore. Heard stands in for the analytics service and keeps events as text.
 */
using ZKQuorl.Services;

namespace Match3.Tests.Levels;

public sealed class StatisticsTests
{
    readonly World world = new();

    [Theory]
    [InlineData(5, 3, false, false, "lose", .6)]
    [InlineData(5, 9, false, false, "win", 1)] // more than was asked for
    [InlineData(5, 5, true, true, "give up", 1)]
    [InlineData(5, 0, false, true, "reshuffle", 0)]
    public void TellsHowALevelEnded(double goal, double collected, bool givenUp, bool shuffled, string status, double completed)
    {
        var statistics = new Match3Statistics(TestStage.Draw("A"), 1);
        statistics.SetObjectivesType(["strawberry"]);
        statistics.AddObjectiveStatus("strawberry", goal, collected);
        // This type was not announced in SetObjectivesType, so it must not count: 3 of 5 stays .6
        // although 0 of 100 is added here.
        statistics.AddObjectiveStatus("unknown", 100, 0);
        statistics.SetGiveUp(givenUp);
        statistics.SetAutoReshuffleEndTheGame(shuffled);
        // Giving up outranks the other endings: the third case has its goal reached and a
        // reshuffle too, and still reads "give up". Collecting 9 of 5 is capped at 1.
        Assert.Equal((status, completed), (statistics.GetFinishStatus(), statistics.CalculateGoalsCompletionPercentage()));
    }

    [Fact]
    public void SpecialPiecesOfTheBonusAreNotThePlayers()
    {
        var statistics = new Match3Statistics(TestStage.Draw("A"), 1);
        statistics.AddToLineCounter();
        statistics.AddCreatedCrossPieceCounter();
        statistics.StartEndGameBonus();
        statistics.AddToLineCounter();
        statistics.AddCreatedCrossPieceCounter();
        // The same two calls are made before and after the bonus starts. A count of 2 here or in
        // the next line would mean that the bonus was credited to the player.
        Assert.Equal([0, 1, 0, 0, 0], statistics.GetSpecialPieceUsed());
        Assert.Equal([1, 0, 0, 0, 0], statistics.GetSpecialPieceCreated());
    }

    /// <summary>What one step costs; 0 for no way. The lower row has a column that nothing falls into.</summary>
    [Theory]
    [InlineData(0, 0, 1, 0, 2)]
    [InlineData(0, 0, 0, 1, 1)]
    [InlineData(0, 1, 0, 0, 1)]
    [InlineData(0, 1, 1, 2, 3)] // slides in: a wall keeps everything off from above
    [InlineData(1, 0, 0, 1, 0)] // pieces fall straight into this column
    [InlineData(0, 2, 2, 0, 1)] // through the teleport
    [InlineData(2, 0, 0, 2, 0)] // and not back
    [InlineData(0, 0, 1, 1, 0)]
    public void ADrinkKnowsWhatAStepCosts(int x, int y, int toX, int toY, float cost)
    {
        var stage = TestStage.Draw("??#?\n?#?#\n????");
        stage.GetGridTile(0, 0).IsSpawner = true;
        // Opens the wall at (2,0), since the teleport comes out there and needs a cell that can
        // hold a piece.
        stage.GetGridTile(2, 0).PiecesId![1] = -1;
        stage.TeleportEntries = [new() { TeleportIn = new(0, 2), TeleportOut = new(2, 0) }];
        float weight = new Match3BoardGraph(stage).GetEdgeWeight(stage.GetGridTileIndex(x, y), stage.GetGridTileIndex(toX, toY));
        // A missing edge has infinite weight, which the cases write as 0.
        Assert.Equal(cost, float.IsInfinity(weight) ? 0 : weight);
    }

    [Fact]
    public void ATeleportThatLeadsBackIntoItselfIsNoTrap()
    {
        var stage = TestStage.Draw("?\n?\n?");
        stage.TeleportEntries = [new() { TeleportIn = new(0, 2), TeleportOut = new(0, 0) }];
        // The exit (0,0) lies above the entrance (0,2), so following the teleport leads round in a
        // circle. The search must still end, with the two steps straight down.
        Assert.Equal(2, new Match3BoardGraph(stage).GetDistanceBetweenTiles(0, 0, 0, 2));
    }

    [Fact]
    public void DrinksComeNearerUntilTheyAreOut()
    {
        var stage = TestStage.Draw("j?\n??\n??", new() { ['j'] = 37 });
        // Both flags are set by the chained assignment: drinks enter at the top of column 0 and
        // leave at its bottom.
        stage.GetGridTile(0, 0).IsSpawner = stage.GetGridTile(0, 2).IsVanish = true;
        stage.PiecesProbability.Add(new() { PieceId = 37, Probability = 50 });
        var drinks = new DrinkGoalProgress(stage);
        drinks.Init(2, new(stage));
        // Two drinks are wanted. The one on the board is 2 steps from the exit, and the one yet to
        // come counts as 1.
        Assert.Equal((2 + 1, 3), (drinks.GetSumInitialMinDistanceToVanisher(), drinks.GetSumMinClosestDistanceToVanisher()));

        drinks.UpdateDroppingPosition(new(0, 1), new(0, 0));
        Assert.Equal(1 + 1, drinks.GetSumMinClosestDistanceToVanisher());
        var before = drinks.Capture();
        // The new position comes first and the old one second. Row -1 is above the board, so this
        // is the second drink entering.
        drinks.UpdateDroppingPosition(new(0, 0), new(0, -1));
        drinks.CollectGoalDropping(new(0, 1));
        // The second drink now counts with its real distance of 2 instead of 1, so the initial sum
        // is 2 + 2. The first drink has been collected and adds 0 to the closest sum, which leaves
        // 2.
        Assert.Equal((4, 2, 0), (drinks.GetSumInitialMinDistanceToVanisher(), drinks.GetSumMinClosestDistanceToVanisher(), drinks.NotSpawnedDrinks));
        drinks.Restore(before);
        // Restoring goes back to the moment before the second drink came in: 2 + 1 initially, 1 +
        // 1 at the closest.
        Assert.Equal((3, 2), (drinks.GetSumInitialMinDistanceToVanisher(), drinks.GetSumMinClosestDistanceToVanisher()));
    }

    [Theory]
    [InlineData(97, 0)]
    [InlineData(98, 3)]
    public void LongReportsAreCutInTwo(int length, int secondPart)
    {
        // Pairs of a digit and a comma, with one longer number where the length is even.
        var moves = Enumerable.Range(0, (length + 1) / 2).ToDictionary(i => i, i => i == 0 && length % 2 == 0 ? 10.0 : 1.0);
        // Both cases have 49 values and 48 commas. With single digits that is 97 characters and a
        // first part of 99. Writing 10 for the first value makes it 98, and the last value moves
        // to a second part of 3.
        var (part1, part2) = Match3Analytics.FormatObjectivesPerMove(moves);
        Assert.Equal((99, secondPart), (part1.Length, part2.Length));
    }

    [Fact]
    public void ALevelIsReportedWithWhatTheGameAdds()
    {
        var (analytics, stage) = (new Heard(), TestStage.Draw("A"));
        // Both reporters share one recorder, so the order of these two calls decides the index in
        // Events.
        new Match3Analytics(analytics).LogGameLevelStartedEvent(stage, null, null);
        new Match3Analytics(analytics).LogGameLevelFinished(new Match3Statistics(stage, 1), null);
        Assert.Equal("game_level_started: m3_level_uid=drawn m3_level_mechanic= is_hard_level=0 total_moves=20", analytics.Events[0]);
        Assert.StartsWith("game_level_finished: objective_types=[] objective_goals=[] objective_goals_reached=[]", analytics.Events[1]);
    }

    sealed class Heard : IAnalytics
    {
        public readonly List<string> Events = [];
        public void SendEvent(string eventName, IReadOnlyList<AnalyticsParameter> eventParameters) => Events.Add($"{eventName}: {string.Join(' ', eventParameters)}");
        public void SetScreen(string screenName) { }
        public void SetUserProperty(string propertyName, string propertyValue) { }
        public void IncrementUserProperty(string propertyName, int increment) { }
        public void LogPurchase(string purchaseID, float currencyAmount, string currencyCode, bool isValid) { }
    }
}
