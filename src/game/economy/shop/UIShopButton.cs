using Lunvik.House;
using Lunvik.HUD;
using Lunvik.Shop.Events;

namespace Lunvik.Shop;

/// <summary>The way into the shop.</summary>
static class UIShopButton
{
    [Template("HUD/Shop")]
    static SceneObject Build() => HouseButtons.WithWord("icons/basket", "shop_title", 116).Named("Shop")
        .With(FreeOffersBadge.Make().Hold(Anchor.UpperLeft, -22, 20))
        .With(_ => new DisabledWhileSideloopOnboarding { DisabledUnderStep = OnboardingIntroSteps.INTRO_PRESENT_PROGRESSION_BAR })
        .With(_ => new ZKMachinaTriggerButton(ZKMachinaTriggers.IAPStore) { Parameters = ShopScreenParams.Create(ShopEntryPoint.HUDButton) })
        .OnDisplay(Anchor.UpperLeft, HouseButtons.Edge, -122, new(HouseButtons.Below, 0));
}

/// <summary>How many of the day's gifts wait in the shop.</summary>
sealed class FreeOffersBadge : Component
{
    readonly IEventManager eventManager = GameServices.GetService<IEventManager>()!;

    public required SceneObject Badge { get; init; }

    protected override void OnCreated()
    {
        eventManager.AddEventListener<AllFreeOffersSelectedEvent>(OnAllTaken);
        eventManager.AddEventListener<DailyOffersRefreshEvent>(OnRefresh);
    }

    protected override void OnDestroyed()
    {
        eventManager.RemoveEventListener<AllFreeOffersSelectedEvent>(OnAllTaken);
        eventManager.RemoveEventListener<DailyOffersRefreshEvent>(OnRefresh);
    }

    /// <summary>After each gift the player comes back to it.</summary>
    protected override void OnEnabled() => Show();

    void OnAllTaken(AllFreeOffersSelectedEvent? e) => Show();
    void OnRefresh(DailyOffersRefreshEvent? e) => Show();

    void Show() => Badge.Tell(GameServices.GetService<IShopController>()?.DailyOffersSectionController.GetAvailableFreePrizes() ?? 0);

    public static SceneObject Make()
    {
        var badge = Kit.Badge("").Hold(Anchor.Middle);
        return Kit.Box("Gifts", 62, 62, badge).With(_ => new FreeOffersBadge { Badge = badge });
    }
}
