/*
 * Builds playerCredits in layers, each overwriting the one before: configured assets, remote
 * values, then stored balances. Changes start the timer through PersistSoon; the timer, a pause,
 * lost focus and Shutdown all lead to PersistChanges, which saves only while the timer runs.
 * ForcePersist does the writing and can also be called directly.
 */
namespace ZKQuorl.Services;

/// <summary>Keeps the player's balances, and saves them ten seconds after the first change or sooner when the game may end.</summary>
public sealed partial class CreditManager(IZKObjectSerializer serializer, IRemoteConfig remoteConfig, ITimerFactory timerFactory, IShopAnalytics shopAnalytics)
    : IDevCredits, IZKAppComponent
{
    const string CREDITS_PATH = "ZKShop", PERSISTENT_CREDITS_KEY = "_ZKCreditManager", REMOTE_CONFIG_CREDITS_KEY = "DefaultCredits";
    const float PERSIST_DELAY_IN_SECONDS = 10;

    /// <summary>
    /// Append drops names missing here, so LoadDefaults has to fill it before remote or stored
    /// balances are read.
    /// </summary>
    static readonly HashSet<string> validCreditNames = [];

    readonly Dictionary<string, double> playerCredits = [];
    /// <summary>
    /// Running means that there are unsaved changes.
    /// </summary>
    ITimer? timer;
    bool initialized;

    public event Action<string>? CreditChangedEvent;
    public event Action? Persisting;

    public IReadOnlyCollection<string> CreditKeys => playerCredits.Keys;

    public bool Initialized() => initialized;

    /// <summary>Stored balances beat remote ones, and those the built-in.</summary>
    public void Initialize()
    {
        timer ??= timerFactory.CreateTimer(PERSIST_DELAY_IN_SECONDS, PersistChanges);
        LoadDefaults();
        LoadStored();
        initialized = true;
    }

    public void Shutdown()
    {
        // Has to come first: ForcePersist writes nothing once initialized is false, and after
        // Clear it would write an empty set.
        PersistChanges();
        playerCredits.Clear();
        initialized = false;
    }

    public void ForcePersist()
    {
        // Outside Initialize and Shutdown the dictionary doesn't hold the player's balances, and
        // saving it would overwrite the stored ones.
        if (!initialized) return;
        serializer.SaveTogether(() =>
        {
            serializer.SerializeAndSave(PERSISTENT_CREDITS_KEY, playerCredits);
            Persisting?.Invoke();
        });
        this.Log("Saving credits");
    }

    public void NotifyAppPause() => PersistChanges();
    public void NotifyLostFocus() => PersistChanges();

    /// <summary>The timer comes again until the disk has taken them: a save within another one may be lost with that.</summary>
    void PersistChanges()
    {
        if (timer is { IsActive: true } && serializer.SaveTogether(ForcePersist)) timer.Stop();
    }

    // A running timer isn't started again, or steady play would put off the save for ever.
    void PersistSoon()
    {
        if (timer is { IsActive: false }) timer.Start();
    }

    public void LoadDefaultConfigs()
    {
        playerCredits.Clear();
        LoadDefaults();
        PersistSoon();
    }

    /// <summary>
    /// Resets one credit and keeps the rest. With HC 7 and SC 3 owned and defaults of 5 and 0,
    /// resetting HC loads 5 and 0, then puts back HC 5 and SC 3.
    /// </summary>
    public void LoadDefaultCreditValue(string creditName)
    {
        var balances = new Dictionary<string, double>(playerCredits);
        LoadDefaults();
        if (playerCredits.TryGetValue(creditName, out double value)) balances[creditName] = value;
        Append(balances);
        PersistSoon();
    }

    /// <summary>
    /// Writes only to memory: stored balances replace the present ones, and no save is scheduled.
    /// </summary>
    public void LoadAndWriteDatabaseValues() => LoadStored();

    void LoadDefaults()
    {
        var configured = Resources.LoadAll<ZKCreditConfig>(CREDITS_PATH).SelectMany(c => c.credits).ToList();
        foreach (var credit in configured) validCreditNames.Add(credit.Name);
        // A credit named in several configs gets the value of the last one read.
        foreach (var credit in configured) playerCredits[credit.Name] = credit.Value;
        if (playerCredits.Count == 0)
            this.LogError("When using the Credit Manager must have at least one credit configuration at Resources/ZKShop.");
        Append(remoteConfig.GetValue<Dictionary<string, double>>(REMOTE_CONFIG_CREDITS_KEY));
    }

    void LoadStored() => Append(serializer.LoadAndDeserialize<Dictionary<string, double>>(PERSISTENT_CREDITS_KEY));

    /// <summary>
    /// Null changes nothing. An unknown name or a negative value is skipped, so the balance from
    /// the layer before stays; 0 is accepted.
    /// </summary>
    void Append(Dictionary<string, double>? balances)
    {
        if (balances is null) return;
        foreach (var (name, value) in balances)
            if (validCreditNames.Contains(name) && value >= 0) playerCredits[name] = value;
        this.Log(serializer.SerializeToJson(balances));
    }
}
