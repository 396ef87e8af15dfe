/*
 * Plays Chartboost's part with two separate sets of ads, rewarded and interstitial, each on its
 * own LocalAds. A show first needs a yes from a subscriber of shouldDisplay, then goes to
 * LocalAds, and ends in End whether it was seen or failed.
 */
using ZKQuorl.Ads.Networks;

namespace Local;

#pragma warning disable CS0067 // Nobody clicks on these ads.

/// <summary>Asks before it displays, and reports the end twice.</summary>
sealed class LocalChartboost : IChartboostKit
{
    sealed class Ads : IChartboostAds
    {
        readonly LocalAds ads = new("chartboost");

        public event Action<string>? didCache, didDismiss, didClose, didClick;
        public event Func<string, bool?>? shouldDisplay;
        public event Action<string, int>? didComplete;
        public event Action<string, string>? didFailToLoad;

        public bool Has(string placement) => ads.Has(placement);

        public void Cache(string placement) => ads.Load(placement, has =>
        {
            if (has) didCache?.Invoke(placement);
            else didFailToLoad?.Invoke(placement, "NoAdFound");
        });

        public void Show(string placement)
        {
            // Invoking the event directly would return only the last subscriber's answer, so each
            // is asked in turn. ToList has them all asked before the answers are looked at. One
            // true is enough; with only false, null or no subscriber nothing is shown and no event
            // follows.
            var answers = shouldDisplay?.GetInvocationList().Cast<Func<string, bool?>>().Select(ask => ask(placement)).ToList() ?? [];
            if (!answers.Contains(true)) return;
            ads.Show(placement,
                opened: () => { }, rewarded: () => didComplete?.Invoke(placement, 1), closed: () => End(placement), failed: () => End(placement));
        }

        void End(string placement)
        {
            didDismiss?.Invoke(placement);
            didClose?.Invoke(placement);
        }
    }

    public event Action<bool>? didInitialize;
    public bool isInitialized { get; private set; }
    public IChartboostAds RewardedVideo { get; } = new Ads();
    public IChartboostAds Interstitial { get; } = new Ads();

    /// <summary>
    /// The assignment is the argument, so handlers already find isInitialized true when they are
    /// called.
    /// </summary>
    public void CreateWithAppId(string appId, string appSignature) => Mood.After(.1f, () => didInitialize?.Invoke(isInitialized = true));
    public void setAutoCacheAds(bool autoCache) { }
    public void setPIDataUseConsent(CBPIDataUseConsent consent) { }
}
