/*
 * Builds the ad system in two stages. The constructor stores the factories and asks for the
 * configuration; the callback then creates the mediators, starts the networks, hands each mediator
 * its part and finally releases the rewarded requests that were waiting. Until then the getters
 * for the other kinds return null, while rewarded requests go to a queue. Failures while a network
 * or a kind of ads starts are logged and contained, so the rest carry on.
 */
using ZKQuorl.Ads.Mediation;
using ZKQuorl.Ads.Networks;

namespace ZKQuorl.Ads;

/// <summary>All ads of the game. It asks for the configuration once, and brings to life what that names.</summary>
public sealed class Ads : IDevAds
{
    readonly INetworkFactory networkFactory;
    readonly IMediatorFactory mediatorFactory;
    readonly ISession sessionManager;
    readonly WaitingRewardedAds waiting = new();
    /// <summary>
    /// Null until the configuration callback has run its first step; the public getters and
    /// Shutdown all have to allow for that.
    /// </summary>
    AdMediators? mediators;

    public Ads(
        IAdsConfigProvider configProvider, INetworkFactory networkFactory, IMediatorFactory mediatorFactory, ISession sessionManager, IQuorlEventProxy eventProxy)
    {
        (this.networkFactory, this.mediatorFactory, this.sessionManager) = (networkFactory, mediatorFactory, sessionManager);
        eventProxy.ShutdownEvent += Shutdown;
        // Must stay last: the callback uses the factories and the session, so a provider that
        // answers at once needs them already assigned.
        configProvider.GetConfigAsync(InitializeMediators);
    }

    public IDevAds DevTools => this;
    public INativeAds? Native => mediators?.Native;
    public IInterstitialAds? Interstitial => mediators?.Interstitial;
    public IBannerAds? Banner => mediators?.Banner;
    /// <summary>
    /// Callers may keep the waiting object they got early. It goes on working, since it forwards to
    /// the real mediator after PassOnTo.
    /// </summary>
    IRewardedAds IAds.Rewarded => mediators?.Rewarded ?? (IRewardedAds)waiting;
    IRewardedDevMediator? IDevAds.Rewarded => mediators?.Rewarded;
    IInterstitialDevMediator? IDevAds.Interstitial => mediators?.Interstitial;

    void InitializeMediators(AdsConfig? config, BuildConfig buildConfig)
    {
        ZKDebug.Log("Creating mediators");
        // Created even when the configuration is null, so the getters stop returning null and the
        // waiting requests still get somebody to answer them.
        mediators = mediatorFactory.Create(sessionManager, config);
        if (config is null) this.LogWarning("Failed to get ads config. Not enabling network mediators.");
        else
        {
            // Networks come before the Start calls, because this step also trims the location
            // filters that Init is about to receive.
            var wrappers = InitializeNetworks(config, buildConfig);
            Start(config, AdType.Rewarded, c => mediators.Rewarded.Init(c, wrappers.Rewarded));
            Start(config, AdType.Native, c => mediators.Native.Init(c, wrappers.All.NativeWrappers));
            Start(config, AdType.Interstitial, c => mediators.Interstitial.Init(c, wrappers.Interstitial));
            Start(config, AdType.Banner, c => mediators.Banner.Init(c, wrappers.All.BannerWrappers));
        }
        // Comes after Init, so that queued requests meet a mediator that has had its configuration
        // and networks, if there were any.
        waiting.PassOnTo(mediators.Rewarded);
    }

    /// <summary>A slip in the configuration costs one kind of ads, not the others, and never the start of the game.</summary>
    void Start(AdsConfig config, AdType type, Action<AdTypeMediationConfig> init)
    {
        // A kind that the configuration leaves out is skipped without a log entry; its mediator
        // exists but never gets Init.
        if (!config.MediationConfigs.TryGetValue(type, out var typeConfig)) return;
        try { init(typeConfig); }
        catch (Exception e) { this.LogError("There are no ads of the type {0}: {1}", type, e.Message); }
    }

    (NetworkWrappers All, List<IRewardedNetwork> Rewarded, List<IInterstitialNetwork> Interstitial) InitializeNetworks(
        AdsConfig config, BuildConfig buildConfig)
    {
        // Turned into text before Trim runs, so the debug console shows the filters as configured,
        // including networks that are dropped below.
        if (BuildConfig.Get().DebugTools) ZKDebugUI.SetAdsParsedConfig(config.ToString());
        var wrappers = new NetworkWrappers();
        foreach (var network in config.NetworkParameters) wrappers.Concat(GetNetwork(network, buildConfig));
        var (rewarded, interstitial) = (FirstOfEach(wrappers.RewardedWrappers), FirstOfEach(wrappers.InterstitialWrappers));
        Trim(config, AdType.Rewarded, rewarded);
        Trim(config, AdType.Interstitial, interstitial);
        return (wrappers, rewarded, interstitial);
    }

    /// <summary>One by one, so that a network that can't start takes no other with it.</summary>
    NetworkWrappers? GetNetwork(KeyValuePair<NetworkId, NetworkParameters> network, BuildConfig buildConfig)
    {
        try { return networkFactory.GetNetworks(new Dictionary<NetworkId, NetworkParameters>([network]), buildConfig); }
        catch (Exception e)
        {
            this.LogError("The network {0} can't start: {1}", network.Key, e);
            return null;
        }
    }

    /// <summary>Some networks go by one name however often they are configured, and nobody could tell them apart.</summary>
    List<T> FirstOfEach<T>(IReadOnlyCollection<T> networks) where T : INetwork
    {
        // For the ids A, B, A the result holds the first A and B, in that order.
        var first = networks.DistinctBy(static n => n.NetworkInstanceId).ToList();
        foreach (var other in networks.Except(first)) this.LogError("There is a second network {0}; it isn't used", other.NetworkInstanceId);
        return first;
    }

    /// <summary>
    /// Removes from each location's filter the ids of networks that didn't start, changing the
    /// configuration in place. If A and B are configured and only B started, the filter keeps B
    /// alone. The ids are copied to a list first, so nothing is removed from a dictionary while its
    /// keys are being read.
    /// </summary>
    static void Trim<T>(AdsConfig config, AdType type, List<T> networks) where T : INetwork
    {
        if (!config.MediationConfigs.TryGetValue(type, out var typeConfig)) return;
        var there = networks.Select(static n => n.NetworkInstanceId).ToHashSet();
        foreach (var filter in typeConfig.LocationsConfig.Values.Select(static l => l.NetworkFilter))
            foreach (var id in filter.Keys.Where(id => !there.Contains(id)).ToList()) filter.Remove(id);
    }

    /// <summary>
    /// Does nothing if the game ends before the configuration has come.
    /// </summary>
    void Shutdown() => mediators?.Rewarded.Shutdown();
}
