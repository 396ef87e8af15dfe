/*
 * Makes the grids of points for rods, plates, turned profiles and balls and adds them to a Solid.
 * Each method picks its number of steps from the size or the bends of the form, fills a grid of
 * SolidPoint with places and normals, and passes it to s.Add. Round grids repeat their first line
 * of points at the end, by way of a remainder, so the seam closes exactly. In adds nothing itself
 * but runs a build action in a moved and turned placement.
 */
using System.Numerics;

namespace Lunvik.House.Furniture.Household;

/// <summary>The basic forms of what stands in kitchen, bath and garden.</summary>
static partial class Forms
{
    /// <summary>Builds something that is moved, and turned: tilt 90 brings what looked up to the front.</summary>
    public static void In(this Solid s, float x, float y, float z, Action build, float turn = 0, float tilt = 0, float roll = 0, float scale = 1) =>
        s.Turned(x, y, z, tilt, turn, roll, build, scale);

    /// <summary>A soft rod through points, each with its own thickness: handles, horns, branches. If it ends where it began it is a ring.</summary>
    public static void Rod(this Solid s, uint colour, params (float x, float y, float z, float r)[] p)
    {
        float thick = p.Max(q => q.r);
        // Two points make a straight rod and need one step; long ways have points enough for two.
        // Three points of radius .05 give 2 * 4 + 1 rows, two more for each round end, and 8
        // sides.
        int m = thick < .03f ? 6 : thick < .07f ? 8 : thick < .14f ? 10 : 12, last = p.Length - 1, steps = last == 1 ? 1 : last > 5 ? 2 : thick < .03f ? 5 : 4;
        // The thickness has to match as well as the place. A rod needs two points or more, and
        // neighbours at different places, or it has no direction.
        bool ring = last > 1 && p[0] == p[last];
        var c = Solid.Rgb(colour);
        static int Caps(float r) => r < .03f ? 1 : r < .07f ? 2 : 3;
        Vector4 At(int i)
        {
            // A ring takes its neighbours from across the join; an open rod repeats its end
            // points.
            var q = p[ring ? (i + last) % last : Math.Clamp(i, 0, last)];
            return new(q.x, q.y, q.z, q.r);
        }
        var line = new List<Vector4>();
        for (int i = 0; i < last; i++)
            for (int k = 0; k < steps; k++)
            {
                float t = k / (float)steps;
                Vector4 a = At(i - 1), b = At(i), d = At(i + 1), e = At(i + 2);
                // A Catmull-Rom curve: it passes through b at t = 0 and heads for d, with a and e
                // shaping the bend. The thickness is the fourth part and is blended in the same
                // way.
                line.Add(.5f * (2 * b + (d - a) * t + (2 * a - 5 * b + 4 * d - e) * t * t + (3 * b - a - 3 * d + e) * t * t * t));
            }
        line.Add(At(last));
        static Vector3 V(Vector4 v) => new(v.X, v.Y, v.Z);
        var rows = new List<(Vector3 mid, float r, Vector3 along, float lean)>();
        for (int i = 0; i < line.Count; i++)
        {
            // In a ring the first and last points are the same, so the neighbour beyond the join
            // is line[1] or line[^2].
            var next = i + 1 < line.Count ? line[i + 1] : ring ? line[1] : line[i];
            var back = i > 0 ? line[i - 1] : ring ? line[^2] : line[i];
            var way = Vector3.Normalize(V(next) - V(back));
            // The curve can swing below the given thicknesses, even below zero.
            float r = MathF.Max(.001f, line[i].W);
            if (i == 0 && !ring)
            for (int caps = Caps(r), k = caps; k > 0; k--)
            {
                var (si, co) = MathF.SinCos(k * MathF.PI / 2 / caps);
                rows.Add((V(line[i]) - way * r * si, r * co, way, -si));
            }
            rows.Add((V(line[i]), r, way, 0));
            if (i == line.Count - 1 && !ring)
            for (int caps = Caps(r), k = 1; k <= caps; k++)
            {
                var (si, co) = MathF.SinCos(k * MathF.PI / 2 / caps);
                rows.Add((V(line[i]) + way * r * si, r * co, way, si));
            }
        }
        var g = new SolidPoint[m + 1, rows.Count];
        // Any start will do that is not nearly parallel to the rod.
        var side = MathF.Abs(rows[0].along.Z) < .8f ? Vector3.UnitZ : Vector3.UnitX;
        for (int j = 0; j < rows.Count; j++)
        {
            var (mid, r, along, lean) = rows[j];
            // Carries side on from row to row and takes off what points along the rod, so the grid
            // does not twist in the bends.
            side = Vector3.Normalize(side - along * Vector3.Dot(side, along));
            var up = Vector3.Cross(along, side);
            for (int i = 0; i <= m; i++)
            {
                var (si, co) = MathF.SinCos(i % m * MathF.Tau / m);
                var o = side * co + up * si;
                g[i, j] = new(mid + o * r, Vector3.Normalize(o * MathF.Sqrt(1 - lean * lean) + along * lean), c, default);
            }
        }
        s.Add(g);
    }

