namespace ZKQuorl;

/// <summary>A stretch of real time with a name. It goes on while the game is closed; as a cycle it repeats after its end.</summary>
public sealed class ZKClockInfo(string id, DateTime startTime, DateTime endTime)
{
    // The members are stored in this order. All after the first three follow from them, and are written but never read.
    public string Id { get; } = id;
    public DateTime StartTime { get; } = startTime;
    public DateTime EndTime { get; } = endTime;

    /// <summary>Negative once the end has passed.</summary>
    public TimeSpan RemainingTime => EndTime - Time.UtcNow;
    public TimeSpan ElapsedTime => Time.UtcNow - StartTime;

    /// <summary>0 at the start, 1 at the end, more after it.</summary>
    public double Progress => ElapsedTime.TotalSeconds / CycleTime.TotalSeconds;

    public double RemainingCycleTimeInSeconds =>
        RemainingTime > TimeSpan.Zero ? RemainingTime.TotalSeconds : CycleTime.TotalSeconds - ElapsedCycleTimeInSeconds;

    public double ElapsedCycleTimeInSeconds =>
        ElapsedTime < CycleTime ? ElapsedTime.TotalSeconds : ElapsedTime.TotalSeconds % CycleTime.TotalSeconds;

    public TimeSpan CycleTime => EndTime - StartTime;
}
