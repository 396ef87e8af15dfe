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

/// <summary>Speaks with the store in the names of our products.</summary>
public sealed class IAPManager(IShopAnalytics shopAnalytics) : IIAPManager, IZKAppComponent
{
    const float LongestWait = 10;

    readonly Dictionary<string, ZKProductProtected> products = [];
    readonly Dictionary<string, StorePurchase> open = [];
    readonly HashSet<string> reported = [];
    IStore? connected;

    static IStore? Store => OutsideServices.Store;

    public event EventHandler<IAPProductPurchasedEventArgs>? PurchaseSucceeded;
    public event EventHandler<IAPProductPurchaseFailedEventArgs>? PurchaseFailed;

    public bool Initialized { get; private set; }

    // The shop hands over the products later and waits for the connection then.
    bool IZKAppComponent.Initialized() => true;

    /// <summary>Also without an answer the game goes on, only nothing is for sale.</summary>
    public void InitializeProducts(IReadOnlyCollection<ZKProductProtected> forSale)
    {
        products.Clear();
        foreach (var product in forSale.Where(p => p.StoreId is not null)) products[product.StoreId!] = product;
        if (Store is not { } store)
        {
            this.Log("There is no store on this machine.");
            Initialized = true;
            return;
        }
        Leave();
        ZKTimer.RunWithDelay(LongestWait, () => Initialized = true);
        try
        {
            store.Purchased += OnPurchased;
            store.Failed += OnFailed;
            connected = store;
            store.Connect(products.Keys, _ => Initialized = true);
        }
        catch (Exception e)
        {
            this.LogError(e.Message);
            Initialized = true;
        }
    }

    public void Shutdown()
    {
        Leave();
        Initialized = false;
    }

    void Leave()
    {
        if (connected is null) return;
        connected.Purchased -= OnPurchased;
        connected.Failed -= OnFailed;
        connected = null;
    }

    public void BuyProduct(string productName)
    {
        var product = products.Values.FirstOrDefault(p => p.Name == productName);
        if (product is null || connected is null)
        {
            PurchaseFailed?.Invoke(this, new(productName, StoreFailure.Unavailable));
            return;
        }
        var price = PriceOf(product);
        shopAnalytics.LogIapRequest(product.Name, price?.Currency ?? "", product.StoreId!, price?.Text ?? "");
        connected.Buy(product.StoreId!);
    }

    public void RestorePurchases(Action<bool> callback)
    {
        if (connected is null) callback(false);
        else connected.Restore(callback);
    }

    public bool IsProductAvailable(ZKProduct? product) => product is not null && GetPrice(product) is not null;
    public string? GetPrice(ZKProduct product) => PriceOf(product)?.Text;
    StorePrice? PriceOf(ZKProduct product) => product.StoreId is { } id ? connected?.PriceOf(id) : null;
    public SubscriptionInfo GetSubscriptionInfo(ZKProduct product) => new(product.StoreId is { } id && connected?.IsSubscribed(id) == true);

    public void FinishPurchase(string transaction)
    {
        if (open.Remove(transaction, out var purchase)) connected?.Finish(purchase);
    }

    void OnPurchased(StorePurchase purchase)
    {
        open[purchase.Transaction] = purchase;
        if (!products.TryGetValue(purchase.StoreId, out var product))
        {
            PurchaseSucceeded?.Invoke(this, new(purchase.StoreId, purchase.IsRestored, purchase.Transaction));
            return;
        }
        PurchaseSucceeded?.Invoke(this, new(product.Name, purchase.IsRestored, purchase.Transaction));
        // One that stays open comes again, and nobody pays twice for it.
        if (open.ContainsKey(purchase.Transaction) || !reported.Add(purchase.Transaction)) return;
        var price = PriceOf(product);
        shopAnalytics.LogIapPurchase(product.Name, price?.Currency ?? "", purchase.StoreId, price?.Text ?? "", purchase.IsRestored, true, "");
        if (price is not null && !purchase.IsRestored) ZKAnalytics.Instance.LogPurchase(product.Name, price.Amount, price.Currency, isValid: true);
    }

    void OnFailed(string storeId, StoreFailure reason) =>
        PurchaseFailed?.Invoke(this, new(products.GetValueOrDefault(storeId)?.Name ?? storeId, reason));
}
