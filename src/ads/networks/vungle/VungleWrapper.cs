namespace ZKQuorl.Ads.Networks;

/// <summary>Serves either kind of ads. All that happens in a show is told at its end.</summary>
public sealed class VungleWrapper : NetworkWrapper, IRewardedNetwork, IInterstitialNetwork
{
    readonly IVungleKit kit;
    readonly AdType adType;
    readonly LocationPlacementIdMap locationPlacementMap;
    AdLocation? showingLocation;
    bool isOver;

    public VungleWrapper(IVungleKit kit, NetworkId networkInstanceId, AdType adType, Dictionary<AdLocation, string> placementMap,
        IQuorlEventProxy quorlEventProxy)
        : base(networkInstanceId)
    {
        (this.kit, this.adType, locationPlacementMap) = (kit, adType, new(placementMap));
        kit.onPlacementPreparedEvent += OnPlacementPreparedEvent;
        kit.adPlayableEvent += OnAdPlayableEvent;
        kit.onAdStartedEvent += OnAdStarted;
        kit.onAdFinishedEvent += OnAdFinishedEvent;
        quorlEventProxy.ShutdownEvent += () => isOver = true;
    }

    bool IsMine(string placementId) => !isOver && locationPlacementMap.GetAllPlacementIds().Contains(placementId);

    public override Promise PrepareAd(AdLocation adLocation)
    {
        string placement = locationPlacementMap.GetPlacementIdFromLocation(adLocation);
        if (kit.isAdvertAvailable(placement))
        {
            RaiseAvailability(adLocation, true);
            return Promise.Resolved();
        }
        this.Log("{0}: Loading {1} VungleAd", NetworkInstanceId, adType);
        var loading = loadingAdPromise = new();
        kit.loadAd(placement);
        return loading;
    }

    public override Promise ShowAd(AdLocation adLocation)
    {
        string placement = locationPlacementMap.GetPlacementIdFromLocation(adLocation);
        RaiseAvailability(adLocation, false);
        // Nothing would ever be told of it.
        if (!kit.isAdvertAvailable(placement)) return Refuse("{0}: There is no ad for {1}".FormatInvariant(NetworkInstanceId, adLocation));
        showingLocation = adLocation;
        var showing = showingAdPromise = new();
        kit.playAd(placement);
        return showing;
    }

    public override IReadOnlySet<AdLocation> GetAffectedLocations(AdLocation adLocation) => locationPlacementMap.GetLocationsLike(adLocation);

    void OnPlacementPreparedEvent(string placementId, string bidToken)
    {
        if (IsMine(placementId)) this.Log("{0} OnPlacementPreparedEvent: {1} - {2}", NetworkInstanceId, placementId, bidToken);
    }

    void OnAdPlayableEvent(string placementId, bool isAvailable)
    {
        if (!IsMine(placementId)) return;
        this.Log("{0}: OnAdPlayableEvent: {1} - {2}", NetworkInstanceId, placementId, isAvailable);
        if (isAvailable) Resolve(ref loadingAdPromise);
        else Reject(ref loadingAdPromise, "Ad not available for placement {0} on Vungle".FormatInvariant(placementId));
        foreach (var location in locationPlacementMap.GetLocationsFromPlacementId(placementId)) RaiseAvailability(location, isAvailable);
    }

    void OnAdStarted(string placementId)
    {
        if (IsMine(placementId)) RaiseStarted();
    }

    void OnAdFinishedEvent(string placementId, AdFinishedEventArgs end)
    {
        if (!IsMine(placementId)) return;
        // The ad on the screen goes on, and its own end is still to come.
        if (showingLocation is not { } location || locationPlacementMap.GetPlacementIdFromLocation(location) != placementId)
        {
            string shown = (showingLocation ?? AdLocation.Default).Name;
            ZKDebug.LogError("Finished adLocation {0} that does not match the placementId {1}".FormatInvariant(shown, placementId));
            return;
        }
        showingLocation = null;
        if (end.WasCallToActionClicked) RaiseClicked();
        if (end.IsCompletedView) RaiseRewarded(location);
        Resolve(ref showingAdPromise);
        RaiseClosed(location);
    }
}
