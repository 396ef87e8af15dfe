namespace Engine;

/// <summary>Leads one value from where it is to another.</summary>
public sealed class Tween<T> : Tween
{
    static readonly Blend<T> blend = Blend<T>.Known ?? throw new NotSupportedException($"two values of {typeof(T).Name} can't be mixed");

    readonly Func<T> get;
    readonly Action<T> set;
    readonly T zero = default!;
    T from = default!, to;
    float seconds, shown;
    bool fromGiven, relative, snapped;

    internal Tween(Func<T> get, Action<T> set, T to, float seconds, object? target)
    {
        this.get = get;
        this.set = set;
        this.to = to;
        this.seconds = seconds;
        Target = target;
    }

    public override float Duration => seconds;

    /// <summary>Starts there, and goes there at once, before it plays.</summary>
    public Tween<T> From(T start)
    {
        (from, fromGiven) = (start, true);
        set(start);
        return this;
    }

    /// <summary>Turns it round: the value jumps to the goal at once and will come back from there.</summary>
    public Tween<T> Backwards()
    {
        var goal = relative ? blend.Add(get(), to) : to;
        (to, relative) = (get(), false);
        return From(goal);
    }

    /// <summary>The goal is counted from the start. Several such tweens of one value add up.</summary>
    public Tween<T> Relative()
    {
        relative = true;
        return this;
    }

    /// <summary>Only whole units are shown.</summary>
    public Tween<T> Snapped()
    {
        snapped = true;
        return this;
    }

    /// <summary>Takes as long as the way from the present value needs at so many units a second.</summary>
    public Tween<T> AtSpeed(float unitsPerSecond)
    {
        var way = relative ? to : blend.Add(to, blend.Mix(zero, fromGiven ? from : get(), -1));
        seconds = blend.Size(way) / unitsPerSecond;
        return this;
    }

    protected override float Shaped(float part) => (Shape ?? Ease.Unset.Shape())(part);

    protected override void Begin()
    {
        if (!fromGiven) from = get();
    }

    protected override void Show(int round, bool back, float part)
    {
        T value = relative ? blend.Add(get(), blend.Mix(zero, to, part - shown)) : part == 1 ? to : blend.Mix(from, to, part);
        shown = part;
        set(snapped ? blend.Round(value) : value);
    }
}
