using System.Text.Json;
using ZKQuorl.Ads.Mediation;

namespace ZKQuorl.Ads.Networks;

/// <summary>Starts the kit once for each app.</summary>
public sealed class VungleInitializer(IVungleKit kit) : INetworkInitializer
{
    const string CONFIG_APP_KEY = "appId", CONFIG_REWARDED_IDS_KEY = "incentivizedInterstitialIds", CONFIG_INTERSTITIAL_IDS_KEY = "interstitialIds",
        NETWORK_ID = "vungle";

    readonly List<string> initializedAppKeys = [];
    bool debugLogs;

    public string NetworkId => NETWORK_ID;

    public NetworkWrappers Initialize(NetworkId networkInstanceId, NetworkParameters parameters, BuildConfig buildConfig, bool hasConsented,
        IQuorlEventProxy quorlEventProxy)
    {
        var wrappers = new NetworkWrappers();
        var config = parameters.SpecificInfo;
        if (!config.TryGetValue(CONFIG_APP_KEY, out var appId))
        {
            this.LogError("No {0} defined for network {1}.", CONFIG_APP_KEY, networkInstanceId);
            return wrappers;
        }
        debugLogs = buildConfig.DebugLogs;
        TryInitializeAgent(appId.Text(), hasConsented, quorlEventProxy);
        var (rewarded, interstitial) = (Has(config, CONFIG_REWARDED_IDS_KEY), Has(config, CONFIG_INTERSTITIAL_IDS_KEY));
        if (!rewarded && !interstitial) this.LogError("No ad types defined for {0}", networkInstanceId);
        if (rewarded && Create(AdType.Rewarded) is { } video) wrappers.Add((IRewardedNetwork)video);
        if (interstitial && Create(AdType.Interstitial) is { } other) wrappers.Add((IInterstitialNetwork)other);
        this.Log("Initialize end.");
        return wrappers;

        VungleWrapper? Create(AdType type) => LocationPlacementIdMap.TryGetPlacementMapFromNetworkConfig(config, type, out var map)
            ? new(kit, networkInstanceId, type, map, quorlEventProxy)
            : null;
    }

    static bool Has(IReadOnlyDictionary<string, JsonElement> config, string key) => config.TryGetValue(key, out var ids) && ids.ValueKind != JsonValueKind.Null;

    void TryInitializeAgent(string key, bool hasConsented, IQuorlEventProxy eventProxy)
    {
        if (initializedAppKeys.Contains(key)) return;
        kit.init(key);
        kit.onLogEvent += OnVungleLogEvent;
        eventProxy.PauseEvent += OnPause;
        eventProxy.ShutdownEvent += () => kit.onLogEvent -= OnVungleLogEvent;
        kit.updateConsentStatus(hasConsented ? VungleConsent.Accepted : VungleConsent.Denied, "1.0");
        initializedAppKeys.Add(key);
    }

    void OnVungleLogEvent(string text) => this.Log("OnLogEvent: {0}", text);

    void OnPause(bool paused)
    {
        if (paused) kit.onPause();
        else kit.onResume();
        kit.setLogEnable(debugLogs);
    }
}
