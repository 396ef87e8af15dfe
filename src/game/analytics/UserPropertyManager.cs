/*
 * Turns game events into properties of the player at the analytics service. The constructor
 * subscribes one Tell overload for each kind of event, and each overload writes its values as text
 * through SetUserProperty. Nothing is remembered here: every event carries the full new state, so
 * the latest one wins. Other code may also set or increment properties directly.
 */
using static Lunvik.Analytics.AnalyticsConstants;

namespace Lunvik.Analytics;

/// <summary>Keeps up to date what is known of the player outside: level, money, boosters, lives and how far the houses are.</summary>
public sealed class UserPropertyManager : IUserPropertyManager
{
    readonly IAnalytics analytics;

    public UserPropertyManager(IAnalytics analytics, IEventManager eventManager)
    {
        // Set before the listeners are added, because each Tell needs it from the first event on.
        this.analytics = analytics;
        // The type argument picks the matching Tell overload, so listening to a new kind of event
        // takes both a line here and an overload for it.
        eventManager.AddEventListener<BoosterAmountEvent>(Tell);
        eventManager.AddEventListener<CurrencyAmountChangeEvent>(Tell);
        eventManager.AddEventListener<Match3StageEvent>(Tell);
        eventManager.AddEventListener<LivesAmountChangeEvent>(Tell);
        eventManager.AddEventListener<PersistedUnlockHouseEvent>(Tell);
        eventManager.AddEventListener<PersistedUnlockRoomEvent>(Tell);
        eventManager.AddEventListener<RoomSlotsStatusEvent>(Tell);
        eventManager.AddEventListener<ChangedRewardProgression>(Tell);
    }

    public void SetUserProperty(string propertyName, string propertyValue) => analytics.SetUserProperty(propertyName, propertyValue);
    public void IncrementUserProperty(string propertyName, int increment) => analytics.IncrementUserProperty(propertyName, increment);

    /// <summary>
    /// Only the amounts are sent, not which booster each belongs to, so their order carries the
    /// meaning. Amounts 3, 0 and 5 give "[3,0,5]".
    /// </summary>
    void Tell(BoosterAmountEvent boosters) =>
        SetUserProperty(MATCH3_BOOSTER_VALUES_USER_PROPERTY, $"[{string.Join(',', boosters.BoosterValues.Values)}]");

    void Tell(CurrencyAmountChangeEvent money)
    {
        SetUserProperty(CURRENT_SC, money.CurrentSC.ToString());
        SetUserProperty(CURRENT_HC, money.CurrentHC.ToString());
    }

    void Tell(Match3StageEvent stage) => SetUserProperty(MATCH3_STAGE_POSITION_USER_PROPERTY, stage.CurrentStage.ToString());

    /// <summary>
    /// One property holds both values, the number of lives first. There is a space after the comma
    /// here, unlike in the other joined values.
    /// </summary>
    void Tell(LivesAmountChangeEvent lives) =>
        SetUserProperty(CURRENT_LIVES, $"[{lives.CurrentLives}, {lives.CurrentInfinityLivesDuration}]");

    void Tell(PersistedUnlockHouseEvent house) =>
        SetUserProperty(LAST_UNLOCKED_HOUSE_USER_PROPERTY, house.GlobalUnlockOrder.ToString());

    /// <summary>
    /// Id and order share one text without brackets: room "r7" with order 2 gives "r7,2".
    /// </summary>
    void Tell(PersistedUnlockRoomEvent room) =>
        SetUserProperty(LAST_UNLOCKED_ROOM_USER_PROPERTY, $"{room.RoomId},{room.LocalUnlockOrder}");

    void Tell(RoomSlotsStatusEvent slots)
    {
        // Events about earlier rooms are dropped, or they would overwrite the status of the newest
        // one.
        if (!slots.IsLastUnlockedRoom) return;
        // Equipped, unlocked, total: 3 equipped and 4 unlocked of 6 slots give "3,4,6".
        SetUserProperty(LAST_UNLOCKED_ROOM_SLOT_STATUS_USER_PROPERTY, $"{slots.EquippedSlotsCount},{slots.UnlockedSlotsCount},{slots.TotalSlotsCount}");
    }

    void Tell(ChangedRewardProgression rewards)
    {
        SetUserProperty(GLOBAL_REWARD_LEVEL_USER_PROPERTY, rewards.RewardGivenCount.ToString());
        SetUserProperty(NEXT_REWARD_PENDING_SLOTS, rewards.NextRewardRemainingSlotsCount.ToString());
    }
}
