namespace Lunvik.Shop;

/// <summary>What there is for nothing today, and what there is for a look at an ad.</summary>
public sealed class DailyOffersSectionUI : ShopSection
{
    static readonly Backdrop[] behind = [Backdrop.Honey, Backdrop.Mint, Backdrop.Lilac, Backdrop.Sky, Backdrop.Rose];

    DailyOffersSectionController dailyOffersSectionController = null!;

    public override ShopSectionCategory Category => ShopSectionCategory.DailyOffer;

    public override void Setup()
    {
        dailyOffersSectionController = GameServices.GetService<IShopController>()!.DailyOffersSectionController;
        dailyOffersSectionController.SetUiInstance(this);
        GameServices.GetService<IEventManager>()!.DispatchEvent(new OnDailyOffersSectionSetupEvent());
        Clear();
        int place = 0;
        var offers = dailyOffersSectionController.ShopDailyOffers;
        foreach (var item in dailyOffersSectionController.GetFreeItems())
            Show(item, offers.FreePrizePrefab!, dailyOffersSectionController.SelectFreeOffer, behind[place++ % behind.Length]);
        foreach (var item in dailyOffersSectionController.GetRewardedAdItems())
        {
            bool isSurprise = dailyOffersSectionController.IsRewardedAdGachaItem(item.ShopItemId);
            var card = isSurprise ? offers.RewardedAdDailyOfferGachaPrefab! : offers.RewardedAdDailyOfferPrefab!;
            Show(item, card, dailyOffersSectionController.SelectRewardedAdOffer, behind[place++ % behind.Length]);
        }
        Arrange();
    }

    void Show(ShopItem item, Template card, Action<string> take, Backdrop backdrop)
    {
        var offer = Put<TimeBasedShopItemUI>(card);
        offer.ShowBehind(backdrop);
        offer.SetupItem(item, dailyOffersSectionController.IsItemAvailable(item.ShopItemId), take);
        dailyOffersSectionController.RegisterShopOffersItemsUis(offer);
    }
}
