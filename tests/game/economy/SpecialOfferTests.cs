using Framework.Tests.Services;
using Lunvik.Core;
using Lunvik.Persistence;
using Lunvik.SpecialProductOffer;
using Lunvik.SpecialProductOffer.LocalNotification;
using ZKQuorl;
using ZKQuorl.Flow;
using ZKQuorl.Services;

namespace Game.Tests.Economy;

public sealed class SpecialOfferTests : IDisposable, ITriggerableActionController, ISpecialProductOfferButton
{
    readonly Player player = new();
    readonly MovedClock clock = new();
    readonly ZKMachinaMockImplementation screens = new();
    readonly List<TriggerableAction> waiting = [];
    Till till = new();
    Action? click;
    bool isShown;

    public SpecialOfferTests() => player.Remote.Values["SpecialProductOfferConfiguration"] = """
        { "ActiveSpecialProductOfferIdList": ["MovingIn", "MovingIn"],
          "OverrideSpecialProductOfferConfigById": { "MovingIn": { "offerDurationInMinutes": 60, "offerEndNotificationTimeInMinutes": 10, "rewards": [{ "Type": 1, "Amount": 800 }] } } }
        """;

    public void Dispose()
    {
        OutsideServices.Store = null;
        player.Dispose();
    }

    /// <summary>The game starts, and the player comes into the house.</summary>
    void Visit(double minutesLater = 0)
    {
        clock.Pass(minutesLater * 60);
        player.Start();
        player.World.Calendar = clock;
        OutsideServices.Store = till = new() { Open = till.Open };
        player.HearReports();
        GameStatus.Instance.TimerSystem = new TimerSystem();
        var iap = new IAPManager(new ShopAnalytics(player.Reports));
        var shop = ShopManager.Create(iap, ZKApp.Credits);
        (ZKApp.IAP, ZKApp.Shop) = (iap, shop);
        ((IZKAppComponent)shop).Initialize();
        (isShown, click) = (false, null);
        waiting.Clear();
        screens.Triggers.Clear();
        new SpecialProductOfferController(this, screens, GameStatus.Instance).Init(new SpecialProductOfferConfigBuilder(new SpecialProductOfferRemoteConfig()), this);
        waiting.ForEach(static a => a.ExecuteAction());
    }

    void ITriggerableActionController.RegisterTriggerableAction(TriggerableAction action) => waiting.Add(action);
    void ITriggerableActionController.Dispose() { }
    void Lunvik.HUD.IDeactivatableHudButton.SetOnClickAction(Action action) => click = action;
    void Lunvik.HUD.IDeactivatableHudButton.Dispose() { }
    void Lunvik.HUD.IDeactivatableHudButton.Show() => isShown = true;
    void Lunvik.HUD.IDeactivatableHudButton.Hide() => isShown = false;
    void Lunvik.HUD.IDeactivatableHudButton.Deactivate() { }
    void Lunvik.HUD.IDeactivatableHudButton.Activate() { }
    void ISpecialProductOfferButton.StartTimer(int startTimeInSec, int durationInSec) { }
    void ISpecialProductOfferButton.StopTimer() { }

    string Opened => string.Join(' ', screens.Triggers.Select(static t => t.Trigger));

    static List<ZKLocalNotification> Reminders(SpecialProductOfferConfigBuilder offers) =>
        new SpecialProductOfferNotificationProvider(null) { Offers = offers.GetActiveSpecialProductOffersConfigById() }.OnApplicationLoseFocusNotificationsList();

    [Fact]
    public void An_offer_opens_once_and_then_waits_behind_its_button_until_its_hour_is_over()
    {
        Visit();
        Assert.Equal(("SpecialProductOffer", true), (Opened, isShown));
        Visit(minutesLater: 30);
        Assert.Equal(("", true), (Opened, isShown));
        click!();
        Assert.Equal(1800, ((SpecialProductOfferPopupParams)screens.Triggers[0].Parameters!).times.OfferRemainingTimeInSec);
        Visit(minutesLater: 31);
        Assert.Equal(("", false), (Opened, isShown));
        Visit();
        Assert.Empty(waiting);
    }

    [Fact]
    public void An_offer_begins_anew_when_the_clock_was_set_back()
    {
        Visit();
        Visit(minutesLater: -5 * 24 * 60);
        click!();
        Assert.Equal(3600, ((SpecialProductOfferPopupParams)screens.Triggers[0].Parameters!).times.OfferRemainingTimeInSec);
    }

    SpecialProductOfferPopupParams Open(string offer) => screens.Triggers.Select(static t => t.Parameters).OfType<SpecialProductOfferPopupParams>().Single(p => p.offerId == offer);

