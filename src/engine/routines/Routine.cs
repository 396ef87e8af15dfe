using System.Collections;

namespace Engine;

/// <summary>Work that goes on over many frames. It can be waited for and stopped.</summary>
public sealed class Routine
{
    readonly Routines all;
    readonly Stack<IEnumerator> nested = new();
    List<Routine>? waiters;
    IWait? wait;
    bool stepping;

    internal Routine(Routines all, Component? owner, IEnumerator steps)
    {
        (this.all, Owner) = (all, owner);
        nested.Push(steps);
    }

    internal Component? Owner { get; }

    /// <summary>The first frame whose routine pass may step it.</summary>
    internal int Due { get; set; }

    public bool IsRunning { get; private set; } = true;

    /// <summary>What ended it early.</summary>
    public Exception? Error { get; private set; }

    /// <summary>Ends it and everything nested in it. One that stops itself finishes its step.</summary>
    public void Stop()
    {
        if (!IsRunning) return;
        End();
        // They go on with the next pass: the stopping call must not run other people's code.
        foreach (var waiter in Waiters()) all.Resume(waiter);
    }

    void End()
    {
        IsRunning = false;
        Owner?.Routines?.Remove(this);
        if (stepping) return;
        while (nested.TryPop(out var steps)) Close(steps);
    }

    void Close(IEnumerator steps)
    {
        if (steps is IDisposable open) Guard.Call(open.Dispose, Owner);
    }

    List<Routine> Waiters()
    {
        var waiting = waiters ?? [];
        waiters = null;
        return waiting;
    }

    internal void Step()
    {
        if (!IsRunning || stepping) return;
        if (wait is { IsOver: false }) { all.NextFrame(this); return; }
        wait = null;
        stepping = true;
        try { while (IsRunning && Advance()) { } }
        catch (Exception e)
        {
            Log.Error("An error in a routine", Owner, e);
            Error = e;
            stepping = false;
            Stop();
        }
        stepping = false;
        if (!IsRunning) End();
    }

    /// <summary>One move of the innermost steps. False when it has to wait or is over.</summary>
    bool Advance()
    {
        var steps = nested.Peek();
        if (!steps.MoveNext())
        {
            Close(nested.Pop());
            if (nested.Count > 0) return true;
            Finish();
            return false;
        }
        if (!IsRunning) return false;
        switch (steps.Current)
        {
            case IEnumerator inner:
                nested.Push(inner);
                return true;
            case Routine { IsRunning: false }:
                return true;
            case Routine other:
                (other.waiters ??= []).Add(this);
                return false;
            case var end when end == Wait.EndOfFrame:
                all.EndOfFrame(this);
                return false;
            case var other:
                wait = other as IWait;
                all.NextFrame(this);
                return false;
        }
    }

    void Finish()
    {
        stepping = false;
        End();
        foreach (var waiter in Waiters()) waiter.Step();
    }
}
