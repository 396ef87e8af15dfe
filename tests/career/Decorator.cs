using Lunvik.Economy;

namespace Career;

/// <summary>Furnishes the houses in their order, and tells the game what a house on the screen would.</summary>
sealed class Decorator
{
    readonly Generator chance;
    readonly IEventManager events = GameServices.GetService<IEventManager>()!;
    readonly ProgressionSystem progress = GameStatus.Instance.ProgressionSystem;
    readonly IHouseSystem houses = GameStatus.Instance.ProgressionSystem.houseSystem;

    public Decorator(Generator chance)
    {
        this.chance = chance;
        Enter();
    }

    HouseConfig? House => HouseCatalog.Instance.GetHouses().FirstOrDefault(h => houses.IsHouseUnlocked(h.Id) && !houses.IsHouseMastered(h.Id));
    RoomConfig? Room => House?.Rooms.Find(r => !houses.IsRoomMastered(r.Id));
    public bool HasFinished => House is null;

    void Enter()
    {
        if (House is not { } house || Room is not { } room) return;
        bool isNew = !houses.IsRoomUnlocked(room.Id);
        if (isNew) houses.UnlockRoom(room.Id, house.Id);
        events.DispatchEvent(new EnterHouseEvent
        {
            HouseId = house.Id, CurrentRoomId = room.Id, CurrentRoomEquippedSlots = Decorated(room), CurrentRoomTotalSlots = room.SlotsAmount(false),
            IsLastRoomInHouse = room == house.Rooms[^1],
        });
        // The game may have ended between the last decoration and its celebration.
        FinishRoom(house, room);
    }

    int Decorated(RoomConfig room) => room.Slots.Count(s => !s.IsVip() && houses.HasDecorationInSlot(s.Id));

    /// <summary>False when there is nothing that the player can afford.</summary>
    public bool Decorate(Action<SlotConfig, DecorationConfig> buys)
    {
        if (House is not { } house || Room is not { } room) return false;
        var open = room.Slots.FindAll(s => room.Slots.Where(parent => parent.ChildrenSlots.Contains(s.Id)).All(parent => houses.HasDecorationInSlot(parent.Id)));
        var empty = open.FindAll(s => !houses.HasDecorationInSlot(s.Id));
        // Now and then something that stands there already is replaced.
        var slot = empty.Count > 0 && chance.Value < .9f ? Any(empty) : Any(open);
        var choice = progress.DecorationCatalog.GetDecorations(slot.Filter).FindAll(d => d.Config.DecorationId != houses.GetDecorationInSlot(slot.Id));
        var decoration = Any(choice).Config;
        if (!houses.HasDecorationInInventory(slot.Id, decoration.DecorationId))
        {
            bool isRedecoration = houses.GetSlotInventory(slot.Id).Count > 0;
            if (!progress.DecorationPurchases.CanAfford(decoration, isRedecoration).Succeeded) return false;
            buys(slot, decoration);
            if (!progress.DecorationPurchases.TryBuy(decoration, slot.Id, isRedecoration).Succeeded) throw new InvalidOperationException("what could be afforded can't be bought");
        }
        Place(house, room, slot, decoration);
        return true;
    }

    void Place(HouseConfig house, RoomConfig room, SlotConfig slot, DecorationConfig decoration)
    {
        bool isFirst = !houses.HasDecorationInSlot(slot.Id);
        if (isFirst) progress.GameProgression.UpdateHouseProgressionState(house.Id, new(slot));
        houses.SetSlotWasSeen(slot.Id, room.Id);
        houses.SetDecorationInSlot(slot.Id, decoration.DecorationId, room.Id);
        events.DispatchEvent(new DecorateSlotEvent { SlotId = slot.Id, DecorationId = decoration.Id, IsFirstTime = isFirst });
        if (!isFirst || slot.IsVip()) return;
        events.DispatchEvent(new MilestoneSlotEvent { RoomId = room.Id, EquippedSlotsCount = Decorated(room) });
        events.DispatchEvent(new FinishSlotFeedbackAnimationEvent());
        FinishRoom(house, room);
    }

    void FinishRoom(HouseConfig house, RoomConfig room)
    {
        if (Decorated(room) < room.SlotsAmount(false)) return;
        if (room == house.Rooms[^1])
        {
            houses.SetHouseMastered(house.Id);
            progress.GameProgression.UnlockNextHouse(house.Id);
        }
        houses.SetRoomMastered(room.Id);
        Enter();
    }

    T Any<T>(List<T> list) => list[chance.Range(0, list.Count)];
}
