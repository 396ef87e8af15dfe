/*
 * Checks how daily shop offers are drawn, claimed, stored and replaced at midnight. Open builds
 * the timer, model and controller on the player's database, and Reopen does so again after moving
 * the clock and restarting the player. Free gifts are claimed through the controller, which also
 * shows a screen, while the tests of watched ads claim from the model directly. Balances and the
 * number still available tell whether a claim was paid once, refused or kept for later.
 */
using Lunvik.Persistence;
using Lunvik.Shop;
using ZKQuorl;
using ZKQuorl.Flow;

namespace Game.Tests.Economy;

public sealed class DailyOffersTests : IDisposable, IShopConfigProvider
{
    readonly Player player = new();
    readonly MovedClock clock = new();
    readonly ZKMachinaMockImplementation screens = new();
    DailyOffersSectionModel model = null!;
    DailyOffersSectionController controller = null!;

    public ShopDailyOffers ShopDailyOffers => Resources.Load<ShopDailyOffers>("Shop/Configs/ShopDailyOffers")!;
    public ShopBundleSectionConfig ShopBundleSectionConfig => new();

    public DailyOffersTests() => Open();
    public void Dispose() => player.Dispose();

    void Open()
    {
        // The calendar comes first, because the clocks, the timer and the model's draw are all set
        // up under its date.
        player.World.Calendar = clock;
        (ZKApp.Clocks, GameStatus.Instance.TimerSystem) = (ZKRealWorldClocks.Create(), new TimerSystem());
        GameServices.RegisterService<IDateTimeProvider>(new DateTimeProvider());
        var timer = new ShopTimer(GameStatus.Instance.TimerSystem);
        timer.Init(24 * 3600);
        model = new(this, player.Database, GameStatus.Instance.CreditsSystem);
        model.Init();
        controller = new(screens, model, timer);
        controller.Init();
    }

    void Reopen(double hours)
    {
        // Time passes before the restart, so the player comes back at the new hour and Init
        // decides whether the stored offers still hold.
        clock.Pass(hours * 3600);
        player.Start();
        Open();
    }

    string[] Offers => [.. model.FreeDailyOffers.Concat(model.RewardedAdDailyOffers).Select(static o => o.ShopItemId)];

    /// <summary>It's nine o'clock.</summary>
    [Theory]
    [InlineData(14.9, true)]
    [InlineData(15, false)]
    [InlineData(-30, true)]
    [InlineData(200, false)]
    [InlineData(-200, false)]
    public void Offers_last_until_midnight_and_are_taken_once(double hours, bool isSameDay)
    {
        var (offers, gift) = (Offers, model.FreeDailyOffers[0]);
        double before = player[gift.CreditType];
        controller.SelectFreeOffer(gift.ShopItemId);
        // The repeated claim must change nothing: of two free gifts one is left, the amount is
        // added once and one screen is shown.
        controller.SelectFreeOffer(gift.ShopItemId);
        Assert.Equal((before + gift.Amount, 1, 1), (player[gift.CreditType], controller.GetAvailableFreePrizes(), screens.Triggers.Count));
        Reopen(hours);
        // From nine o'clock, 14.9 hours lead to 23:54 and 15 to midnight. A clock set back 30
        // hours keeps the day's offers and the claim, while one set back 200 hours gets a new draw
        // with two free gifts.
        Assert.Equal((isSameDay ? 1 : 2, before + gift.Amount), (controller.GetAvailableFreePrizes(), player[gift.CreditType]));
        if (isSameDay) Assert.Equal(offers, Offers);
    }

    [Fact]
    public void A_gift_isnt_given_again_when_the_game_ends_before_its_row_is_written()
    {
        var gift = model.FreeDailyOffers[1];
        controller.SelectFreeOffer(gift.ShopItemId);
        var row = player.Database.GetTimeBasedRewardDao(gift.ShopItemId)!;
        // Undoes the claim in the stored row alone. The gift must still count as taken after the
        // restart, so the row can't be the sole record of it.
        row.WasClaimed = false;
        player.Database.InsertData(row);
        Reopen(0);
        Assert.False(model.IsItemAvailable(gift.ShopItemId));
    }

    [Fact]
    public void On_a_full_disk_a_gift_stays_in_the_shop()
    {
        var gift = model.FreeDailyOffers[0];
        double before = player[gift.CreditType];
        using (Player.Fill(LibraryDatabase.FilePath))
        {
            controller.SelectFreeOffer(gift.ShopItemId);
            // A claim that can't be stored pays nothing and shows no reward screen, so the player
            // isn't told of a gift that didn't come.
            Assert.Equal((before, 0), (player[gift.CreditType], screens.Triggers.Count));
        }
        Reopen(0);
        controller.SelectFreeOffer(gift.ShopItemId);
        Assert.Equal(before + gift.Amount, player[gift.CreditType]);
    }

    /// <summary>The countdown counts whole seconds, so it may end a little before the day does.</summary>
    [Fact]
    public void New_offers_come_once_at_midnight_and_the_old_ones_are_refused()
    {
        // Opens the shop 10.3 seconds before midnight, still on the same day, so these are the
        // offers about to go.
        Reopen(15 - 10.3 / 3600);
        var old = Offers;
        // Thirteen seconds end 2.7 seconds after midnight, which leaves room for a countdown that
        // ends early. The calendar and the frames are moved separately, a second each.
        for (int i = 0; i < 13; i++)
        {
            clock.Pass(1);
            player.World.Frame(1);
        }
        var rows = player.Database.GetTimeBasedRewardDaoList();
        // Five rows mean that the new draw has replaced the old one and was not added to it.
        Assert.Equal((5, new DateTime(2026, 5, 5)), (rows.Count, rows[0].DrawDate));
        // An offer may be drawn again the next day, so an id is picked that isn't among the new
        // ones.
        string gone = old.First(id => !Offers.Contains(id));
        var item = model.GetItemById(gone)!;
        double before = player[item.CreditType];
        // An old free gift is refused, although the model can still find the item by its id.
        controller.SelectFreeOffer(gone);
        Assert.Equal(before, player[item.CreditType]);
        // Its ad had begun before midnight.
        Assert.True(model.ClaimOffer(gone, ShopItemCategory.VideoRewardedAd));
        Assert.Equal(before + item.Amount, player[item.CreditType]);
    }

    [Fact]
    public void A_film_that_runs_over_midnight_takes_nothing_from_the_next_day()
    {
        var yesterday = model.Day;
        clock.Pass(24 * 3600);
        model.RefreshDailyOffersPrizes();
        var item = model.RewardedAdDailyOffers[0];
        double before = player[item.CreditType];
        // Claims the same item for the day the film began on and then for today. The first must
        // leave today's offer available, and both are paid.
        foreach (var day in new[] { yesterday, model.Day })
        {
            Assert.True(model.IsItemAvailable(item.ShopItemId));
            Assert.True(model.ClaimOffer(item.ShopItemId, ShopItemCategory.VideoRewardedAd, day));
        }
        // Today's offer has been used up by now, so a third claim is refused and the total stays
        // at twice the amount.
        Assert.False(model.ClaimOffer(item.ShopItemId, ShopItemCategory.VideoRewardedAd, model.Day));
        Assert.Equal(before + 2 * item.Amount, player[item.CreditType]);
    }
}
