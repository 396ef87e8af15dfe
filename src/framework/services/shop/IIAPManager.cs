namespace ZKQuorl.Services;

public sealed class IAPProductPurchasedEventArgs(string productName, bool productFromRestore, string transaction) : EventArgs
{
    public string ProductName { get; } = productName;
    public bool ProductFromRestore { get; } = productFromRestore;
    /// <summary>The store's own name for this payment. One that was delivered isn't delivered again.</summary>
    public string Transaction { get; } = transaction;
}

public sealed class IAPProductPurchaseFailedEventArgs(string productName, StoreFailure failReason) : EventArgs
{
    public string ProductName { get; } = productName;
    public StoreFailure FailReason { get; } = failReason;
}

public sealed record SubscriptionInfo(bool IsSubscribed);

/// <summary>The way to the store that takes real money.</summary>
public interface IIAPManager
{
    event EventHandler<IAPProductPurchasedEventArgs>? PurchaseSucceeded;
    event EventHandler<IAPProductPurchaseFailedEventArgs>? PurchaseFailed;

    bool Initialized { get; }
    void InitializeProducts(IReadOnlyCollection<ZKProductProtected> products);
    void BuyProduct(string productName);
    void RestorePurchases(Action<bool> callback);
    bool IsProductAvailable(ZKProduct? product);
    string? GetPrice(ZKProduct product);
    SubscriptionInfo GetSubscriptionInfo(ZKProduct product);
    /// <summary>The goods are saved: the store needn't report this payment any more.</summary>
    void FinishPurchase(string transaction);
}
