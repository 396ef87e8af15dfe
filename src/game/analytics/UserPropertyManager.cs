using Lunvik.Core;
using ZKQuorl;
using ZKQuorl.Services;
using static Lunvik.Analytics.AnalyticsConstants;

namespace Lunvik.Analytics;

/// <summary>Keeps up to date what is known of the player outside: level, money, boosters, lives and how far the houses are.</summary>
public sealed class UserPropertyManager : IUserPropertyManager
{
    readonly IAnalytics analytics;

    public UserPropertyManager(IAnalytics analytics, IEventManager eventManager)
    {
        this.analytics = analytics;
        eventManager.AddEventListener<BoosterAmountEvent>(UpdateBoosterAmountUserProperties);
        eventManager.AddEventListener<CurrencyAmountChangeEvent>(UpdateCurrencyAmountUserProperty);
        eventManager.AddEventListener<Match3StageEvent>(UpdateMatch3LevelUserProperty);
        eventManager.AddEventListener<LivesAmountChangeEvent>(UpdateLivesUserProperty);
        eventManager.AddEventListener<PersistedUnlockHouseEvent>(PersistedUnlockHouseEvent);
        eventManager.AddEventListener<PersistedUnlockRoomEvent>(PersistedUnlockRoomEvent);
        eventManager.AddEventListener<RoomSlotsStatusEvent>(RoomSlotStateEvent);
        eventManager.AddEventListener<ChangedRewardProgression>(ChangedRewardProgression);
    }

    public void SetUserProperty(string propertyName, string propertyValue) => analytics.SetUserProperty(propertyName, propertyValue);
    public void IncrementUserProperty(string propertyName, int increment) => analytics.IncrementUserProperty(propertyName, increment);

    void UpdateBoosterAmountUserProperties(BoosterAmountEvent boosters) =>
        SetUserProperty(MATCH3_BOOSTER_VALUES_USER_PROPERTY, $"[{string.Join(',', boosters.BoosterValues.Values)}]");

    void UpdateCurrencyAmountUserProperty(CurrencyAmountChangeEvent money)
    {
        SetUserProperty(CURRENT_SC, money.CurrentSC.ToString());
        SetUserProperty(CURRENT_HC, money.CurrentHC.ToString());
    }

    void UpdateMatch3LevelUserProperty(Match3StageEvent stage) => SetUserProperty(MATCH3_STAGE_POSITION_USER_PROPERTY, stage.CurrentStage.ToString());

    void UpdateLivesUserProperty(LivesAmountChangeEvent lives) =>
        SetUserProperty(CURRENT_LIVES, $"[{lives.CurrentLives}, {lives.CurrentInfinityLivesDuration}]");

    void PersistedUnlockHouseEvent(PersistedUnlockHouseEvent house) => SetUserProperty(LAST_UNLOCKED_HOUSE_USER_PROPERTY, house.GlobalUnlockOrder.ToString());

    void PersistedUnlockRoomEvent(PersistedUnlockRoomEvent room) => SetUserProperty(LAST_UNLOCKED_ROOM_USER_PROPERTY, $"{room.RoomId},{room.LocalUnlockOrder}");

    void RoomSlotStateEvent(RoomSlotsStatusEvent slots)
    {
        if (!slots.IsLastUnlockedRoom) return;
        SetUserProperty(LAST_UNLOCKED_ROOM_SLOT_STATUS_USER_PROPERTY, $"{slots.EquippedSlotsCount},{slots.UnlockedSlotsCount},{slots.TotalSlotsCount}");
    }

    void ChangedRewardProgression(ChangedRewardProgression rewards)
    {
        SetUserProperty(GLOBAL_REWARD_LEVEL_USER_PROPERTY, rewards.RewardGivenCount.ToString());
        SetUserProperty(NEXT_REWARD_PENDING_SLOTS, rewards.NextRewardRemainingSlotsCount.ToString());
    }
}
