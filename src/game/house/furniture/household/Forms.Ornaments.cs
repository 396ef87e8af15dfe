/*
 * Builds ornaments, a sleeping cat and a duck from rods, beads, turned profiles and plates. Sizes
 * are shares of r or k, so a form keeps its proportions when it grows. Fan and Moon flatten their
 * rods by changing s.At and put the old placement back at the end, while Kitten is built at its
 * own size inside In and then scaled. Other forms add x, y and z to each piece themselves. Gloss
 * set here stays on the Solid after the call.
 */
using System.Numerics;

namespace Lunvik.House.Furniture.Household;

static partial class Forms
{
    /// <summary>Rolls that spread from one point like the ribs of a scallop, face to +z.</summary>
    public static void Fan(this Solid s, float x, float y, float z, float r, int n, float spread, uint a, uint b, float flat = .6f)
    {
        var at = s.At;
        // Flattening touches z alone, so just z goes into the matrix; x and y are added to each
        // rod below.
        s.At = Matrix4x4.CreateScale(1, 1, flat) * Matrix4x4.CreateTranslation(0, 0, z) * at;
        for (int i = 0; i < n; i++)
        {
            // Needs n of 2 or more, or k is 0 / 0. With 5 rolls over 120 degrees and r = 1 the
            // step is 30 degrees, w is .32, and len is .68 in the middle and .56 at the sides.
            float k = i / (n - 1f) * 2 - 1, w = spread * MathF.PI / 180 / (n - 1) * r * .62f, len = r * (1 - .12f * k * k) - w;
            var (si, co) = MathF.SinCos(k * spread / 2 * MathF.PI / 180);
            s.Rod(i % 2 == 0 ? a : b, (x + si * r * .12f, y + co * r * .12f, 0, w * .35f), (x + si * len, y + co * len, 0, w));
        }
        s.At = at;
    }

    /// <summary>
    /// Up to an r of about .066 the bulge stays under .008 and Plate leaves out its extra ring.
    /// </summary>
    public static void Star(this Solid s, float x, float y, float z, float r, uint colour, float thick = .4f) => s.Plate(x, y, z, r * thick, colour, Pointed(r), r * .12f);

    /// <summary>A bow with two loops and two ends.</summary>
    public static void Bow(this Solid s, float x, float y, float z, float r, uint colour, uint knot)
    {
        foreach (int k in (int[])[-1, 1])
        {
            // A small bow makes do with straight rods of two points, which Rod does not divide;
            // with three points it makes four steps between each pair to bend them.
            if (r < .18f)
            {
                s.Rod(colour, (x + k * r * .1f, y, z, r * .12f), (x + k * r * .72f, y + r * .18f, z, r * .32f));
                s.Rod(colour, (x + k * r * .1f, y, z, r * .1f), (x + k * r * .5f, y - r * .8f, z, r * .16f));
                continue;
            }
            s.Rod(colour, (x + k * r * .1f, y, z, r * .12f), (x + k * r * .55f, y + r * .2f, z, r * .3f), (x + k * r * .8f, y + r * .12f, z, r * .3f));
            s.Rod(colour, (x + k * r * .1f, y, z, r * .1f), (x + k * r * .42f, y - r * .5f, z, r * .13f), (x + k * r * .5f, y - r * .85f, z, r * .16f));
        }
        s.Bead(x, y, z + r * .1f, r * .2f, r * .2f, r * .2f, knot);
    }

    public static void Crown(this Solid s, float x, float y, float z, float r, uint gold, uint gem, int n = 7)
    {
        s.Gloss = .5f;
        // Up the outside of the band, across its rim and down the inside, so both faces can be
        // seen.
        s.Turn(x, y, z, gold, (r * .92f, 0), (r, 0), (r, r * .42f), (r * .92f, r * .42f), (r * .86f, r * .1f));
        for (int i = 0; i < n; i++)
        {
            // The half step puts a gap between two spikes at the front, +z.
            var (si, co) = MathF.SinCos((i + .5f) * MathF.Tau / n);
            float q = r * .96f;
            s.Rod(gold, (x + si * q, y + r * .3f, z + co * q, r * .26f), (x + si * q * 1.16f, y + r * .95f, z + co * q * 1.16f, r * .05f));
            s.Bead(x + si * q * 1.18f, y + r * 1.04f, z + co * q * 1.18f, r * .12f, r * .12f, r * .12f, gem);
        }
    }

