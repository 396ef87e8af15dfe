/*
 * Stands in for the ad service in tests: it is its own rewarded part and its own request, so
 * callers get a request, but none of the three callbacks is ever called.
 */
using ZKQuorl.Ads;

namespace Game.Tests;

/// <summary>Where nobody has an ad.</summary>
sealed class NoAds : IAds, IRewardedAds, IRewardedAdRequest
{
    public IDevAds DevTools => throw new NotSupportedException();
    public IRewardedAds Rewarded => this;
    public INativeAds? Native => null;
    public IInterstitialAds? Interstitial => null;
    public IBannerAds? Banner => null;

    public IRewardedAdRequest GetRewardedAdRequest(AdLocation gameLocation, Action<IRewardedObject>? whenValid, Action? whenInvalidated, Action? whenFinished) => this;
    public void Cancel() { }
}
