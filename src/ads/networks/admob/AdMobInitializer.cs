/*
 * Starts the network named "adx" with the app id from its configuration, then adds its rewarded
 * and interstitial wrappers, which share one kit.
 */
using System.Text.Json;
using ZKQuorl.Ads.Mediation;

namespace ZKQuorl.Ads.Networks;

public sealed class AdMobInitializer(IAdMobKit kit) : PlacedNetworkInitializer(NETWORK_ID)
{
    public const string NETWORK_ID = "adx";
    const string APPID_CONFIG_FIELD_NAME = "appId";

    protected override bool Start(NetworkId id, IReadOnlyDictionary<string, JsonElement> config, bool hasConsented)
    {
        // Without the key the kit is not touched, and the false makes Initialize return no
        // networks.
        if (!config.TryGetValue(APPID_CONFIG_FIELD_NAME, out var appId))
        {
            this.LogError("No appId defined for network " + id + ".");
            return false;
        }
        this.Log("Will initialize sdk " + appId.Text());
        kit.SetiOSAppPauseOnBackground(true);
        kit.Initialize(appId.Text());
        this.Log("Try init rewarded for placements");
        return true;
    }

    /// <summary>
    /// Runs after Start has initialized the kit. Each wrapper gets the map for its own kind of ad.
    /// </summary>
    protected override void AddTo(NetworkWrappers wrappers, NetworkId id, NetworkParameters parameters, IQuorlEventProxy events) =>
        wrappers.Add(parameters, map => new AdMobRewardedWrapper(kit, map, events), map => new AdMobInterstitialWrapper(kit, map, events));
}
