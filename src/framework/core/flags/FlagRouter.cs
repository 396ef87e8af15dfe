/*
 * Answers whether a named feature is on. FlagRouter takes over a loader's entries once, in its
 * constructor, and Set can change them later; ResourcesFlagLoader reads its entries from a JSON
 * resource when it is built.
 */
namespace ZKQuorl;

public sealed record FeatureFlagEntry(string Flag, bool Value);

/// <summary>Features that are on or off, as their JSON file lists them.</summary>
public sealed record FeatureFlagsConfig(List<FeatureFlagEntry> FeatureFlags);

public interface IFlagLoader
{
    List<FeatureFlagEntry> GetFlags();
}

/// <summary>Features by name. One that nobody set is off.</summary>
public sealed class FlagRouter
{
    readonly Dictionary<string, bool> flagMap = [];

    public FlagRouter() { }

    public FlagRouter(IFlagLoader flagLoader)
    {
        // Later entries overwrite earlier ones: a flag listed as true and then as false ends up
        // off.
        foreach (var entry in flagLoader.GetFlags()) Set(entry.Flag, entry.Value);
    }

    public void Set(string flag, bool value) => flagMap[flag] = value;
    public bool Get(string flag) => flagMap.GetValueOrDefault(flag);
    /// <summary>
    /// The list and its records are new, so changing the list leaves the map alone.
    /// </summary>
    public List<FeatureFlagEntry> GetAllCurrentFlagsStatus() => [.. flagMap.Select(flag => new FeatureFlagEntry(flag.Key, flag.Value))];
}

public sealed class ResourcesFlagLoader : IFlagLoader
{
    readonly List<FeatureFlagEntry> flagEntries = [];

    public ResourcesFlagLoader(string jsonFilePath)
    {
        // A missing resource, JSON that yields null and a config without its list all end in the
        // logged error, and the entries stay empty.
        if (Resources.Load<string>(jsonFilePath) is { } json && JsonUtils.DeserializeObject<FeatureFlagsConfig>(json)?.FeatureFlags is { } flags) flagEntries = flags;
        else this.LogError("Failed to load feature flags config at {0}", jsonFilePath);
    }

    public List<FeatureFlagEntry> GetFlags() => flagEntries;
}
