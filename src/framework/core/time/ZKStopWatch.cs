using System.Collections;

namespace ZKQuorl;

public interface ITimer
{
    bool IsActive { get; }
    void Start();
    void Reset();
    void Stop();
}

/// <summary>Counts down real seconds and runs an action, once or again and again.</summary>
public sealed class ZKStopWatch : ZKWait, ITimer
{
    const int WithoutEnd = -1;

    readonly float total;
    readonly Action? action;

    ZKStopWatch(float seconds, Action? action, int repetitions, Component host) : base(host) =>
        (total, this.action, RepetitionsCount) = (seconds, action, repetitions);

    /// <summary>Starts at once. -1 repetitions have no end.</summary>
    public ZKStopWatch(Component host, float seconds, Action? action, int repetitions) : this(seconds, action, repetitions, host) => Start();

    /// <summary>Waits to be started, then repeats without end.</summary>
    public ZKStopWatch(float seconds, Action? action) : this(seconds, action, WithoutEnd, ZKApp.CoroutineManager) => Paused = true;

    public int CurrentRepetition { get; set; }
    public int RepetitionsCount { get; }
    public float RemainingTime { get; set; }
    public bool InfiniteRepetitions => RepetitionsCount == WithoutEnd;
    public float Progression => (total - RemainingTime) / total;

    public override void Start()
    {
        if (!IsActive) Paused = false;
        base.Start();
    }

    /// <summary>Counts from the beginning again. An idle one stays idle.</summary>
    public void Reset()
    {
        if (IsActive) (CurrentRepetition, RemainingTime) = (0, total);
    }

    protected override IEnumerator WaitAndDo()
    {
        RemainingTime = total;
        yield return Wait.EndOfFrame;
        for (CurrentRepetition = 0; InfiniteRepetitions || CurrentRepetition < RepetitionsCount; CurrentRepetition++)
        {
            // Without a duration it would repeat for ever in this frame.
            if (total <= 0 && CurrentRepetition > 0) yield return Wait.EndOfFrame;
            while (RemainingTime > 0 || Paused)
            {
                if (!Paused) RemainingTime -= Time.UnscaledDelta;
                yield return Wait.EndOfFrame;
            }
            action?.Invoke();
            RemainingTime = total;
        }
    }

    protected override void Complain(string mistake) => this.LogError(mistake);
}
