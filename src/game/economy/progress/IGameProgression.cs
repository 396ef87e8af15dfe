using Lunvik.House;

namespace Lunvik.Economy;

/// <summary>Which houses the player has come to, and how far each is decorated.</summary>
public interface IGameProgression
{
    HouseProgression? GetHouseProgression(string houseId);
    /// <summary>A place of the house that was empty is decorated.</summary>
    void UpdateHouseProgressionState(string houseId, SlotModel slotModel);
    bool HasNextHouse(string houseId);
    void UnlockNextHouse(string houseId);
    /// <summary>Null after the last; the first house follows an unknown one.</summary>
    string? GetNextHouseId(string houseId);
    bool IsHouseEnabled(string houseId);
    int GetTotalSumOfEquippedSlots();
}
