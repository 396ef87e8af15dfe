/*
 * Takes one bundle from its name to the callback. A bundle in the game's folder is loaded
 * directly; for others the metadata are fetched and checked, and the content is read from the
 * local folder or downloaded. Both ways put the bytes into DownloadedBundles with their checksum
 * and open the bundle from there, in the background. Downloads also pass through Finish, which
 * logs the result and stores the metadata.
 */
using System.Globalization;

namespace ZKQuorl.Services;

/// <summary>One bundle on its way. It begins in the next frame, and whatever happens, its callback runs once.</summary>
public sealed class DLCRequest
{
    const float StallSeconds = 10, LeastKilobytesPerSecond = 25;
    const int Unlimited = -1, Success = 200;

    readonly Action<Bundle?> callback;
    readonly DLCManager dlcManager;
    readonly IDLCAnalytics dlcAnalytics;
    string requestId = "";
    /// <summary>
    /// The progress at the last stall check, which analytics gets when a download fails.
    /// </summary>
    float lastEvaluatedProgress;

    public DLCRequest(string dlcName, string dlcVariant, Action<Bundle?> callback, DLCManager dlcManager, IDLCAnalytics dlcAnalytics)
    {
        dlcManager.ThrowIfNull("dlc");
        dlcAnalytics.ThrowIfNull(nameof(dlcAnalytics));
        DlcName = dlcName;
        DlcVariant = dlcVariant;
        this.callback = callback;
        this.dlcManager = dlcManager;
        this.dlcAnalytics = dlcAnalytics;
        MainThread.Run(DownloadOrLoadFromCache);
    }

    /// <summary>
    /// The handler is added after the other constructor has run, which is early enough because the
    /// work is only queued there.
    /// </summary>
    public DLCRequest(string dlcName, string dlcVariant, Action<Bundle?> callback, Action<DLCMetadata> fetchedMetadataCallback, DLCManager dlcManager, IDLCAnalytics dlcAnalytics)
        : this(dlcName, dlcVariant, callback, dlcManager, dlcAnalytics) => FetchedMetadataCallback += fetchedMetadataCallback;

    /// <summary>Hears what the bundle is as soon as that is known.</summary>
    public event Action<DLCMetadata>? FetchedMetadataCallback;

    public string DlcName { get; }
    public string DlcVariant { get; }
    string FullName => DlcName + DlcVariant;
    public DLCMetadata? DlcMetadata { get; set; }
    /// <summary>From 0 to 1.</summary>
    public float Progress { get; set; }
    public float DownloadedInKb { get; set; }

    void DownloadOrLoadFromCache()
    {
        requestId = ZKAnalytics.GenerateUniqueString();
        if (dlcManager.FindFolder(DlcName, DlcVariant) is { } folder) Load(() => Bundle.Load(FullName, folder));
        else dlcManager.Fetch(DlcName, DlcVariant, OnFetchedMetadata);
    }

    void OnFetchedMetadata(DLCMetadata? metadata)
    {
        DlcMetadata = metadata;
        if (metadata is null)
        {
            this.LogError("Can't find metadata for dlc: {0}{1}", DlcName, DlcVariant);
            callback(null);
            return;
        }
        // NumberStyles.None allows digits only: "123" passes, while "-1", " 5" and 4294967296, one
        // above the largest uint, are refused.
        if (!uint.TryParse(metadata.Integrity, NumberStyles.None, CultureInfo.InvariantCulture, out uint checksum) || !DownloadedBundles.IsContentId(metadata.ContentId))
        {
            this.LogError("The metadata make no sense: {0}", metadata);
            callback(null);
        }
        else dlcManager.IsDLCOnDisk(DlcName, DlcVariant, isThere =>
        {
            if (isThere) FetchLocal(metadata, checksum);
            else FetchRemote(metadata, checksum);
        });
        FetchedMetadataCallback?.Invoke(metadata);
    }

    void FetchLocal(DLCMetadata metadata, uint checksum)
    {
        var file = new ContentFolder(dlcManager.LocalPath).File("", metadata.Url);
        Load(() =>
        {
            // The missing file is thrown inside the background work, so it ends in Load's error
            // branch and the callback gets null.
            DownloadedBundles.Keep(FullName, metadata.ContentId, checksum, File.ReadAllBytes(file ?? throw new FileNotFoundException(metadata.Url)));
            return DownloadedBundles.Open(FullName, metadata.ContentId);
        });
    }

