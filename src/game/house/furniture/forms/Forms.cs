/*
 * Turns simple measures into grids of SolidPoint and adds them to a Solid. Net is the general way:
 * it asks a function for the place and normal at each grid point, and Bead and Block go through
 * it. Turn fills its own grids, one for each piece of the profile, so that hard edges can have two
 * normals. In and Squeezed draw nothing themselves; they run a build action while the Solid's
 * placement is changed, so the action works round its own 0.
 */
using System.Numerics;

namespace Lunvik.House.Furniture;

/// <summary>The forms of which all furniture is made.</summary>
static partial class Forms
{
    /// <summary>Builds something that is moved, and turned: tilt 90 brings what looked up to the front.</summary>
    public static void In(this Solid s, float x, float y, float z, Action build, float turn = 0, float tilt = 0, float roll = 0, float scale = 1) =>
        s.Turned(x, y, z, tilt, turn, roll, build, scale);

    /// <summary>A surface by its points and directions.</summary>
    static void Net(this Solid s, uint colour, int rows, int columns, Func<int, int, (Vector3 Place, Vector3 Normal)> at, string? pattern = null, Func<Vector3, Vector2>? on = null)
    {
        // One more point than there are faces each way: at is called from 0 up to and including
        // rows and columns, so a closed form has to give its first place again at the end.
        var points = new SolidPoint[rows + 1, columns + 1];
        for (int i = 0; i <= rows; i++)
            for (int j = 0; j <= columns; j++)
            {
                var (place, normal) = at(i, j);
                points[i, j] = new(place, normal, Solid.Rgb(colour), on?.Invoke(place) ?? default);
            }
        s.Add(points, pattern);
    }

    /// <summary>A ball with no more points than its size needs.</summary>
    public static void Bead(this Solid s, float x, float y, float z, float rx, float ry, float rz, uint colour)
    {
        float r = MathF.Max(rx, MathF.Max(ry, rz));
        // The steps go by the radius as given; a scale already in s.At does not count.
        int around = r < .012f ? 6 : r < .062f ? 8 : r < .1f ? 10 : r < .15f ? 14 : r < .22f ? 18 : 24, down = around / 2;
        Vector3 middle = new(x, y, z), size = new(rx, ry, rz);
        s.Net(colour, around, down, (i, j) =>
        {
            var (sin, cos) = MathF.SinCos(i % around * MathF.Tau / around);
            var (wide, high) = MathF.SinCos(j * MathF.PI / down);
            // Dividing by size tilts the normal towards the flatter axis: with rx .2 and ry .1, a
            // way of (.7, .7) becomes (3.5, 7). No radius may be zero.
            var way = new Vector3(wide * cos, high, wide * sin);
            return (middle + way * size, way / size);
        });
    }

    /// <summary>Turns a profile as Solid's Lathe does, with no more sides than its size needs.</summary>
    public static void Turn(this Solid s, float x, float y, float z, uint colour, params (float r, float h)[] profile)
    {
        float r = profile.Max(p => p.r);
        int n = r < .03f ? 8 : r < .13f ? 12 : r < .27f ? 20 : 40;
        var c = Solid.Rgb(colour);
        Vector2 Out(int i)
        {
            var (a, b) = (profile[i], profile[i + 1]);
            // The profile's step turned by a right angle: a rising profile looks outward, one that
            // runs inward looks up. The 1e-7 gives two equal points the normal (0, 1) instead of a
            // division by zero.
            return Vector2.Normalize(new(b.h - a.h, a.r - b.r + 1e-7f));
        }
        for (int k = 0; k + 1 < profile.Length; k++)
        {
            var own = Out(k);
            Vector2 Soft(int i)
            {
                if (i < 0 || i + 2 > profile.Length)
                    return own;
                var o = Out(i);
                // Neighbours less than 60 degrees apart share a blended normal and look round; a
                // wall (1, 0) that meets a lid (0, 1) has a dot of 0 and keeps its edge.
                return Vector2.Dot(own, o) > .5f ? Vector2.Normalize(own + o) : own;
            }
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

    /// <summary>A turned form that is flattened from front to back.</summary>
    public static void Oval(this Solid s, float x, float y, float z, float deep, uint colour, params (float r, float h)[] profile) =>
        s.Squeezed(x, y, z, deep, () => s.Turn(0, 0, 0, colour, profile));

    /// <summary>Builds something and flattens it from front to back: 1 leaves it as it is.</summary>
    static void Squeezed(this Solid s, float x, float y, float z, float deep, Action build)
    {
        var at = s.At;
        // Scales first and moves after, so z itself is not flattened.
        s.At = Matrix4x4.CreateScale(1, 1, deep) * Matrix4x4.CreateTranslation(x, y, z) * at;
        build();
        s.At = at;
    }

    static void Block(this Solid s, float x0, float y0, float z0, float x1, float y1, float z1, uint colour)
    {
        // Spans a face from corner o; in the four calls u cross v points along n, provided the
        // second corner is the larger. Front, top, right and left are drawn, the back and the
        // underside are not.
        void Side(Vector3 o, Vector3 u, Vector3 v, Vector3 n) => s.Net(colour, 1, 1, (i, j) => (o + u * i + v * j, n));
        Vector3 w = new(x1 - x0, 0, 0), h = new(0, y1 - y0, 0), d = new(0, 0, z1 - z0);
        Side(new(x0, y0, z1), w, h, Vector3.UnitZ);
        Side(new(x0, y1, z1), w, -d, Vector3.UnitY);
        Side(new(x1, y0, z1), -d, h, Vector3.UnitX);
        Side(new(x0, y0, z0), d, h, -Vector3.UnitX);
    }
}
