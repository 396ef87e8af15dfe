namespace ZKQuorl.Services;

public sealed partial class ShopManager
{
    const string PERSISTENT_DELIVERED = "_ZKDeliveredPurchases";
    // The store forgets a finished payment at once; these are only for the moment in between.
    const int RememberedPurchases = 50;

    List<string> delivered = [];
    (string Product, IAPPurchaseCompleted Callback)? pending;

    public bool BuyWithCredits(ZKProduct product, ZKProduct.ZKProductPrice paymentMethod)
    {
        var sold = (ZKProductProtected)product;
        var outcome = sold.BuyWithCredits(paymentMethod, creditsManager);
        if (outcome == PurchaseAttemptedEventType.Success) Save(sold);
        PurchaseAttemptedEvent?.Invoke(product, outcome);
        return outcome == PurchaseAttemptedEventType.Success;
    }

    public void BuyWithIAP(ZKProduct product, IAPPurchaseCompleted callback)
    {
        if (pending is not null) throw new InvalidOperationException("Cannot buy a product with an ongoing purchase");
        pending = (product.Name, callback);
        iapManager.BuyProduct(product.Name);
    }

    public Promise RestorePurchases()
    {
        var promise = new Promise();
        iapManager.RestorePurchases(succeeded =>
        {
            if (succeeded) promise.Resolve();
            else promise.Reject(new ZKException("Restore failed", ZKStatusCode.ERROR_OPERATION));
        });
        return promise;
    }

    void OnPurchaseSucceeded(object? sender, IAPProductPurchasedEventArgs e)
    {
        if (!productsByName.TryGetValue(e.ProductName, out var product))
        {
            this.LogError("The {0} product {1} is not registered and will be skipped", e.ProductFromRestore ? "restored" : "purchased", e.ProductName);
            return;
        }
        bool isDelivered = !e.ProductFromRestore && delivered.Contains(e.Transaction);
        bool isKept = isDelivered ? serializer.SaveTogether(ForcePersist) : Deliver(product, e);
        // Otherwise the store reports the payment again at the next start, when the disk may have room.
        if (isKept && serializer.SyncToDisk()) iapManager.FinishPurchase(e.Transaction);
        Answer(e.ProductName, isKept || delivered.Contains(e.Transaction), StoreFailure.Unknown);
    }

    void OnPurchaseFailed(object? sender, IAPProductPurchaseFailedEventArgs e) => Answer(e.ProductName, false, e.FailReason);

    /// <summary>A late or restored purchase of something else says nothing about the one that the player waits for.</summary>
    void Answer(string product, bool succeeded, StoreFailure reason)
    {
        if (pending is not { } waiting || waiting.Product != product) return;
        pending = null;
        waiting.Callback(succeeded, reason);
    }

    /// <summary>False when the goods, if there are any, will be forgotten with the end of the game.</summary>
    bool Deliver(ZKProductProtected product, IAPProductPurchasedEventArgs e)
    {
        if (e.ProductFromRestore && product.StoreProductType != StoreProductType.Consumable && product.AlreadyBought)
        {
            this.LogWarning("Ignoring product {0} restoration because it was already processed {1} times", product.Name, product.PurchaseCount);
            return true;
        }
        // Goods may turn into something else that is stored, as soon as they are there: minutes into a time without limits.
        bool isKept = serializer.SaveTogether(() =>
        {
            creditsManager.AddCredits(e.ProductFromRestore ? product.CreditsToReceive : product.Delivery, product.Name);
            delivered.Add(e.Transaction);
            if (delivered.Count > RememberedPurchases) delivered.RemoveAt(0);
            Save(product);
        });
        if (!isKept) return false;
        this.Log("Product {0} {1} successfully.", product.Name, e.ProductFromRestore ? "restored" : "purchased");
        IAPFinishedEvent?.Invoke(product, new() { TransactionSucceeded = true });
        return true;
    }

    void Save(ZKProductProtected product)
    {
        product.IncrementCounter();
        productPurchaseCount[product.Name] = product.PurchaseCount;
        ForcePersist();
    }
}
