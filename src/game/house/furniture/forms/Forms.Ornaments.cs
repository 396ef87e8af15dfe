/*
 * Builds ornaments on a Solid out of rods, beads, turned profiles, nets and cut-out outlines. An
 * ornament takes its place and size from the caller, works out its points as shares of that size
 * and hands them to Rod, Bead, Turn, Net, Board or Plate. Fan, Mushroom and Moon draw round 0
 * inside Squeezed, which moves and flattens the result. Mushroom and Knobs also set Gloss on the
 * Solid, and the last value stays on for whatever is drawn next.
 */
namespace Lunvik.House.Furniture;

/// <summary>What makes furniture merry.</summary>
static partial class Forms
{
    /// <summary>Rolls that spread from one point like the ribs of a scallop, face to +z.</summary>
    public static void Fan(this Solid s, float x, float y, float z, float r, int n, float spread, uint a, uint b, float flat = .6f) => s.Squeezed(x, y, z, flat, () =>
    {
        for (int i = 0; i < n; i++)
        {
            // k runs from -1 to 1, so n has to be at least 2. The radius w is .62 of the arc
            // between neighbours, more than half, so the tips overlap. Taking w off len leaves
            // room for the rod's round end: the middle roll reaches r, the outer ones .88 r.
            float k = i / (n - 1f) * 2 - 1, w = spread * MathF.PI / 180 / (n - 1) * r * .62f, len = r * (1 - .12f * k * k) - w;
            var (si, co) = MathF.SinCos(k * spread / 2 * MathF.PI / 180);
            s.Rod(i % 2 == 0 ? a : b, (si * r * .12f, co * r * .12f, 0, w * .35f), (si * len, co * len, 0, w));
        }
    });

    /// <summary>
    /// The outline's tips start at 1.12 r, and Soft cuts them back to about .94 r.
    /// </summary>
    public static void Star(this Solid s, float x, float y, float z, float r, uint colour, float thick = .4f) => s.Plate(x, y, z, r * thick, colour, Star(5, r, r * .5f), r * .12f);

    /// <summary>The front of a golden crown, with a ball on each of its three points.</summary>
    public static void Crest(this Solid s, float x, float y, float z, float w, float h)
    {
        s.Board(x, y, z, MathF.Min(.1f, w * .2f), .04f, Tints.Sun, Soft(1, (-.42f * w, -.5f * h), (.42f * w, -.5f * h), (.54f * w, .42f * h),
            (.27f * w, 0), (0, .56f * h), (-.27f * w, 0), (-.54f * w, .42f * h)));
        // From a width of about .83 on the balls stay at .058.
        float r = MathF.Min(.058f, w * .07f);
        foreach (var (a, b) in new[] { (-.49f, .31f), (0f, .47f), (.49f, .31f) })
            s.Bead(x + a * w, y + b * h, z, r, r, r, Tints.Coral);
    }

    public static void Bow(this Solid s, float x, float y, float z, float size, uint colour, uint? knot = null)
    {
        foreach (int k in (int[])[-1, 1])
        {
            s.Turned(x, y, z, 0, 0, k * 24, () => s.Board(k * .04f * size, -.28f * size, -.02f * size, .06f * size, .03f * size, colour,
                Soft(1, (-.05f * size, .24f * size), (.05f * size, .24f * size), (.13f * size, -.22f * size), (0, -.13f * size), (-.13f * size, -.22f * size))));
            // Mirroring by k also reverses the outline, clockwise for 1 and counterclockwise for
            // -1, so Board has to take both.
            s.Board(x + k * .26f * size, y, z, .1f * size, .05f * size, colour, Soft(2, (-k * .26f * size, .06f * size), (k * .2f * size, .28f * size),
                (k * .28f * size, 0), (k * .2f * size, -.26f * size), (-k * .26f * size, -.06f * size)), .06f * size);
        }
        s.Bead(x, y, z + .04f * size, .085f * size, .1f * size, .08f * size, knot ?? colour);
    }

    public static void Crown(this Solid s, float x, float y, float z, float r, float h, int points, uint colour, uint? balls = null)
    {
        int n = points * 4;
        float t = r * .1f;
        // Four rows make one point: i % 4 of 0, 1, 2, 3 gives .92, .71, .5 and .71 of h.
        float Top(int i) => h * (.5f + .42f * MathF.Abs(i % 4 - 2) / 2f);
        s.Net(colour, n, 3, (i, j) =>
        {
            var (si, c) = MathF.SinCos(i * MathF.Tau / n);
            // Columns 0 and 1 climb the outside, 2 and 3 come down the inside, closer in by t.
            float top = Top(i), q = r * (j is 0 or 3 ? 1 : 1 + .18f * top / h) - (j > 1 ? t : 0);
            return (new(x + si * q, y + (j is 0 or 3 ? 0 : top), z + c * q), new(j > 1 ? -si : si, .15f, j > 1 ? -c : c));
        });
        for (int i = 0; i < points; i++)
        {
            var (si, c) = MathF.SinCos(i * MathF.Tau / points);
            s.Bead(x + si * r * 1.15f, y + h * .96f, z + c * r * 1.15f, r * .13f, r * .13f, r * .13f, balls ?? colour);
        }
    }

    /// <summary>A toadstool. With a small depth it is flat and can stand at a wall.</summary>
    public static void Mushroom(this Solid s, float x, float y, float z, float r, float stem, uint cap = Tints.Cap, float deep = 1) => s.Squeezed(x, y, z, deep, () =>
    {
        s.Gloss = .12f;
        s.Turn(0, 0, 0, Tints.Cream, (r * .42f, 0), (r * .3f, stem * .4f), (r * .34f, stem));
        s.Gloss = .3f;
        // Written from the inside out, so that Turn's normals look down: this is the underside of
        // the cap.
        s.Turn(0, stem, 0, 0xF2DCBC, (r * .3f, .02f * r), (r * .96f, -r * .1f));
        s.Turn(0, stem, 0, cap, (r * .96f, -r * .1f), (r, 0), (r * .93f, r * .28f), (r * .7f, r * .54f), (r * .38f, r * .7f), (0, r * .76f));
        for (int i = 0; i < 6; i++)
        {
            var (si, co) = MathF.SinCos(i * 1.257f + .4f);
            float q = i == 5 ? .05f : .72f;
            s.Bead(si * r * q, stem + r * (i == 5 ? .74f : .5f), co * r * q, r * .17f, r * .1f, r * .17f, 0xFFF8EC);
        }
    });

    /// <summary>The moon's crescent, open to the right, face to +z.</summary>
    public static void Moon(this Solid s, float x, float y, float z, float r, uint colour, float fat) => s.Squeezed(x, y, z, .65f, () =>
        s.Rod(colour, [.. Enumerable.Range(0, 9).Select(i =>
        {
            // The angles run from -126 to 126 degrees round the left side. The .03 keeps the sine
            // above zero, so the horns end at about .15 of the full thickness.
            var (si, co) = MathF.SinCos((i - 4) * .55f);
            return (-co * r * .8f, si * r * .8f, 0f, r * fat * MathF.Pow(MathF.Sin(MathF.PI * (.03f + .94f * i / 8)), .8f));
        })]));

    public static void Knobs(this Solid s, uint colour, float r, params (float x, float y, float z)[] at)
    {
        s.Gloss = .5f;
        foreach (var (x, y, z) in at)
            s.Bead(x, y, z, r, r, r, colour);
        // Sets a fixed .15, not the caller's former gloss.
        s.Gloss = .15f;
    }
}
