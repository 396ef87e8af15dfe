using ZKQuorl.Ads.Mediation;

namespace ZKQuorl.Ads.Networks;

/// <summary>A network that needs nobody else: it always has an ad, of our own.</summary>
public sealed class DummyNetworkInitializer : INetworkInitializer
{
    public const string NETWORK_ID = "dummy";

    public string NetworkId => NETWORK_ID;

    public NetworkWrappers Initialize(NetworkId networkInstanceId, NetworkParameters parameters, BuildConfig buildConfig, bool hasConsented,
        IQuorlEventProxy quorlEventProxy)
    {
        var wrappers = new NetworkWrappers();
        wrappers.Add(new RewardedDummyWrapper());
        wrappers.Add(new NativeDummyWrapper());
        wrappers.Add(new InterstitialDummyWrapper());
        return wrappers;
    }
}
