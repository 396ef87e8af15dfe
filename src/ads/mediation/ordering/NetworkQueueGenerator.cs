using ZKQuorl.Ads.Networks;

namespace ZKQuorl.Ads.Mediation;

public interface INetworkQueueGenerator
{
    void Init(IReadOnlyDictionary<NetworkId, NetworkMediationConfig> configsByAdNetwork);
    /// <summary>Draws an order. The list is a new one each time.</summary>
    List<NetworkId> GetOrder();
}

public interface INetworkQueueGeneratorFactory
{
    INetworkQueueGenerator Create();
}

public sealed class QueueGeneratorFactory : INetworkQueueGeneratorFactory
{
    public INetworkQueueGenerator Create() => new NetworkQueueGenerator();
}

/// <summary>Draws who is asked first, by weight; the others follow by their rank.</summary>
public sealed class NetworkQueueGenerator : INetworkQueueGenerator
{
    const string ERROR_INVALID_NETWORK_PATTERN = "Invalid network config. The network {0} must have either positive weight (is was {1}) or positive backfill (it was {2}).";

    WeightedRandom<NetworkId> networkWeightedRandom = new(new Dictionary<NetworkId, int>());
    List<NetworkId> backfill = [];

    public void Init(IReadOnlyDictionary<NetworkId, NetworkMediationConfig> configsByAdNetwork)
    {
        foreach (var (id, config) in configsByAdNetwork)
            if (config is { Weight: <= 0, Backfill: <= 0 })
                throw new ArgumentException(ERROR_INVALID_NETWORK_PATTERN.FormatInvariant(id, config.Weight, config.Backfill), "weightsByAdNetwork");
        networkWeightedRandom = new(configsByAdNetwork.ToDictionary(static n => n.Key, static n => n.Value.Weight));
        backfill = [.. configsByAdNetwork.Where(static n => n.Value.Backfill >= 0).OrderBy(static n => n.Value.Backfill).Select(static n => n.Key)];
    }

    public List<NetworkId> GetOrder()
    {
        var winner = networkWeightedRandom.GetItem();
        // Nobody has won where nobody has a weight.
        return winner == default ? [.. backfill] : [winner, .. backfill.Where(id => id != winner)];
    }
}
