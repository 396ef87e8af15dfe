namespace Lunvik.Shop;

/// <summary>Something small that the shop gives each day.</summary>
public class ShopItem
{
    public string ShopItemId = "";
    public ZKCreditType CreditType;
    public int Amount;
    public Sprite? ItemSprite, ItemBG;
}

public sealed class HardCurrencyPricedShopItem : ShopItem
{
    public float Value, DiscountPercent;
}

/// <summary>What the day's offers are drawn from, and how many of each kind there are.</summary>
public sealed class ShopDailyOffers : Asset
{
    public float DurationInHours;

    public Template? HCDailyOfferPrefab;
    public int HCPRicedOffersByDay;
    public List<HardCurrencyPricedShopItem> HCDailyOffers = [];

    public Template? FreePrizePrefab;
    public int FreePrizesByDay;
    public List<ShopItem> FreeDailyPrizes = [];

    public Template? RewardedAdDailyOfferPrefab, RewardedAdDailyOfferGachaPrefab;
    public int RewardedAdOffersByDay, RewardedAdOffersGachaByDay;
    public List<ShopItem> RewardedAdDailyOffers = [];
}
