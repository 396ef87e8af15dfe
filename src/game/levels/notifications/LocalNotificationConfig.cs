namespace Lunvik.Levels;

/// <summary>The hours in which no reminder may ring, by the player's clock. Both ends belong to them.</summary>
public sealed class LocalNotificationConfig : Asset
{
    public int InitialHours, InitialMinutes;
    public int FinalHours, FinalMinutes;

    public TimeSpan GetInitialTime() => new(InitialHours, InitialMinutes, 0);
    public TimeSpan GetEndTime() => new(FinalHours, FinalMinutes, 0);

    public bool IsValidTime(TimeSpan timeOfDay)
    {
        var (start, end) = (GetInitialTime(), GetEndTime());
        return start <= end ? timeOfDay < start || timeOfDay > end : timeOfDay < start && timeOfDay > end;
    }

    /// <summary>Seconds from a quiet hour to the end of all.</summary>
    public long DelayToSendNotification(TimeSpan timeOfDay)
    {
        var wait = GetEndTime() - timeOfDay;
        return (long)(wait < TimeSpan.Zero ? wait + TimeSpan.FromDays(1) : wait).TotalSeconds;
    }
}