    /// <summary>
    /// Here h is the stem's height and stem its colour; the whole stands h + .76 r high.
    /// </summary>
    public static void Mushroom(this Solid s, float x, float y, float z, float r, float h, uint cap = 0xF4553F, uint stem = 0xFFF3DE)
    {
        s.Gloss = .12f;
        s.Turn(x, y, z, stem, (r * .42f, 0), (r * .3f, h * .4f), (r * .34f, h));
        s.Gloss = .3f;
        // Runs outward and slightly down, so its normals look down; the cap starts at the same
        // rim, .96 r out and .1 r below the stem's top.
        s.Turn(x, y + h, z, 0xF2DCBC, (r * .3f, .02f * r), (r * .96f, -r * .1f));
        s.Turn(x, y + h, z, cap, (r * .96f, -r * .1f), (r, 0), (r * .93f, r * .28f), (r * .7f, r * .54f), (r * .38f, r * .7f), (0, r * .76f));
        for (int i = 0; i < 6; i++)
        {
            // 1.257 is a fifth of a turn: five spots go round the cap and the sixth sits almost on
            // top.
            var (si, co) = MathF.SinCos(i * 1.257f + .4f);
            float q = i == 5 ? .05f : .72f;
            s.Bead(x + si * r * q, y + h + r * (i == 5 ? .74f : .5f), z + co * r * q, r * .17f, r * .1f, r * .17f, 0xFFF8EC);
        }
    }

    /// <summary>The moon's crescent, open to the right, face to +z.</summary>
    public static void Moon(this Solid s, float x, float y, float z, float r, uint colour, float fat = .3f)
    {
        var at = s.At;
        s.At = Matrix4x4.CreateScale(1, 1, .65f) * Matrix4x4.CreateTranslation(x, y, z) * at;
        var p = new (float, float, float, float)[9];
        for (int i = 0; i < 9; i++)
        {
            var (si, co) = MathF.SinCos((i - 4) * .55f);
            float t = i / 8f;
            // Thickest in the middle, at r * fat, and about .15 of that at the horns. The .03
            // keeps the sine above zero there.
            p[i] = (-co * r * .8f, si * r * .8f, 0, r * fat * MathF.Pow(MathF.Sin(MathF.PI * (.03f + .94f * t)), .8f));
        }
        s.Rod(colour, p);
        s.At = at;
    }

    public static void Knobs(this Solid s, uint colour, float r, params (float x, float y, float z)[] at)
    {
        s.Gloss = .5f;
        foreach (var (x, y, z) in at)
            s.Bead(x, y, z, r, r, r, colour);
        // Leaves .15 behind whatever the gloss was before, so a caller that wants another has to
        // set it again.
        s.Gloss = .15f;
    }

    /// <summary>A cat asleep, its head on its paws.</summary>
    public static void Kitten(this Solid s, float x, float y, float z, float k, uint fur, uint light, float turn = 0) => s.In(x, y, z, () =>
    {
        // From here on the measures are those of a cat with k = 1, standing on y = 0 and with its
        // face to +z.
        s.Gloss = .02f;
        s.Bead(-.03f, .12f, 0, .2f, .12f, .13f, fur);
        s.Bead(.15f, .13f, .06f, .1f, .088f, .09f, fur);
        s.Bead(.18f, .1f, .125f, .045f, .032f, .03f, light);
        s.Bead(.18f, .118f, .152f, .011f, .008f, .007f, 0xF0627A);
        s.Rod(light, (.02f, .04f, .12f, .035f), (.14f, .035f, .16f, .035f));
        foreach (int i in (int[])[-1, 1])
        {
            s.Rod(fur, (.15f + i * .055f, .19f, .05f, .035f), (.15f + i * .075f, .26f, .045f, .007f));
            s.Bead(.165f + i * .038f, .14f, .138f, .018f, .005f, .008f, 0x5A2A20);
        }
        // The tail starts behind the body and comes round to the front.
        s.Rod(fur, (-.2f, .06f, -.02f, .035f), (-.22f, .05f, .12f, .035f), (-.08f, .045f, .17f, .03f));
        // The stripes keep their own colour whatever fur is. The middle one reaches .241 at its
        // top, the body there about .235, so it stands out as a thin ridge.
        for (int i = 0; i < 3; i++)
            s.Rod(0xEA8838, (-.15f + i * .07f, .2f, -.07f, .016f), (-.15f + i * .07f, .225f, .02f, .016f), (-.15f + i * .07f, .19f, .09f, .016f));
    }, turn, scale: k);

    /// <summary>
    /// Looks to +x and has one eye, on the +z side. k is in each measure, so Bead and Rod choose
    /// their steps by the real size.
    /// </summary>
    public static void Duck(this Solid s, float x, float y, float z, float k, uint colour = 0xFFD83A)
    {
        s.Gloss = .4f;
        s.Bead(x, y + .06f * k, z, .11f * k, .07f * k, .08f * k, colour);
        s.Bead(x + .07f * k, y + .17f * k, z, .065f * k, .065f * k, .065f * k, colour);
        s.Bead(x + .145f * k, y + .16f * k, z, .035f * k, .016f * k, .03f * k, 0xFF8A2A);
        s.Bead(x + .1f * k, y + .19f * k, z + .052f * k, .013f * k, .013f * k, .013f * k, 0x4A2A40);
        s.Rod(colour, (x - .06f * k, y + .08f * k, z, .04f * k), (x - .13f * k, y + .14f * k, z, .014f * k));
    }
}
