using Framework.Tests;
using Lunvik.Analytics;
using Lunvik.Persistence;
using Lunvik.Start;
using Microsoft.Data.Sqlite;
using ZKQuorl;
using ZKQuorl.Services;

namespace Game.Tests;

/// <summary>Somebody with a purse and a saved game, who can begin again with what is on the disk.</summary>
sealed class Player : IDisposable
{
    readonly DirectoryInfo data = Directory.CreateTempSubdirectory();
    readonly ContentFolders? content;
    GameDatabase? database;
    int starts;

    /// <param name="files">Content of its own; without any the game's.</param>
    public Player(params (string Path, string Text)[] files)
    {
        if (files is not []) content = new([("resources/BuildConfig/Test.json", """{ "$type": "BuildConfig" }"""), ("resources/ZKShop/Credits.json", """
            { "$type": "ZKCreditConfig", "credits": [ { "Name": "HC", "Value": 50 }, { "Name": "SC", "Value": 100 }, { "Name": "Lives", "Value": 5 }, { "Name": "infinity_lives" } ] }
            """), .. files]);
        Start();
    }

    public World World { get; private set; } = null!;
    public IEventManager Events { get; private set; } = null!;
    public GameDatabase Database => database ??= GameDatabase.GetInstance();
    public RemoteValues Remote { get; } = new();
    public Reports Reports { get; } = new();

    public double this[ZKCreditType credit] => ZKApp.Credits.GetCreditValue(credit.ToString());

    /// <summary>As after a crash: what wasn't saved is gone.</summary>
    public void Start()
    {
        World = content is null ? new() { Data = data.FullName, WaitsForLoads = true } : new() { Content = new(content.Path("")), Data = data.FullName, WaitsForLoads = true };
        // The same luck in each run, and another after each start.
        Random.Seed(++starts);
        GameServices.RegisterService(Events = new ZKEventManager());
        GameServices.RegisterService<IRemoteConfig>(Remote);
        GameServices.RegisterService<IGameAnalyticsParameterHub>(new GameAnalyticsParameterHub());
        var purse = new CreditManager(ZKObjectSerializer.Instance, Remote, ZKTimer.Instance, new ShopAnalytics(Reports));
        purse.Initialize();
        ZKApp.Credits = purse;
        GameStatus.Instance.CreditsSystem = new CreditsSystem(purse);
        database = null;
    }

    /// <summary>From now on <see cref="Reports"/> holds what the game reports.</summary>
    public void HearReports()
    {
        var analytics = new GameAnalytics();
        analytics.Initialize(Reports, GameServices.GetService<IGameAnalyticsParameterHub>()!, Events);
        GameServices.RegisterService<IGameAnalytics>(analytics);
    }

    /// <summary>All of the game that needs no screen.</summary>
    public void LoadGame()
    {
        var audio = new ZKAudio();
        audio.Initialize();
        (ZKApp.Audio, ZKApp.RemoteConfig, ZKApp.Clocks) = (audio, Remote, ZKRealWorldClocks.Create());
        AppController.LoadGame();
        Events = GameServices.GetService<IEventManager>()!;
    }

    /// <summary>As on a full disk: nothing is written into that file until there is room again.</summary>
    public static IDisposable Fill(string file)
    {
        var disk = new SqliteConnection($"Data Source={file};Pooling=False");
        disk.Open();
        disk.BeginTransaction();
        return disk;
    }

    public void Dispose()
    {
        // Another thread may still write what the machine remembers.
        World.Quit();
        database?.Dispose();
        content?.Dispose();
        data.Delete(true);
    }
}

/// <summary>Values from outside, by their key.</summary>
sealed class RemoteValues : IRemoteConfig
{
    public Dictionary<string, string> Values { get; } = [];

    public event Action? FinishedInitialization { add { } remove { } }
    public string? GetValue(string key) => Values.GetValueOrDefault(key);
    public T? GetValue<T>(string key) where T : class => GetValue(key) is { } text ? ZKObjectSerializer.Instance.DeserializeFromJson<T>(text) : null;
    public string GetRemoteValue(string key) => Values.GetValueOrDefault(key, "");
}

/// <summary>Everything that was reported, a line for each event and property.</summary>
sealed class Reports : IAnalytics
{
    public List<string> Lines { get; } = [];

    public void SendEvent(string eventName, IReadOnlyList<AnalyticsParameter> eventParameters) => Lines.Add(string.Join(' ', [eventName, .. eventParameters]));
    public void SetUserProperty(string propertyName, string propertyValue) => Lines.Add($"{propertyName}: {propertyValue}");
    public void IncrementUserProperty(string propertyName, int increment) => Lines.Add($"{propertyName}: +{increment}");
    public void SetScreen(string screenName) { }
    public void LogPurchase(string purchaseID, float currencyAmount, string currencyCode, bool isValid) { }

    public IReadOnlyList<string> Of(Action happens)
    {
        Lines.Clear();
        happens();
        return [.. Lines];
    }
}
