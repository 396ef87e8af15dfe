using ZKQuorl.Ads.Networks;

namespace ZKQuorl.Ads.Mediation;

public interface INetworkQueueManager
{
    void Init(IReadOnlyDictionary<AdLocation, LocationMediationConfig> locationConfig);
    /// <summary>Draws a new order.</summary>
    IReadOnlyList<NetworkId> GetNewQueue(AdLocation adLocation);
    /// <summary>The order last drawn.</summary>
    IReadOnlyList<NetworkId> GetCurrentQueue(AdLocation adLocation);
}

/// <summary>In which order each place asks its networks.</summary>
public sealed class NetworkQueueManager(INetworkQueueGeneratorFactory networkQueueFactory) : INetworkQueueManager
{
    readonly Dictionary<AdLocation, INetworkQueueGenerator> generatorsByLocation = [];
    readonly Dictionary<AdLocation, IReadOnlyList<NetworkId>> queueByLocation = [];

    public void Init(IReadOnlyDictionary<AdLocation, LocationMediationConfig> locationConfig)
    {
        foreach (var (location, config) in locationConfig)
        {
            var generator = networkQueueFactory.Create();
            generator.Init(config.NetworkFilter);
            generatorsByLocation.Add(location, generator);
        }
    }

    public IReadOnlyList<NetworkId> GetNewQueue(AdLocation adLocation) => generatorsByLocation.TryGetValue(adLocation, out var generator)
        ? queueByLocation[adLocation] = generator.GetOrder()
        : throw new ArgumentException("no QueueGenerator for adLocation {0}".FormatInvariant(adLocation));

    public IReadOnlyList<NetworkId> GetCurrentQueue(AdLocation adLocation) => queueByLocation.GetValueOrDefault(adLocation) ?? GetNewQueue(adLocation);
}
