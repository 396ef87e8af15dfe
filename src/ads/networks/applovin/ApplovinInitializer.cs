/*
 * Starts the AppLovin kit and makes a rewarded and an interstitial wrapper, each only if the
 * parameters give its zone. The wrappers share the one kit, and so hear the same reports.
 */
using ZKQuorl.Ads.Mediation;

namespace ZKQuorl.Ads.Networks;

public sealed class ApplovinInitializer(IApplovinKit kit) : INetworkInitializer
{
    public const string NETWORK_ID = "applovin-1";
    const string SdkKey = "ApplovinSdkKey", REWARDED_ZONEID_CONFIG_FIELD_NAME = "rewardedZoneID", INTERSTITIAL_ZONEID_CONFIG_FIELD_NAME = "interstitialZoneID";

    public string NetworkId => NETWORK_ID;

    public NetworkWrappers Initialize(NetworkId networkInstanceId, NetworkParameters parameters, BuildConfig buildConfig, bool hasConsented,
        IQuorlEventProxy quorlEventProxy)
    {
        this.Log("Initialize start");
        var wrappers = new NetworkWrappers();
        // InitializeSdk takes no key, so the key has to be set before it.
        kit.SetSdkKey(Settings.Get(SdkKey));
        kit.InitializeSdk();
        kit.SetHasUserConsent(hasConsented ? "true" : "false");
        // A missing zone gives null and skips just this kind; with neither zone the result is
        // empty, though the kit was started.
        if (ZoneOf(parameters, REWARDED_ZONEID_CONFIG_FIELD_NAME) is { } rewarded) wrappers.Add(new RewardedApplovinWrapper(kit, rewarded));
        if (ZoneOf(parameters, INTERSTITIAL_ZONEID_CONFIG_FIELD_NAME) is { } interstitial) wrappers.Add(new InterstitialApplovinWrapper(kit, interstitial));
        this.Log("Initialize end");
        return wrappers;
    }

    string? ZoneOf(NetworkParameters parameters, string key)
    {
        if (parameters.SpecificInfo.TryGetValue(key, out var zone)) return zone.Text();
        this.LogError("[{0}][Init] adsconfig json does not contain {1} for applovin network", NETWORK_ID, key);
        return null;
    }
}
