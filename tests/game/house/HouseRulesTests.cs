using Lunvik.Core;
using Lunvik.House;
using Lunvik.Persistence;
using ZKQuorl;
using ZKQuorl.Flow;

namespace Game.Tests.House;

/// <summary>From an empty first house to a finished one, by the rules that the game has for it.</summary>
public sealed class HouseRulesTests : IDisposable
{
    readonly Player player = new();
    readonly ZKMachinaMockImplementation screens = new();
    readonly List<string> told = [];
    BareHouse house = null!;

    public HouseRulesTests() => Begin();

    public void Dispose() => player.Dispose();

    void Begin()
    {
        player.LoadGame();
        Hear<EnterHouseEvent>(static e => $"enter {e.CurrentRoomId} {e.CurrentRoomEquippedSlots}/{e.CurrentRoomTotalSlots}");
        Hear<DecorateSlotEvent>(static e => $"{(e.IsFirstTime ? "first" : "again")} {e.SlotId}");
        Hear<MasteredRoomEvent>(static e => $"done {e.RoomId}");
        Hear<FinishSlotFeedbackAnimationEvent>(static _ => "praised");
        house = new("1", screens, () => player.World.Frame(.02f));
    }

    void Hear<T>(Func<T, string> words) where T : ZKEvent => player.Events.AddEventListener<T>(e => told.Add(words(e!)));

    string Told()
    {
        string all = string.Join(", ", told);
        told.Clear();
        return all;
    }

    static IHouseSystem Store => GameStatus.Instance.ProgressionSystem.houseSystem;

    RoomController Room(string id) => house.Rules.roomControllers.Find(r => r.RoomId == id)!;
    SlotController Slot(string id) => house.Rules.roomControllers.SelectMany(r => r.slotControllers).First(s => s.GetConfig().Id == id);

    string Pins(string room) => string.Join(' ', Room(room).slotControllers.Where(s => s.SlotView.SlotButton.Object.Active).Select(s => s.SlotView.Object.Name));

    static DecorationConfig Choice(SlotController slot, int which = 0) => GameStatus.Instance.ProgressionSystem.DecorationCatalog.GetDecorations(slot.GetConfig().Filter)[which].Config;

    /// <summary>As the player does it, with all screens that follow.</summary>
    void Decorate(string slot, int which = 0)
    {
        int before = screens.Triggers.Count;
        var place = Slot(slot);
        place.SelectSlot();
        place.ApplyDecoration(Choice(place, which), true, null, null);
        place.CleanupSlot();
        for (int i = before; i < screens.Triggers.Count; i++)
            switch (screens.Triggers[i].Parameters)
            {
                case RoomRenovationScreenParams work:
                    work.SlotController.EquipDecoration(work.DecorationConfig);
                    work.SlotController.ShowDecorationFeedback(true, false);
                    break;
                case DecorationFeedbackScreenParams praise: praise.FinishFeedbackAnimation(); break;
            }
        house.Rules.EnterEditMode();
    }

    [Fact]
    public void Places_open_one_after_the_other_and_the_last_one_opens_the_next_room()
    {
        Assert.Equal("enter 1_livingroom 0/5", Told());
        Assert.Equal("sofa", Pins("1_livingroom"));
        Assert.True(Room("1_bedroom").IsLocked && !Room("1_livingroom").IsLocked);

        Decorate("1_livingroom_sofa");
        Assert.Equal("first 1_livingroom_sofa, praised", Told());
        Assert.Equal("floor", Pins("1_livingroom"));
        Decorate("1_livingroom_floor");
        Assert.Equal("floor lowtable floorlamp", Pins("1_livingroom"));
        Assert.Equal([true, false, false], Room("1_livingroom").slotControllers.Skip(1).Take(3).Select(static s => s.SlotView.SlotButton.Motion.IsQuiet));
        // A second choice isn't praised, and nothing new opens.
        Told();
        Decorate("1_livingroom_sofa", 1);
        Assert.Equal("again 1_livingroom_sofa", Told());
        Assert.Equal(Choice(Slot("1_livingroom_sofa"), 1).DecorationId, Store.GetDecorationInSlot("1_livingroom_sofa"));

        Decorate("1_livingroom_lowtable");
        Decorate("1_livingroom_floorlamp");
        Assert.False(Store.IsRoomUnlocked("1_bedroom"));
        Told();
        Decorate("1_livingroom_wallpaper");
        Assert.Equal("first 1_livingroom_wallpaper, done 1_livingroom, praised", Told());
        Assert.True(Store.IsRoomMastered("1_livingroom") && Store.IsRoomUnlocked("1_bedroom") && !Room("1_bedroom").IsLocked);
        // Its door opens before the player's eyes, and only then are there pins.
        Assert.Equal("", Pins("1_bedroom"));

        house.Dispose();
        told.Clear();
        house = new("1", screens, () => player.World.Frame(.02f));
        Assert.Equal("enter 1_bedroom 0/6", Told());
        Assert.Equal("bed treasure", Pins("1_bedroom"));
        Assert.Equal(Choice(Slot("1_livingroom_sofa"), 1), Slot("1_livingroom_sofa").EquippedDecoration);
    }

    [Fact]
    public void The_house_is_finished_without_what_costs_gems()
    {
        foreach (var room in house.Rules.roomControllers)
            foreach (var slot in room.slotControllers)
                if (!slot.IsVip()) Decorate(slot.GetConfig().Id);
        Assert.True(house.Rules.IsMastered && Store.IsHouseMastered("1") && Store.IsHouseUnlocked("2"));
        Assert.Equal("1_kitchen", house.Rules.CurrentRoomConfig!.Id);
    }

    [Fact]
    public void One_place_is_chosen_at_a_time()
    {
        SlotController sofa = Slot("1_livingroom_sofa"), floor = Slot("1_livingroom_floor");
        sofa.SelectSlot();
        floor.SelectSlot();
        Assert.Equal((false, true, 1, 1), (sofa.IsSelected(), floor.IsSelected(), sofa.WasSeenCount, Store.GetSlotWasSeenCount("1_livingroom_floor")));
        floor.CleanupSlot();
        Assert.Null(SlotController.SelectedSlot);
    }
}
