using ZKQuorl;

namespace Lunvik.Levels;

/// <summary>Shows each second how many are left, until it's stopped or started anew.</summary>
sealed class Countdown(Action<int> show)
{
    ZKStopWatch? ticking;

    public void Start(int seconds)
    {
        Stop();
        double end = Time.UnscaledTotal + seconds;
        show(seconds);
        ticking = ZKTimer.RunWithDelay(1, () => show(Math.Max(0, (int)Math.Round(end - Time.UnscaledTotal))), -1);
    }

    public void Stop()
    {
        ticking?.Stop();
        ticking = null;
    }
}
