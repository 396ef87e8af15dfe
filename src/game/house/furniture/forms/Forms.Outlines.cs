using System.Numerics;

namespace Lunvik.House.Furniture;

/// <summary>Outlines to cut out, from their middle.</summary>
static partial class Forms
{
    /// <summary>Rounds off the corners of an outline.</summary>
    public static Vector2[] Soft(int times, params (float x, float y)[] corners)
    {
        var e = corners.Select(c => new Vector2(c.x, c.y)).ToArray();
        for (; times > 0; times--)
            e = e.SelectMany((a, i) =>
            {
                var b = e[(i + 1) % e.Length];
                return new[] { a * .75f + b * .25f, a * .25f + b * .75f };
            }).ToArray();
        return e;
    }

    /// <summary>Adds the left half to the right half of an outline, which is written from below.</summary>
    public static (float x, float y)[] Both(params (float x, float y)[] right) => [.. right, .. right.Reverse().Where(p => p.x > 0).Select(p => (-p.x, p.y))];

    /// <summary>An outline round a middle: the function says where it runs at each angle.</summary>
    public static Vector2[] Round(Func<float, Vector2> at, int points = 40) => [.. Enumerable.Range(0, points).Select(i => at(i * MathF.Tau / points))];

    public static Vector2[] Oval(float rx, float ry) => Round(a => new(rx * MathF.Cos(a), ry * MathF.Sin(a)), MathF.Max(rx, ry) < .12f ? 16 : 28);

    public static Vector2[] Scallop(float r, int lobes, float deep) =>
        Round(a => new Vector2(MathF.Cos(a), MathF.Sin(a)) * r * (1 - deep + deep * MathF.Pow(MathF.Abs(MathF.Sin(a * lobes / 2)), .7f)), lobes * 6);

    public static Vector2[] Heart(float r, int points = 40) => Heart(2 * r, 2 * r, points);

    public static Vector2[] Heart(float w, float h, int points = 40) => Round(a =>
    {
        var (s, c) = MathF.SinCos(a);
        return new(-s * s * s * w / 2, (13 * c - 5 * MathF.Cos(2 * a) - 2 * MathF.Cos(3 * a) - MathF.Cos(4 * a)) * h / 32);
    }, points);

    /// <summary>A door with a round top: its foot is half its height below the middle.</summary>
    public static Vector2[] Arch(float w, float h)
    {
        const int Bends = 12;
        float up = MathF.Min(h * .5f, w * .5f), wall = h / 2 - up;
        return [new(-w / 2, -h / 2), new(w / 2, -h / 2), .. Enumerable.Range(0, Bends + 1).Select(i =>
        {
            var (s, c) = MathF.SinCos(i * MathF.PI / Bends);
            return new Vector2(c * w / 2, wall + s * up);
        })];
    }

    public static Vector2[] Star(int points, float r, float inner) => Soft(r < .15f ? 1 : 2, Enumerable.Range(0, points * 2).Select(i =>
    {
        var (s, c) = MathF.SinCos(i * MathF.PI / points);
        float k = i % 2 == 0 ? r * 1.12f : inner;
        return (s * k, c * k);
    }).ToArray());

    /// <summary>An open shell: the hinge at 0, its lobes a rib apart on the rim.</summary>
    public static Vector2[] Shell(float r) => Enumerable.Range(0, Lobes * 5 + 1).Select(i =>
    {
        var (s, c) = MathF.SinCos((i / 5f - Lobes / 2f) * Rib);
        return new Vector2(s, c) * r * (.93f + .07f * MathF.Abs(MathF.Sin(i * MathF.PI / 5)));
    }).Concat([new(r * .17f, -.02f * r), new(-r * .17f, -.02f * r)]).ToArray();

    public const float Rib = .27f;
    const int Lobes = 9;

    static float Way(Vector2[] e) => MathF.Sign(e.Select((a, i) =>
    {
        var b = e[(i + 1) % e.Length];
        return a.X * b.Y - a.Y * b.X;
    }).Sum());
}
