/*
 * Adds small ornaments, from crowns and bows to crockery and a pumpkin, as extension methods on
 * Solid. Each composes the basic forms of the same class, such as Net, Board, Egg, Oval and Rod,
 * with turned and ball shapes. Sizes are mostly fractions of one or two parameters, so an ornament
 * scales as a whole. Standing pieces grow up from y, while Crest and Bow are laid out around their
 * point.
 */
namespace Lunvik.House.Furniture.Living;

static partial class Forms
{
    /// <summary>The front of a crown, with a ball on each of its three points.</summary>
    public static void Crest(this Solid s, float x, float y, float z, float w, float h, uint colour, uint balls)
    {
        // One Soft pass cuts the tips down, so the middle one ends at .75 * .56 = .42 of h. The
        // balls below are placed for the cut shape, not for these corners.
        s.Board(x, y, z, MathF.Min(.1f, w * .2f), .04f, colour, Soft(1, (-.42f * w, -.5f * h), (.42f * w, -.5f * h), (.54f * w, .42f * h),
            (.27f * w, 0), (0, .56f * h), (-.27f * w, 0), (-.54f * w, .42f * h)));
        float r = MathF.Min(.058f, w * .07f);
        foreach (var (a, b) in new[] { (-.49f, .31f), (0f, .47f), (.49f, .31f) })
            s.Egg(x + a * w, y + b * h, z, r, r, r, balls);
    }

    /// <summary>
    /// Takes no position: the hat stands at the origin, so the caller has to set the frame first.
    /// </summary>
    public static void Hat(this Solid s)
    {
        s.Gloss = .05f;
        s.Lathe(0, 0, 0, Tints.Straw, (.24f, .02f), (.25f, .03f), (.13f, .02f), (.12f, .1f), (.08f, .14f), (0, .15f));
        s.Lathe(0, .02f, 0, 0xFF8F6A, (.135f, 0), (.132f, .035f));
    }

    /// <summary>
    /// A ring with pointed teeth, drawn as one strip with an outer and an inner wall, and a ball on
    /// each tooth. It needs at least one point and an h other than 0, because both are divided by.
    /// </summary>
    public static void Crown(this Solid s, float x, float y, float z, float r, float h, int points, uint colour)
    {
        int n = points * 4;
        float t = r * .1f;
        // Four steps make a tooth: the top lies at .92, .71, .5 and .71 of h. As n is a multiple
        // of 4, the last row meets the first at a tip.
        float Top(int i) => h * (.5f + .42f * MathF.Abs(i % 4 - 2) / 2f);
        // Columns 0 to 3 go up the outside and down the inside. The inner two are t closer to the
        // axis with reversed normals, and the wall flares to about 1.17 r at the tips, where the
        // balls sit.
        s.Net(colour, n, 3, (i, j) =>
        {
            var (si, c) = MathF.SinCos(i * MathF.Tau / n);
            float top = Top(i), q = r * (j is 0 or 3 ? 1 : 1 + .18f * top / h) - (j > 1 ? t : 0);
            return (new(x + si * q, y + (j is 0 or 3 ? 0 : top), z + c * q), new(j > 1 ? -si : si, .15f, j > 1 ? -c : c));
        });
        for (int i = 0; i < points; i++)
        {
            var (si, c) = MathF.SinCos(i * MathF.Tau / points);
            s.Egg(x + si * r * 1.15f, y + h * .96f, z + c * r * 1.15f, r * .13f, r * .13f, r * .13f, colour);
        }
    }

    /// <summary>
    /// Two hanging ends, two puffed loops and a knot, all scaled by size.
    /// </summary>
    public static void Bow(this Solid s, float x, float y, float z, float size, uint colour)
    {
        foreach (int k in (int[])[-1, 1])
        {
            s.Turned(x, y, z, 0, 0, k * 24, () => s.Board(k * .04f * size, -.28f * size, -.02f * size, .06f * size, .03f * size, colour,
                Soft(1, (-.05f * size, .24f * size), (.05f * size, .24f * size), (.13f * size, -.22f * size), (0, -.13f * size), (-.13f * size, -.22f * size))));
            // Multiplying x by k mirrors the loop and also reverses the order of its corners.
            // Board copes with this because it reads the direction from the sign of the area.
            s.Board(x + k * .26f * size, y, z, .1f * size, .05f * size, colour, Soft(2, (-k * .26f * size, .06f * size), (k * .2f * size, .28f * size),
                (k * .28f * size, 0), (k * .2f * size, -.26f * size), (-k * .26f * size, -.06f * size)), .06f * size);
        }
        s.Egg(x, y, z + .04f * size, .085f * size, .1f * size, .08f * size, colour);
    }

