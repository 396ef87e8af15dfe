/*
 * Passes named clocks on to ZKApp.Clocks and short waits to ZKTimer, and keeps no state of its
 * own. A named clock is set, asked for and removed by the same timerId, while a short wait has no
 * name and is reached only through the stopwatch returned.
 */
namespace Lunvik.Persistence;

/// <summary>Waits: those that go on while the game is closed, by name, and short ones.</summary>
public interface ITimerSystem
{
    void CreateRealWorldClock(string timerId, DateTime startTime, DateTime endTime);
    /// <summary>Starts now.</summary>
    void CreateRealWorldClock(string timerId, int offsetInSeconds);
    ZKClockInfo? GetRealWorldClock(string timerId);
    void StopRealWorldClock(string timerId);
    ZKStopWatch? RunWithDelay(double delayInSeconds, Action callback);
}

public sealed class TimerSystem : ITimerSystem
{
    public void CreateRealWorldClock(string timerId, DateTime startTime, DateTime endTime) => ZKApp.Clocks.SetClock(timerId, startTime, endTime);
    public void CreateRealWorldClock(string timerId, int offsetInSeconds) => ZKApp.Clocks.SetClock(timerId, offsetInSeconds);
    public ZKClockInfo? GetRealWorldClock(string timerId) => ZKApp.Clocks.GetClock(timerId);
    public void StopRealWorldClock(string timerId) => ZKApp.Clocks.RemoveClock(timerId);

    public ZKStopWatch? RunWithDelay(double delayInSeconds, Action callback)
    {
        // A missing callback is logged and answered with null instead of an exception, so callers
        // must check the result before using it.
        if (callback is not null) return ZKTimer.RunWithDelay((float)delayInSeconds, callback);
        this.LogError("specified callback is null!");
        return null;
    }
}
