/*
 * Keeps the catalogue of products by name, and the purchase counts that outlive a session.
 * Initialize listens to the store and the credits first, loads the saved counts and deliveries
 * next, builds the products from them and hands the result to the IAP manager last. Saving starts
 * at ForcePersist, which leaves the moment to the credits manager; its Persisting event leads back
 * to PersistWithCredits. Shutdown saves while that link still stands and then takes everything
 * apart.
 */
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

/// <summary>Builds the products from their configuration, counts what was bought and delivers what was paid for, exactly once.</summary>
public sealed partial class ShopManager : IShop, IZKAppComponent
{
    /// <summary>
    /// The second is the key the counts are saved under: with another value, earlier counts would
    /// not be found and products would start again at 0.
    /// </summary>
    const string PRODUCTS_CONFIGS_PATH = "ZKShop", PERSISTENT_PURCHASE_COUNT = "_ZKProductCount";

    readonly IIAPManager iapManager;
    readonly ICredits creditsManager;
    readonly IZKObjectSerializer serializer;
    readonly Dictionary<string, ZKProductProtected> productsByName = [];
    /// <summary>
    /// Must be loaded before Register runs, which only adds names that are missing. Saved names
    /// that are no longer configured therefore stay in it.
    /// </summary>
    Dictionary<string, int> productPurchaseCount = [];

    ShopManager(IIAPManager iapManager, ICredits creditsManager, IZKObjectSerializer serializer)
    {
        this.iapManager = iapManager ?? throw new ArgumentNullException(nameof(iapManager));
        this.creditsManager = creditsManager ?? throw new ArgumentNullException(nameof(creditsManager));
        this.serializer = serializer;
    }

    public static ShopManager Create(IIAPManager iapManager, ICredits creditsManager) => new(iapManager, creditsManager, ZKObjectSerializer.Instance);

    public static IShop Instance => ZKApp.Shop;

    /// <summary>
    /// Static, so listeners need no shop at hand; Shutdown does not remove them.
    /// </summary>
    public static event Action<ZKProduct, PurchaseAttemptedEventType>? PurchaseAttemptedEvent;
    public event Action<ZKProduct, IAPFinishedArgs>? IAPFinishedEvent;

    /// <summary>
    /// A live view of the dictionary: a collection someone kept is empty after Shutdown.
    /// </summary>
    public IReadOnlyCollection<ZKProduct> Products => productsByName.Values;
    /// <summary>
    /// Evaluated anew at each enumeration, so a purchase between two of them can move a product
    /// from this list to the next.
    /// </summary>
    public IEnumerable<ZKProduct> PurchasableProducts => Products.Where(p => p.IsPurchasable);
    public IEnumerable<ZKProduct> UnpurchasableProducts => Products.Where(p => !p.IsPurchasable);

    public ZKProduct? GetProduct(string name) => productsByName.GetValueOrDefault(name);
    public bool IsProductAvailable(string name) => iapManager.IsProductAvailable(GetProduct(name));
    /// <summary>
    /// An unknown name is answered with an info made from false, without asking the IAP manager.
    /// </summary>
    public SubscriptionInfo GetSubscriptionInfo(string name) => GetProduct(name) is { } product ? iapManager.GetSubscriptionInfo(product) : new(false);

    /// <summary>
    /// Speaks for the IAP manager alone: the products can be registered while this is still false.
    /// </summary>
    public bool Initialized() => iapManager.Initialized;

    public void Initialize()
    {
        // Subscribed before InitializeProducts, so that a purchase reported during it finds its
        // handler.
        iapManager.PurchaseSucceeded += OnPurchaseSucceeded;
        iapManager.PurchaseFailed += OnPurchaseFailed;
        creditsManager.Persisting += PersistWithCredits;
        productPurchaseCount = serializer.LoadAndDeserialize<Dictionary<string, int>>(PERSISTENT_PURCHASE_COUNT) ?? [];
        delivered = serializer.LoadAndDeserialize<List<string>>(PERSISTENT_DELIVERED) ?? [];
        foreach (var entry in Resources.LoadAll<ZKProductConfig>(PRODUCTS_CONFIGS_PATH).SelectMany(c => c.products)) Register(entry);
        if (productsByName.Count == 0)
            this.LogError("When using the Product Manager must have at least one product configuration at Resources/ZKShop.");
        iapManager.InitializeProducts(productsByName.Values);
    }

    void Register(ZKProductConfigEntry entry)
    {
        if (productsByName.ContainsKey(entry.Name))
        {
            this.LogWarning("Repeated item name");
            return;
        }
        // Leaves a loaded count alone: a saved 3 stays 3, and a new name starts at 0. It also
        // gives the indexer below a key to find.
        productPurchaseCount.TryAdd(entry.Name, 0);
        int count = productPurchaseCount[entry.Name];
        ZKProductProtected? product = entry.productType switch
        {
            ZKProductType.ZKConsumable => new ProductConsumable(entry, count),
            ZKProductType.ZKNonConsumable => new ProductNonConsumable(entry, count),
            ZKProductType.ZKSubscription => new ProductSubscription(entry, count, iapManager),
            _ => null,
        };
        // An entry of an unknown type is logged and left out; the others still load.
        if (product is null) this.LogError("Invalid Product Type loaded");
        else productsByName[entry.Name] = product;
    }

    public void Shutdown()
    {
        // Has to come first: later the counts are empty and the Persisting handler is gone.
        ForcePersist();
        productsByName.Clear();
        productPurchaseCount = [];
        // Without this, a second Initialize would subscribe again and each purchase would be
        // handled twice.
        iapManager.PurchaseSucceeded -= OnPurchaseSucceeded;
        iapManager.PurchaseFailed -= OnPurchaseFailed;
        creditsManager.Persisting -= PersistWithCredits;
        // Whoever waited is gone. What was paid for comes with the next start.
        pending = null;
    }

    /// <summary>Counts, goods and payments are only ever written together: a game that dies has either all of them or none.</summary>
    public void ForcePersist() => creditsManager.ForcePersist();

    /// <summary>
    /// Handler of the credits manager's Persisting event. To save, call ForcePersist instead, or
    /// the counts would be written without the credits.
    /// </summary>
    void PersistWithCredits()
    {
        serializer.SerializeAndSave(PERSISTENT_PURCHASE_COUNT, productPurchaseCount);
        serializer.SerializeAndSave(PERSISTENT_DELIVERED, delivered);
    }

    /// <summary>
    /// A paused app may be killed by the system without ever reaching Shutdown.
    /// </summary>
    public void NotifyAppPause() => ForcePersist();
}
