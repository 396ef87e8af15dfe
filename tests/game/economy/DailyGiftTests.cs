/*
 * Checks the daily gift over simulated days, restarts, a full disk and odd remote settings.
 * Configure writes the settings as JSON, Visit restarts the player and builds a fresh model from
 * them, and Gift claims through that model and returns the coins gained. As Gift goes through
 * Visit, two calls in a row also show what survives a restart. Time moves by clock.Pass alone, so
 * the tests decide which day it is.
 */
using Lunvik.DailyRewards;
using Lunvik.DailyRewards.Data;
using Lunvik.Persistence;
using ZKQuorl;
using ZKQuorl.Flow;
using ZKQuorl.Services;

namespace Game.Tests.Economy;

public sealed class DailyGiftTests : IDisposable
{
    readonly Player player = new();
    readonly MovedClock clock = new();

    public DailyGiftTests() => Configure();
    public void Dispose() => player.Dispose();

    /// <summary>Ordinary days bring one coin or so, the last one a hundred.</summary>
    void Configure(int days = 7, string ordinary = "1 2 3 4", int stage = 5) => player.Remote.Values["DailyRewardsRemoteConfig"] = $$"""
        { "Toggle": true, "HcOfferDays": "2,x,4", "HCPrice": 50, "StageToUnlockFeature": {{stage}}, "DailyRewardsCycleCount": {{days}},
          "TierAGachaConfig": { "ConfigEntries": [{ "Id": 100, "Chance": 1, "Rewards": [{ "Type": 1, "Amount": 100 }] }] },
          "TierBGachaConfig": { "ConfigEntries": [{{string.Join(',', ordinary.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(id => $$"""{ "Id": {{id}}, "Chance": 1, "Rewards": [{ "Type": 1, "Amount": {{id}} }] }"""))}}] } }
        """;

    DailyRewardsModel Visit()
    {
        player.Start();
        // The clock is handed over after Start and before the model is built, so the model sees
        // the test's date from its first check.
        player.World.Calendar = clock;
        var levels = new Match3System(null);
        // Level 4 is enough for the default unlock stage of 5 but not for 6, which the theory
        // below relies on.
        levels.SetMatch3Level(4);
        GameServices.RegisterService<IMatch3System>(levels);
        return new(new DailyRewardsRemoteConfig(), player.Database, new DateTimeProvider(), GameStatus.Instance.CreditsSystem);
    }

    /// <summary>What came of opening the house, in coins.</summary>
    double Gift()
    {
        var model = Visit();
        double before = player[ZKCreditType.SC];
        // The model is asked first whether a gift is due; when it isn't, the difference returned
        // is 0.
        if (model.CheckDailyReward()) model.ReceiveDailyReward();
        return player[ZKCreditType.SC] - before;
    }

    [Fact]
    public void Each_day_brings_one_gift_and_the_seventh_the_best()
    {
        List<double> gifts = [];
        for (int day = 0; day < 14; day++, clock.Pass(24 * 3600))
        {
            gifts.Add(Gift());
            // The second visit on the same day comes after a restart, so the claim must have been
            // stored and not just remembered.
            Assert.Equal(0, Gift());
        }
        // Two cycles of seven days end on indexes 6 and 13, where the tier of a hundred coins is
        // drawn.
        Assert.Equal([100, 100], [gifts[6], gifts[13]]);
        var ordinary = gifts[..6];
        Assert.All(ordinary, g => Assert.InRange(g, 1, 4));
        Assert.All(ordinary.Zip(ordinary.Skip(1)), static pair => Assert.NotEqual(pair.First, pair.Second));
        // Six ordinary days share four prizes, so some must repeat. A run such as 1 2 3 4 1 2
        // passes: neighbours differ and no prize comes a third time.
        Assert.All(ordinary.CountBy(static g => g), static g => Assert.InRange(g.Value, 1, 2));
    }

    [Fact]
    public void A_clock_set_back_brings_nothing_for_a_day_that_had_its_gift()
    {
        // The loop moves the clock on after its last gift too, so it ends on the fourth day. The
        // steps back below then land on the third, second and first day, which have had their
        // gifts.
        for (int day = 0; day < 3; day++, clock.Pass(24 * 3600)) Assert.NotEqual(0, Gift());
        for (int day = 0; day < 3; day++)
        {
            clock.Pass(-24 * 3600);
            Assert.Equal(0, Gift());
        }
        clock.Pass(30 * 24 * 3600);
        // A month's absence doesn't skip days or start the cycle again: three gifts were taken, so
        // the fourth is next.
        Assert.Equal(4, Visit().CurrentDay);
        Assert.NotEqual(0, Gift());
    }

