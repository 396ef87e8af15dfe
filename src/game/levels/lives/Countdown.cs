namespace Lunvik.Levels;

/// <summary>Shows each second how many are left, until it's stopped or started anew.</summary>
sealed class Countdown(Action<int> show)
{
    ZKStopWatch? ticking;

    public void Start(Func<int> secondsLeft)
    {
        Stop();
        ShowTime();
        ticking = ZKTimer.RunWithDelay(1, ShowTime, -1);

        void ShowTime() => show(secondsLeft());
    }

    public void Stop()
    {
        ticking?.Stop();
        ticking = null;
    }
}
