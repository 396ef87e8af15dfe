namespace ZKQuorl.Ads.Networks;

/// <summary>What MoPub's program does for us.</summary>
public interface IMoPubKit
{
    IMoPubAds Interstitial { get; }
    IMoPubAds RewardedVideo { get; }

    /// <summary>Any of the app's ad units will do to start it.</summary>
    void InitializeSdk(string adUnitId);
}

/// <summary>All its ads of one kind. Every event begins with the ad unit.</summary>
public interface IMoPubAds
{
    event Action<string>? OnLoaded, OnClicked, OnClosed;
    event Action<string, string>? OnFailed, OnShowFailed;
    /// <summary>What the reward is called, and how much of it.</summary>
    event Action<string, string, float>? OnReceivedReward;

    void LoadPluginsForAdUnits(params string[] adUnitIds);
    void Request(string adUnitId);
    bool IsReady(string adUnitId);
    void Show(string adUnitId);
}
