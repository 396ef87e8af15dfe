/*
 * Maps Vungle's calls onto one LocalAds by placement. A show raises a start event and a single
 * finish event, which carries the reward as IsCompletedView.
 */
using ZKQuorl.Ads.Networks;

namespace Local;

/// <summary>Tells how a show went when it's over.</summary>
sealed class LocalVungle : IVungleKit
{
    readonly LocalAds ads = new("vungle");

    public event Action<string>? onLogEvent, onAdStartedEvent;
    public event Action<string, string>? onPlacementPreparedEvent;
    public event Action<string, bool>? adPlayableEvent;
    public event Action<string, AdFinishedEventArgs>? onAdFinishedEvent;

    public void init(string appId) => onLogEvent?.Invoke("started");
    public void updateConsentStatus(VungleConsent consent, string version) { }
    public void onPause() { }
    public void onResume() { }
    public void setLogEnable(bool enabled) { }
    public bool isAdvertAvailable(string placementId) => ads.Has(placementId);

    public void loadAd(string placementId) => ads.Load(placementId, has =>
    {
        if (has) onPlacementPreparedEvent?.Invoke(placementId, "no bids");
        // Raised with or without an ad, and after the prepared event when there is one.
        adPlayableEvent?.Invoke(placementId, has);
    });

    public void playAd(string placementId)
    {
        bool earned = false;
        // Reads earned when the show ends, so a reward that comes "late" still counts as not
        // completed. A broken show finishes here as well, without having started.
        void Finish() => onAdFinishedEvent?.Invoke(placementId, new(WasCallToActionClicked: false, IsCompletedView: earned));
        ads.Show(placementId, opened: () => onAdStartedEvent?.Invoke(placementId), rewarded: () => earned = true, closed: Finish, failed: Finish);
    }
}
