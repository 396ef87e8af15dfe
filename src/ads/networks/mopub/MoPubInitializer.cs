using ZKQuorl.Ads.Mediation;

namespace ZKQuorl.Ads.Networks;

public sealed class MoPubInitializer(IMoPubKit kit) : INetworkInitializer
{
    public const string NETWORK_ID = "mopub";
    const string APPID_CONFIG_FIELD_NAME = "appId";

    public string NetworkId => NETWORK_ID;

    public NetworkWrappers Initialize(NetworkId networkInstanceId, NetworkParameters parameters, BuildConfig buildConfig, bool hasConsented,
        IQuorlEventProxy quorlEventProxy)
    {
        this.Log("Initialize start");
        var wrappers = new NetworkWrappers();
        this.Log("Initializing " + networkInstanceId);
        if (!parameters.SpecificInfo.TryGetValue(APPID_CONFIG_FIELD_NAME, out var appId))
        {
            this.LogError("ads json does not contain {0} for {1} network", APPID_CONFIG_FIELD_NAME, networkInstanceId);
            return wrappers;
        }
        kit.InitializeSdk(appId.Text());
        this.Log("Try init rewarded for placements");
        wrappers.Add(parameters, map => new MoPubRewardedWapper(kit, map), map => new MoPubInterstitialWapper(kit, map));
        this.Log("Initialize end");
        return wrappers;
    }
}
