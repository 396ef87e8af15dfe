using System.Diagnostics;

namespace Drive;

/// <summary>Frames come as on a display that shows sixty a second: late ones are late, and nothing waits for what is still being painted.</summary>
sealed class LivePace
{
    const double Frame = 1 / 60d;

    readonly Stopwatch clock = Stopwatch.StartNew();
    double last;

    /// <summary>Seconds since the last frame, once it's time for the next.</summary>
    public float Next()
    {
        double left = last + Frame - clock.Elapsed.TotalSeconds;
        if (left > 0) Thread.Sleep(TimeSpan.FromSeconds(left));
        double before = last;
        last = clock.Elapsed.TotalSeconds;
        return (float)(last - before);
    }
}
