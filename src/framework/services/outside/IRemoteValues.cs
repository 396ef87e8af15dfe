namespace ZKQuorl.Services;

public enum FetchStatus { Success = 0, Failure = 1, Pending = 2 }

/// <summary>Settings that can be changed from outside while the game is in players' hands.</summary>
public interface IRemoteValues
{
    void SetDefaults(IReadOnlyDictionary<string, string> values);
    Task Fetch();
    FetchStatus LastFetch { get; }
    string FailureReason { get; }
    /// <summary>Makes what was fetched visible to later reads.</summary>
    void Activate();
    /// <summary>The value in force; null for a key known neither there nor here.</summary>
    string? Read(string key);
    bool DeveloperMode { set; }
}
