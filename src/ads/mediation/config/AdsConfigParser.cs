/*
 * Turns the JSON text of the ads configuration into an AdsConfig. Parse finds the node of the ads,
 * makes defaults for the kinds of ads, reads the networks on top of those and the places on top of
 * the networks. This order matters, because a value that is missing in one layer is taken from the
 * layer before. At the end, kinds of ads without a place and networks without a user are dropped.
 * Nothing is kept between calls.
 */
using System.Text.Json;
using ZKQuorl.Ads.Networks;

namespace ZKQuorl.Ads.Mediation;

using NetworkMap = Dictionary<NetworkId, NetworkMediationConfig>;

public interface IAdsConfigParser
{
    /// <summary>Null for a text that the validator refuses. One that is no configuration at all is an error.</summary>
    AdsConfig? Parse(string json);
}

/// <summary>Looks at a configuration before it's read.</summary>
public interface IJsonValidator
{
    /// <summary>What is wrong with it; null when it may be used.</summary>
    IEnumerable<string>? Validate(string json);
}

public sealed class JsonValidator : IJsonValidator
{
    /// <summary>
    /// Null means no objection, so a malformed text gets as far as JsonDocument.Parse, which
    /// throws.
    /// </summary>
    public IEnumerable<string>? Validate(string json) => null;
}

/// <summary>Reads the configuration, gives every place its networks, and leaves out what nobody uses.</summary>
public sealed class AdsConfigParser(IJsonValidator validator) : IAdsConfigParser
{
    public AdsConfig? Parse(string json)
    {
        if (!IsJsonValid(json)) return null;
        using var document = JsonDocument.Parse(json);
        // The clone outlives the document, which is disposed when Parse returns. NetworkParameters
        // are built from elements of this tree, and without the clone reading them later would
        // throw.
        var ads = FindAds(document.RootElement.Clone());
        var (configs, types) = (ads.Member("configs"), ads.Member("types"));
        // A kind that "configs" doesn't mention gets an entry too: its node is null and the
        // built-in values hold. ParseNetworks relies on that when it looks up defaults[type].
        var defaults = AdTypeConverter.GetAdTypeNames().ToDictionary(AdTypeConverter.StringToAdType,
            name => new DefaultConfigValues(AdTypeConverter.StringToAdType(name), configs.Member(name)));
        var (parameters, networks) = ParseNetworks(ads.Member("networks"), defaults);

        Dictionary<AdType, AdTypeMediationConfig> mediation = [];
        foreach (var (type, values) in defaults)
        {
            string name = AdTypeConverter.AdTypeToString(type);
            // ParseNetworks makes a map for a kind of ads when an enabled network serves it, so a
            // kind without one ends here.
            if (!networks.TryGetValue(type, out var serving)) continue;
            // Under "types" the interstitials stand in the plural, while "configs" and the network
            // keys use the singular. The other kinds have one name throughout.
            var locations = ParseLocations(types.Member(type == AdType.Interstitial ? name + "s" : name), name, values, serving);
            var firstView = ParseFirstView(configs.Member(name).Member("firstView"));
            if (locations.Count > 0) mediation[type] = new(locations) { TimeToFirstAd = values.TimeToFirstAd, FirstView = firstView };
        }
        // Runs after the places are final, since a network counts as used when it is left in the
        // filter of a place that stayed.
        var used = mediation.Values.SelectMany(static m => m.LocationsConfig.Values).SelectMany(static l => l.NetworkFilter.Keys).ToHashSet();
        // ToList ends the walk over the keys before the first one is removed.
        foreach (var idle in parameters.Keys.Where(id => !used.Contains(id)).ToList()) parameters.Remove(idle);
        return new(parameters, configs.Member("jsonIdentifier")?.Text() ?? "", mediation);
    }

    bool IsJsonValid(string json)
    {
        // Null alone means valid. A list without entries still refuses the text, just without a
        // line in the log.
        if (validator.Validate(json) is not { } errors) return true;
        foreach (var error in errors) this.LogError(error);
        return false;
    }

    JsonElement FindAds(JsonElement root)
    {
        // The root stands in when "ads_json" is missing, not when it is null in the JSON: that
        // comes back as an element of kind Null and throws below.
        var ads = root.Member("ads_json") ?? root;
        // Anything else would pass for a configuration without ads, and take the place of the good one.
        if (ads.ValueKind != JsonValueKind.Object) throw new JsonException("the ads configuration is no object");
        if (root.Member("ads_json") is null) this.LogWarning("No ads_config node found on AdsConfig.json, trying to use root node.");
        return ads;
    }

    /// <summary>
    /// Needs both the place and the network; with one of them missing there is no first view.
    /// </summary>
    static FirstViewConfig? ParseFirstView(JsonElement? node) =>
        node.Member("adLocation") is { } location && node.Member("adNetwork") is { } network ? new(network.Text(), new(location.Text())) : null;

