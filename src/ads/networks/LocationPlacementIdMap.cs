/*
 * Keeps placement ids in both directions: location to id as given, and id to the locations that
 * use it, indexed in the constructor. TryGetPlacementMapFromNetworkConfig reads one ad type's map
 * from a network's configuration, in the form that the constructor takes. GetLocationsLike goes
 * through both directions to find the locations that share an ad.
 */
using System.Diagnostics.CodeAnalysis;
using System.Text.Json;
using ZKQuorl.Ads.Mediation;

namespace ZKQuorl.Ads.Networks;

/// <summary>What a network calls the game's places. Several places may share one ad.</summary>
public sealed class LocationPlacementIdMap
{
    static readonly Dictionary<AdType, string> AdTypeConfigKeys = new()
    {
        [AdType.Banner] = "bannerIds", [AdType.Native] = "nativeIds", [AdType.Interstitial] = "interstitialIds",
        [AdType.Rewarded] = "incentivizedInterstitialIds",
    };

    readonly Dictionary<AdLocation, string> placementByLocation;
    readonly Dictionary<string, HashSet<AdLocation>> locationsByPlacement = [];

    public LocationPlacementIdMap(Dictionary<AdLocation, string> placementMap)
    {
        // Kept, not copied: a later change to the caller's dictionary would leave the index below
        // out of step.
        placementByLocation = placementMap;
        // If "start" and "shop" both have "p1", the index holds "p1" with both locations.
        foreach (var (location, id) in placementMap) locationsByPlacement.Ensure(id, static () => []).Add(location);
    }

    /// <summary>
    /// Counts locations, not placements: two that share an id make 2.
    /// </summary>
    public int Count => placementByLocation.Count;

    /// <summary>
    /// An empty id is treated like a missing location, and both throw.
    /// </summary>
    public string GetPlacementIdFromLocation(AdLocation location) => placementByLocation.GetValueOrDefault(location) is { Length: > 0 } id
        ? id
        : throw new ArgumentException("Screen: {0} does not exist in the current configuration".FormatInvariant(location));

    public IReadOnlySet<AdLocation> GetLocationsFromPlacementId(string placementId)
    {
        placementId.ThrowIfNullOrEmpty(nameof(placementId));
        // Hands out the index's own set as read-only; GetLocationsLike copies it for callers that
        // want to change it.
        return locationsByPlacement.GetValueOrDefault(placementId)
            ?? throw new ArgumentException("PlacementId: {0} does not have any corresponding locations".FormatInvariant(placementId));
    }

    /// <summary>Those that have their ad from the same placement, in a set of its own.</summary>
    public HashSet<AdLocation> GetLocationsLike(AdLocation location) => [.. GetLocationsFromPlacementId(GetPlacementIdFromLocation(location))];

    public HashSet<AdLocation> GetAllLocations() => [.. placementByLocation.Keys];
    public IReadOnlyCollection<string> GetAllPlacementIds() => locationsByPlacement.Keys;

    public static bool TryGetPlacementMapFromNetworkConfig(IReadOnlyDictionary<string, JsonElement> networksConfig, AdType adType,
        [NotNullWhen(true)] out Dictionary<AdLocation, string>? placementMap)
    {
        string key = AdTypeConfigKeys[adType];
        // A missing key or a value that is not an object gives null and false. An empty object
        // gives an empty map and true.
        placementMap = networksConfig.TryGetValue(key, out var ids) && ids.ValueKind == JsonValueKind.Object ? [] : null;
        if (placementMap is null)
        {
            ZKDebug.Log("There is no configuration defined for {0} ad type.".FormatInvariant(key));
            return false;
        }
        // The indexer lets the last of several equal names win, where Add would throw.
        foreach (var id in ids.EnumerateObject()) placementMap[new(id.Name)] = id.Value.Text();
        return true;
    }
}
