/*
 * Starts MoPub with the configured appId and gives the wrapper collection the factories for
 * rewarded and interstitial ads.
 */
using System.Text.Json;
using ZKQuorl.Ads.Mediation;

namespace ZKQuorl.Ads.Networks;

public sealed class MoPubInitializer(IMoPubKit kit) : PlacedNetworkInitializer(NETWORK_ID)
{
    public const string NETWORK_ID = "mopub";
    const string APPID_CONFIG_FIELD_NAME = "appId";

    /// <summary>
    /// Answers false when appId is missing, before the kit is touched. The value must be one of the
    /// app's ad units, as it goes to InitializeSdk.
    /// </summary>
    protected override bool Start(NetworkId id, IReadOnlyDictionary<string, JsonElement> config, bool hasConsented)
    {
        if (!config.TryGetValue(APPID_CONFIG_FIELD_NAME, out var appId))
        {
            this.LogError("ads json does not contain {0} for {1} network", APPID_CONFIG_FIELD_NAME, id);
            return false;
        }
        kit.InitializeSdk(appId.Text());
        this.Log("Try init rewarded for placements");
        return true;
    }

    protected override void AddTo(NetworkWrappers wrappers, NetworkId id, NetworkParameters parameters, IQuorlEventProxy events) =>
        wrappers.Add(parameters, map => new MoPubRewardedWapper(kit, map), map => new MoPubInterstitialWapper(kit, map));
}
