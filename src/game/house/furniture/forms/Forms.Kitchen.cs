/*
 * Furnishes kitchens and tables: cupboards, an oven, hob rings, crockery, a pumpkin, chairs and
 * plain legs. Most methods take a position and draw straight into the caller's frame, while Chair
 * opens a turned frame and lets the caller draw the back inside it. Cup, Teapot, Pumpkin and Legs
 * leave Gloss alone, so set it before calling them. Oven is the only one that changes Glow, and it
 * ends with 0.
 */
namespace Lunvik.House.Furniture;

/// <summary>What stands in a kitchen and on tables.</summary>
static partial class Forms
{
    /// <summary>Cupboards under a worktop, .6 deep.</summary>
    public static void Cupboards(this Solid s, float x, float w, int doors, uint body, uint door, uint knob)
    {
        // No worktop is drawn; the body ends at y = .84 for the caller to lay one on.
        s.Gloss = .15f;
        s.Box(x, .07f, -.03f, w - .06f, .14f, .54f, .02f, body);
        s.Box(x, .48f, 0, w, .72f, .6f, .04f, body);
        for (int i = 0; i < doors; i++)
        {
            float q = w / doors, m = x - w / 2 + (i + .5f) * q;
            s.Box(m, .48f, .3f, q - .07f, .6f, .05f, .02f, door);
            // Doors in the left half carry the knob on their right and the others on their left,
            // so a pair opens from the middle. With three doors only the first has it on the
            // right; a single door has it on the left.
            s.Knobs(knob, .028f, (m + (i * 2 + 1 < doors ? 1 : -1) * (q / 2 - .09f), .62f, .34f));
        }
    }

    /// <summary>An oven whose window shows what bakes in it.</summary>
    public static void Oven(this Solid s, float x, float w, uint body, uint front, uint bun = 0xE89A4A)
    {
        s.Gloss = .35f;
        s.Box(x, .45f, .01f, w, .8f, .64f, .06f, body);
        s.Box(x, .4f, .33f, w - .1f, .5f, .05f, .03f, front);
        s.Gloss = .1f;
        s.Glow = .45f;
        // The layers step forward so that none hides the next: the front ends at z = .355, the
        // window at .367 and the buns at .40.
        s.Box(x, .37f, .352f, w - .26f, .28f, .03f, .02f, 0xFFB04A);
        s.Glow = .1f;
        s.Gloss = .3f;
        for (int i = -1; i <= 1; i++)
            s.Bead(x + i * w * .18f, .32f, .37f, w * .085f, .055f, .03f, bun);
        s.Glow = 0;
        s.Gloss = .5f;
        s.Box(x, .262f, .372f, w - .26f, .02f, .03f, .008f, Tints.Sun);
        s.Rod(Tints.Sun, (x - w * .32f, .58f, .39f, .02f), (x + w * .32f, .58f, .39f, .02f));
        for (int i = 0; i < 4; i++)
            s.Bead(x + (i - 1.5f) * w * .2f, .745f, .34f, .035f, .035f, .025f, Tints.Sun);
    }

    /// <summary>Two rings of a hob at the height of the worktop.</summary>
    public static void Hob(this Solid s, float x, float y, float w, uint ring)
    {
        s.Gloss = .3f;
        // Ring centres are .48 * w apart and the radii .19 * w, which leaves .1 * w between the
        // two.
        foreach (int k in (int[])[-1, 1])
            s.Turn(x + k * w * .24f, y, 0, ring, (w * .19f, 0), (w * .18f, .018f), (0, .018f));
    }

    /// <summary>A cooking pot with a lid.</summary>
    public static void Pot(this Solid s, float x, float y, float z, float r, uint colour, uint lid)
    {
        s.Gloss = .35f;
        s.Turn(x, y, z, colour, (r * .9f, 0), (r, r * .15f), (r, r * .95f), (r * 1.06f, r));
        // Begins at the height and radius where the pot's rim ends, r and 1.06 * r, so no gap
        // shows. The knob's underside, at 1.29 * r, sinks into the lid's top at 1.34 * r.
        s.Turn(x, y + r, z, lid, (r * 1.06f, 0), (r * .8f, r * .22f), (0, r * .34f));
        s.Bead(x, y + r * 1.44f, z, r * .17f, r * .15f, r * .17f, 0xFFC84A);
        foreach (int k in (int[])[-1, 1])
            s.Rod(colour, (x + k * r, y + r * .62f, z - r * .3f, r * .09f), (x + k * r * 1.32f, y + r * .66f, z, r * .09f), (x + k * r, y + r * .62f, z + r * .3f, r * .09f));
    }

