/*
 * Gives the interstitial texts to the base's steps and ends the show when the ad is hidden; other
 * names go to base.Follow.
 */
namespace ZKQuorl.Ads.Networks;

public sealed class InterstitialApplovinWrapper(IApplovinKit kit, string interstitialZoneId)
    : ApplovinWrapper(kit, kit.Interstitial, interstitialZoneId, "Interstitial"), IInterstitialNetwork
{
    protected override void Follow(ApplovinEvents report)
    {
        switch (report.Name)
        {
            case ApplovinEventNames.INTERSTITIAL_VIDEO_LOADED: Load(); break;
            case ApplovinEventNames.INTERSTITIAL_FAIL_LOADED: FailToLoad(); break;
            case ApplovinEventNames.INTERSTITIAL_DISPLAYED: Open(); break;
            case ApplovinEventNames.INTERSTITIAL_VIDEO_CLOSED: Close(); break;
            default: base.Follow(report); break;
        }
    }

    void Close()
    {
        if (!IsShowing("[{0}][OnClosed] No location is showing for this reward.", isFault: true)) return;
        var location = showingLocation.Value;
        // Cleared before listeners hear of the close, so a second close report finds nothing
        // showing and is only logged as an error.
        showingLocation = null;
        RaiseClosed(location);
        Resolve(ref showingAdPromise);
    }
}
