/*
 * Computes closed outlines in the plane as point arrays, the kind Board cuts its shapes from.
 * Heart and Star lay out corners and let Soft round them, while Fan samples its curve directly.
 * The last point joins the first implicitly, so an outline must not repeat its start.
 */
using System.Numerics;

namespace Lunvik.House.Furniture.Living;

static partial class Forms
{
    /// <summary>Rounds off the corners of an outline.</summary>
    public static Vector2[] Soft(int times, params (float x, float y)[] corners)
    {
        var e = corners.Select(c => new Vector2(c.x, c.y)).ToArray();
        // Each pass cuts every corner at a quarter of its two edges and doubles the points: 4
        // corners become 16 after two passes. ToArray finishes a pass while e still holds the old
        // points, which the lambda reads.
        for (; times > 0; times--)
            e = e.SelectMany((a, i) =>
            {
                var b = e[(i + 1) % e.Length];
                return new[] { a * .75f + b * .25f, a * .25f + b * .75f }
                ;
            }).ToArray();
        return e;
    }

    /// <summary>The right half of an outline, from below, gets its left half.</summary>
    public static (float x, float y)[] Both(params (float x, float y)[] right) => [.. right, .. right.Reverse().Where(p => p.x > 0).Select(p => (-p.x, p.y))];

    /// <summary>
    /// Small hearts get one pass, 20 points instead of 40.
    /// </summary>
    public static Vector2[] Heart(float w, float h) => Soft(w < .3f ? 1 : 2, new[] { (0, -.58f), (.42f, -.1f), (.57f, .22f), (.42f, .52f),
        (.14f, .5f), (0, .26f), (-.14f, .5f), (-.42f, .52f), (-.57f, .22f), (-.42f, -.1f) }.Select(p => (p.Item1 * w, p.Item2 * h)).ToArray());

    public static Vector2[] Star(int points, float r, float inner) => Soft(r < .15f ? 1 : 2, Enumerable.Range(0, points * 2).Select(i =>
    {
        var (s, c) = MathF.SinCos(i * MathF.PI / points);
        // Tips start 12 percent too long, since Soft shortens them.
        float k = i % 2 == 0 ? r * 1.12f : inner;
        return (s * k, c * k);
    }).ToArray());

    /// <summary>An open shell: the hinge at 0, lobes a rib apart on the rim.</summary>
    public static Vector2[] Fan(float r, int lobes) => Enumerable.Range(0, lobes * 5 + 1).Select(i =>
    {
        // The angle is centred on +y. Every fifth point is a notch at .93 r; seven lobes give 36
        // rim points and span 1.89 radians.
        var (s, c) = MathF.SinCos((i / 5f - lobes / 2f) * Rib);
        return new Vector2(s, c) * r * (.93f + .07f * MathF.Abs(MathF.Sin(i * MathF.PI / 5)));
    }).Concat([new(r * .17f, -.02f * r), new(-r * .17f, -.02f * r)]).ToArray();

    /// <summary>
    /// Radians per lobe; beyond 23 lobes a Fan would overlap itself.
    /// </summary>
    public const float Rib = .27f;

    /// <summary>
    /// Sign of the shoelace sum: 1 for counterclockwise, -1 for clockwise, 0 for no area.
    /// </summary>
    static float Way(Vector2[] e) => MathF.Sign(e.Select((a, i) =>
    {
        var b = e[(i + 1) % e.Length];
        return a.X * b.Y - a.Y * b.X;
    }).Sum());
}
