using Lunvik.Economy;

namespace Lunvik.DailyRewards.Data;

public sealed class DailyRewardsRemoteConfigValues
{
    public bool Toggle, ShowPrizes;
    /// <summary>Days with such an offer: their numbers, with commas.</summary>
    public string HcOfferDays = "", AdsOfferDays = "";
    public int HCPrice, StageToUnlockFeature, DailyRewardsCycleCount;
    /// <summary>What is drawn for the last day, for all others, and for the two offers.</summary>
    public RewardBaseGachaConfig TierAGachaConfig = new(), TierBGachaConfig = new(), TierHCGachaConfig = new(), TierAdsGachaConfig = new();
}

public interface IDailyRewardsRemoteConfig
{
    bool GetRemoteToggle();
    /// <summary>The cards of the coming days already show their gifts.</summary>
    bool GetShowPrizes();
    int GetHCPrice();
    string GetHCOfferDays();
    string GetAdsOfferDays();
    int GetStageToUnlockFeature();
    int GetDailyRewardsCycleCount();
    RewardBaseGachaConfig GetTierAGachaConfig();
    RewardBaseGachaConfig GetTierBGachaConfig();
    RewardBaseGachaConfig GetTierHCGachaConfig();
    RewardBaseGachaConfig GetTierAdsGachaConfig();
}

/// <summary>Without values there are no gifts.</summary>
public sealed class DailyRewardsRemoteConfig() : RemoteConfigBase<DailyRewardsRemoteConfigValues>(LunvikConstants.DAILY_REWARDS_REMOTE_CONFIG), IDailyRewardsRemoteConfig
{
    readonly DailyRewardsRemoteConfigValues none = new();

    DailyRewardsRemoteConfigValues Values => remoteValues ?? none;

    public bool GetRemoteToggle() => Values.Toggle;
    public bool GetShowPrizes() => Values.ShowPrizes;
    public int GetHCPrice() => Values.HCPrice;
    public string GetHCOfferDays() => Values.HcOfferDays ?? "";
    public string GetAdsOfferDays() => Values.AdsOfferDays ?? "";
    public int GetStageToUnlockFeature() => Values.StageToUnlockFeature;
    public int GetDailyRewardsCycleCount() => Values.DailyRewardsCycleCount;
    public RewardBaseGachaConfig GetTierAGachaConfig() => Values.TierAGachaConfig ?? new();
    public RewardBaseGachaConfig GetTierBGachaConfig() => Values.TierBGachaConfig ?? new();
    public RewardBaseGachaConfig GetTierHCGachaConfig() => Values.TierHCGachaConfig ?? new();
    public RewardBaseGachaConfig GetTierAdsGachaConfig() => Values.TierAdsGachaConfig ?? new();
}
