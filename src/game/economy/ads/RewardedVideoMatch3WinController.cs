using Lunvik.Analytics;
using ZKQuorl.Ads;

namespace Lunvik.Economy;

/// <summary>A gift for every few levels won.</summary>
public sealed class RewardedVideoMatch3WinController : RewardedVideoControllerBase
{
    const string
        LAST_REWARDED_LEVEL_FOR_VIDEO_AD_MATCH3WIN = "LAST_REWARDED_LEVEL_FOR_VIDEO_AD_MATCH3WIN",
        DID_LOG_PROGRESSION_COMPLETED_ANALYTICS = "DID_LOG_PROGRESSION_COMPLETED_ANALYTICS";
    const int Never = -1;

    readonly IMatch3System match3System = GameServices.GetService<IMatch3System>()!;
    readonly bool featureToggle;
    readonly int unlockStage, winsToClaim, lastMatch3LevelWon, currentMatch3Level;
    readonly RewardBaseGachaConfig? gachaConfig;

    public RewardedVideoMatch3WinController(int currentLevel, IRewardedVideoMatch3WinRemoteConfig config) : this(currentLevel, config, Ads) { }

    public RewardedVideoMatch3WinController(int currentLevel, IRewardedVideoMatch3WinRemoteConfig config, IRewardedAds ads)
        : base(ads, RewardedVideoLocationConstants.MATCH3_WIN_LOCATION)
    {
        (currentMatch3Level, lastMatch3LevelWon) = (currentLevel, match3System.GetMatch3Level());
        (featureToggle, unlockStage, gachaConfig) = (config.GetRemoteToggle(), config.GetStageToUnlockFeature(), config.GetGachaConfig());
        winsToClaim = Math.Max(1, config.GetNumberOfWinsToClaim());
        if (GetVideoRewardClaimAvailability() == VideoRewardAvailability.CanClaimButCanNotShow) RequestRewardedVideoAd();
    }

    /// <summary>The level that was next when the last gift was taken.</summary>
    public int LastRewardedLevel
    {
        get
        {
            int level = ZKPlayerPrefs.Get(LAST_REWARDED_LEVEL_FOR_VIDEO_AD_MATCH3WIN, Never);
            // The count of wins begins when this is first asked.
            if (level == Never) LastRewardedLevel = level = Math.Max(lastMatch3LevelWon, unlockStage - 1);
            return level;
        }
        set => ZKPlayerPrefs.Set(LAST_REWARDED_LEVEL_FOR_VIDEO_AD_MATCH3WIN, value);
    }

    static bool DidLogFullBar
    {
        get => ZKPlayerPrefs.Get(DID_LOG_PROGRESSION_COMPLETED_ANALYTICS, false);
        set => ZKPlayerPrefs.Set(DID_LOG_PROGRESSION_COMPLETED_ANALYTICS, value);
    }

    int Wins => lastMatch3LevelWon - LastRewardedLevel;

    public int RemainingVictories => Math.Max(0, winsToClaim - Wins);
    public float GetProgressionForNextReward() => (float)Wins / winsToClaim;
    public int GetNumberOfWinsToClaimReward() => winsToClaim;

    public override bool IsAvailable() => featureToggle && currentMatch3Level >= unlockStage;

    /// <summary>Reports the first time that the gift can be taken.</summary>
    public VideoRewardAvailability GetVideoRewardClaimAvailability()
    {
        if (!IsAvailable() || Wins < winsToClaim) return VideoRewardAvailability.CanNotClaim;
        if (!DidLogFullBar)
        {
            DidLogFullBar = true;
            GameServices.GetService<IGameAnalytics>()?.EndGameWinFullBar().LogEndGameWinFullBar(match3System, LastRewardedLevel);
        }
        return CanShowAd ? VideoRewardAvailability.CanClaimAndShowAd : VideoRewardAvailability.CanClaimButCanNotShow;
    }

    protected override void GiveRewardsForWatching()
    {
        if (!IsAvailable()) throw Refusal("RewardedVideoMatch3WinController: Trying to GiveRewardsForWatching with the feature unavailable.");
        if (new RewardBaseGachaDrawer(gachaConfig).DrawReward() is not [_, ..] rewards) throw Refusal("RewardedVideoMatch3WinController: Trying to GiveRewardsForWatching with null reward");
        int before = LastRewardedLevel;
        GameStatus.Instance.CreditsSystem.SaveTogether(() =>
        {
            foreach (var reward in rewards) reward.GiveReward();
            (LastRewardedLevel, DidLogFullBar) = (lastMatch3LevelWon, false);
        });
        GameServices.GetService<IGameAnalytics>()?.EndGameWinClaimedPrize().LogEndGameWinClaimedPrize(match3System, before);
        SetGivenRewardsList(rewards);
    }

    protected override void OnRewardedVideoWatchedFail() => ZKMachina.Instance.DispatchTrigger(ZKMachinaTriggers.RewardAdFail);
}

public interface IRewardedVideoMatch3WinRemoteConfig
{
    bool GetRemoteToggle();
    int GetStageToUnlockFeature();
    int GetNumberOfWinsToClaim();
    RewardBaseGachaConfig? GetGachaConfig();
}

public sealed class RewardedVideoMatch3WinRemoteConfigValues
{
    public bool Toggle;
    public int StageToUnlockFeature, NumberOfWinsToClaim;
    public RewardBaseGachaConfig? GachaConfig;
}

public sealed class RewardedVideoMatch3WinRemoteConfig()
    : RemoteConfigBase<RewardedVideoMatch3WinRemoteConfigValues>(LunvikConstants.REWARDED_VIDEO_MATCH3_WIN_REMOTE_CONFIG), IRewardedVideoMatch3WinRemoteConfig
{
    public bool GetRemoteToggle() => remoteValues?.Toggle == true;
    public int GetStageToUnlockFeature() => remoteValues?.StageToUnlockFeature ?? 0;
    public int GetNumberOfWinsToClaim() => remoteValues?.NumberOfWinsToClaim ?? 0;
    public RewardBaseGachaConfig? GetGachaConfig() => remoteValues?.GachaConfig;
}
