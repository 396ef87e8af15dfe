using System.Globalization;

namespace ZKQuorl.Services;

/// <summary>Hears of purchases only.</summary>
sealed class ZKAnalyticsAppsFlyer : IAnalyticsSystem
{
    public void LogPurchase(string productID, float currencyAmount, string currencyCode) =>
        this.Try(() => OutsideServices.Attribution?.Log("af_purchase", new Dictionary<string, string>
        {
            // The service reads a point, whatever the player's language.
            ["af_revenue"] = currencyAmount.ToString(CultureInfo.InvariantCulture),
            ["af_content_type"] = productID,
            ["af_content_id"] = productID,
            ["af_currency"] = currencyCode,
        }));

    public void Initialize() { }
    public void SendEvent(string eventType, IReadOnlyList<AnalyticsParameter> parameters) { }
    public void SendEvent(string eventType, IReadOnlyDictionary<string, string> parameters) { }
    public void SetUserProperty(string propertyName, string propertyValue) { }
    public void SetScreen(string screenName) { }
    public void IncrementUserProperty(string propertyName, int value) { }
    public void OnApplicationPause(bool pause) { }
}
