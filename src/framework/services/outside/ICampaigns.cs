namespace ZKQuorl.Services;

/// <summary>A message that waits for something to happen in the game.</summary>
public interface ICampaign
{
    bool CanTrigger(string eventName);
}

/// <summary>The service in which campaigns are made. It shows their messages itself.</summary>
public interface ICampaigns
{
    bool IsInitialized { get; }
    IReadOnlyList<ICampaign> Campaigns { get; }

    /// <summary>Raised when the player has closed a message.</summary>
    event Action? Dismissed;

    void Start(int appId, string appKey);
    /// <summary>Texts for this player, by title and key.</summary>
    void GetUserResources(Action<IReadOnlyDictionary<string, Dictionary<string, string>>> done, Action<Exception> failed);
    void SendEvent(string eventName);
}
