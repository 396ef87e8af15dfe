using System.Collections;
using System.Globalization;

namespace Lunvik.DLC;

/// <summary>Tells whether all that a house needs is there.</summary>
public interface IDLCDependency
{
    event Action? OnDownloadFailed;
    /// <summary>Fetches these bundles, or all without any. Over when each has come or failed.</summary>
    IEnumerator Init(IReadOnlyCollection<string> dlcNames);
    IReadOnlyList<DLCRequest> GetRequestsList();
    bool AreHouseDLCDependenciesResolved(string houseId);
    bool AreHouseDLCDependenciesResolved(int houseId);
    IReadOnlyList<string> GetHouseDLCNamesForNextHouse(int houseId);
}

/// <summary>Looks for missing and newer content again whenever the player comes further.</summary>
public sealed class DLCDependencyResolver : IDLCDependency, IDisposable
{
    static readonly string[] DLC_HOUSE_SUFFIXES =
        [LunvikConstants.DLC_NARRATIVE_SUFFIX, LunvikConstants.DLC_CINEMATIC_SUFFIX, LunvikConstants.DLC_SCENE_SUFFIX, LunvikConstants.DLC_DECORATION_SUFFIX];

    readonly DLCConfig config;
    readonly IEventManager? eventManager = GameServices.GetService<IEventManager>();

    public DLCDependencyResolver(DLCConfig config, IDLCDownloader downloader)
    {
        this.config = config ?? throw new ArgumentNullException(nameof(config), "DLCConfig is null.");
        Downloader = downloader;
        eventManager?.AddEventListener<PersistedUnlockHouseEvent>(TriggerDLCDownload);
        eventManager?.AddEventListener<PersistedUnlockRoomEvent>(TriggerDLCDownload);
    }

    public IDLCDownloader Downloader { get; }

    public event Action? OnDownloadFailed
    {
        add => Downloader.OnDownloadFailed += value;
        remove => Downloader.OnDownloadFailed -= value;
    }

    public void Dispose()
    {
        eventManager?.RemoveEventListener<PersistedUnlockHouseEvent>(TriggerDLCDownload);
        eventManager?.RemoveEventListener<PersistedUnlockRoomEvent>(TriggerDLCDownload);
    }

    void TriggerDLCDownload(ZKEvent? unlocked) => Downloader.DownloadDLCs(config.DlcNamesWithVersion);

    public IEnumerator Init(IReadOnlyCollection<string> dlcNames) => Downloader.DownloadDLCs(dlcNames.Count > 0 ? dlcNames : config.DlcNamesWithVersion);

    public IReadOnlyList<DLCRequest> GetRequestsList() => Downloader.DLCRequests;

    public IReadOnlyList<string> GetHouseDLCNamesForNextHouse(int houseId) =>
        [.. DLC_HOUSE_SUFFIXES.Select(suffix => config.GetAssetBundleWithVersion($"house{houseId}{suffix}")).Where(name => name != "")];

    public bool AreHouseDLCDependenciesResolved(int houseId) => Downloader.SuccessfullyDownloadedDlCs.IsSupersetOf(GetHouseDLCNamesForNextHouse(houseId));

    public bool AreHouseDLCDependenciesResolved(string houseId)
    {
        if (int.TryParse(houseId, CultureInfo.InvariantCulture, out int number)) return AreHouseDLCDependenciesResolved(number);
        this.LogError("House with " + houseId + ", does not have a compliant id format");
        return false;
    }
}
