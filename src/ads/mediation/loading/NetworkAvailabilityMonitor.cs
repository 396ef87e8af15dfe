using ZKQuorl.Ads.Networks;

namespace ZKQuorl.Ads.Mediation;

public interface INetworkAvailabilityMonitor
{
    bool HasAvailableAd(AdLocation actualLocation, NetworkId networkId);
    bool HasAvailableAd(AdLocation actualLocation);
    void SetAdAvailability(NetworkId networkId, AdLocation actualLocation, bool available);
}

/// <summary>Which networks say that they have an ad for a place.</summary>
public sealed class NetworkAvailabilityMonitor : INetworkAvailabilityMonitor
{
    readonly Dictionary<AdLocation, HashSet<NetworkId>> availabilityByLocation = [];

    HashSet<NetworkId> At(AdLocation location) => availabilityByLocation.Ensure(location, static () => []);

    public bool HasAvailableAd(AdLocation actualLocation, NetworkId networkId) => At(actualLocation).Contains(networkId);
    public bool HasAvailableAd(AdLocation actualLocation) => At(actualLocation).Count > 0;

    public void SetAdAvailability(NetworkId networkId, AdLocation actualLocation, bool available)
    {
        if (available) At(actualLocation).Add(networkId);
        else At(actualLocation).Remove(networkId);
        this.Log(available ? "Network {0} available for placement {1}" : "Network {0} is not available for placement {1}", networkId, actualLocation);
    }
}
