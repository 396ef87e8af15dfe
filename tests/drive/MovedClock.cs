using System.Globalization;

namespace Drive;

/// <summary>The machine's clock, which the player may set.</summary>
sealed class MovedClock : TimeProvider
{
    TimeSpan moved;

    public void Move(Step step) => moved += double.TryParse(step.Rest, CultureInfo.InvariantCulture, out double hours) ? TimeSpan.FromHours(hours) : throw step.Fail("hours are a number");
    public override DateTimeOffset GetUtcNow() => base.GetUtcNow() + moved;
}
