using Lunvik.Analytics;
using ZKQuorl.Ads;

namespace Lunvik.Economy;

/// <summary>Out of moves, the player may turn the prize wheel once. What it brings is drawn and given before it turns.</summary>
public sealed class RewardedVideoMatch3LoseController : RewardedVideoControllerBase
{
    readonly IRewardedVideoMatch3LoseRemoteConfig config;
    readonly IMatch3System match3System;
    readonly IPlayerSegmentation playerSegmentation;
    readonly ICredits creditSystem;
    bool rewardedAdConsumed;

    public RewardedVideoMatch3LoseController()
        : this(new RewardedVideoMatch3LoseRemoteConfig(), Ads, GameServices.GetService<IMatch3System>()!, new PlayerSegmentation(), ZKApp.Credits) { }

    public RewardedVideoMatch3LoseController(IRewardedVideoMatch3LoseRemoteConfig config, IRewardedAds ads, IMatch3System match3System,
        IPlayerSegmentation playerSegmentation, ICredits creditSystem) : base(ads, RewardedVideoLocationConstants.MATCH3_LOSE_LOCATION)
    {
        (this.config, this.match3System, this.playerSegmentation, this.creditSystem) = (config, match3System, playerSegmentation, creditSystem);
        GachaDrawer = new(config.GachaItens);
        if (IsAvailable()) RequestRewardedVideoAd();
    }

    public GachaDrawer GachaDrawer { get; }
    public GachaEntry? DrawnGachaEntry { get; private set; }

    public override bool IsAvailable() => config.RemoteToggle && match3System.GetMatch3Level() >= config.StageToUnlockFeature && !rewardedAdConsumed && IsForThisPlayer();

    /// <summary>For who has a hard time, and not the means to go on without it.</summary>
    bool IsForThisPlayer()
    {
        if (!config.EnablePlayerSegmentation) return true;
        if (config.ShowAdsBasedOnHardCurrency && creditSystem.GetCreditValue(nameof(ZKCreditType.HC)) >= config.MaxHCToShowAds) return false;
        if (!config.ShowAdsBasedOnMatch3Loses && !config.ShowAdsBasedOnMoreMovesPurchase) return true;
        int often = playerSegmentation.PlayerIsPayer ? config.DefeatsForPayer : config.DefeatsForNonPayer;
        return config.ShowAdsBasedOnMatch3Loses && playerSegmentation.Match3LevelLoseCount >= often
            || config.ShowAdsBasedOnMoreMovesPurchase && playerSegmentation.OccurredPurchaseAfterLoss;
    }

    public VideoRewardAvailability GetVideoRewardClaimAvailability() =>
        !IsAvailable() ? VideoRewardAvailability.CanNotClaim : CanShowAd ? VideoRewardAvailability.CanClaimAndShowAd : VideoRewardAvailability.CanClaimButCanNotShow;

    protected override void GiveRewardsForWatching()
    {
        DrawnGachaEntry = GachaDrawer.Draw();
        if (DrawnGachaEntry is not { Rewards: [var first, ..] rewards })
            throw Refusal("RewardedVideoMatch3LoseController: Trying to GiveRewardsForWatching with null reward");
        rewardedAdConsumed = true;
        foreach (var reward in rewards) reward.ConsumeReward();
        // The prize is saved at once: the level goes on, and the game may be closed in it.
        creditSystem.ForcePersist();
        SetGivenRewardsList(DrawnGachaEntry.GetRewardBaseList());
        GameServices.GetService<IGameAnalytics>()?.VirtualOfferAnalytics.LogVirtualOfferRewardedAd(adLocation.Name, true, true, true, first.Amount,
            GachaReward.CREDIT_REWARD_SOURCE, first.Type.ToString(), true);
        playerSegmentation.Reset();
    }

    protected override void OnRewardedVideoWatchedFail()
    {
        rewardedAdConsumed = true;
        GameServices.GetService<IGameAnalytics>()?.VirtualOfferAnalytics.LogVirtualOfferAds(adLocation.Name, true, false);
    }
}

public interface IRewardedVideoMatch3LoseRemoteConfig
{
    bool RemoteToggle { get; }
    int StageToUnlockFeature { get; }
    GachaEntry[] GachaItens { get; }
    bool EnablePlayerSegmentation { get; }
    bool ShowAdsBasedOnHardCurrency { get; }
    bool ShowAdsBasedOnMatch3Loses { get; }
    bool ShowAdsBasedOnMoreMovesPurchase { get; }
    int DefeatsForPayer { get; }
    int DefeatsForNonPayer { get; }
    int MaxHCToShowAds { get; }
}

public sealed class RewardedVideoMatch3LoseRemoteConfigValues
{
    public bool Toggle;
    public int StageToUnlockFeature;
    public GachaEntry[] GachaItens = [];
    public bool EnablePlayerSegmentation, ShowAdsBasedOnHardCurrency, ShowAdsBasedOnMatch3Loses, ShowAdsBasedOnMoreMovesPurchase;
    public int DefeatsForPayer, DefeatsForNonPayer, MaxHCToShowAds;
}

/// <summary>Without values there is no wheel.</summary>
public sealed class RewardedVideoMatch3LoseRemoteConfig()
    : RemoteConfigBase<RewardedVideoMatch3LoseRemoteConfigValues>(LunvikConstants.REWARDED_VIDEO_MATCH3_LOSE_REMOTE_CONFIG), IRewardedVideoMatch3LoseRemoteConfig
{
    readonly RewardedVideoMatch3LoseRemoteConfigValues none = new();

    RewardedVideoMatch3LoseRemoteConfigValues Values => remoteValues ?? none;

    public bool RemoteToggle => Values.Toggle;
    public int StageToUnlockFeature => Values.StageToUnlockFeature;
    public GachaEntry[] GachaItens => Values.GachaItens ?? [];
    public bool EnablePlayerSegmentation => Values.EnablePlayerSegmentation;
    public bool ShowAdsBasedOnHardCurrency => Values.ShowAdsBasedOnHardCurrency;
    public bool ShowAdsBasedOnMatch3Loses => Values.ShowAdsBasedOnMatch3Loses;
    public bool ShowAdsBasedOnMoreMovesPurchase => Values.ShowAdsBasedOnMoreMovesPurchase;
    public int DefeatsForPayer => Values.DefeatsForPayer;
    public int DefeatsForNonPayer => Values.DefeatsForNonPayer;
    public int MaxHCToShowAds => Values.MaxHCToShowAds;
}
