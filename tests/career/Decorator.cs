/*
 * Furnishes houses for the made-up player, one piece a call, through the house's own controllers.
 * The random Decorate picks among what can be paid for in the current room; the shared private one
 * pays if the piece is new, applies it, answers the screens that the house asked for and waits for
 * a next room to open. Those screens are read from the triggers of a mock, shared by all houses.
 */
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
    /// <summary>
    /// How many of the triggers have been dealt with. It runs on from house to house, as the list
    /// of screens does.
    /// </summary>
    int answered;

    public Decorator(Generator chance, OpenGame session)
    {
        (this.chance, this.session) = (chance, session);
        // Nobody looks: furniture needn't be built.
        foreach (var decoration in progress.DecorationCatalog.GetAllDecorations()) decoration.Config.Prefab = Template.At("Career/Furniture");
        // Has to follow the loop above, so that the first house already finds the empty furniture.
        Enter();
    }

    [Template("Career/Furniture")]
    static SceneObject Furniture() => new("Furniture");

    /// <summary>
    /// The first in the catalogue's order that is neither locked nor mastered. It is also null when
    /// only locked houses are left.
    /// </summary>
    HouseConfig? House => HouseCatalog.Instance.GetHouses().FirstOrDefault(h => !h.IsLocked() && !h.IsHouseMastered());
    public bool HasFinished => House is null;

    void Enter()
    {
        open?.Dispose();
        open = House is { } house ? new(house.Id, screens, () => session.Pass(.02f)) : null;
    }

    /// <summary>False when all that is left is too dear.</summary>
    public bool Decorate(Action<SlotConfig, DecorationConfig> buys)
    {
        // A mastered house stays open until the next call. Enter may then find no other, which
        // leaves open null and gives false below.
        if (open is { Rules.IsMastered: true }) Enter();
        if (open?.Rules.GetCurrentRoom() is not { } room) return false;
        var places = room.slotControllers.FindAll(static s => s.HasParentSlotEquipped());
        var empty = places.FindAll(static s => !s.HasEquippedDecoration());
        // Now and then something that stands there already is replaced.
        var wanted = empty.Count > 0 && chance.Value < .9f ? empty : places;
        var choices = wanted.SelectMany(place => place.GetDecorationStatus().Where(d => !d.IsEquipped && CanPay(place, d.Model!.Config)).Select(d => (Place: place, d.Model!.Config))).ToList();
        if (choices is []) return false;
        // Each place is as likely as the others, however much there is for it.
        var (chosen, decoration) = Any([.. Any([.. choices.GroupBy(static c => c.Place)])]);
        return Decorate(chosen, decoration, buys);
    }

    /// <summary>
    /// What is owned already costs nothing; only a new piece is checked against the purse.
    /// </summary>
    bool CanPay(SlotController place, DecorationConfig decoration) => IsOwned(place, decoration) || progress.DecorationPurchases.CanAfford(decoration, IsRedecoration(place)).Succeeded;
    bool IsOwned(SlotController place, DecorationConfig decoration) => progress.houseSystem.HasDecorationInInventory(place.GetConfig().Id, decoration.DecorationId);
    /// <summary>
    /// Goes by what is owned for the place, not by what stands there now.
    /// </summary>
    bool IsRedecoration(SlotController place) => progress.houseSystem.GetSlotInventory(place.GetConfig().Id).Count > 0;

    public bool Decorate(string slot, string decoration)
    {
        var place = open!.Rules.roomControllers.SelectMany(static r => r.slotControllers).First(s => s.GetConfig().Id == slot);
        return Decorate(place, place.GetDecorationStatus().First(d => d.Model!.Config.DecorationId == decoration).Model!.Config, static (_, _) => { });
    }

    bool Decorate(SlotController place, DecorationConfig decoration, Action<SlotConfig, DecorationConfig> buys)
    {
        if (!CanPay(place, decoration)) return false;
        // Asked before the purchase, because afterwards the piece would count as owned.
        bool isNew = !IsOwned(place, decoration);
        if (isNew)
        {
            // Told before the money moves, so that the caller can note what the movement is for.
            buys(place.GetConfig(), decoration);
            if (!progress.DecorationPurchases.TryBuy(decoration, place.GetConfig().Id, IsRedecoration(place)).Succeeded) throw new InvalidOperationException("what could be afforded can't be bought");
        }
        place.SelectSlot();
        place.ApplyDecoration(decoration, isNew, null, null);
        place.CleanupSlot();
        // Answering a renovation screen equips the piece, so this comes before the look at the
        // next room.
        WatchWhatFollows();
        OpenNextRoom();
        return true;
    }

    void OpenNextRoom()
    {
        var rooms = open!.Rules.roomControllers;
        // Without a room about to open there may be no callback, and the wait below would have
        // nothing to end it.
        if (!rooms.Exists(static r => r.IsAboutToOpen)) return;
        bool isOpen = false;
        rooms.ForEach(r => r.UpdateRoomVisualState(() => isOpen = true));
        session.Until(() => isOpen, "the next room");
    }

    void WatchWhatFollows()
    {
        // The count is read anew each time round, so a trigger added by an answer is dealt with in
        // the same call.
        for (; answered < screens.Triggers.Count; answered++)
            if (screens.Triggers[answered].Parameters is RoomRenovationScreenParams work)
            {
                work.SlotController.EquipDecoration(work.DecorationConfig);
                work.SlotController.ShowDecorationFeedback(isFirstTime: true, isRoomOrHouseMastered: false);
            }
            else if (screens.Triggers[answered].Parameters is DecorationFeedbackScreenParams praise) praise.FinishFeedbackAnimation();
    }

    /// <summary>
    /// The list must not be empty: Decorate returns before this when there are no choices, and a
    /// group holds at least one.
    /// </summary>
    T Any<T>(List<T> list) => list[chance.Range(0, list.Count)];
}
