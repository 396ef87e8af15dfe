using Lunvik.Shop.Events;

namespace Lunvik.Shop;

/// <summary>The offers of a day: drawn once, taken once.</summary>
public interface IDailyOffersSectionModel
{
    void Init();
    /// <summary>The day whose offers these are.</summary>
    DateTime Day { get; }
    bool IsItemAvailable(string shopItemId);
    /// <summary>True for an offer that hides in a gift until it's taken.</summary>
    bool IsRewardedAdGachaItem(string id);
    ShopDailyOffers ShopDailyOffers { get; }
    List<ShopItem> FreeDailyOffers { get; }
    List<ShopItem> RewardedAdDailyOffers { get; }
    /// <summary>Gives it to the player.</summary>
    /// <param name="day">An ad that began yesterday still pays, and takes nothing from today's offers.</param>
    bool ClaimOffer(string shopItemId, ShopItemCategory itemCategory, DateTime? day = null);
    ShopItem? GetItemById(string shopItemId);
    void RefreshDailyOffersPrizes();
    bool IsThereAnAvailableFreePrize();
}

public sealed class DailyOffersSectionModel : IDailyOffersSectionModel
{
    const string SHOP_DAILY_OFFERS_SOURCE = "ShopDailyOffers", LastClaim = "ShopDailyOffersLastClaim";

    readonly IGameDatabase database;
    readonly ICreditsSystem creditsSystem;
    readonly IDateTimeProvider dateTimeProvider = GameServices.GetService<IDateTimeProvider>()!;
    readonly PaidOnce<string> paid;
    /// <summary>All offers drawn in this run, also those of the days before.</summary>
    readonly List<ShopItem> allOfferItems = [];
    List<TimeBasedRewardDAO> timeBasedRewardList = [];
    List<string> rewardedAdGachaIdList = [];

    public DailyOffersSectionModel(IShopConfigProvider shopConfigProvider, IGameDatabase database, ICreditsSystem creditsSystem)
    {
        (ShopDailyOffers, this.database, this.creditsSystem) = (shopConfigProvider.ShopDailyOffers, database, creditsSystem);
        paid = new(LastClaim, mark => RowMarked(mark) is not { WasClaimed: false }, mark => SetClaimed(RowMarked(mark)!));
    }

    public ShopDailyOffers ShopDailyOffers { get; }
    public List<ShopItem> FreeDailyOffers { get; private set; } = [];
    public List<ShopItem> RewardedAdDailyOffers { get; private set; } = [];

    public void Init()
    {
        timeBasedRewardList = database.GetTimeBasedRewardDaoList();
        rewardedAdGachaIdList = database.GetRewardedAdGachaIdList();
        if (timeBasedRewardList is not [var first, ..] || IsOver(first.DrawDate))
        {
            RefreshDailyOffersPrizes();
            return;
        }
        Offer(DrawnToday(ShopDailyOffers.FreeDailyPrizes), DrawnToday(ShopDailyOffers.RewardedAdDailyOffers));
        paid.Finish();
    }

    /// <summary>Offers drawn far ahead are over, too: the player's clock was wrong then, and nobody waits for that day.</summary>
    bool IsOver(DateTime drawDate) => Math.Abs((dateTimeProvider.UtcNow - drawDate).TotalHours) >= ShopDailyOffers.DurationInHours;

    void Offer(List<ShopItem> free, List<ShopItem> forAds)
    {
        (FreeDailyOffers, RewardedAdDailyOffers) = (free, forAds);
        allOfferItems.AddRange([.. free, .. forAds]);
    }

    /// <summary>In the order in which they were drawn.</summary>
    List<ShopItem> DrawnToday(List<ShopItem> pool) => [.. timeBasedRewardList.Select(row => pool.Find(item => item.ShopItemId == row.RewardId)).OfType<ShopItem>()];

    public void RefreshDailyOffersPrizes()
    {
        Offer(
            Draw(ShopDailyOffers.FreeDailyPrizes, ShopDailyOffers.FreePrizesByDay),
            Draw(ShopDailyOffers.RewardedAdDailyOffers, ShopDailyOffers.RewardedAdOffersByDay + ShopDailyOffers.RewardedAdOffersGachaByDay));
        rewardedAdGachaIdList = [.. RewardedAdDailyOffers.Take(ShopDailyOffers.RewardedAdOffersGachaByDay).Select(static i => i.ShopItemId)];
        // A countdown may end a moment before midnight.
        var drawDate = dateTimeProvider.UtcNow.AddSeconds(1).Date;
        timeBasedRewardList = [.. FreeDailyOffers.Concat(RewardedAdDailyOffers).Select(item => new TimeBasedRewardDAO { RewardId = item.ShopItemId, DrawDate = drawDate })];
        database.SaveTogether(() =>
        {
            database.ClearTable<TimeBasedRewardDAO>();
            database.ClearTable<ShopRewardedAdGachaDAO>();
            database.InsertData(timeBasedRewardList);
            database.InsertData(rewardedAdGachaIdList.ConvertAll(static id => new ShopRewardedAdGachaDAO { Id = id }));
        });
        // Two draws may share a date, and an offer taken from the first is free again in the second.
        if (ZKPlayerPrefs.HasKey(LastClaim)) ZKPlayerPrefs.DeleteValue(LastClaim);
        GameServices.GetService<IEventManager>()!.DispatchEvent(new DailyOffersRefreshEvent());
    }

    static List<ShopItem> Draw(List<ShopItem> pool, int count)
    {
        List<ShopItem> left = [.. pool], drawn = [];
        while (drawn.Count < count && left.Count > 0)
        {
            int place = Random.Range(0, left.Count);
            drawn.Add(left[place]);
            left.RemoveAt(place);
        }
        return drawn;
    }

    public DateTime Day => timeBasedRewardList is [var first, ..] ? first.DrawDate : default;

    TimeBasedRewardDAO? RowOf(string id) => timeBasedRewardList.Find(row => row.RewardId == id);
    TimeBasedRewardDAO? RowMarked(string mark) => timeBasedRewardList.Find(row => Mark(row) == mark);

    /// <summary>What belongs to another day can't be taken any more.</summary>
    public bool IsItemAvailable(string shopItemId) => RowOf(shopItemId) is { WasClaimed: false };
    public bool IsRewardedAdGachaItem(string id) => rewardedAdGachaIdList.Contains(id);
    public ShopItem? GetItemById(string shopItemId) => allOfferItems.Find(item => item.ShopItemId == shopItemId);
    public bool IsThereAnAvailableFreePrize() => FreeDailyOffers.Exists(item => IsItemAvailable(item.ShopItemId));

    public bool ClaimOffer(string shopItemId, ShopItemCategory itemCategory, DateTime? day = null)
    {
        if (GetItemById(shopItemId) is not { } item) return false;
        bool isGiven = RowOf(shopItemId) is { } row && row.DrawDate == (day ?? Day) ? paid.Pay(creditsSystem, Mark(row), Give) : creditsSystem.SaveOrTakeBack(Give);
        if (!isGiven) return false;
        GameServices.GetService<IShopController>()?.ShopStatistics?.RegisterPurchase(itemCategory);
        return true;

        void Give() => creditsSystem.AddCredits(item.CreditType, item.Amount, SHOP_DAILY_OFFERS_SOURCE);
    }

    void SetClaimed(TimeBasedRewardDAO row)
    {
        row.WasClaimed = true;
        row.WasClaimed = database.InsertData(row);
    }

    static string Mark(TimeBasedRewardDAO row) => $"{row.RewardId} {row.DrawDate:yyyy-MM-dd}";
}
