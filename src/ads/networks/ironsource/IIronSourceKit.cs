/*
 * Lists the ironSource calls and events that the wrappers and the initializer use. Interstitials
 * are loaded on request and answer with ready or failed, while rewarded videos only report that
 * their availability changed. The wrappers subscribe in their constructors and sort out their own
 * instance with IsMine. The initializer sets the callbacks and the consent before it calls
 * initISDemandOnly.
 */
namespace ZKQuorl.Ads.Networks;

public enum IronSourceAdUnits { REWARDED_VIDEO, INTERSTITIAL }

public sealed record IronSourceError(int Code, string Description);

public sealed record IronSourcePlacement(string PlacementName, string RewardName, int RewardAmount);

/// <summary>What ironSource's program does for us. Everybody hears of every instance, whose id comes first.</summary>
public interface IIronSourceKit
{
    event Action<string>? onInterstitialAdClicked, onInterstitialAdClosed, onInterstitialAdOpened, onInterstitialAdReady;
    event Action<string, IronSourceError>? onInterstitialAdLoadFailed, onInterstitialAdShowFailed, onRewardedVideoAdShowFailed;
    event Action<string>? onRewardedVideoAdClosed, onRewardedVideoAdOpened;
    event Action<string, IronSourcePlacement>? onRewardedVideoAdClicked, onRewardedVideoAdRewarded;
    event Action<string, bool>? onRewardedVideoAvailabilityChanged;

    void setClientSideCallbacks(bool enabled);
    void setConsent(bool hasConsented);
    void initISDemandOnly(string appKey, params IronSourceAdUnits[] adUnits);
    /// <summary>
    /// Each wrapper passes the game's PauseEvent straight to this method, so its signature has to
    /// fit that event.
    /// </summary>
    void onApplicationPause(bool paused);

    void loadISDemandOnlyInterstitial(string instanceId);
    bool isISDemandOnlyInterstitialReady(string instanceId);
    void showISDemandOnlyInterstitial(string instanceId);

    /// <summary>Videos load by themselves.</summary>
    bool isISDemandOnlyRewardedVideoAvailable(string instanceId);
    void showISDemandOnlyRewardedVideo(string instanceId);

    void validateIntegration();
    string getAdvertiserId();
}
