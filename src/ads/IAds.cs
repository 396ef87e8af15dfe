using ZKQuorl.Ads.Mediation;
using ZKQuorl.Ads.Networks;

namespace ZKQuorl.Ads;

/// <summary>The ads as the game sees them. Only rewarded ones can be asked for from the beginning; the others come with the configuration.</summary>
public interface IAds
{
    IDevAds DevTools { get; }
    IRewardedAds Rewarded { get; }
    INativeAds? Native { get; }
    IInterstitialAds? Interstitial { get; }
    IBannerAds? Banner { get; }
}

/// <summary>The same with a look behind the scenes.</summary>
public interface IDevAds : IAds
{
    new IRewardedDevMediator? Rewarded { get; }
    new IInterstitialDevMediator? Interstitial { get; }
}

public interface IRewardedDevMediator : IRewardedAds
{
    IReadOnlyCollection<IRewardedNetwork> AdNetworks { get; }
    void Shutdown();
}

public interface IInterstitialDevMediator : IInterstitialAds
{
    IReadOnlyCollection<IInterstitialNetwork> AdNetworks { get; }
    bool HasAvailableAd(AdLocation gameLocation);
    bool IsCriteriaSatisfied(AdLocation gameLocation, AdLocation actualLocation, out IReadOnlyDictionary<ShowCriterionType, bool> criterionListResult);
    void Shutdown();
}
