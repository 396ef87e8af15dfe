/*
 * Builds the four mediators, one for each kind of ads. Interstitial and rewarded ads share the
 * criteria, the queue factory and one impression history, whose size follows from the
 * configuration. Native and banner ads get simpler mediators that use none of these.
 */
using ZKQuorl.Ads.Networks;

namespace ZKQuorl.Ads.Mediation;

public interface IMediatorFactory
{
    /// <summary>None of them serves ads yet.</summary>
    AdMediators Create(ISession session, AdsConfig? config);
}

/// <summary>One for each kind of ads.</summary>
public sealed record AdMediators(IInterstitialMediator Interstitial, IRewardedMediator Rewarded, INativeMediator Native, IBannerAdNetworkMediator Banner);

public sealed class MediatorFactory(GameCriteria arguments, IAdsAnalytics adsAnalytics) : IMediatorFactory
{
    /// <summary>
    /// Bounds for the length of the history. Caps of 3 and 25 give 25, a lone cap of 3 gives 10,
    /// and one of 5000 gives 1000. A null configuration, or one without caps, counts as 0 and gives
    /// 10.
    /// </summary>
    const int LeastHistory = 10, LongestHistory = 1000;

    public AdMediators Create(ISession session, AdsConfig? config)
    {
        var queues = new QueueGeneratorFactory();
        var criteria = new CriteriaFactory(arguments, NativeTimeService.Instance);
        var history = new MediatorInfoState(GetMaximumCapSize(config), NativeTimeService.Instance, ZKObjectSerializer.Instance, session);
        return new(
            new InterstitialMediator(CreatePreLoadManager<IInterstitialNetwork>(queues, history), history, criteria, adsAnalytics),
            new RewardedMediator(CreatePreLoadManager<IRewardedNetwork>(queues, history), history, criteria, adsAnalytics, ZKTimer.Instance),
            new SimpleNativeMediator(adsAnalytics),
            new SimpleBannerAdNetworkMediator(new QueueGeneratorFactory(), session, adsAnalytics));
    }

    /// <summary>
    /// Each call makes its own loader, monitor and queue managers, so the two kinds of ads don't
    /// mix their loads; only the arguments, the analytics and the timers are common to both.
    /// </summary>
    PreLoadManager<T> CreatePreLoadManager<T>(INetworkQueueGeneratorFactory queues, IMediatorInfoState history) where T : class, INetwork => new(
        new LocationQueueManager(), new AdLoader<T>(ZKTimer.Instance, NativeTimeService.Instance), new NetworkAvailabilityMonitor(),
        new NetworkQueueManager(queues), adsAnalytics, ZKTimer.Instance, history);

    /// <summary>As long as the largest cap needs; one that nobody reaches needs no room.</summary>
    static int GetMaximumCapSize(AdsConfig? config) => Math.Clamp(
        config?.MediationConfigs.Values.SelectMany(static m => m.LocationsConfig.Values).Max(static l => l.Cap?.Amount) ?? 0, LeastHistory, LongestHistory);
}
