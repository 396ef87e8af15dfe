using Lunvik.Economy;
using Match3Base;
using Match3Base.Events;
using ZKQuorl;
using ZKQuorl.Services;

namespace Game.Tests.Economy;

public sealed class RewardTests : IDisposable
{
    readonly Player player = new();

    public void Dispose() => player.Dispose();

    [Fact]
    public void APrizeBecomesWhatItsCreditSays()
    {
        (int Type, int Amount, string Expected)[] prizes =
        [
            (0, -50, "CreditReward decorationReward_hc_label HC 50 50"),
            (1, 100, "CreditReward decorationReward_sc_label SC 100 100"),
            (3, 2, "Match3BoosterReward decorationReward_booster_label in_remove_single +2 2"),
            (7, 1, "Match3BoosterReward decorationReward_booster_label pre_area_2_remove_equal +1 1"),
            (8, 1, "CreditReward Credits Lives 1 1"),
            (1, int.MinValue, "CreditReward decorationReward_sc_label SC 1000000 1000000"),
            (9, 30, "TimeBasedReward infinity_lives_30_minutes infinity_lives_30_minutes 30 min 30"),
        ];
        foreach (var (type, amount, expected) in prizes)
        {
            var reward = new RewardPrizesRemoteConfigEntry { Type = (ZKCreditType)type, Amount = amount }.ConvertToRewardBase();
            Assert.Equal(expected, string.Join(' ', reward.GetType().Name,
                reward.GetTypeDescription(), reward.GetRawTypeDescription(), reward.GetAmountDescription(), reward.GetRawAmountDescription()));
            Assert.NotNull(reward.GetIcon());
        }
        Assert.Throws<KeyNotFoundException>(() => new RewardPrizesRemoteConfigEntry { Type = ZKCreditType.inspiration, Amount = 1 }.ConvertToRewardBase());
    }

    [Fact]
    public void APrizeThatCantBeGivenLeavesTheOthersOrWhatIsBuiltIn()
    {
        RewardPrizesRemoteConfigEntry[] prizes = [new() { Type = ZKCreditType.inspiration, Amount = 1 }, new() { Type = ZKCreditType.SC, Amount = 9 }, new() { Type = ZKCreditType.HC }];
        Assert.Equal([9], RewardPrizesRemoteConfigEntry.ConvertWhatCanBeGiven(prizes, "a survey").Select(static r => r.Amount));
        Assert.Null(RewardPrizesRemoteConfigEntry.ConvertAll(prizes, "an offer"));
        Assert.Equal(9, RewardPrizesRemoteConfigEntry.ConvertAll(prizes[1..], "an offer")!.Single().Amount);
    }

    [Fact]
    public void AWheelPrizeIsTakenOnce()
    {
        var prize = new GachaReward { Type = GachaRewardType.InRemoveCross, Amount = 3 };
        double before = player[ZKCreditType.in_remove_cross];
        prize.ConsumeReward();
        prize.ConsumeReward();
        Assert.Equal(before + 3, player[ZKCreditType.in_remove_cross]);
        prize.Clone().ConsumeReward();
        Assert.Equal(before + 6, player[ZKCreditType.in_remove_cross]);
    }

    [Fact]
    public void TheWheelGivesNoIdeas()
    {
        var prize = new GachaReward { Type = (GachaRewardType)ZKCreditType.inspiration, Amount = 3 };
        double before = player[ZKCreditType.inspiration];
        prize.ConsumeReward();
        Assert.Equal((before, null), (player[ZKCreditType.inspiration], prize.ToRewardBase()));
        Assert.Throws<ArgumentOutOfRangeException>(() => GachaReward.ToCreditType(prize.Type));
    }

    [Fact]
    public void MoreMovesGoToTheLevelThatRuns()
    {
        var level = new ZKEventManager();
        List<(int Moves, int Cost)> offers = [];
        level.AddEventListener<ActivateEndGameBoosterEvent>(e => offers.Add((e.OutOfMovesBonus.MoreMovesToGive, e.OutOfMovesBonus.Cost)));
        Match3Services.Instance.RegisterService<IEventManager>(level);
        var entry = new GachaEntry { Rewards = [new() { Type = GachaRewardType.MoreMoves, Amount = 5 }, new() { Type = GachaRewardType.SC, Amount = 9 }] };
        Assert.Equal([9], entry.GetRewardBaseList().Select(r => r.Amount));
        entry.Rewards[0].ConsumeReward();
        Assert.Equal([(5, 0)], offers);
    }

    [Theory]
    [InlineData(0, 2)]
    [InlineData(2, 2)]
    [InlineData(2.0001f, 4)]
    [InlineData(3, 4)]
    [InlineData(3.1f, 0)]
    public void AChanceDrawTakesTheFirstEntryThatReachesIt(float drawn, int winner)
    {
        var config = new RewardBaseGachaConfig { ConfigEntries = [Entry(1, 0), Entry(2, 2), Entry(3, -1), Entry(4, 1)] };
        var drawer = new RewardBaseGachaDrawer(config, new Loaded(drawn));
        Assert.Equal(winner, drawer.DrawRewardEntry().Id);
        Assert.Equal(winner == 0 ? null : winner, drawer.DrawReward()?.Single().Amount);
    }

    [Fact]
    public void NothingIsDrawnWhereNothingCanWin()
    {
        foreach (var config in new RewardBaseGachaConfig?[] { null, new(), new() { ConfigEntries = [Entry(1, 0)] } })
        {
            Assert.Null(new RewardBaseGachaDrawer(config).DrawReward());
            Assert.Equal(0, new RewardBaseGachaDrawer(config).DrawRewardEntry().Id);
        }
        Assert.Null(new GachaDrawer([]).Draw());
    }

    [Fact]
    public void TheWheelStopsAsOftenAsItsWeightsSay()
    {
        var wheel = new GachaDrawer([new() { Weight = 1 }, new() { Weight = 1 }, new() { Weight = 2 }]);
        Assert.Equal([1, 2, 4], wheel.GachaItens.Select(i => i.Weight));
        Random.Seed(4);
        var counts = Enumerable.Range(0, 4000).CountBy(_ => wheel.Draw()!.Weight).ToDictionary();
        Assert.InRange(counts[1], 900, 1100);
        Assert.InRange(counts[2], 900, 1100);
        Assert.InRange(counts[4], 1850, 2150);
    }

    static RewardBaseGachaConfigEntry Entry(int id, float chance) => new() { Id = id, Chance = chance, Rewards = [new() { Type = ZKCreditType.SC, Amount = id }] };

    sealed class Loaded(float drawn) : IRandomizerStrategy
    {
        public float GetRandomFloat(float max) => drawn;
    }
}
