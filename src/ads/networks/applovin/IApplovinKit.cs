namespace ZKQuorl.Ads.Networks;

/// <summary>What AppLovin's program does for us. It reports on both kinds of ads in short texts, to everybody.</summary>
public interface IApplovinKit
{
    event Action<string>? Reported;
    IApplovinAds Rewarded { get; }
    IApplovinAds Interstitial { get; }

    void SetSdkKey(string key);
    void InitializeSdk();
    /// <param name="consent">"true" or "false".</param>
    void SetHasUserConsent(string consent);
}

public interface IApplovinAds
{
    bool IsReady(string zoneId);
    void Load(string zoneId);
    void Show(string zoneId);
}
