namespace Engine;

/// <summary>A point of a drawn curve. Without slopes of its own the curve runs smoothly through it.</summary>
public sealed record CurveKey(float Time, float Value, float? SlopeBefore = null, float? SlopeAfter = null);

/// <summary>A drawn curve: values at times, in order. Before the first and after the last it stays level.</summary>
public sealed class Curve
{
    public required IReadOnlyList<CurveKey> Keys { get; init; }

    public float At(float time)
    {
        if (Keys.Count == 0) return 0;
        int after = 0;
        while (after < Keys.Count && Keys[after].Time <= time) after++;
        if (after == 0) return Keys[0].Value;
        if (after == Keys.Count) return Keys[^1].Value;
        var (a, b) = (Keys[after - 1], Keys[after]);
        float span = b.Time - a.Time, t = (time - a.Time) / span;
        float leave = (a.SlopeAfter ?? Slope(after - 1)) * span, arrive = (b.SlopeBefore ?? Slope(after)) * span;
        float rise = b.Value - a.Value;
        return a.Value + t * (leave + t * (3 * rise - 2 * leave - arrive + t * (leave + arrive - 2 * rise)));
    }

    float Slope(int key)
    {
        var (before, at, after) = (Keys[Math.Max(key - 1, 0)], Keys[key], Keys[Math.Min(key + 1, Keys.Count - 1)]);
        // Level at a top or bottom: the curve never runs beyond what was drawn.
        if ((at.Value - before.Value) * (after.Value - at.Value) < 0) return 0;
        return (after.Value - before.Value) / (after.Time - before.Time);
    }
}
