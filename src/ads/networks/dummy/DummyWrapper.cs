/*
 * Plays a network with timers and one shared dummy view. PrepareAd and ShowAd make a promise each
 * and hand it to the subclass's FinishLoad or FinishShow, which settles it and raises the events
 * in its own order. Both kinds show the same RewardedDummyAd.
 */
namespace ZKQuorl.Ads.Networks;

/// <summary>A network without a kit. Its first ad loads faster than the later ones.</summary>
public abstract class DummyWrapper() : NetworkWrapper(DummyNetworkInitializer.NETWORK_ID)
{
    const float DUMMY_PREPARE_DELAY_FIRST_TIME = 2, DUMMY_PREPARE_DELAY = 5;

    bool loadedFirstTimeAlready;

    public override Promise PrepareAd(AdLocation adLocation)
    {
        // A local promise, not the base's field: the callback holds it, so loads that overlap each
        // finish their own.
        var loading = new Promise();
        // The flag is read now but set when a timer fires. Two loads begun together at first both
        // wait 2; one begun after that waits 5.
        ZKTimer.RunWithDelay(loadedFirstTimeAlready ? DUMMY_PREPARE_DELAY : DUMMY_PREPARE_DELAY_FIRST_TIME, () =>
        {
            loadedFirstTimeAlready = true;
            FinishLoad(loading, adLocation);
        });
        return loading;
    }

    protected abstract void FinishLoad(Promise loading, AdLocation location);

    public override Promise ShowAd(AdLocation adLocation)
    {
        this.Log("Show Dummy Ad");
        var showing = new Promise();
        RaiseOpened();
        RaiseStarted();
        RaiseAvailability(adLocation, false);
        RewardedDummyAd.Instance.Show(adLocation, (location, earned) => FinishShow(showing, location, earned));
        return showing;
    }

    protected abstract void FinishShow(Promise showing, AdLocation location, bool earned);

    public override IReadOnlySet<AdLocation> GetAffectedLocations(AdLocation adLocation) => new HashSet<AdLocation>();
}

public sealed class RewardedDummyWrapper : DummyWrapper, IRewardedNetwork
{
    protected override void FinishLoad(Promise loading, AdLocation location)
    {
        loading.Resolve();
        RaiseAvailability(location, true);
    }

    protected override void FinishShow(Promise showing, AdLocation location, bool earned)
    {
        // Resolved whether or not the reward was earned; only RaiseRewarded tells that.
        showing.Resolve();
        RaiseEnded(location);
        if (earned) RaiseRewarded(location);
        RaiseClosed(location);
    }
}

public sealed class InterstitialDummyWrapper : DummyWrapper, IInterstitialNetwork
{
    protected override void FinishLoad(Promise loading, AdLocation location)
    {
        // Listeners hear first here; the rewarded wrapper resolves first.
        RaiseAvailability(location, true);
        loading.Resolve();
    }

    /// <summary>
    /// The shared view reports earned here too, but an interstitial has no use for it.
    /// </summary>
    protected override void FinishShow(Promise showing, AdLocation location, bool earned)
    {
        showing.Resolve();
        RaiseEnded(location);
        RaiseClosed(location);
    }
}
