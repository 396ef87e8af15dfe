using Lunvik.Economy;
using ZKQuorl.Ads;

namespace Lunvik.Analytics;

/// <summary>Reports what was given for a watched video, and the how many-th it was at its place.</summary>
public interface IRewardedVideoAnalytics
{
    void LogRewardedVideoAnalytics(string adRewardUid, string adRewardTypes, string adRewardValues, string adRewardCount);
    void LogRewardedVideoAnalytics(AdLocation adLocation, IReadOnlyList<RewardBase> rewards);
}

sealed class RewardedVideoAnalytics(IAnalytics analytics, IGameAnalyticsParameterHub hub)
    : AbstractFeatureAnalytics(analytics, hub, EVENT_TRIGGER), IRewardedVideoAnalytics
{
    public const string EVENT_TRIGGER = "watched_rewarded_ad", AD_REWARD_TABLE_DELIMITER = ",";
    public const string AD_REWARD_UID = "ad_reward_uid", AD_REWARD_TYPES = "ad_reward_types", AD_REWARD_VALUES = "ad_reward_values", AD_REWARD_COUNT = "ad_reward_count";

    public void LogRewardedVideoAnalytics(AdLocation adLocation, IReadOnlyList<RewardBase> rewards)
    {
        int count = ZKPlayerPrefs.Get(adLocation.Name, 0) + 1;
        ZKPlayerPrefs.Set(adLocation.Name, count);
        LogRewardedVideoAnalytics(adLocation.Name,
            string.Join(AD_REWARD_TABLE_DELIMITER, rewards.Select(r => r.GetRawTypeDescription())),
            string.Join(AD_REWARD_TABLE_DELIMITER, rewards.Select(r => r.GetAmountDescription())),
            count.ToString());
    }

    public void LogRewardedVideoAnalytics(string adRewardUid, string adRewardTypes, string adRewardValues, string adRewardCount) => LogEvent(
        new(AD_REWARD_UID, adRewardUid), new(AD_REWARD_TYPES, adRewardTypes), new(AD_REWARD_VALUES, adRewardValues), new(AD_REWARD_COUNT, adRewardCount));
}
