/*
 * Matches the game's requests with the ads that are loaded and the criteria for showing them.
 * Before Init and after Shutdown, GetRewardedAdRequest answers with the dummy. Otherwise Evaluate
 * decides whether a request becomes Ready or Invalidated; it runs when the request is made, when
 * availability at its location changes and when its timer fires. A request that ends comes back
 * through its finish callback to Forget, which frees its location, handler and timer.
 */
using ZKQuorl.Ads.Networks;

namespace ZKQuorl.Ads.Mediation;

public interface IRewardedMediator : IRewardedDevMediator
{
    void Init(AdTypeMediationConfig config, IReadOnlyCollection<IRewardedNetwork> adNetworks);
}

/// <summary>Tells the game when there is an ad to earn a reward with, and shows it.</summary>
public sealed partial class RewardedMediator(
    IPreLoadManager<IRewardedNetwork> preLoadManager, IMediatorInfoState sharedMediatorInfoState, IRewardedCriteriaFactory criteriaFactory,
    IAdsAnalytics adsAnalytics, ITimerFactory timerFactory) : IRewardedMediator
{
    const AdType AD_TYPE = AdType.Rewarded;
    static readonly TimeSpan DEFAULT_RETRY_TIME = TimeSpan.FromSeconds(5);

    readonly IPreLoadManager<IRewardedNetwork> preLoadManager = preLoadManager;
    readonly IMediatorInfoState sharedMediatorInfoState = sharedMediatorInfoState;
    readonly IAdsAnalytics adsAnalytics = adsAnalytics;
    /// <summary>
    /// Keyed by actual location, so two game locations that both fall back to Default compete for
    /// one entry.
    /// </summary>
    readonly Dictionary<AdLocation, RewardedAdRequest> requestsByLocation = [];
    /// <summary>
    /// Keyed by ImpressionId, with one timer at most for each request.
    /// </summary>
    readonly Dictionary<string, ITimer> timerByRequestId = [];
    Dictionary<NetworkId, IRewardedNetwork> registeredNetworks = [];
    AdTypeMediationConfig config = new([]);
    List<IExpirableShowAdCriterion> showAdCriteria = [];
    bool initialized;

    public IReadOnlyCollection<IRewardedNetwork> AdNetworks => registeredNetworks.Values;

    public void Init(AdTypeMediationConfig config, IReadOnlyCollection<IRewardedNetwork> adNetworks)
    {
        this.config = config;
        showAdCriteria = criteriaFactory.CreateShowCriteria(config);
        // Ids must be unique among these networks, since ToDictionary throws on a duplicate key.
        registeredNetworks = adNetworks.ToDictionary(static n => n.NetworkInstanceId);
        preLoadManager.Init(AD_TYPE, config, adNetworks, criteriaFactory.CreateLoadCriteria(config));
        // Before the first Init there are no requests to update, and each new one is evaluated as
        // it is made, so a change raised during the call above is not lost.
        preLoadManager.AvailabilityChanged += OnAvailabilityChanged;
        initialized = true;
    }

    public IRewardedAdRequest GetRewardedAdRequest(AdLocation gameLocation, Action<IRewardedObject>? whenValid, Action? whenInvalidated, Action? whenFinished)
    {
        if (!initialized) return RewardedAdRequest.DummyAdRequest;
        var actualLocation = GetActualLocation(gameLocation);
        if (requestsByLocation.TryGetValue(actualLocation, out var old))
        {
            this.LogError("{0} / {1} already has a request. Make sure to cancel before submitting another request. Old request with {2} / {3}.",
                gameLocation, actualLocation, old.GameLocation, old.ActualLocation);
            // Runs the old request's finish callback at once, so Forget clears its entry before
            // the new one is stored.
            old.Shutdown();
        }
        // Declared apart from its creation so that the finish callback can refer to it. The
        // constructor doesn't run that callback, so the variable is set by the time it is read.
        RewardedAdRequest request = null!;
        request = new(gameLocation, actualLocation, ad => whenValid?.Invoke(ad), () => whenInvalidated?.Invoke(), () =>
        {
            // Comes before the game's callback, which may ask for the same location again and must
            // find it free.
            Forget(request);
            whenFinished?.Invoke();
        });
        requestsByLocation[actualLocation] = request;
        // Must come before Evaluate: that may make the request Ready, and the game may call ShowAd
        // from within whenValid. With no handler yet, the show would not start. For the same
        // reason the request returned below may be finished already.
        request.ShowAdRequestedEvent += StartShow;
        adsAnalytics.LogAdImpressionRequested(gameLocation, actualLocation, AD_TYPE, request.ImpressionId);
        Evaluate(request);
        return request;
    }

    AdLocation GetActualLocation(AdLocation gameLocation)
    {
        if (config.LocationsConfig.ContainsKey(gameLocation)) return gameLocation;
        this.Log("No configured adLocation for: {0} in AdsConfig. Using default instead: {1}.", gameLocation, AdLocation.Default);
        return AdLocation.Default;
    }

    /// <summary>Its place stays taken if the next request has it already.</summary>
    void Forget(RewardedAdRequest request)
    {
        if (requestsByLocation.GetValueOrDefault(request.ActualLocation) == request) requestsByLocation.Remove(request.ActualLocation);
        request.ShowAdRequestedEvent -= StartShow;
        StopTimer(request);
    }

    void OnAvailabilityChanged(object? sender, AvailabilityChangedEventArgs change)
    {
        if (requestsByLocation.TryGetValue(change.Location, out var request)) Evaluate(request);
    }

    void Evaluate(RewardedAdRequest request)
    {
        if (!request.IsOpen) return;
        bool available = preLoadManager.TryGetNetworkWithAvailableAd(request.ActualLocation, out int backfillIndex, out var network, out var loadId);
        // Renewed at each look, so the impression report names the load that is current now; with
        // no ad it goes back to null.
        request.LoadId = available ? loadId : null;
        // Asked even when no ad is available, because the denial report carries the answers and
        // the retry time comes from them.
        bool satisfied = IsCriteriaSatisfied(request, out var answers, out var retry);
        // Set before the state changes below: if the request ends inside whenValid, Forget finds
        // this timer and stops it.
        if (retry is { } time) LookAgain(request, time);

        if (available && satisfied)
        {
            if (request.CurrentState == RequestState.StandBy) MakeReady(request, network!.NetworkInstanceId, backfillIndex);
            // The ad that it had may be gone, and another network's in its place.
            else (request.NetworkId, request.BackfillIndex) = (network!.NetworkInstanceId, backfillIndex);
            return;
        }
        // A request in StandBy gets here too. Each failed look is reported, but only a Ready
        // request is ended by the next call; one in StandBy goes on waiting.
        adsAnalytics.LogAdImpressionDenied(request.GameLocation, request.ActualLocation, AD_TYPE, available, answers, request.ImpressionId);
        request.TryChangeStateToInvalidated();
    }

    void MakeReady(RewardedAdRequest request, NetworkId network, int backfillIndex)
    {
        var (session, atLocation, lifetime) = Counts(request.GameLocation);
        // Reported before the change to Ready, because the game may show the ad inside that call
        // and the impression would then be logged first.
        adsAnalytics.LogAdImpressionAvailable(request.GameLocation, request.ActualLocation, network, backfillIndex, session, atLocation, lifetime, AD_TYPE,
            request.ImpressionId);
        request.ChangeStateToReady(network, backfillIndex);
    }

    (int Session, int AtLocation, int Lifetime) Counts(AdLocation location) => (
        sharedMediatorInfoState.GetAdsCountInSession(AD_TYPE, null),
        sharedMediatorInfoState.GetAdsCountInSession(AD_TYPE, location),
        sharedMediatorInfoState.GetAdsCountInLifetime(AD_TYPE, null));

    /// <param name="retry">After that long the answers may be others.</param>
    bool IsCriteriaSatisfied(RewardedAdRequest request, out IReadOnlyDictionary<ShowCriterionType, bool> answers, out TimeSpan? retry)
    {
        List<TimeSpan?> passing = [], failing = [];
        bool satisfied = showAdCriteria.AllAgree(this, static c => c.Type, criterion =>
        {
            try
            {
                bool passes = criterion.CanShowAd(request.GameLocation, request.ActualLocation, out var expiration, sharedMediatorInfoState);
                (passes ? passing : failing).Add(expiration);
                return passes;
            }
            catch
            {
                // A criterion that throws counts as failing, with 5 seconds to wait, so the
                // request is looked at again even if no other criterion gives a time.
                failing.Add(DEFAULT_RETRY_TIME);
                throw;
            }
        }, out answers);
        // A yes holds until the first passing answer expires: 10 s and 30 s give 10 s. A no holds
        // until the last failing one may turn: 20 s and 60 s give 60 s. Min and Max skip nulls and
        // give null when nothing is left, and then no timer is set.
        retry = satisfied ? passing.Min() : failing.Max();
        return satisfied;
    }

    void LookAgain(RewardedAdRequest request, TimeSpan time)
    {
        // The assignment below would overwrite the entry of an earlier timer, which nobody could
        // then stop.
        StopTimer(request);
        var timer = timerByRequestId[request.ImpressionId] = timerFactory.CreateTimer((float)time.TotalSeconds, () =>
        {
            // Removes its own entry before Evaluate, which may store a new timer under the same
            // id.
            StopTimer(request);
            Evaluate(request);
        });
        timer.Start();
    }

    void StopTimer(RewardedAdRequest request)
    {
        if (timerByRequestId.Remove(request.ImpressionId, out var timer)) timer.Stop();
    }

    public void Shutdown()
    {
        if (!initialized) return;
        // Cleared first, so a finish callback that asks for a new ad during the shutdown gets the
        // dummy.
        initialized = false;
        preLoadManager.Shutdown();
        preLoadManager.AvailabilityChanged -= OnAvailabilityChanged;
        // Loops over a copy, because each Shutdown leads to Forget, which removes the request from
        // requestsByLocation.
        foreach (var request in requestsByLocation.Values.ToList()) request.Shutdown();
    }
}
