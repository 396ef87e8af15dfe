using System.Globalization;

namespace ZKQuorl;

public static class StringUtils
{
    static readonly NumberFormatInfo defaultFormatInfo = Dotted();

    /// <summary>"[1, 2]".</summary>
    public static string StringfyAList<T>(IEnumerable<T> list) => $"[{string.Join(", ", list)}]";

    /// <summary>12345 is 12.345 unless another format is given.</summary>
    public static string GetFormattedIntString(int amount, NumberFormatInfo? format = null) => amount.ToString("N0", format ?? defaultFormatInfo);

    static NumberFormatInfo Dotted()
    {
        var format = (NumberFormatInfo)CultureInfo.GetCultureInfo("en-US").NumberFormat.Clone();
        format.NumberGroupSeparator = ".";
        return format;
    }
}

public static class CurrencyCultures
{
    public static readonly CultureInfo UnitedKingdom = CultureInfo.GetCultureInfo("en-GB"), UnitedStates = CultureInfo.GetCultureInfo("en-US");
    public static readonly CultureInfo defaultCulture = UnitedStates;

    public static string GetPriceString(int price) => price.ToString("C", defaultCulture);
}

public static class PathUtils
{
    public static string FixPathForPlatform(string path, bool forceUnix = false) =>
        forceUnix ? path.Replace(Path.DirectorySeparatorChar, '/') : path.Replace('/', Path.DirectorySeparatorChar);
}

public static class TimerFormater
{
    /// <summary>Hours and minutes, or minutes and seconds within the last hour: "01:15".</summary>
    public static string FormatTimer(TimeSpan time) => time.TotalHours >= 1
        ? $"{(int)time.TotalHours:00}:{time.Minutes:00}"
        : $"{time.Minutes:00}:{time.Seconds:00}";
}
