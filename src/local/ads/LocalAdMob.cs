/*
 * Passes each load and show on to a LocalAds under the name "adx" and turns its callbacks into
 * AdMob's events. Each ad keeps its own LocalAds, and its events go through the thread pool while
 * the caller blocks until the handlers are done.
 */
using ZKQuorl.Ads.Networks;

namespace Local;

#pragma warning disable CS0067 // Nobody clicks on these ads.

/// <summary>Reports from other threads. The game waits for them meanwhile, so that every run is the same.</summary>
sealed class LocalAdMob : IAdMobKit
{
    sealed class Ad : IAdMobAd
    {
        readonly LocalAds ads = new("adx");
        /// <summary>
        /// Set by LoadAd and read by IsLoaded and Show, so an ad answers for the unit it was last
        /// told to load.
        /// </summary>
        string unit = "";

        public event Action? OnAdLoaded, OnAdOpening, OnAdStarted, OnAdClosed, OnAdLeavingApplication;
        public event Action<string>? OnAdFailedToLoad;
        public event Action<string, double>? OnAdRewarded;

        /// <summary>
        /// Wait also brings a handler's exception back to the caller, wrapped in an
        /// AggregateException.
        /// </summary>
        static void Report(Action report) => Task.Run(report).Wait();

        public void LoadAd(string adUnitId)
        {
            unit = adUnitId;
            ads.Load(unit, has => Report(() =>
            {
                if (has) OnAdLoaded?.Invoke();
                else OnAdFailedToLoad?.Invoke("no fill");
            }));
        }

        public bool IsLoaded() => ads.Has(unit);

        /// <summary>
        /// A show that fails raises OnAdClosed alone, with no opening before it.
        /// </summary>
        public void Show() => ads.Show(unit,
            opened: () => Report(() => { OnAdOpening?.Invoke(); OnAdStarted?.Invoke(); }),
            rewarded: () => Report(() => OnAdRewarded?.Invoke("life", 1)),
            closed: () => Report(() => OnAdClosed?.Invoke()),
            failed: () => Report(() => OnAdClosed?.Invoke()));
    }

    public IAdMobAd RewardBasedVideoAd { get; } = new Ad();
    public IAdMobAd CreateInterstitialAd() => new Ad();
    public void SetiOSAppPauseOnBackground(bool pause) { }
    public void Initialize(string appId) { }
}
