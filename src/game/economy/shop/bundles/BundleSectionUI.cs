namespace Lunvik.Shop;

/// <summary>Several things for one price.</summary>
public sealed class BundleSectionUI : ShopSection
{
    public override ShopSectionCategory Category => ShopSectionCategory.Bundles;

    public override void Setup() => GameServices.GetService<IEventManager>()!.DispatchEvent(new OnBundleSectionSetupEvent { BundleSectionUIInstance = this });

    public void UpdateSectionBundles(List<ShopBundleItemUIParams> itemsParams, Action<string> onBundleCellClicked)
    {
        Clear();
        for (int i = 0; i < itemsParams.Count; i++)
            Put<ShopBundleItemUI>(Template.At(itemsParams[i].Config.IsBonusTagActive ? "Shop/BonusBundle" : "Shop/Bundle")!)
                .BuildBundleCell(itemsParams[i], (Backdrop)(i % 3), onBundleCellClicked);
        Arrange();
    }
}
