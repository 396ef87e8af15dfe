using System.Collections;

namespace Lunvik.DLC;

/// <summary>Fetches many bundles at once, and knows which have ever come.</summary>
public interface IDLCDownloader
{
    event Action? OnDownloadFailed;
    HashSet<string> SuccessfullyDownloadedDlCs { get; }
    /// <summary>Those of the latest call.</summary>
    IReadOnlyList<DLCRequest> DLCRequests { get; }
    /// <summary>Over when each has come or failed.</summary>
    IEnumerator DownloadDLCs(IReadOnlyCollection<string> dlcNames);
}

/// <param name="earlier">What it has fetched, and what it still fetches, counts here, too.</param>
public sealed class DLCDownloader(DLCConfig config, IDLCDownloader? earlier = null) : IDLCDownloader
{
    public event Action? OnDownloadFailed;

    public HashSet<string> SuccessfullyDownloadedDlCs { get; } = earlier?.SuccessfullyDownloadedDlCs ?? [];
    public IReadOnlyList<DLCRequest> DLCRequests { get; private set; } = [];

    public IEnumerator DownloadDLCs(IReadOnlyCollection<string> dlcNames)
    {
        int left = dlcNames.Count;
        DLCRequests = [.. dlcNames.Select(name => Fetch(config, name, bundle =>
        {
            left--;
            if (bundle is null) OnDownloadFailed?.Invoke();
            else SuccessfullyDownloadedDlCs.Add(name);
            // It is on this machine now; whoever needs it loads it from there.
            bundle?.Unload();
        }))];
        return Wait.Until(() => left == 0);
    }

    /// <summary>Where a newer version can't be had, the one that came with the game will do.</summary>
    public static DLCRequest Fetch(DLCConfig config, string fullName, Action<Bundle?> callback) => ZKApp.DLC.Fetch(fullName, bundle =>
    {
        if (bundle is null && config.GetBaseName(fullName) is var baseName && baseName != fullName) ZKApp.DLC.Fetch(baseName, callback);
        else callback(bundle);
    });
}
