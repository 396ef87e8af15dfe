namespace ZKQuorl;

/// <summary>The templates that are kept in pools.</summary>
public sealed class ZKInstanceManagerConfig : Asset
{
    public List<ZKInstanceManagerConfigEntry> entries = [];
}

/// <param name="prefab">What is copied.</param>
/// <param name="max">How many the pool has room for without growing, and how many a prewarming makes. Never a limit.</param>
/// <param name="init">How many are made at the start.</param>
public sealed record ZKInstanceManagerConfigEntry(Template prefab, int max, int init);
