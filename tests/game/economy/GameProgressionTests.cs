/*
 * Checks in which order houses open and when a house counts as mastered. HouseSystem keeps what
 * the player has unlocked and placed, Catalogue supplies three houses of twelve slots, and
 * GameProgression.Init combines the two. Start can be called again on the same houses to imitate a
 * later launch, and it then picks up what was mastered in between.
 */
using Lunvik.Core;
using Lunvik.Economy;
using Lunvik.House;
using Lunvik.Persistence;
using ZKQuorl;
using ZKQuorl.Services;

namespace Game.Tests.Economy;

public sealed class GameProgressionTests : IDisposable
{
    /// <summary>
    /// The unlock order comes from this resource and not from the order of the catalogue.
    /// </summary>
    readonly Player player = new(("resources/HouseOrderConfig.json", """{ "$type": "HouseUnlockOrderConfig", "houseUnlockOrder": ["1", "2", "3"] }"""));
    readonly HouseSystem houses;
    readonly Catalogue catalogue = new();

    public GameProgressionTests()
    {
        houses = new(player.Database, player.Events);
        GameServices.RegisterService<IFeatureToggleDispatcher>(new FeatureToggleDispatcher());
    }

    public void Dispose() => player.Dispose();

    GameProgression Start()
    {
        var progression = new GameProgression();
        progression.Init(houses, catalogue);
        return progression;
    }

    [Fact]
    public void HousesOpenOneAfterTheOther()
    {
        catalogue["1"].Enabled = false;
        var progression = Start();
        // The first house is open even though it is disabled in the catalogue.
        Assert.Equal("1", houses.GetLastUnlockedHouse());
        Assert.Equal((true, true, false), (progression.HasNextHouse("1"), progression.HasNextHouse("2"), progression.HasNextHouse("3")));
        // The last house has no successor and gives null, while an unknown id leads to the first
        // house.
        Assert.Equal(("2", null, "1"), (progression.GetNextHouseId("1"), progression.GetNextHouseId("3"), progression.GetNextHouseId("unknown")));

        houses.SetHouseMastered("1");
        // Setting the house as mastered doesn't go through GameProgression here, so the second
        // house is opened by Init on this new start. It opens one house and not the third as well.
        Start();
        Assert.Equal((true, false), (houses.IsHouseUnlocked("2"), houses.IsHouseUnlocked("3")));

        // The progression was set up before this change and must still notice that house 3 is no
        // longer on offer.
        catalogue["3"].Enabled = false;
        progression.UnlockNextHouse("2");
        Assert.Equal((false, false), (progression.HasNextHouse("2"), houses.IsHouseUnlocked("3")));
    }

    [Fact]
    public void OnlyPlacesWithoutGemsAreNeeded()
    {
        var slots = catalogue["1"].GetSlotConfigs();
        // Two of the twelve are for gems.
        foreach (var slot in slots[..9]) houses.SetDecorationInSlot(slot.Id, "sofa", "1_room");
        var progression = Start();
        var house = progression.GetHouseProgression("1")!;
        // Nine slots are filled, but the first two are for gems and don't count towards the ten
        // required: 7 / 10 = .7.
        Assert.Equal((.7f, 9, 10, false), (house.GetHousePercentage(), house.GetTotalEquippedSlots(), house.GetTotalRequiredHouseSlots(), house.GetHouseMastered()));

        // These two make nine of the ten required. Eleven filled slots in all are not enough,
        // since the gem slots can't stand in for the missing one.
        foreach (var slot in slots[9..11]) progression.UpdateHouseProgressionState("1", new(slot));
        Assert.False(house.GetHouseMastered());
        progression.UpdateHouseProgressionState("1", new(slots[11]));
        Assert.Equal((1f, true, 12), (house.GetHousePercentage(), house.GetHouseMastered(), progression.GetTotalSumOfEquippedSlots()));
        Assert.Null(progression.GetHouseProgression("unknown"));
    }

    sealed class Catalogue : IHouseCatalog
    {
        /// <summary>
        /// The houses are made once and handed out as the same objects, so a change of Enabled in a
        /// test reaches the progression.
        /// </summary>
        readonly HouseConfig[] houses = [.. Enumerable.Range(1, 3).Select(i => House(i.ToString()))];

        /// <summary>
        /// For the tests' own use: an unknown id throws here, whereas GetHouse returns null.
        /// </summary>
        public HouseConfig this[string id] => houses.Single(h => h.Id == id);
        public HouseConfig? GetHouse(string id) => Array.Find(houses, h => h.Id == id);
        public HouseConfig[] GetHouses() => houses;

        static HouseConfig House(string id) => new()
        {
            Id = id, Enabled = true, Rooms = [new() { Slots = [.. Enumerable.Range(0, 12).Select(i => new SlotConfig
            {
                Id = $"{id}_room_{i}", Filter = new() { Currencies = i < 2 ? [new(ZKCreditType.HC)] : [new(ZKCreditType.SC)] },
            })] }],
        };
    }
}
