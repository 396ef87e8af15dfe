using System.Text.Json;
using ZKQuorl.Ads.Networks;

namespace ZKQuorl.Ads.Mediation;

/// <summary>Which ads are served where, by whom, how often: all that the ads know from outside.</summary>
public sealed record AdsConfig(
    Dictionary<NetworkId, NetworkParameters> NetworkParameters, string Identifier, Dictionary<AdType, AdTypeMediationConfig> MediationConfigs)
{
    /// <summary>All of it as JSON, for the debug console.</summary>
    public override string ToString() => ZKObjectSerializer.Instance.SerializeToPrettyJson(new
    {
        Identifier,
        NetworkParameters = NetworkParameters.ToDictionary(n => n.Key.Id, n => n.Value.SpecificInfo),
        MediationConfigs = MediationConfigs.ToDictionary(m => m.Key.ToString(), m => new
        {
            m.Value.TimeToFirstAd,
            Locations = m.Value.LocationsConfig.ToDictionary(l => l.Key.Name, l => new
            {
                l.Value.CutOffInSeconds, l.Value.InitialLoadPriority, l.Value.TimeToFirstLoad, l.Value.LoadCutOffTimer, l.Value.Cap,
                Networks = l.Value.NetworkFilter.ToDictionary(n => n.Key.Id, n => n.Value),
            }),
        }),
    });
}

/// <summary>What only the network itself understands: its keys and placements.</summary>
public sealed record NetworkParameters(IReadOnlyDictionary<string, JsonElement> SpecificInfo);

public sealed record AdTypeMediationConfig(Dictionary<AdLocation, LocationMediationConfig> LocationsConfig)
{
    /// <summary>The time from the start of a session until its first ad.</summary>
    public TimeSpan TimeToFirstAd { get; init; }
    public FirstViewConfig? FirstView { get; init; }
}

public readonly record struct FirstViewConfig(NetworkId NetworkId, AdLocation Location);

public sealed record LocationMediationConfig(Dictionary<NetworkId, NetworkMediationConfig> NetworkFilter)
{
    /// <summary>So many seconds must have passed since the last ad of the session.</summary>
    public double CutOffInSeconds { get; init; }
    /// <summary>Places with low numbers load first.</summary>
    public int InitialLoadPriority { get; init; }
    public double TimeToFirstLoad { get; init; }
    /// <summary>The seconds from a load that failed or wasn't allowed to the next one.</summary>
    public double LoadCutOffTimer { get; init; }
    public AdCapParameters? Cap { get; init; }
}

/// <summary>No more than so many ads within any such period.</summary>
public readonly record struct AdCapParameters(int Amount, TimeSpan Period);

public sealed record NetworkMediationConfig
{
    /// <summary>How often this network is asked first, compared with the others.</summary>
    public int Weight { get; init; }
    /// <summary>Its rank among the networks that are asked afterwards; low ones come first.</summary>
    public int Backfill { get; init; }
    /// <summary>A load that takes longer gets company from the next network.</summary>
    public double SecondsToTryNext { get; init; }
    /// <summary>A load that takes longer is given up.</summary>
    public double SecondsToAbortCache { get; init; }
}
