using Lunvik.Economy;

namespace Lunvik.Shop;

/// <summary>A bundle on its card: its first prize stands alone, the others in rows below.</summary>
public sealed class ShopBundleItemUI : Component
{
    const int REWARDS_PER_ROW = 3;
    const float Width = 494, First = 104, Others = 88;

    public required SceneObject Picture { get; init; }
    public required LocalisedText bundleTitleLocalizeComponent { get; init; }
    public required Button bundleBuyButton { get; init; }
    public required Text bundleBuyButtonPriceText { get; init; }
    public required SceneObject[] bundleItemsRowObjects { get; init; }

    public void BuildBundleCell(ShopBundleItemUIParams uiParams, Backdrop backdrop, Action<string> buttonCallback)
    {
        var bundle = uiParams.Config;
        Object.Named(bundle.BundleProductId);
        Picture.Add(Kit.Window(backdrop, 458, 250, Kit.Picture(bundle.BundleImage.Name, 458, 250).Hold(Anchor.Middle)).Hold(Anchor.Middle));
        bundleTitleLocalizeComponent.Term = bundle.BundleNameLocaleKey;
        bundleBuyButtonPriceText.Value = uiParams.BundleLocalizedPrice;
        bundleBuyButton.Clicked += () =>
        {
            Object.GetInParents<StoreWait>()?.Begin(bundleBuyButtonPriceText.Object);
            buttonCallback(bundle.BundleProductId);
        };
        for (int i = 0; i < uiParams.BundleRewardList.Count; i++)
        {
            int row = i == 0 ? 0 : 1 + (i - 1) / REWARDS_PER_ROW;
            if (row >= bundleItemsRowObjects.Length) row = 0;
            bundleItemsRowObjects[row].Add(SpecialProductOfferItem.Of(uiParams.BundleRewardList[i], row == 0 ? First : Others));
        }
    }

    [Template("Shop/Bundle")]
    static SceneObject Plain() => Build(isBonus: false);

    [Template("Shop/BonusBundle")]
    static SceneObject Bonus() => Build(isBonus: true).With(new SceneObject("Tag") { new Rect { Size = new(190, 70) }, new Image("shop/tag") { Edges = 1.08f, TakesTouches = false } }
        .With(Kit.Title("shop_bonus", 38, Paint.Gold, .17f).Fitting(138).Hold(Anchor.Middle, -7, 2)).At(-14, 30));

    static SceneObject Build(bool isBonus)
    {
        SceneObject picture = Kit.Box("Picture", 458, 250).At(18, 18), ribbon = Kit.Ribbon("", 440, 92, 44).Hold(Anchor.Top, 0, -186);
        SceneObject[] rows = [Kit.Row(50).Hold(Anchor.Top, 0, -332), Kit.Row(146 - Others).Hold(Anchor.Top, 0, -458)];
        var (buy, price) = IAPShopSectionUI.PriceButton(isBonus, 300, 54);
        return Kit.Card(isBonus ? CardLook.Green : CardLook.Plain, Width, 708, picture, ribbon, rows[0], rows[1], buy.At(97, 584)).With(_ => new ShopBundleItemUI
        {
            Picture = picture, bundleTitleLocalizeComponent = ribbon.LocalisedText("Title"), bundleBuyButton = buy.Get<Button>()!, bundleBuyButtonPriceText = price,
            bundleItemsRowObjects = rows,
        });
    }
}