    void Load(Func<Bundle?> load) => Background.Run(load).Then(bundle =>
    {
        // A bundle loaded straight from its folder has no metadata, hence the fallback to 0.
        if (bundle is not null) (Progress, DownloadedInKb) = (1, DlcMetadata?.RawSize ?? 0);
        callback(bundle);
    }, error =>
    {
        this.LogError("{0} can't be loaded: {1}", FullName, error.Message);
        callback(null);
    });

    void FetchRemote(DLCMetadata metadata, uint checksum)
    {
        long start = World.Current.Calendar.GetTimestamp();
        if (DownloadedBundles.Has(FullName, metadata.ContentId))
        {
            (Progress, DownloadedInKb) = (1, metadata.RawSize);
            // An empty success stands for the download, so a bundle that is already there is
            // opened, logged and remembered like a new one.
            Finish(metadata, checksum, new(Success, []), start);
            return;
        }
        // The limit is the time needed at the lowest accepted speed: 5000 kilobytes at 25 per
        // second get 200 seconds.
        var download = WebRequests.GetRequest(metadata.Url, new Dictionary<string, string> { ["Content-Type"] = "application/octet-stream" }, null,
            (int)MathF.Round(metadata.RawSize / LeastKilobytesPerSecond));
        // No progress is negative, so the first check can't cancel. A download that receives
        // nothing is noted as 0 after 10 seconds and cancelled after 20.
        lastEvaluatedProgress = -1;
        var watchdog = ZKTimer.RunWithDelay(StallSeconds, () =>
        {
            if (lastEvaluatedProgress == Progress) download.Cancel();
            else lastEvaluatedProgress = Progress;
        }, Unlimited);
        // The condition also keeps Progress and DownloadedInKb up to date each time it is tested.
        ZKTimer.RunWhenCondition(() =>
        {
            // Without a length from the server the metadata's kilobytes serve: 51200 bytes of 100
            // kilobytes give 0.5. As that size may be too small, the result is capped at 1.
            Progress = MathF.Min(1, (float)download.Received / Math.Max(1, download.Length ?? metadata.RawSize * 1024));
            DownloadedInKb = download.Received / 1024f;
            return download.IsOver;
        }, () =>
        {
            // The watchdog repeats without limit and would go on checking a finished download.
            watchdog.Kill();
            download.Answer.Then(answer => Finish(metadata, checksum, answer, start));
        });
    }

    void Finish(DLCMetadata metadata, uint checksum, WebAnswer answer, long start)
    {
        // Taken before the background work, so storing and opening don't count as download time.
        var time = World.Current.Calendar.GetElapsedTime(start);
        Background.Run(() =>
        {
            // Every failure is thrown, so a bad status, a failed store and an unreadable bundle
            // share one error branch.
            if (WebRequests.HasError(answer)) throw new IOException(answer.Error ?? $"status {answer.Status}");
            DownloadedBundles.Keep(FullName, metadata.ContentId, checksum, answer.Body);
            return DownloadedBundles.Open(FullName, metadata.ContentId) ?? throw new InvalidDataException("it holds no bundle");
        }).Then(bundle => Finish(metadata, answer, time, bundle, ""), error => Finish(metadata, answer, time, null, error.Message));
    }

    void Finish(DLCMetadata metadata, WebAnswer answer, TimeSpan time, Bundle? bundle, string error)
    {
        if (bundle is not null)
        {
            // A download that ends before the first stall check would otherwise be logged with -1.
            lastEvaluatedProgress = Progress;
            // Only after the bundle has opened: a failed download leaves the metadata of the older
            // version in place.
            Remember(metadata);
        }
        else
        {
            dlcAnalytics.LogContentError(DlcName, requestId, error);
            this.LogError("Failed downloading dlc: {0}", metadata.DlcName);
            this.LogWarning(error);
        }
        dlcAnalytics.LogContentDownload(DlcName, metadata.DlcSize, time, answer.Status.ToString(), lastEvaluatedProgress);
        callback(bundle);
    }

    /// <summary>Deletes the old version first: the new one's metadata takes the place of its own.</summary>
    void Remember(DLCMetadata metadata)
    {
        // A disk error here only costs the stored metadata; the opened bundle still reaches the
        // callback.
        try
        {
            if (ShouldDiscardPreviousCache(metadata)) dlcManager.DeleteFromCache(DlcName, DlcVariant);
            metadata.PersistInDataPath();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { this.LogWarning(e.Message); }
    }

    /// <summary>
    /// False without cached metadata, and also for the same content id, since deleting that would
    /// hit the bundle just opened.
    /// </summary>
    bool ShouldDiscardPreviousCache(DLCMetadata fetched) =>
        dlcManager.FetchFromPath(DlcName, DlcVariant, World.Current.Data) is { } cached && cached.ContentId != fetched.ContentId;
}
