using ZKMatch3Base;
using ZKQuorl.Flow;
using ZKQuorl.Services;
using static ZKQuorl.Flow.ZKMachinaTriggers;

namespace Match3.Tests;

/// <summary>The popups before, in and after a level.</summary>
public sealed class PopupTests
{
    readonly World world = new();
    readonly TestCredits credits = new(3);
    readonly ZKMachinaMockImplementation screens = new();
    readonly StageConfig stage = TestStage.Draw("ABCD");

    public PopupTests()
    {
        TestStage.Catalogue();
        GameServices.RegisterService<ICredits>(credits);
        Match3Services.Instance.RegisterService<IZKMachina>(screens);
        Match3Services.Instance.RegisterService<IEventManager>(new ZKEventManager());
        stage.CollectGoals = [new() { PieceId = 3, Amount = 1 }, new() { PieceId = 4, Amount = 12 }, new() { PieceId = 5, Amount = 0 }];
        Localisation.Language = Localisation.Languages[0];
    }

    SceneObject Open(string template, Asset? parameters)
    {
        var popup = Template.At("Screens/" + template)!.Copy();
        popup.Get<ZKMachinaScreenBase>()!.ScreenParams = parameters;
        world.Frame(.02f);
        return popup;
    }

    PreGamePopupParams Level(Match3ContextBuilder? context = null) => new() { StageConfig = stage, StageIndex = 7, Match3Context = (context ?? new()).Build() };

    [Theory]
    [InlineData("PreGame", "Level 7", false)]
    [InlineData("Retry", "Level 7: nearly!", true)]
    public void PlayTakesAlongWhatIsChosen(string template, string title, bool reload)
    {
        var popup = Open(template, Level());
        Assert.Equal((title, "1 12"), (popup.Text("Title").Value, string.Join(' ', popup.Below("Goals").AllInChildren<StageGoalUI>().Select(g => g.Amount.Value))));
        var seeds = popup.AllInChildren<PreGameBoosterButton>();
        // Chosen, left and chosen again: the order is that of the last choice.
        foreach (int i in new[] { 2, 0, 2, 2 }) seeds[i].Toggle.IsOn ^= true;
        popup.Button("Play").Click();
        var (trigger, parameters) = screens.Triggers.Single();
        var match = Assert.IsType<Match3SceneParams>(parameters);
        Assert.Equal((Match3PreGameAccepted, reload, 7), (trigger, match.Reload, match.StageIndex));
        Assert.Equal([seeds[0].Booster, seeds[2].Booster], match.PreGameBoosters);
    }

    [Fact]
    public void LockedAndMissingSeedsStayHere()
    {
        Match3BoosterBase? wanted = null;
        var popup = Open("PreGame", Level(new() { IsBoosterLocked = b => b is Match3StageBoosters { StageBooster: StageBoosterType.START_WITH_DOUBLE_LINE_PIECES }, OnNotEnoughBooster = b => wanted = b }));
        var seeds = popup.AllInChildren<PreGameBoosterButton>();
        Assert.Equal((true, false), (seeds[0].LockedButton.Active, seeds[0].Toggle.Interactable));
        credits.SetCredits(seeds[1].Booster.Credit.ToString(), 0, "");
        seeds[1].Toggle.IsOn = true;
        popup.Button("Play").Click();
        Assert.Equal((seeds[1].Booster, 0), (wanted, ((Match3SceneParams)screens.Triggers.Single().Parameters!).PreGameBoosters.Count));
    }

    [Fact]
    public void WhereTheFlowIsAskedForSomethingElseNobodyAsksAgain()
    {
        Match3BoosterBase? wanted = null;
        var popup = Open("PreGame", Level(new() { OnNotEnoughBooster = b => wanted = b }));
        var seed = popup.GetInChildren<PreGameBoosterButton>()!;
        credits.SetCredits(seed.Booster.Credit.ToString(), 0, "");
        screens.IsIdle = false;
        seed.Toggle.IsOn = true;
        popup.Button("Play").Click();
        Assert.Equal((null, 0), (wanted, screens.Triggers.Count));
    }