    /// <summary>All networks with what is theirs, and for each kind of ads those that serve it.</summary>
    static (Dictionary<NetworkId, NetworkParameters>, Dictionary<AdType, NetworkMap>) ParseNetworks(
        JsonElement? nodes, Dictionary<AdType, DefaultConfigValues> defaults)
    {
        Dictionary<NetworkId, NetworkParameters> parameters = [];
        Dictionary<AdType, NetworkMap> byType = [];
        foreach (var node in nodes.Items().Where(IsEnabled))
        {
            // A node without a name goes under the empty id. ParseNetworkFilter skips empty names,
            // so a place can't pick it by a list.
            NetworkId id = node.Member("name")?.Text() ?? "";
            Dictionary<string, JsonElement> own = [];
            foreach (var member in node.Member("networkParams").Members()) own[member.Name] = member.Value;
            // Of two enabled nodes with the same name, the later one replaces the parameters, and
            // also the settings for the kinds of ads that both serve.
            parameters[id] = new(own);
            // Intersect drops unknown names and repeated ones, so StringToAdType and
            // defaults[type] below see known kinds, once per node.
            foreach (var name in node.Member("type").Items().Select(JsonValues.Text).Intersect(AdTypeConverter.GetAdTypeNames()))
            {
                var type = AdTypeConverter.StringToAdType(name);
                byType.Ensure(type, static () => [])[id] = ParseNetworkConfigs(name, node, defaults[type].NetworkConfig);
            }
        }
        return (parameters, byType);
    }

    /// <summary>
    /// Networks and places without an "enabled" member count as enabled.
    /// </summary>
    static bool IsEnabled(JsonElement node) => node.Member("enabled")?.IsTrue() ?? true;

    /// <summary>
    /// The keys begin with the kind of ads, as in "interstitialWeight". Each missing key falls back
    /// to the given config, which "with" copies and leaves as it was. A key that is there but holds
    /// no number gives 0, not the fallback. It runs for a network over the defaults, and again for
    /// an entry in a place over that network.
    /// </summary>
    static NetworkMediationConfig ParseNetworkConfigs(string typeName, JsonElement node, NetworkMediationConfig otherwise) => otherwise with
    {
        Backfill = node.Member(typeName + "BackfillPriority")?.Whole() ?? otherwise.Backfill,
        Weight = node.Member(typeName + "Weight")?.Whole() ?? otherwise.Weight,
        SecondsToTryNext = node.Member(typeName + "TryNext")?.Number() ?? otherwise.SecondsToTryNext,
    };

    static Dictionary<AdLocation, LocationMediationConfig> ParseLocations(
        JsonElement? section, string typeName, DefaultConfigValues defaults, NetworkMap networks)
    {
        Dictionary<AdLocation, LocationMediationConfig> locations = [];
        foreach (var (name, node) in section.Members().Select(static m => (m.Name, m.Value)))
        {
            var location = new AdLocation(name);
            // Places that name no networks share one map: what is taken out of it is gone for all of them.
            var filter = node.Member("networks") is { } named ? ParseNetworkFilter(named, networks, typeName) : networks;
            // A disabled place isn't stored, and of two enabled ones with the same name the later
            // wins.
            if (IsEnabled(node)) locations[location] = ParseLocationConfig(node, defaults, filter);
        }
        // The default node is of kind Undefined, so every Member call on it gives null and the
        // place consists of defaults. This check comes before the removal below: a Default whose
        // own list matched no network is still present here, so it isn't replaced, and then goes.
        if (!locations.ContainsKey(AdLocation.Default)) locations[AdLocation.Default] = ParseLocationConfig(default, defaults, networks);
        foreach (var (location, _) in locations.Where(static l => l.Value.NetworkFilter.Count == 0).ToList()) locations.Remove(location);
        return locations;
    }

    /// <summary>
    /// An entry is a bare name, as "dummy", or an object with a "name" and its own values, as a
    /// weight for this place. Names of unknown or disabled networks aren't in the map and are left
    /// out. If "networks" is no array the filter stays empty, and ParseLocations removes the place.
    /// </summary>
    static NetworkMap ParseNetworkFilter(JsonElement? names, NetworkMap networks, string typeName)
    {
        NetworkMap filter = [];
        foreach (var node in names.Items())
        {
            var name = node.Member("name");
            if ((name ?? node).Text() is { Length: > 0 } id && networks.TryGetValue(id, out var config))
                filter[id] = name is null ? config : ParseNetworkConfigs(typeName, node, config);
        }
        return filter;
    }

    /// <summary>
    /// The node's own values come first, then the defaults. "ignoreCutOff" gives 0, for which
    /// CriteriaFactory makes no cut-off. The period of a cap is in hours: 1.5 is 90 minutes. A cap
    /// without an amount gets 0, and CapCriterion then refuses the place.
    /// </summary>
    static LocationMediationConfig ParseLocationConfig(JsonElement node, DefaultConfigValues defaults, NetworkMap filter) => new(filter)
    {
        CutOffInSeconds = node.Member("ignoreCutOff")?.IsTrue() == true ? 0 : defaults.CutOffInSeconds,
        InitialLoadPriority = node.Member("initialLoadPriority")?.Whole() ?? defaults.InitialLoadPriority,
        TimeToFirstLoad = node.Member("timeToFirstLoad")?.Number() ?? defaults.TimeToFirstLoad,
        LoadCutOffTimer = node.Member("loadCutOffTimer")?.Number() ?? defaults.LoadCutOffTimer,
        Cap = node.Member("cap") is { } cap ? new(cap.Member("amount")?.Whole() ?? 0, TimeSpan.FromHours(cap.Member("period")?.Number() ?? 0)) : null,
    };
}
