namespace Desktop;

/// <summary>A calendar that goes on with the frames, from the same morning each time.</summary>
sealed class SteppedCalendar : TimeProvider
{
    DateTimeOffset now = new(2026, 5, 4, 9, 0, 0, TimeSpan.Zero);

    public void Advance(float seconds) => now += TimeSpan.FromSeconds(seconds);

    public override DateTimeOffset GetUtcNow() => now;
    public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;
}
