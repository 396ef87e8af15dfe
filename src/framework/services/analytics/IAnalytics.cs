namespace ZKQuorl.Services;

/// <summary>Where the game reports what happens in it.</summary>
public interface IAnalytics
{
    void SetScreen(string screenName);
    void SetUserProperty(string propertyName, string propertyValue);
    void IncrementUserProperty(string propertyName, int increment);
    void LogPurchase(string purchaseID, float currencyAmount, string currencyCode, bool isValid);
    void SendEvent(string eventName, IReadOnlyList<AnalyticsParameter> eventParameters);
}

public interface IUserPropertyManager
{
    void SetUserProperty(string propertyName, string propertyValue);
    void IncrementUserProperty(string propertyName, int increment);
}

/// <summary>One outside service that events go to.</summary>
public interface IAnalyticsSystem
{
    void Initialize();
    void SendEvent(string eventType, IReadOnlyList<AnalyticsParameter> parameters);
    void SendEvent(string eventType, IReadOnlyDictionary<string, string> parameters);
    void SetUserProperty(string propertyName, string propertyValue);
    void SetScreen(string screenName);
    void LogPurchase(string productID, float currencyAmount, string currencyCode);
    void IncrementUserProperty(string propertyName, int value);
    void OnApplicationPause(bool pause);
}
