namespace ZKQuorl.Ads.Networks;

public enum CBPIDataUseConsent { NoBehavioral, YesBehavioral }

/// <summary>What Chartboost's program does for us.</summary>
public interface IChartboostKit
{
    event Action<bool>? didInitialize;
    bool isInitialized { get; }
    IChartboostAds RewardedVideo { get; }
    IChartboostAds Interstitial { get; }

    void CreateWithAppId(string appId, string appSignature);
    void setAutoCacheAds(bool autoCache);
    void setPIDataUseConsent(CBPIDataUseConsent consent);
}

/// <summary>All its ads of one kind, by placement. Everybody hears of every one.</summary>
public interface IChartboostAds
{
    event Action<string>? didCache, didDismiss, didClose, didClick;
    /// <summary>Asks whether a placement may be displayed. One listener must say yes; those that don't know it answer null.</summary>
    event Func<string, bool?>? shouldDisplay;
    /// <summary>Tells the placement and the amount of the reward.</summary>
    event Action<string, int>? didComplete;
    event Action<string, string>? didFailToLoad;

    bool Has(string placement);
    void Cache(string placement);
    void Show(string placement);
}
