using ZKQuorl.Ads.Networks;

namespace ZKQuorl.Ads.Mediation;

/// <summary>A network is about to be asked.</summary>
public delegate void NetworkLoadRequestedCallback<in T>(T preparedNetwork, int networkIndex, AdLocation adLocation);

/// <summary>A network has an ad or none, or was given up.</summary>
public delegate void NetworkLoadCompletedCallback<in T>(T preparedNetwork, int networkIndex, bool success, TimeSpan? loadTime, AdLocation adLocation,
    bool aborted);

public interface IAdLoader<T> where T : INetwork
{
    /// <summary>Resolves with the index, in that order, of the first network that has an ad.</summary>
    Promise<int> PrepareAd(IReadOnlyDictionary<NetworkId, NetworkMediationConfig> networksConfig, IReadOnlyList<T> networkOrder, AdLocation adLocation,
        NetworkLoadRequestedCallback<T> loadRequestedCallback, NetworkLoadCompletedCallback<T> loadCompletedCallback);
}

/// <summary>Asks networks one after the other until one has an ad. A slow one goes on loading while the next is asked.</summary>
public sealed class AdLoader<T>(ITimerFactory timerFactory, ITimeService timeService) : IAdLoader<T> where T : INetwork
{
    readonly Complaints complaints = new();

    public Promise<int> PrepareAd(IReadOnlyDictionary<NetworkId, NetworkMediationConfig> networksConfig, IReadOnlyList<T> networkOrder, AdLocation adLocation,
        NetworkLoadRequestedCallback<T> loadRequestedCallback, NetworkLoadCompletedCallback<T> loadCompletedCallback)
    {
        if (networkOrder.Count == 0) return Promise<int>.Rejected(new ZKException("No networks available.", ZKStatusCode.ERROR_OPERATION));
        foreach (var id in networkOrder.Select(static n => n.NetworkInstanceId))
            if (!networksConfig.ContainsKey(id))
                return Promise<int>.Rejected(new ArgumentOutOfRangeException(nameof(networksConfig),
                    "The network {0} does not have a corresponding mediation config".FormatInvariant(id)));
        return new Waterfall<T>
        {
            Configs = networksConfig, Networks = networkOrder, Location = adLocation, Timers = timerFactory, Clock = timeService, Complaints = complaints,
            Requested = loadRequestedCallback, Completed = loadCompletedCallback,
        }.Start();
    }
}
