using System.Diagnostics;

namespace Desktop;

/// <summary>Lets frames come by the real clock, and no faster than somebody sees them. A late one is late.</summary>
public sealed class Pace
{
    readonly Stopwatch clock = Stopwatch.StartNew();
    double last;

    /// <summary>Waits until the next frame is due, and tells how long after the last one it comes.</summary>
    /// <param name="frame">The shortest time between them, in seconds.</param>
    public float Next(double frame)
    {
        double left = last + frame - clock.Elapsed.TotalSeconds;
        if (left > .001) Thread.Sleep((int)(left * 1000));
        double before = last;
        last = clock.Elapsed.TotalSeconds;
        return (float)(last - before);
    }
}
