using System.Globalization;
using System.Text;

namespace ZKQuorl.Services;

/// <summary>Passes every event, screen, property and purchase on to all analytics services, in one order.</summary>
public sealed class ZKAnalytics : ZKSingleton<ZKAnalytics>, IUserPropertyManager, IAnalytics
{
    const string Letters = "abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789";

    readonly List<IAnalyticsSystem> analyticsSystems = [];

    protected override void OnCreated()
    {
        base.OnCreated();
        analyticsSystems.AddRange([new ZKAnalyticsFacebook(), new ZKAnalyticsFirebase(), new ZKAnalyticsAppsFlyer()]);
        foreach (var system in analyticsSystems) system.Initialize();
    }

    protected override void OnAppPaused(bool paused)
    {
        foreach (var system in analyticsSystems) system.OnApplicationPause(paused);
    }

    public void SendEvent(string eventName, IReadOnlyList<AnalyticsParameter> eventParameters)
    {
        this.LogColor(CreateEventLogString(eventName, eventParameters), "#419bf4");
        foreach (var system in analyticsSystems) system.SendEvent(eventName, eventParameters);
    }

    public void SetScreen(string screenName)
    {
        this.Log("SetScreen :: " + screenName);
        foreach (var system in analyticsSystems) system.SetScreen(screenName);
    }

    public void SetUserProperty(string propertyName, string propertyValue)
    {
        foreach (var system in analyticsSystems) system.SetUserProperty(propertyName, propertyValue);
    }

    public void IncrementUserProperty(string propertyName, int increment)
    {
        foreach (var system in analyticsSystems) system.IncrementUserProperty(propertyName, increment);
    }

    /// <summary>Purchases of developers and those the store doesn't confirm are nobody's revenue.</summary>
    public void LogPurchase(string purchaseID, float currencyAmount, string currencyCode, bool isValid)
    {
        if (!isValid || BuildConfig.Get().DebugBuild) return;
        foreach (var system in analyticsSystems) system.LogPurchase(purchaseID, currencyAmount, currencyCode);
    }

    /// <summary>A fresh identifier for a transaction or request: device, time and ten letters of chance.</summary>
    public static string GenerateUniqueString()
    {
        var text = new StringBuilder(Device.UniqueIdentifier).Append(Time.Now.ToString(CultureInfo.InvariantCulture));
        for (int i = 0; i < 10; i++) text.Append(Letters[Random.Looks.Range(0, Letters.Length)]);
        return text.ToString();
    }

    public static string CreateEventLogString(string eventName, IReadOnlyList<AnalyticsParameter> parameters) =>
        $"[{eventName}:{string.Join(",", parameters.Select(p => $"\n    {p}"))}]";
}
