namespace ZKQuorl.Services;

public enum ZKProductType { ZKConsumable = 0, ZKNonConsumable = 1, ZKSubscription = 2 }

/// <summary>What the shop sells.</summary>
public sealed class ZKProductConfig : Asset
{
    public ZKProductConfigEntry[] products { get; init; } = [];
}

public sealed record ZKProductConfigEntry
{
    public ZKProductType productType { get; init; }
    public string Name { get; init; } = "";
    /// <summary>Each is one way to pay; its place in the list is its number.</summary>
    public List<ZKCreditBundle> paymentMethods { get; init; } = [];
    public List<ZKSerialCredit> creditsToReceive { get; init; } = [];
    /// <summary>Comes with a purchase but not with its restoration.</summary>
    public List<ZKSerialCredit> bonusToReceive { get; init; } = [];
    public List<string> requiredSubscriptions { get; init; } = [];
    public ZKProductConfigStoreInfo storeInfo { get; init; } = new();
    public bool hidden { get; init; }
    public bool isIap { get; init; }
}

public sealed record ZKCreditBundle
{
    public List<ZKSerialCredit> credits { get; init; } = [];
}

/// <summary>What the stores call a product.</summary>
public sealed record ZKProductConfigStoreInfo
{
    public string DefaultStoreID { get; init; } = "";
    public string AppleStoreID { get; init; } = "";
    public string AmazonStoreID { get; init; } = "";
    public string GoogleStoreID { get; init; } = "";

    public string GetStoreID()
    {
        string id = BuildConfig.Get().Store switch
        {
            StoreName.Google => GoogleStoreID,
            StoreName.Apple => AppleStoreID,
            StoreName.Amazon => AmazonStoreID,
            _ => "",
        };
        return id.Length > 0 ? id : DefaultStoreID;
    }
}
