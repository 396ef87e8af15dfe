using Lunvik.Analytics;
using Lunvik.Economy;
using Lunvik.House;
using Lunvik.Levels;
using Lunvik.Swrve;
using Match3Base;

namespace Lunvik.Start;

/// <summary>Brings the game's services to life, each after those it asks, loads what the player has reached, and opens the first screen.</summary>
public sealed class AppController : Component
{
    const int LongestFrameSeconds = 10;

    DateTime lastFrame = Time.UtcNow;

    protected override void OnCreated()
    {
        ZKApp.InstanceManager.KeepAcrossLoads(Object);
        ZKDebugUILogs.DebugUILogsStatusEvent += OnDebugUILogsStatusChanged;
        try { LoadGame(); }
        catch (Exception e)
        {
            Log.Error("The game can't be loaded", this, e);
            ZKApp.GiveUp(e.Message);
            return;
        }
        GameStatus.Instance.NotificationController.RegisterNotificationProvider(GameStatus.Instance.GetLivesNotificationProvider()!);
        Run(FollowingSave.Follow());
        ZKMachina.Instance.DispatchTrigger(ZKMachinaTriggers.DLCLoader);
        // From the second start on the player is known.
        if (ZKApp.Auth.GetGameUserId() == "") ZKApp.Login.Login(provider: Providers.Firebase);
    }

    /// <summary>All of the game that needs no screen.</summary>
    public static void LoadGame()
    {
        OfferServices();
        GameStatus.Instance.Init();
        GameServices.RegisterService<IRatingController>(new RatingController(GameStatus.Instance.PlayerSystem, ZKMachina.Instance));
    }

    static void OfferServices()
    {
        var eventManager = new ZKEventManager();
        GameServices.RegisterService<IEventManager>(eventManager);
        GameServices.RegisterService<IBGMManager>(new BGMManager());
        GameServices.RegisterService<IFeatureToggleDispatcher>(new FeatureToggleDispatcher());
        GameServices.RegisterService<IDateTimeProvider>(new DateTimeProvider());
        var hub = new GameAnalyticsParameterHub();
        GameServices.RegisterService<IGameAnalyticsParameterHub>(hub);
        var analytics = new GameAnalytics();
        analytics.Initialize(ZKAnalytics.Instance, hub, eventManager);
        GameServices.RegisterService<IGameAnalytics>(analytics);
        GameServices.RegisterService(ZKApp.RemoteConfig);
        GameServices.RegisterService<IMatch3ProgressionService>(new Match3ProgressionService());
        Match3Services.Instance.RegisterService<IMatch3PiecesConfigProvider>(new Match3PiecesConfigProvider());
        Match3Services.Instance.RegisterService<ILevelScoreToggle>(new Match3LevelScoreRemoteConfig());
        // After a restart there are new screens, and the popups before a level would still ask the old ones.
        Match3LoadScreen.OfferServices();
        var economy = new EconomyRemoteConfig();
        GameServices.RegisterService<IMatch3System>(new Match3System(economy));
        GameServices.RegisterService<IGameBalanceEconomy>(new GameBalanceEconomy(
            new GameBalanceEconomyRemoteConfig(LunvikConstants.SC_ECONOMY_REMOTE_CONFIG_KEY),
            new GameBalanceEconomyRemoteConfig(LunvikConstants.HC_ECONOMY_REMOTE_CONFIG_KEY),
            new GameBalanceEconomyRemoteConfig(LunvikConstants.INSPIRATION_ECONOMY_REMOTE_CONFIG_KEY), economy));
        GameServices.RegisterService<IHouseCatalog>(HouseCatalog.Instance);
    }

    protected override void OnAppFocused(bool hasFocus)
    {
        if (hasFocus)
        {
            GameStatus.Instance.NotificationController.CleanNotifications();
            GameStatus.Instance.LivesSystem.RefreshTimers();
        }
        else GameStatus.Instance.NotificationController.SendNotifications();
    }

    /// <summary>A machine that slept may wake with the game in front, and nothing but its clock tells that lives have come back.</summary>
    protected override void OnUpdate()
    {
        var now = Time.UtcNow;
        if ((now - lastFrame).Duration().TotalSeconds > LongestFrameSeconds) GameStatus.Instance.LivesSystem.RefreshTimers();
        lastFrame = now;
    }

    /// <summary>Whoever reads the log doesn't play behind it by mistake.</summary>
    static void OnDebugUILogsStatusChanged(object? sender, DebugUIEventArgs log)
    {
        if (log.IsEnabled) ZKTouchLocker.LockScreen();
        else ZKTouchLocker.UnlockScreen();
    }

    // The application may start again in this process, with another save.
    protected override void OnDestroyed()
    {
        ZKDebugUILogs.DebugUILogsStatusEvent -= OnDebugUILogsStatusChanged;
        GameStatus.Instance.Dispose();
        // It listens to what happens in this game, and would tell nothing of the next.
        GameServices.UnregisterService<INarrativeDispatcher>(null);
        POCOSingletonManager.ClearAll();
    }

    [Scene("Main", 1)]
    static IEnumerable<SceneObject> Build() => [new("Camera") { new Camera() }, new("Main") { new AppController() }, SwrveClient.Build()];
}
