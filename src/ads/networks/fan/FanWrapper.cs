/*
 * Loads and shows Audience Network ads, keeping at most one waiting ad for each location.
 * PrepareAd makes an ad, hooks up its callbacks and starts the load; ShowAd takes it out of the
 * map and shows it. The callbacks settle the loading and showing promises, of which the wrapper
 * holds one each for all its locations. The two subclasses choose the kind of ad and add what
 * happens when it closes.
 */
namespace ZKQuorl.Ads.Networks;

/// <summary>Each ad knows the place it was made for. It is made for one load and one show.</summary>
public abstract class FanWrapper(NetworkId networkInstanceId, Dictionary<AdLocation, string> placementIds) : NetworkWrapper(networkInstanceId)
{
    readonly LocationPlacementIdMap placementMap = new(placementIds);
    readonly Dictionary<AdLocation, IFanAd> adObjects = [];
    readonly HashSet<AdLocation> adLoaded = [];
    /// <summary>
    /// Tells a normal close from a screen that vanished. ShowAd lowers it, Close raises it, and
    /// ActivityDestroyed reads it.
    /// </summary>
    bool didClose;

    protected abstract IFanAd Create(string placementId);

    public override Promise PrepareAd(AdLocation adLocation)
    {
        this.Log("Preparing ad for adLocation: {0}", adLocation);
        if (adObjects.ContainsKey(adLocation))
        {
            SetAvailability(adLocation, true);
            this.Log("Ad with adLocation {0} already prepared.", adLocation);
            return Promise.Resolved();
        }
        string placement = placementMap.GetPlacementIdFromLocation(adLocation);
        this.Log("Fan placement: {0}", placement);
        // Stored before the load starts, because Fail looks the ad up here and the kit may report
        // at any time from LoadAd on.
        var ad = adObjects[adLocation] = Create(placement);
        ad.Register(ZKApp.CoroutineManager.Object);
        RegisterCallbacks(adLocation, ad);
        // The local is what gets returned, since a callback that comes during LoadAd can change
        // the field through its ref.
        var loading = loadingAdPromise = new();
        ad.LoadAd();
        this.Log("Attempting to load ad.");
        return loading;
    }

    protected virtual void RegisterCallbacks(AdLocation location, IFanAd ad)
    {
        ad.DidLoad = () =>
        {
            this.Log("Ad loaded for adLocation {0}.", location);
            Resolve(ref loadingAdPromise);
            SetAvailability(location, true);
        };
        ad.DidFailWithError = error => Fail(location, ad, " failed to load with error: " + error);
        ad.DidFail = () => Fail(location, ad, " failed to load without error");
        ad.DidClick = RaiseClicked;
        // When an ad has closed normally, EndShow has its own call from DidClose, and a second one
        // here would report the close twice.
        ad.ActivityDestroyed = () =>
        {
            if (didClose) return;
            this.Log("Activity destroyed without being closed first.\nGame should resume. User should not get a reward.");
            EndShow(location);
        };
    }

    /// <summary>
    /// Begins the log line and the rejection text, as in "Rewarded ad failed to load without
    /// error".
    /// </summary>
    protected abstract string Kind { get; }

    /// <summary>
    /// Drops the ad from the map only if it is still the one stored for the location, so a newer ad
    /// made for the same place stays there.
    /// </summary>
    void Fail(AdLocation location, IFanAd ad, string reason)
    {
        this.Log(Kind + reason);
        // Otherwise the next load would take it for a good one.
        if (adObjects.GetValueOrDefault(location) == ad) adObjects.Remove(location);
        ad.Dispose();
        Reject(ref loadingAdPromise, Kind + reason);
        SetAvailability(location, false);
    }

    /// <summary>
    /// Keeps adLoaded in step with what listeners are told; ShowAd relies on that set.
    /// </summary>
    void SetAvailability(AdLocation location, bool available)
    {
        this.Log("Set ad availability for adLocation {1}: {0}", available, location);
        if (available) adLoaded.Add(location);
        else adLoaded.Remove(location);
        RaiseAvailability(location, available);
    }

    public override Promise ShowAd(AdLocation adLocation)
    {
        this.Log("Show ad for adLocation {0}.", adLocation);
        if (!adLoaded.Contains(adLocation)) return Refuse("There is no ad loaded for the adLocation " + adLocation + ".");
        // Taking the ad out of the map makes the next PrepareAd for this location create a new
        // one, as an ad can be shown only once.
        if (!adObjects.Remove(adLocation, out var ad)) return Refuse("Ad is 'loaded' but there is no ad for the adLocation " + adLocation + ".");
        didClose = false;
        SetAvailability(adLocation, false);
        RaiseOpened();
        RaiseStarted();
        var showing = showingAdPromise = new();
        ad.Show();
        return showing;
    }

    protected void Close(IFanAd ad)
    {
        ad.Dispose();
        didClose = true;
    }

    /// <summary>
    /// Resolves the promise whether or not a reward was earned; the reward travels separately
    /// through RaiseRewarded.
    /// </summary>
    protected void EndShow(AdLocation location)
    {
        Resolve(ref showingAdPromise);
        RaiseClosed(location);
    }

    public override IReadOnlySet<AdLocation> GetAffectedLocations(AdLocation adLocation) => placementMap.GetLocationsLike(adLocation);
}

public sealed class RewardedFanWrapper(IFanKit kit, NetworkId networkInstanceId, Dictionary<AdLocation, string> placementIds)
    : FanWrapper(networkInstanceId, placementIds), IRewardedNetwork
{
    protected override string Kind => "Rewarded ad";
    protected override IFanAd Create(string placementId) => kit.CreateRewardedVideoAd(placementId);

    protected override void RegisterCallbacks(AdLocation location, IFanAd ad)
    {
        base.RegisterCallbacks(location, ad);
        // The reward hangs on Complete and not on DidClose, so a video closed early ends the show
        // without RaiseRewarded or RaiseEnded.
        ad.Complete = () =>
        {
            this.Log("Rewarded ad complete for adLocation: {0}", location);
            RaiseRewarded(location);
            RaiseEnded(location);
        };
        ad.DidClose = () =>
        {
            Close(ad);
            EndShow(location);
        };
    }
}

public sealed class InterstitialFanWrapper(IFanKit kit, NetworkId networkInstanceId, Dictionary<AdLocation, string> placementIds)
    : FanWrapper(networkInstanceId, placementIds), IInterstitialNetwork
{
    protected override string Kind => "Interstitial video";
    protected override IFanAd Create(string placementId) => kit.CreateInterstitialAd(placementId);

    protected override void RegisterCallbacks(AdLocation location, IFanAd ad)
    {
        base.RegisterCallbacks(location, ad);
        ad.DidClose = () =>
        {
            Close(ad);
            // Nothing sets Complete for this kind, so the close also stands for the end.
            RaiseEnded(location);
            EndShow(location);
        };
    }
}
