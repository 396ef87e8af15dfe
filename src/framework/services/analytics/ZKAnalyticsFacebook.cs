namespace ZKQuorl.Services;

/// <summary>App events: names with parameters, of which the last of a name counts, and purchases.</summary>
sealed class ZKAnalyticsFacebook : IAnalyticsSystem
{
    readonly Dictionary<string, object> eventParameters = [];

    static IAppEvents? Client => OutsideServices.AppEvents;

    public void Initialize() => this.Try(static () =>
    {
        if (Client is not { } client) return;
        if (client.IsInitialized) client.ActivateApp();
        else client.Initialize(client.ActivateApp);
    });

    public void SendEvent(string eventType, IReadOnlyList<AnalyticsParameter> parameters)
    {
        eventParameters.Clear();
        foreach (var parameter in parameters) eventParameters[parameter.parameterKey] = parameter.parameterValue;
        Send(eventType);
    }

    public void SendEvent(string eventType, IReadOnlyDictionary<string, string> parameters)
    {
        eventParameters.Clear();
        foreach (var (key, value) in parameters) eventParameters[key] = value;
        Send(eventType);
    }

    void Send(string eventType)
    {
        try { Client?.Log(eventType, eventParameters); }
        catch (Exception e) { Log.Warning("[ZKAnalyticsFacebook] Sending the app event failed", eventType, e); }
    }

    public void LogPurchase(string productID, float currencyAmount, string currencyCode) => this.Try(() => Client?.LogPurchase(currencyAmount, currencyCode));

    public void SetUserProperty(string propertyName, string propertyValue) { }
    public void SetScreen(string screenName) { }
    public void IncrementUserProperty(string propertyName, int value) { }
    public void OnApplicationPause(bool pause) { }
}
