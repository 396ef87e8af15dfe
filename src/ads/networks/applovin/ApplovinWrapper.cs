/*
 * Loads and shows the ads of one AppLovin zone and turns the kit's texts into promises and Raise
 * calls. Each text goes from ApplovinEventReceived through ApplovinEvents to Follow, where a
 * subclass takes the names of its own kind and leaves the shared ones to the base. PrepareAd
 * collects waiting places in preparedLocations until a show empties it. ShowAd sets
 * showingLocation, and the subclasses' Close clears it.
 */
using System.Diagnostics.CodeAnalysis;

namespace ZKQuorl.Ads.Networks;

/// <summary>One zone has the ads for all places, so those that wait get theirs together, and lose them together.</summary>
public abstract class ApplovinWrapper : NetworkWrapper
{
    readonly HashSet<AdLocation> preparedLocations = [];
    readonly IApplovinAds ads;
    readonly string zoneId, kind;

    /// <summary>
    /// Null while nothing shows. Start, stop and click texts don't tell the kind and reach both
    /// wrappers, so this decides whose they are: during an interstitial the rewarded wrapper has
    /// null here and only logs them.
    /// </summary>
    protected AdLocation? showingLocation;

    protected ApplovinWrapper(IApplovinKit kit, IApplovinAds ads, string zoneId, string kind) : base(ApplovinInitializer.NETWORK_ID)
    {
        (this.ads, this.zoneId, this.kind) = (ads, zoneId, kind);
        kit.Reported += ApplovinEventReceived;
    }

    public override Promise PrepareAd(AdLocation adLocation)
    {
        if (ads.IsReady(zoneId))
        {
            this.Log("[{0}][PrepareAd] Ad already available on location: {1}", NetworkInstanceId, adLocation);
            RaiseAvailability(adLocation, true);
            return Promise.Resolved();
        }
        this.Log("[{0}][PrepareAd] Loading Applovin Ad: {1}", NetworkInstanceId, adLocation);
        // The place and the promise are stored before Load, so a report that comes during the call
        // finds them.
        preparedLocations.Add(adLocation);
        var loading = loadingAdPromise = new();
        ads.Load(zoneId);
        return loading;
    }

    public override Promise ShowAd(AdLocation adLocation)
    {
        this.Log("[{0}][ShowAd] Game Location: {1}\nZoneId: {2}", NetworkInstanceId, adLocation, zoneId);
        bool isReady = ads.IsReady(zoneId);
        this.Log("[{0}][ShowAd] Is Available? {1}", NetworkInstanceId, isReady);
        // Nothing would ever be reported of it, and the game would wait for its end.
        if (!isReady) return Refuse("[{0}][ShowAd] There is no ad for {1}".FormatInvariant(NetworkInstanceId, adLocation));
        showingLocation = adLocation;
        // Copied and cleared before anyone is told: a listener that calls PrepareAd can then add a
        // place without breaking the loop or losing it to the Clear.
        AdLocation[] lost = [.. preparedLocations];
        preparedLocations.Clear();
        foreach (var location in lost) RaiseAvailability(location, false);
        var showing = showingAdPromise = new();
        ads.Show(zoneId);
        return showing;
    }

    /// <summary>
    /// The argument doesn't matter, as the zone is shared. This is the live set, which changes with
    /// later calls.
    /// </summary>
    public override IReadOnlySet<AdLocation> GetAffectedLocations(AdLocation adLocation) => preparedLocations;

    void ApplovinEventReceived(string ev)
    {
        this.Log("[{0}][ApplovinEventReceived] Event received: {1}", NetworkInstanceId, ev);
        Follow(new(ev));
    }

    /// <summary>Handles the reports that both kinds of ads share.</summary>
    protected virtual void Follow(ApplovinEvents report)
    {
        switch (report.Name)
        {
            case ApplovinEventNames.VIDEO_BEGAN:
                if (IsShowing("[{0}][OnAdStarted-{1}] No location is showing for this wrapper.")) RaiseStarted();
                break;
            case ApplovinEventNames.VIDEO_STOPPED:
                if (IsShowing("[{0}][OnEnded-{1}] No location is showing for this wrapper.")) RaiseEnded(showingLocation.Value);
                break;
            case ApplovinEventNames.CLICKED:
                if (IsShowing("[{0}][OnAdClicked-{1}] No location is showing for this wrapper.")) RaiseClicked();
                break;
        }
    }

    /// <summary>
    /// Runs when a load has succeeded; it doesn't start one. The places are copied, since a
    /// listener may call ShowAd, which clears the set.
    /// </summary>
    protected void Load()
    {
        this.Log("[{0}][FinishLoadPromise] Finishing load promise", NetworkInstanceId);
        Resolve(ref loadingAdPromise);
        foreach (var location in preparedLocations.ToArray()) RaiseAvailability(location, true);
    }

    /// <summary>Says that there is no ad. The promise of the load stays open.</summary>
    protected void FailToLoad()
    {
        this.LogError("[{0}]Failed to Load Ad.", NetworkInstanceId);
        foreach (var location in preparedLocations.ToArray()) RaiseAvailability(location, false);
    }

    protected void Open()
    {
        if (IsShowing("[{0}][OnDisplayed] No location is showing for this reward.", isFault: true)) RaiseOpened();
    }

    /// <summary>
    /// The attribute lets callers read showingLocation.Value after true. With isFault the text gets
    /// only the instance id, so it can't use {1}; otherwise {1} is the kind.
    /// </summary>
    [MemberNotNullWhen(true, nameof(showingLocation))]
    protected bool IsShowing(string otherwise, bool isFault = false)
    {
        if (showingLocation is not null) return true;
        if (isFault) this.LogError(otherwise, NetworkInstanceId);
        else this.Log(otherwise, NetworkInstanceId, kind);
        return false;
    }
}
