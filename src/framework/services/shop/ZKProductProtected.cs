/*
 * Adds to a product what selling it takes: its type at the store, its delivery and the exchange
 * for credits. BuyWithCredits checks first and then lets ICredits take the price and give the
 * delivery in one call; it leaves the purchase count as it is. The three subclasses differ in
 * their store type and in when they can be bought.
 */
namespace ZKQuorl.Services;

public enum StoreProductType { Consumable = 0, NonConsumable = 1, Subscription = 2 }

public enum PurchaseAttemptedEventType { Success = 0, NotPurchasable = 1, NotEnoughCurrency = 2 }

/// <summary>A product as the shop sees it: it can be sold.</summary>
public abstract class ZKProductProtected(ZKProductConfigEntry config, int purchaseCount) : ZKProduct(config, purchaseCount)
{
    /// <summary>Shared by all products; the application's root sets it.</summary>
    public static IShopAnalytics? ShopAnalytics { get; set; }

    public string? StoreIdentification => StoreId;
    public abstract StoreProductType StoreProductType { get; }

    /// <summary>All it brings with a fresh purchase.</summary>
    public Dictionary<string, double> Delivery => ShopUtils.ConcatCredits(CreditsToReceive, BonusToReceive);

    /// <summary>
    /// An unknown way to pay throws, while ordinary refusals come back as values. Funds are checked
    /// before purchasability, so a player short of credits gets NotEnoughCurrency even for a
    /// product that can't be bought again.
    /// </summary>
    public PurchaseAttemptedEventType BuyWithCredits(ZKProductPrice paymentMethod, ICredits credits)
    {
        if (!PaymentExists(paymentMethod)) throw new InvalidOperationException("[ZKProduct]: Such payment do not exist.");
        var price = GetPaymentMethod(paymentMethod);
        if (!credits.PlayerHasCredits(paymentMethod.Credits)) return Refuse(price, credits);
        if (!IsPurchasable) return PurchaseAttemptedEventType.NotPurchasable;
        // The exchange can still say no after the check above, and is then reported like a lack of
        // credits.
        return credits.ExchangeCredits(price, Delivery, Name) ? PurchaseAttemptedEventType.Success : Refuse(price, credits);
    }

    /// <summary>
    /// Logs one event for each credit of the price, under a shared transaction: a price of gold and
    /// gems gives two events, even if only the gems are short.
    /// </summary>
    PurchaseAttemptedEventType Refuse(IReadOnlyDictionary<string, double> price, ICredits credits)
    {
        string transaction = ZKAnalytics.GenerateUniqueString();
        foreach (var (name, amount) in price)
            ShopAnalytics?.LogNoCurrency(transaction, name, credits.GetCreditValue(name), amount, Name);
        return PurchaseAttemptedEventType.NotEnoughCurrency;
    }
}

public sealed class ProductConsumable(ZKProductConfigEntry config, int purchaseCount) : ZKProductProtected(config, purchaseCount)
{
    public override StoreProductType StoreProductType => StoreProductType.Consumable;
    protected override bool IsPurchasableImplementation() => true;
}

/// <summary>Can be bought once, and only by who lacks something of it.</summary>
public sealed class ProductNonConsumable(ZKProductConfigEntry config, int purchaseCount) : ZKProductProtected(config, purchaseCount)
{
    public override StoreProductType StoreProductType => StoreProductType.NonConsumable;
    /// <summary>
    /// What brings no credits counts as owned and so can't be bought. Someone with coins but no hat
    /// can still buy a pack of both, once.
    /// </summary>
    protected override bool IsPurchasableImplementation() => !AlreadyBought && !AlreadyOwns;
}

public sealed class ProductSubscription(ZKProductConfigEntry config, int purchaseCount, IIAPManager iapManager) : ZKProductProtected(config, purchaseCount)
{
    readonly IIAPManager iapManager = iapManager ?? throw new ArgumentNullException(nameof(iapManager));

    public override StoreProductType StoreProductType => StoreProductType.Subscription;
    /// <summary>
    /// Asked at each read, and the purchase count plays no part, so a subscription that has ended
    /// can be bought again.
    /// </summary>
    protected override bool IsPurchasableImplementation() => !iapManager.GetSubscriptionInfo(this).IsSubscribed;
}
