using Lunvik.HUD;
using ZKQuorl;
using ZKQuorl.Flow;
using ZKQuorl.Services;

namespace Lunvik.Shop;

/// <summary>The shop: what there is each day, bundles, and gems, side by side.</summary>
public sealed class ShopPopup : TweenPopupBase
{
    public required List<ShopSection> sections { get; init; }

    protected override void OnStarted()
    {
        // A level has no counters of its own.
        if (Scenes.Find<GameHUD>() is null) Object.Add(GameHUD.Of("Shop", ZKMachinaStates.IAP_STORE));
        var shop = GameServices.GetService<IShopController>()!.ZKShop;
        foreach (var section in sections)
        {
            if (section is IAPShopSectionUI gems) gems.ShopItemsUI.ForEach(item => item.SetupItem(shop, OnPurchaseEnded));
            else section.Setup();
        }
    }

    public void OnPurchaseEnded(bool success, StoreFailure reason) =>
        ZKMachina.Instance.DispatchTrigger(ZKMachinaTriggers.IAPStoreConfirmation, new ShopPurchaseConfirmationParams { success = success, reason = reason });

    [Template("Screens/Shop")]
    static SceneObject Build()
    {
        SceneObject[] rooms = [Section<DailyOffersSectionUI>("Daily"), Section<BundleSectionUI>("Bundles"), IAPShopSectionUI.Build()];
        var content = new Rect { AnchorMin = Anchor.LowerLeft, AnchorMax = Anchor.UpperLeft, Pivot = Anchor.Left, SizeDelta = default };
        var row = new SceneObject("Content") { content, new Row { Hugs = true } }.With(rooms);
        var window = new SceneObject("Sections") { new Rect { Size = new(ShopSection.ViewWidth, ShopSection.Height) }, new Mask(), new CanvasGroup(), row }.At(24, 110);
        var tabbed = Kit.Tabbed(Kit.Panel(1638, 888), 124, ("icons/gift", "shop_daily"), ("icons/basket", "shop_bundles"), ("icons/gem", "shop_gems"));
        var tabs = tabbed.Get<TabBar>()!.Tabs;
        List<ShopSectionTabPair> pairs = [];
        for (int i = 0; i < rooms.Length; i++)
        {
            var tab = new UIShopSectionTab();
            tabs[i].Object.Named(rooms[i].Name + "Tab").Add(tab);
            pairs.Add(new(tab, rooms[i].Get<ShopSection>()!));
        }
        var gifts = FreeOffersBadge.Make().Round(30, 20).Shown(false);
        tabs[0].Object.Add(gifts);
        tabs[0].Changed += chosen => gifts.Active = !chosen;
        window.With(_ => new ScrollView { Content = content, Horizontal = true }).With(_ => new UIShopSectionPagination { ShopSectionTabPairs = pairs }).With(_ => new StoreWait());
        var panel = Kit.Box("Panel", 1638, 888, tabbed.With(window).Hold(Anchor.Middle),
            Kit.Ribbon("shop_title", 620, 136, 74).Hold(Anchor.Top, 0, 56), Kit.Cross().Hold(Anchor.UpperRight, 20, 36)).Hold(Anchor.Middle, 105, -72);
        return Kit.Over(Paint.Dark, panel).Named("Shop").With(_ => new PopupMotion())
            .With(_ => new ShopPopup { sections = [.. pairs.Select(static p => p.Section)] })
            .Leading("Close", ZKMachinaTriggers.BackKey);
    }

    static SceneObject Section<T>(string name) where T : ShopSection, new() => Kit.Box(name, ShopSection.ViewWidth, ShopSection.Height).With(static _ => new T());
}
