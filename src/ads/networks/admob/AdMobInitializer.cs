using ZKQuorl.Ads.Mediation;

namespace ZKQuorl.Ads.Networks;

public sealed class AdMobInitializer(IAdMobKit kit) : INetworkInitializer
{
    public const string NETWORK_ID = "adx";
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
            this.LogError("No appId defined for network " + networkInstanceId + ".");
            return wrappers;
        }
        this.Log("Will initialize sdk " + appId.Text());
        kit.SetiOSAppPauseOnBackground(true);
        kit.Initialize(appId.Text());
        this.Log("Try init rewarded for placements");
        wrappers.Add(parameters, map => new AdMobRewardedWrapper(kit, map, quorlEventProxy), map => new AdMobInterstitialWrapper(kit, map, quorlEventProxy));
        this.Log("Initialize end");
        return wrappers;
    }
}
