/*
 * Turns mathematically described shapes into point grids for a Solid. Each shape gives Net a
 * function from row and column to a place and a normal; Net samples it, adds colour and an
 * optional pattern coordinate, and passes the grid to Solid.Add. Normals are handed on as
 * computed, often not of unit length. Closed shapes repeat their first row at the end, so the seam
 * has to land on the same points.
 */
using System.Numerics;

namespace Lunvik.House.Furniture.Living;

/// <summary>The basic forms of what stands in living room and bedroom.</summary>
static partial class Forms
{
    /// <summary>A surface by its points and directions.</summary>
    static void Net(this Solid s, uint colour, int rows, int columns, Func<int, int, (Vector3 Place, Vector3 Normal)> at, string? pattern = null, Func<Vector3, Vector2>? on = null)
    {
        // rows and columns count cells, so there is one more point each way: 24 by 10 cells take
        // 25 by 11 points.
        var points = new SolidPoint[rows + 1, columns + 1];
        for (int i = 0; i <= rows; i++)
            for (int j = 0; j <= columns; j++)
            {
                var (place, normal) = at(i, j);
                points[i, j] = new(place, normal, Solid.Rgb(colour), on?.Invoke(place) ?? default);
            }
        s.Add(points, pattern);
    }

    /// <summary>A soft block, rounder than a box; round 1 is a ball, .3 nearly a box.</summary>
    public static void Cushion(this Solid s, float x, float y, float z, float w, float h, float d, uint colour, float round = .42f)
    {
        // Raises the size and keeps the sign, because a negative base with a fractional exponent
        // gives NaN.
        static float Pow(float v, float e) => MathF.Sign(v) * MathF.Pow(MathF.Abs(v), e);
        // n has to stay divisible by 4 for the exact quarter points below.
        int n = 24, m = round < .8f || w < .4f ? 10 : 14;
        float up = MathF.Max(.5f, round);
        s.Net(colour, n, m, (i, j) =>
        {
            // Quarter points use exact values. A cosine that rounds to 4e-8 instead of 0 would
            // grow to about .0008 under the power of .42 and dent the flat sides. Row 24 maps to
            // entry 0 again, which closes the seam.
            var (sa, ca) = i % (n / 4) == 0 ? new[] { (0f, 1f), (1f, 0f), (0f, -1f), (-1f, 0f) }[i / (n / 4) % 4] : MathF.SinCos(i * MathF.Tau / n);
            var (sb, cb) = MathF.SinCos(j * MathF.PI / m);
            // Keeps the sine positive at the poles, where rounding can push it below zero.
            sb = MathF.Max(sb, 1e-5f);
            var p = new Vector3(Pow(sb, up) * Pow(ca, round) * w / 2, Pow(cb, up) * h / 2, Pow(sb, up) * Pow(sa, round) * d / 2);
            // The exponents 2 - round and 2 - up belong to the normal of this rounded form; at
            // round 1 they are 1 as well, the case of an ellipsoid.
            return (new Vector3(x, y, z) + p, new Vector3(Pow(sb, 2 - up) * Pow(ca, 2 - round) / w, Pow(cb, 2 - up) / h, Pow(sb, 2 - up) * Pow(sa, 2 - round) / d));
        });
    }

