namespace ZKQuorl.Ads.Networks;

public enum VungleConsent { Accepted = 1, Denied = 2 }

/// <summary>What Vungle's program does for us. Everybody hears of every placement.</summary>
public interface IVungleKit
{
    event Action<string>? onLogEvent, onAdStartedEvent;
    /// <summary>Tells the placement and its bid token.</summary>
    event Action<string, string>? onPlacementPreparedEvent;
    event Action<string, bool>? adPlayableEvent;
    event Action<string, AdFinishedEventArgs>? onAdFinishedEvent;

    void init(string appId);
    void updateConsentStatus(VungleConsent consent, string version);
    void onPause();
    void onResume();
    void setLogEnable(bool enabled);
    bool isAdvertAvailable(string placementId);
    void loadAd(string placementId);
    void playAd(string placementId);
}

public sealed record AdFinishedEventArgs(bool WasCallToActionClicked, bool IsCompletedView);
