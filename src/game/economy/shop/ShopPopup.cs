using Lunvik.HUD;

namespace Lunvik.Shop;

/// <summary>The shop: what there is each day, bundles, and gems, side by side.</summary>
public sealed class ShopPopup : TweenPopupBase
{
    const float RibbonAboveTabs = 64;
    const int Daily = 0, Gems = 2;

    SceneObject? window;
    Func<SceneObject>? shape;

    public required SceneObject Panel { get; init; }
    public required SceneObject Ribbon { get; init; }
    public required SceneObject Cross { get; init; }

    // Except by the shop's own button, players come here for want of gems.
    int FirstTab => ScreenParams is ShopScreenParams { EntryPoint: not ShopEntryPoint.HUDButton } ? Gems : Daily;

    /// <summary>The widest shape that finds room.</summary>
    Func<SceneObject> FittingShape => (Object.Rect.Width / Object.Rect.Height) switch
    {
        < 1 => ShopWindow.Upright,
        < 1.25f => ShopWindow.Square,
        _ => ShopWindow.Wide,
    };

    protected override void OnStarted()
    {
        // A level has no counters of its own.
        if (Scenes.Find<GameHUD>() is null) Object.Add(GameHUD.Of("Shop", ZKMachinaStates.IAP_STORE));
        Furnish();
    }

    /// <summary>The shape changes only after the store has answered: the card that was tapped tells how it went.</summary>
    protected override void OnLateUpdate()
    {
        if (window is not null && FittingShape != shape && !window.GetInChildren<StoreWait>()!.IsAsking) Furnish();
    }

    void Furnish()
    {
        shape = FittingShape;
        int chosen = window?.Get<TabBar>()!.Chosen ?? FirstTab;
        window?.Destroy();
        window = shape();
        window.Get<TabBar>()!.Chosen = chosen;
        var (beside, above) = shape == ShopWindow.Upright ? (0f, ShopWindow.TabHeight + RibbonAboveTabs) : (ShopWindow.TabWidth, 0f);
        Panel.Sized(window.Rect.Width + beside, window.Rect.Height + above).Add(window.Hold(Anchor.LowerRight));
        window.ToBack();
        Ribbon.Hold(Anchor.Top, beside / 2, 56);
        Cross.Hold(Anchor.UpperRight, 20, 36 - above);
        var shop = GameServices.GetService<IShopController>()!.ZKShop;
        foreach (var section in window.AllInChildren<ShopSection>())
        {
            if (section is IAPShopSectionUI gems) gems.ShopItemsUI.ForEach(item => item.SetupItem(shop, OnPurchaseEnded));
            else section.Setup();
        }
    }

    public void OnPurchaseEnded(bool success, StoreFailure reason) =>
        Flow.DispatchTrigger(ZKMachinaTriggers.IAPStoreConfirmation, new ShopPurchaseConfirmationParams { success = success, reason = reason });

    [Template("Screens/Shop")]
    static SceneObject Build()
    {
        SceneObject ribbon = Kit.Ribbon("shop_title", 620, 136, 74), cross = Kit.Cross(), panel = Kit.Box("Panel", 0, 0, ribbon, cross).Hold(Anchor.Middle, 0, -72);
        return Kit.Over(Paint.Dark, panel).Named("Shop").Roomy().With(_ => new PopupMotion())
            .With(_ => new ShopPopup { Panel = panel, Ribbon = ribbon, Cross = cross })
            .Leading("Close", ZKMachinaTriggers.BackKey);
    }
}
