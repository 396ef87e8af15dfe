using System.Globalization;

namespace ZKQuorl.Services;

/// <summary>Events with all their parameters, screens, and properties of the player, some of which count up.</summary>
sealed class ZKAnalyticsFirebase : IAnalyticsSystem
{
    readonly List<KeyValuePair<string, object>> eventParameters = new(16);

    static IPlayerEvents? Client => OutsideServices.PlayerEvents;

    public void Initialize() => this.Try(static () =>
    {
        if (Client is { } client) client.Collects = true;
    });

    public void SendEvent(string eventType, IReadOnlyList<AnalyticsParameter> parameters)
    {
        eventParameters.Clear();
        foreach (var parameter in parameters) eventParameters.Add(new(parameter.parameterKey, parameter.parameterValue));
        Send(eventType);
    }

    public void SendEvent(string eventType, IReadOnlyDictionary<string, string> parameters)
    {
        eventParameters.Clear();
        foreach (var (key, value) in parameters) eventParameters.Add(new(key, value));
        Send(eventType);
    }

    void Send(string eventType) => this.Try(() => Client?.Log(eventType, eventParameters));

    public void SetUserProperty(string propertyName, string propertyValue)
    {
        this.Log("Setting user property {0} to {1}", propertyName, propertyValue);
        this.Try(() => Client?.SetUserProperty(propertyName, propertyValue));
    }

    public void IncrementUserProperty(string propertyName, int value)
    {
        string key = "user_property_" + propertyName;
        int sum = Preferences.Get(key, 0) + value;
        Preferences.Set(key, sum);
        SetUserProperty(propertyName, sum.ToString(CultureInfo.InvariantCulture));
    }

    public void SetScreen(string screenName) => this.Try(() => Client?.SetScreen(Scenes.Active.Name, screenName));

    public void LogPurchase(string productID, float currencyAmount, string currencyCode) { }
    public void OnApplicationPause(bool pause) { }
}
