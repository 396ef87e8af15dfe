namespace ZKQuorl.Services;

/// <summary>What the configured value of a key is: built in, and completed or changed from outside.</summary>
public interface IRemoteConfig
{
    event Action? FinishedInitialization;

    string? GetValue(string key);
    T? GetValue<T>(string key) where T : class;
    string GetRemoteValue(string key);
}

/// <summary>One outside source of values.</summary>
public interface IRemoteConfigSystem
{
    event EventHandler? OnCompleteFetch;

    void Initialize();
    void LoadAndSetRemoteConfigDefaultValues();
    void Fetch();
    void ApplyFetchedData();
    void SetDeveloperMode();
    bool HasKeyValue(string key);
    string GetStringValue(string key);
    bool GetBooleanValue(string key);
    double GetDoubleValue(string key);
}
