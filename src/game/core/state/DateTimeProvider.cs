namespace Lunvik.Persistence;

public interface IDateTimeProvider
{
    DateTime UtcNow { get; }
    /// <summary>1 when the first is later, 0 when both are the same moment, -1 when it is earlier. Both count as UTC.</summary>
    int CompareDates(DateTime baseDate, DateTime testDate);
    /// <summary>Midnight, UTC.</summary>
    DateTime GetUtcTodayDate();
}

public sealed class DateTimeProvider : IDateTimeProvider
{
    public DateTime UtcNow => Time.UtcNow;
    // By their ticks: a stored date doesn't know that it is UTC.
    public int CompareDates(DateTime baseDate, DateTime testDate) => baseDate.Ticks.CompareTo(testDate.Ticks);
    public DateTime GetUtcTodayDate() => Time.UtcNow.Date;
}
