using System.Numerics;

namespace Engine;

/// <summary>Where daylight comes from: many places close round the sun, which gives soft shadows, and more all over the sky, which gives dark corners.</summary>
static class SkyDirections
{
    public const int FromSun = 48, FromSky = 80;

    /// <summary>How far the places lie round the sun's middle: a small sun has sharp shadows.</summary>
    const float SunSize = .075f;

    // Steps of the golden angle spread points evenly over a disc.
    const float Golden = 2.39996f;

    public static readonly Vector3 Sun = Vector3.Normalize(new(-.46f, 1.12f, -.66f));

    public static readonly (Vector3 Way, bool IsSun)[] All = [.. Enumerable.Range(0, FromSun).Select(NearSun), .. Enumerable.Range(0, FromSky).Select(InSky)];

    static (Vector3, bool) NearSun(int i)
    {
        float away = MathF.Sqrt((i + .5f) / FromSun) * SunSize;
        var (sin, cos) = MathF.SinCos(i * Golden);
        var right = Vector3.Normalize(Vector3.Cross(Sun, Vector3.UnitX));
        return (Vector3.Normalize(Sun + (right * cos + Vector3.Cross(Sun, right) * sin) * away), true);
    }

    static (Vector3, bool) InSky(int i)
    {
        float height = MathF.Sqrt((i + .5f) / FromSky) * .97f + .02f, away = MathF.Sqrt(1 - height * height);
        var (sin, cos) = MathF.SinCos(i * Golden);
        return (new(away * cos, height, away * sin), false);
    }
}
