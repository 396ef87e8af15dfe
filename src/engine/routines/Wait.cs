using System.Collections;

namespace Engine;

/// <summary>Something a routine can yield and that is over some time: a tween, a clip, a load.</summary>
public interface IWait
{
    bool IsOver { get; }
}

/// <summary>What a routine yields to wait.</summary>
public static class Wait
{
    /// <summary>Until this frame is drawn, or the next when it already is.</summary>
    public static object EndOfFrame { get; } = new();

    /// <summary>Game time. 0 seconds still cost one frame.</summary>
    public static IWait Seconds(float seconds) => new GameTime(Time.Total + seconds);

    /// <summary>Real time. 0 seconds still cost one frame.</summary>
    public static IEnumerator RealSeconds(float seconds) => new RealTime(seconds);

    /// <summary>Asked at once and then every frame; already true, it costs none.</summary>
    public static IEnumerator Until(Func<bool> condition) => new Condition(condition, true);
    public static IEnumerator While(Func<bool> condition) => new Condition(condition, false);

    // Sums of frame times are never exact: a hundred hundredths must be a second.
    const double Tolerance = 1e-5;

    sealed class GameTime(double end) : IWait
    {
        public bool IsOver => Time.Total >= end - Tolerance;
    }

    sealed class RealTime(float seconds) : IEnumerator
    {
        double? end;

        public bool MoveNext()
        {
            if (end is { } time) return Time.UnscaledTotal < time - Tolerance;
            end = Time.UnscaledTotal + seconds;
            return true;
        }

        public object? Current => null;
        public void Reset() => throw new NotSupportedException();
    }

    sealed class Condition(Func<bool> condition, bool wanted) : IEnumerator
    {
        public bool MoveNext() => condition() != wanted;
        public object? Current => null;
        public void Reset() => throw new NotSupportedException();
    }
}
