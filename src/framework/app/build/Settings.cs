namespace ZKQuorl;

/// <summary>Addresses and keys that differ from one installation to the next. The program reads them before the start; none lies in the content.</summary>
public static class Settings
{
    static readonly PerWorld<Dictionary<string, string>> values = new(() => new(StringComparer.OrdinalIgnoreCase));

    public static string Get(string name, string otherwise = "") => values.Value.GetValueOrDefault(name, otherwise);

    public static void Set(string name, string value) => values.Value[name] = value;
}
