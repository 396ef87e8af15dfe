using System.Globalization;
using Lunvik.Levels;
using ZKQuorl.Ads;

namespace Lunvik.Economy;

/// <summary>A life for who has none. After so many of them the place rests for a while.</summary>
public sealed class RewardedVideoLivesController : RewardedVideoControllerBase
{
    const string
        REWARDED_VIDEO_LIVES_SOURCE = "RewardedVideo",
        LAST_REWARDED_VIDEO_LIVES_DATETIME_KEY = "LastRewardedVideoLivesDateTime",
        LIVES_CHARGES_KEY = "LivesChargesKey",
        DATE_FORMAT = "o";

    readonly IMatch3System match3System;
    readonly ILivesSystem livesSystem;
    readonly IRewardedVideoLivesRemoteConfig config;

    public RewardedVideoLivesController()
        : this(GameServices.GetService<IMatch3System>()!, GameStatus.Instance.LivesSystem, new RewardedVideoLivesRemoteConfig(), Ads) { }

    public RewardedVideoLivesController(IMatch3System match3System, ILivesSystem livesSystem, IRewardedVideoLivesRemoteConfig config, IRewardedAds ads)
        : base(ads, RewardedVideoLocationConstants.NO_MORE_LIVES_LOCATION)
    {
        (this.match3System, this.livesSystem, this.config) = (match3System, livesSystem, config);
        RequestRewardedVideoAd();
    }

    /// <summary>So many ads are left before the place rests.</summary>
    int Charges
    {
        get => ZKPlayerPrefs.Get(LIVES_CHARGES_KEY, config.MaxCharges);
        set => ZKPlayerPrefs.Set(LIVES_CHARGES_KEY, value);
    }

    /// <summary>The moment when the place has rested.</summary>
    DateTime Recharged
    {
        get
        {
            string kept = ZKPlayerPrefs.Get(LAST_REWARDED_VIDEO_LIVES_DATETIME_KEY, "");
            return DateTime.TryParseExact(kept, DATE_FORMAT, CultureInfo.InvariantCulture, DateTimeStyles.RoundtripKind, out var date) ? date : DateTime.MinValue;
        }
        set => ZKPlayerPrefs.Set(LAST_REWARDED_VIDEO_LIVES_DATETIME_KEY, value.ToString(DATE_FORMAT, CultureInfo.InvariantCulture));
    }

    public override bool IsAvailable()
    {
        CheckLiveChargeCooldown();
        return config.RemoteToggle && match3System.GetMatch3Level() >= config.StageToUnlockFeature && Charges > 0 && livesSystem.GetCurrentLives() == 0;
    }

    /// <summary>All charges come back at once. Whoever's clock was wrong doesn't wait for longer than others.</summary>
    void CheckLiveChargeCooldown()
    {
        bool hasRested = Time.Now >= Recharged || Time.Now.AddMinutes(config.RechargeTime) < Recharged;
        if (hasRested && Charges != config.MaxCharges) Charges = config.MaxCharges;
    }

    /// <summary>Whether a life is due is decided when the ad begins: one that comes back meanwhile doesn't take the earned one away.</summary>
    public override void ShowAd()
    {
        if (IsAvailable()) base.ShowAd();
        else this.LogError("[RewardedVideoLivesController:ShowAd()] -> Trying to watch with the feature unavailable.");
    }

    protected override void GiveRewardsForWatching()
    {
        GameStatus.Instance.CreditsSystem.SaveTogether(() =>
        {
            livesSystem.AddLives(1, REWARDED_VIDEO_LIVES_SOURCE);
            CheckLiveChargeCooldown();
            Charges--;
            if (Charges != config.MaxCharges) Recharged = Time.Now.AddMinutes(config.RechargeTime);
        });
        SetGivenRewardsList([RewardBase.Of(ZKCreditType.Lives, 1)]);
        this.Log("[RewardedVideoLivesController:GiveRewardsForWatching()] -> Charges: {0}, RefreshTime: {1}", Charges, Recharged);
    }
}

public interface IRewardedVideoLivesRemoteConfig
{
    bool RemoteToggle { get; }
    int StageToUnlockFeature { get; }
    /// <summary>In minutes.</summary>
    float RechargeTime { get; }
    int MaxCharges { get; }
}

public sealed class RewardedVideoLivesRemoteConfigValues
{
    public bool Toggle;
    public int StageToUnlockFeature;
    public float RechargeTime;
    public int MaxCharges;
}

public sealed class RewardedVideoLivesRemoteConfig()
    : RemoteConfigBase<RewardedVideoLivesRemoteConfigValues>(LunvikConstants.REWARDED_VIDEO_LIVES_REMOTE_CONFIG), IRewardedVideoLivesRemoteConfig
{
    public bool RemoteToggle => remoteValues?.Toggle == true;
    public int StageToUnlockFeature => remoteValues?.StageToUnlockFeature ?? 0;
    public float RechargeTime => remoteValues?.RechargeTime ?? 0;
    public int MaxCharges => remoteValues?.MaxCharges ?? 0;
}
