namespace ZKQuorl.Services;

/// <summary>Counts what people do in an app, for the ads that brought them.</summary>
public interface IAppEvents
{
    bool IsInitialized { get; }
    void Initialize(Action done);
    void ActivateApp();
    void Log(string name, IReadOnlyDictionary<string, object> parameters);
    void LogPurchase(float amount, string currency);
}

/// <summary>Follows players through the game, with properties that describe them.</summary>
public interface IPlayerEvents
{
    bool Collects { set; }
    void Log(string name, IReadOnlyList<KeyValuePair<string, object>> parameters);
    void SetUserProperty(string name, string value);
    void SetScreen(string screen, string screenClass);
}

/// <summary>Tells which advertisement a purchase goes back to.</summary>
public interface IAttribution
{
    void Log(string name, IReadOnlyDictionary<string, string> parameters);
}