    [Fact]
    public void TheBackKeyLeavesALostLevelOnce()
    {
        int before = ZKBackKeyManager.Instance.Count;
        Open("Retry", Level());
        ZKBackKeyManager.Instance.HandleBackKey();
        Assert.Equal([Match3ReturnFromMatch3], screens.Triggers.Select(t => t.Trigger));
        screens.TriggerRegisteredStateListeners(ZKMachinaStates.RETRY, StateCallback.OnExit);
        Assert.Equal(before, ZKBackKeyManager.Instance.Count);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TheLevelStandsStillWhileThePlayerIsAsked(bool givesUp)
    {
        var statistics = new Match3Statistics(stage, 7);
        Match3Services.Instance.GetService<IEventManager>()!.AddEventListener<OnGiveUpEvent>(_ => statistics.SetGiveUp(true));
        var popup = Open("GiveUp", new GiveUpParams { match3Statistics = statistics });
        Assert.Equal(0, Time.Scale);
        // Twice: a nervous finger costs one life all the same.
        for (int i = 0; i < 2 && givesUp; i++) popup.Button("GiveUp").Click();
        Assert.Equal(givesUp ? [Match3ReturnFromMatch3] : [], screens.Triggers.Select(t => t.Trigger));
        screens.TriggerRegisteredStateListeners(ZKMachinaStates.MATCH3_GIVE_UP, StateCallback.OnWillExit);
        Assert.Equal(givesUp ? 1 : 0, Time.Scale);
        screens.TriggerRegisteredStateListeners(ZKMachinaStates.MATCH3_GIVE_UP, StateCallback.OnExit);
        Assert.Equal((1, givesUp), (Time.Scale, statistics.IsGiveUp()));
    }

    [Theory]
    [InlineData(15, true, 15, "15 7 left 8")]
    [InlineData(15, false, 15, "15  left 0")]
    [InlineData(15, false, 14, "15  shop")]
    // Half of 1 is nothing, and nothing isn't charged.
    [InlineData(1, true, 0, "1 0 left 0")]
    public void MoreMovesCostWhatIsSaid(int cost, bool isSpecial, int owned, string seen)
    {
        credits[ZKCreditType.HC] = owned;
        int accepted = 0;
        var popup = Open("OutOfMoves", new OutOfMovesScreenParams
        {
            Match3Statistics = new Match3Statistics(stage, 7), CurrentBonus = new() { Cost = cost, CostType = ZKCreditType.HC, MoreMovesToGive = 5 }, IsSpecialOffer = isSpecial,
            Accepted = _ => accepted++, Declined = () => { },
        });
        string prices = $"{popup.Text("Price").Value} {popup.Text("Best").Value}";
        for (int i = 0; i < 2; i++) popup.Button("Buy").Click();
        string then = accepted == 1 ? $"left {credits[ZKCreditType.HC]}" : screens.Triggers[0].Trigger == IAPStore ? "shop" : "?";
        Assert.Equal(seen, $"{prices} {then}");
        Assert.Equal($"{credits[ZKCreditType.HC]}", popup.Below("Purse").Text("Amount").Value);
    }

    [Fact]
    public void TheBackKeyDeclinesMoreMovesOnce()
    {
        int declined = 0;
        Open("OutOfMoves", new OutOfMovesScreenParams { Match3Statistics = new Match3Statistics(stage, 7), CurrentBonus = new(), Accepted = _ => { }, Declined = () => declined++ });
        screens.TriggerRegisteredStateListeners(ZKMachinaStates.OUT_OF_MOVES, StateCallback.OnEnter);
        ZKBackKeyManager.Instance.HandleBackKey();
        screens.TriggerRegisteredStateListeners(ZKMachinaStates.OUT_OF_MOVES, StateCallback.OnExit);
        Assert.Equal((1, 0), (declined, ZKBackKeyManager.Instance.Count));
    }

    [Theory]
    [InlineData(30, 0, 6, BackKey)]
    [InlineData(29, 29, 3, IAPStore)]
    public void APackIsPaidAndDelivered(int owned, int left, int boosters, ZKMachinaTriggers leads)
    {
        credits[ZKCreditType.HC] = owned;
        var mallet = Match3BoosterData.GetBooster(DestructionBoosterType.SINGLE);
        var popup = Open("NotEnoughBooster", new NotEnoughBoosterScreenParams { Booster = mallet, OfferAmount = 3, OfferCost = 30, OfferCostType = ZKCreditType.HC });
        popup.Button("Buy").Click();
        Assert.Equal((left, boosters, leads), (credits[ZKCreditType.HC], credits[mallet.Credit], screens.Triggers.Single().Trigger));
    }

    [Theory]
    [InlineData(7, 10, "<color=#e0284e>7</color> / 10", false)]
    [InlineData(12, 10, "", true)]
    public void AStatusSaysWhatIsMissing(int collected, int goal, string text, bool isDone)
    {
        var line = Template.At("Match3/GoalStatus")!.Copy().Get<GoalHolderLayout>()!;
        line.UpdateLayout(new() { Collected = collected, Goal = goal }, null);
        Assert.Equal((text, isDone), (line.amount.Value, line.checkIcon.Active));
    }

    [Fact]
    public void TheStartBannerNamesTheGoals()
    {
        stage.CollectTreasures = [new() { TreasureConfigId = 0 }, new() { TreasureConfigId = 1 }];
        var banner = Open("StartBanner", stage);
        Assert.Equal(["1 strawberry", "12 pears", "2 treasures"], banner.AllInChildren<StageGoalUI>().Select(g => $"{g.Amount.Value} {g.goalLocalizationText!.Get<Text>()!.Value}"));
    }
}

/// <summary>Stands in for the game's own rule: here anyone may play.</summary>
public sealed class LunvikPreGameBehavior : PreGameBehavior
{
    public override void AddPlayButtonAction(Button playButton, Action defaultAction) => playButton.Clicked += defaultAction;
}
