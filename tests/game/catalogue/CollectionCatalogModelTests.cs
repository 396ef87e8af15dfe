/*
 * Buys, places and collects things in the first house against the databases in the player's
 * temporary folder. Open builds the systems and the model on what Player.Start has set up, so it
 * has to follow each new start. The tests then break things on purpose: Crash empties one table
 * before such a start, and Player.Fill keeps a file from being written. Afterwards purse,
 * inventory and claims must still agree.
 */
using Lunvik.Economy;
using Lunvik.General.Collection;
using Lunvik.House;
using Lunvik.Persistence;
using ZKQuorl;
using static Lunvik.General.Collection.DecorationState;
using static ZKQuorl.Services.ZKCreditType;

namespace Game.Tests.Catalogue;

/// <summary>The first house, without a screen.</summary>
public sealed class CollectionCatalogModelTests : IDisposable
{
    readonly Player player = new();
    CollectionCatalogModel model = null!;

    public CollectionCatalogModelTests() => Open();

    public void Dispose() => player.Dispose();

    /// <summary>
    /// ProgressionSystem takes the CreditsSystem that is in GameStatus at this moment. Player.Start
    /// puts a new one there, so without another Open the model would still hang on the systems from
    /// before the start.
    /// </summary>
    void Open()
    {
        GameServices.RegisterService<IGameBalanceEconomy>(new GameBalanceEconomy(null, null, null, null));
        GameServices.RegisterService<IMatch3System>(new Match3System(null));
        GameStatus.Instance.ProgressionSystem = new(GameStatus.Instance.CreditsSystem, new ZKQuorl.Flow.ZKMachinaMockImplementation());
        model = new("1");
    }

    /// <summary>Whatever the player's progress knows of what was bought is lost with a crash.</summary>
    void Crash<TRow>()
    {
        // Emptied before Start drops the old database object, so the new start meets a purse that
        // was saved and rows that are missing.
        player.Database.ClearTable<TRow>();
        player.Start();
        Open();
    }

    static IHouseSystem Houses => GameStatus.Instance.ProgressionSystem.houseSystem;

    /// <summary>
    /// Single holds because the model was opened for house 1 alone.
    /// </summary>
    RoomConfig Room => model.GetRoomByHouse(model.GetAllHouses().Single())![0];
    SlotConfig Place(int number) => model.GetSlotByRoom(Room)![number];
    DecorationConfig Thing(string name, int place = 0) => model.GetDecorationBySlot(Place(place))!.Single(d => d.Id == name);
    DecorationSetConfig Set(string name) => model.GetSetByRoom(Room)!.Single(s => s.Id == name);

    [Fact]
    public void A_thing_is_paid_once_for_its_place_and_the_next_one_there_is_cheaper()
    {
        var (daybed, pearl) = (Thing("GardenDaybed"), Thing("PearlSofa"));
        Assert.Equal(Locked, model.GetDecorationState(daybed, Place(0)));
        // Things stay Locked while their place was never visible; this mark alone makes them
        // Available.
        Houses.SetSlotHasAlreadyBeenVisible(Place(0).Id, Room.Id);
        Assert.Equal(Available, model.GetDecorationState(daybed, Place(0)));
        // Both prices are read before the purchase, because buying changes them: afterwards the
        // other sofa must cost at least 1 and less than next.
        int price = model.GetDecorationPrices(daybed, Place(0)).Single().Value, next = model.GetDecorationPrices(pearl, Place(0)).Single().Value;
        double coins = player[SC];

        // Buying the same thing again also reports success, but the purse is lower by price just
        // once.
        Assert.True(model.TryBuyDecoration(daybed, Place(0)).Succeeded);
        Assert.True(model.TryBuyDecoration(daybed, Place(0)).Succeeded);
        Assert.Equal((coins - price, Bought), (player[SC], model.GetDecorationState(daybed, Place(0))));
        Assert.InRange(model.GetDecorationPrices(pearl, Place(0)).Single().Value, 1, next - 1);

        // Too few coins are left: the attempt names the gap, price less purse, and changes neither
        // purse nor state.
        var attempt = model.TryBuyDecoration(pearl, Place(0));
        Assert.False(attempt.Succeeded);
        Assert.Equal(model.GetDecorationPrices(pearl, Place(0)).Single().Value - player[SC], attempt.MissingCredits[SC]);
        Assert.Equal((coins - price, Available), (player[SC], model.GetDecorationState(pearl, Place(0))));

        model.EquipDecoration(daybed, Place(0), Room);
        player.Start();
        Open();
        Assert.Equal((coins - price, Equipped), (player[SC], model.GetDecorationState(Thing("GardenDaybed"), Place(0))));
        Assert.Equal("GardenDaybed", model.GetDecorationEquippedInSlot(Place(0))!.Id);
    }

    [Fact]
    public void A_crash_amid_a_purchase_loses_neither_coins_nor_sofa()
    {
        model.BuyDecoration(Thing("GardenDaybed"), Place(0));
        // Read after the payment, so a refund in the crash would fail the test as much as a second
        // payment. Bought must come back although the inventory rows are gone.
        double coins = player[SC];
        Crash<InventoryDAO>();
        Assert.Equal((coins, Bought), (player[SC], model.GetDecorationState(Thing("GardenDaybed"), Place(0))));
    }

