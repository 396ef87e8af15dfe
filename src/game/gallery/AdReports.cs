/*
 * Listens as an analytics receiver and turns events about rewarded ads into short phrases, raised
 * through Told with the place they belong to. Only SendEvent does anything; the other calls of
 * IAnalytics are accepted and ignored.
 */
using ZKQuorl.Ads;

namespace Lunvik.Gallery;

/// <summary>Turns the reports on ads into words: who was asked, who had none, who served.</summary>
sealed class AdReports : IAnalytics
{
    /// <summary>The place, and what happened there.</summary>
    public event Action<string, string>? Told;

    public void SendEvent(string eventName, IReadOnlyList<AnalyticsParameter> eventParameters)
    {
        // A missing parameter or a null value reads as an empty text, so the comparisons below
        // simply fail.
        string Read(string key) => eventParameters.FirstOrDefault(p => p.parameterKey == key).parameterValue?.ToString() ?? "";
        string network = Read("tadnetwork");
        // A completed cache with tcache_completed "0" and aborted "1" becomes "takes too long"
        // after the network's name. A denial whose cap isn't "0" falls through to null and stays
        // untold.
        string? what = eventName switch
        {
            "zk_ads_request" => network + " is asked",
            "zk_ads_cache_completed" => network + (Read("tcache_completed") == "1" ? " has an ad" : Read("aborted") == "1" ? " takes too long" : " has none"),
            "zk_ads_impression" => network + " shows it",
            "zk_ads_impression_completed" => Read("complete") == "1" ? "reward!" : "no reward",
            "zk_ads_network_error" => network + " can't show it",
            "zk_ads_impression_denied" or "zk_ads_cache_denied" when Read("cap") == "0" => "that's enough for a while",
            _ => null,
        };
        if (what is not null && Read("tadtype") == AdTypeConverter.AdTypeToString(AdType.Rewarded)) Told?.Invoke(Read("tadlocation"), what);
    }

    public void SetScreen(string screenName) { }
    public void SetUserProperty(string propertyName, string propertyValue) { }
    public void IncrementUserProperty(string propertyName, int increment) { }
    public void LogPurchase(string purchaseID, float currencyAmount, string currencyCode, bool isValid) { }
}
