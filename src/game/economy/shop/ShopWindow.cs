using System.Numerics;

namespace Lunvik.Shop;

/// <summary>What the shop's panel holds: a tab for each section, and the window through which they are seen.</summary>
static class ShopWindow
{
    public const float TabWidth = 208, TabHeight = 150;
    const float Edge = 24, Top = 110;

    static readonly (string Icon, string Term)[] signs = [("icons/gift", "shop_daily"), ("icons/basket", "shop_bundles"), ("icons/gem", "shop_gems")];

    public static SceneObject Wide() => Beside(1638);

    /// <summary>Sections have more rows here, so that all of each is seen at once, too.</summary>
    public static SceneObject Upright() => Build(Kit.TabbedAbove(Kit.Panel(1112, 1544), 24, 324, TabHeight, signs), Edge);

    /// <summary>Fewer cards are seen at once, so that they needn't shrink. The edge of the next one tells that there are more.</summary>
    public static SceneObject Square() => Beside(1180);

    static SceneObject Beside(float width) => Build(Kit.Tabbed(Kit.Panel(width, 888), 124, signs), Top);

    static SceneObject Build(SceneObject tabbed, float top)
    {
        var view = tabbed.Rect.Size - new Vector2(2 * Edge, top + Edge + 18);
        SceneObject[] rooms =
        [
            Kit.Box("Daily", view.X, view.Y).With(_ => new DailyOffersSectionUI { Window = view }),
            Kit.Box("Bundles", view.X, view.Y).With(_ => new BundleSectionUI { Window = view }),
            IAPShopSectionUI.Build(view),
        ];
        var content = new Rect { AnchorMin = Anchor.LowerLeft, AnchorMax = Anchor.UpperLeft, Pivot = Anchor.Left, SizeDelta = default };
        var row = new SceneObject("Content") { content, new Row { Hugs = true } }.With(rooms);
        var tabs = tabbed.Get<TabBar>()!.Tabs;
        List<ShopSectionTabPair> pairs = [];
        foreach (var (i, room) in rooms.Index())
        {
            var tab = new UIShopSectionTab();
            tabs[i].Object.Named(room.Name + "Tab").Add(tab);
            pairs.Add(new(tab, room.Get<ShopSection>()!));
        }
        var gifts = FreeOffersBadge.Make().Round(30, 20).Shown(false);
        tabs[0].Object.Add(gifts);
        tabs[0].Changed += chosen => gifts.Active = !chosen;
        return tabbed.With(new SceneObject("Sections")
        {
            new Rect { Size = view }, new Mask(), new CanvasGroup(), row,
            new ScrollView { Content = content, Horizontal = true }, new UIShopSectionPagination { ShopSectionTabPairs = pairs }, new StoreWait(),
        }.At(Edge, top));
    }
}
