/*
 * Fills the wrapper collection for the facebookaudience network by handing it two factories, which
 * build the rewarded and the interstitial wrapper from a placement map.
 */
using ZKQuorl.Ads.Mediation;

namespace ZKQuorl.Ads.Networks;

public sealed class FanInitializer(IFanKit kit) : PlacedNetworkInitializer(NETWORK_ID)
{
    public const string NETWORK_ID = "facebookaudience";

    protected override void AddTo(NetworkWrappers wrappers, NetworkId id, NetworkParameters parameters, IQuorlEventProxy events) =>
        wrappers.Add(parameters, map => new RewardedFanWrapper(kit, id, map), map => new InterstitialFanWrapper(kit, id, map));
}
