/*
 * Keeps a running count of decorated places for each house and opens houses in a fixed order. Init
 * must come first: it supplies both house services, counts the catalogued houses and catches up on
 * unlocks. Afterwards UpdateHouseProgressionState moves the counts on, without reading them again
 * from the house system. Unlocking goes through GetNextHouseId and IsHouseEnabled to the house
 * system.
 */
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

public sealed class GameProgression : IGameProgression, IDisposable
{
    readonly Dictionary<string, HouseProgression> progressions = [];
    readonly List<string> unlockOrder = Resources.Load<HouseUnlockOrderConfig>("HouseOrderConfig")?.houseUnlockOrder ?? [];
    /// <summary>
    /// Looked up once, when this object is made; a dispatcher registered later isn't seen.
    /// </summary>
    readonly IFeatureToggleDispatcher? featureFlagDispatcher = GameServices.GetService<IFeatureToggleDispatcher>();
    IHouseSystem houseSystem = null!;
    IHouseCatalog houseCatalog = null!;

    public void Init(IHouseSystem hs, IHouseCatalog hc)
    {
        (houseSystem, houseCatalog) = (hs, hc);
        foreach (var house in hc.GetHouses()) progressions[house.Id] = Count(house);
        if (unlockOrder is not []) hs.UnlockHouse(unlockOrder[0]);
        // A house that was disabled when the one before it was mastered is unlocked here once it
        // is enabled.
        foreach (string house in unlockOrder)
            if (hs.IsHouseMastered(house)) UnlockNextHouse(house);
    }

    public void Dispose() => progressions.Clear();

    /// <summary>
    /// Required places leave out the VIP ones, but the decorated total includes them, so the
    /// decorated VIP places are passed too. With 10 places, 2 of them VIP, and 5 decorated, 1 of
    /// them VIP, the house stands at (5 - 1) / 8 = 0.5.
    /// </summary>
    HouseProgression Count(HouseConfig house)
    {
        var slots = house.GetSlotConfigs();
        var decorated = slots.Where(s => houseSystem.HasDecorationInSlot(s.Id)).ToList();
        return new(house.Id, slots.Count(s => !s.IsVip()), decorated.Count, decorated.Count(s => s.IsVip()), houseSystem.IsHouseMastered(house.Id));
    }

    public HouseProgression? GetHouseProgression(string houseId) => progressions.GetValueOrDefault(houseId);
    public void UpdateHouseProgressionState(string houseId, SlotModel slotModel) => progressions[houseId].IncreaseEquippedSlotsAmount(slotModel);
    public int GetTotalSumOfEquippedSlots() => progressions.Values.Sum(static p => p.GetTotalEquippedSlots());

    /// <summary>
    /// IndexOf gives -1 for an unknown house, and adding 1 lands on the first; past the end comes
    /// null.
    /// </summary>
    public string? GetNextHouseId(string houseId) => unlockOrder.ElementAtOrDefault(unlockOrder.IndexOf(houseId) + 1);
    public bool HasNextHouse(string houseId) => GetNextHouseId(houseId) is { } next && IsHouseEnabled(next);

    public void UnlockNextHouse(string houseId)
    {
        if (GetNextHouseId(houseId) is { } next && IsHouseEnabled(next)) houseSystem.UnlockHouse(next);
    }

    /// <summary>
    /// With the toggle on, even a house that the catalog doesn't know passes.
    /// </summary>
    public bool IsHouseEnabled(string houseId) =>
        houseCatalog.GetHouse(houseId) is { Enabled: true } || featureFlagDispatcher?.Get("enableDevelopmentHouses") == true;
}

/// <summary>The houses in the order in which they are played.</summary>
public sealed class HouseUnlockOrderConfig : Asset
{
    public List<string> houseUnlockOrder = [];
}
