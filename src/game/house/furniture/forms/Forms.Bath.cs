/*
 * Shapes tubs, water, foam, hoops, mirror glass and taps on a Solid. Tub, Hoop and Side use the
 * same outline, a superellipse of exponent 2.6 that lies between an ellipse and a rectangle, so
 * hoops and things fixed to a tub's wall follow it only while the three agree. Water and Glass
 * raise Glow for their own parts and set it back to 0; Gloss stays as the last shape left it.
 */
using System.Numerics;

namespace Lunvik.House.Furniture;

/// <summary>What stands in a bathroom.</summary>
static partial class Forms
{
    /// <summary>A tub whose rim rises at its ends; ribs make a shell of it.</summary>
    public static void Tub(this Solid s, float y, float w, float d, float h, float left, float right, uint outer, uint inner, float ribs = 0, int n = 0)
    {
        // A point on the tub's skin: a goes round, t goes along the section. From 0 to 1 it climbs
        // the outer wall, from 1 to 2 it crosses the lip, from 2 to 3 it goes down inside. The
        // pieces meet at width 1 and .91 of full, both at rim height, and the inner wall ends at
        // .77 wide and .2 high.
        Vector3 P(float a, float t)
        {
            var (si, co) = MathF.SinCos(a);
            // The rim is h in the middle and h + left or h + right at the ends; the power keeps
            // the rise close to them, with only .18 of it halfway out. q stretches the circle to
            // the outline: at 45 degrees x is .77 of the half width instead of .71.
            float rim = h + (co < 0 ? left : right) * MathF.Pow(MathF.Abs(co), 2.5f), q = MathF.Pow(MathF.Pow(MathF.Abs(co), 2.6f) + MathF.Pow(MathF.Abs(si), 2.6f), -1 / 2.6f);
            (float k, float up) = t < 1 ? (.62f + .38f * MathF.Pow(t, .55f), t) : t < 2 ? (1 + .02f * MathF.Sin((t - 1) * MathF.PI) - (t - 1) * .09f,
                1 + .05f * MathF.Sin((t - 1) * MathF.PI)) : (.91f - (t - 2) * .14f, 1 - (t - 2) * .8f);
            // Swells and narrows the wall by half of ribs either way, n times round. n must be
            // whole for the pattern to close, and ribs = 0 leaves the wall smooth.
            k *= 1 + ribs * (MathF.Abs(MathF.Sin(a * n / 2)) - .5f);
            return new(co * q * k * w / 2, y + up * rim, si * q * k * d / 2);
        }
        float[] rows = [0, .06f, .2f, .5f, 1, 1.25f, 1.5f, 1.75f, 2, 2.5f, 3];
        const int m = 64;
        var g = new SolidPoint[m + 1, rows.Length];
        for (int i = 0; i <= m; i++)
            for (int j = 0; j < rows.Length; j++)
            {
                // The remainder makes the last column repeat the first exactly, which closes the
                // seam.
                float a = i % m * MathF.Tau / m, t = rows[j], e = .01f;
                // The normal comes from neighbouring points, so it follows any change to P. Going
                // up the outer wall and down the inner one makes it point away from the tub's
                // material on both. t - e is held at 0 because a negative base under the power .55
                // gives NaN.
                var nr = Vector3.Normalize(Vector3.Cross(P(a, t + e) - P(a, MathF.Max(0, t - e)), P(a + e, t) - P(a - e, t)));
                g[i, j] = new(P(a, t), nr, Solid.Rgb(t < 1.8f ? outer : inner), default);
            }
        s.Add(g);
    }

