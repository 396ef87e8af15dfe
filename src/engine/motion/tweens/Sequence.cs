/*
 * Plays tweens and calls, kept sorted by their start, by moving one position along a shared line
 * of time. The Insert methods build the list and stretch the end. While it plays, Seek of the base
 * class calls Show, which finishes the rounds that were passed through Turn and then has Pass move
 * the position, forward or back, over the parts it touches. Tweens put in are stepped by the
 * sequence alone.
 */
namespace Engine;

/// <summary>Tweens, pauses and calls on one line of time. It can be shaped, repeated and put into another one as a whole.</summary>
public sealed class Sequence : Tween
{
    sealed class Part(float at, Tween? tween, Action? call)
    {
        public float At = at;
        public readonly Tween? Tween = tween;
        public readonly Action? Call = call;
        public bool Called;
        public float End => At + (Tween?.Length ?? 0);
    }

    readonly List<Part> parts = [];
    float end, lastAt;
    int round;
    // Where the line of time was left; beyond its ends before a round, so that parts on the very edge count.
    double shown = double.NegativeInfinity;

    public override float Duration => end;

    /// <summary>One after the other.</summary>
    public static Sequence Of(params ReadOnlySpan<Tween> tweens)
    {
        var sequence = new Sequence();
        foreach (var tween in tweens) sequence.Append(tween);
        return sequence;
    }

    /// <summary>All at the same time.</summary>
    public static Sequence Together(params ReadOnlySpan<Tween> tweens)
    {
        var sequence = new Sequence();
        foreach (var tween in tweens) sequence.Insert(0, tween);
        return sequence;
    }

    public Sequence Append(Tween tween) => Insert(end, tween);
    public Sequence Append(Action call) => Insert(end, call);
    public Sequence Append(float pause)
    {
        // Leaves lastAt alone, so a Join after a pause still begins with the part before the
        // pause.
        end += pause;
        return this;
    }

    /// <summary>Begins together with the last part that was put in.</summary>
    public Sequence Join(Tween tween) => Insert(lastAt, tween);

    public Sequence Prepend(float pause)
    {
        foreach (var part in parts) part.At += pause;
        (end, lastAt) = (end + pause, lastAt + pause);
        return this;
    }

    public Sequence Insert(float at, Tween tween)
    {
        // Throws for an endless, finished or already joined tween before the list is touched.
        tween.Join(this);
        return Insert(new(at, tween, null));
    }

    public Sequence Insert(float at, Action call) => Insert(new(at, null, call));

    Sequence Insert(Part part)
    {
        // In order of time, and of putting in where that is the same.
        int place = parts.Count;
        while (place > 0 && parts[place - 1].At > part.At) place--;
        parts.Insert(place, part);
        lastAt = part.At;
        end = Math.Max(end, part.End);
        return this;
    }

    /// <summary>
    /// An ease that swings past 0 or 1 would push the position off the line, so it is held in
    /// range.
    /// </summary>
    protected override float Shaped(float part) => Shape is null ? part : Math.Clamp(Shape(part), 0, 1);

    protected override void Begin() { }

    protected override void Show(int wanted, bool back, float part)
    {
        while (round < wanted) Turn();
        Pass((double)part * end);
    }

    void Turn()
    {
        bool back = BackAndForth && round % 2 == 1;
        // Runs the round to its edge first, so that a long frame that skips the rest still makes
        // its calls.
        Pass(back ? 0 : end);
        round++;
        foreach (var part in parts) part.Called = false;
        if (BackAndForth) shown = shown > 0 ? double.PositiveInfinity : double.NegativeInfinity;
        else Restart();
    }

    protected override void ToStart()
    {
        round = 0;
        foreach (var part in parts) part.Called = false;
        Restart();
    }

    void Restart()
    {
        // Last to first, so that where two tweens move the same value, the start of the earlier
        // one is what remains.
        for (int i = parts.Count - 1; i >= 0; i--)
            if (parts[i].Tween is { IsDead: false } tween) tween.Rewind();
        shown = double.NegativeInfinity;
    }

    void Pass(double to)
    {
        double from = shown;
        shown = to;
        if (to >= from)
        {
            for (int i = 0; i < parts.Count && parts[i].At <= to + Tolerance; i++) Onward(parts[i], to);
        }
        else
        {
            // Starts are sorted but ends are not: a long early part may still be touched, so the
            // loop can't stop early.
            for (int i = parts.Count - 1; i >= 0; i--)
                if (parts[i].At < from && parts[i].End + Tolerance >= to) Back(parts[i], to);
        }
    }

    static void Onward(Part part, double to)
    {
        if (part.Tween is null) Call(part);
        else if (part.Tween is { IsDead: false, IsComplete: false } tween && tween.Seek(Math.Max(to - part.At, 0)) && !tween.IsDead) tween.Complete();
    }

    static void Back(Part part, double to)
    {
        if (part.Tween is null) Call(part);
        else if (part.Tween is { IsDead: false } tween)
        {
            tween.Reopen();
            tween.Seek(Math.Max(to - part.At, 0));
        }
    }

    static void Call(Part part)
    {
        // Each pass forward meets the parts behind it again; the flag keeps a call to one run a
        // round.
        if (part.Called) return;
        part.Called = true;
        Guard.Call(part.Call!);
    }

    internal override void KillFor(object target, bool complete)
    {
        base.KillFor(target, complete);
        // Parts can have other targets than the sequence, so each one is asked too.
        foreach (var part in parts) part.Tween?.KillFor(target, complete);
    }
}
