namespace Lunvik.Core;

/// <summary>Countdowns as the player reads them.</summary>
public static class TimeFormatter
{
    public enum TimeFormat { DHMS, MS, HMS }

    public static string GetFormattedRemaingTimeText(int remainingTime, TimeFormat format)
    {
        var span = TimeSpan.FromSeconds(remainingTime);
        return format switch
        {
            TimeFormat.HMS => GetHMSTimeString(span),
            TimeFormat.MS => GetMSTimeString(span),
            _ => GetDHMSTimeString(span),
        };
    }

    public static string GetDHMSTimeString(TimeSpan span) => $"{span.Days:D2}:{span.Hours:D2}:{span.Minutes:D2}:{span.Seconds:D2}";
    /// <summary>All minutes, however many.</summary>
    public static string GetMSTimeString(TimeSpan span) => $"{(int)span.TotalMinutes:D2}:{span.Seconds:D2}";
    /// <summary>Whole days are left out.</summary>
    public static string GetHMSTimeString(TimeSpan span) => $"{span.Hours:D2}:{span.Minutes:D2}:{span.Seconds:D2}";
}
