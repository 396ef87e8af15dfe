using Lunvik.Core;
using ZKQuorl;

namespace Lunvik.Persistence;

/// <summary>Houses and what was shown of them.</summary>
public sealed partial class HouseSystem(IGameDatabase database, IEventManager eventManager) : IHouseSystem
{
    public int GetUnlockedHouseCount() => database.GetHouseTable().Count;

    public void UnlockHouse(string houseId)
    {
        if (IsHouseUnlocked(houseId)) return;
        var house = new HouseDAO { HouseId = houseId, HasShownIntroComic = false, GlobalUnlockOrder = GetUnlockedHouseCount() + 1 };
        database.InsertData(house);
        eventManager.DispatchEvent(new PersistedUnlockHouseEvent { HouseId = houseId, GlobalUnlockOrder = house.GlobalUnlockOrder });
    }

    public void UnlockHouses(IEnumerable<string> houseIds)
    {
        foreach (string house in houseIds) UnlockHouse(house);
    }

    public bool IsHouseUnlocked(string houseId) => database.GetHouseDao(houseId) is not null;
    public bool IsHouseMastered(string houseId) => database.GetHouseDao(houseId) is { IsMastered: true };
    public int GetHouseUnlockOrder(string houseId) => database.GetHouseDao(houseId)?.GlobalUnlockOrder ?? 0;
    public string GetLastUnlockedHouse() => database.GetHouseTable().OrderBy(h => h.GlobalUnlockOrder).LastOrDefault()?.HouseId ?? "";

    public void SetHouseMastered(string houseId)
    {
        var house = HouseOrNew(houseId);
        (house.IsMastered, house.HasShownIntroComic) = (true, true);
        database.InsertData(house);
    }

    public bool ShouldShowMasteredCinematic(string houseId) => database.GetHouseDao(houseId) is { IsMastered: true, HasShownMasteredCinematic: false };

    public void SetMasteredCinematicAsSeen(string houseId)
    {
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
        if (database.GetHouseDao(houseId) is not { } house) return;
        house.NarrativeCounter = value;
        database.InsertData(house);
    }

    public int GetNextHouseNarrativeCounterAndSave(string houseId)
    {
        if (!IsHouseUnlocked(houseId)) return 0;
        int next = GetHouseNarrativeCounter(houseId) + 1;
        SetHouseNarrativeCounter(houseId, next);
        return next;
    }

    HouseDAO HouseOrNew(string houseId) => database.GetHouseDao(houseId) ?? new() { HouseId = houseId };
}
