using ZKQuorl.Reviews;
using ZKQuorl.Services;

namespace ZKQuorl;

/// <summary>Makes the modules, once. Each is registered as it is made, and starts after all those before it.</summary>
public static partial class ZKApp
{
    const int SessionInterval = 1800;

    static void CreateModules(ZKArguments arguments, FixtureManager fixtures)
    {
        if (modules.Value.Created) return;
        var analytics = ZKAnalytics.Instance;
        var serializer = ZKObjectSerializer.Instance;

        CreateDownloads(serializer, new DLCAnalytics(analytics));
        var appAnalytics = new AppAnalytics(analytics);
        Keep<IAppAnalytics>(appAnalytics);
        PrivacyPolicy = Register(new PrivacyPolicy(arguments.UserConsentSolver, serializer, new PrivacyPolicyAnalytics(analytics), new WebRequests()));
        RemoteConfig = Register(new ZKRemoteConfig());
        Session = Register(SessionFactory.Create(SessionInterval, appAnalytics));
        Register(AudioAnalyticsHandlerFactory.Create(Session, arguments.PlayerAudioConfigProvider!, analytics));
        Auth = Register(ZKAuthFactory.Create());
        CreateSaves(arguments, fixtures);
        Audio = Register(new ZKAudio());
        Clocks = Register(ZKRealWorldClocks.Create());
        var socialAnalytics = new SocialAnalytics(analytics);
        Social = Register(ZKSocialFactory.Create(socialAnalytics));
        Login = Register(new ZKLogin(Auth, Social, CloudSave, socialAnalytics));
        CreateShop(serializer, new ShopAnalytics(analytics));
        Register(ZKPushNotificationsFactory.Create(Auth));
        Rating = Register(RatingFactory.Create(appAnalytics));

        modules.Value.Created = true;
    }

    static void CreateDownloads(IZKObjectSerializer serializer, DLCAnalytics downloadAnalytics)
    {
        var downloads = Register(new DLCManager(serializer, downloadAnalytics));
        if (Settings.Get("LocalContent") is { Length: > 0 } folder) downloads.LocalPath = folder;
        DLC = downloads;
    }

    static void CreateSaves(ZKArguments arguments, FixtureManager fixtures)
    {
        var archive = Register(ZKSaveArchiveFactory.Create(arguments.GameSaveManager!, fixtures, [LibraryDatabase.Instance.DBPath!]));
        archive.SaveRestoring += Shutdown;
        archive.SaveRestored += LaunchApp;
        archive.ArchiveStarting += ForcePersist;
        LocalSave = Register(new ZKLocalSave(archive, new SaveFileEncoder(), LOCAL_SAVE_FILE_PATH));
        CloudStorage = CloudStorageFactory.Create(Auth);
        CloudSave = CloudSaveFactory.Create(arguments.GameSaveManager!, CloudStorage, archive, new SaveFileEncoder());
    }

    static void CreateShop(IZKObjectSerializer serializer, ShopAnalytics shopAnalytics)
    {
        ZKProductProtected.ShopAnalytics = shopAnalytics;
        var credits = Register(new CreditManager(serializer, RemoteConfig, ZKTimer.Instance, shopAnalytics));
        Credits = credits;
        IAP = Register(new IAPManager(shopAnalytics));
        Shop = Register(ShopManager.Create(IAP, credits));
        DevTools = new(credits);
    }

    static T Register<T>(T module) where T : IZKAppComponent
    {
        CoroutineManager.RegisterModule(module);
        return module;
    }
}

/// <summary>What the tools of developers may do beyond the game.</summary>
public sealed class DevTools(IDevCredits credits)
{
    public IDevCredits Credits { get; } = credits;
}
