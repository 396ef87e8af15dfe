namespace ZKQuorl;

/// <summary>The root of the application: what there is once, for as long as the program runs.</summary>
public static partial class ZKApp
{
    static readonly PerWorld<ZKAppLifecycleManager> lifecycleManager = new(KeptObject<ZKAppLifecycleManager>);
    static readonly PerWorld<ZKInstanceManager> instanceManager = new(StartInstanceManager);

    /// <summary>The folder of local save slots.</summary>
    public static string LOCAL_SAVE_FILE_PATH => Path.Combine(World.Current.Data, "LocalSaves/");

    /// <summary>Runs what belongs to no scene.</summary>
    public static ZKAppLifecycleManager CoroutineManager => lifecycleManager.Value;
    public static IQuorlEventProxy QuorlEventProxy => lifecycleManager.Value;
    public static ZKInstanceManager InstanceManager => instanceManager.Value;

    /// <summary>True from the end of a start until the next shutdown.</summary>
    public static bool IsInitialized { get => modules.Value.Started; private set => modules.Value.Started = value; }

    /// <summary>Lets every module write what must not be lost.</summary>
    public static void ForcePersist() => lifecycleManager.Value.ForcePersist();

    /// <summary>Ends the modules and all that was kept across scenes. <see cref="LaunchApp"/> starts them again.</summary>
    public static void Shutdown()
    {
        StopStart();
        try { lifecycleManager.Value.ShutdownModules(); }
        finally
        {
            IsInitialized = false;
            ZKDatabase.CloseForRestart();
            InstanceManager.Shutdown();
        }
    }

    public static void LaunchApp()
    {
        // Whoever had stopped the time is gone.
        Time.Scale = 1;
        InstanceManager.Initialize();
        GoToInitializationScene();
    }

    public static void Reset()
    {
        Shutdown();
        LaunchApp();
    }

    public static void GoToInitializationScene() => Scenes.Load(0);

    /// <summary>A component on an object of its own that no restart ends.</summary>
    static T KeptObject<T>() where T : Component, new()
    {
        var home = new SceneObject(typeof(T).Name).Live();
        home.KeepAcrossLoads();
        return home.Add<T>();
    }

    // The manager must be known before it fills its pools: the objects in them may ask for it.
    static ZKInstanceManager StartInstanceManager()
    {
        var manager = instanceManager.Value = new();
        manager.Initialize();
        return manager;
    }
}
