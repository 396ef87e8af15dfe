/*
 * Hides scene loads and plain waits behind one shared view. LoadScene begins a load with its
 * activation held back, shows the view and runs LoadAndHide, which waits the least time, lets the
 * scene in and waits for it. WaitScreen does the same without a scene, through WaitAndHide. Both
 * routines end in HideLast, which takes the view away and gives the back key back once
 * totalLoadSceneOps is 0.
 */
using System.Collections;

namespace ZKQuorl;

/// <summary>Covers the screen while a scene loads, or for a wait. All who load or wait at the same time share one view, and the last of them takes it away.</summary>
public sealed class ZKLoadingScreenManager : Component
{
    static readonly PerWorld<ZKLoadingScreenManager?> manager = new(static () => null);

    /// <summary>
    /// Loads whose routine has begun and not finished. Waits aren't counted, so a wait that ends
    /// during a load leaves the view to that load.
    /// </summary>
    int totalLoadSceneOps;
    bool forceFinished;
    LoadingScreenBase? instantiatedScreen;

    /// <summary>Shown when a caller names no other.</summary>
    public Template? DefaultLoadingPrefab { get; init; }

    public static ZKLoadingScreenManager Instance
    {
        // The new component isn't stored here: its OnCreated does that, through Init and the
        // setter.
        get => manager.Value.Exists() ? manager.Value : new SceneObject(nameof(ZKLoadingScreenManager)).Live().Add<ZKLoadingScreenManager>();
        set
        {
            // The first one stays: a second is only logged, and setting the same one again does
            // nothing.
            if (!manager.Value.Exists()) manager.Value = value;
            else if (manager.Value != value) Log.Error("ZKLoadingManager: should not create another instance");
        }
    }

    public void Init()
    {
        Instance = this;
        totalLoadSceneOps = 0;
    }

    protected override void OnCreated()
    {
        Init();
        Object.KeepAcrossLoads();
    }

    public static LoadingScreenBase? LoadScene(string? targetSceneName, Template? loadingPrefab, float minWaitTime)
    {
        if (!string.IsNullOrEmpty(targetSceneName))
            return Instance.Load("LoadingScreen: Started loading " + targetSceneName, "scene: " + targetSceneName, () => Scenes.Load(targetSceneName), loadingPrefab, minWaitTime);
        ZKDebug.LogWarning("ZKLoadingScreenManager: null/empty scene name cannot be loaded!");
        return null;
    }

    public static LoadingScreenBase? LoadScene(int sceneIndex, Template? loadingPrefab, float minWaitTime)
    {
        if (sceneIndex >= 0)
            return Instance.Load("ZKLoadingScreenManager: Started loading " + sceneIndex, "scene at index: " + sceneIndex, () => Scenes.Load(sceneIndex), loadingPrefab, minWaitTime);
        ZKDebug.LogWarning("ZKLoadingScreenManager: not acceptable scene index - " + sceneIndex);
        return null;
    }

    /// <summary>With no time it stays until <see cref="ForceFinish"/>, or until a scene has been loaded behind it.</summary>
    public static LoadingScreenBase? WaitScreen(float minWaitTime, Template? loadingPrefab)
    {
        Instance.ShowView(loadingPrefab);
        Instance.Run(Instance.WaitAndHide(minWaitTime));
        return Instance.instantiatedScreen;
    }

    /// <summary>
    /// Cuts short the least time of a load or ends a wait, but a load still waits for its scene.
    /// Without a view the call has no effect.
    /// </summary>
    public static void ForceFinish(bool value)
    {
        if (Instance.instantiatedScreen.Exists()) Instance.forceFinished = value;
    }

    /// <summary>
    /// The result is the shared view, and null doesn't prove a failure: without any template the
    /// load runs uncovered.
    /// </summary>
    LoadingScreenBase? Load(string started, string what, Func<SceneLoad> begin, Template? loadingPrefab, float minWaitTime)
    {
        SceneLoad load;
        // An ArgumentException ends the call before a view is shown or a load counted, so nothing
        // has to be undone.
        try { load = begin(); }
        catch (ArgumentException e)
        {
            ZKDebug.LogError("ZKLoadingScreenManager: " + e.Message);
            return null;
        }
        // Held back until LoadAndHide allows it, or the scene could appear before the least time
        // is over.
        load.AllowActivation = false;
        ZKDebug.LogInfo(started);
        ShowView(loadingPrefab);
        Run(LoadAndHide(what, load, minWaitTime));
        return instantiatedScreen;
    }

    void ShowView(Template? loadingPrefab)
    {
        // While a view is up it is shared, and the template of a later caller is ignored.
        if (instantiatedScreen.Exists() || (loadingPrefab ?? DefaultLoadingPrefab) is not { } prefab) return;
        // Its parent is this object, which is kept across loads, so the view outlasts the change
        // of scene that it covers.
        instantiatedScreen = ZKApp.InstanceManager.InstantiateAs<LoadingScreenBase>(prefab, Object);
        instantiatedScreen?.Show();
    }

    IEnumerator LoadAndHide(string what, SceneLoad load, float minWaitTime)
    {
        // With two loads at once the count is 2: the first to finish brings it to 1 and HideLast
        // leaves the view, the second brings it to 0 and the view goes.
        totalLoadSceneOps++;
        forceFinished = false;
        ZKBackKeyManager.EnableHandleBackKey(false);
        yield return WaitToFinish(minWaitTime, forceMode: false);
        load.AllowActivation = true;
        yield return load;
        ZKDebug.LogInfo("ZKLoadingScreenManager: Finished loading " + what);
        totalLoadSceneOps--;
        HideLast();
    }

    IEnumerator WaitAndHide(float minWaitTime)
    {
        ZKBackKeyManager.EnableHandleBackKey(false);
        yield return WaitToFinish(minWaitTime, forceMode: true);
        ZKDebug.LogInfo("ZKLoadingScreenManager: finished loading process");
        HideLast();
    }

    void HideLast()
    {
        if (totalLoadSceneOps == 0)
        {
            // Every load takes the back key away, also one without a view.
            ZKBackKeyManager.EnableHandleBackKey(true);
            if (instantiatedScreen.Exists()) instantiatedScreen.Hide();
            // Forgotten at once, so that the next ShowView makes a new view instead of sharing the
            // one that was hidden.
            instantiatedScreen = null;
        }
        forceFinished = false;
    }

    IEnumerator WaitToFinish(float time, bool forceMode)
    {
        // Only a plain wait can be without end; a load with a time of 0 or less skips the loop
        // below and goes on at once.
        if (time <= 0 && forceMode)
        {
            ZKDebug.LogInfo("ZKLoadingScreenManager: Started loading process - wait for force finish");
            yield return Wait.Until(() => forceFinished);
            yield break;
        }
        ZKDebug.LogInfo("ZKLoadingScreenManager: Started loading process - wait for {0}s".FormatInvariant(time));
        // Counted in whole frames: 0.05s with frames of 0.02s leaves 0.03, 0.01 and -0.01, so it
        // ends after the third.
        while (time > 0 && !forceFinished)
        {
            yield return Wait.EndOfFrame;
            time -= Time.Delta;
        }
    }
}