    [Fact]
    public void Of_two_offers_for_one_product_only_the_one_that_was_paid_for_comes()
    {
        player.Remote.Values["SpecialProductOfferConfiguration"] = """
            { "ActiveSpecialProductOfferIdList": ["MovingIn", "Housewarming"], "OverrideSpecialProductOfferConfigById": {
              "MovingIn": { "rewards": [{ "Type": 1, "Amount": 800 }] }, "Housewarming": { "productId": "starter_basket", "rewards": [{ "Type": 1, "Amount": 5 }] } } }
            """;
        Visit();
        double coins = player[ZKCreditType.SC];
        Assert.True(Open("MovingIn").beginPurchase());
        Assert.True(Open("Housewarming").beginPurchase());
        till.Pay(new("paid", "pricklepear.starter_basket", IsRestored: false));
        player.World.Frame(.1f);
        Visit();
        Assert.Equal(coins + 5, player[ZKCreditType.SC]);
    }

    [Fact]
    public void The_button_leads_to_the_offer_that_is_left()
    {
        player.Remote.Values["SpecialProductOfferConfiguration"] = """
            { "ActiveSpecialProductOfferIdList": ["MovingIn", "Housewarming"], "OverrideSpecialProductOfferConfigById": { "Housewarming": { "offerDurationInMinutes": 30 } } }
            """;
        Visit();
        // The machine has slept meanwhile.
        clock.Pass(1801);
        for (int i = 0; i < 2; i++) player.World.Frame(1);
        Assert.True(isShown);
        click!();
        Assert.Equal("MovingIn", ((SpecialProductOfferPopupParams)screens.Triggers[^1].Parameters!).offerId);
    }

    /// <summary>The delay counts from the moment when the player leaves.</summary>
    [Theory]
    [InlineData(0, 3000)]
    [InlineData(30, 1200)]
    [InlineData(57, 5)]
    [InlineData(61, null)]
    public void The_reminder_comes_before_the_end(double minutes, int? seconds)
    {
        Visit();
        Visit(minutes);
        Assert.Equal(seconds, (int?)Reminders(new(new SpecialProductOfferRemoteConfig())).SingleOrDefault()?.secondsToTrigger);
    }

    /// <summary>Where one of the new prizes can't be given, those that are built in stay.</summary>
    [Theory]
    [InlineData("""[{ "Type": 1, "Amount": 800 }, { "Type": 10, "Amount": 1 }]""", "SpecialProductOffer", 4)]
    [InlineData("[]", "", 0)]
    [InlineData("""[{ "Type": 1 }]""", "", 0)]
    public void Nobody_pays_for_nothing(string prizes, string opened, int count)
    {
        player.Remote.Values["SpecialProductOfferConfiguration"] = $$"""
            { "ActiveSpecialProductOfferIdList": ["MovingIn"], "OverrideSpecialProductOfferConfigById": { "MovingIn": { "rewards": {{prizes}} } } }
            """;
        Visit();
        Assert.Equal(opened, Opened);
        Assert.Equal(count, screens.Triggers.Sum(static t => ((SpecialProductOfferPopupParams)t.Parameters!).rewards.Count));
    }

    [Fact]
    public void While_the_disk_is_full_nothing_is_offered_and_nobody_can_pay()
    {
        using (Player.Fill(LibraryDatabase.FilePath))
        {
            Visit();
            Assert.Equal(("", false), (Opened, isShown));
            Assert.False(SpecialProductOfferModel.SetPurchasesBefore("MovingIn", "starter_basket", 0));
        }
        Visit();
        Assert.Equal(("SpecialProductOffer", true), (Opened, isShown));
        Assert.True(SpecialProductOfferModel.SetPurchasesBefore("MovingIn", "starter_basket", 0));
    }

    /// <summary>The store tells of it as soon as the game is there, or only when the player is back in the house.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_was_paid_before_the_game_ended_comes_once(bool late)
    {
        Visit();
        var product = ZKApp.Shop.GetProduct("starter_basket")!;
        Assert.True(Open("MovingIn").beginPurchase());
        ZKApp.Shop.BuyWithIAP(product, static (_, _) => Assert.Fail("nobody waits any more"));
        var payment = new StorePurchase("paid", till.Asked[^1], IsRestored: false);
        double coins = player[ZKCreditType.SC];
        if (!late) till.Open.Add(payment);
        Visit(minutesLater: late ? 50 : 70);
        if (late) till.Pay(payment);
        player.World.Frame(.1f);
        Assert.Equal((coins + 800, "Reward", false), (player[ZKCreditType.SC], Opened, isShown));
        Visit();
        Assert.Equal((coins + 800, ""), (player[ZKCreditType.SC], Opened));
    }
}
