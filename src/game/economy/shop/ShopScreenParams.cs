namespace Lunvik.Shop;

public enum ShopItemCategory { Free, VideoRewardedAd, HC, IAP }
public enum ShopSectionCategory { DailyOffer, Bundles, HC }

/// <summary>From where the player came into the shop.</summary>
public enum ShopEntryPoint { HUDButton, HCHolder, NotEnoughBooster, GetMoreLives, OutOfMoves, DailyRewards }

public sealed class ShopScreenParams : Asset
{
    public ShopEntryPoint EntryPoint { get; private init; }

    public static ShopScreenParams Create(ShopEntryPoint entryPoint) => new() { EntryPoint = entryPoint };
}

/// <summary>How a purchase with money ended.</summary>
public sealed class ShopPurchaseConfirmationParams : Asset
{
    public bool success { get; init; }
    public StoreFailure reason { get; init; }
}
