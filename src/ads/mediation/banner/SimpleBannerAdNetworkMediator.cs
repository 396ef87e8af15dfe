/*
 * Shows banners by trying a location's networks in turn until one succeeds. Init registers the
 * networks and gives each configured location a queue; until it has finished, ShowAd does nothing.
 * ShowAd takes an order from the queue and walks along it, and the first success goes to Exchange,
 * which hides the previous banner, updates the counts and reports the impression. The counts for
 * the session and its locations are cleared when a session starts.
 */
using ZKQuorl.Ads.Networks;
using ZKQuorl.Services;

namespace ZKQuorl.Ads.Mediation;

public interface IBannerAdNetworkMediator : IBannerAds
{
    void Init(AdTypeMediationConfig config, IEnumerable<IBannerAdNetworkWrapper> adNetworks);
    IEnumerable<IBannerAdNetworkWrapper> GetNetworks();
}

/// <summary>Shows the banner of the first network that has one, in place of the last.</summary>
public sealed class SimpleBannerAdNetworkMediator : IBannerAdNetworkMediator
{
    const AdType AD_TYPE = AdType.Banner;

    readonly INetworkQueueGeneratorFactory queueGeneratorFactory;
    readonly IAdsAnalytics adsAnalytics;
    readonly Dictionary<NetworkId, IBannerAdNetworkWrapper> networksById = [];
    readonly Dictionary<AdLocation, INetworkQueueGenerator> networkQueueByLocation = [];
    readonly Dictionary<AdLocation, int> sessionImpressionsByLocation = [];
    IBannerAdNetworkWrapper? networkCurrentlyShowing;
    /// <summary>
    /// lifetimeImpressions starts at 0 with each mediator and isn't touched by a new session; it is
    /// reported as the user order.
    /// </summary>
    int lifetimeImpressions, sessionImpressions;
    bool initialized;

    public SimpleBannerAdNetworkMediator(INetworkQueueGeneratorFactory queueGeneratorFactory, ISession sessionManager, IAdsAnalytics adsAnalytics)
    {
        (this.queueGeneratorFactory, this.adsAnalytics) = (queueGeneratorFactory, adsAnalytics);
        sessionManager.SessionStart += (_, _) => ResetSessionStatistics();
    }

    void ResetSessionStatistics()
    {
        sessionImpressions = 0;
        sessionImpressionsByLocation.Clear();
    }

    public void Init(AdTypeMediationConfig config, IEnumerable<IBannerAdNetworkWrapper> adNetworks)
    {
        // The first wrapper with a given id wins; a later one with the same id is passed over.
        foreach (var network in adNetworks)
            if (networksById.TryAdd(network.NetworkId, network)) this.Log("Registering networkId: {0}", network.NetworkId);
        // Networks must be registered by now, because ids without a wrapper are logged and
        // filtered out here. ShowAd relies on that when it looks ids up.
        foreach (var (location, locationConfig) in config.LocationsConfig)
            networkQueueByLocation.Ensure(location, queueGeneratorFactory.Create).Init(
                locationConfig.NetworkFilter.Where(n => IsRegistered(n.Key)).ToDictionary(static n => n.Key, static n => n.Value));
        // Set last, so that if Init throws halfway, ShowAd stays idle and GetNetworks stays empty.
        initialized = true;
    }

    bool IsRegistered(NetworkId id)
    {
        bool known = networksById.ContainsKey(id);
        if (!known) this.LogError("Non-existent network in placement filter: " + id);
        return known;
    }

    public IEnumerable<IBannerAdNetworkWrapper> GetNetworks() => initialized ? networksById.Values : [];

    public void ShowAd(AdLocation gameLocation, BannerPosition position)
    {
        if (!initialized) return;
        // A default AdLocation skips the constructor and its check, so Name can be null here.
        gameLocation.Name.ThrowIfNull("gameLocation.Name");
        string impressionId = ZKAnalytics.GenerateUniqueString();
        var location = GetActualLocation(gameLocation);
        // When not even the default location has a queue, the order is empty and Try(0) goes
        // straight to the lost impression.
        var order = networkQueueByLocation.TryGetValue(location, out var queue) ? queue.GetOrder() : [];
        Try(0, null);

        // If all fail, the error of the first network is the one that is logged.
        void Try(int index, Exception? firstError)
        {
            if (index >= order.Count)
            {
                this.LogError(firstError?.Message
                    ?? "No more ad networks available for adLocation {0} for {1} networks".FormatInvariant(location, order.Count));
                adsAnalytics.LogAdLostImpression(gameLocation, location, AD_TYPE, impressionId);
                return;
            }
            var network = networksById[order[index]];
            // The next network is asked only after this one has failed. If A fails and B succeeds,
            // Exchange gets B with index 1, which the report shows as 2.
            network.ShowAd(location, position).Then(() => Exchange(network, index), e => Try(index + 1, firstError ?? e));
        }

        void Exchange(IBannerAdNetworkWrapper network, int index)
        {
            // The old banner is hidden only after a show has succeeded, so it stays on screen when
            // all networks fail.
            networkCurrentlyShowing?.HideAd();
            networkCurrentlyShowing = network;
            lifetimeImpressions++;
            sessionImpressions++;
            // Reports count from 1: the first banner at a location in a session gives 0 + 1 = 1.
            int atLocation = sessionImpressionsByLocation[location] = sessionImpressionsByLocation.GetValueOrDefault(location) + 1;
            adsAnalytics.LogAdImpression(gameLocation, location, network.NetworkId, index, atLocation, sessionImpressions, AD_TYPE, lifetimeImpressions,
                impressionId, null);
        }
    }

    /// <summary>
    /// The result is used for the queue, the networks and the counts, so all unconfigured places
    /// share the default's statistics. Reports still name the game's own location.
    /// </summary>
    AdLocation GetActualLocation(AdLocation gameLocation)
    {
        if (networkQueueByLocation.ContainsKey(gameLocation)) return gameLocation;
        this.Log("No ad network configured for adLocation {0}. Using default instead.", gameLocation);
        return AdLocation.Default;
    }

    public void HideAd()
    {
        networkCurrentlyShowing?.HideAd();
        // Forgetting the network keeps a second HideAd, or the next Exchange, from hiding it
        // again.
        networkCurrentlyShowing = null;
    }
}
