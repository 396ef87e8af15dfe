namespace ZKQuorl.Services;

/// <summary>Tells how a purchase at the store ended.</summary>
public delegate void IAPPurchaseCompleted(bool succeeded, StoreFailure reason);

public sealed class IAPFinishedArgs : EventArgs
{
    public bool TransactionSucceeded { get; init; }
}

/// <summary>Sells products, for credits or for real money.</summary>
public interface IShop
{
    IReadOnlyCollection<ZKProduct> Products { get; }
    IEnumerable<ZKProduct> PurchasableProducts { get; }
    IEnumerable<ZKProduct> UnpurchasableProducts { get; }
    bool BuyWithCredits(ZKProduct product, ZKProduct.ZKProductPrice paymentMethod);
    void BuyWithIAP(ZKProduct product, IAPPurchaseCompleted callback);
    ZKProduct? GetProduct(string name);
    bool IsProductAvailable(string name);
    Promise RestorePurchases();
    SubscriptionInfo GetSubscriptionInfo(string name);
    event Action<ZKProduct, IAPFinishedArgs>? IAPFinishedEvent;
}
