/*
 * Loads and shows AdMob ads, one current ad per wrapper, and turns the kit's events into promises
 * and Raise calls. PrepareAd notes the place, takes an ad from NextAd and starts its load; ShowAd
 * shows that same ad if it has loaded. The subclasses decide whether NextAd gives a new ad or the
 * shared one, and wire it with Listen. Its events pass through Later into the UpdateQueue, so
 * promises are resolved and showingLocation is read when the queue drains, not when the kit
 * reports.
 */
namespace ZKQuorl.Ads.Networks;

/// <summary>Loads anew each time it's asked. All it reports is for the place last prepared.</summary>
public abstract class AdMobWrapper(Dictionary<AdLocation, string> placementIds, IQuorlEventProxy quorlEventProxy) : NetworkWrapper(AdMobInitializer.NETWORK_ID)
{
    readonly LocationPlacementIdMap placementMap = new(placementIds);
    readonly UpdateQueue queue = new(quorlEventProxy);
    IAdMobAd? ad;

    /// <summary>
    /// Holds the place last given to PrepareAd, whether or not an ad is on the screen; ShowAd
    /// doesn't change it.
    /// </summary>
    protected AdLocation showingLocation { get; private set; }

    /// <summary>The ad to load next. Its events are already listened to.</summary>
    protected abstract IAdMobAd NextAd();

    public override Promise PrepareAd(AdLocation adLocation)
    {
        this.Log("{0} Preparing ad for location {1}", NetworkInstanceId, adLocation);
        string adUnitId = placementMap.GetPlacementIdFromLocation(adLocation);
        showingLocation = adLocation;
        ad = NextAd();
        // The field is set before LoadAd, so the load's report finds this promise. The local is
        // what gets returned, as Resolve is given the field by reference.
        var loading = loadingAdPromise = new();
        ad.LoadAd(adUnitId);
        this.Log("{0} load finish", NetworkInstanceId);
        return loading;
    }

    public override Promise ShowAd(AdLocation adLocation)
    {
        // Before the first PrepareAd the ad is null, and null != true holds, so that case is
        // refused like an ad still loading.
        if (ad?.IsLoaded() != true) return Refuse(NoAd(adLocation));
        this.Log("{0} Show ad for location {1}.", NetworkInstanceId, adLocation);
        var showing = showingAdPromise = new();
        ad.Show();
        return showing;
    }

    protected virtual string NoAd(AdLocation location) => "Ad is 'loaded' but there is no ad for the location " + location + ".";

    public override IReadOnlySet<AdLocation> GetAffectedLocations(AdLocation adLocation) => placementMap.GetLocationsLike(adLocation);

    // The kit reports on any thread, so everything goes through the queue.
    protected void Later(string log, Action action) => queue.Add(() =>
    {
        this.Log(NetworkInstanceId + log);
        action();
    });

    protected void Listen(IAdMobAd ad, string loaded, string opening)
    {
        ad.OnAdLoaded += () => Later(loaded, () =>
        {
            Resolve(ref loadingAdPromise);
            RaiseAvailability(showingLocation, true);
        });
        ad.OnAdFailedToLoad += message => Later(" event - HandleRewardBasedVideoFailedToLoad in event received with message: " + message,
            () => RaiseAvailability(showingLocation, false));
        ad.OnAdOpening += () => Later(opening, RaiseOpened);
        ad.OnAdClosed += () => Later(" Event -  RewardedAdClosed", () =>
        {
            RaiseClosed(showingLocation);
            Resolve(ref showingAdPromise);
        });
        // The kit's interface has no event for a click, so leaving the app counts as one.
        ad.OnAdLeavingApplication += () => Later(" Event -  RewardBasedVideoLeftApplication", RaiseClicked);
    }
}

public sealed class AdMobInterstitialWrapper(IAdMobKit kit, Dictionary<AdLocation, string> placementIds, IQuorlEventProxy quorlEventProxy)
    : AdMobWrapper(placementIds, quorlEventProxy), IInterstitialNetwork
{
    protected override IAdMobAd NextAd()
    {
        var ad = kit.CreateInterstitialAd();
        Listen(ad, " event - InterstitialAdLoaded", " event - InterstitialAdOpening");
        return ad;
    }

    protected override string NoAd(AdLocation location) => NetworkInstanceId + base.NoAd(location);
}

public sealed class AdMobRewardedWrapper(IAdMobKit kit, Dictionary<AdLocation, string> placementIds, IQuorlEventProxy quorlEventProxy)
    : AdMobWrapper(placementIds, quorlEventProxy), IRewardedNetwork
{
    IAdMobAd? rewardBasedVideo;

    // It's the same each time, and one report must not come twice.
    protected override IAdMobAd NextAd()
    {
        if (rewardBasedVideo is not null) return rewardBasedVideo;
        rewardBasedVideo = kit.RewardBasedVideoAd;
        Listen(rewardBasedVideo, " event - RewardedAdLoaded - load finish ", " Event - RewardedAdOpening");
        rewardBasedVideo.OnAdStarted += () => Later(" Event -  RewardBasedVideoStarted", RaiseStarted);
        // The end is queued from inside this action, behind what already waits. With the reward
        // and the close both queued, one drain raises Rewarded, Closed, then Ended.
        rewardBasedVideo.OnAdRewarded += (type, amount) => Later(" Event - User rewarded with: " + amount + " " + type + " ", () =>
        {
            // Copied, so the end is raised for the rewarded place even if a PrepareAd comes in
            // between and changes showingLocation.
            var location = showingLocation;
            RaiseRewarded(location);
            // The end comes after all that is reported already.
            Later(" OnAdEnded", () => RaiseEnded(location));
        });
        return rewardBasedVideo;
    }
}
