using Lunvik.Economy;
using Lunvik.Shop.Events;

namespace Lunvik.Shop;

/// <summary>Gives what the player takes of the day's offers, and brings new ones when their time is over.</summary>
public sealed class DailyOffersSectionController(IZKMachina zkMachina, IDailyOffersSectionModel dailyOffersSectionModel, IShopTimer shopTimer) : IDisposable
{
    readonly IEventManager eventManager = GameServices.GetService<IEventManager>()!;
    readonly List<ShopItemUI> shopOffersShopItemUis = [];
    DailyOffersSectionUI? dailyOffersSectionUI;
    RewardedVideoShopDailyAdOfferController? adOfferController;

    IEnumerable<TimeBasedShopItemUI> Offers => shopOffersShopItemUis.OfType<TimeBasedShopItemUI>().Where(static o => o.Exists());

    public ShopDailyOffers ShopDailyOffers => dailyOffersSectionModel.ShopDailyOffers;
    public List<ShopItem> GetFreeItems() => dailyOffersSectionModel.FreeDailyOffers;
    public List<ShopItem> GetRewardedAdItems() => dailyOffersSectionModel.RewardedAdDailyOffers;
    public bool IsItemAvailable(string id) => dailyOffersSectionModel.IsItemAvailable(id);
    public bool IsRewardedAdGachaItem(string id) => dailyOffersSectionModel.IsRewardedAdGachaItem(id);
    public bool IsThereAnAvailableFreePrize() => dailyOffersSectionModel.IsThereAnAvailableFreePrize();
    public int GetAvailableFreePrizes() => GetFreeItems().Count(item => IsItemAvailable(item.ShopItemId));

    public void Init()
    {
        CreateTimersUpdateLoop();
        eventManager.AddEventListener<OnDailyOffersSectionSetupEvent>(OnSetup);
    }

    public void Dispose()
    {
        shopTimer.KillTimer();
        eventManager.RemoveEventListener<OnDailyOffersSectionSetupEvent>(OnSetup);
        adOfferController?.Dispose();
    }

    public void SetUiInstance(DailyOffersSectionUI view) => dailyOffersSectionUI = view;

    public void RegisterShopOffersItemsUis(ShopItemUI itemUI)
    {
        if (!shopOffersShopItemUis.Contains(itemUI)) shopOffersShopItemUis.Add(itemUI);
    }

    void OnSetup(OnDailyOffersSectionSetupEvent? e)
    {
        shopOffersShopItemUis.Clear();
        adOfferController?.Dispose();
        adOfferController = new();
    }

    void CreateTimersUpdateLoop()
    {
        shopTimer.OnTimerEnded = OnPeriodEnded;
        shopTimer.CreateTimersUpdateLoop(UpdateTimerState);
        UpdateTimerState((int)shopTimer.GetRemainingTimeInSeconds());
    }

    void UpdateTimerState(int remaining)
    {
        string time = TimeFormatter.GetFormattedRemaingTimeText(Math.Max(0, remaining), TimeFormatter.TimeFormat.HMS);
        foreach (var offer in Offers) offer.UpdateTimer(time);
    }

    /// <summary>Who looks at the old offers sees the new ones.</summary>
    void OnPeriodEnded()
    {
        dailyOffersSectionModel.RefreshDailyOffersPrizes();
        if (dailyOffersSectionUI.Exists()) dailyOffersSectionUI.Setup();
        shopTimer.KillTimer();
        CreateTimersUpdateLoop();
    }

    public void SelectFreeOffer(string shopItemId)
    {
        if (IsItemAvailable(shopItemId)) ClaimReward(shopItemId, ShopItemCategory.Free);
    }

    public void SelectRewardedAdOffer(string shopItemId)
    {
        if (!IsItemAvailable(shopItemId) || adOfferController is not { } ad) return;
        if (!ad.CanShowAd)
        {
            zkMachina.DispatchTrigger(ZKMachinaTriggers.RewardAdNotReady);
            return;
        }
        ad.SetGivenRewardsList([RewardOf(dailyOffersSectionModel.GetItemById(shopItemId)!)]);
        var day = dailyOffersSectionModel.Day;
        ad.GiveRewardsForWatchingAd = () => ClaimReward(shopItemId, ShopItemCategory.VideoRewardedAd, day);
        ad.ShowAd();
    }

    void ClaimReward(string shopItemId, ShopItemCategory category, DateTime? day = null)
    {
        if (!dailyOffersSectionModel.ClaimOffer(shopItemId, category, day)) return;
        foreach (var offer in Offers)
            if (offer.ItemId == shopItemId) offer.ActivateTimer(!IsItemAvailable(shopItemId));
        UpdateTimerState((int)shopTimer.GetRemainingTimeInSeconds());
        zkMachina.DispatchTrigger(ZKMachinaTriggers.Reward, new RewardScreenParams
        {
            RewardsBundle = new() { Rewards = [RewardOf(dailyOffersSectionModel.GetItemById(shopItemId)!)] },
            GiftType = IsRewardedAdGachaItem(shopItemId) ? GiftType.Red : GiftType.Blue,
        });
        if (!IsThereAnAvailableFreePrize()) eventManager.DispatchEvent(new AllFreeOffersSelectedEvent());
    }

    static RewardBase RewardOf(ShopItem item) => RewardBase.Of(item.CreditType, item.Amount);
}
