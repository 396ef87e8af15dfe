namespace Lunvik.Core;

public static class EnumUtils
{
    /// <summary>Only a member's exact name counts, no number.</summary>
    public static bool TryParseEnum<T>(string? value, T defaultValue, out T result) where T : struct, Enum
    {
        bool known = value is not null && Enum.IsDefined(typeof(T), value);
        result = known ? Enum.Parse<T>(value!) : defaultValue;
        return known;
    }
}
