/*
 * Checks the coins a room pays while it is being decorated. Tests raise the game's events through
 * Enter and Decorate; RewardSystem listens, pays what is due, moves the bar and opens the reward
 * screen. Coins are paid before the bar has finished, and bar.Stop and the exit from the screen
 * then end the interaction. After player.Start, Begin has to be called for a RewardSystem on the
 * restarted player.
 */
using Lunvik.Analytics;
using Lunvik.Core;
using Lunvik.Economy;
using Lunvik.Persistence;
using ZKQuorl;
using ZKQuorl.Flow;
using ZKQuorl.Services;

namespace Game.Tests.Economy;

public sealed class MilestoneTests : IDisposable
{
    const string Folder = "bundles/decoration-reward-config-bundle/";

    /// <summary>
    /// The kitchen pays 10 coins at 3 slots, 20 at 6 and 40 when the room is complete. The assets
    /// are listed out of order on purpose of the checks below, and the two large amounts would show
    /// at once if a bundle with an odd name or of another room were paid.
    /// </summary>
    readonly Player player = new(
        (Folder + "bundle.json", """{ "assets": ["1_kitchen_10", "1_kitchen_9", "1_kitchen_2", "1_kitchen_best", "2_hall_1"] }"""),
        (Folder + "1_kitchen_2.json", Bundle(3, 10)),
        (Folder + "1_kitchen_10.json", Bundle(6, 20)),
        (Folder + "1_kitchen_9.json", Bundle(0, 40, "\"isFinalRoomReward\": true,")),
        (Folder + "1_kitchen_best.json", Bundle(1, 1000)),
        (Folder + "2_hall_1.json", Bundle(1, 2000)));

    readonly Bar bar = new();
    readonly ZKMachinaMockImplementation screens = new();
    int interactionsOver;

    public MilestoneTests() => Begin();

    public void Dispose() => player.Dispose();

    static string Bundle(int slots, int coins, string more = "") =>
        $$"""{ "$type": "DecorationRewardBundleConfig", {{more}} "criterium": {{slots}}, "rewards": [{ "$type": "CreditReward", "credit": "SC", "amount": {{coins}} }] }""";

    /// <summary>
    /// The player starts with 100 coins, which are left out here.
    /// </summary>
    double Earned => player[ZKCreditType.SC] - 100;

    RewardSystem Begin()
    {
        GameServices.RegisterService<IDecorationRewardBarController>(bar);
        // Counts how often the game is told that it may go on after a slot was filled.
        player.Events.AddEventListener<FinishSlotInteractionEvent>(_ => interactionsOver++);
        return new(player.Database, GameStatus.Instance.CreditsSystem, new DecorationRewardRemoteConfig("DecorationRewards"), screens);
    }

    void Enter(int equipped, bool isLastRoom = false) => player.Events.DispatchEvent(new EnterHouseEvent
    {
        HouseId = "1", CurrentRoomId = "1_kitchen", CurrentRoomTotalSlots = 10, CurrentRoomEquippedSlots = equipped, IsLastRoomInHouse = isLastRoom,
    });

    /// <summary>
    /// The count arrives with the first event, and the end of the slot's own animation follows it,
    /// as in play.
    /// </summary>
    void Decorate(int equipped)
    {
        player.Events.DispatchEvent(new MilestoneSlotEvent { RoomId = "1_kitchen", EquippedSlotsCount = equipped });
        player.Events.DispatchEvent(new FinishSlotFeedbackAnimationEvent());
    }

    [Fact]
    public void ARoomRewardsItsDecoratorOnTheWay()
    {
        Enter(0);
        Assert.Equal(0, bar.Value);
        Decorate(3);
        // The coins are there and the bar is full at 3 of 3, but the interaction isn't over before
        // the bar stops and the screen closes.
        Assert.Equal((10, 100, 0), (Earned, bar.Value, interactionsOver));
        bar.Stop();
        // The player sees the bar leave as full as it was.
        Assert.Equal((100, ZKMachinaTriggers.Reward), (bar.Value, screens.Triggers.Single().Trigger));
        Assert.Equal(0, interactionsOver);
        screens.TriggerRegisteredStateListeners(ZKMachinaStates.REWARD, StateCallback.OnExit);
        // A second exit must not end the interaction twice, so the counter stays at 1.
        screens.TriggerRegisteredStateListeners(ZKMachinaStates.REWARD, StateCallback.OnExit);
        Assert.Equal((0, 1), (bar.Value, interactionsOver));

        Decorate(4);
        bar.Stop();
        // The bar now runs from 3 to 6 slots, so slot 4 gives 1 / 3, or 33.3. Without a reward no
        // screen opens, and the stop of the bar ends the interaction by itself.
        Assert.Equal((10, 33.3, 2), (Earned, Math.Round(bar.Value, 1), interactionsOver));

        Decorate(6);
        bar.Stop();
        Decorate(10);
        bar.Stop();
        // The end of a room has a celebration of its own.
        Assert.Equal((70, 100, 2, 3), (Earned, bar.Value, screens.Triggers.Count, interactionsOver));
    }

