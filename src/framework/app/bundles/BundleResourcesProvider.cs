/*
 * Gets bundles from files or from the remote provider and enters them in a cache that counts who
 * needs them. The async methods go through LoadBundleAsync, which tries the cache, then the remote
 * provider, then the file with its dependencies. LoadAllAssets and LoadAsset go through LoadBundle
 * instead, which waits and reads only files. Two tables of loads under way let later async callers
 * join one that has begun. SetRemoteProvider has to come before a remote bundle is asked for, or
 * the bundle is looked for as a file.
 */
namespace ZKQuorl;

/// <summary>Loads bundles with all that they need, each file once.</summary>
public sealed class BundleResourcesProvider : IBundleResourcesProvider
{
    readonly AssetBundleCache assetBundleCache = new(Bundle.DependenciesOf);
    readonly Dictionary<string, Promise<Bundle?>> currentAsyncBundleLoadOperations = [];
    readonly Dictionary<string, BundleLoadRequest> currentDLCDownloadRequests = [];
    IRemoteBundleProvider? remoteProvider;

    /// <summary>
    /// Hands out the live cache, not a copy: whoever holds it can add and remove bundles, too.
    /// </summary>
    public BundleResourcesProvider() => DebugInterface = new DebugInterface(assetBundleCache);

    public IDebugInterface DebugInterface { get; }

    public void SetRemoteProvider(IRemoteBundleProvider remoteBundleProvider) => remoteProvider = remoteBundleProvider;

    public bool IsBundleLoaded(string bundleName) => assetBundleCache.IsBundleLoaded(bundleName);

    public void UnloadBundle(string bundleName)
    {
        Log.Info("Unloading bundle: " + bundleName);
        assetBundleCache.RemoveBundle(bundleName, false);
    }

    public BundleLoadRequest LoadBundleAsync(string bundleName)
    {
        // The request for a loaded bundle is over from the start, and the bundle's counter stays
        // as it was.
        if (assetBundleCache.TryGetBundle(bundleName, out var bundle)) return new(bundle);
        if (remoteProvider?.IsRemoteBundle(bundleName) == true) return Download(remoteProvider, bundleName);
        return new(LoadBundleFromFileAsync(bundleName, false), LoadBundleDependenciesAsync(bundleName));
    }

    BundleLoadRequest Download(IRemoteBundleProvider remote, string bundleName)
    {
        if (currentDLCDownloadRequests.TryGetValue(bundleName, out var underWay)) return underWay;
        var request = new BundleLoadRequest(remote.DownloadBundle(bundleName));
        // Must come before the handler below is added. If the download has its bundle already,
        // that handler runs at once, and an entry made after it would never be removed.
        currentDLCDownloadRequests[bundleName] = request;
        request.OnComplete += bundle =>
        {
            currentDLCDownloadRequests.Remove(bundleName);
            if (bundle is not null) assetBundleCache.AddBundle(bundleName, bundle, false);
        };
        return request;
    }

    Promise<Bundle?> LoadBundleFromFileAsync(string name, bool isDependency)
    {
        if (currentAsyncBundleLoadOperations.TryGetValue(name, out var underWay)) return underWay;
        var load = currentAsyncBundleLoadOperations[name] = Bundle.LoadAsync(name);
        // The entry goes when the load ends, whatever its result, so a bundle that failed to load
        // can be tried again.
        load.Finally(() => currentAsyncBundleLoadOperations.Remove(name)).Then(bundle =>
        {
            if (bundle is not null) assetBundleCache.AddBundle(name, bundle, isDependency);
        });
        return load;
    }

    /// <summary>
    /// Takes the list as it is and doesn't look up what the dependencies need in turn. Those
    /// already loaded are left out, so the request has nothing to wait for there.
    /// </summary>
    List<Promise<Bundle?>> LoadBundleDependenciesAsync(string name) =>
        [.. Bundle.DependenciesOf(name).Where(d => !IsBundleLoaded(d)).Select(d => LoadBundleFromFileAsync(d, true))];

    Bundle? LoadBundle(string bundleName)
    {
        if (assetBundleCache.TryGetBundle(bundleName, out var known)) return known;
        Log.Info("Loading bundle: " + bundleName);
        if (Bundle.Load(bundleName) is not { } bundle) return null;
        // Entering the bundle first raises the counters of its dependencies before they are
        // loaded. One that can't be loaded is passed over, and the bundle is returned all the
        // same.
        assetBundleCache.AddBundle(bundleName, bundle, false);
        foreach (var needed in Bundle.DependenciesOf(bundleName))
            if (!IsBundleLoaded(needed) && Bundle.Load(needed) is { } dependency) assetBundleCache.AddBundle(needed, dependency, true);
        return bundle;
    }

    public T[] LoadAllAssets<T>(string bundleName) where T : class => LoadBundle(bundleName)?.LoadAll<T>() ?? [];
    public T? LoadAsset<T>(string bundleName, string assetPath) where T : class => LoadBundle(bundleName)?.Load<T>(assetPath);

    public AssetLoadRequest<T> LoadAssetAsync<T>(string assetBundle, string assetName) where T : class =>
        new(LoadBundleAsync(assetBundle), assetName);

    public SceneLoadRequest LoadScene(string bundleName, string sceneName, LoadSceneMode loadMode) =>
        new(LoadBundleAsync(bundleName), sceneName, loadMode);

    public SceneLoad UnloadScene(string bundleName, string sceneName)
    {
        var unload = Scenes.Unload(sceneName);
        // The bundle goes only after the scene has, because the scene still uses what came out of
        // it.
        unload.Completed += _ => UnloadBundle(bundleName);
        return unload;
    }
}

public interface IDebugInterface
{
    AssetBundleCache Cache { get; }
}

/// <summary>Lets tools look at what is loaded.</summary>
public sealed record DebugInterface(AssetBundleCache Cache) : IDebugInterface;
