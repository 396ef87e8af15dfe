/*
 * Reports the start and the end of a visit to a decoration slot. Both events carry a slot key
 * built in the same way from house, room, slot and attempt, so a finish can be matched to its
 * start when the caller passes the same four values. The finish adds the choice, its prices and,
 * through FromSet, how far the player is with the set it belongs to.
 */
using Lunvik.General.Collection;
using Lunvik.House;
using static Lunvik.Analytics.AnalyticsConstants;

namespace Lunvik.Analytics;

public interface IDecorationStartedAnalytics
{
    void LogDecorationStarted(string? decorationHouseId, string decorationRoomId, string decorationSlotId, int attempt);
}

public interface IDecorationFinishedAnalytics
{
    /// <summary>A visit without a choice has no decoration, no prices and no set.</summary>
    void LogDecorationFinished(string? decorationHouseId, string decorationRoomId, string decorationSlotId, int attempt,
        int decorationRoomOrder, int decorationSlotOrder, string decorationId, DecorationPrice[]? decorationPrices, int decorationCount,
        bool decorationOwned, bool wasScrollUse, bool decorationConfirmed, int decorationClicked, DecorationSetConfig? decorationSetConfig, RoomConfig? room);
}

sealed class DecorationStartedAnalytics(IAnalytics analytics, IGameAnalyticsParameterHub hub)
    : AbstractFeatureAnalytics(analytics, hub, "decoration_started"), IDecorationStartedAnalytics
{
    /// <summary>
    /// House "h1", room "r2", slot "s3" and attempt 1 give the key "[h1,r2,s3,1]". A null house
    /// leaves its place empty, "[,r2,s3,1]", so the other parts keep their positions.
    /// </summary>
    public void LogDecorationStarted(string? decorationHouseId, string decorationRoomId, string decorationSlotId, int attempt) =>
        LogEvent(new("slot_key", InBrackets<object?>([decorationHouseId, decorationRoomId, decorationSlotId, attempt])), new("attempt", attempt));
}

/// <summary>
/// The house id and order of this event come from the hub. The house id passed to the method goes
/// into the slot key only.
/// </summary>
sealed class DecorationFinishedAnalytics(IAnalytics analytics, IGameAnalyticsParameterHub hub)
    : AbstractFeatureAnalytics(analytics, hub, "decoration_finished", HOUSE_UID, HOUSE_ORDER), IDecorationFinishedAnalytics
{
    public void LogDecorationFinished(string? decorationHouseId, string decorationRoomId, string decorationSlotId, int attempt,
        int decorationRoomOrder, int decorationSlotOrder, string decorationId, DecorationPrice[]? decorationPrices, int decorationCount,
        bool decorationOwned, bool wasScrollUse, bool decorationConfirmed, int decorationClicked, DecorationSetConfig? decorationSetConfig, RoomConfig? room)
    {
        // Null counts as no prices, and then both currency texts are empty instead of "[]". An
        // owned decoration costs nothing, so its values become 0 while the types stay: owned, with
        // prices of 200 and 5, it gives "[0,0]" beside two types. Values and types are listed in
        // the same order and belong together by position.
        var prices = decorationPrices ?? [];
        LogEvent([
            new("slot_key", InBrackets<object?>([decorationHouseId, decorationRoomId, decorationSlotId, attempt])),
            new(ROOM_UID, decorationRoomId), new(ROOM_ORDER, decorationRoomOrder), new(SLOT_UID, decorationSlotId),
            new("slot_decorate_order", decorationSlotOrder), new("decoration_uid", decorationId),
            new("currency_spent_values", prices is [] ? "" : InBrackets(prices.Select(p => decorationOwned ? 0 : p.Value))),
            new("currency_spent_types", prices is [] ? "" : InBrackets(prices.Select(p => p.CurrencyType.CurrencyType))),
            new("decoration_count", decorationCount), new("decoration_owned", decorationOwned), new("scroll_use", wasScrollUse),
            new("decoration_confirmed", decorationConfirmed), new("decoration_clicked", decorationClicked),
            .. FromSet(decorationSetConfig, room)]);
    }

    /// <summary>
    /// The answer is spread into the event's list, so the number of values may differ between the
    /// two cases.
    /// </summary>
    static AnalyticsParameter[] FromSet(DecorationSetConfig? set, RoomConfig? room)
    {
        // Without a set, set_id and items_set are left out altogether, and from_set 0 tells the
        // two cases apart.
        if (set is null) return [new("from_set", 0)];
        // The default progress stands in when there is no catalogue service. Otherwise 3 owned of
        // 8 items are sent as "[3,8]".
        var progress = GameServices.GetService<ICollectionCatalogModel>()?.GetSetProgress(set, room) ?? default;
        return [new("set_id", set.Id), new("items_set", InBrackets([progress.OwnedAmount, progress.TotalAmount])), new("from_set", 1)];
    }
}
