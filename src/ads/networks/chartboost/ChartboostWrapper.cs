/*
 * Loads and shows Chartboost ads of one kind, by the placement that belongs to each place. The kit
 * reports placements only, so the load handlers look up the places again and skip placements that
 * aren't in the map. ShowAd sets showingLocation and mayDisplay, then the kit asks ShouldDisplay
 * for leave. The subclasses handle the end and use GetLocationFromPlacementId to check that it
 * belongs to the current show.
 */
namespace ZKQuorl.Ads.Networks;

/// <summary>Up to the show both kinds of its ads go the same way; how a show ends differs.</summary>
public abstract class ChartboostWrapper : NetworkWrapper
{
    /// <summary>
    /// Set by ShowAd and null again if it refuses. The interstitial clears it at the close; the
    /// rewarded one keeps it until the next show, as its end is reported twice.
    /// </summary>
    protected AdLocation? showingLocation;

    readonly IChartboostAds ads;
    readonly LocationPlacementIdMap locationPlacementMap;
    /// <summary>
    /// Leave for one display: ShowAd sets it and ShouldDisplay uses it up.
    /// </summary>
    bool mayDisplay;

    protected ChartboostWrapper(IChartboostAds ads, Dictionary<AdLocation, string> placementMap) : base(ChartboostInitializer.NETWORK_ID)
    {
        (this.ads, locationPlacementMap) = (ads, new(placementMap));
        ads.didCache += OnChartboostAdPlayableEvent;
        ads.shouldDisplay += ShouldDisplay;
        ads.didClick += OnChartboostAdClicked;
        ads.didFailToLoad += OnChartboostErrorDuringLoading;
    }

    bool HasAvailableAd(string placement)
    {
        bool has = ads.Has(placement);
        this.Log("[{0}][HasAvailableAd] Checking Ad Availability... {1}", NetworkInstanceId, has);
        return has;
    }

    public override Promise PrepareAd(AdLocation adLocation)
    {
        string placement = locationPlacementMap.GetPlacementIdFromLocation(adLocation);
        // A cached ad is announced just for the place asked about, and the promise comes back
        // resolved, with no report to wait for.
        if (HasAvailableAd(placement))
        {
            this.Log("[{0}][PrepareAd] Ad already available", NetworkInstanceId);
            RaiseAvailability(adLocation, true);
            return Promise.Resolved();
        }
        this.Log("[{0}][PrepareAd] Loading Chartboost Ad: {1}", NetworkInstanceId, adLocation);
        var loading = loadingAdPromise = new();
        ads.Cache(placement);
        return loading;
    }

    void OnChartboostAdPlayableEvent(string placement)
    {
        if (!locationPlacementMap.GetAllPlacementIds().Contains(placement)) return;
        this.Log("[{0}][FinishLoadPromise] Finishing load promise for: {1}", NetworkInstanceId, placement);
        Resolve(ref loadingAdPromise);
        // One placement can serve several places. If A and B share it, one report makes both
        // available.
        foreach (var location in locationPlacementMap.GetLocationsFromPlacementId(placement)) RaiseAvailability(location, true);
    }

    public override Promise ShowAd(AdLocation adLocation)
    {
        string placement = locationPlacementMap.GetPlacementIdFromLocation(adLocation);
        showingLocation = adLocation;
        // The kit has no event for opening or starting, so both are raised here, before it is
        // asked to show.
        RaiseOpened();
        RaiseStarted();
        RaiseAvailability(adLocation, false);
        this.Log("[{0}][ShowAd] Game AdLocation: {1}\nplacementId: {2}", NetworkInstanceId, adLocation, placement);
        mayDisplay = ads.Has(placement);
        this.Log("[{0}][ShowAd] Is Available? {1}", NetworkInstanceId, mayDisplay);
        // The kit would show nothing, and never say so.
        if (!mayDisplay)
        {
            showingLocation = null;
            return Refuse("[{0}][ShowAd] Trying to show a non Cached Ad.".FormatInvariant(NetworkInstanceId));
        }
        var showing = showingAdPromise = new();
        ads.Show(placement);
        return showing;
    }

    /// <summary>Each show allows one display, and only of its own placement.</summary>
    bool? ShouldDisplay(string placement)
    {
        // Null leaves the answer to another listener, as the placement isn't the one showing here.
        if (showingLocation is not { } location || locationPlacementMap.GetPlacementIdFromLocation(location) != placement) return null;
        // Read and cleared at once: if the kit asks twice during a show, the answers are true,
        // then false with an error.
        bool may = mayDisplay;
        mayDisplay = false;
        if (!may) this.LogError("[{0}][ShouldDisplay] Trying to show a non Cached Ad.", NetworkInstanceId);
        return may;
    }

    void OnChartboostAdClicked(string placement)
    {
        this.Log("[{0}][OnChartboostAdClicked] {1}", NetworkInstanceId, placement);
        RaiseClicked();
    }

    void OnChartboostErrorDuringLoading(string placement, string error)
    {
        this.LogError("[{0}]Fail to Load the Ad for placementId {1}. Error throw by Chartboost: {2}", NetworkInstanceId, placement, error);
        if (!locationPlacementMap.GetAllPlacementIds().Contains(placement)) return;
        foreach (var location in locationPlacementMap.GetLocationsFromPlacementId(placement)) RaiseAvailability(location, false);
    }

    /// <summary>The place whose ad is on the screen, if the placement is one of its.</summary>
    protected AdLocation? GetLocationFromPlacementId(string placement)
    {
        if (showingLocation is { } location && locationPlacementMap.GetPlacementIdFromLocation(location) == placement) return location;
        // Default in the message stands for nothing showing as well as for the place itself.
        this.LogError("[{0}][GetLocationFromPlacementId] Finished adLocation {1} that doesn't match the placementId {2}", NetworkInstanceId,
            showingLocation ?? AdLocation.Default, placement);
        return null;
    }

    public override IReadOnlySet<AdLocation> GetAffectedLocations(AdLocation adLocation) => locationPlacementMap.GetLocationsLike(adLocation);
}
