namespace Lunvik.DLC;

/// <summary>Has the bundle system take the configured bundles from where they were downloaded to.</summary>
public sealed class DLCBundleProvider(DLCConfig config) : IRemoteBundleProvider
{
    readonly DLCConfig config = config ?? throw new ArgumentNullException(nameof(config), "[DLCBundleProvider] DLCConfig is null.");

    public bool IsRemoteBundle(string bundleName) => config.Contains(bundleName);
    public IBundleDownloadRequest DownloadBundle(string bundleName) => new DLCDownloadRequest(config, bundleName);
}

/// <summary>A bundle on its way to the bundle system.</summary>
sealed class DLCDownloadRequest : IBundleDownloadRequest
{
    public DLCDownloadRequest(DLCConfig config, string bundleName) => DLCDownloader.Fetch(config, config.GetAssetBundleWithVersion(bundleName), fetched =>
    {
        if (fetched is null) Completed?.Invoke();
        // Its assets know each other by the name without a version.
        else Bundle.LoadAsync(bundleName, fetched.Folder).Finally(fetched.Unload).Then(Finish, _ => Finish(null));
    });

    public event Action? Completed;
    public Bundle? Bundle { get; private set; }

    void Finish(Bundle? bundle)
    {
        Bundle = bundle;
        Completed?.Invoke();
    }
}
