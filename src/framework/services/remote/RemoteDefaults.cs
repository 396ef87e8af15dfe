using System.Text.Json;

namespace ZKQuorl.Services;

/// <summary>The built-in values of some remote keys.</summary>
public sealed class RemoteDefaults : Asset
{
    public Dictionary<string, JsonElement> Values { get; init; } = [];
}
