using Lunvik.Economy;
using Lunvik.House;
using ZKMatch3Base;
using ZKQuorl.Services;

namespace Content.Tests;

/// <summary>Whether finished rooms pay, and every prize can be shown.</summary>
public sealed class EconomyTests
{
    public EconomyTests() => _ = new World();

    [Fact]
    public void EveryRoomRewardsItsDecorator()
    {
        var rewards = BundleResources.LoadAllAssets<DecorationRewardBundleConfig>("decoration-reward-config-bundle").ToLookup(r => r.Place?.Room);
        var rooms = BundleResources.LoadAllAssets<HouseConfig>("housesbundle").SelectMany(h => h.Rooms).ToList();
        Assert.Equal(rooms.Select(r => r.Id).Order(), rewards.Select(r => r.Key).Order());
        foreach (var room in rooms)
        {
            Assert.Single(rewards[room.Id], r => r.IsFinalRoomReward);
            int[] slots = [0, .. rewards[room.Id].Where(r => !r.IsFinalRoomReward).OrderBy(r => r.Place!.Value.Order).Select(r => r.Criterium), room.SlotsAmount(false)];
            Assert.Equal(slots.Distinct().Order(), slots);
        }
    }

    [Fact]
    public void ThePurseKnowsEverythingThatTheShopSells()
    {
        var credits = Resources.LoadAll<ZKCreditConfig>("ZKShop").SelectMany(c => c.credits).Select(c => c.Name).ToList();
        Assert.Equal(Enum.GetNames<ZKCreditType>().Order(), credits.Order());
        foreach (var product in Resources.LoadAll<ZKProductConfig>("ZKShop").SelectMany(c => c.products))
        {
            Assert.All([.. product.creditsToReceive, .. product.bonusToReceive, .. product.paymentMethods.SelectMany(p => p.credits)],
                c => Assert.True(credits.Contains(c.Name) && c.Value > 0, $"{product.Name} has {c}"));
            Assert.True(product.isIap ? product.storeInfo.GetStoreID() != "" : product.paymentMethods.Count > 0, $"{product.Name} can't be paid");
        }
    }

    [Fact]
    public void EveryPrizeHasAPicture()
    {
        foreach (var credit in Enum.GetValues<ZKCreditType>()) Assert.NotNull(CurrencyIconConfig.Instance!.GetIcon(credit));
        foreach (var prize in Enum.GetValues<GachaRewardType>()) Assert.NotNull(GachaRewardConfig.GetConfig(prize)?.Icons[0].Icon);
    }
}
