namespace ZKQuorl.Ads;

/// <summary>Ads that fill the screen between two others.</summary>
public interface IInterstitialAds
{
    /// <param name="whenClosed">Called once: when the ad is gone, or at once when there is none.</param>
    void ShowAd(AdLocation adLocation, Action? whenClosed);
}
