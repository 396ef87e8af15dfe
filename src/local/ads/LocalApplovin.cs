/*
 * Tells how loads and shows go as plain texts, through the one event Reported. Two Ads, one
 * rewarded and one interstitial, run the same code and differ only in the four texts they are
 * given. Each has its own LocalAds, so a zone loaded in one isn't ready in the other.
 */
using ZKQuorl.Ads.Networks;

namespace Local;

/// <summary>Tells everything in texts.</summary>
sealed class LocalApplovin : IApplovinKit
{
    sealed class Ads(LocalApplovin kit, string loaded, string failed, string displayed, string hidden) : IApplovinAds
    {
        readonly LocalAds ads = new("applovin");

        public bool IsReady(string zoneId) => ads.Has(zoneId);
        public void Load(string zoneId) => ads.Load(zoneId, has => kit.Report(has ? loaded : failed));

        public void Show(string zoneId)
        {
            // Read when the ad closes, and LocalAds gives the reward before that unless the fault
            // is "late". Then the close reports REWARDED_CLOSED_BY_USER first and the reward text
            // follows.
            bool earned = false;
            ads.Show(zoneId,
                opened: () => kit.Report(displayed, ApplovinEventNames.VIDEO_BEGAN),
                rewarded: () =>
                {
                    earned = true;
                    kit.Report(ApplovinEventNames.REWARDED + "|1|life");
                },
                closed: () => kit.Report(ApplovinEventNames.VIDEO_STOPPED, earned ? "" : ApplovinEventNames.REWARDED_CLOSED_BY_USER, hidden),
                failed: () => kit.Report(hidden));
        }
    }

    public LocalApplovin()
    {
        Rewarded = new Ads(this, ApplovinEventNames.REWARDED_VIDEO_LOADED, ApplovinEventNames.REWARDED_FAIL_LOADED, ApplovinEventNames.REWARDED_DISPLAYED,
            ApplovinEventNames.REWARDED_VIDEO_CLOSED);
        Interstitial = new Ads(this, ApplovinEventNames.INTERSTITIAL_VIDEO_LOADED, ApplovinEventNames.INTERSTITIAL_FAIL_LOADED,
            ApplovinEventNames.INTERSTITIAL_DISPLAYED, ApplovinEventNames.INTERSTITIAL_VIDEO_CLOSED);
    }

    public event Action<string>? Reported;
    public IApplovinAds Rewarded { get; }
    public IApplovinAds Interstitial { get; }

    /// <summary>
    /// Sends the texts in the order given, empty ones too: a show that earned its reward sends ""
    /// between VIDEO_STOPPED and the hidden text.
    /// </summary>
    void Report(params string[] texts)
    {
        foreach (var text in texts) Reported?.Invoke(text);
    }

    public void SetSdkKey(string key) { }
    public void InitializeSdk() { }
    public void SetHasUserConsent(string consent) { }
}
