using System.Numerics;

namespace Engine;

/// <summary>A way through points, measured so that equal parts of it are equally long.</summary>
public sealed class MotionPath
{
    const int SamplesPerSegment = 10;

    readonly Vector3[] points;
    readonly bool curved;
    // How long the way is up to each sample.
    readonly float[] lengths;

    public MotionPath(ReadOnlySpan<Vector3> points, bool curved)
    {
        if (points.IsEmpty) throw new ArgumentException("a path needs a point", nameof(points));
        (this.points, this.curved) = (points.ToArray(), curved);
        lengths = new float[(points.Length - 1) * SamplesPerSegment + 1];
        for (int i = 1; i < lengths.Length; i++)
            lengths[i] = lengths[i - 1] + Vector3.Distance(Sample(i - 1), Sample(i));
    }

    public float Length => lengths[^1];

    /// <summary>The point after a part of the way, from 0 to 1.</summary>
    public Vector3 At(float part)
    {
        if (part <= 0 || Length == 0) return points[0];
        if (part >= 1) return points[^1];
        float way = part * Length;
        int after = Array.BinarySearch(lengths, way);
        if (after < 0) after = ~after;
        float step = lengths[after] - lengths[after - 1];
        return Sample(after - (step > 0 ? (lengths[after] - way) / step : 0));
    }

    Vector3 Sample(float sample)
    {
        float at = sample / SamplesPerSegment;
        int from = Math.Min((int)at, points.Length - 1);
        float t = at - from;
        var (a, b) = (points[from], points[Math.Min(from + 1, points.Length - 1)]);
        if (!curved) return Vector3.Lerp(a, b, t);
        // Beyond the ends the way goes straight on.
        var before = from > 0 ? points[from - 1] : 2 * a - b;
        var beyond = from + 2 < points.Length ? points[from + 2] : 2 * b - a;
        return a + t / 2 * (b - before + t * (2 * before - 5 * a + 4 * b - beyond + t * (3 * (a - b) + beyond - before)));
    }
}
