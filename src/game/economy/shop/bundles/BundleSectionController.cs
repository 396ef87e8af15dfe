using Lunvik.Economy;

namespace Lunvik.Shop;

/// <summary>Sells products that bring several things at once. The store module gives what was paid for; here it's only shown.</summary>
public sealed class BundleSectionController(IZKMachina zkMachina, IShop zkShop, IShopConfigProvider shopConfigProvider) : IDisposable
{
    readonly IEventManager eventManager = GameServices.GetService<IEventManager>()!;
    readonly Dictionary<string, ShopBundleItemUIParams> itemUiParamsByProductId = [];
    BundleSectionUI? view;
    bool hasPurchaseOnGoing;

    public void Init() => eventManager.AddEventListener<OnBundleSectionSetupEvent>(OnSetup);
    public void Dispose() => eventManager.RemoveEventListener<OnBundleSectionSetupEvent>(OnSetup);

    void OnSetup(OnBundleSectionSetupEvent? e)
    {
        view = e?.BundleSectionUIInstance as BundleSectionUI;
        var bundles = shopConfigProvider.ShopBundleSectionConfig.BundleItemConfigs.Select(ParamsOf).OfType<ShopBundleItemUIParams>();
        view?.UpdateSectionBundles([.. bundles], OnBundleCellClicked);
    }

    /// <summary>A bundle's card gets its values once, as soon as the store has told a price.</summary>
    ShopBundleItemUIParams? ParamsOf(ShopBundleItemConfig config)
    {
        if (itemUiParamsByProductId.TryGetValue(config.BundleProductId, out var known)) return known;
        if (zkShop.GetProduct(config.BundleProductId) is not { } product) return null;
        var made = new ShopBundleItemUIParams(config, RewardsOf(product), ShopItemUI.PriceOf(product));
        if (product.IAPPrice is not null) itemUiParamsByProductId[config.BundleProductId] = made;
        return made;
    }

    static List<RewardBase> RewardsOf(ZKProduct product)
    {
        List<RewardBase> rewards = [];
        foreach (var (name, amount) in product.CreditsToReceive)
            if (Enum.TryParse<ZKCreditType>(name, out var credit)) rewards.Add(RewardBase.Of(credit, (int)amount));
        return rewards;
    }

    void OnBundleCellClicked(string productId)
    {
        if (hasPurchaseOnGoing) return;
        hasPurchaseOnGoing = true;
        StoreWait.Ask(zkShop, productId, (succeeded, reason) => OnBundlePurchased(productId, succeeded, reason));
    }

    void OnBundlePurchased(string productId, bool succeeded, StoreFailure reason)
    {
        hasPurchaseOnGoing = false;
        // Who has left the shop meanwhile isn't called back.
        if (!view.Exists()) return;
        view.Object.GetInParents<StoreWait>()?.End();
        if (succeeded) zkMachina.DispatchTrigger(ZKMachinaTriggers.Reward, new RewardScreenParams { RewardsBundle = new() { Rewards = RewardsOf(zkShop.GetProduct(productId)!) } });
        else zkMachina.DispatchTrigger(ZKMachinaTriggers.IAPStoreConfirmation, new ShopPurchaseConfirmationParams { success = false, reason = reason });
    }
}
