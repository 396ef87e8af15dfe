using Game.Tests.House;
using ZKQuorl.Flow;

namespace Career;

/// <summary>Furnishes the houses in their order, by the rules of the house on the screen.</summary>
sealed class Decorator
{
    readonly Generator chance;
    readonly OpenGame session;
    readonly ZKMachinaMockImplementation screens = new();
    readonly ProgressionSystem progress = GameStatus.Instance.ProgressionSystem;
    BareHouse? open;
    int answered;

    public Decorator(Generator chance, OpenGame session)
    {
        (this.chance, this.session) = (chance, session);
        // Nobody looks: furniture needn't be built.
        foreach (var decoration in progress.DecorationCatalog.GetAllDecorations()) decoration.Config.Prefab = Template.At("Career/Furniture");
        Enter();
    }

    [Template("Career/Furniture")]
    static SceneObject Furniture() => new("Furniture");

    HouseConfig? House => HouseCatalog.Instance.GetHouses().FirstOrDefault(h => !h.IsLocked() && !h.IsHouseMastered());
    public bool HasFinished => House is null;

    void Enter()
    {
        open?.Dispose();
        open = House is { } house ? new(house.Id, screens, () => session.Pass(.02f)) : null;
    }

    /// <summary>False when there is nothing that the player can afford.</summary>
    public bool Decorate(Action<SlotConfig, DecorationConfig> buys)
    {
        if (open is { Rules.IsMastered: true }) Enter();
        if (open?.Rules.GetCurrentRoom() is not { } room) return false;
        var places = room.slotControllers.FindAll(static s => s.HasParentSlotEquipped());
        var empty = places.FindAll(static s => !s.HasEquippedDecoration());
        // Now and then something that stands there already is replaced.
        var place = empty.Count > 0 && chance.Value < .9f ? Any(empty) : Any(places);
        return Decorate(place, Any(place.GetDecorationStatus().FindAll(static d => !d.IsEquipped)).Model!.Config, buys);
    }

    public bool Decorate(string slot, string decoration)
    {
        var place = open!.Rules.roomControllers.SelectMany(static r => r.slotControllers).First(s => s.GetConfig().Id == slot);
        return Decorate(place, place.GetDecorationStatus().First(d => d.Model!.Config.DecorationId == decoration).Model!.Config, static (_, _) => { });
    }

    bool Decorate(SlotController place, DecorationConfig decoration, Action<SlotConfig, DecorationConfig> buys)
    {
        var (slot, houses) = (place.GetConfig(), progress.houseSystem);
        bool isNew = !houses.HasDecorationInInventory(slot.Id, decoration.DecorationId), isRedecoration = houses.GetSlotInventory(slot.Id).Count > 0;
        if (isNew)
        {
            if (!progress.DecorationPurchases.CanAfford(decoration, isRedecoration).Succeeded) return false;
            buys(slot, decoration);
            if (!progress.DecorationPurchases.TryBuy(decoration, slot.Id, isRedecoration).Succeeded) throw new InvalidOperationException("what could be afforded can't be bought");
        }
        place.SelectSlot();
        place.ApplyDecoration(decoration, isNew, null, null);
        place.CleanupSlot();
        WatchWhatFollows();
        OpenNextRoom();
        return true;
    }

    void OpenNextRoom()
    {
        var rooms = open!.Rules.roomControllers;
        if (!rooms.Exists(static r => r.IsAboutToOpen)) return;
        bool isOpen = false;
        rooms.ForEach(r => r.UpdateRoomVisualState(() => isOpen = true));
        session.Until(() => isOpen, "the next room");
    }

    void WatchWhatFollows()
    {
        for (; answered < screens.Triggers.Count; answered++)
            if (screens.Triggers[answered].Parameters is RoomRenovationScreenParams work)
            {
                work.SlotController.EquipDecoration(work.DecorationConfig);
                work.SlotController.ShowDecorationFeedback(isFirstTime: true, isRoomOrHouseMastered: false);
            }
            else if (screens.Triggers[answered].Parameters is DecorationFeedbackScreenParams praise) praise.FinishFeedbackAnimation();
    }

    T Any<T>(List<T> list) => list[chance.Range(0, list.Count)];
}
