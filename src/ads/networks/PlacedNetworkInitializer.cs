/*
 * Gives its subclasses a fixed course: Initialize calls Start, and AddTo only if that returned
 * true. A subclass overrides Start to check its settings and start its kit, and AddTo to make its
 * networks.
 */
using System.Text.Json;
using ZKQuorl.Ads.Mediation;

namespace ZKQuorl.Ads.Networks;

/// <summary>Starts a network whose placements stand in the configuration.</summary>
public abstract class PlacedNetworkInitializer(string networkId) : INetworkInitializer
{
    public string NetworkId => networkId;

    public NetworkWrappers Initialize(NetworkId networkInstanceId, NetworkParameters parameters, BuildConfig buildConfig, bool hasConsented,
        IQuorlEventProxy quorlEventProxy)
    {
        this.Log("Initialize start");
        this.Log("Initializing " + networkInstanceId);
        var wrappers = new NetworkWrappers();
        // After a false the result stays empty but is not null, so the factory can merge it and go
        // on with the next network.
        if (Start(networkInstanceId, parameters.SpecificInfo, hasConsented)) AddTo(wrappers, networkInstanceId, parameters, quorlEventProxy);
        this.Log("Initialize end");
        return wrappers;
    }

    /// <summary>False when the configuration lacks what the network has to know.</summary>
    protected virtual bool Start(NetworkId id, IReadOnlyDictionary<string, JsonElement> config, bool hasConsented) => true;

    protected abstract void AddTo(NetworkWrappers wrappers, NetworkId id, NetworkParameters parameters, IQuorlEventProxy events);
}
