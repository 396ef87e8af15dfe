/*
 * Sells bundles through the shop while the test plays both the customer and the store. The
 * constructor wires a Till as the store, a ShopManager, the section's controller and its UI; the
 * test then taps bundle buttons and has the Till refuse or pay what was asked of it. Outcomes are
 * read from the requests that reached the Till, the player's gems and the last trigger sent to the
 * mocked screens.
 */
using Framework.Tests.Services;
using Lunvik.Economy;
using Lunvik.Levels;
using Lunvik.Persistence;
using Lunvik.Shop;
using ZKQuorl;
using ZKQuorl.Flow;
using ZKQuorl.Services;

namespace Game.Tests.Economy;

public sealed class BundleTests : IDisposable, IShopConfigProvider
{
    readonly Player player = new();
    readonly ZKMachinaMockImplementation screens = new();
    readonly Till till = new();
    readonly ShopManager shop;
    readonly SceneObject bundles;

    public ShopDailyOffers ShopDailyOffers => new();
    public ShopBundleSectionConfig ShopBundleSectionConfig => Resources.Load<ShopBundleSectionConfig>("Shop/Configs/BundleSection/ShopBundleSectionConfig")!;

    public BundleTests()
    {
        // The Till has to be in place before the IAPManager and the ShopManager are built on top
        // of it.
        OutsideServices.Store = till;
        GameStatus.Instance.TimerSystem = new TimerSystem();
        ZKApp.Clocks = ZKRealWorldClocks.Create();
        GameStatus.Instance.LivesSystem = new LivesSystem(GameStatus.Instance.CreditsSystem, new TimerSystem(), ZKPlayerPrefs.Instance, new(), null);
        var store = new IAPManager(new ZKQuorl.Services.ShopAnalytics(player.Reports));
        ZKApp.IAP = store;
        shop = ShopManager.Create(store, ZKApp.Credits);
        shop.Initialize();
        new BundleSectionController(screens, shop, this).Init();
        bundles = Kit.Box("Bundles", 100, 100).With(_ => new BundleSectionUI { Window = new(100) });
        new SceneObject("canvas") { new Canvas(), new SceneObject("Sections") { new Rect(), new CanvasGroup(), new StoreWait(), bundles } }.Live();
        bundles.Get<BundleSectionUI>()!.Setup();
    }

    public void Dispose()
    {
        // The store is static, so it is cleared to keep this Till out of later tests.
        OutsideServices.Store = null;
        player.Dispose();
    }

    void Tap(string bundle) => bundles.Button(bundle).Click();
    (ZKMachinaTriggers, Asset?) Answer => screens.Triggers[^1];

    [Fact]
    public void A_bundle_is_sold_after_one_that_was_refused()
    {
        shop.BuyWithIAP(shop.GetProduct("gems_jar")!, static (_, _) => { });
        // The jar's purchase is still open here, so the bundle is turned down with success false
        // and doesn't reach the Till.
        Tap("bundle_picnic");
        Assert.True(Answer is (ZKMachinaTriggers.IAPStoreConfirmation, ShopPurchaseConfirmationParams { success: false }));
        till.Refuse("pricklepear.gems_jar", StoreFailure.Cancelled);

        double before = player[ZKCreditType.HC];
        Tap("bundle_picnic");
        // Picnic now waits for its answer, so this tap on harvest adds no third entry to Asked.
        Tap("bundle_harvest");
        Assert.Equal(["pricklepear.gems_jar", "pricklepear.bundle_picnic"], till.Asked);
        till.Pay(new("paid", till.Asked[^1], IsRestored: false));
        Assert.Equal(before + 200, player[ZKCreditType.HC]);
        Assert.True(Answer is (ZKMachinaTriggers.Reward, RewardScreenParams { RewardsBundle.Rewards: [CreditReward { Amount: 200 }, _, _, TimeBasedReward { Amount: 30 }] }));
    }
}
