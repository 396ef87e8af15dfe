using System.Text.Json;

namespace ZKQuorl.Services;

/// <summary>The values that the game ships with, read once from the files in "ZKRemoteConfig".</summary>
public static class RemoteConfigSystem
{
    static readonly PerWorld<Dictionary<string, string>> defaultValues = new(Read);

    public static IReadOnlyDictionary<string, string> GetDefaultValues() => defaultValues.Value;

    static Dictionary<string, string> Read()
    {
        Dictionary<string, string> values = [];
        foreach (var file in Resources.LoadAll<RemoteDefaults>("ZKRemoteConfig"))
            foreach (var (key, value) in file.Values)
                if (!values.TryAdd(key, TextOf(value))) ZKDebug.LogError($"Remote config: key [{key}] is duplicated in default values!");
        return values;
    }

    // Whoever reads the values expects plain ones in quotes, numbers too.
    static string TextOf(JsonElement value) => value.ValueKind switch
    {
        JsonValueKind.Object or JsonValueKind.Array => JsonSerializer.Serialize(value),
        JsonValueKind.String => JsonSerializer.Serialize(value.GetString()),
        _ => $"\"{value.GetRawText()}\"",
    };
}
