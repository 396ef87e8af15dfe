using ZKQuorl;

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
