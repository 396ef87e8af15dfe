/*
 * Collects networks in one list for each kind of ad, in the order in which they are added. An
 * initializer fills an instance of its own through Add, and NetworkFactory merges those into one
 * with Concat.
 */
using ZKQuorl.Ads.Mediation;

namespace ZKQuorl.Ads.Networks;

/// <summary>Networks, by the kind of their ads.</summary>
public sealed class NetworkWrappers
{
    readonly List<IRewardedNetwork> rewardedWrappers = [];
    readonly List<INativeNetwork> nativeWrappers = [];
    readonly List<IInterstitialNetwork> interstitialWrappers = [];
    readonly List<IBannerAdNetworkWrapper> bannerWrappers = [];

    /// <summary>
    /// Gives the list itself, not a copy, so networks added later show up in it.
    /// </summary>
    public IReadOnlyCollection<IRewardedNetwork> RewardedWrappers => rewardedWrappers;
    public IEnumerable<INativeNetwork> NativeWrappers => nativeWrappers;
    public IReadOnlyCollection<IInterstitialNetwork> InterstitialWrappers => interstitialWrappers;
    public IEnumerable<IBannerAdNetworkWrapper> BannerWrappers => bannerWrappers;

    public void Add(IRewardedNetwork wrapper) => rewardedWrappers.Add(wrapper);
    public void Add(INativeNetwork wrapper) => nativeWrappers.Add(wrapper);
    public void Add(IInterstitialNetwork wrapper) => interstitialWrappers.Add(wrapper);
    public void Add(IBannerAdNetworkWrapper wrapper) => bannerWrappers.Add(wrapper);

    /// <summary>Those kinds of ads that have placements.</summary>
    public void Add(NetworkParameters parameters,
        Func<Dictionary<AdLocation, string>, IRewardedNetwork> rewarded, Func<Dictionary<AdLocation, string>, IInterstitialNetwork> interstitial)
    {
        // The function is called only if the configuration has a map for its kind. With rewarded
        // ids alone, one rewarded network is added and no interstitial one. An empty map still
        // counts as present.
        if (LocationPlacementIdMap.TryGetPlacementMapFromNetworkConfig(parameters.SpecificInfo, AdType.Rewarded, out var videos)) Add(rewarded(videos));
        if (LocationPlacementIdMap.TryGetPlacementMapFromNetworkConfig(parameters.SpecificInfo, AdType.Interstitial, out var others)) Add(interstitial(others));
    }

    public void Concat(NetworkWrappers? wrappers)
    {
        if (wrappers is null) return;
        // Appends the same network objects and leaves the argument as it was. Duplicates are not
        // looked for, so merging one instance twice lists its networks twice.
        rewardedWrappers.AddRange(wrappers.rewardedWrappers);
        nativeWrappers.AddRange(wrappers.nativeWrappers);
        interstitialWrappers.AddRange(wrappers.interstitialWrappers);
        bannerWrappers.AddRange(wrappers.bannerWrappers);
    }
}
