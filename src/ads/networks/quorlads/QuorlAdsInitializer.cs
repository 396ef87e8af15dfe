/*
 * Starts QuorlAds from the network's configuration and adds one rewarded and one interstitial
 * wrapper. SetUp needs both gameId and testMode; if either is missing it returns false before the
 * kit is started, and Initialize returns an empty collection.
 */
using System.Text.Json;
using ZKQuorl.Ads.Mediation;

namespace ZKQuorl.Ads.Networks;

public sealed class QuorlAdsInitializer(IQuorlAdsKit kit) : INetworkInitializer
{
    public const string NETWORK_ID = "quorlads";
    const string GAMEID_CONFIG_FIELD_NAME = "gameId", TESTMODE_CONFIG_FIELD_NAME = "testMode";

    public string NetworkId => NETWORK_ID;

    public NetworkWrappers Initialize(NetworkId networkInstanceId, NetworkParameters parameters, BuildConfig buildConfig, bool hasConsented,
        IQuorlEventProxy quorlEventProxy)
    {
        this.Log("Initialize start");
        var wrappers = new NetworkWrappers();
        if (!SetUp(parameters.SpecificInfo))
        {
            ZKDebug.LogError("No configuration for Quorl Ads Network.");
            return wrappers;
        }
        // Both wrappers are added even when the configuration has no placements for their type;
        // they then get null for the map.
        wrappers.Add(new RewardedQuorlAdsWrapper(kit, MapOf(AdType.Rewarded)));
        wrappers.Add(new InterstitialQuorlAdsWapper(kit, MapOf(AdType.Interstitial)));
        this.Log("Initialize end");
        return wrappers;

        // Turns the configured placements of one ad type into a map, or gives null when there are
        // none to read.
        LocationPlacementIdMap? MapOf(AdType type) =>
            LocationPlacementIdMap.TryGetPlacementMapFromNetworkConfig(parameters.SpecificInfo, type, out var map) ? new(map) : null;
    }

    bool SetUp(IReadOnlyDictionary<string, JsonElement> networkParams)
    {
        if (!networkParams.TryGetValue(GAMEID_CONFIG_FIELD_NAME, out var gameId))
        {
            this.Log("adsconfig json does not contain appId for quorlads network");
            return false;
        }
        if (!networkParams.TryGetValue(TESTMODE_CONFIG_FIELD_NAME, out var test))
        {
            this.Log("adsconfig json does not contain testMode for quorlads network");
            return false;
        }
        // Test mode needs the text true, in upper or lower case: True switches it on, while 1 or
        // yes leaves it off.
        bool testMode = test.Text().EqualsIgnoreCase("true");
        kit.Initialize(gameId.Text(), testMode);
        this.Log("{0}: Version: {1} || Supported: {2} || gameId: {3} || testMode: {4}", NETWORK_ID, kit.Version, kit.IsSupported, gameId.Text(), testMode);
        return true;
    }
}
