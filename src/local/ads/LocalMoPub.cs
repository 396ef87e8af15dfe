/*
 * Turns the callbacks of LocalAds into MoPub's events, with the ad unit as the placement.
 * Interstitials and rewarded videos are two instances of the same Ads, each with its own stock, so
 * a unit requested from one isn't ready in the other.
 */
using ZKQuorl.Ads.Networks;

namespace Local;

#pragma warning disable CS0067 // Nobody clicks on these ads.

sealed class LocalMoPub : IMoPubKit
{
    sealed class Ads : IMoPubAds
    {
        readonly LocalAds ads = new("mopub");

        public event Action<string>? OnLoaded, OnClicked, OnClosed;
        public event Action<string, string>? OnFailed, OnShowFailed;
        public event Action<string, string, float>? OnReceivedReward;

        public void LoadPluginsForAdUnits(params string[] adUnitIds) { }

        public void Request(string adUnitId) => ads.Load(adUnitId, has =>
        {
            if (has) OnLoaded?.Invoke(adUnitId);
            else OnFailed?.Invoke(adUnitId, "NO_FILL");
        });

        public bool IsReady(string adUnitId) => ads.Has(adUnitId);

        /// <summary>
        /// A show ends in one of two ways: OnClosed after it was seen, or OnShowFailed alone. The
        /// reward comes before OnClosed, or after it with the fault "late".
        /// </summary>
        public void Show(string adUnitId) => ads.Show(adUnitId, opened: () => { },
            rewarded: () => OnReceivedReward?.Invoke(adUnitId, "life", 1),
            closed: () => OnClosed?.Invoke(adUnitId),
            failed: () => OnShowFailed?.Invoke(adUnitId, "VIDEO_PLAYBACK_ERROR"));
    }

    public IMoPubAds Interstitial { get; } = new Ads();
    public IMoPubAds RewardedVideo { get; } = new Ads();
    public void InitializeSdk(string adUnitId) { }
}
