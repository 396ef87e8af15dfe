using Microsoft.Data.Sqlite;
using ZKQuorl;
using ZKQuorl.Services;

namespace Framework.Tests.Services;

/// <summary>A game with a purse and a shop, in a folder that lasts from one start to the next.</summary>
sealed class Shoppers : IDisposable
{
    public sealed class Remote : IRemoteConfig
    {
        public Dictionary<string, string> Values { get; } = [];
        public event Action? FinishedInitialization { add { } remove { } }
        public string? GetValue(string key) => Values.GetValueOrDefault(key);
        public T? GetValue<T>(string key) where T : class => GetValue(key) is { } text ? JsonUtils.DeserializeObject<T>(text) : null;
        public string GetRemoteValue(string key) => "";
    }

    const string Credit = """
        { "$type": "ZKCreditConfig", "credits": [ { "Name": "HC", "Value": 50 }, { "Name": "SC", "Value": 0 }, { "Name": "hammer", "Value": 1 } ] }
        """, Products = """
        { "$type": "ZKProductConfig", "products": [
          { "Name": "hammers", "paymentMethods": [ { "credits": [ { "Name": "HC", "Value": 40 } ] } ], "creditsToReceive": [ { "Name": "hammer", "Value": 3 } ] },
          { "Name": "hammers", "creditsToReceive": [ { "Name": "hammer", "Value": 99 } ] },
          { "Name": "gems", "isIap": true, "storeInfo": { "DefaultStoreID": "gems.1" }, "creditsToReceive": [ { "Name": "HC", "Value": 100 } ], "bonusToReceive": [ { "Name": "HC", "Value": 20 } ] },
          { "Name": "starter", "productType": "ZKNonConsumable", "isIap": true, "storeInfo": { "DefaultStoreID": "starter.1" }, "creditsToReceive": [ { "Name": "SC", "Value": 500 } ] } ] }
        """;

    readonly ContentFolders folder;

    /// <param name="root">Where it goes on from; otherwise it begins anew and leaves nothing behind.</param>
    public Shoppers(string? root = null)
    {
        folder = new(root,
            ("resources/BuildConfig/Test.json", """{ "$type": "BuildConfig" }"""),
            ("resources/ZKShop/Credits.json", Credit),
            ("resources/ZKShop/Products.json", Products));
        OutsideServices.Store = Store = new(root is null ? null : folder.Path("store.json"));
        Start();
    }

    public Till Store { get; }
    public Remote RemoteValues { get; } = new();
    public World World { get; private set; } = null!;
    public CreditManager Credits { get; private set; } = null!;
    public ShopManager Counter { get; private set; } = null!;

    /// <summary>Begins again with what is on the disk, as after a crash.</summary>
    public void Start()
    {
        World = new() { Content = new(folder.Path("")), Data = folder.Path("data") };
        var analytics = new ShopAnalytics(ZKAnalytics.Instance);
        ZKApp.Credits = Credits = new CreditManager(ZKObjectSerializer.Instance, RemoteValues, ZKTimer.Instance, analytics);
        Credits.Initialize();
        var till = new IAPManager(analytics);
        ZKApp.IAP = till;
        ZKApp.Shop = Counter = ShopManager.Create(till, Credits);
        Counter.Initialize();
    }

    public bool Buy(string name)
    {
        var product = Counter.GetProduct(name)!;
        return Counter.BuyWithCredits(product, product.CreditPaymentMethods.First());
    }

    public double this[string credit] => Credits.GetCreditValue(credit);

    public void Pass(float seconds)
    {
        for (float t = 0; t < seconds; t += .5f) World.Frame(.5f);
    }

    /// <summary>Nothing can be written meanwhile.</summary>
    public static void WhileTheDiskIsFull(Action happens)
    {
        using var disk = new SqliteConnection($"Data Source={LibraryDatabase.FilePath};Pooling=False");
        disk.Open();
        using var full = disk.BeginTransaction();
        happens();
    }

    public void Dispose()
    {
        OutsideServices.Store = null;
        folder.Dispose();
    }
}
