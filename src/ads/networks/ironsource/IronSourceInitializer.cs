/*
 * Reads an ironSource configuration, starts the kit and returns a wrapper for each ad type that
 * has an instance id. Without an app key, or with neither instance id, it logs an error and
 * returns an empty collection before the kit is touched. TryInitializeAgent remembers the keys
 * already started, so several network instances can share one app.
 */
using ZKQuorl.Ads.Mediation;

namespace ZKQuorl.Ads.Networks;

/// <summary>Starts the kit once for each app.</summary>
public sealed class IronSourceInitializer(IIronSourceKit kit) : INetworkInitializer
{
    const string NETWORK_ID = "supersonic", CONFIG_APP_KEY = "appKey", CONFIG_REWARDED_ID = "instanceIdIncentivized",
        CONFIG_INTERSTITIAL_ID = "instanceIdInterstitial";

    readonly List<string> initializedAppKeys = [];

    public string NetworkId => NETWORK_ID;

    public NetworkWrappers Initialize(NetworkId networkInstanceId, NetworkParameters parameters, BuildConfig buildConfig, bool hasConsented,
        IQuorlEventProxy quorlEventProxy)
    {
        this.Log("Initialize start");
        var wrappers = new NetworkWrappers();
        // A missing key reads as null, which the checks below take as not configured.
        string? Read(string key) => parameters.SpecificInfo.TryGetValue(key, out var value) ? value.Text() : null;
        if (Read(CONFIG_APP_KEY) is not { } appKey)
        {
            this.LogError("No {0} defined for network {1}.", CONFIG_APP_KEY, networkInstanceId);
            return wrappers;
        }
        var (rewarded, interstitial) = (Read(CONFIG_REWARDED_ID), Read(CONFIG_INTERSTITIAL_ID));
        // One ad type is enough; this stops only when both ids are missing.
        if ((rewarded, interstitial) is (null, null))
        {
            this.LogError("No ad types defined for {0}", networkInstanceId);
            return wrappers;
        }
        // Callbacks and consent are set on each call, also when the app key was started before,
        // and come ahead of the start.
        kit.setClientSideCallbacks(true);
        kit.setConsent(hasConsented);
        this.Log("Initializing " + networkInstanceId);
        TryInitializeAgent(appKey);
        if (rewarded is not null) wrappers.Add(new RewardedIronSourceWrapper(kit, networkInstanceId, rewarded, quorlEventProxy));
        if (interstitial is not null) wrappers.Add(new InterstitialIronSourceWrapper(kit, networkInstanceId, interstitial, quorlEventProxy));
        if (BuildConfig.Get().DebugBuild)
        {
            kit.validateIntegration();
            this.Log("AdvertiserId: {0}", kit.getAdvertiserId());
        }
        this.Log("Initialize end");
        return wrappers;
    }

    void TryInitializeAgent(string appKey)
    {
        if (initializedAppKeys.Contains(appKey)) return;
        kit.initISDemandOnly(appKey, IronSourceAdUnits.REWARDED_VIDEO, IronSourceAdUnits.INTERSTITIAL);
        // Noted only after the kit has taken the key, so a start that throws is tried again next
        // time.
        initializedAppKeys.Add(appKey);
    }
}
