/*
 * Puts the values of one node of "configs" over those built in for its kind of ads. The parser
 * makes one per kind and falls back on it: NetworkConfig serves the networks, the rest the places
 * and the kind as a whole.
 */
using System.Text.Json;

namespace ZKQuorl.Ads.Mediation;

/// <summary>What holds for a kind of ads where a place or network says nothing else.</summary>
readonly record struct DefaultConfigValues
{
    const int DEFAULT_WEIGHT = 0, DEFAULT_BACKFILL = 1000, DEFAULT_INITIAL_LOAD_PRIORITY = int.MaxValue, DEFAULT_ABORT_TIME_IN_SECONDS = 240;

    public TimeSpan TimeToFirstAd { get; }
    public double CutOffInSeconds { get; }
    public int InitialLoadPriority => DEFAULT_INITIAL_LOAD_PRIORITY;
    public double TimeToFirstLoad { get; }
    public double LoadCutOffTimer { get; }
    public NetworkMediationConfig NetworkConfig { get; }

    public DefaultConfigValues(AdType type, JsonElement? node)
    {
        var (cutOff, firstAd, loadCutOff, firstLoad, tryNext) = BuiltIn(type);
        // In the dummy configuration "cutOffTimer" is 5, which replaces the built-in 60 seconds
        // for interstitials.
        CutOffInSeconds = node.Member("cutOffTimer")?.Number() ?? cutOff;
        TimeToFirstAd = TimeSpan.FromSeconds(node.Member("timeToFirstAd")?.Number() ?? firstAd);
        LoadCutOffTimer = node.Member("loadCutOffTimer")?.Number() ?? loadCutOff;
        // Not read from this node; a place can set its own with "timeToFirstLoad".
        TimeToFirstLoad = firstLoad;
        NetworkConfig = new()
        {
            Weight = DEFAULT_WEIGHT, Backfill = DEFAULT_BACKFILL,
            SecondsToTryNext = node.Member("tryNext")?.Whole() ?? tryNext, SecondsToAbortCache = DEFAULT_ABORT_TIME_IN_SECONDS,
        };
    }

    /// <summary>
    /// A cut-off or time to first ad of 0 means none, as CriteriaFactory makes no criterion from
    /// it.
    /// </summary>
    static (double CutOff, double FirstAd, double LoadCutOff, double FirstLoad, double TryNext) BuiltIn(AdType type) => type switch
    {
        AdType.Interstitial => (60, 30, 40, 10, 6),
        AdType.Rewarded => (0, 0, 0, 0, 20),
        _ => (0, 0, 0, 0, 6),
    };
}
