/*
 * Shows rewarded videos from one ironSource instance, which the kit loads unasked. PrepareAd only
 * looks whether a video is there; if not, it notes the location, and
 * OnRewardedVideoAvailabilityChanged reports to it later. During a show the reward and the close
 * arrive as separate events, recorded in rewarded and closed. ScheduleAdClosedEvent ends the show
 * itself when the close fails to follow the reward in time.
 */
namespace ZKQuorl.Ads.Networks;

/// <summary>Videos load by themselves, so a place that finds none is told when there is one.</summary>
public sealed class RewardedIronSourceWrapper : IronSourceWrapper, IRewardedNetwork
{
    /// <summary>
    /// How long ScheduleAdClosedEvent waits for both reward and close before it acts without them.
    /// </summary>
    const float REWARD_TIMEOUT = .2f;

    readonly HashSet<AdLocation> preparedLocations = [];
    /// <summary>
    /// The location that rewards and closes are reported for, since the kit's events name only the
    /// instance.
    /// </summary>
    AdLocation currentLocation;
    bool rewarded, closed, ongoingAd;

    public RewardedIronSourceWrapper(IIronSourceKit kit, NetworkId networkInstanceId, string ironSourceInstanceId, IQuorlEventProxy quorlEventProxy)
        : base(kit, networkInstanceId, ironSourceInstanceId, quorlEventProxy)
    {
        kit.onRewardedVideoAdClicked += OnRewardedVideoAdClicked;
        kit.onRewardedVideoAdClosed += OnRewardedVideoAdClosed;
        kit.onRewardedVideoAdOpened += OnRewardedVideoAdOpened;
        kit.onRewardedVideoAdRewarded += OnRewardedVideoAdRewarded;
        kit.onRewardedVideoAdShowFailed += OnRewardedVideoAdShowFailed;
        kit.onRewardedVideoAvailabilityChanged += OnRewardedVideoAvailabilityChanged;
    }

    public override Promise PrepareAd(AdLocation adLocation)
    {
        currentLocation = adLocation;
        if (kit.isISDemandOnlyRewardedVideoAvailable(ironSourceInstanceId))
        {
            RaiseAvailability(adLocation, true);
            return Promise.Resolved();
        }
        preparedLocations.Add(adLocation);
        // The rejection means that there is no video at the moment. There is no load to wait for,
        // so the location learns of a later video through RaiseAvailability.
        return Promise.Rejected(new InvalidOperationException("This is an auto-load network."));
    }

    public override Promise ShowAd(AdLocation adLocation)
    {
        this.Log("ShowAd");
        if (ongoingAd) return Refuse("Can't show ad because there is an ad already showing.");
        if (!kit.isISDemandOnlyRewardedVideoAvailable(ironSourceInstanceId)) return Refuse("Can't show ad because there is no ad available.");
        (rewarded, closed, currentLocation) = (false, false, adLocation);
        // Created before the kit is called, so that events raised during the call find a promise
        // to settle.
        var showing = showingAdPromise = new();
        RaiseAvailability(adLocation, false);
        kit.showISDemandOnlyRewardedVideo(ironSourceInstanceId);
        return showing;
    }

    /// <summary>
    /// Names no locations; those that wait are told by OnRewardedVideoAvailabilityChanged.
    /// </summary>
    public override IReadOnlySet<AdLocation> GetAffectedLocations(AdLocation adLocation) => new HashSet<AdLocation>();

    void OnRewardedVideoAvailabilityChanged(string instance, bool available)
    {
        if (!IsMine(instance)) return;
        this.Log("RewardedVideoAvailabilityChangedEvent {0} {1}", instance, available);
        // Passes on both gains and losses, and leaves the set as it is, so a location hears of
        // later changes too. The copy lets listeners call PrepareAd, which may add to the set.
        foreach (var location in preparedLocations.ToArray()) RaiseAvailability(location, available);
    }

    void OnRewardedVideoAdOpened(string instance)
    {
        if (!IsMine(instance)) return;
        ongoingAd = true;
        RaiseOpened();
        RaiseStarted();
        this.Log("RewardedVideoAdOpenedEvent {0}", instance);
    }

    void OnRewardedVideoAdClicked(string instance, IronSourcePlacement placement)
    {
        if (!IsMine(instance)) return;
        this.Log("RewardedVideoAdClickedEvent {0} {1} {2} {3}", instance, placement.PlacementName, placement.RewardName, placement.RewardAmount);
        RaiseClicked();
    }

    void OnRewardedVideoAdRewarded(string instance, IronSourcePlacement placement)
    {
        if (!IsMine(instance)) return;
        rewarded = true;
        // Granted at once, without waiting for the close.
        RaiseRewarded(currentLocation);
        this.Log("RewardedVideoAdRewardedEvent {0} {1} {2} {3}", instance, placement.PlacementName, placement.RewardName, placement.RewardAmount);
        ScheduleAdClosedEvent();
    }

    void OnRewardedVideoAdClosed(string instance)
    {
        if (!IsMine(instance)) return;
        // Lowered before anything is scheduled, so the delayed step finds the show over and does
        // nothing.
        ongoingAd = false;
        RaiseClosed(currentLocation);
        this.Log("RewardedVideoAdClosedEvent {0}", instance);
        Resolve(ref showingAdPromise);
        closed = true;
        ScheduleAdClosedEvent();
    }

    void OnRewardedVideoAdShowFailed(string instance, IronSourceError error)
    {
        if (!IsMine(instance)) return;
        this.Log("RewardedVideoAdShowFailedEvent {0} {1} {2}", instance, error.Code, error.Description);
        ongoingAd = false;
        // A failed show is reported by the rejected promise alone; RaiseClosed isn't called here.
        Reject(ref showingAdPromise, new AdNetworkException(error.Code.ToString(), error.Description));
    }

    /// <summary>A reward whose ad doesn't close soon is the player's all the same.</summary>
    void ScheduleAdClosedEvent() => ZKTimer.RunWhenConditionOrTimeout(() => rewarded && closed, () =>
    {
        // Still up means that the kit has not reported the close. If the close comes before the
        // timeout, this returns; if it doesn't, the lines below end the show in its place.
        if (!ongoingAd) return;
        ongoingAd = false;
        preparedLocations.Clear();
        Resolve(ref showingAdPromise);
        RaiseClosed(currentLocation);
    }, REWARD_TIMEOUT);
}
