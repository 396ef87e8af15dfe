using System.Globalization;
using System.Numerics;

namespace ZKQuorl;

/// <summary>Numbers that somebody typed. What isn't one gives the default.</summary>
public static class TryParseWithDefault
{
    public static short ToInt16(string? text, short defaultValue) => Whole(text, defaultValue);
    public static int ToInt32(string? text, int defaultValue) => Whole(text, defaultValue);
    public static long ToInt64(string? text, long defaultValue) => Whole(text, defaultValue);
    public static ushort ToUInt16(string? text, ushort defaultValue) => Whole(text, defaultValue);
    public static uint ToUInt32(string? text, uint defaultValue) => Whole(text, defaultValue);
    public static ulong ToUInt64(string? text, ulong defaultValue) => Whole(text, defaultValue);
    public static byte ToByte(string? text, byte defaultValue) => Whole(text, defaultValue);
    public static sbyte ToSByte(string? text, sbyte defaultValue) => Whole(text, defaultValue);

    public static float ToSingle(string? text, float defaultValue) => Parse(text, NumberStyles.Float | NumberStyles.AllowThousands, defaultValue);
    public static double ToDouble(string? text, double defaultValue) => Parse(text, NumberStyles.Float | NumberStyles.AllowThousands, defaultValue);
    public static decimal ToDecimal(string? text, decimal defaultValue) => Parse(text, NumberStyles.Number, defaultValue);

    static T Whole<T>(string? text, T defaultValue) where T : INumber<T> => Parse(text, NumberStyles.Integer, defaultValue);

    static T Parse<T>(string? text, NumberStyles style, T defaultValue) where T : INumber<T> =>
        T.TryParse(text, style, CultureInfo.CurrentCulture, out var value) ? value : defaultValue;
}
