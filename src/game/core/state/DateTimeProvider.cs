namespace Lunvik.Persistence;

public sealed class DateTimeProvider : IDateTimeProvider
{
    public DateTime UtcNow => Time.UtcNow;
    // By their ticks: a stored date doesn't know that it is UTC.
    public int CompareDates(DateTime baseDate, DateTime testDate) => baseDate.Ticks.CompareTo(testDate.Ticks);
    public DateTime GetUtcTodayDate() => Time.UtcNow.Date;
}