    /// <summary>A bent rod with round ends through points of any thickness; deep stretches it across its bend.</summary>
    public static void Rod(this Solid s, uint colour, float deep, params (float x, float y, float z, float r)[] way)
    {
        // Four rows per span and a quarter ring of rows for each cap: three thin points give 8
        // body rows and 2 per cap. At least two points are needed, since with one the clamp in On
        // gets a maximum below its minimum and throws.
        int last = way.Length - 1, body = last * 4, around = way.Max(w => w.r) < .07f ? 8 : 12, cap = around / 4;
        Vector4 K(int i)
        {
            var k = way[Math.Clamp(i, 0, last)];
            return new(k.x, k.y, k.z, k.r);
        }
        // A Catmull-Rom curve through the points, with the radius as fourth coordinate, so
        // thickness blends like position. K repeats the end points as the missing neighbours.
        Vector4 On(float t)
        {
            int i = Math.Clamp((int)t, 0, last - 1);
            float f = t - i;
            Vector4 a = K(i - 1), b = K(i), c = K(i + 1), d = K(i + 2);
            return .5f * (2 * b + (c - a) * f + (2 * a - 5 * b + 4 * c - d) * f * f + (3 * b - a - 3 * c + d) * f * f * f);
        }
        static Vector3 P(Vector4 v) => new(v.X, v.Y, v.Z);
        // The direction across the bend, taken from the corner with the largest cross product.
        // Using one for the whole rod keeps the rings from twisting against each other.
        var side = Vector3.Zero;
        for (int i = 1; i < last; i++)
        {
            var c = Vector3.Cross(P(K(i)) - P(K(i - 1)), P(K(i + 1)) - P(K(i)));
            if (c.LengthSquared() > side.LengthSquared())
                side = c;
        }
        // A straight rod has no bend, so any direction across it will do; the axis is chosen so as
        // not to run along the rod. First and last point must differ here, or normalising gives
        // NaN.
        if (side.LengthSquared() < 1e-8f)
        {
            var l = P(K(last)) - P(K(0));
            side = Vector3.Cross(l, MathF.Abs(l.Y) > MathF.Max(MathF.Abs(l.X), MathF.Abs(l.Z)) ? Vector3.UnitX : Vector3.UnitY);
        }
        side = Vector3.Normalize(side);
        s.Net(colour, body + 2 * cap, around, (i, j) =>
        {
            // In the caps t rests at an end of the curve while end runs between 0 and 1. With cap
            // 2 and body 8, row 1 has end .5 and row 6 has t = 1.
            float t = Math.Clamp((i - cap) / 4f, 0, last), end = i < cap ? i / (float)cap : i > cap + body ? (body + 2 * cap - i) / (float)cap : 1;
            var q = On(t);
            var step = On(MathF.Min(last, t + .05f)) - On(MathF.Max(0, t - .05f));
            var along = Vector3.Normalize(P(step));
            var up = Vector3.Cross(along, side);
            var (se, ce) = MathF.SinCos(end * MathF.PI / 2);
            var (sa, ca) = MathF.SinCos(j % around * MathF.Tau / around);
            // The floor on r keeps rings open where a radius is 0 or the curve overshoots below
            // it.
            float way = i < cap ? -1 : 1, r = MathF.Max(q.W, .001f);
            // In a cap the ring moves out by ce * r and shrinks by se, which traces a half ball.
            // On the body the normal leans by the change of radius instead, and dividing by deep
            // corrects it for the stretch.
            return (P(q) + along * (way * ce * r) + (up * ca + side * (sa * deep)) * (r * se),
                (up * ca + side * (sa / deep)) * MathF.Max(se, 1e-4f) + along * (end < 1 ? way * ce : -step.W / P(step).Length()));
        });
    }

    /// <summary>A board cut out along an edge, its face to +z; puff makes it a pillow.</summary>
    public static void Board(this Solid s, float x, float y, float z, float thick, float round, uint colour, Vector2[] edge, float puff = 0)
    {
        int n = edge.Length;
        // Both faces close towards this average point, so the outline should be such that straight
        // lines from it reach every edge point.
        var mid = edge.Aggregate(Vector2.Zero, (a, b) => a + b) / n;
        // Twice the signed area. Its sign turns the edge normals outwards whichever way the points
        // run.
        float area = 0;
        for (int i = 0; i < n; i++)
        {
            var (a, b) = (edge[i], edge[(i + 1) % n]);
            area += a.X * b.Y - a.Y * b.X;
        }
        // Rounding stops at half the thickness. q is the inset halfway round the quarter circle,
        // as 1 - cos 45° is about .29. The rows run from the back's middle over the rim to the
        // front's middle.
        float h = thick / 2, r = MathF.Min(round, h), q = r * .29f;
        (float inset, float to, float z, float n)[] rows = [(r, 1, -h, -1), (r, 0, -h, -1), (q, 0, q - h, -.7f), (0, 0, r - h, 0), (0, 0, h - r, 0),
            (q, 0, h - q, .7f), (r, 0, h, 1), (r, .4f, h + puff * .64f, 1), (r, 1, h + puff, 1)];
        // A flat front needs no ring between rim and middle, so that row is dropped.
        if (puff == 0)
            rows = [.. rows[..7], rows[8]];
        s.Net(colour, n, rows.Length - 1, (i, j) =>
        {
            var k = rows[j];
            // The tangent comes from both neighbours, which must not coincide.
            Vector2 t = edge[(i + 1) % n] - edge[(i + n - 1) % n], o = Vector2.Normalize(new Vector2(t.Y, -t.X)) * MathF.Sign(area),
                p = Vector2.Lerp(edge[i % n] - o * k.inset, mid, k.to);
            // A puffed face is a parabola, h + puff * (1 - (1 - to)²), which gives the .64 at to =
            // .4; this is its slope. Other rows complete k.n to unit length.
            float slope = puff > 0 && j > 5 ? 2 * puff * (1 - k.to) / MathF.Max(.05f, (edge[i % n] - mid).Length()) : MathF.Sqrt(1 - k.n * k.n);
            return (new(x + p.X, y + p.Y, z + k.z), new(o * slope, k.n));
        });
    }

