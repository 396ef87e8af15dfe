/*
 * Gives outlines as functions from an angle to a point round the middle, for Plate to sample over
 * a full turn. They run counterclockwise, because Plate takes the outward side from that
 * direction, and have to accept angles just below 0.
 */
using System.Numerics;

namespace Lunvik.House.Furniture.Household;

static partial class Forms
{
    public static Func<float, Vector2> Oval(float rx, float ry) => a => new(rx * MathF.Cos(a), ry * MathF.Sin(a));

    /// <summary>
    /// n has to be whole for the outline to close; the radius goes from r * (1 - deep) in the
    /// notches to r on the lobes.
    /// </summary>
    public static Func<float, Vector2> Scallop(float r, int n, float deep = .1f) => a => new Vector2(MathF.Cos(a),
        MathF.Sin(a)) * r * (1 - deep + deep * MathF.Pow(MathF.Abs(MathF.Sin(a * n / 2)), .7f));

    public static Func<float, Vector2> Heart(float r) => a =>
    {
        var (s, c) = MathF.SinCos(a);
        return new Vector2(-16 * s * s * s, 13 * c - 5 * MathF.Cos(2 * a) - 2 * MathF.Cos(3 * a) - MathF.Cos(4 * a)) * r / 16;
    };

    public static Func<float, Vector2> Pointed(float r, float inner = .55f) => a =>
    {
        // f is the angle to the nearest tip, 0 to 36 degrees; 20 * w keeps the remainder positive.
        float w = MathF.PI / 5, f = MathF.Abs((a - MathF.PI / 2 + 20 * w + w) % (2 * w) - w);
        // Rounds the tips: with inner .55 they reach about .88 r.
        f = MathF.Sqrt(f * f + .008f) - .01f;
        var (si, co) = MathF.SinCos(w);
        return new Vector2(MathF.Cos(a), MathF.Sin(a)) * r * inner * si / (inner * si * MathF.Cos(f) + (1 - inner * co) * MathF.Sin(f));
    };

    /// <summary>A door with a round top: its foot is half its height below the middle.</summary>
    public static Func<float, Vector2> Arch(float w, float h) => a =>
    {
        var (s, c) = MathF.SinCos(a);
        float up = MathF.Min(h * .5f, w * .5f), wall = h / 2 - up; // the curve begins at "wall"
        float side = w / 2 / MathF.Max(1e-4f, MathF.Abs(c));
        if (s < 0)
            return new Vector2(c, s) * MathF.Min(side, h / 2 / -s);
        if (side * s <= wall)
            return new Vector2(c, s) * side;
        // Solves where the ray meets the upper half of an ellipse centred at wall.
        float A = c * c / (w * w / 4) + s * s / (up * up), B = -2 * s * wall / (up * up), C = wall * wall / (up * up) - 1;
        return new Vector2(c, s) * ((-B + MathF.Sqrt(MathF.Max(0, B * B - 4 * A * C))) / (2 * A));
    };
}
