namespace ZKQuorl;

/// <summary>Content that comes and goes in bundles: shipped with the game or downloaded.</summary>
public static class BundleResources
{
    static readonly PerWorld<BundleResourcesProvider> provider = new(() => new());

    public static IBundleResourcesProvider Provider => provider.Value;

    public static bool IsBundleLoaded(string bundleName) => Provider.IsBundleLoaded(bundleName);
    public static void UnloadBundle(string bundleName) => Provider.UnloadBundle(bundleName);
    public static BundleLoadRequest LoadBundleAsync(string bundleName) => Provider.LoadBundleAsync(bundleName);
    public static T[] LoadAllAssets<T>(string bundleName) where T : class => Provider.LoadAllAssets<T>(bundleName);
    public static T? LoadAsset<T>(string bundleName, string assetPath) where T : class => Provider.LoadAsset<T>(bundleName, assetPath);
    public static AssetLoadRequest<T> LoadAssetAsync<T>(string assetBundle, string assetName) where T : class => Provider.LoadAssetAsync<T>(assetBundle, assetName);
    public static SceneLoadRequest LoadScene(string bundleName, string sceneName, LoadSceneMode loadMode) => Provider.LoadScene(bundleName, sceneName, loadMode);
    public static SceneLoad UnloadScene(string bundleName, string sceneName) => Provider.UnloadScene(bundleName, sceneName);
    public static void SetRemoteProvider(IRemoteBundleProvider remoteBundleProvider) => Provider.SetRemoteProvider(remoteBundleProvider);
}

public enum LoadSceneMode { Single, Additive }

public interface IBundleResourcesProvider
{
    bool IsBundleLoaded(string bundleName);
    /// <summary>Unloads a bundle, unless another loaded one still needs it.</summary>
    void UnloadBundle(string bundleName);
    BundleLoadRequest LoadBundleAsync(string bundleName);
    /// <summary>Loads the bundle, too, if need be, and waits for it. It can't download one.</summary>
    T[] LoadAllAssets<T>(string bundleName) where T : class;
    T? LoadAsset<T>(string bundleName, string assetPath) where T : class;
    AssetLoadRequest<T> LoadAssetAsync<T>(string assetBundle, string assetName) where T : class;
    SceneLoadRequest LoadScene(string bundleName, string sceneName, LoadSceneMode loadMode);
    /// <summary>Unloads the scene and its bundle.</summary>
    SceneLoad UnloadScene(string bundleName, string sceneName);
    void SetRemoteProvider(IRemoteBundleProvider remoteBundleProvider);
}

/// <summary>Knows the bundles that don't come with the game, and fetches them.</summary>
public interface IRemoteBundleProvider
{
    bool IsRemoteBundle(string bundleName);
    IBundleDownloadRequest DownloadBundle(string bundleName);
}

public interface IBundleDownloadRequest
{
    event Action? Completed;
    Bundle? Bundle { get; }
}
