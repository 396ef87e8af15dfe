/*
 * Puts together kitchen things from boxes, turned profiles, rods and beads. The methods set Gloss,
 * and Oven also Glow, on the Solid before the pieces they are meant for; these values stay on
 * afterwards, so the order of the lines matters and the next thing drawn inherits the last ones.
 * Chair builds inside In, so its parts and the caller's back are placed from the middle of its
 * foot and turn together. Legs sets no gloss and takes what is on.
 */
namespace Lunvik.House.Furniture.Household;

static partial class Forms
{
    /// <summary>A cooking pot with a lid.</summary>
    public static void Pot(this Solid s, float x, float y, float z, float r, uint colour, uint lid)
    {
        s.Gloss = .35f;
        s.Turn(x, y, z, colour, (r * .9f, 0), (r, r * .15f), (r, r * .95f), (r * 1.06f, r));
        // The lid begins at 1.06 r, where the pot's rim ends, and rises to 1.34 r; the ball's
        // lower end at 1.29 r sinks into it.
        s.Turn(x, y + r, z, lid, (r * 1.06f, 0), (r * .8f, r * .22f), (0, r * .34f));
        s.Bead(x, y + r * 1.44f, z, r * .17f, r * .15f, r * .17f, 0xFFC84A);
        // The handle's ends lie 1.04 r from the axis, so with a radius of .09 r they reach into
        // the wall.
        foreach (int k in (int[])[-1, 1])
            s.Rod(colour, (x + k * r, y + r * .62f, z - r * .3f, r * .09f), (x + k * r * 1.32f, y + r * .66f, z, r * .09f), (x + k * r, y + r * .62f, z + r * .3f, r * .09f));
    }

    /// <summary>Cupboards under a worktop, .6 deep.</summary>
    public static void Cupboards(this Solid s, float x, float w, int doors, uint body, uint door, uint knob)
    {
        s.Gloss = .15f;
        s.Box(x, .07f, -.03f, w - .06f, .14f, .54f, .02f, body);
        s.Box(x, .48f, 0, w, .72f, .6f, .04f, body);
        for (int i = 0; i < doors; i++)
        {
            // m is the middle of this door's equal share q of the width.
            float q = w / doors, m = x - w / 2 + (i + .5f) * q;
            s.Box(m, .48f, .3f, q - .07f, .6f, .05f, .02f, door);
            // Doors in the left half have their knob on the right, the others on the left: of two
            // doors the knobs meet in the middle, a single door has it on the left. Knobs leaves
            // the gloss at .15, as the next door needs it.
            s.Knobs(knob, .028f, (m + (i * 2 + 1 < doors ? 1 : -1) * (q / 2 - .09f), .62f, .34f));
        }
    }

    /// <summary>An oven whose window shows what bakes in it.</summary>
    public static void Oven(this Solid s, float x, float w, uint body, uint front, uint metal, uint bun = 0xE89A4A)
    {
        s.Gloss = .35f;
        s.Box(x, .45f, .01f, w, .8f, .64f, .06f, body);
        s.Box(x, .4f, .33f, w - .1f, .5f, .05f, .03f, front);
        s.Gloss = .1f;
        // The window glows most and the buns a little; Glow goes back to 0 before the metal is
        // drawn.
        s.Glow = .45f;
        s.Box(x, .37f, .352f, w - .26f, .28f, .03f, .02f, 0xFFB04A);
        s.Glow = .1f;
        s.Gloss = .3f;
        for (int i = -1; i <= 1; i++)
            s.Bead(x + i * w * .18f, .32f, .37f, w * .085f, .055f, .03f, bun);
        s.Glow = 0;
        s.Gloss = .5f;
        s.Box(x, .262f, .372f, w - .26f, .02f, .03f, .008f, metal);
        s.Rod(metal, (x - w * .32f, .58f, .39f, .02f), (x + w * .32f, .58f, .39f, .02f));
        // The four knobs stand at -.3, -.1, .1 and .3 of w.
        for (int i = 0; i < 4; i++)
            s.Bead(x + (i - 1.5f) * w * .2f, .745f, .34f, .035f, .035f, .025f, metal);
    }

    /// <summary>Two rings of a hob at the height of the worktop.</summary>
    public static void Hob(this Solid s, float x, float y, float w, uint ring)
    {
        s.Gloss = .3f;
        foreach (int k in (int[])[-1, 1])
            s.Turn(x + k * w * .24f, y, 0, ring, (w * .19f, 0), (w * .18f, .018f), (0, .018f));
    }

    public static void Cup(this Solid s, float x, float y, float z, uint colour)
    {
        s.Gloss = .4f;
        // The profile runs up the outside, over the rim and down to an inner floor at .05, which
        // makes the cup hollow.
        s.Turn(x, y, z, colour, (0, 0), (.03f, 0), (.05f, .035f), (.052f, .08f), (.044f, .08f), (.04f, .05f), (0, .05f));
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
        // Plate faces +z, so a tilt of -90 lays the pad on the seat.
        s.In(0, .485f, .01f, () => s.Plate(0, 0, 0, .05f, pad, Oval(.2f, .2f), .025f), tilt: -90);
        s.Gloss = .15f;
        back();
    }, turn);

    public static void Legs(this Solid s, float x, float z, float h, float r, uint colour)
    {
        // x and z are the distances from the middle, not a place.
        foreach (int i in (int[])[-1, 1])
            foreach (int k in (int[])[-1, 1])
                s.Turn(i * x, 0, k * z, colour, (r * .6f, 0), (r, h));
    }
}