    /// <summary>Deep flattens it, so that it can stand at a wall.</summary>
    public static void Mushroom(this Solid s, float x, float y, float z, float h, uint cap, float deep = 1)
    {
        // Small mushrooms get half the steps in the dome. It rises from radius .39 h to the axis
        // in a quarter circle of n steps.
        int n = h < .5f ? 4 : 8;
        var dome = Enumerable.Range(0, n + 1).Select(i =>
        {
            var (si, c) = MathF.SinCos(i * MathF.PI / 2 / n);
            return (h * .39f * c, h * (.04f + .35f * si));
        });
        s.Oval(x, y, z, deep, 0xFFF0DA, (h * .17f, 0), (h * .13f, h * .2f), (h * .12f, h * .66f));
        // The cap begins under its rim and goes outwards before the dome. It sits at .6 h while
        // the stalk reaches .66 h, so the two overlap, and the top comes to .99 h.
        s.Oval(x, y + h * .6f, z, deep, cap, [(h * .12f, .03f * h), (h * .36f, 0), .. dome]);
        for (int i = 0; i < 6; i++)
        {
            // Five spots, 1.257 radians or a fifth of a turn apart, and a sixth on the crown,
            // where k = 0 cancels the angle. Only z is scaled by deep, to follow the flattened
            // cap.
            var (si, c) = MathF.SinCos(i * 1.257f + .4f);
            float k = i == 5 ? 0 : h * .29f;
            s.Egg(x + c * k, y + h * (i == 5 ? .985f : .865f), z + si * k * deep, h * .065f, h * .045f, h * .065f * deep, 0xFFF6E8);
        }
    }

    public static void Cup(this Solid s, float x, float y, float z, uint colour)
    {
        s.Lathe(x, y, z, colour, (0, 0), (.045f, 0), (.07f, .05f), (.075f, .1f), (.065f, .1f));
        // The drink is an almost flat disc .02 below the rim.
        s.Lathe(x, y + .08f, z, 0xB8704A, (.067f, 0), (0, .001f));
        s.Rod(colour, 1, (x + .07f, y + .08f, z, .01f), (x + .115f, y + .06f, z, .01f), (x + .06f, y + .025f, z, .01f));
    }

    /// <summary>
    /// k scales the pot about its foot. The spout points to +x and the handle to -x, with their
    /// ends touching or entering the body so that no gap shows.
    /// </summary>
    public static void Teapot(this Solid s, float x, float y, float z, float k, uint colour)
    {
        s.Lathe(x, y, z, colour, (0, 0), (.08f * k, 0), (.135f * k, .06f * k), (.13f * k, .13f * k), (.07f * k, .19f * k), (0, .21f * k));
        s.Ball(x, y + .225f * k, z, .025f * k, .025f * k, .025f * k, 0xFFC84A);
        s.Rod(colour, 1, (x + .1f * k, y + .06f * k, z, .035f * k), (x + .18f * k, y + .1f * k, z, .022f * k), (x + .22f * k, y + .18f * k, z, .018f * k));
        s.Rod(colour, 1, (x - .1f * k, y + .16f * k, z, .014f * k), (x - .21f * k, y + .14f * k, z, .014f * k), (x - .11f * k, y + .05f * k, z, .014f * k));
    }

    public static void Pumpkin(this Solid s, float x, float y, float z, float k)
    {
        for (int i = 0; i < 8; i++)
        {
            // Ball centres lie .075 k from the axis with radii of .07 k, so neighbours overlap and
            // leave grooves as ribs. The centre height equals the vertical radius, which rests the
            // pumpkin on y.
            var (si, c) = MathF.SinCos(i * MathF.Tau / 8);
            s.Ball(x + c * .075f * k, y + .085f * k, z + si * .075f * k, .07f * k, .085f * k, .07f * k, i % 2 == 0 ? 0xFF9A2Eu : 0xFFAE48u);
        }
        s.Rod(0x6DA646, 1, (x, y + .15f * k, z, .022f * k), (x + .01f * k, y + .2f * k, z, .015f * k), (x + .04f * k, y + .23f * k, z, .014f * k));
    }
}
