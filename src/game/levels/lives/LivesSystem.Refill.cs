namespace Lunvik.Levels;

public sealed partial class LivesSystem
{
    const string LIVES_CLOCK_ID = "LivesRefillClock", LivesRefillTimer = "LivesRefillTimer";

    ZKStopWatch? currentRefillStopWatch;

    public int GetRemainingTimeForNextLife() => Seconds(timerSystem.GetRealWorldClock(LIVES_CLOCK_ID));
    public float GetNextLifeProgress() => (float)Math.Clamp(timerSystem.GetRealWorldClock(LIVES_CLOCK_ID)?.Progress ?? 0, 0, 1);

    public void RefreshTimers()
    {
        credits.SaveTogether(() => Refill());
        OnUpdateLivesTimer?.Invoke();
    }

    /// <summary>Adds what has come back meanwhile, and lets the clock run exactly while lives are missing.</summary>
    /// <returns>More time has passed than was needed.</returns>
    bool Refill()
    {
        bool overflows = false;
        double untilNext = refillTime;
        if (timerSystem.GetRealWorldClock(LIVES_CLOCK_ID) is { } clock)
        {
            // The clock is read once, as it goes on meanwhile. If it was set back, the player still waits for no longer than one life takes.
            double passed = Math.Clamp(clock.Progress, 0, int.MaxValue / 2);
            int due = (int)passed;
            overflows = GetCurrentLives() + due > maxLives;
            if (due > 0 && CanReceiveLives()) Add(due, LivesRefillTimer);
            untilNext = refillTime * (1 + due - passed);
        }
        StopRefillClock();
        if (CanReceiveLives()) StartRefillClock(untilNext);
        return overflows;
    }

    void StartRefillClock(double secondsLeft)
    {
        var start = Time.UtcNow.AddSeconds(secondsLeft - refillTime);
        timerSystem.CreateRealWorldClock(LIVES_CLOCK_ID, start, start.AddSeconds(refillTime));
        currentRefillStopWatch?.Stop();
        currentRefillStopWatch = timerSystem.RunWithDelay(secondsLeft, RefreshTimers);
    }

    void StopRefillClock()
    {
        if (timerSystem.GetRealWorldClock(LIVES_CLOCK_ID) is not null) timerSystem.StopRealWorldClock(LIVES_CLOCK_ID);
        currentRefillStopWatch?.Stop();
        currentRefillStopWatch = null;
    }

    static int Seconds(ZKClockInfo? clock) => (int)Math.Round(clock?.RemainingCycleTimeInSeconds ?? 0);
}
