namespace ZKQuorl;

public static partial class Utils
{
    public static string? GetEnumName<T>(T value) where T : struct, Enum => Enum.GetName(value);

    /// <summary>Only the exact name counts, no number and no other case.</summary>
    public static bool TryParse<T>(string? text, out T value) where T : struct, Enum
    {
        value = default;
        return text is not null && Enum.IsDefined(typeof(T), text) && Enum.TryParse(text, out value);
    }

    public static T ToEnum<T>(string? text, T defaultValue) where T : struct, Enum => TryParse(text, out T value) ? value : defaultValue;

    public static string ToUpperFirst(string text) => char.ToUpper(text[0]) + text[1..].ToLower();

    public static string ConcatenateAsCamelCase(IReadOnlyList<string> parts)
    {
        if (parts.Count == 0) ZKDebug.LogError("[ZK] [Utils] - ConcatenateAsCameCase: empty stringArray");
        return parts[0].ToLower() + string.Concat(parts.Skip(1).Select(ToUpperFirst));
    }

    public static string SnakeToCamelCase(string text) => ConcatenateAsCamelCase(text.Split('_'));

    public static float ParseFloatString(string? text, float defaultValue) => TryParseWithDefault.ToSingle(text, defaultValue);
}