    /// <summary>A pillow with fewer points than Solid's.</summary>
    public static void Pad(this Solid s, float w, float h, float thick, uint colour)
    {
        // Two halves that meet at the rim, where k is 0. The sine spacing puts more points near
        // the edges, where the curve is steepest.
        foreach (int side in (int[])[-1, 1])
            s.Net(colour, 10, 10, (i, j) =>
        {
            float a = MathF.Sin((i / 10f - .5f) * MathF.PI), b = MathF.Sin((j / 10f - .5f) * MathF.PI), p = 1 - a * a, q = 1 - b * b,
                k = MathF.Pow(MathF.Max(0, p * q), .42f) * thick;
            // The floors come after k, so the rim still closes exactly while the normals below
            // avoid dividing by 0.
            p = MathF.Max(p, .04f);
            q = MathF.Max(q, .04f);
            return (new(a * w / 2 * (1 - .1f * q), b * h / 2 * (1 - .1f * p), side * k / 2), new(.84f * k * a / p / w, .84f * k * b / q / h, side));
        });
    }

    /// <summary>A ball for small and middle sizes.</summary>
    public static void Egg(this Solid s, float x, float y, float z, float rx, float ry, float rz, uint colour)
    {
        // Detail follows rx and ry only; a ball that is large just in rz stays coarse.
        int n = MathF.Max(rx, ry) < .06f ? 10 : 16, m = n / 2;
        s.Net(colour, n, m, (i, j) =>
        {
            var (si, c) = MathF.SinCos(i % n * MathF.Tau / n);
            var (t, u) = MathF.SinCos(j * MathF.PI / m);
            t = MathF.Max(t, 1e-4f);
            return (new(x + t * c * rx, y + u * ry, z + t * si * rz), new(t * c / rx, u / ry, t * si / rz));
        });
    }

    /// <summary>Turned, but flat from front to back.</summary>
    public static void Oval(this Solid s, float x, float y, float z, float deep, uint colour, params (float r, float h)[] profile) => s.Net(colour, 28, profile.Length - 1, (i, j) =>
    {
        var (si, c) = MathF.SinCos(i % 28 * MathF.Tau / 28);
        // The normal stands across the line between the neighbouring profile points, clamped at
        // the ends. It points outwards when an outer profile is listed from below.
        var (a, b) = (profile[Math.Max(0, j - 1)], profile[Math.Min(profile.Length - 1, j + 1)]);
        var p = profile[j];
        return (new(x + si * p.r, y + p.h, z + c * p.r * deep), new(si * (b.h - a.h), a.r - b.r, c / deep * (b.h - a.h)));
    });

    /// <summary>
    /// Draws the front, top and both sides, leaving back and bottom open. The first corner must
    /// hold the smaller coordinates, or the fixed normals point inwards.
    /// </summary>
    static void Block(this Solid s, float x0, float y0, float z0, float x1, float y1, float z1, uint colour)
    {
        void Side(Vector3 o, Vector3 u, Vector3 v, Vector3 n) => s.Net(colour, 1, 1, (i, j) => (o + u * i + v * j, n));
        Vector3 w = new(x1 - x0, 0, 0), h = new(0, y1 - y0, 0), d = new(0, 0, z1 - z0);
        Side(new(x0, y0, z1), w, h, Vector3.UnitZ);
        Side(new(x0, y1, z1), w, -d, Vector3.UnitY);
        Side(new(x1, y0, z1), -d, h, Vector3.UnitX);
        Side(new(x0, y0, z0), d, h, -Vector3.UnitX);
    }
}
