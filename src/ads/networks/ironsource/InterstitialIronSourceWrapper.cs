/*
 * Loads and shows interstitials from one ironSource instance. PrepareAd notes the location and
 * starts a load unless one is running, and AdReadyEvent then tells the noted locations. ShowAd
 * remembers its location, because the kit's events name only the instance, and the open, close and
 * failure events finish the job. Each handler first drops events that IsMine turns down.
 */
namespace ZKQuorl.Ads.Networks;

/// <summary>One load serves all places that ask meanwhile.</summary>
public sealed class InterstitialIronSourceWrapper : IronSourceWrapper, IInterstitialNetwork
{
    readonly HashSet<AdLocation> preparedLocations = [];
    AdLocation shownLocation;
    /// <summary>
    /// Raised when the kit reports the ad open and lowered when it closes or fails to show; ShowAd
    /// refuses while it is up.
    /// </summary>
    bool ongoingAd;

    public InterstitialIronSourceWrapper(IIronSourceKit kit, NetworkId networkInstanceId, string ironSourceInstanceId, IQuorlEventProxy quorlEventProxy)
        : base(kit, networkInstanceId, ironSourceInstanceId, quorlEventProxy)
    {
        kit.onInterstitialAdClicked += AdClickedEvent;
        kit.onInterstitialAdClosed += AdClosedEvent;
        kit.onInterstitialAdLoadFailed += AdLoadFailedEvent;
        kit.onInterstitialAdOpened += AdOpenedEvent;
        kit.onInterstitialAdReady += AdReadyEvent;
        kit.onInterstitialAdShowFailed += AdShowFailedEvent;
    }

    public override Promise PrepareAd(AdLocation adLocation)
    {
        this.Log("{0} PrepareAd", NetworkInstanceId);
        if (kit.isISDemandOnlyInterstitialReady(ironSourceInstanceId))
        {
            RaiseAvailability(adLocation, true);
            return Promise.Resolved();
        }
        preparedLocations.Add(adLocation);
        // A second location joins the running load: if A asks and then B before the ad is ready,
        // both hold the same promise and AdReadyEvent tells both.
        if (loadingAdPromise is not null) return loadingAdPromise;
        var loading = loadingAdPromise = new();
        kit.loadISDemandOnlyInterstitial(ironSourceInstanceId);
        return loading;
    }

    public override Promise ShowAd(AdLocation adLocation)
    {
        this.Log("{0} ShowAd", NetworkInstanceId);
        if (ongoingAd) return Refuse("Can't show ad because there is an ad already showing.");
        if (!kit.isISDemandOnlyInterstitialReady(ironSourceInstanceId)) return Refuse("Can't show ad because there is no ad available.");
        shownLocation = adLocation;
        // Set before the kit is called, so that a close or failure reported during the call finds
        // its promise.
        var showing = showingAdPromise = new();
        kit.showISDemandOnlyInterstitial(ironSourceInstanceId);
        RaiseAvailability(adLocation, false);
        return showing;
    }

    public override IReadOnlySet<AdLocation> GetAffectedLocations(AdLocation adLocation) => preparedLocations;

    void AdReadyEvent(string instance)
    {
        if (!IsMine(instance)) return;
        this.Log("{0}: AdReadyEvent", NetworkInstanceId);
        Resolve(ref loadingAdPromise);
        // Loops over a copy, since a listener may call PrepareAd, and adding to a HashSet while it
        // is enumerated makes the loop throw.
        foreach (var location in preparedLocations.ToArray()) RaiseAvailability(location, true);
    }

    void AdLoadFailedEvent(string instance, IronSourceError error)
    {
        if (!IsMine(instance)) return;
        string reason = "AdLoadFailedEvent {0} {1}".FormatInvariant(error.Code, error.Description);
        this.Log(reason);
        // Emptied before the rejection, so a location that asks again on hearing of it isn't wiped
        // out.
        preparedLocations.Clear();
        Reject(ref loadingAdPromise, reason);
    }

    void AdOpenedEvent(string instance)
    {
        if (!IsMine(instance)) return;
        ongoingAd = true;
        this.Log("AdOpenedEvent");
        RaiseOpened();
        RaiseStarted();
    }

    void AdClickedEvent(string instance)
    {
        if (IsMine(instance)) RaiseClicked();
    }

    void AdClosedEvent(string instance)
    {
        if (!IsMine(instance)) return;
        ongoingAd = false;
        this.Log("AdClosedEvent");
        RaiseEnded(shownLocation);
        RaiseClosed(shownLocation);
        Resolve(ref showingAdPromise);
        preparedLocations.Clear();
    }

    /// <summary>
    /// Reports a close without RaiseEnded, and hands the kit's code and description to the caller
    /// in the exception.
    /// </summary>
    void AdShowFailedEvent(string instance, IronSourceError error)
    {
        if (!IsMine(instance)) return;
        ongoingAd = false;
        this.LogError("AdShowFailedEvent {0} {1}", error.Code, error.Description);
        RaiseClosed(shownLocation);
        Reject(ref showingAdPromise, new AdNetworkException(error.Code.ToString(), error.Description));
    }
}
