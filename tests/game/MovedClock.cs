namespace Game.Tests;

/// <summary>Stands still until it is moved. UTC and the player's own clock are two hours apart.</summary>
sealed class MovedClock : TimeProvider
{
    public DateTimeOffset Now { get; set; } = new(2026, 5, 4, 9, 0, 0, TimeSpan.Zero);

    public void Pass(double seconds) => Now += TimeSpan.FromSeconds(seconds);

    public override DateTimeOffset GetUtcNow() => Now;
    public override TimeZoneInfo LocalTimeZone { get; } = TimeZoneInfo.CreateCustomTimeZone("player", TimeSpan.FromHours(2), "player", "player");
}
