/*
 * Stores the progress of rooms, one row for each, through the database given to the constructor. A
 * room goes from unlocked through its presentation to its conclusion, and can be marked as
 * mastered. The methods that change something fetch the row, or make one, set its marks and hand
 * it to InsertData, while the questions read the table anew. Only UnlockRoom sets the unlock
 * orders and dispatches an event.
 */
namespace Lunvik.Persistence;

public sealed partial class HouseSystem
{
    public int GetUnlockedRoomCount() => database.GetRoomTable().Count;
    public int GetUnlockedRoomCount(string houseId) => database.GetRoomTable().With(nameof(RoomDAO.HouseId), houseId).Count;

    /// <summary>A room that is unlocked again counts itself, and so moves to the end.</summary>
    public bool UnlockRoom(string roomId, string houseId)
    {
        var room = GetExistingRoomDaoOrCreateNew(roomId, houseId);
        // Both orders are counted before the row is stored. With three rooms in the table, one of
        // them in this house, a new room gets 4 here and 2 within the house.
        room.GlobalUnlockOrder = GetUnlockedRoomCount() + 1;
        room.LocalUnlockOrder = GetUnlockedRoomCount(houseId) + 1;
        database.InsertData(room);
        eventManager.DispatchEvent(new PersistedUnlockRoomEvent
        {
            RoomId = roomId,
            GlobalUnlockOrder = room.GlobalUnlockOrder,
            LocalUnlockOrder = room.LocalUnlockOrder,
        });
        return true;
    }

    public void UnlockRooms(IEnumerable<string> roomIds)
    {
        // UnlockRoom would move a known room to the end, so it is called only for rooms without a
        // row. A room named twice is unlocked once.
        foreach (string room in roomIds)
            if (!IsRoomUnlocked(room)) UnlockRoom(room, "");
    }

    /// <summary>
    /// Having a row is what counts as unlocked. Saving a presentation or conclusion for an unknown
    /// room therefore unlocks it too, without the event.
    /// </summary>
    public bool IsRoomUnlocked(string roomId) => database.GetRoomDao(roomId) is not null;
    public bool IsRoomMastered(string roomId) => database.GetRoomDao(roomId) is { IsMastered: true };
    public bool IsRoomPresented(string roomId) => database.GetRoomDao(roomId) is { PresentationShown: true };
    public bool IsRoomConclusionShown(string roomId) => database.GetRoomDao(roomId) is { ConclusionShown: true };
    public int GetRoomUnlockOrder(string roomId) => database.GetRoomDao(roomId)?.GlobalUnlockOrder ?? 0;
    public int GetRoomLocalUnlockOrder(string roomId) => database.GetRoomDao(roomId)?.LocalUnlockOrder ?? 0;
    public string GetLastUnlockedRoom() => database.GetRoomTable().OrderBy(r => r.GlobalUnlockOrder).LastOrDefault()?.RoomId ?? "";

    public bool HasPresentedARoom() => database.GetRoomTable().Any(r => r.PresentationShown);
    /// <summary>
    /// Finds rooms whose presentation was begun but not completed, as when the game ended between
    /// the two calls.
    /// </summary>
    public List<RoomDAO> GetIncompleteRoomPresentations() =>
        [.. database.GetRoomTable().Where(r => r is { PresentationStarted: true, PresentationShown: false })];

    public void StartPresentingRoom(string roomId) => SavePresentation(roomId, shown: false);
    public void CompleteRoomPresentation(string roomId) => SavePresentation(roomId, shown: true);

    void SavePresentation(string roomId, bool shown)
    {
        var room = GetExistingRoomDaoOrCreateNew(roomId);
        room.PresentationStarted = true;
        // Starting again takes back an earlier completion, so the room is incomplete until
        // CompleteRoomPresentation is called.
        room.PresentationShown = shown;
        database.InsertData(room);
    }

    public void StartRoomConclusionAnimation(string roomId)
    {
        var room = GetExistingRoomDaoOrCreateNew(roomId);
        // Counts the presentation as done, which keeps the room out of
        // GetIncompleteRoomPresentations. ConclusionShown stays false until
        // FinishRoomConclusionAnimation.
        room.PresentationStarted = room.PresentationShown = true;
        room.ConclusionShown = false;
        database.InsertData(room);
    }

    public void FinishRoomConclusionAnimation(string roomId)
    {
        // Only a room without a row gets the presentation marks here; a known one keeps its own.
        var room = database.GetRoomDao(roomId) ?? new() { RoomId = roomId, PresentationStarted = true, PresentationShown = true };
        room.ConclusionShown = true;
        database.InsertData(room);
    }

    public void SetRoomMastered(string roomId)
    {
        // An unknown room is passed over, since storing a row would unlock it.
        if (database.GetRoomDao(roomId) is not { } room) return;
        room.IsMastered = true;
        database.InsertData(room);
    }

    RoomDAO GetExistingRoomDaoOrCreateNew(string roomId, string houseId = "")
    {
        var room = database.GetRoomDao(roomId) ?? new() { RoomId = roomId };
        // A call that names no house, such as one for a presentation, leaves the stored house as
        // it is.
        if (houseId != "") room.HouseId = houseId;
        return room;
    }
}
