namespace ZKQuorl;

public interface ITimerFactory
{
    /// <summary>It repeats without end once it is started.</summary>
    ITimer CreateTimer(float seconds, Action action);
}

/// <summary>Delays, repeated actions and waits for a condition. They count real time, and look at it at the end of each frame.</summary>
public sealed class ZKTimer : ITimerFactory
{
    public static ITimerFactory Instance { get; } = new ZKTimer();

    /// <summary>-1 repetitions have no end.</summary>
    public static ZKStopWatch RunWithDelay(float seconds, Action action, int repetitions = 1) =>
        new(ZKApp.CoroutineManager, seconds, action, repetitions);

    public static ZKConditionWatcher RunWhenCondition(ConditionCheckCallback condition, Action action) =>
        new(ZKApp.CoroutineManager, condition, action);

    /// <summary>The action also runs when the time is over. The condition is asked even then.</summary>
    public static ZKConditionWatcher RunWhenConditionOrTimeout(ConditionCheckCallback condition, Action action, float timeout)
    {
        bool isOver = false;
        RunWithDelay(timeout, () => isOver = true);
        return RunWhenCondition(() => condition() | isOver, action);
    }

    /// <summary>Runs it at the end of this frame.</summary>
    public static void RunAsync(Action action) => RunWithDelay(0, action);

    public ITimer CreateTimer(float seconds, Action action) => new ZKStopWatch(seconds, action);
}
