/*
 * Provides rewarded films without any waiting: a request yields its film during the call, and
 * showing it reports success at once. One object is service, request and film.
 */
using ZKQuorl.Ads;

namespace Career;

/// <summary>There is always a film, and it's over at once.</summary>
sealed class Films : IAds, IRewardedAds, IRewardedAdRequest, IRewardedObject
{
    public IDevAds DevTools => throw new NotSupportedException();
    public IRewardedAds Rewarded => this;
    public INativeAds? Native => null;
    public IInterstitialAds? Interstitial => null;
    public IBannerAds? Banner => null;

    /// <summary>
    /// Calls only whenValid, and before it returns.
    /// </summary>
    public IRewardedAdRequest GetRewardedAdRequest(AdLocation gameLocation, Action<IRewardedObject>? whenValid, Action? whenInvalidated, Action? whenFinished)
    {
        whenValid?.Invoke(this);
        return this;
    }

    public void Cancel() { }
    public void ShowAd(Action<bool> callback) => callback(true);
}
