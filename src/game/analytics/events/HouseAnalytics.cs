/*
 * Reports how the player moves through houses, rooms and slots, with one small class for each
 * event. They differ mainly in where the house values come from: what the caller knows is passed
 * to the method, and the rest is named in the constructor for the hub to fill in. A key must come
 * from one side only, or the event would carry it twice.
 */
using static Lunvik.Analytics.AnalyticsConstants;

namespace Lunvik.Analytics;

public interface IHouseUnlockedAnalytics
{
    void LogHouseUnlocked(string houseId, int houseOrder);
}

public interface IHouseFinishedAnalytics
{
    void LogHouseFinished(string houseId);
}

public interface IRoomUnlockedAnalytics
{
    void LogRoomUnlocked(string roomId, int roomOrder, string houseId);
}

public interface IRoomFinishedAnalytics
{
    void LogRoomFinished(string roomId, int roomOrder);
}

public interface ISlotUnlockedAnalytics
{
    void LogSlotUnlocked(string slotId, string roomId, int roomOrder);
}

/// <summary>
/// Names no shared keys, because the caller passes both the id and the order of the house.
/// </summary>
sealed class HouseUnlockedAnalytics(IAnalytics analytics, IGameAnalyticsParameterHub hub)
    : AbstractFeatureAnalytics(analytics, hub, "house_unlocked"), IHouseUnlockedAnalytics
{
    public void LogHouseUnlocked(string houseId, int houseOrder) => LogEvent(new(HOUSE_UID, houseId), new(HOUSE_ORDER, houseOrder));
}

/// <summary>
/// The caller gives only the id, so the order comes from the hub, which answers for the moment of
/// sending.
/// </summary>
sealed class HouseFinishedAnalytics(IAnalytics analytics, IGameAnalyticsParameterHub hub)
    : AbstractFeatureAnalytics(analytics, hub, "house_finished", HOUSE_ORDER), IHouseFinishedAnalytics
{
    /// <summary>
    /// With a single value the type must be spelt out, since a bare new(...) would be taken for the
    /// list itself.
    /// </summary>
    public void LogHouseFinished(string houseId) => LogEvent(new AnalyticsParameter(HOUSE_UID, houseId));
}

/// <summary>
/// Takes the house id from the caller but the house order from the hub.
/// </summary>
sealed class RoomUnlockedAnalytics(IAnalytics analytics, IGameAnalyticsParameterHub hub)
    : AbstractFeatureAnalytics(analytics, hub, "room_unlocked", HOUSE_ORDER), IRoomUnlockedAnalytics
{
    public void LogRoomUnlocked(string roomId, int roomOrder, string houseId) =>
        LogEvent(new(ROOM_UID, roomId), new(ROOM_ORDER, roomOrder), new(HOUSE_UID, houseId));
}

sealed class RoomFinishedAnalytics(IAnalytics analytics, IGameAnalyticsParameterHub hub)
    : AbstractFeatureAnalytics(analytics, hub, "room_finished", HOUSE_UID, HOUSE_ORDER), IRoomFinishedAnalytics
{
    public void LogRoomFinished(string roomId, int roomOrder) => LogEvent(new(ROOM_UID, roomId), new(ROOM_ORDER, roomOrder));
}

/// <summary>
/// As with a finished room, the caller describes slot and room while the hub supplies both house
/// values.
/// </summary>
sealed class SlotUnlockedAnalytics(IAnalytics analytics, IGameAnalyticsParameterHub hub)
    : AbstractFeatureAnalytics(analytics, hub, "slot_unlocked", HOUSE_UID, HOUSE_ORDER), ISlotUnlockedAnalytics
{
    public void LogSlotUnlocked(string slotId, string roomId, int roomOrder) =>
        LogEvent(new(SLOT_UID, slotId), new(ROOM_UID, roomId), new(ROOM_ORDER, roomOrder));
}
