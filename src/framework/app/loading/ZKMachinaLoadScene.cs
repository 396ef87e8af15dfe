using System.Collections;

namespace ZKQuorl;

/// <summary>Which scene a screen stands for.</summary>
public class ZKMachinaLoadSceneParams : Asset
{
    public string SceneName { get; set; } = "";

    /// <summary>Seconds that loading lasts at least.</summary>
    public float MinimumLoadTime { get; set; } = 1;

    /// <summary>Loads the scene once more when the screen comes back to the front.</summary>
    public bool Reload { get; set; }
}

/// <summary>The screen of a whole scene: it shows when the scene is loaded and set up.</summary>
public class ZKMachinaLoadScene : ZKMachinaScreenBase
{
    /// <summary>What the player sees meanwhile.</summary>
    public ZKMachinaAnimation? LoadingAnimation { get; set; }

    protected ZKMachinaLoadSceneParams loadSceneParams { get; private set; } = null!;

    /// <summary>Unlike other screens this one stays active: it shows that the scene is loading.</summary>
    public override void Initialize() => TakeParams();

    protected override void OnCreated()
    {
        base.OnCreated();
        Scenes.Loaded += LeaveWithScene;
    }

    protected override void OnDestroyed()
    {
        Scenes.Loaded -= LeaveWithScene;
        base.OnDestroyed();
    }

    /// <summary>The flow drops this screen only when the next one is complete; nothing of it may show over that one's scene.</summary>
    void LeaveWithScene(Scene loaded)
    {
        if (!Scenes.IsLoaded(loadSceneParams.SceneName)) Object.Active = false;
    }

    void TakeParams() => loadSceneParams = ScreenParams as ZKMachinaLoadSceneParams
        ?? throw new InvalidOperationException($"{ScreenName} needs to know its scene, but got {ScreenParams?.ToString() ?? "nothing"}");

    protected override IEnumerator? ShowAnimation()
    {
        yield return ShowLoadingAnimation();
        yield return Load();
        yield return OnLoadScene();
        yield return HideLoadingAnimation();
        yield return OnCompleteTransition();
    }

    IEnumerator Load()
    {
        TakeParams();
        SceneLoad load;
        try { load = Scenes.Load(loadSceneParams.SceneName); }
        catch (ArgumentException e)
        {
            Log.Error("The scene can't be loaded", this, e);
            yield break;
        }
        load.AllowActivation = false;
        // A restart ends this routine in its middle.
        try
        {
            yield return Wait.Seconds(loadSceneParams.MinimumLoadTime);
            load.AllowActivation = true;
            yield return load;
        }
        finally { load.Cancel(); }
    }

    protected override IEnumerator? HideAnimation() => null;

    protected override IEnumerator? FocusAnimation()
    {
        if (!ShoudReloadScene())
        {
            yield return null;
            yield break;
        }
        loadSceneParams.Reload = false;
        yield return ShowAnimation();
    }

    /// <summary>The trigger that led back here says in its parameters whether to load again.</summary>
    protected bool ShoudReloadScene()
    {
        if (ScreenParams is not ZKMachinaLoadSceneParams) return false;
        TakeParams();
        return loadSceneParams.Reload;
    }

    /// <summary>Starts what the scene does, once all of it can be seen.</summary>
    protected virtual IEnumerator OnCompleteTransition()
    {
        yield return null;
    }

    protected virtual IEnumerator ShowLoadingAnimation()
    {
        if (LoadingAnimation.Exists()) yield return LoadingAnimation.ShowAnimation();
        yield return null;
    }

    protected virtual IEnumerator HideLoadingAnimation()
    {
        Object.Active = true;
        if (LoadingAnimation.Exists()) yield return LoadingAnimation.HideAnimation();
        yield return null;
    }

    /// <summary>Sets up what was loaded, still behind the loading animation.</summary>
    protected virtual IEnumerator OnLoadScene()
    {
        yield return Wait.EndOfFrame;
    }
}
