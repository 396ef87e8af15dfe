namespace Engine;

/// <summary>The time of the current frame: the same for everything that runs in it.</summary>
public static class Time
{
    static Clock Clock => World.Current.Clock;

    /// <summary>Seconds of game time since the last frame.</summary>
    public static float Delta => Clock.Delta;
    /// <summary>Seconds that really passed since the last frame.</summary>
    public static float UnscaledDelta => Clock.UnscaledDelta;
    public static double Total => Clock.Total;
    public static double UnscaledTotal => Clock.UnscaledTotal;
    public static int Frame => Clock.Frame;

    /// <summary>How fast game time runs. A new value counts from the next frame.</summary>
    public static float Scale { get => Clock.Scale; set => Clock.Scale = value; }

    public static DateTime Now => Clock.Source.GetLocalNow().DateTime;
    public static DateTime UtcNow => Clock.Source.GetUtcNow().UtcDateTime;
}

sealed class Clock
{
    // A longer frame was a stall, not play: pieces would jump.
    const float LongestFrame = .1f;

    internal TimeProvider Source = TimeProvider.System;
    internal float Scale = 1, Delta, UnscaledDelta;
    internal double Total, UnscaledTotal;
    internal int Frame;

    internal void Advance(float seconds)
    {
        Frame++;
        UnscaledDelta = seconds;
        Delta = Math.Min(seconds, LongestFrame) * Scale;
        UnscaledTotal += UnscaledDelta;
        Total += Delta;
    }
}
