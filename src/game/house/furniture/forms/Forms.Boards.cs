/*
 * Makes flat boards, cushions and pillows as nets: a callback gives the point and the normal for
 * column i and row j, and Net adds the surface to the Solid. Board does the work for cut-out
 * shapes and Plate only picks its rounding; Cushion and Pad have formulas of their own. The
 * columns run round the shape and must meet again at the end, except in Pad, whose two sheets meet
 * along their rims.
 */
using System.Numerics;

namespace Lunvik.House.Furniture;

/// <summary>What is cut out or stuffed.</summary>
static partial class Forms
{
    /// <summary>A board cut out along an edge, its face to +z; puff makes it a pillow.</summary>
    public static void Board(this Solid s, float x, float y, float z, float thick, float round, uint colour, Vector2[] edge, float puff = 0)
    {
        int n = edge.Length;
        // Both faces are fans to this mean of the points, so the whole edge must be visible from
        // it; a deep hollow in the outline would fold the face over.
        var mid = edge.Aggregate(Vector2.Zero, (a, b) => a + b) / n;
        float area = 0;
        for (int i = 0; i < n; i++)
        {
            var (a, b) = (edge[i], edge[(i + 1) % n]);
            // Twice the signed area. Its sign turns the normals outwards whichever way round the
            // edge is listed.
            area += a.X * b.Y - a.Y * b.X;
        }
        // .29 is about 1 - cos 45°, which puts the middle row of the rounded rim on a quarter
        // circle. With thick = .1 and round = .03, the front rows are at z = .02, .041 and .05.
        float h = thick / 2, r = MathF.Min(round, h), q = r * .29f;
        (float inset, float to, float z, float n)[] rows = [(r, 1, -h, -1), (r, 0, -h, -1), (q, 0, q - h, -.7f), (0, 0, r - h, 0), (0, 0, h - r, 0),
            (q, 0, h - q, .7f), (r, 0, h, 1), (r, .4f, h + puff * .64f, 1), (r, 1, h + puff, 1)];
        // Without puff the face is flat, and the row between rim and middle would add points for
        // nothing.
        if (puff == 0)
            rows = [.. rows[..7], rows[8]];
        s.Net(colour, n, rows.Length - 1, (i, j) =>
        {
            var k = rows[j];
            Vector2 t = edge[(i + 1) % n] - edge[(i + n - 1) % n], o = Vector2.Normalize(new Vector2(t.Y, -t.X)) * MathF.Sign(area),
                p = Vector2.Lerp(edge[i % n] - o * k.inset, mid, k.to);
            // Puff rises as 1 - (1 - to)², hence .64 at to = .4, and this is that curve's slope.
            // The .05 keeps points close to the middle from dividing by almost nothing.
            float slope = puff > 0 && j > 5 ? 2 * puff * (1 - k.to) / MathF.Max(.05f, (edge[i % n] - mid).Length()) : MathF.Sqrt(1 - k.n * k.n);
            return (new(x + p.X, y + p.Y, z + k.z), new(o * slope, k.n));
        });
    }

    /// <summary>A flat shape with soft edges, its face to +z; bulge makes it a cushion.</summary>
    public static void Plate(this Solid s, float x, float y, float z, float thick, uint colour, Vector2[] edge, float bulge = 0) =>
        s.Board(x, y, z, thick, MathF.Min(.025f, thick * .45f), colour, edge, bulge);

    /// <summary>A soft block, rounder than a box; round 1 is a ball, .3 nearly a box.</summary>
    public static void Cushion(this Solid s, float x, float y, float z, float w, float h, float d, uint colour, float round = .42f)
    {
        static float Pow(float v, float e) => MathF.Sign(v) * MathF.Pow(MathF.Abs(v), e);
        int n = 24, m = round < .8f || w < .4f ? 10 : 14;
        float up = MathF.Max(.5f, round);
        s.Net(colour, n, m, (i, j) =>
        {
            // Quarter turns are taken from a table because SinCos leaves tiny remainders there,
            // and a small exponent blows them up: 1e-7 to the power .42 is about .001, enough to
            // open the seam.
            var (sa, ca) = i % (n / 4) == 0 ? new[] { (0f, 1f), (1f, 0f), (0f, -1f), (-1f, 0f) }[i / (n / 4) % 4] : MathF.SinCos(i * MathF.Tau / n);
            var (sb, cb) = MathF.SinCos(j * MathF.PI / m);
            // At the lowest row the sine may come out just below zero, and the signed Pow would
            // then mirror the ring.
            sb = MathF.Max(sb, 1e-5f);
            var p = new Vector3(Pow(sb, up) * Pow(ca, round) * w / 2, Pow(cb, up) * h / 2, Pow(sb, up) * Pow(sa, round) * d / 2);
            return (new Vector3(x, y, z) + p, new Vector3(Pow(sb, 2 - up) * Pow(ca, 2 - round) / w, Pow(cb, 2 - up) / h, Pow(sb, 2 - up) * Pow(sa, 2 - round) / d));
        });
    }

    /// <summary>A pillow with fewer points than Solid's.</summary>
    public static void Pad(this Solid s, float w, float h, float thick, uint colour)
    {
        foreach (int side in (int[])[-1, 1])
            s.Net(colour, 10, 10, (i, j) =>
        {
            // The sine crowds points towards the rim, where k falls to 0 and the front and back
            // sheets join.
            float a = MathF.Sin((i / 10f - .5f) * MathF.PI), b = MathF.Sin((j / 10f - .5f) * MathF.PI), p = 1 - a * a, q = 1 - b * b,
                k = MathF.Pow(MathF.Max(0, p * q), .42f) * thick;
            // Raised only after k is known, so the rim stays closed while the normals avoid
            // dividing by 0. The .84 below is twice the exponent .42 and has to change with it.
            p = MathF.Max(p, .04f);
            q = MathF.Max(q, .04f);
            return (new(a * w / 2 * (1 - .1f * q), b * h / 2 * (1 - .1f * p), side * k / 2), new(.84f * k * a / p / w, .84f * k * b / q / h, side));
        });
    }
}
