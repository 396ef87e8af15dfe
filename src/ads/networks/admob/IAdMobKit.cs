namespace ZKQuorl.Ads.Networks;

/// <summary>What Google's program does for us.</summary>
public interface IAdMobKit
{
    void SetiOSAppPauseOnBackground(bool pause);
    void Initialize(string appId);
    /// <summary>A new one for each load.</summary>
    IAdMobAd CreateInterstitialAd();
    /// <summary>There is only one.</summary>
    IAdMobAd RewardBasedVideoAd { get; }
}

/// <summary>One ad. Its events come on any thread.</summary>
public interface IAdMobAd
{
    event Action? OnAdLoaded, OnAdOpening, OnAdStarted, OnAdClosed, OnAdLeavingApplication;
    event Action<string>? OnAdFailedToLoad;
    /// <summary>What the reward is called, and how much of it.</summary>
    event Action<string, double>? OnAdRewarded;

    void LoadAd(string adUnitId);
    bool IsLoaded();
    void Show();
}
