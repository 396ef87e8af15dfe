/*
 * Keeps one rewarded video in stock for all instances, and interstitials by instance. Initialising
 * starts the first video load, and each show starts the next, so nobody has to ask for videos.
 * Interstitials load only on request. Changes in the stock of videos are told to the instances
 * that have asked about it.
 */
using ZKQuorl.Ads.Networks;

namespace Local;

#pragma warning disable CS0067 // Nobody clicks on these ads.

/// <summary>Loads videos by itself, and says when it has one.</summary>
sealed class LocalIronSource : IIronSourceKit
{
    static readonly IronSourcePlacement placement = new("DefaultRewardedVideo", "life", 1);

    // One for all instances.
    const string Video = "any instance";

    /// <summary>
    /// Rewarded videos are stored under the single key Video, interstitials under their instance.
    /// Both use the same network name and so the same fault setting.
    /// </summary>
    readonly LocalAds videos = new("supersonic"), interstitials = new("supersonic");
    /// <summary>
    /// Filled by isISDemandOnlyRewardedVideoAvailable and read by Tell. An instance that has never
    /// asked hears of no change.
    /// </summary>
    readonly HashSet<string> asked = [];

    public event Action<string>? onInterstitialAdClicked, onInterstitialAdClosed, onInterstitialAdOpened, onInterstitialAdReady;
    public event Action<string, IronSourceError>? onInterstitialAdLoadFailed, onInterstitialAdShowFailed, onRewardedVideoAdShowFailed;
    public event Action<string>? onRewardedVideoAdClosed, onRewardedVideoAdOpened;
    public event Action<string, IronSourcePlacement>? onRewardedVideoAdClicked, onRewardedVideoAdRewarded;
    public event Action<string, bool>? onRewardedVideoAvailabilityChanged;

    public void setClientSideCallbacks(bool enabled) { }
    public void setConsent(bool hasConsented) { }
    public void initISDemandOnly(string appKey, params IronSourceAdUnits[] adUnits) => LoadVideo();
    public void onApplicationPause(bool paused) { }
    public void validateIntegration() { }
    public string getAdvertiserId() => "nobody";

    public bool isISDemandOnlyRewardedVideoAvailable(string instanceId)
    {
        asked.Add(instanceId);
        return videos.Has(Video);
    }

    /// <summary>
    /// Starts over after each load without an ad, so with the fault "empty" it keeps trying, and
    /// finds a video once the setting changes.
    /// </summary>
    void LoadVideo() => videos.Load(Video, has =>
    {
        if (has) Tell(true);
        else LoadVideo();
    });

    void Tell(bool available)
    {
        foreach (var instance in asked) onRewardedVideoAvailabilityChanged?.Invoke(instance, available);
    }

    public void showISDemandOnlyRewardedVideo(string instanceId)
    {
        videos.Show(Video,
            opened: () => onRewardedVideoAdOpened?.Invoke(instanceId),
            rewarded: () => onRewardedVideoAdRewarded?.Invoke(instanceId, placement),
            closed: () => onRewardedVideoAdClosed?.Invoke(instanceId),
            failed: () => onRewardedVideoAdShowFailed?.Invoke(instanceId, new(509, "Show Fail - No ads to show")));
        // LocalAds takes the video out of stock at the start of a show, even one that fails. The
        // opened event is raised within Show and so comes before this news, while a failure is
        // reported later, after it.
        Tell(false);
        LoadVideo();
    }

    public bool isISDemandOnlyInterstitialReady(string instanceId) => interstitials.Has(instanceId);

    public void loadISDemandOnlyInterstitial(string instanceId) => interstitials.Load(instanceId, has =>
    {
        if (has) onInterstitialAdReady?.Invoke(instanceId);
        else onInterstitialAdLoadFailed?.Invoke(instanceId, new(509, "Load Fail - No fill"));
    });

    /// <summary>
    /// An interstitial earns nothing, so the reward is dropped.
    /// </summary>
    public void showISDemandOnlyInterstitial(string instanceId) => interstitials.Show(instanceId,
        opened: () => onInterstitialAdOpened?.Invoke(instanceId),
        rewarded: () => { },
        closed: () => onInterstitialAdClosed?.Invoke(instanceId),
        failed: () => onInterstitialAdShowFailed?.Invoke(instanceId, new(509, "Show Fail - No ads to show")));
}
