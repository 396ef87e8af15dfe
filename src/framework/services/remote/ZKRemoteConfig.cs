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

/// <summary>Answers what the configured value of a key is. Start-up waits for the remote side, but never longer than ten seconds.</summary>
public sealed class ZKRemoteConfig : IZKAppComponent, IRemoteConfig
{
    const float LongestWait = 10;
    const int Experiments = 4;

    readonly List<IRemoteConfigSystem> remoteConfigSystems = [];
    bool initialized;

    public event Action? FinishedInitialization;

    public static ZKRemoteConfig? Instance => ZKApp.IsInitialized ? ZKApp.RemoteConfig as ZKRemoteConfig : null;

    public IReadOnlyDictionary<string, string> DefaultValues { get; private set; } = new Dictionary<string, string>();

    public bool Initialized() => initialized;

    public void Initialize()
    {
        DefaultValues = RemoteConfigSystem.GetDefaultValues();
        // Values that were fetched stay in force through a restart.
        if (initialized) return;
        ZKTimer.RunWithDelay(LongestWait, () => DispachFetchCompleteEvent(true), 1);
        if (OutsideServices.RemoteValues is { } client)
        {
            var source = new ZKRemoteConfigFirebase(client);
            remoteConfigSystems.Add(source);
            source.OnCompleteFetch += OnFetchComplete;
            source.Initialize();
        }
        if (remoteConfigSystems.Count == 0) DispachFetchCompleteEvent(false);
    }

    public void OnFetchComplete(object? sender, EventArgs arguments) => DispachFetchCompleteEvent(false);

    /// <summary>Answer and time-out both come here, and only the first of them counts.</summary>
    public void DispachFetchCompleteEvent(bool timeout)
    {
        if (initialized) return;
        this.Log("Fetch Completed. Timeout: {0}.", timeout);
        if (timeout) this.LogWarning("[ZKRemoteConfig] Timeout, move on.");
        SetExperimentUserProperty();
        initialized = true;
        this.Log("Initialized: {0}", initialized);
        FinishedInitialization?.Invoke();
    }

    public void SetExperimentUserProperty()
    {
        for (int i = 1; i <= Experiments; i++)
        {
            string name = $"experiment_{i}";
            // Built-in texts come with their quotes.
            if (GetValue(name)?.Trim('"') is not { Length: > 0 } value || value == "empty") return;
            ZKAnalytics.Instance.SetUserProperty(name, value);
        }
    }

    public void SetDeveloperMode()
    {
        foreach (var source in remoteConfigSystems) source.SetDeveloperMode();
    }

    public string GetDefaultValue(string key)
    {
        if (DefaultValues.TryGetValue(key, out var value)) return value;
        this.LogError("{0} key not found in default values!", key);
        return "";
    }

    public string GetRemoteValue(string key) =>
        remoteConfigSystems.Find(s => s.HasKeyValue(key))?.GetStringValue(key) ?? "";

    public string? GetValue(string key)
    {
        string remote = GetRemoteValue(key);
        if (remote.Length > 0) return RemoteConfigFallbackStrategy.Complement(remote, DefaultValues.GetValueOrDefault(key, ""));
        this.Log("{0} key not found in remote falling back to default", key);
        return GetDefaultValue(key);
    }

    /// <summary>A remote value that can't be read is logged, and the built-in one counts.</summary>
    public T? GetValue<T>(string key) where T : class
    {
        var result = Read<T>(GetValue(key)) ?? Read<T>(DefaultValues.GetValueOrDefault(key));
        ZKDebug.Assert(result is not null, $"Cant get key {key} on {typeof(T).FullName} type!");
        return result;
    }

    static T? Read<T>(string? text) where T : class => string.IsNullOrEmpty(text) ? null : JsonUtils.DeserializeObject<T>(text);
}