    [Fact]
    public void A_gift_isnt_given_again_when_the_game_ends_before_its_row_is_written()
    {
        Assert.NotEqual(0, Gift());
        // Puts back a row for day 1 that doesn't mark the gift as claimed, as if the game had
        // ended before that was written. Day 2 on the next visit shows that the claim is known
        // from elsewhere.
        player.Database.InsertData(new DailyRewardsDAO { ItemDay = 1, RewardsIds = "1," });
        clock.Pass(24 * 3600);
        Assert.Equal(2, Visit().CurrentDay);
    }

    [Fact]
    public void While_the_disk_is_full_the_gift_waits()
    {
        Visit();
        // With no room to record the claim nothing is paid, and the gift remains due once the disk
        // has space again.
        using (Player.Fill(LibraryDatabase.FilePath)) Assert.Equal(0, Gift());
        Assert.NotEqual(0, Gift());
    }

    /// <summary>
    /// With a cycle of one day the first day is also the last and brings 100. A cycle of 0 brings
    /// nothing, and neither does stage 6, which level 4 hasn't reached.
    /// </summary>
    [Theory]
    [InlineData(7, "", 5, 0)]
    [InlineData(7, "1", 5, 1)]
    [InlineData(1, "1", 5, 100)]
    [InlineData(0, "1", 5, 0)]
    [InlineData(7, "1", 6, 0)]
    public void Strange_values_from_outside_dont_stop_the_house(int days, string ordinary, int stage, double gift)
    {
        Configure(days, ordinary, stage);
        Assert.Equal(gift, Gift());
        Assert.Equal(0, Gift());
    }

    [Fact]
    public void A_prize_that_cant_be_given_costs_no_other()
    {
        // Puts a reward of type 10 ahead of the coins in both tiers; the coins behind it must
        // still be paid.
        player.Remote.Values["DailyRewardsRemoteConfig"] = player.Remote.Values["DailyRewardsRemoteConfig"].Replace("""[{ "Type": 1,""", """[{ "Type": 10, "Amount": 5 }, { "Type": 1,""");
        Assert.NotEqual(0, Gift());
    }

    /// <summary>There are fifty gems, and nothing to draw for them.</summary>
    [Fact]
    public void An_extra_gift_is_paid_only_with_a_prize_in_hand()
    {
        var controller = new DailyRewardsController(Visit(), new ZKMachinaMockImplementation(), GameStatus.Instance.CreditsSystem);
        double gems = player[ZKCreditType.HC];
        // No tier for bought gifts is configured yet, so the purchase must end before the gems are
        // taken.
        controller.PurchaseReward();
        Assert.Equal(gems, player[ZKCreditType.HC]);
        player.Remote.Values["DailyRewardsRemoteConfig"] = player.Remote.Values["DailyRewardsRemoteConfig"]
            .Replace("\"TierAGacha", """ "TierHCGachaConfig": { "ConfigEntries": [{ "Id": 1, "Chance": 1, "Rewards": [{ "Type": 1, "Amount": 7 }] }] }, "TierAGacha""");
        // A new controller is needed after a change of the settings, since Visit reads them into a
        // new model.
        controller = new(Visit(), new ZKMachinaMockImplementation(), GameStatus.Instance.CreditsSystem);
        double coins = player[ZKCreditType.SC];
        controller.PurchaseReward();
        Assert.Equal((gems - 50, coins + 7), (player[ZKCreditType.HC], player[ZKCreditType.SC]));
        // The fifty gems are spent by now. At a price of 0 the purchase still goes through and
        // adds another 7 coins, 14 in all.
        player.Remote.Values["DailyRewardsRemoteConfig"] = player.Remote.Values["DailyRewardsRemoteConfig"].Replace("\"HCPrice\": 50", "\"HCPrice\": 0");
        new DailyRewardsController(Visit(), new ZKMachinaMockImplementation(), GameStatus.Instance.CreditsSystem).PurchaseReward();
        Assert.Equal((gems - 50, coins + 14), (player[ZKCreditType.HC], player[ZKCreditType.SC]));
    }
}
