using Lunvik.House;

namespace Lunvik.Economy;

/// <summary>How far a house is decorated. Places for gems count for themselves and aren't needed.</summary>
public sealed class HouseProgression(string houseId, int requiredSlots, int equippedSlots, int equippedVipSlots, bool isMastered)
{
    public string GetHouseId() => houseId;
    public bool GetHouseMastered() => isMastered;
    public int GetTotalEquippedSlots() => equippedSlots;
    public int GetTotalRequiredHouseSlots() => requiredSlots;

    /// <summary>From 0 to 1.</summary>
    public float GetHousePercentage() => (equippedSlots - equippedVipSlots) / (float)requiredSlots;

    public void IncreaseEquippedSlotsAmount(SlotModel slotModel)
    {
        equippedSlots++;
        if (slotModel.slotConfig.IsVip()) equippedVipSlots++;
        isMastered |= equippedSlots - equippedVipSlots >= requiredSlots;
    }
}