    [Fact]
    public void WhatWasReachedButNeverGivenComesOnceOnEntering()
    {
        Enter(7);
        // Seven slots cover the milestones at 3 and 6, so 10 + 20 coins come together, without a
        // reward screen.
        Assert.Equal(30, Earned);
        Assert.Empty(screens.Triggers);
        Enter(7);
        player.Start();
        Begin();
        Enter(7);
        // Neither entering again nor a restart pays twice. The next goal is the full room, so the
        // bar stands at (7 - 6) / (10 - 6), or 25.
        Assert.Equal((30, 25), (Earned, bar.Value));
    }

    [Fact]
    public void ACrashAmidAPaymentNeitherLosesNorRepeatsIt()
    {
        Enter(0);
        Decorate(3);
        // The coins were saved, the claim was not.
        player.Database.ClearTable<RewardDAO>();
        player.Start();
        Begin();
        // Also for a player who goes on in another room.
        Assert.True(player.Database.GetRewardDao("1_kitchen_2")?.WasClaimed);
        Enter(3);
        Assert.Equal(10, Earned);
        Decorate(6);
        player.Start();
        // The 20 coins outlast a restart although the bar was never stopped, so saving them
        // doesn't wait for the animation.
        Assert.Equal(30, Earned);
    }

    [Fact]
    public void ARewardThatCannotBeNotedEndsTheGiving()
    {
        player.Database.Dispose();
        Enter(7);
        // Two milestones are due, but after the first one can't be recorded the second isn't paid.
        Assert.Equal(10, Earned);
    }

    /// <summary>The player goes on to another room, and would never get it.</summary>
    [Fact]
    public void TheLastPlaceBringsAlsoWhatAFullDiskKeptBack()
    {
        Enter(0);
        Decorate(3);
        using (Player.Fill(LibraryDatabase.FilePath))
        {
            Decorate(9);
            Assert.Equal(10, Earned);
        }
        Decorate(10);
        // The 20 coins held back at slot 9 come together with the 40 for the full room: 10 + 20 +
        // 40.
        Assert.Equal(70, Earned);
    }

    [Fact]
    public void RewardsCanBeChangedFromOutside()
    {
        player.Remote.Values["DecorationRewards"] = """
            { "RewardConfig": [
              { "DecorationRewardBundleId": "1_kitchen_2", "Criterium": 1, "Rewards": [ { "Type": 1, "Amount": 5 } ] },
              { "DecorationRewardBundleId": "1_kitchen_2", "Criterium": 1, "Rewards": [ { "Type": 1, "Amount": 999 } ] },
              { "DecorationRewardBundleId": "1_kitchen_10", "Criterium": 2, "Rewards": [ { "Type": 10, "Amount": 999 } ] } ] }
            """;
        player.Start();
        var rewards = Begin();
        Enter(2);
        // The first entry for a bundle wins, so the duplicate with 999 is ignored. The entry for
        // 1_kitchen_10 has no usable reward and brings nothing at 2 slots.
        Assert.Equal(5, Earned);
        Enter(6);
        // That bundle keeps its built-in terms, so 20 coins come at 6 slots.
        Assert.Equal(25, Earned);
        Assert.Equal("1_kitchen_9", rewards.GetRoomConclusionRewardBundle("1_kitchen")?.Name);
        // The hall has a bundle, but it isn't marked as the final one.
        Assert.Null(rewards.GetRoomConclusionRewardBundle("2_hall"));
    }

    [Fact]
    public void AMilestoneIsReportedWithItsCoins()
    {
        var analytics = new GameAnalytics();
        analytics.Initialize(player.Reports, GameServices.GetService<IGameAnalyticsParameterHub>()!, player.Events);
        // Registered after the RewardSystem was built, so the service has to be looked up when a
        // milestone is reported.
        GameServices.RegisterService<IGameAnalytics>(analytics);
        Enter(2);
        // The balance of 110 already holds the 10 coins, so the report is made after the payment.
        Assert.Equal(
            ["deco_reward_lvl: 0", "deco_reward_pending: 0", "current_sc: 110", "current_hc: 50",
                "decoration_reward deco_reward_id=1_kitchen_2 reward_type=[SC] reward_qty=[10] sc_reward_delta=10 reward_criteria=3 current_sc=110 current_hc=50"],
            player.Reports.Of(() => Decorate(3)).Where(line => !line.StartsWith("zk_")));
    }

    /// <summary>
    /// Keeps the value without animating; a test calls Stop when the animation would have ended.
    /// </summary>
    sealed class Bar : IDecorationRewardBarController
    {
        public event Action? OnStopBar;
        public float Value { get; private set; }
        public void Init(float currentValue, Sprite? barIcon) => Value = currentValue;
        public void UpdateBar(float value, bool animated) => Value = value;
        public void ResetBar() => Value = 0;
        public void Stop() => OnStopBar?.Invoke();
    }
}
