using System.Collections;
using ZKQuorl.Services;

namespace ZKQuorl;

/// <summary>Starts the application: the way from the first scene's call to the first scene of the game.</summary>
public static partial class ZKApp
{
    const float START_PROGRESS = 0, FIREBASE_DEPENDENCIES_CHECKED_PROGRESS = .05f, FIREBASE_INITIALIZED_PROGRESS = .1f,
        MIGRATION_SCRIPTS_RAN_PROGRESS = .15f, MODULES_CREATED_PROGRESS = .2f, MODULES_LOADED_PROGRESS = .9f, FINISH_INITIALIZATION_PROGRESS = 1;

    const float SecondsToNextCheck = 5;
    const string TimeColor = "#31ce3e";

    static readonly PerWorld<Action<float>?> progressed = new(static () => null);
    static readonly PerWorld<bool> listens = new(static () => false);
    static readonly PerWorld<Routine?> starting = new(static () => null);
    static readonly PerWorld<long> startTime = new(static () => 0);

    /// <summary>From 0 to 1 while the application starts.</summary>
    public static event Action<float>? InitializationProgressEvent
    {
        add => progressed.Value += value;
        remove => progressed.Value -= value;
    }

    static void Report(float progress) => progressed.Value?.Invoke(progress);

    static TimeSpan SinceStart => World.Current.Calendar.GetElapsedTime(startTime.Value);

    /// <param name="splashLoadingScreen">Covers the screen until the game's first scene is there.</param>
    /// <param name="gameCallback">Runs when all modules are ready, before that scene loads.</param>
    public static void Initialize(ZKArguments arguments, Template? splashLoadingScreen = null, Action? gameCallback = null)
    {
        Report(START_PROGRESS);
        if (IsInitialized)
        {
            ZKDebug.LogError("[ZKApp] Already initialized. Should not initialize again!");
            return;
        }
        ListenOnce();
        startTime.Value = World.Current.Calendar.GetTimestamp();
        _ = QuorlMainThread.Instance;
        if (splashLoadingScreen is not null) ShowSplashScreen(splashLoadingScreen);
        ZKFirebase.CheckFirebaseDependencies();
        Report(FIREBASE_DEPENDENCIES_CHECKED_PROGRESS);
        StopStart();
        starting.Value = CoroutineManager.Run(StartModules(arguments, gameCallback));
        CoroutineManager.Run(Watch(starting.Value));
    }

    /// <summary>A restart may come in the middle of a start.</summary>
    static void StopStart()
    {
        var begun = starting.Value;
        starting.Value = null;
        begun?.Stop();
    }

    static IEnumerator Watch(Routine start)
    {
        yield return start;
        if (start == starting.Value && !IsInitialized) GiveUp(start.Error?.Message);
    }

    /// <summary>The game can't start: the player hears why, and where the saved game lies, and the program ends.</summary>
    public static void GiveUp(string? problem)
    {
        if (World.Current.IsLeaving) return;
        World.Current.Platform.Tell($"{Localisation.Text("start_failed")}\n{problem}\n\n{Localisation.Text("save_folder")}\n{World.Current.Data}");
        World.Current.Leave();
    }

    public static void ShowSplashScreen(Template splashLoadingScreen) => ZKLoadingScreenManager.WaitScreen(0, splashLoadingScreen);

    // Restarts come by here again, and nobody wants to read an error twice.
    static void ListenOnce()
    {
        if (listens.Value) return;
        listens.Value = true;
        World.Current.RejectionUnhandled += static e => ZKDebug.LogError("[ZKApp] Unhandled promise exception:" + Environment.NewLine + e);
        ZKFirebase.CheckFailed += CheckAgain;
    }

    static void CheckAgain(string problem) => ZKTimer.RunWithDelay(SecondsToNextCheck, ZKFirebase.CheckFirebaseDependencies);

    static IEnumerator StartModules(ZKArguments arguments, Action? gameCallback)
    {
        // After a restart the cloud is known to be there, and the splash has still to be drawn.
        do yield return Wait.EndOfFrame;
        while (!ZKFirebase.FirebaseDependenciesResolved);
        Report(FIREBASE_INITIALIZED_PROGRESS);
        ZKDebug.RegisterLogHandler();
        var fixtures = FixtureManagerFactory.Create(arguments.GameFixturesProvider!);
        fixtures.RunFixtures();
        Report(MIGRATION_SCRIPTS_RAN_PROGRESS);
        SetCreationDateUserProperty();
        CreateModules(arguments, fixtures);
        Report(MODULES_CREATED_PROGRESS);
        yield return InitializeModules(arguments, gameCallback);
    }

    static void SetCreationDateUserProperty()
    {
        const string key = ZKFixturesProvider.CREATION_DATE;
        if (!ZKPlayerPrefs.Instance.TryGet(key, out DateTime date)) ZKPlayerPrefs.Set(key, date = Time.Now.Date);
        var text = date.ToString("yyyyMMdd");
        ZKDebug.Log("Creation date: " + text);
        ZKAnalytics.Instance.SetUserProperty("creation_date", text);
    }

    static IEnumerator InitializeModules(ZKArguments arguments, Action? gameCallback)
    {
        CoroutineManager.ModuleProgressEvent += UpdateModuleLoadingModuleProgress;
        try { yield return CoroutineManager.InitializeModules(); }
        finally { CoroutineManager.ModuleProgressEvent -= UpdateModuleLoadingModuleProgress; }
        Report(FINISH_INITIALIZATION_PROGRESS);
        IsInitialized = true;
        FinishInitialization(arguments, gameCallback);
    }

    static void UpdateModuleLoadingModuleProgress(float progress)
    {
        ZKDebug.Log("Module initialization progress: {0}%".FormatInvariant((int)(progress * 100)));
        Report(MODULES_CREATED_PROGRESS + (MODULES_LOADED_PROGRESS - MODULES_CREATED_PROGRESS) * progress);
    }

    static void FinishInitialization(ZKArguments arguments, Action? gameCallback)
    {
        if (BuildConfig.Get().DebugTools) ZKDebugTools.InstantiateZKCanvas(InstanceManager);
        var duration = SinceStart;
        ZKDebug.LogColor("[ZKApp] initialization time = " + duration, TimeColor);
        if (Install.IsInstall()) Get<IAppAnalytics>().LogInstall(WebRequests.GetInternetStatus(), false, duration);
        gameCallback?.Invoke();
        if (string.IsNullOrEmpty(arguments.GameFirstScene)) ZKLoadingScreenManager.LoadScene(1, null, 0);
        else ZKLoadingScreenManager.LoadScene(arguments.GameFirstScene, null, 0);
    }
}
