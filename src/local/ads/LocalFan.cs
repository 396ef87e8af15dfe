/*
 * Gives each ad its own placement and its own LocalAds, so loading one ad doesn't make another
 * ready, even for the same placement. Results come through the settable callbacks, which are
 * looked up when the result arrives and may be set after LoadAd.
 */
using ZKQuorl.Ads.Networks;

namespace Local;

/// <summary>Makes an ad for each load. A broken one disappears without a word.</summary>
sealed class LocalFan : IFanKit
{
    sealed class Ad(string placement) : IFanAd
    {
        readonly LocalAds ads = new("facebookaudience");

        public Action? DidLoad { get; set; }
        public Action<string>? DidFailWithError { get; set; }
        public Action? DidFail { get; set; }
        public Action? Complete { get; set; }
        public Action? DidClick { get; set; }
        public Action? DidClose { get; set; }
        public Action? ActivityDestroyed { get; set; }

        public void Register(SceneObject scene) { }

        public void LoadAd() => ads.Load(placement, has =>
        {
            if (has) DidLoad?.Invoke();
            else DidFailWithError?.Invoke("No fill");
        });

        /// <summary>
        /// A failed show calls ActivityDestroyed only, neither DidClose nor DidFail.
        /// </summary>
        public void Show() => ads.Show(placement, opened: () => { }, () => Complete?.Invoke(), () => DidClose?.Invoke(), () => ActivityDestroyed?.Invoke());
        public void Dispose() { }
    }

    public IFanAd CreateRewardedVideoAd(string placementId) => new Ad(placementId);
    public IFanAd CreateInterstitialAd(string placementId) => new Ad(placementId);
}
