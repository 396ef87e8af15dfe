/*
 * Carries one show from the request's event to the game's callback. StartShow makes a Show, whose
 * Start reports the impression, subscribes to the network and asks it for the ad. A close leads to
 * OnClosed, a rejected promise or an exception to Fail, and both pass through End, which does its
 * work only once. A reward counts only if AdRewarded comes before AdClosed.
 */
using ZKQuorl.Ads.Networks;

namespace ZKQuorl.Ads.Mediation;

public sealed partial class RewardedMediator
{
    void StartShow(object? sender, ShowAdRequestedEventArgs wish) => new Show(this, (RewardedAdRequest)sender!, wish.Callback).Start();

    /// <summary>One ad on the screen. Whether it has earned its reward is known when it closes.</summary>
    sealed class Show(RewardedMediator mediator, RewardedAdRequest request, Action<bool> callback)
    {
        /// <summary>
        /// NetworkId must be a key of registeredNetworks, or this throws. Evaluate takes it from
        /// NetworkInstanceId, the same value by which Init keys them.
        /// </summary>
        readonly IRewardedNetwork network = mediator.registeredNetworks[request.NetworkId];
        readonly IAdsAnalytics reports = mediator.adsAnalytics;
        bool giveReward, isOver;

        AdLocation GameLocation => request.GameLocation;
        AdLocation ActualLocation => request.ActualLocation;

        public void Start()
        {
            var (session, atLocation, lifetime) = mediator.Counts(GameLocation);
            reports.LogAdImpression(GameLocation, ActualLocation, request.NetworkId, request.BackfillIndex, atLocation, session, AD_TYPE, lifetime,
                request.ImpressionId, request.LoadId);
            // Subscribed before ShowAd, because a network may raise its events from inside that
            // call.
            network.AdClosed += OnClosed;
            network.AdRewarded += OnRewarded;
            network.AdClicked += OnClicked;
            mediator.preLoadManager.BeginShow();
            try { network.ShowAd(ActualLocation).Then(Record, Fail); }
            catch (Exception e) { Fail(e); }
        }

        void Record() => mediator.sharedMediatorInfoState.UpdateAdShowInfo(AD_TYPE, GameLocation);

        void OnRewarded(object? sender, AdEventArgs ad) => giveReward = true;

        void OnClicked(object? sender, EventArgs _) =>
            reports.LogAdImpressionClicked(GameLocation, ActualLocation, request.BackfillIndex, AD_TYPE, network.NetworkInstanceId, request.ImpressionId);

        void OnClosed(object? sender, AdEventArgs ad)
        {
            reports.LogAdImpressionCompleted(GameLocation, ActualLocation, network.NetworkInstanceId, AD_TYPE, giveReward, request.BackfillIndex,
                request.ImpressionId);
            End(giveReward);
        }

        void Fail(Exception error)
        {
            // Ends first, so the game has its false before the error is reported. If the ad has
            // closed already, End does nothing and just the report and the log are added.
            End(false);
            reports.LogAdImpressionNetworkError(GameLocation, ActualLocation, AD_TYPE, request.NetworkId, request.BackfillIndex, error, request.ImpressionId);
            mediator.LogError(error.Message);
        }

        void End(bool rewarded)
        {
            // A show may still fail after its ad has closed.
            if (isOver) return;
            // Set, and the handlers removed, before the callback: it may start another show on the
            // same network, whose events must not reach this one.
            isOver = true;
            network.AdClosed -= OnClosed;
            network.AdRewarded -= OnRewarded;
            network.AdClicked -= OnClicked;
            mediator.preLoadManager.ScheduleLoadAffectedLocation(ActualLocation, network);
            // The game's mistakes must not keep the network from ending its show.
            try { callback(rewarded); }
            catch (Exception e) { mediator.LogError(e.ToString()); }
        }
    }
}
