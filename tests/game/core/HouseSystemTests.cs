/*
 * Checks the numbers and flags that HouseSystem keeps in the player's game database. The
 * constructor also listens for the two unlock events and writes both kinds into one list, so that
 * their order among each other can be compared. The tests call the system directly and read back
 * through it or, for the row of a slot, through the database.
 */
using Lunvik.Core;
using Lunvik.Persistence;

namespace Game.Tests.Core;

public sealed class HouseSystemTests : IDisposable
{
    readonly Player player = new();
    readonly HouseSystem houses;
    readonly List<string> unlocked = [];

    public HouseSystemTests()
    {
        houses = new(player.Database, player.Events);
        player.Events.AddEventListener<PersistedUnlockHouseEvent>(e => unlocked.Add($"{e.HouseId}: {e.GlobalUnlockOrder}"));
        player.Events.AddEventListener<PersistedUnlockRoomEvent>(e => unlocked.Add($"{e.RoomId}: {e.GlobalUnlockOrder}, {e.LocalUnlockOrder}"));
    }

    public void Dispose() => player.Dispose();

    [Fact]
    public void Places_keep_the_order_in_which_they_were_reached_and_decorated()
    {
        int Order(string slot) => player.Database.GetSlotDao(slot)!.GlobalUnlockOrder;
        // Becoming visible makes the row but gives it no number yet: both places stand at 0.
        houses.SetSlotHasAlreadyBeenVisible("a", "room");
        houses.SetSlotHasAlreadyBeenVisible("b", "room");
        Assert.Equal((0, 0), (Order("a"), Order("b")));
        houses.SetSlotWasSeen("a", "room");
        houses.SetSlotHasAlreadyBeenVisible("c", "room");
        houses.SetSlotWasSeen("c", "room");
        // Being seen gives a number without using it up, so a and c both get 1.
        Assert.Equal((1, 1), (Order("a"), Order("c")));
        Assert.Equal(1, houses.SetDecorationInSlot("b", "sofa", "room"));
        Assert.Equal(2, houses.SetDecorationInSlot("a", "lamp", "room"));
        // The same sofa in b again: the call returns 1 as before, but the row then holds 3 and the
        // count is 2.
        Assert.Equal(1, houses.SetDecorationInSlot("b", "sofa", "room"));
        Assert.Equal((3, 2, "sofa"), (Order("b"), houses.GetDecorationSlotCount("b"), houses.GetDecorationInSlot("b")));
        // A place without a row is told 3, and asking doesn't mark it as visible.
        Assert.Equal(2, houses.GetSlotGlobalUnlockOrder("new", "room") - 1);
        Assert.False(houses.GetSlotAlreadyBeenVisible("new"));
    }

    [Fact]
    public void Houses_and_rooms_are_unlocked_in_a_row()
    {
        Assert.Equal(("", ""), (houses.GetLastUnlockedHouse(), houses.GetLastUnlockedRoom()));
        // The repeated 1 is skipped: two houses, two events.
        houses.UnlockHouses(["1", "1", "2"]);
        houses.UnlockRoom("1_kitchen", "1");
        houses.UnlockRoom("2_hall", "2");
        houses.UnlockRoom("1_bath", "1");
        // Again: it counts itself and moves to the end.
        houses.UnlockRoom("1_kitchen", "1");
        // For rooms the first number counts unlocks over both houses, the second those within one:
        // 1_bath is third overall and second in house 1. The repeated kitchen gets 4 and 3 instead
        // of keeping 1 and 1.
        Assert.Equal(["1: 1", "2: 2", "1_kitchen: 1, 1", "2_hall: 2, 1", "1_bath: 3, 2", "1_kitchen: 4, 3"], unlocked);
        Assert.Equal(("2", "1_kitchen"), (houses.GetLastUnlockedHouse(), houses.GetLastUnlockedRoom()));
    }

    [Fact]
    public void A_finished_house_celebrates_once()
    {
        // Mastering includes the earlier steps: the house was not unlocked here, yet it then
        // counts as unlocked and its intro as seen.
        houses.SetHouseMastered("1");
        Assert.Equal((true, true, true), (houses.IsHouseUnlocked("1"), houses.WasHouseIntroComicSeen("1"), houses.ShouldShowMasteredCinematic("1")));
        houses.SetMasteredCinematicAsSeen("1");
        Assert.False(houses.ShouldShowMasteredCinematic("1"));
        // The houses share one counter, which is returned before it is raised: 9 gets 0, then 1
        // gets 1 and 2.
        Assert.Equal([0, 1, 2], new[] { houses.GetNextHouseNarrativeCounterAndSave("9"), houses.GetNextHouseNarrativeCounterAndSave("1"), houses.GetNextHouseNarrativeCounterAndSave("1") });
    }

    [Fact]
    public void A_decoration_is_owned_once_for_each_place()
    {
        // Place and thing together make the entry, so adding the pair twice leaves one, while the
        // same sofa in b is another.
        houses.AddDecorationInInventory("a", "sofa");
        houses.AddDecorationInInventory("a", "sofa");
        houses.AddDecorationInInventory("b", "sofa");
        Assert.Equal((1, true, false), (houses.GetSlotInventory("a").Count, houses.HasDecorationInInventory("b", "sofa"), houses.HasDecorationInInventory("b", "lamp")));
        // The table itself refuses a second row for the same pair, and tells it by false, not by
        // an exception.
        Assert.False(player.Database.InsertData(new InventoryDAO { SlotId = "a", DecorationId = "sofa" }));
    }
}
