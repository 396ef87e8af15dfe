using Lunvik.House;

namespace Lunvik.Economy;

/// <summary>How far a house is decorated. Places for gems count for themselves and aren't needed.</summary>
public sealed class HouseProgression(string houseId, int totalSlots, int equippedSlotsAmount, int equippedVipSlotsAmount, bool isMastered)
{
    public readonly int totalSlots = totalSlots;

    public int equippedSlotsAmount { get; private set; } = equippedSlotsAmount;
    public int equippedVipSlotsAmount { get; private set; } = equippedVipSlotsAmount;

    public string GetHouseId() => houseId;
    public bool GetHouseMastered() => isMastered;
    public int GetTotalEquippedSlots() => equippedSlotsAmount;
    public int GetTotalRequiredHouseSlots() => totalSlots;

    /// <summary>From 0 to 1.</summary>
    public float GetHousePercentage() => (equippedSlotsAmount - equippedVipSlotsAmount) / (float)totalSlots;

    public void IncreaseEquippedSlotsAmount(SlotModel slotModel)
    {
        equippedSlotsAmount++;
        if (slotModel.slotConfig.IsVip()) equippedVipSlotsAmount++;
        isMastered |= equippedSlotsAmount - equippedVipSlotsAmount >= totalSlots;
    }
}
