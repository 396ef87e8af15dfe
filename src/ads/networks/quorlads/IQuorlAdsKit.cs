namespace ZKQuorl.Ads.Networks;

public enum ShowResult { Failed, Skipped, Finished }

/// <summary>What QuorlAds' program does for us. It loads all ads by itself.</summary>
public interface IQuorlAdsKit
{
    string Version { get; }
    bool IsSupported { get; }

    void Initialize(string gameId, bool testMode);
    bool IsReady(string placementId);
    /// <param name="resultCallback">Called once, at the end.</param>
    void Show(string placementId, Action<ShowResult> resultCallback);
}
