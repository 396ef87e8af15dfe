namespace Lunvik.Core;

/// <summary>How long something still lasts, where seconds don't matter yet.</summary>
public static class TimeLeft
{
    public const int Hour = 3600, Day = 24 * Hour;

    /// <summary>Days and hours, or hours and minutes: "1 d 23 h".</summary>
    public static string InWords(int seconds) => seconds >= Day
        ? Localisation.Text("time_days", ("0", seconds / Day), ("1", seconds % Day / Hour))
        : Localisation.Text("time_hours", ("0", seconds / Hour), ("1", $"{seconds % Hour / 60:00}"));
}
