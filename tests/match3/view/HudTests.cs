using ZKQuorl.Flow;

namespace Match3.Tests;

/// <summary>What stands round the board keeps count.</summary>
public sealed class HudTests
{
    readonly World world = new();

    static CounterUI Counter(int value)
    {
        var counter = new CounterUI { text = new(), CurrentValue = value };
        new SceneObject("Number") { new Rect(), counter.text, counter }.Live();
        return counter;
    }

    void Pass(float seconds)
    {
        for (int i = 0; i < MathF.Round(seconds * 100); i++) world.Frame(.01f);
    }

    [Fact]
    public void GivenMovesRollUpAndUsedOnesGoAtOnce()
    {
        var counter = Counter(4);
        counter.UpdateCounter(4, 3, false);
        Assert.Equal(3, counter.CurrentValue);

        counter.UpdateCounter(3, 8, false);
        Pass(.2f + .75f);
        Assert.InRange(counter.CurrentValue, 5, 7);
        // A second gift begins where the first would have ended.
        counter.UpdateCounter(8, 10, false);
        Assert.Equal(8, counter.CurrentValue);
        Pass(.2f + .52f);
        Assert.Equal((10, "10"), (counter.CurrentValue, counter.text.Value));
        // A move that is made meanwhile is gone, and stays gone.
        counter.UpdateCounter(10, 13, false);
        Pass(.3f);
        counter.UpdateCounter(13, 12, false);
        Pass(2);
        Assert.Equal(12, counter.CurrentValue);
    }

    [Fact]
    public void AGoalCountsWhatLands()
    {
        var stage = TestStage.Draw("ABCD");
        stage.CollectGoals = [new() { PieceId = 3, Amount = 2 }];
        stage.CollectTreasures = [new() { TreasureConfigId = 0, Positions = [new(0, 0)], Dimension = new(1, 1) }];
        var match = new ShownMatch(stage);
        var goals = Scenes.Find<GoalsView>()!;
        var strawberries = (CollectGoalUI)goals.GetGoalsUI(3)!;
        Assert.Equal(("2", 2), (strawberries.text.Value, Scenes.All<CollectGoalUI>().Count));

        var state = Scenes.Find<Match3GoalsController>()!.GetPieceCollectGoalsDictionary()[3];
        (state.Collected, state.OnTheirWay) = (2, 2);
        goals.UpdatePieceCollectGoal(state);
        Assert.Equal(("2", true), (strawberries.text.Value, goals.ShouldCollectGoal(3)));
        goals.IncrementPieceCollectGoal(3);
        Assert.Equal(("1", true), (strawberries.text.Value, goals.ShouldCollectGoal(3)));
        goals.IncrementPieceCollectGoal(3);
        Assert.Equal((true, false, false), (strawberries.completeIcon.Active, strawberries.text.Object.Active, goals.ShouldCollectGoal(3)));
        Assert.False(goals.ShouldCollectGoal(4));

        // The coins take their place: one more for each that lands, and never more than are paid.
        var bonus = MVCRoot.instance!.GetController<Match3Controller>()!.Match3Context.BonusStrategy;
        bonus.OnStartBonus();
        bonus.IncreaseBonusValue(2);
        List<string> shown = [];
        for (int coin = 0; coin < 10; coin++)
        {
            goals.IncreaseCoinCollectGoal(1);
            shown.Add(goals.CollectCoinUI.text.Value);
        }
        Assert.Equal(["1", "2", "3", "4", "5", "6", "7", "7", "7", "7"], shown);
        match.Frames(40);
        Assert.Equal((true, false), (goals.CollectCoinUI.Object.Active, strawberries.Object.Active));
    }

    [Fact]
    public void TheBackKeyAsksOnceAndNeverAfterAWin()
    {
        var screens = new ZKMachinaMockImplementation();
        var stage = TestStage.Draw("ABCD");
        stage.CollectGoals.Add(new() { PieceId = 3, Amount = 1 });
        var match = new ShownMatch(stage, screens);
        var keys = ZKBackKeyManager.Instance;
        int before = keys.Count;
        for (int i = 0; i < 3; i++) screens.TriggerRegisteredStateListeners(ZKMachinaStates.MATCH3, StateCallback.OnReturnToFront);
        keys.HandleBackKey();
        Assert.Equal([ZKMachinaTriggers.Match3GiveUp], screens.Triggers.Select(t => t.Trigger));
        MVCRoot.instance!.GetController<Match3GoalsController>()!.SetAllGoalsStatusForWinOrLose(true);
        keys.HandleBackKey();
        Assert.Equal((1, before + 1), (screens.Triggers.Count, keys.Count));

        Scenes.Load("Match3");
        match.Frames(2);
        Assert.Equal(before, keys.Count);
    }

    [Theory]
    [InlineData(-4, "0.3,-4 0,-3 0.3,-2 0,-1 0.3,0")]
    [InlineData(0, "")]
    [InlineData(2, "")]
    public void ABubbleSwaysUpToTheMiddle(float height, string way) =>
        Assert.Equal(way, string.Join(' ', BubbleGameOverBanner.Climb(new(0, height, 0)).Select(p => FormattableString.Invariant($"{p.X:0.#},{p.Y + 0:0.#}"))));
}
