/*
 * Turns loads into objects that a coroutine can wait for and that call back when they are over.
 * BundleLoadRequest is the base: it is over when its main load has ended and no dependency is
 * pending. SceneLoadRequest and AssetLoadRequest hang on its OnComplete and take their own step
 * from there. Failure ends a wait as success does, so callers have to look at the result for null.
 */
using System.Runtime.CompilerServices;

namespace ZKQuorl;

/// <summary>A bundle on its way, with all that it needs. When it is over and has no bundle, there is none.</summary>
public sealed class BundleLoadRequest : IWait
{
    readonly Queue<Promise<Bundle?>> dependencies = [];
    Action<Bundle?>? completed;
    /// <summary>
    /// Says that the main load has ended, even if it failed and Bundle is null.
    /// </summary>
    bool isMainBundleLoaded;

    public BundleLoadRequest(Bundle bundle) => (Bundle, isMainBundleLoaded) = (bundle, true);

    public BundleLoadRequest(Promise<Bundle?> load, IEnumerable<Promise<Bundle?>> dependencyLoads)
    {
        dependencies = new(dependencyLoads);
        load.Then(Finish, _ => Finish(null));
        // Goes through a copy because Check takes loads out of the queue, which may not change
        // while it is being walked. A failed dependency is checked off like a loaded one.
        foreach (var dependency in dependencies.ToArray()) dependency.Then(_ => Check(), _ => Check());
    }

    public BundleLoadRequest(IBundleDownloadRequest download)
    {
        if (download.Bundle is not null) Finish(download.Bundle);
        else download.Completed += () => Finish(download.Bundle);
    }

    public Bundle? Bundle { get; private set; }
    public bool IsLoaded() => isMainBundleLoaded && dependencies.Count == 0;
    bool IWait.IsOver => IsLoaded();

    /// <summary>Called at once when it is loaded already.</summary>
    public event Action<Bundle?>? OnComplete
    {
        add { if (IsLoaded()) value?.Invoke(Bundle); else completed += value; }
        remove => completed -= value;
    }

    void Finish(Bundle? bundle)
    {
        (Bundle, isMainBundleLoaded) = (bundle, true);
        Check();
    }

    /// <summary>
    /// Only the head of the queue is looked at. If the second of three loads settles first, nothing
    /// leaves; when the first settles, both go, and the third then ends the wait.
    /// </summary>
    void Check()
    {
        while (dependencies.TryPeek(out var head) && head.IsSettled) dependencies.Dequeue();
        if (!IsLoaded()) return;
        var handlers = completed;
        // Cleared before the call, so that a further Check, even one set off by a handler, calls
        // nobody twice.
        completed = null;
        handlers?.Invoke(Bundle);
    }
}

/// <summary>A scene that starts to load when its bundle is there. Without the bundle there is nothing to wait for.</summary>
public sealed class SceneLoadRequest : IWait
{
    bool begun;
    SceneLoad? load;

    public SceneLoadRequest(BundleLoadRequest bundle, string sceneName, LoadSceneMode loadSceneMode) => bundle.OnComplete += loaded =>
    {
        begun = true;
        if (loaded is null) return;
        load = loadSceneMode == LoadSceneMode.Single ? Scenes.Load(sceneName) : Scenes.LoadAdditive(sceneName);
    };

    /// <summary>
    /// Not over before the bundle's answer, nor while the scene loads. Without a bundle, load stays
    /// null and the wait ends there.
    /// </summary>
    public bool IsOver => begun && load is not { IsDone: false };
}

/// <summary>An asset that comes with its bundle.</summary>
public sealed class AssetLoadRequest<T> : IWait where T : class
{
    Action<T?>? completed;

    public AssetLoadRequest(BundleLoadRequest bundle, string assetKey) => bundle.OnComplete += loaded =>
    {
        // Without the bundle, or without such an asset in it, the list is empty and Asset is null,
        // yet the request still counts as loaded.
        AllAssets = loaded?.Load<T>(assetKey) is { } asset ? [asset] : [];
        IsAssetLoaded = true;
        completed?.Invoke(Asset);
        completed = null;
    };

    public T[] AllAssets { get; private set; } = [];
    public T? Asset => AllAssets.FirstOrDefault();
    public bool IsAssetLoaded { get; private set; }
    bool IWait.IsOver => IsAssetLoaded;

    /// <summary>Called at once when it is loaded already.</summary>
    public event Action<T?>? OnComplete
    {
        add { if (IsAssetLoaded) value?.Invoke(Asset); else completed += value; }
        remove => completed -= value;
    }

    public AssetLoadRequestAwaiter<T> GetAwaiter() => new(this);
}

public readonly struct AssetLoadRequestAwaiter<T>(AssetLoadRequest<T> request) : INotifyCompletion where T : class
{
    public bool IsCompleted => request.IsAssetLoaded;
    /// <summary>
    /// Awaiting gives the request, not the asset, so the caller reads Asset from it and checks for
    /// null.
    /// </summary>
    public AssetLoadRequest<T> GetResult() => request;
    public void OnCompleted(Action continuation) => request.OnComplete += _ => continuation();
}
