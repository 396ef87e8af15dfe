/*
 * Gives generic motion code the arithmetic of the types it can mix. Known searches the table in
 * Blends for the row whose type argument fits and keeps it, or null when there is none, so whoever
 * uses it needs a way to go on without mixing, as ClipTrack does.
 */
using System.Numerics;

namespace Engine;

/// <summary>How values of a type are mixed, added, measured and rounded.</summary>
sealed record Blend<T>(Func<T, T, float, T> Mix, Func<T, T, T> Add, Func<T, float> Size, Func<T, T> Round)
{
    /// <summary>None for what can't be mixed.</summary>
    public static Blend<T>? Known { get; } = Blends.All.OfType<Blend<T>>().FirstOrDefault();
}

static class Blends
{
    /// <summary>
    /// A row is found by its exact type, so one more row makes another type mixable.
    /// </summary>
    public static readonly object[] All =
    [
        new Blend<float>(float.Lerp, static (a, b) => a + b, MathF.Abs, MathF.Round),
        new Blend<int>(static (a, b, t) => (int)MathF.Round(float.Lerp(a, b, t)), static (a, b) => a + b, static a => Math.Abs(a), static a => a),
        new Blend<Vector2>(Vector2.Lerp, Vector2.Add, static a => a.Length(), Vector2.Round),
        new Blend<Vector3>(Vector3.Lerp, Vector3.Add, static a => a.Length(), Vector3.Round),
        new Blend<Vector4>(Vector4.Lerp, Vector4.Add, static a => a.Length(), Vector4.Round),
        new Blend<Colour>(Colour.Mix, static (a, b) => new(a.R + b.R, a.G + b.G, a.B + b.B, a.A + b.A), static a => new Vector4(a.R, a.G, a.B, a.A).Length(), static a => a),
        new Blend<Quaternion>(Quaternion.Slerp, Quaternion.Concatenate, static a => 2 * MathF.Acos(Math.Clamp(MathF.Abs(a.W), 0, 1)), static a => a),
    ];
}
