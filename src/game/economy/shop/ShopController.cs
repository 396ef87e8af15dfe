/*
 * Puts the shop's parts together and follows each visit from entry to exit. The constructor wires
 * timer, daily offers and bundles to one shared configuration and listens to the shop's state;
 * Init then starts the parts, and Dispose undoes the listening. A visit's statistics live from
 * OnShopEnter to OnShopExit, where they are reported and dropped. ShopConfigProvider chooses
 * between the built-in bundles and a list from outside.
 */
using Lunvik.Analytics;

namespace Lunvik.Shop;

/// <summary>The shop as a whole.</summary>
public interface IShopController
{
    IShopConfigProvider ShopConfigProvider { get; }
    DailyOffersSectionController DailyOffersSectionController { get; }
    /// <summary>The figures of the visit that is under way.</summary>
    IShopStatistics? ShopStatistics { get; }
    IShop ZKShop { get; }
    void Init();
}

public sealed class ShopController : IShopController, IDisposable
{
    const float HOURS_TO_SECONDS = 3600;
    /// <summary>
    /// Marks this class's listeners, so that Dispose can remove them without naming each one.
    /// </summary>
    const string Tag = nameof(ShopController);

    readonly IZKMachina zkMachina;
    readonly ShopTimer shopTimer;
    readonly DailyOffersSectionModel dailyOffersSectionModel;
    readonly BundleSectionController bundleSectionController;

    public ShopController(IShop zkShop, IGameDatabase gameDatabase, IZKMachina flow, GameStatus player)
    {
        (ZKShop, zkMachina, shopTimer) = (zkShop, flow, new(player.TimerSystem));
        // Must be set before the lines below, which hand it to the daily offers and the bundles.
        ShopConfigProvider = new ShopConfigProvider(new ShopRemoteConfig());
        dailyOffersSectionModel = new(ShopConfigProvider, gameDatabase, player.CreditsSystem);
        DailyOffersSectionController = new(zkMachina, dailyOffersSectionModel, shopTimer);
        bundleSectionController = new(zkMachina, zkShop, ShopConfigProvider);
        zkMachina.AddStateListener(ZKMachinaStates.IAP_STORE, StateCallback.OnEnter, OnShopEnter, Tag);
        zkMachina.AddStateListener(ZKMachinaStates.IAP_STORE, StateCallback.OnExit, OnShopExit, Tag);
    }

    public IShopConfigProvider ShopConfigProvider { get; }
    public DailyOffersSectionController DailyOffersSectionController { get; }
    public IShopStatistics? ShopStatistics { get; private set; }
    public IShop ZKShop { get; }

    public void Init()
    {
        // The configuration counts in hours and the timer gets seconds: 24 becomes 86400. Timer
        // and model come before the section controller that was built on them.
        shopTimer.Init(ShopConfigProvider.ShopDailyOffers.DurationInHours * HOURS_TO_SECONDS);
        dailyOffersSectionModel.Init();
        DailyOffersSectionController.Init();
        bundleSectionController.Init();
    }

    public void Dispose()
    {
        zkMachina.RemoveAllListeners(ZKMachinaStates.IAP_STORE, Tag);
        DailyOffersSectionController.Dispose();
        bundleSectionController.Dispose();
    }

    void OnShopEnter(ZKMachinaScreenBase? screen)
    {
        // Opened without ShopScreenParams, the shop has no statistics, and OnShopExit reports
        // nothing for that visit.
        if (screen?.ScreenParams is ShopScreenParams visit) ShopStatistics = new ShopStatistics(visit.EntryPoint);
    }

    /// <summary>The section that was seen last has counted its time when the exit began.</summary>
    void OnShopExit(ZKMachinaScreenBase? screen)
    {
        if (ShopStatistics is not null) GameServices.GetService<IGameAnalytics>()!.ShopAnalytics.LogShopCloseAnalytics(ShopStatistics);
        // Without this, a later visit that came without params would report these figures again.
        ShopStatistics = null;
    }
}

public interface IShopConfigProvider
{
    ShopDailyOffers ShopDailyOffers { get; }
    ShopBundleSectionConfig ShopBundleSectionConfig { get; }
}

/// <summary>What is on sale. It's read once.</summary>
public sealed class ShopConfigProvider(IShopRemoteConfig remoteConfigProvider) : IShopConfigProvider
{
    const string
        SHOP_DAILY_OFFERS_PATH = "Shop/Configs/ShopDailyOffers",
        SHOP_BUNDLE_ITEMS_CONFIG_PATH = "Shop/Configs/BundleSection/",
        SHOP_BUNDLE_SECTION_CONFIG_PATH = SHOP_BUNDLE_ITEMS_CONFIG_PATH + "ShopBundleSectionConfig";

    public ShopDailyOffers ShopDailyOffers { get; } = Resources.Load<ShopDailyOffers>(SHOP_DAILY_OFFERS_PATH)!;
    /// <summary>
    /// Fixed when the provider is made, so a list that arrives later has no effect on this
    /// instance.
    /// </summary>
    public ShopBundleSectionConfig ShopBundleSectionConfig { get; } = CreateShopBundleSectionConfig(remoteConfigProvider.GetBundleItemConfigIdList());

    /// <summary>A list from outside says which bundles there are, and in which order.</summary>
    static ShopBundleSectionConfig CreateShopBundleSectionConfig(List<string> ids)
    {
        var section = Resources.Load<ShopBundleSectionConfig>(SHOP_BUNDLE_SECTION_CONFIG_PATH)!;
        // No ids means no wish from outside, and the built-in section stays whole.
        if (ids is []) return section;
        var all = Resources.LoadAll<ShopBundleItemConfig>(SHOP_BUNDLE_ITEMS_CONFIG_PATH);
        // The ids lead, so their order is kept: "b", "x", "a" gives b and a if no bundle is named
        // "x". An id listed twice shows its bundle twice, and if none is known the section is
        // empty and not the built-in one.
        return new() { BundleItemConfigs = [.. ids.SelectMany(id => all.Where(c => c.Name == id))] };
    }
}