    /// <summary>A flat shape with soft edges, its face to +z; bulge makes it a cushion.</summary>
    public static void Plate(this Solid s, float x, float y, float z, float thick, uint colour, Func<float, Vector2> shape, float bulge = 0)
    {
        // Counts the steps at which the outline strays more than off from a straight line. A shape
        // that is smooth enough with 20 steps keeps 20; one with more than eight strong bends at
        // 40 gets 80.
        int Bends(int k, float off) => Enumerable.Range(0, k).Count(i => Vector2.Distance(shape((i + .5f) * MathF.Tau / k),
            (shape(i * MathF.Tau / k) + shape((i + 1) * MathF.Tau / k)) / 2) > off);
        int n = Bends(20, .0025f) == 0 ? 20 : Bends(40, .005f) <= 8 ? 40 : 80;
        var c = Solid.Rgb(colour);
        // b is the width of the soft edge and stays below half the thickness.
        float h = thick / 2, b = MathF.Min(.025f, h * .9f);
        var mid = new Vector3(x, y, z);
        // From the middle of the front over its edge to the middle of the back. part goes from 0
        // in the middle to 1 at the rim, and front is the normal's share of +z.
        var rows = new List<(float part, float inset, float z, float front)> { (0, b, h, 1), (1, b, h, 1), (1, 0, h - b, 0), (1, 0, -h, 0), (0, 0, -h, -1) };
        // This insert has to come before the one at 1, which would shift the places.
        if (b > .012f)
            rows.Insert(2, (1, .3f * b, h - .3f * b, .7f));
        if (bulge > .008f)
            rows.Insert(1, (.6f, b, h, 1));
        var g = new SolidPoint[n + 1, rows.Count];
        for (int i = 0; i <= n; i++)
        {
            float a = i % n * MathF.Tau / n;
            var p = shape(a);
            var d = shape(a + .01f) - shape(a - .01f);
            // Points outward if shape runs counterclockwise.
            var o = Vector2.Normalize(new(d.Y, -d.X));
            for (int j = 0; j < rows.Count; j++)
            {
                var (part, inset, depth, front) = rows[j];
                var q = (p - o * inset) * part;
                var nr = new Vector3(o * MathF.Sqrt(1 - front * front), front);
                if (bulge > 0 && front > .5f)
                {
                    // Full height in the middle and none at the rim: at part .6 it is .64 of
                    // bulge. The next line tilts the normal by the slope, so p may not be zero.
                    depth += bulge * (1 - part * part);
                    nr = Vector3.Normalize(nr + new Vector3(Vector2.Normalize(p) * part * 2 * bulge / p.Length(), 0));
                }
                g[i, j] = new(mid + new Vector3(q, depth), nr, c, default);
            }
        }
        s.Add(g);
    }

    /// <summary>What Solid's Lathe turns, with no more sides than its size needs.</summary>
    public static void Turn(this Solid s, float x, float y, float z, uint colour, params (float r, float h)[] profile)
    {
        float r = profile.Max(p => p.r);
        int n = r < .03f ? 8 : r < .13f ? 12 : r < .27f ? 20 : 40;
        var c = Solid.Rgb(colour);
        Vector2 Out(int i)
        {
            var (a, b) = (profile[i], profile[i + 1]);
            // At right angles to the step; the tiny addition covers two equal points.
            return Vector2.Normalize(new(b.h - a.h, a.r - b.r + 1e-7f));
        }
        for (int k = 0; k + 1 < profile.Length; k++)
        {
            var own = Out(k);
            Vector2 Soft(int i)
            {
                // The first and last pieces have no neighbour on one side and keep their own
                // normal there.
                if (i < 0 || i + 2 > profile.Length)
                    return own;
                var o = Out(i);
                return Vector2.Dot(own, o) > .5f ? Vector2.Normalize(own + o) : own;
            }
            // Two rows for each piece, not shared with the next, so that an edge over 60 degrees
            // stays sharp.
            var g = new SolidPoint[n + 1, 2];
            Vector2[] edge = [Soft(k - 1), Soft(k + 1)];
            for (int i = 0; i <= n; i++)
                for (int j = 0; j < 2; j++)
                {
                    var (si, co) = MathF.SinCos(i % n * MathF.Tau / n);
                    var (pr, h) = profile[k + j];
                    g[i, j] = new(new(x + pr * co, y + h, z + pr * si), new(edge[j].X * co, edge[j].Y, edge[j].X * si), c, default);
                }
            s.Add(g);
        }
    }

    /// <summary>A ball with no more points than its size needs.</summary>
    public static void Bead(this Solid s, float x, float y, float z, float rx, float ry, float rz, uint colour)
    {
        float r = MathF.Max(rx, MathF.Max(ry, rz));
        int n = r < .012f ? 6 : r < .062f ? 8 : r < .1f ? 10 : r < .15f ? 14 : r < .22f ? 18 : 24, m = n / 2;
        var c = Solid.Rgb(colour);
        var g = new SolidPoint[n + 1, m + 1];
        var size = new Vector3(rx, ry, rz);
        for (int i = 0; i <= n; i++)
            for (int j = 0; j <= m; j++)
            {
                var (si, co) = MathF.SinCos(i % n * MathF.Tau / n);
                var (t, u) = MathF.SinCos(j * MathF.PI / m);
                // j goes from the top pole to the bottom one. Dividing by size in the next line
                // keeps the normals square to a flattened ball, so each radius has to be above
                // zero.
                var d = new Vector3(t * co, u, t * si);
                g[i, j] = new(new Vector3(x, y, z) + d * size, Vector3.Normalize(d / size), c, default);
            }
        s.Add(g);
    }
}