    public static void Cup(this Solid s, float x, float y, float z, uint colour)
    {
        s.Lathe(x, y, z, colour, (0, 0), (.045f, 0), (.07f, .05f), (.075f, .1f), (.065f, .1f));
        // The drink is an almost flat disc below the rim. Its radius of .067 stays inside the
        // wall, which is about .073 wide at that height.
        s.Lathe(x, y + .08f, z, 0xB8704A, (.067f, 0), (0, .001f));
        s.Rod(colour, (x + .07f, y + .08f, z, .01f), (x + .115f, y + .06f, z, .01f), (x + .06f, y + .025f, z, .01f));
    }

    public static void Teapot(this Solid s, float x, float y, float z, float k, uint colour)
    {
        s.Lathe(x, y, z, colour, (0, 0), (.08f * k, 0), (.135f * k, .06f * k), (.13f * k, .13f * k), (.07f * k, .19f * k), (0, .21f * k));
        s.Ball(x, y + .225f * k, z, .025f * k, .025f * k, .025f * k, 0xFFC84A);
        // The spout goes to +x and the handle to -x, the same side as a cup's spout-side handle
        // would take, so turn the frame to pour the other way.
        s.Rod(colour, (x + .1f * k, y + .06f * k, z, .035f * k), (x + .18f * k, y + .1f * k, z, .022f * k), (x + .22f * k, y + .18f * k, z, .018f * k));
        s.Rod(colour, (x - .1f * k, y + .16f * k, z, .014f * k), (x - .21f * k, y + .14f * k, z, .014f * k), (x - .11f * k, y + .05f * k, z, .014f * k));
    }

    public static void Pumpkin(this Solid s, float x, float y, float z, float k)
    {
        for (int i = 0; i < 8; i++)
        {
            var (si, c) = MathF.SinCos(i * MathF.Tau / 8);
            // Eight balls only .057 * k apart but .07 * k in radius overlap into one ribbed body
            // that stands on y. The u suffixes are needed: without them the choice between two
            // ints is an int, which doesn't convert to uint by itself.
            s.Ball(x + c * .075f * k, y + .085f * k, z + si * .075f * k, .07f * k, .085f * k, .07f * k, i % 2 == 0 ? 0xFF9A2Eu : 0xFFAE48u);
        }
        s.Rod(0x6DA646, (x, y + .15f * k, z, .022f * k), (x + .01f * k, y + .2f * k, z, .015f * k), (x + .04f * k, y + .23f * k, z, .014f * k));
    }

    /// <summary>Four legs, a seat and whatever back the style wants; looks to +z.</summary>
    public static void Chair(this Solid s, float x, float z, float turn, uint wood, uint pad, Action back) => s.In(x, 0, z, () =>
    {
        s.Gloss = .15f;
        foreach (int i in (int[])[-1, 1])
            foreach (int k in (int[])[-1, 1])
                s.Rod(wood, (i * .2f, .025f, k * .2f, .022f), (i * .17f, .42f, k * .17f, .032f));
        s.Box(0, .44f, 0, .46f, .06f, .46f, .03f, wood);
        s.Gloss = .03f;
        // A Plate faces +z, so the tilt of -90 lays it on the seat with its bulge upwards.
        s.In(0, .485f, .01f, () => s.Plate(0, 0, 0, .05f, pad, Oval(.2f, .2f), .025f), tilt: -90);
        s.Gloss = .15f;
        // Runs inside the chair's frame with the wood's gloss set again, so the back is drawn
        // round the chair's middle, above a seat whose top is at .47, and turns with it.
        back();
    }, turn);

    /// <summary>
    /// x and z are half the distances between the legs. Each tapers from r at height h to .6 * r at
    /// the floor.
    /// </summary>
    public static void Legs(this Solid s, float x, float z, float h, float r, uint colour)
    {
        foreach (int i in (int[])[-1, 1])
            foreach (int k in (int[])[-1, 1])
                s.Turn(i * x, 0, k * z, colour, (r * .6f, 0), (r, h));
    }
}
