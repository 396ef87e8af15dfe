/*
 * Lets callers store and ask the progress of houses, rooms and slots by their string ids, together
 * with the decorations a slot shows and owns. ProgressionSystem holds one and sends its last
 * unlocked house and room, with their orders, to analytics. Room presentations and room
 * conclusions come as pairs of calls, one to begin and one to end.
 */
namespace Lunvik.Persistence;

/// <summary>Remembers how far each house, room and slot is. What isn't known answers false, 0 or nothing.</summary>
public interface IHouseSystem
{
    int GetSlotGlobalUnlockOrder(string slotId, string roomId);
    void SetSlotHasAlreadyBeenVisible(string slotId, string roomId);
    bool GetSlotAlreadyBeenVisible(string slotId);
    /// <summary>Answers which slot it was, counted in the order of their first decoration.</summary>
    int SetDecorationInSlot(string slotId, string decorationId, string roomId);
    int GetDecorationSlotCount(string slotId);
    bool HasDecorationInSlot(string slotId);
    int GetSlotWasSeenCount(string slotId);
    bool GetSlotWasSeen(string slotId);
    void SetSlotWasSeen(string slotId, string roomId);
    void SetHouseMastered(string houseId);
    string? GetDecorationInSlot(string slotId);
    /// <summary>
    /// The values may be null, so test the value and not only the key to learn whether a slot holds
    /// a decoration.
    /// </summary>
    Dictionary<string, string?> GetDecorationInSlots(IEnumerable<string> slotIds);
    bool IsHouseMastered(string houseId);
    int GetHouseUnlockOrder(string houseId);
    void AddDecorationInInventory(string slotId, string decorationId);
    List<SlotDAO> GetAllSlotDAOs();
    List<InventoryDAO> GetSlotInventory(string slotId);
    bool HasDecorationInInventory(string slotId, string decorationId);
    void UnlockHouse(string houseId);
    void UnlockHouses(IEnumerable<string> houseIds);
    bool IsHouseUnlocked(string houseId);
    /// <summary>
    /// ProgressionSystem passes the answer straight on to GetHouseUnlockOrder and to the completion
    /// of the house, and the type promises a string, so null doesn't fit here even for a player
    /// without a house.
    /// </summary>
    string GetLastUnlockedHouse();
    string GetLastUnlockedRoom();
    bool IsRoomPresented(string roomId);
    bool HasPresentedARoom();
    void StartPresentingRoom(string roomId);
    void CompleteRoomPresentation(string roomId);
    List<RoomDAO> GetIncompleteRoomPresentations();
    bool ShouldShowMasteredCinematic(string houseId);
    void SetMasteredCinematicAsSeen(string houseId);
    bool UnlockRoom(string roomId, string houseId);
    void UnlockRooms(IEnumerable<string> roomIds);
    bool IsRoomUnlocked(string roomId);
    void StartRoomConclusionAnimation(string roomId);
    void FinishRoomConclusionAnimation(string roomId);
    bool IsRoomConclusionShown(string roomId);
    int GetRoomUnlockOrder(string roomId);
    int GetRoomLocalUnlockOrder(string roomId);
    void SetRoomMastered(string roomId);
    bool IsRoomMastered(string roomId);
    void SetHouseIntroComicSeen(string houseId);
    bool WasHouseIntroComicSeen(string houseId);
    void SetHouseNarrativeCounter(string houseId, int value);
    int GetHouseNarrativeCounter(string houseId);
    /// <summary>
    /// Unlike GetHouseNarrativeCounter this also saves, so asking twice isn't the same as asking
    /// once.
    /// </summary>
    int GetNextHouseNarrativeCounterAndSave(string houseId);
}
