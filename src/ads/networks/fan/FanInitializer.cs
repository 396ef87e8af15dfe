using ZKQuorl.Ads.Mediation;

namespace ZKQuorl.Ads.Networks;

public sealed class FanInitializer(IFanKit kit) : INetworkInitializer
{
    public const string NETWORK_ID = "facebookaudience";

    public string NetworkId => NETWORK_ID;

    public NetworkWrappers Initialize(NetworkId networkInstanceId, NetworkParameters parameters, BuildConfig buildConfig, bool hasConsented,
        IQuorlEventProxy quorlEventProxy)
    {
        this.Log("Initialize start");
        var wrappers = new NetworkWrappers();
        this.Log("Initializing " + networkInstanceId);
        wrappers.Add(parameters, map => new RewardedFanWrapper(kit, networkInstanceId, map), map => new InterstitialFanWrapper(kit, networkInstanceId, map));
        this.Log("Initialize end");
        return wrappers;
    }
}
