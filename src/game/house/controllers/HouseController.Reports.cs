using Lunvik.Analytics;
using static Lunvik.Analytics.AnalyticsConstants;

namespace Lunvik.House;

/// <summary>What reports say of the open house.</summary>
public sealed partial class HouseController
{
    static IGameAnalyticsParameterHub? Hub => GameServices.GetService<IGameAnalyticsParameterHub>();

    Dictionary<string, Func<object?>> Parameters => new()
    {
        [ROOM_UID] = () => CurrentRoomConfig?.Id,
        [ROOM_GLOBAL_ORDER] = () => Houses.GetRoomUnlockOrder(CurrentRoomConfig?.Id ?? ""),
        [HOUSE_UID] = () => HouseConfig.Id,
        [HOUSE_ORDER] = () => Houses.GetHouseUnlockOrder(HouseConfig.Id),
        [HOUSE_COMPLETION] = () => gameStatus.ProgressionSystem.GameProgression.GetHouseProgression(HouseConfig.Id) is { } progress ? progress.GetHousePercentage() : 0,
        [ROOM_COMPLETION] = () => GetCurrentRoom() is { } room ? Math.Ceiling(room.GetEquippedSlotsCount(false) * 100d / room.GetTotalSlotsCount(false)) : 0d,
        [CURRENT_HOUSE_NARRATIVE_ORDER] = () => GetNextHouseNarrativeOrder(),
    };

    /// <summary>Each call takes the next number: reports count the stories of a house.</summary>
    public int GetNextHouseNarrativeOrder() => Houses.GetNextHouseNarrativeCounterAndSave(HouseConfig.Id);

    void OfferParameters()
    {
        foreach (var (name, value) in Parameters) Hub?.RegisterParameterAction(name, value);
    }

    void WithdrawParameters()
    {
        foreach (string name in Parameters.Keys) Hub?.UnregisterParameterAction(name);
    }
}
