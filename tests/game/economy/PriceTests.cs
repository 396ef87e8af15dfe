using Lunvik.Economy;
using ZKMatch3Base;
using ZKQuorl.Services;

namespace Game.Tests.Economy;

public sealed class PriceTests : IDisposable
{
    readonly Player player = new(
        ("resources/GameBalance/priceMatrixSC.csv", "level,1,2\n1,99,120.9\n2,7,8\n2,70,80\n"),
        ("resources/GameBalance/priceMatrixHC.csv", "level,1,2\n1,650,499.9\n"),
        ("resources/GameBalance/priceMatrixInspiration.csv", "level,1\n1,5.5"),
        ("resources/GameBalance/GameBalanceEconomyConfig.json", """{ "$type": "GameBalanceEconomyConfig", "redecorateDiscountSC": 15 }"""));

    public void Dispose() => player.Dispose();

    [Fact]
    public void APriceIsRoundedDownAndOnlyCoinsAreSavedTheSecondTime()
    {
        var economy = new GameBalanceEconomy(null, null, null, null);
        (int Level, int Tier, ZKCreditType Credit, int First, int Again)[] prices =
        [
            (1, 1, ZKCreditType.SC, 99, 84), (1, 2, ZKCreditType.SC, 120, 102), (2, 1, ZKCreditType.SC, 7, 5),
            (1, 1, ZKCreditType.HC, 500, 500), (1, 2, ZKCreditType.HC, 499, 499), (1, 1, ZKCreditType.inspiration, 5, 5), (1, 1, ZKCreditType.Lives, -1, -1),
        ];
        foreach (var (level, tier, credit, first, again) in prices)
            Assert.Equal((first, again), (economy.GetDecorationPrice(level, tier, credit), economy.GetDecorationPriceWithDiscount(level, tier, credit)));
    }

    [Theory]
    [InlineData("", 15)]
    [InlineData("""{ "RedecorateDiscount": -1 }""", 15)]
    [InlineData("""{ "RedecorateDiscount": 0 }""", 0)]
    [InlineData("""{ "RedecorateDiscount": 150 }""", 100)]
    [InlineData("""{ "RedecorateDiscount": -20 }""", -20)]
    public void TheDiscountCanBeChangedFromOutside(string remote, int discount)
    {
        if (remote != "") player.Remote.Values["Economy"] = remote;
        Assert.Equal(discount, new GameBalanceEconomy(null, null, null, new EconomyRemoteConfig()).RedecorateDiscountSc);
    }

    [Theory]
    [InlineData("""{"RoomLevel":1,"PriceTier":2,"Price":30}""", 30)]
    [InlineData("""{"RoomLevel":1,"PriceTier":2,"Price":30},{"RoomLevel":1,"PriceTier":2,"Price":40}""", 120)]
    [InlineData("""{"RoomLevel":77,"PriceTier":2,"Price":30},{"RoomLevel":1,"PriceTier":2,"Price":40}""", 40)]
    [InlineData("""{"RoomLevel":1,"PriceTier":2,"Price":-1}""", 120)]
    [InlineData("""{"RoomLevel":1,"PriceTier":2,"Price":"NaN"}""", 120)]
    public void APriceCanBeChangedFromOutside(string entries, int price)
    {
        player.Remote.Values["Prices"] = $$"""{ "DecorationPricing": [ {{entries}} ] }""";
        Assert.Equal(price, new GameBalanceEconomy(new GameBalanceEconomyRemoteConfig("Prices"), null, null, null).GetDecorationPrice(1, 2, ZKCreditType.SC));
    }
}

public sealed class BoosterPriceTests : IDisposable
{
    readonly Player player = new();

    public void Dispose() => player.Dispose();

    [Fact]
    public void TheLastPricesMadeCountForAll()
    {
        var first = new Match3BoosterEconomy(null);
        var mallet = Match3BoosterData.GetBooster(ZKCreditType.in_remove_single);
        var rainbow = Match3BoosterData.GetBooster(ZKCreditType.pre_area_2_remove_equal);
        Assert.Equal((mallet.PackPrice, rainbow.PackPrice, 0), (first.GetBoosterPrice(mallet), first.GetBoosterPrice(rainbow), first.GetBoosterPrice(null)));

        player.Remote.Values["Economy"] = """{ "InRemoveSinglePrice": 7, "PreArea2RemoveEqualPrice": 8 }""";
        _ = new Match3BoosterEconomy(new EconomyRemoteConfig());
        Assert.Equal((7, 8), (first.GetBoosterPrice(mallet), first.GetBoosterPrice(rainbow)));

        player.Remote.Values["Economy"] = """{ "InRemoveSinglePrice": -7, "PreArea2RemoveEqualPrice": 0 }""";
        _ = new Match3BoosterEconomy(new EconomyRemoteConfig());
        Assert.Equal((mallet.PackPrice, 0), (first.GetBoosterPrice(mallet), first.GetBoosterPrice(rainbow)));
    }
}
