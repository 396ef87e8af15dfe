/*
 * Reports a decoration reward in one event: the caller gives the bundle and the change in soft
 * values, and the hub adds the house, room, balances and stage as they stand when it is sent.
 */
using Lunvik.Economy;
using static Lunvik.Analytics.AnalyticsConstants;

namespace Lunvik.Analytics;

/// <summary>Reports what a room gave when enough of it was decorated.</summary>
public interface IRewardAnalytics
{
    void LogDecorationReward(int scRewardDelta, DecorationRewardBundleConfig rewardBundleConfig);
}

sealed class RewardAnalytics(IAnalytics analytics, IGameAnalyticsParameterHub hub)
    : AbstractFeatureAnalytics(analytics, hub, "decoration_reward",
        HOUSE_UID, HOUSE_ORDER, ROOM_UID, ROOM_GLOBAL_ORDER, CURRENT_SC, CURRENT_HC, ROOM_COMPLETION, STAGE_POSITION), IRewardAnalytics
{
    /// <summary>
    /// Types and amounts are read from the same rewards in the same order, so the first amount
    /// belongs to the first type. Keep both lists unfiltered and unsorted, or change them together.
    /// </summary>
    public void LogDecorationReward(int scRewardDelta, DecorationRewardBundleConfig rewardBundleConfig) => LogEvent(
        new("deco_reward_id", rewardBundleConfig.Name),
        new("reward_type", InBrackets(rewardBundleConfig.Rewards.Select(r => r.GetRawTypeDescription()))),
        new("reward_qty", InBrackets(rewardBundleConfig.Rewards.Select(r => r.GetRawAmountDescription()))),
        new("sc_reward_delta", scRewardDelta), new("reward_criteria", rewardBundleConfig.Criterium));
}
