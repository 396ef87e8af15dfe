/*
 * Remembers the progress of houses, and declares what can be asked and changed for houses, rooms
 * and slots. Nothing is cached here: questions go to the database each time, and changes take a
 * row, alter it and hand it to InsertData. A row in the house table means that the house is
 * unlocked, and its order comes from the number of rows. Newly unlocked houses and unlocked rooms
 * are also announced through the event manager, after their rows were handed to the database.
 */
namespace Lunvik.Persistence;

/// <summary>Remembers how far each house, room and slot is. What isn't known answers false, 0 or nothing.</summary>
public interface IHouseSystem
{
    void UnlockHouse(string houseId);
    void UnlockHouses(IEnumerable<string> houseIds);
    bool IsHouseUnlocked(string houseId);
    string GetLastUnlockedHouse();
    int GetHouseUnlockOrder(string houseId);
    void SetHouseMastered(string houseId);
    bool IsHouseMastered(string houseId);
    /// <summary>
    /// True from the moment the house is mastered until SetMasteredCinematicAsSeen is called for
    /// it.
    /// </summary>
    bool ShouldShowMasteredCinematic(string houseId);
    void SetMasteredCinematicAsSeen(string houseId);
    void SetHouseIntroComicSeen(string houseId);
    bool WasHouseIntroComicSeen(string houseId);
    void SetHouseNarrativeCounter(string houseId, int value);
    int GetHouseNarrativeCounter(string houseId);
    /// <summary>
    /// Adds one, saves and answers the new value: the first call for an unlocked house whose
    /// counter is 0 gives 1.
    /// </summary>
    int GetNextHouseNarrativeCounterAndSave(string houseId);

    /// <summary>
    /// Answers true for a known room as well, so the result doesn't tell whether the room was new.
    /// </summary>
    bool UnlockRoom(string roomId, string houseId);
    /// <summary>
    /// Unlike UnlockRoom, leaves rooms that are already unlocked where they are in the order.
    /// </summary>
    void UnlockRooms(IEnumerable<string> roomIds);
    bool IsRoomUnlocked(string roomId);
    string GetLastUnlockedRoom();
    int GetRoomUnlockOrder(string roomId);
    int GetRoomLocalUnlockOrder(string roomId);
    void StartPresentingRoom(string roomId);
    void CompleteRoomPresentation(string roomId);
    bool IsRoomPresented(string roomId);
    bool HasPresentedARoom();
    List<RoomDAO> GetIncompleteRoomPresentations();
    void SetRoomMastered(string roomId);
    bool IsRoomMastered(string roomId);
    void StartRoomConclusionAnimation(string roomId);
    void FinishRoomConclusionAnimation(string roomId);
    bool IsRoomConclusionShown(string roomId);

    void SetSlotHasAlreadyBeenVisible(string slotId, string roomId);
    bool GetSlotAlreadyBeenVisible(string slotId);
    /// <summary>
    /// A slot that isn't stored answers with the number of unlocked slots instead of 0. Asking
    /// saves nothing.
    /// </summary>
    int GetSlotGlobalUnlockOrder(string slotId, string roomId);
    void SetSlotWasSeen(string slotId, string roomId);
    bool GetSlotWasSeen(string slotId);
    int GetSlotWasSeenCount(string slotId);
    List<SlotDAO> GetAllSlotDAOs();

    /// <summary>Answers which slot it was, counted in the order of their first decoration.</summary>
    int SetDecorationInSlot(string slotId, string decorationId, string roomId);
    bool HasDecorationInSlot(string slotId);
    string? GetDecorationInSlot(string slotId);
    Dictionary<string, string?> GetDecorationInSlots(IEnumerable<string> slotIds);
    /// <summary>
    /// Counts how often a decoration was set in the slot, the same one again included.
    /// </summary>
    int GetDecorationSlotCount(string slotId);
    void AddDecorationInInventory(string slotId, string decorationId);
    bool HasDecorationInInventory(string slotId, string decorationId);
    List<InventoryDAO> GetSlotInventory(string slotId);
}

