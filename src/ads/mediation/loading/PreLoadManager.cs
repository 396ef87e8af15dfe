using System.Diagnostics.CodeAnalysis;
using ZKQuorl.Ads.Networks;
using ZKQuorl.Services;

namespace ZKQuorl.Ads.Mediation;

public interface IPreLoadManager<T> where T : class, INetwork
{
    /// <summary>The sender is the manager, not the network.</summary>
    event EventHandler<AvailabilityChangedEventArgs>? AvailabilityChanged;
    void Init(AdType adType, AdTypeMediationConfig config, IReadOnlyCollection<T> adNetworks, List<ILoadAdCriterion> loadAdCriteria);
    void Shutdown();
    bool TryGetNetworkWithAvailableAd(AdLocation adLocation, out int backfillIndex, [NotNullWhen(true)] out T? selectedNetwork, out string? loadRequestId);
    /// <summary>An ad goes to the screen.</summary>
    void BeginShow();
    /// <summary>After a show, or one that failed: gets new ads for the places that lost theirs.</summary>
    void ScheduleLoadAffectedLocation(AdLocation adLocation, INetwork selectedNetwork);
}

/// <summary>Has an ad ready at each place before the game asks, as far as the criteria allow.</summary>
public sealed class PreLoadManager<T>(
    ILocationQueueManager locationQueueManager, IAdLoader<T> adLoader, INetworkAvailabilityMonitor availabilityMonitor,
    INetworkQueueManager networkQueueManager, IAdsAnalytics adsAnalytics, ITimerFactory timerFactory, IMediatorInfoState mediatorInfoState)
    : IPreLoadManager<T> where T : class, INetwork
{
    /// <summary>In seconds. What keeps a place from loading now still does in the next frame.</summary>
    const double ShortestPause = 1;

    readonly Dictionary<AdLocation, ITimer> firstLoadTimers = [], loadCutOffTimers = [];
    /// <summary>The id of the load that brought each place its ad.</summary>
    readonly Dictionary<AdLocation, string> requestIdsByLocation = [];
    readonly Complaints complaints = new();
    Dictionary<NetworkId, T> adNetworksById = [];
    AdTypeMediationConfig cachedConfig = new([]);
    List<ILoadAdCriterion> loadCriteria = [];
    AdType adType;
    bool isShowing;

    public event EventHandler<AvailabilityChangedEventArgs>? AvailabilityChanged;

    public void Init(AdType adType, AdTypeMediationConfig config, IReadOnlyCollection<T> adNetworks, List<ILoadAdCriterion> loadAdCriteria)
    {
        (this.adType, cachedConfig, loadCriteria) = (adType, config, loadAdCriteria);
        locationQueueManager.Init(config.LocationsConfig);
        networkQueueManager.Init(config.LocationsConfig);
        adNetworksById = adNetworks.ToDictionary(static n => n.NetworkInstanceId);
        foreach (var network in adNetworks) network.AdAvailabilityChanged += OnAdAvailabilityChanged;
        foreach (var location in locationQueueManager.GetLocationPriority()) Schedule(location, config.LocationsConfig[location]);
    }

    void Schedule(AdLocation location, LocationMediationConfig config)
    {
        // With nobody to ask, a place would try again for ever.
        if (config.NetworkFilter.Count == 0) return;
        loadCutOffTimers[location] = CreateTimer(location, Math.Max(config.LoadCutOffTimer, ShortestPause));
        firstLoadTimers[location] = CreateTimer(location, config.TimeToFirstLoad);
        firstLoadTimers[location].Start();
    }

    ITimer CreateTimer(AdLocation location, double seconds)
    {
        ITimer timer = null!;
        return timer = timerFactory.CreateTimer((float)seconds, () =>
        {
            timer.Stop();
            PreLoad(location);
        });
    }

    void PreLoad(AdLocation location)
    {
        string loadRequestId = ZKAnalytics.GenerateUniqueString();
        if (!loadCriteria.AllAgree(this, static c => c.Type, c => c.CanLoadAd(location, mediatorInfoState), out var answers))
        {
            adsAnalytics.LogAdLoadDenied(location, adType, availabilityMonitor.HasAvailableAd(location), answers, loadRequestId);
            TryAgainLater(location);
            return;
        }
        var networks = networkQueueManager.GetNewQueue(location).Select(id => adNetworksById[id]).ToList();
        adsAnalytics.LogAdPreLoadStarted(location, adType, loadRequestId);
        adLoader.PrepareAd(cachedConfig.LocationsConfig[location].NetworkFilter, networks, location, Requested, Completed).Catch(e =>
        {
            complaints.Say(location, e.Message);
            TryAgainLater(location);
        });

        void Requested(T network, int index, AdLocation _) => adsAnalytics.LogAdLoadRequest(location, network.NetworkInstanceId, adType, index, loadRequestId);

        void Completed(T network, int index, bool success, TimeSpan? loadTime, AdLocation _, bool aborted)
        {
            if (success)
            {
                requestIdsByLocation[location] = loadRequestId;
                complaints.Forget(location);
            }
            adsAnalytics.LogAdLoadCompleted(location, network.NetworkInstanceId, adType, success, loadTime, loadRequestId, index, aborted);
            // Some networks say that they have an ad before the load is over, and whoever waits for it has looked too early.
            if (success && availabilityMonitor.HasAvailableAd(location)) AvailabilityChanged?.Invoke(this, new(location, true));
        }
    }

    void TryAgainLater(AdLocation location)
    {
        if (loadCutOffTimers.TryGetValue(location, out var timer) && !timer.IsActive) timer.Start();
    }

    void OnAdAvailabilityChanged(object? sender, AvailabilityChangedEventArgs change)
    {
        var (network, location) = (((T)sender!).NetworkInstanceId, change.Location);
        bool isLost = !change.Available && availabilityMonitor.HasAvailableAd(location, network);
        availabilityMonitor.SetAdAvailability(network, location, change.Available);
        AvailabilityChanged?.Invoke(this, change);
        // The ad has expired unseen. Those that go with a show are replaced after it.
        if (isLost && !isShowing && requestIdsByLocation.ContainsKey(location) && !availabilityMonitor.HasAvailableAd(location)) TryAgainLater(location);
    }

    public bool TryGetNetworkWithAvailableAd(AdLocation adLocation, out int backfillIndex, [NotNullWhen(true)] out T? selectedNetwork,
        out string? loadRequestId)
    {
        (backfillIndex, selectedNetwork) = (0, null);
        if (!requestIdsByLocation.TryGetValue(adLocation, out loadRequestId)) return false;
        var order = networkQueueManager.GetCurrentQueue(adLocation);
        for (int i = 0; i < order.Count; i++)
        {
            if (!availabilityMonitor.HasAvailableAd(adLocation, order[i])) continue;
            (backfillIndex, selectedNetwork) = (i, adNetworksById[order[i]]);
            return true;
        }
        return false;
    }

    public void BeginShow() => isShowing = true;

    public void ScheduleLoadAffectedLocation(AdLocation adLocation, INetwork selectedNetwork)
    {
        isShowing = false;
        var affected = selectedNetwork.GetAffectedLocations(adLocation).ToHashSet();
        foreach (var location in affected) requestIdsByLocation.Remove(location);
        affected.Add(adLocation);
        // Some networks never say that the ad they have shown is gone.
        foreach (var location in affected)
            if (availabilityMonitor.HasAvailableAd(location, selectedNetwork.NetworkInstanceId)) OnAdAvailabilityChanged(selectedNetwork, new(location, false));
        // And some take the ads of other places without naming them.
        foreach (var location in locationQueueManager.GetLocationPriority())
        {
            bool isLoaded = affected.Contains(location) || requestIdsByLocation.ContainsKey(location);
            if (isLoaded && !TryGetNetworkWithAvailableAd(location, out _, out _, out _)) TryAgainLater(location);
        }
    }

    public void Shutdown()
    {
        foreach (var network in adNetworksById.Values) network.AdAvailabilityChanged -= OnAdAvailabilityChanged;
        foreach (var timer in firstLoadTimers.Values.Concat(loadCutOffTimers.Values))
            if (timer.IsActive) timer.Stop();
        // A load under way may still end, but nobody tries again.
        loadCutOffTimers.Clear();
    }
}
