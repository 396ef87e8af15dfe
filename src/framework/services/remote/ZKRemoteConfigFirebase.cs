using System.Globalization;

namespace ZKQuorl.Services;

/// <summary>The values that lie on the cloud's servers.</summary>
sealed class ZKRemoteConfigFirebase(IRemoteValues client) : IRemoteConfigSystem
{
    public event EventHandler? OnCompleteFetch;

    /// <summary>A client that can't even begin has failed to fetch.</summary>
    public void Initialize()
    {
        try
        {
            LoadAndSetRemoteConfigDefaultValues();
            Fetch();
        }
        catch (Exception e) { FetchCompleted(Task.FromException(e)); }
    }

    public void LoadAndSetRemoteConfigDefaultValues() => client.SetDefaults(RemoteConfigSystem.GetDefaultValues());

    /// <summary>The answer comes on any thread; from here on all happens on the main one.</summary>
    public void Fetch()
    {
        client.Fetch().ContinueWith(task => MainThread.Run(() => FetchCompleted(task)), TaskContinuationOptions.ExecuteSynchronously);
    }

    void FetchCompleted(Task task)
    {
        if (task.IsCanceled) this.LogError("Fetch canceled.");
        else if (task.Exception is { } failure) Report(failure);
        else
        {
            this.Log("Fetch completed successfully.");
            ApplyFetchedData();
        }
        if (OnCompleteFetch is null) return;
        this.Log("Executing OnCompleteFetch");
        OnCompleteFetch(this, EventArgs.Empty);
    }

    void Report(AggregateException failure)
    {
        this.LogError("Fetch encountered an error: {0}.", failure.Message);
        foreach (var inner in failure.Flatten().InnerExceptions)
            this.LogError("Inner exception Message: {0}. Stack trace: {1}. Help link {2}", inner.Message, inner.StackTrace ?? "", inner.HelpLink ?? "");
    }

    public void ApplyFetchedData()
    {
        ZKDebug.Log("Applying fetched data ...");
        switch (client.LastFetch)
        {
            case FetchStatus.Success:
                client.Activate();
                ZKDebug.Log("Remote data is available now.");
                break;
            case FetchStatus.Failure:
                ZKDebug.Log("Fetch failed. Failure reason: " + client.FailureReason);
                break;
            case FetchStatus.Pending:
                ZKDebug.Log("Fetch status is pending.");
                break;
        }
    }

    public void SetDeveloperMode() => client.DeveloperMode = true;
    public bool HasKeyValue(string key) => Read(key) is not null;
    public string GetStringValue(string key) => Read(key) ?? "";
    public bool GetBooleanValue(string key) => bool.TryParse(Read(key), out bool value) && value;
    public double GetDoubleValue(string key) => double.TryParse(Read(key), CultureInfo.InvariantCulture, out double value) ? value : 0;

    string? Read(string key) => this.Ask(() => client.Read(key));
}