/// <summary>Houses and what was shown of them.</summary>
public sealed partial class HouseSystem(IGameDatabase database, IEventManager eventManager) : IHouseSystem
{
    public int GetUnlockedHouseCount() => database.GetHouseTable().Count;

    public void UnlockHouse(string houseId)
    {
        // A known house keeps its order and isn't announced again, so the same list can be
        // unlocked repeatedly.
        if (IsHouseUnlocked(houseId)) return;
        // The new house isn't in the table yet, hence the one on top: after two houses it gets 3.
        var house = new HouseDAO { HouseId = houseId, HasShownIntroComic = false, GlobalUnlockOrder = GetUnlockedHouseCount() + 1 };
        database.InsertData(house);
        // Sent after the insert, so that a listener who asks the house system can find the house
        // there.
        eventManager.DispatchEvent(new PersistedUnlockHouseEvent { HouseId = houseId, GlobalUnlockOrder = house.GlobalUnlockOrder });
    }

    public void UnlockHouses(IEnumerable<string> houseIds)
    {
        foreach (string house in houseIds) UnlockHouse(house);
    }

    public bool IsHouseUnlocked(string houseId) => database.GetHouseDao(houseId) is not null;
    public bool IsHouseMastered(string houseId) => database.GetHouseDao(houseId) is { IsMastered: true };
    public int GetHouseUnlockOrder(string houseId) => database.GetHouseDao(houseId)?.GlobalUnlockOrder ?? 0;
    /// <summary>
    /// The highest order wins, and the name is empty while no house is unlocked.
    /// </summary>
    public string GetLastUnlockedHouse() => database.GetHouseTable().OrderBy(h => h.GlobalUnlockOrder).LastOrDefault()?.HouseId ?? "";

    public void SetHouseMastered(string houseId)
    {
        // A house without a row gets one here, and so counts as unlocked from then on, without the
        // event that UnlockHouse sends.
        var house = HouseOrNew(houseId);
        house.IsMastered = true;
        // A finished house needs no introduction.
        house.HasShownIntroComic = true;
        database.InsertData(house);
    }

    public bool ShouldShowMasteredCinematic(string houseId) => database.GetHouseDao(houseId) is { IsMastered: true, HasShownMasteredCinematic: false };

    public void SetMasteredCinematicAsSeen(string houseId)
    {
        // An unknown house is left alone; it can't be waiting for the cinematic, which needs a
        // mastered row.
        if (database.GetHouseDao(houseId) is not { } house) return;
        house.HasShownMasteredCinematic = true;
        database.InsertData(house);
    }

    public void SetHouseIntroComicSeen(string houseId)
    {
        var house = HouseOrNew(houseId);
        house.HasShownIntroComic = true;
        database.InsertData(house);
    }

    public bool WasHouseIntroComicSeen(string houseId) => database.GetHouseDao(houseId) is { HasShownIntroComic: true };

    public int GetHouseNarrativeCounter(string houseId) => database.GetHouseDao(houseId)?.NarrativeCounter ?? 0;

    public void SetHouseNarrativeCounter(string houseId, int value)
    {
        // Doesn't make a row, because that would unlock the house. The value is dropped instead.
        if (database.GetHouseDao(houseId) is not { } house) return;
        house.NarrativeCounter = value;
        database.InsertData(house);
    }

    public int GetNextHouseNarrativeCounterAndSave(string houseId)
    {
        // Without this check an unknown house would answer 1 at each call, though
        // SetHouseNarrativeCounter had saved nothing. So 0 means that the house isn't unlocked.
        if (!IsHouseUnlocked(houseId)) return 0;
        int next = GetHouseNarrativeCounter(houseId) + 1;
        SetHouseNarrativeCounter(houseId, next);
        return next;
    }

    /// <summary>
    /// A new row is only in memory until the caller inserts it.
    /// </summary>
    HouseDAO HouseOrNew(string houseId) => database.GetHouseDao(houseId) ?? new() { HouseId = houseId };
}
