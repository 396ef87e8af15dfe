/*
 * Sells one product through the store and shows its amount and price. SetupItem with a shop looks
 * the product up, fills the texts and keeps the caller's callback. BuyItem then starts the
 * StoreWait found among the parents and asks the store, and OnPurchaseEnded ends the wait, passes
 * the result on and, on success, dispatches an event with the credits.
 */
namespace Lunvik.Shop;

/// <summary>Something on sale. By itself it's sold for money.</summary>
public class ShopItemUI : Component
{
    IAPPurchaseCompleted? onPurchaseEnded;
    IReadOnlyDictionary<string, double>? creditsToReceive;

    public required Text amountText { get; init; }
    public required Text priceText { get; init; }

    /// <summary>The identifier of the product, or of the day's offer.</summary>
    public string productId { get; set; } = "";
    public string ItemId => productId;

    public virtual void SetupItem(ShopItem item, bool isAvailable, Action<string> onItemSelected) { }

    public void SetupItem(IShop shop, IAPPurchaseCompleted onPurchaseEnded)
    {
        this.onPurchaseEnded = onPurchaseEnded;
        if (shop.GetProduct(productId) is not { } product)
        {
            this.LogWarning("[ShopItemUI] ProductID={0} not found.", productId);
            Object.Active = false;
            return;
        }
        creditsToReceive = product.CreditsToReceive;
        // A product without HC credits leaves the amount text as it was.
        if (creditsToReceive.TryGetValue(nameof(ZKCreditType.HC), out double gems)) amountText.Value = gems.ToString("###.###", Localisation.Culture);
        priceText.Value = PriceOf(product);
    }

    /// <summary>A store that can't be reached knows no prices.</summary>
    public static string PriceOf(ZKProduct product) => product.IAPPrice ?? Localisation.Text("shop_offline");

    public void BuyItem()
    {
        // Begin must precede Ask: a refused purchase is answered inside Ask, and its End would
        // otherwise come before the dots exist.
        Object.GetInParents<StoreWait>()?.Begin(priceText.Object);
        StoreWait.Ask(ZKApp.Shop, productId, OnPurchaseEnded);
    }

    public void OnPurchaseEnded(bool success, StoreFailure reason)
    {
        // Null until SetupItem and again after OnDestroyed, so a late answer touches nothing of a
        // destroyed item.
        if (onPurchaseEnded is null) return;
        Object.GetInParents<StoreWait>()?.End();
        onPurchaseEnded(success, reason);
        if (success) GameServices.GetService<IEventManager>()!.DispatchEvent(new OnSuccessfulBuyWithIAPEvent { CreditsToReceive = creditsToReceive! });
    }

    protected override void OnDestroyed() => onPurchaseEnded = null;
}