    /// <summary>What the player owns lies in one file, what stands in the house in the other.</summary>
    [Theory]
    [InlineData(true, 0)]
    [InlineData(false, 1)]
    public void On_a_full_disk_nothing_is_paid_that_never_comes(bool isPurse, int sold)
    {
        string file = isPurse ? LibraryDatabase.FilePath : GameDatabase.FilePath;
        ZKApp.Credits.AddCredits("SC", 1000, "test");
        // Read after the gift, so that a purchase shows as a smaller purse.
        double coins = player[SC];
        DecorationConfig[] sofas = [Thing("GardenDaybed"), Thing("PearlSofa"), Thing("SweetheartSofa")];
        // An open write transaction locks the file for other writers until the block ends. With
        // the purse's file locked no sofa is sold; with the game's file locked one is paid and
        // sold, and the other two are refused.
        using (Player.Fill(file))
        {
            Assert.Equal(sold, sofas.Count(s => model.TryBuyDecoration(s, Place(0)) is { Succeeded: true }));
            Assert.Equal(sold > 0, player[SC] < coins);
        }
        // With the lock gone, the sofa that was paid while its row couldn't be written must turn
        // up in the inventory: one in that case, none in the other.
        player.Start();
        Open();
        Assert.Equal(sold, Houses.GetSlotInventory(Place(0).Id).Count);
    }

    [Fact]
    public void A_crash_amid_a_set_s_reward_gives_it_once()
    {
        var set = Set("SunnyWoodLivingRoom");
        double coins = player[SC];
        Assert.NotEmpty(model.GiveDecorationSetRewards(set));
        double rich = player[SC];
        Assert.True(rich > coins);
        // The row of the claim is erased, yet the reward must count as claimed and the coins stay
        // at rich, neither lost nor given again.
        Crash<SetRewardDAO>();
        Assert.Equal((rich, true), (player[SC], model.GetDecorationSetRewardWasClaimed(Set("SunnyWoodLivingRoom"))));
    }

    /// <summary>What the player owns lies in one file, what was claimed in the other.</summary>
    [Theory]
    [InlineData(true, 0)]
    [InlineData(false, 1)]
    public void On_a_full_disk_no_set_s_reward_is_given_twice_or_for_the_moment(bool isPurse, int gifts)
    {
        ZKApp.Clocks = ZKRealWorldClocks.Create();
        GameStatus.Instance.LivesSystem = new Lunvik.Levels.LivesSystem(GameStatus.Instance.CreditsSystem, new TimerSystem(), ZKPlayerPrefs.Instance, new(), null);
        string file = isPurse ? LibraryDatabase.FilePath : GameDatabase.FilePath;
        var set = Set("SunnyWoodLivingRoom");
        // As a premium set it gives 30 HC and a time of infinite lives, which the sums below count
        // on.
        set.IsPremium = true;
        // Creating a table is a write too, which the lock on the game's file would refuse.
        player.Database.CreateTable<SetRewardDAO>();
        double gems = player[HC];
        using (Player.Fill(file))
        {
            // Three tries under the lock: with the purse locked each comes back empty, gems + 0 *
            // 30; with the game's file locked one succeeds, gems + 1 * 30, and the other two give
            // nothing.
            int given = Enumerable.Range(0, 3).Count(_ => model.GiveDecorationSetRewards(set) is not []);
            Assert.Equal((gifts, gems + gifts * 30, gifts > 0), (given, player[HC], GameStatus.Instance.LivesSystem.AreInfinityLivesActive()));
        }
        // With room again this gives the reward in the first case and nothing more in the second,
        // so both end at gems + 30.
        model.GiveDecorationSetRewards(set);
        Assert.Equal((gems + 30, true, true), (player[HC], model.GetDecorationSetRewardWasClaimed(set), GameStatus.Instance.LivesSystem.AreInfinityLivesActive()));
    }

    [Fact]
    public void Sets_belong_to_rooms_of_their_kind_that_have_a_place_for_them()
    {
        Assert.Contains("SeaShellLivingRoom", model.GetSetByRoom(Room)!.Select(s => s.Id));
        Assert.All(model.GetSetByRoom(Room)!, s => Assert.Equal(RoomTypes.LivingRoom, s.RoomType));
        Assert.Equal([Room], model.GetRoomBySet(Set("SeaShellLivingRoom")));
        Assert.All(model.GetDecorationBySet(Set("SeaShellLivingRoom"), Room)!, d => Assert.Contains(Room, model.GetRoomByDecoration(d)!));
        // Nothing of it stands anywhere while no house is open.
        Assert.False(model.HasDecorationSetRewardAvailable(Set("SeaShellLivingRoom"), Room));

        var sofa = Place(0);
        sofa.DecorationConfigNames = ["PearlSofa", "Throne", "GardenDaybed"];
        // Takes up the changed names: Throne is dropped and the other two keep the order of the
        // list.
        model.Rebuild("1");
        Assert.Equal(["PearlSofa", "GardenDaybed"], model.GetDecorationBySlot(sofa)!.Select(d => d.Id));

        model.Dispose();
        Assert.Empty(model.GetAllHouses());
        // An empty id opens the houses of the whole catalogue. Doing it twice shows that Rebuild
        // replaces the list and doesn't add to it.
        model.Rebuild("");
        model.Rebuild("");
        Assert.Equal(HouseCatalog.Instance.GetHouses(), model.GetAllHouses());
    }
}
