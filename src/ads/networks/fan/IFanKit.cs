namespace ZKQuorl.Ads.Networks;

/// <summary>What the Audience Network's program does for us: it makes an ad, which is loaded and shown once.</summary>
public interface IFanKit
{
    IFanAd CreateRewardedVideoAd(string placementId);
    IFanAd CreateInterstitialAd(string placementId);
}

public interface IFanAd : IDisposable
{
    Action? DidLoad { set; }
    Action<string>? DidFailWithError { set; }
    Action? DidFail { set; }
    Action? Complete { set; }
    Action? DidClick { set; }
    Action? DidClose { set; }
    /// <summary>The ad's screen is gone, maybe without a report of its end.</summary>
    Action? ActivityDestroyed { set; }

    void Register(SceneObject scene);
    void LoadAd();
    void Show();
}