    /// <summary>A hoop round a barrel or a curtain's ring, lying flat.</summary>
    public static void Hoop(this Solid s, float y, float rx, float rz, float r, uint colour)
    {
        var p = new (float, float, float, float)[13];
        for (int i = 0; i < 13; i++)
        {
            var (si, co) = MathF.SinCos(i % 12 * MathF.Tau / 12);
            // Equal radii give a true circle for rings and barrels, unequal ones the tub's
            // outline.
            float q = rx == rz ? 1 : MathF.Pow(MathF.Pow(MathF.Abs(co), 2.6f) + MathF.Pow(MathF.Abs(si), 2.6f), -1 / 2.6f);
            p[i] = (co * q * rx, y, si * q * rz, r);
        }
        s.Rod(colour, p);
    }

    /// <summary>How far in front of its middle a tub's wall stands.</summary>
    public static float Side(float w, float d, float h, float x, float y)
    {
        // The same widening as the outer wall in Tub, for a rim of height h without lift or ribs.
        // With w = 2, d = 1 and y = h, the result is .5 at x = 0 and about .47 at x = .5. Beyond
        // the wall's end it is 0.
        float k = .62f + .38f * MathF.Pow(y / h, .55f);
        return k * d / 2 * MathF.Pow(MathF.Max(0, 1 - MathF.Pow(MathF.Abs(x) / (k * w / 2), 2.6f)), 1 / 2.6f);
    }

    public static void Water(this Solid s, float y, float w, float d, uint colour = 0x9FE4F2)
    {
        s.Gloss = .6f;
        s.Glow = .12f;
        s.In(0, y, 0, () => s.Plate(0, 0, 0, .01f, colour, Oval(w / 2, d / 2)), tilt: -90);
        s.Glow = 0;
    }

    public static void Foam(this Solid s, float y, float w, float d, int n)
    {
        s.Gloss = .25f;
        for (int i = 0; i < n; i++)
        {
            // Steps of 2.4 radians, close to the golden angle, with a square root for the distance
            // spread the bubbles evenly without visible rows. The half keeps q below 1, so their
            // middles stay within the oval.
            float a = i * 2.4f, q = MathF.Sqrt((i + .5f) / n), r = .05f + i % 3 * .022f;
            s.Bead(MathF.Cos(a) * q * w / 2, y + i % 2 * .02f, MathF.Sin(a) * q * d / 2, r, r, r, 0xFFFFFF);
        }
    }

    /// <summary>A mirror's glass with a gleam across it.</summary>
    public static void Glass(this Solid s, float x, float y, float z, Vector2[] shape)
    {
        const float Gleam = .26f;
        s.Gloss = .5f;
        s.Glow = .22f;
        s.Plate(x, y, z, .02f, 0xBFE6F4, shape);
        s.Glow = .5f;
        s.Gloss = 0;
        // Both streaks reach z + .013, just in front of the glass at z + .01. Their size is fixed,
        // so a small shape won't hold them.
        s.Rod(0xF4FDFF, (x - Gleam * .3f, y - Gleam * .1f, z + .001f, .012f), (x + Gleam * .1f, y + Gleam * .4f, z + .001f, .012f));
        s.Rod(0xF4FDFF, (x - Gleam * .1f, y - Gleam * .25f, z + .001f, .012f), (x + Gleam * .3f, y + Gleam * .25f, z + .001f, .012f));
        s.Glow = 0;
    }

    /// <summary>A tap that bends over a basin or tub, spout to +z.</summary>
    public static void Tap(this Solid s, float x, float y, float z, float k, uint metal)
    {
        s.Gloss = .6f;
        // The spout ends .14 * k in front of the foot, so place the tap that far behind the point
        // it should pour on.
        s.Rod(metal, (x, y, z, .024f * k), (x, y + .16f * k, z, .022f * k), (x, y + .22f * k, z + .07f * k, .022f * k), (x, y + .14f * k, z + .14f * k, .022f * k));
        foreach (int i in (int[])[-1, 1])
        {
            s.Rod(metal, (x + i * .02f, y + .03f * k, z, .014f * k), (x + i * .1f * k, y + .05f * k, z, .014f * k));
            s.Bead(x + i * .11f * k, y + .055f * k, z, .026f * k, .026f * k, .026f * k, metal);
        }
    }
}
