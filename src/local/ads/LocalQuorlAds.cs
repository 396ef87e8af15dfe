using ZKQuorl.Ads.Networks;

namespace Local;

/// <summary>Always looks for the next ad by itself, and says nothing of it. One serves all placements.</summary>
sealed class LocalQuorlAds : IQuorlAdsKit
{
    const string Any = "any placement";

    readonly LocalAds ads = new("quorlads");

    public string Version => "2.0.8";
    public bool IsSupported => true;

    public void Initialize(string gameId, bool testMode) => Load();

    void Load() => ads.Load(Any, has => { if (!has) Load(); });

    public bool IsReady(string placementId) => ads.Has(Any);

    public void Show(string placementId, Action<ShowResult> resultCallback)
    {
        var result = ShowResult.Skipped;
        ads.Show(Any,
            opened: () => { }, rewarded: () => result = ShowResult.Finished, closed: () => resultCallback(result), failed: () => resultCallback(ShowResult.Failed));
        Load();
    }
}
