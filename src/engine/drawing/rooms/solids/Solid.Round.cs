using System.Numerics;

namespace Engine;

public sealed partial class Solid
{
    /// <summary>Turns a profile of radii and heights about the upright axis: pots, lamps, legs, cups.</summary>
    public void Lathe(float x, float y, float z, uint colour, params (float Radius, float Height)[] profile)
    {
        const int Around = 40;
        for (int k = 0; k + 1 < profile.Length; k++)
        {
            var own = Slope(profile, k);
            Vector2 below = k > 0 ? Soft(own, Slope(profile, k - 1)) : own, above = k + 2 < profile.Length ? Soft(own, Slope(profile, k + 1)) : own;
            var points = new SolidPoint[Around + 1, 2];
            for (int i = 0; i <= Around; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / Around);
                for (int j = 0; j < 2; j++)
                {
                    var (radius, height) = profile[k + j];
                    var normal = j == 0 ? below : above;
                    points[i, j] = new(new(x + radius * cos, y + height, z + radius * sin), new(normal.X * cos, normal.Y, normal.X * sin), Rgb(colour));
                }
            }
            Add(points);
        }
    }

    static Vector2 Slope((float Radius, float Height)[] profile, int k)
    {
        var way = new Vector2(profile[k + 1].Radius - profile[k].Radius, profile[k + 1].Height - profile[k].Height);
        return way.Length() < 1e-6f ? Vector2.UnitY : Vector2.Normalize(new(way.Y, -way.X));
    }

    /// <summary>A gentle bend is smooth, a sharp one stays an edge.</summary>
    static Vector2 Soft(Vector2 own, Vector2 other) => Vector2.Dot(own, other) > .5f ? Vector2.Normalize(own + other) : own;

    public void Ball(float x, float y, float z, float width, float height, float depth, uint colour)
    {
        var size = new Vector3(width, height, depth);
        // Nobody sees the corners of a flower.
        var (around, down) = MathF.Max(width, MathF.Max(height, depth)) <= .08f ? (14, 9) : (28, 18);
        var points = new SolidPoint[around + 1, down + 1];
        for (int i = 0; i <= around; i++)
            for (int j = 0; j <= down; j++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / around);
                var (outward, up) = MathF.SinCos(j * MathF.PI / down);
                var way = new Vector3(outward * cos, up, outward * sin);
                points[i, j] = new(new Vector3(x, y, z) + way * size, Vector3.Normalize(way / size), Rgb(colour));
            }
        Add(points);
    }

    /// <summary>A flat disc with a pattern: rugs, plates, clocks.</summary>
    public void Disc(float x, float y, float z, float radius, string pattern)
    {
        const int Around = 64;
        var points = new SolidPoint[Around + 1, 2];
        for (int i = 0; i <= Around; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Around);
            points[i, 0] = new(new(x, y, z), Vector3.UnitY, Vector3.One, new(.5f));
            points[i, 1] = new(new(x + radius * cos, y, z + radius * sin), Vector3.UnitY, Vector3.One, new(.5f + .498f * cos, .5f + .498f * sin));
        }
        Add(points, pattern);
    }
}
