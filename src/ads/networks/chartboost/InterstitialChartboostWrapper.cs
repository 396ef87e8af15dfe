/*
 * Ends an interstitial show in two steps: a dismiss raises Ended, a close resolves the promise and
 * raises Closed.
 */
namespace ZKQuorl.Ads.Networks;

public sealed class InterstitialChartboostWrapper : ChartboostWrapper, IInterstitialNetwork
{
    public InterstitialChartboostWrapper(IChartboostKit kit, Dictionary<AdLocation, string> placementMap) : base(kit.Interstitial, placementMap)
    {
        kit.Interstitial.didDismiss += OnChartboostDismissInterstitialVideo;
        kit.Interstitial.didClose += OnChartboostCloseEvent;
    }

    void OnChartboostDismissInterstitialVideo(string placement)
    {
        // showingLocation stays set, since the close report still has to match it.
        if (GetLocationFromPlacementId(placement) is { } location) RaiseEnded(location);
    }

    void OnChartboostCloseEvent(string placement)
    {
        if (GetLocationFromPlacementId(placement) is not { } location) return;
        // Cleared first, so a show begun by what follows keeps its own place.
        showingLocation = null;
        Resolve(ref showingAdPromise);
        RaiseClosed(location);
    }
}
