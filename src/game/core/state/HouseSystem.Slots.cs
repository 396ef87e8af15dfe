/*
 * Stores what happened in each slot: whether it showed itself, was seen or was decorated, and
 * which decorations it has in its inventory. Changes start from GetExistingSlotDaoOrCreateNew,
 * whose result is kept only once it goes to InsertData. The orders come from counting rows, so
 * they are worked out before the row is stored. SetSlotWasSeen and SetDecorationInSlot both make
 * sure, through CountAsUnlocked, that the slot has an order above 0.
 */
namespace Lunvik.Persistence;

public sealed partial class HouseSystem
{
    // A slot that only showed itself may still have the order 0, and isn't counted before the player chooses it.
    public int GetUnlockedSlotCount() => database.GetSlotTable().Count(s => s.GlobalUnlockOrder > 0);
    public int GetDecoratedSlotCount() => database.GetSlotTable().Count(s => !string.IsNullOrEmpty(s.DecorationId));

    public List<SlotDAO> GetAllSlotDAOs() => database.GetAllSlotDaos();
    public bool GetSlotAlreadyBeenVisible(string slotId) => database.GetSlotDao(slotId) is { GlobalUnlockOrder: >= 0 };
    public int GetSlotGlobalUnlockOrder(string slotId, string roomId) => GetExistingSlotDaoOrCreateNew(slotId, roomId).GlobalUnlockOrder;
    public int GetSlotWasSeenCount(string slotId) => database.GetSlotDao(slotId)?.WasSeenCount ?? 0;
    public bool GetSlotWasSeen(string slotId) => GetSlotWasSeenCount(slotId) > 0;

    public void SetSlotHasAlreadyBeenVisible(string slotId, string roomId)
    {
        var slot = GetExistingSlotDaoOrCreateNew(slotId, roomId);
        // With no slot counted yet this is 0. That is enough for GetSlotAlreadyBeenVisible, which
        // accepts 0 and above, but not for GetUnlockedSlotCount.
        slot.GlobalUnlockOrder = GetUnlockedSlotCount();
        database.InsertData(slot);
    }

    public void SetSlotWasSeen(string slotId, string roomId)
    {
        var slot = GetExistingSlotDaoOrCreateNew(slotId, roomId);
        CountAsUnlocked(slot);
        slot.WasSeen = true;
        slot.WasSeenCount++;
        database.InsertData(slot);
    }

    public int SetDecorationInSlot(string slotId, string decorationId, string roomId)
    {
        var slot = GetExistingSlotDaoOrCreateNew(slotId, roomId);
        CountAsUnlocked(slot);
        // Counted before this slot has its decoration, so that it doesn't count itself: with two
        // decorated slots it becomes 3. A later decoration keeps the 3 and only raises
        // DecorationCount.
        if (slot.GlobalDecoratedOrder == 0) slot.GlobalDecoratedOrder = GetDecoratedSlotCount() + 1;
        slot.DecorationId = decorationId;
        slot.DecorationCount++;
        database.InsertData(slot);
        return slot.GlobalDecoratedOrder;
    }

    public int GetDecorationSlotCount(string slotId) => database.GetSlotDao(slotId)?.DecorationCount ?? 0;
    public bool HasDecorationInSlot(string slotId) => GetDecorationInSlot(slotId) is not null;
    public string? GetDecorationInSlot(string slotId) => database.GetSlotDao(slotId)?.DecorationId;

    public Dictionary<string, string?> GetDecorationInSlots(IEnumerable<string> slotIds)
    {
        var wanted = slotIds.ToHashSet();
        // A slot without a row is missing from the answer, while one without a decoration is there
        // with null. ToDictionary throws if two rows have the same SlotId.
        return database.GetSlotTable().Where(s => wanted.Contains(s.SlotId)).ToDictionary(s => s.SlotId, s => s.DecorationId);
    }

    public List<InventoryDAO> GetSlotInventory(string slotId) => database.GetSlotInventory(slotId);
    public bool HasDecorationInInventory(string slotId, string decorationId) => database.GetDecorationInventoryDao(slotId, decorationId) is not null;

    public void AddDecorationInInventory(string slotId, string decorationId)
    {
        // A pair of slot and decoration is entered once, however often it is added.
        if (!HasDecorationInInventory(slotId, decorationId)) database.InsertData(new InventoryDAO { SlotId = slotId, DecorationId = decorationId });
    }

    void CountAsUnlocked(SlotDAO slot)
    {
        // Changes only an order of 0. If two other slots are counted, this one gets 3; a slot that
        // already has an order keeps it.
        if (slot.GlobalUnlockOrder == 0) slot.GlobalUnlockOrder = GetUnlockedSlotCount() + 1;
    }

    SlotDAO GetExistingSlotDaoOrCreateNew(string slotId, string roomId)
    {
        // An unknown slot starts with the present count as its order: 0 if none is unlocked, 3 if
        // three are.
        var slot = database.GetSlotDao(slotId) ?? new() { SlotId = slotId, GlobalUnlockOrder = GetUnlockedSlotCount() };
        // The room comes from the caller each time, and replaces the stored one if the slot is
        // then inserted.
        slot.RoomId = roomId;
        return slot;
    }
}
