namespace ZKQuorl.Ads.Networks;

/// <summary>The kit can only be asked whether there is an ad, and tells of a show when it's over.</summary>
/// <param name="locationPlacementMap">Without one the network is there all the same, and every question to it fails.</param>
public abstract class QuorlAdsWrapper(IQuorlAdsKit kit, LocationPlacementIdMap? locationPlacementMap) : NetworkWrapper(QuorlAdsInitializer.NETWORK_ID)
{
    AdLocation? showingLocation;

    LocationPlacementIdMap Map => locationPlacementMap ?? throw new InvalidOperationException("Initialize quorlads first to use a placement map.");

    public bool HasAvailableAd(AdLocation location) => kit.IsReady(Map.GetPlacementIdFromLocation(location));

    public override Promise PrepareAd(AdLocation adLocation)
    {
        if (HasAvailableAd(adLocation))
        {
            this.Log("{0} - Ad already available", NetworkInstanceId);
            RaiseAvailability(adLocation, true);
            return Promise.Resolved();
        }
        this.Log("Quorl Advertisement 2.0.8 doesn't have a Load method, it should had loaded automatically.");
        // Whoever waits for it asks the next network, and this one again later.
        return new();
    }

    public override Promise ShowAd(AdLocation adLocation)
    {
        string placement = Map.GetPlacementIdFromLocation(adLocation);
        showingLocation = adLocation;
        Begin(adLocation);
        var showing = showingAdPromise = new();
        kit.Show(placement, OnShowResult);
        return showing;
    }

    protected abstract void Begin(AdLocation location);
    protected abstract void End(AdLocation location, ShowResult result);

    void OnShowResult(ShowResult result)
    {
        if (showingLocation is not { } location)
        {
            this.LogError("AdLocation not found.");
            return;
        }
        showingLocation = null;
        this.Log("{0} - Finished with status {1}", NetworkInstanceId, result);
        End(location, result);
        RaiseClosed(location);
    }

    public override IReadOnlySet<AdLocation> GetAffectedLocations(AdLocation adLocation) => Map.GetLocationsLike(adLocation);
}

public sealed class InterstitialQuorlAdsWapper(IQuorlAdsKit kit, LocationPlacementIdMap? locationPlacementMap)
    : QuorlAdsWrapper(kit, locationPlacementMap), IInterstitialNetwork
{
    protected override void Begin(AdLocation location)
    {
        RaiseStarted();
        RaiseOpened();
        RaiseAvailability(location, false);
    }

    protected override void End(AdLocation location, ShowResult result)
    {
        Resolve(ref showingAdPromise);
        RaiseEnded(location);
    }
}

public sealed class RewardedQuorlAdsWrapper(IQuorlAdsKit kit, LocationPlacementIdMap? locationPlacementMap)
    : QuorlAdsWrapper(kit, locationPlacementMap), IRewardedNetwork
{
    protected override void Begin(AdLocation location)
    {
        RaiseAvailability(location, false);
        RaiseStarted();
        RaiseOpened();
    }

    protected override void End(AdLocation location, ShowResult result)
    {
        switch (result)
        {
            case ShowResult.Finished:
                this.Log("Rewarded for adLocation {0}.", location);
                RaiseRewarded(location);
                break;
            case ShowResult.Skipped: this.LogWarning("Quorl Ads Skipped, not Rewarded."); break;
            case ShowResult.Failed: this.LogError("Error during Quorl Ads Showing"); break;
        }
        Resolve(ref showingAdPromise);
        RaiseEnded(location);
    }
}
