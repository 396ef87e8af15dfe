using ZKQuorl.Ads.Networks;
using ZKQuorl.Services;

namespace ZKQuorl.Ads.Mediation;

public interface INativeMediator : INativeAds
{
    void Init(AdTypeMediationConfig config, IEnumerable<INativeNetwork> networks);
    IEnumerable<INativeNetwork> GetNativeNetworkWrappers();
}

/// <summary>Fills the game's own views with the ads of the first network that has one.</summary>
public sealed class SimpleNativeMediator(IAdsAnalytics adsAnalytics) : INativeMediator
{
    const AdType AD_TYPE = AdType.Native;
    // These ads have no order; the reports want one.
    const int Order = 1;

    readonly Dictionary<NetworkId, INativeNetwork> networksById = [];
    readonly HashSet<AdLocation> locations = [];
    readonly Dictionary<AdLocation, INativeNetwork> showingNetworkByLocation = [];
    readonly NetworkAvailabilityMonitor availabilityMonitor = new();

    public event EventHandler<AvailabilityChangedEventArgs>? AdAvailabilityChanged;

    public void Init(AdTypeMediationConfig config, IEnumerable<INativeNetwork> networks)
    {
        this.Log("Register networks.");
        foreach (var network in networks)
            if (networksById.TryAdd(network.NetworkId, network)) RegisterNetwork(network);
        foreach (var (location, locationConfig) in config.LocationsConfig)
        {
            locations.Add(location);
            foreach (var id in locationConfig.NetworkFilter.Keys)
                if (networksById.TryGetValue(id, out var network)) network.PrepareAd(location);
                else this.LogError("Non-existent network in placement filter: " + id);
        }
    }

    public IEnumerable<INativeNetwork> GetNativeNetworkWrappers() => networksById.Values;

    void RegisterNetwork(INativeNetwork network)
    {
        this.Log("Register: " + network.NetworkId);
        network.AdAvailabilityChanged += OnNetworkAdAvailabilityChanged;
        network.AdLoaded += OnAdLoaded;
        network.AdLoadFailed += OnAdLoadFailed;
        network.AdImpression += OnImpression;
        network.AdImpressionFailed += OnImpressionFailed;
        network.AdClicked += OnClick;
    }

    public void ShutDown()
    {
        foreach (var network in networksById.Values) UnregisterNetwork(network);
        networksById.Clear();
    }

    void UnregisterNetwork(INativeNetwork network)
    {
        network.AdAvailabilityChanged -= OnNetworkAdAvailabilityChanged;
        network.AdLoaded -= OnAdLoaded;
        network.AdLoadFailed -= OnAdLoadFailed;
        network.AdImpression -= OnImpression;
        network.AdImpressionFailed -= OnImpressionFailed;
        network.AdClicked -= OnClick;
    }

    AdLocation GetActualLocation(AdLocation gameLocation)
    {
        if (locations.Contains(gameLocation)) return gameLocation;
        this.Log("No ad network configured for adLocation {0}. Using default instead.", gameLocation);
        return AdLocation.Default;
    }

    public bool HasAvailableAd(AdLocation gameLocation) => availabilityMonitor.HasAvailableAd(GetActualLocation(gameLocation));

    public NativeAdObject? ShowAd(AdLocation gameLocation, NativeAdObject adObject, SceneObject? adParent)
    {
        var location = GetActualLocation(gameLocation);
        foreach (var network in networksById.Values)
        {
            var view = network.ShowAd(location, adObject);
            network.PrepareAd(location);
            if (view is null) continue;
            showingNetworkByLocation[location] = network;
            return view;
        }
        return null;
    }

    public void ClearAd(AdLocation adLocation) => showingNetworkByLocation.GetValueOrDefault(adLocation)?.ClearAd(adLocation);

    void OnNetworkAdAvailabilityChanged(object? sender, AvailabilityChangedEventArgs change)
    {
        var id = IdOf(sender);
        this.Log("Ad availability changed. Network: {0} Placement: {1} Available: {2}", id, change.Location, change.Available);
        availabilityMonitor.SetAdAvailability(id, GetActualLocation(change.Location), change.Available);
        AdAvailabilityChanged?.Invoke(this, change);
    }

    void OnAdLoaded(object? sender, NativeAdEventArgs ad)
    {
        this.Log("Ad finished loading at adLocation {0} for network {1}", ad.Location, IdOf(sender));
        adsAnalytics.LogAdLoadCompleted(ad.Location, IdOf(sender), AD_TYPE, true, ad.LoadTime, ad.RequestId, Order, false);
    }

    void OnAdLoadFailed(object? sender, NativeAdEventArgs ad)
    {
        this.LogWarning("Native ad failed to load with error: {0}", ad.Error);
        adsAnalytics.LogAdLoadCompleted(ad.Location, IdOf(sender), AD_TYPE, false, ad.LoadTime, ad.RequestId, Order, false);
    }

    void OnImpression(object? sender, NativeAdEventArgs ad) =>
        adsAnalytics.LogAdImpression(ad.Location, ad.Location, IdOf(sender), Order, 1, 1, AD_TYPE, 1, ad.RequestId, null);

    void OnImpressionFailed(object? sender, NativeAdEventArgs ad) =>
        adsAnalytics.LogAdLostImpression(ad.Location, ad.Location, AD_TYPE, ZKAnalytics.GenerateUniqueString());

    void OnClick(object? sender, NativeAdEventArgs ad) =>
        adsAnalytics.LogAdImpressionClicked(ad.Location, ad.Location, Order, AD_TYPE, IdOf(sender), ad.RequestId);

    static NetworkId IdOf(object? sender) => ((INativeNetwork)sender!).NetworkId;
}
