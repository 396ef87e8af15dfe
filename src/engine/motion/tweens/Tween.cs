namespace Engine;

/// <summary>A change that takes time. Nothing moves before it is told to play; when it is over it is released.</summary>
public abstract class Tween : IWait
{
    // Sums of frame times are never exact: ten tenths must be a second.
    internal const double Tolerance = 1e-5;

    internal Func<float, float>? Shape;
    internal float Lag;
    internal bool Endless, BackAndForth, Unscaled;
    internal object? Target;
    internal Action? Started, Played, Updated, Finished;
    internal Sequence? Outer;
    internal bool Listed;

    double time;
    bool begun, told, over, jumping, failed;

    /// <summary>Seconds of one round, without its delay.</summary>
    public abstract float Duration { get; }
    /// <summary>Seconds with its delay.</summary>
    public float Length => Endless ? float.PositiveInfinity : Lag + Duration;

    /// <summary>Told to play, not paused and not over.</summary>
    public bool IsPlaying { get; private set; }
    /// <summary>It came to its end, by itself or by a jump.</summary>
    public bool IsComplete { get; private set; }
    /// <summary>Complete, killed, or without its target.</summary>
    public bool IsOver => over || Outer is not null && (IsComplete || Outer.IsOver);

    /// <summary>Raised after the callback of <c>OnComplete</c>, for others than its maker.</summary>
    public event Action? Completed;

    /// <summary>Leads a value from one end to the other and hands each step on.</summary>
    public static Tween<T> Value<T>(T from, T to, float seconds, Action<T> set) => new(() => from, set, to, seconds, null);

    /// <summary>Leads a value from wherever it is when the tween begins. It ends quietly with its target.</summary>
    public static Tween<T> To<T>(Func<T> get, Action<T> set, T to, float seconds, object? target = null) => new(get, set, to, seconds, target);

    /// <summary>Kills whatever moves an object, or one component of it.</summary>
    public static void KillOf(object target, bool complete = false) => World.Current.Tweens.Kill(target, complete);

    public void Pause() => IsPlaying = false;

    /// <summary>Ends it where it is, or at its end with all its callbacks. An endless one has no end to jump to.</summary>
    public void Kill(bool complete = false)
    {
        if (over) return;
        End();
        if (!complete || Endless || !HasTarget) return;
        jumping = true;
        Seek(Length);
        Complete();
    }

    internal void Resume()
    {
        if (IsOver || IsPlaying) return;
        if (Outer is not null) throw new InvalidOperationException("a tween in a sequence plays with it, not by itself");
        IsPlaying = told = true;
        World.Current.Tweens.Add(this);
    }

    internal void Join(Sequence outer)
    {
        if (Outer is not null || over) throw new InvalidOperationException("a tween can be in one sequence, once");
        if (Endless) throw new ArgumentException("an endless tween would never let its sequence end");
        (Outer, told) = (outer, true);
        IsPlaying = false;
    }

    internal bool HasTarget => Target is null || Target.Exists();
    internal bool IsDead => over || !HasTarget;

    internal void Step(float seconds)
    {
        time += seconds;
        if (!HasTarget) End();
        else if (Seek(time) && !over)
        {
            End();
            Complete();
        }
    }

    internal void End() => (over, IsPlaying) = (true, false);

    internal void Complete()
    {
        if (IsComplete) return;
        IsComplete = true;
        Call(Finished);
        Call(Completed);
    }

    /// <summary>Shows how things stand so many seconds after the start. True at the end.</summary>
    internal bool Seek(double seconds)
    {
        double at = seconds - Lag;
        if (at < 0 && !begun) return false;
        if (!begun)
        {
            begun = true;
            try { Begin(); }
            catch (Exception e) { Fail(e); }
            Call(Started);
        }
        if (told)
        {
            told = false;
            Call(Played);
        }
        if (over && !jumping) return false;
        bool end = Duration <= 0 || !Endless && at >= Duration - Tolerance;
        double rounds = end ? 1 : Math.Max(at, 0) / Duration;
        int round = end ? 0 : (int)rounds;
        float part = (float)(rounds - round);
        bool back = BackAndForth && round % 2 == 1;
        Try(round, back, Shaped(back ? 1 - part : part));
        Call(Updated);
        return end;
    }

    // After an error nothing is shown any more, but time goes on: somebody waits for the end.
    void Try(int round, bool back, float part)
    {
        if (failed) return;
        try { Show(round, back, part); }
        catch (Exception e) { Fail(e); }
    }

    void Fail(Exception e)
    {
        failed = true;
        Log.Error("An error in a tween", Target, e);
    }

    /// <summary>Back to how things stood before it began; its callbacks will come again.</summary>
    internal void Rewind()
    {
        if (!begun) return;
        (IsComplete, told) = (false, true);
        ToStart();
    }

    /// <summary>Time runs back over it: its end may come again.</summary>
    internal void Reopen() => IsComplete = false;

    protected virtual void ToStart() => Try(0, false, Shaped(0));
    protected abstract float Shaped(float part);
    protected abstract void Begin();
    protected abstract void Show(int round, bool back, float part);

    internal virtual void KillFor(object target, bool complete)
    {
        if (Target == target || Target is Component { HasObject: true } part && part.Object == target) Kill(complete);
    }

    void Call(Action? callback)
    {
        if (callback is not null) Guard.Call(callback, Target);
    }
}
