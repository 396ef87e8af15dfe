/*
 * Turns the configured networks into started ones. The factory fixes its initializers and the
 * player's consent when it is constructed. GetNetworks then hands each initializer the
 * configurations that match its name and merges the results. Networks start in the order of the
 * initializers, not of the configuration, and an entry that matches none is passed over.
 */
using ZKQuorl.Ads.Mediation;
using ZKQuorl.Services;

namespace ZKQuorl.Ads.Networks;

/// <summary>Starts one kind of network.</summary>
public interface INetworkInitializer
{
    /// <summary>With this begin the names of its networks in the configuration.</summary>
    string NetworkId { get; }
    NetworkWrappers Initialize(NetworkId networkInstanceId, NetworkParameters parameters, BuildConfig buildConfig, bool hasConsented,
        IQuorlEventProxy quorlEventProxy);
}

public interface INetworkFactory
{
    NetworkWrappers GetNetworks(IReadOnlyDictionary<NetworkId, NetworkParameters>? networkConfigs, BuildConfig buildConfig);
}

/// <summary>Makes the networks that the configuration names, as far as this build has them.</summary>
public sealed class NetworkFactory(IPrivacyPolicy privacyPolicy, BuildConfig buildConfig, IQuorlEventProxy quorlEventProxy) : INetworkFactory
{
    /// <summary>
    /// The kits are read here and put in a list, so AdKits must be filled before the factory is
    /// made; one set later is not picked up.
    /// </summary>
    readonly List<INetworkInitializer> networkInitializers =
        [.. buildConfig.AdsConfigOrigin == AdsConfigOrigin.Dummy ? [new DummyNetworkInitializer()] : AdKits.Initializers()];
    /// <summary>
    /// Read once, so a later change of consent doesn't reach networks that this factory starts.
    /// </summary>
    readonly bool hasConsented = privacyPolicy.HasConsented;

    public NetworkWrappers GetNetworks(IReadOnlyDictionary<NetworkId, NetworkParameters>? networkConfigs, BuildConfig buildConfig)
    {
        var wrappers = new NetworkWrappers();
        // No configuration gives an empty result, not null, so callers can use it as it is.
        if (networkConfigs is null)
        {
            this.Log("no networks specified");
            return wrappers;
        }
        if (buildConfig.AdsConfigOrigin != AdsConfigOrigin.Dummy)
            foreach (var id in networkConfigs.Keys) this.Log("required network: {0}", id);
        // The initializer for "adx" gets "adx" and "adx-2", but not "adx2", since the hyphen
        // belongs to the prefix. One without a match is not started.
        foreach (var initializer in networkInitializers)
            foreach (var (id, parameters) in FindSpecificNetworkConfigs(initializer.NetworkId, networkConfigs))
            {
                this.Log("Initialize Network: {0}", initializer.NetworkId);
                this.Log("Instance: {0}", id);
                wrappers.Concat(initializer.Initialize(id, parameters, buildConfig, hasConsented, quorlEventProxy));
            }
        return wrappers;
    }

    /// <summary>A network can be there several times: "adx", "adx-2".</summary>
    static IEnumerable<KeyValuePair<NetworkId, NetworkParameters>> FindSpecificNetworkConfigs(
        string networkId, IReadOnlyDictionary<NetworkId, NetworkParameters> networkConfigs) =>
        networkConfigs.Where(n => n.Key == networkId || n.Key.Id.StartsWith(networkId + "-"));
}
