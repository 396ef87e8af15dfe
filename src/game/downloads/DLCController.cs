using System.Collections;
using Lunvik.HUD;

namespace Lunvik.DLC;

/// <summary>Gets bundles from wherever they are, and shows how far it is.</summary>
public interface IDLCController
{
    void Init(ProgressBarView? progressBarView);
    /// <summary>Fetches these bundles, or all without any.</summary>
    IEnumerator StartDownloads(IReadOnlyCollection<string> dlcNames);
    bool SucceedDownloading();
    /// <summary>The bundles are being fetched, and it can be asked which are there.</summary>
    bool AreDLCInitialized();
}

public sealed class DLCController : IDLCController
{
    const float SecondsBetweenLooks = 1;

    readonly DLCConfig config = Resources.Load<DLCConfig>(LunvikConstants.DLC_CONFIG)!;
    IReadOnlyCollection<string> wanted = [];
    ProgressBarView? progressBar;
    DLCDownloader? downloader;

    public void Init(ProgressBarView? progressBarView) => progressBar = progressBarView;

    public bool AreDLCInitialized() => downloader is not null;
    public bool SucceedDownloading() => downloader is not null && downloader.SuccessfullyDownloadedDlCs.IsSupersetOf(wanted);

    public IEnumerator StartDownloads(IReadOnlyCollection<string> dlcNames)
    {
        wanted = dlcNames.Count > 0 ? dlcNames : config.DlcNamesWithVersion;
        BundleResources.SetRemoteProvider(new DLCBundleProvider(config));
        var downloads = MakeResolver().Init(wanted);
        if (progressBar is not null) yield return UpdateProgressBar(progressBar, downloads);
    }

    DLCDependencyResolver MakeResolver()
    {
        var earlier = GameServices.GetService<IDLCDependency>() as DLCDependencyResolver;
        earlier?.Dispose();
        downloader = new(config, earlier?.Downloader);
        var resolver = new DLCDependencyResolver(config, downloader);
        GameServices.RegisterService<IDLCDependency>(resolver);
        return resolver;
    }

    IEnumerator UpdateProgressBar(ProgressBarView bar, IEnumerator downloads)
    {
        bar.SetRange(0, downloader!.DLCRequests.Count);
        while (downloads.MoveNext())
        {
            Show(bar);
            yield return Wait.RealSeconds(SecondsBetweenLooks);
        }
        yield return Show(bar);
    }

    Tween? Show(ProgressBarView bar) => bar.SetValue(downloader!.DLCRequests.Sum(r => r.Progress), animated: true);
}
