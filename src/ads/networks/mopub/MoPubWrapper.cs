/*
 * Loads and shows MoPub ads of one kind, rewarded or interstitial, depending on which IMoPubAds
 * the subclass passes in. PrepareAd and ShowAd turn a location into its ad unit, note the location
 * and call the kit. The kit's events then raise the matching notices and settle the promises. The
 * rewarded subclass adds a handler for the reward.
 */
namespace ZKQuorl.Ads.Networks;

/// <summary>Asks for a new ad each time. All it reports is for the place last prepared or shown.</summary>
public abstract class MoPubWrapper : NetworkWrapper
{
    readonly IMoPubAds ads;
    readonly LocationPlacementIdMap placementMap;

    /// <summary>
    /// The events bring an ad unit id, but the handlers report this location instead, so it has to
    /// be set before the kit is called.
    /// </summary>
    protected AdLocation showingLocation { get; private set; }

    protected MoPubWrapper(IMoPubAds ads, Dictionary<AdLocation, string> placementIds) : base(MoPubInitializer.NETWORK_ID)
    {
        (this.ads, placementMap) = (ads, new(placementIds));
        // Subscribed once for the wrapper's whole life, so these handlers serve each load and show
        // in turn.
        ads.OnLoaded += OnLoaded;
        ads.OnFailed += OnFailed;
        ads.OnClosed += OnClosed;
        ads.OnClicked += OnClicked;
        ads.OnShowFailed += OnShowFailed;
    }

    public override Promise PrepareAd(AdLocation adLocation)
    {
        this.Log("Preparing ad for location: {0}", adLocation);
        string adUnitId = placementMap.GetPlacementIdFromLocation(adLocation);
        showingLocation = adLocation;
        this.Log("{0} placement: {1}", NetworkInstanceId, adUnitId);
        // The local is returned because OnLoaded can change the field through its ref while
        // Request is still running.
        var loading = loadingAdPromise = new();
        ads.LoadPluginsForAdUnits(adUnitId);
        ads.Request(adUnitId);
        this.Log("load finish ");
        return loading;
    }

    public override Promise ShowAd(AdLocation adLocation)
    {
        string adUnitId = placementMap.GetPlacementIdFromLocation(adLocation);
        showingLocation = adLocation;
        // Checked before RaiseOpened, so listeners never hear of an opening for a show that is
        // refused here.
        if (!ads.IsReady(adUnitId)) return Refuse("Ad is 'loaded' but there is no ad for the location " + adLocation + ".");
        RaiseOpened();
        RaiseStarted();
        var showing = showingAdPromise = new();
        ads.Show(adUnitId);
        return showing;
    }

    public override IReadOnlySet<AdLocation> GetAffectedLocations(AdLocation adLocation) => placementMap.GetLocationsLike(adLocation);

    void OnLoaded(string adUnitId)
    {
        this.Log("{0} event - AdLoaded - load finish ", NetworkInstanceId);
        // Listeners learn that the ad is there before the promise from PrepareAd resolves.
        RaiseAvailability(showingLocation, true);
        Resolve(ref loadingAdPromise);
    }

    void OnFailed(string adUnitId, string error)
    {
        this.Log("{0} event - OnFailed in event received with message: {1}", NetworkInstanceId, error);
        RaiseAvailability(showingLocation, false);
    }

    void OnClicked(string adUnitId)
    {
        this.Log("{0} event - OnClicked ", NetworkInstanceId);
        RaiseClicked();
    }

    void OnClosed(string adUnitId)
    {
        this.Log("{0} event - OnClosed ", NetworkInstanceId);
        RaiseClosed(showingLocation);
        Resolve(ref showingAdPromise);
    }

    /// <summary>
    /// The kit gives only a text for a failed show, so the exception's code stays empty.
    /// </summary>
    void OnShowFailed(string adUnitId, string error) => Reject(ref showingAdPromise, new AdNetworkException("", error));
}

public sealed class MoPubInterstitialWapper(IMoPubKit kit, Dictionary<AdLocation, string> placementIds)
    : MoPubWrapper(kit.Interstitial, placementIds), IInterstitialNetwork;

public sealed class MoPubRewardedWapper : MoPubWrapper, IRewardedNetwork
{
    /// <summary>
    /// Subscribes to the same IMoPubAds that the base constructor received, so reward and close
    /// come from one source.
    /// </summary>
    public MoPubRewardedWapper(IMoPubKit kit, Dictionary<AdLocation, string> placementIds) : base(kit.RewardedVideo, placementIds) =>
        kit.RewardedVideo.OnReceivedReward += OnRewardedVideoReceivedReward;

    void OnRewardedVideoReceivedReward(string adUnitId, string label, float amount)
    {
        this.Log("{0} Event - User rewarded with: {1} {2} ", NetworkInstanceId, label, amount);
        // The end is reported before the reward, and both go to the location last prepared or
        // shown.
        RaiseEnded(showingLocation);
        RaiseRewarded(showingLocation);
    }
}
