namespace Lunvik.Levels;

public sealed partial class LivesSystem
{
    const string INFINITY_LIVES_CLOCK_ID = "InfinityLivesClock";

    ZKStopWatch? infinityLivesStopWatch;

    public bool AreInfinityLivesActive() => InfinityLivesLeft > 0;
    public int GetInfinityLifeRemainingTime() => (int)Math.Round(InfinityLivesLeft);

    double InfinityLivesLeft => Math.Max(0, timerSystem.GetRealWorldClock(INFINITY_LIVES_CLOCK_ID)?.RemainingTime.TotalSeconds ?? 0);

    public void AddInfinityLives(double seconds)
    {
        var now = Time.UtcNow;
        timerSystem.CreateRealWorldClock(INFINITY_LIVES_CLOCK_ID, now, now.AddSeconds(InfinityLivesLeft + seconds));
        AwaitEndOfInfinityLives();
        OnUpdateLivesTimer?.Invoke();
    }

    void AwaitEndOfInfinityLives()
    {
        infinityLivesStopWatch?.Stop();
        infinityLivesStopWatch = InfinityLivesLeft is > 0 and var left ? timerSystem.RunWithDelay(left, EndInfinityLives) : null;
    }

    void EndInfinityLives()
    {
        // Frames and the machine's clock may differ by a moment.
        if (AreInfinityLivesActive())
        {
            AwaitEndOfInfinityLives();
            return;
        }
        infinityLivesStopWatch = null;
        if (timerSystem.GetRealWorldClock(INFINITY_LIVES_CLOCK_ID) is not null) timerSystem.StopRealWorldClock(INFINITY_LIVES_CLOCK_ID);
        OnUpdateLivesTimer?.Invoke();
    }
}
