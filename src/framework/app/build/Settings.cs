using System.Text.Json;

namespace ZKQuorl;

/// <summary>Addresses and keys that differ from one installation to the next. The program reads them before the start; none lies in the content.</summary>
public static class Settings
{
    static readonly PerWorld<Dictionary<string, string>> values = new(() => new(StringComparer.OrdinalIgnoreCase));

    public static string Get(string name, string otherwise = "") => values.Value.GetValueOrDefault(name, otherwise);

    public static void Set(string name, string value) => values.Value[name] = value;

    /// <summary>Takes what a file says, an object of texts. There needn't be one.</summary>
    public static void Read(string file)
    {
        if (!File.Exists(file)) return;
        try
        {
            using var json = JsonDocument.Parse(File.ReadAllText(file));
            foreach (var setting in json.RootElement.EnumerateObject()) Set(setting.Name, setting.Value.ToString());
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException or IOException or UnauthorizedAccessException) { Log.Error("The settings can't be read", file, e); }
    }
}
