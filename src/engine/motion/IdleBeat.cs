namespace Engine;

/// <summary>The common beat of all that moves while nobody does anything. So slow a motion looks as smooth in fewer steps, and between them the picture needn't be drawn anew.</summary>
public static class IdleBeat
{
    const double StepsPerSecond = 12;

    /// <summary>Seconds since the start, as far as the last step. They also go by while the game stands still.</summary>
    public static double Now => Math.Floor(Time.UnscaledTotal * StepsPerSecond) / StepsPerSecond;

    /// <summary>A step falls into this frame.</summary>
    internal static bool IsNow => Now > Time.UnscaledTotal - Time.UnscaledDelta;
}
