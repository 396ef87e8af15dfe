/*
 * Models small animals from balls, rods, cushions and cones added to a Solid, with k as the size.
 * Most add the position and multiply by k in every coordinate; Curled and Kitten open a frame at
 * the position and draw round its origin instead. Paired parts come from loops over -1 and 1 that
 * mirror them. Snail and Ladybird take whatever Gloss the caller has set, while the others set
 * their own, so the order of calls can change how those two look.
 */
namespace Lunvik.House.Furniture;

/// <summary>Who lives on furniture.</summary>
static partial class Forms
{
    public static void Snail(this Solid s, float x, float y, float z, float k)
    {
        // Each point is x, y, z and the rod's radius there. The body thickens from the tail and
        // bends upwards at +x, where the head and the horns are.
        s.Rod(0xFFE0B0, (x - .09f * k, y + .01f * k, z, .012f * k), (x, y + .02f * k, z, .025f * k), (x + .08f * k, y + .03f * k, z, .022f * k),
            (x + .1f * k, y + .08f * k, z, .022f * k));
        s.Ball(x - .01f * k, y + .075f * k, z, .06f * k, .06f * k, .04f * k, 0xFF9A6A);
        s.Ball(x - .01f * k, y + .08f * k, z + .02f * k, .032f * k, .032f * k, .03f * k, 0xFFD08A);
        foreach (int e in (int[])[-1, 1])
            s.Rod(0xFFE0B0, (x + .105f * k, y + .09f * k, z + e * .01f * k, .005f * k), (x + .125f * k, y + .135f * k, z + e * .02f * k, .008f * k));
    }

    public static void Ladybird(this Solid s, float x, float y, float z, float k)
    {
        // Seen from +z: the body is only .035 deep, and its spots are on the front alone.
        s.Ball(x, y, z, .05f * k, .06f * k, .035f * k, 0xF4483E);
        s.Ball(x, y + .055f * k, z, .03f * k, .025f * k, .025f * k, 0x4A2040);
        // At k = 1 the body's surface is about .030 in front of the middle at the upper spots.
        // Centred at .027 with a depth of .008, they reach .035 and stand out by .005; a flatter
        // spot would vanish inside.
        foreach (var (a, b) in new[] { (-.022f, .015f), (.022f, .015f), (-.02f, -.025f), (.02f, -.025f) })
            s.Ball(x + a * k, y + b * k, z + .027f * k, .011f * k, .011f * k, .008f * k, 0x4A2040);
    }

    public static void Bunny(this Solid s, float x, float y, float z, float k)
    {
        // Takes offsets and radii for a bunny of size 1 and puts in position and scale, so the
        // calls below hold plain proportions.
        void B(float a, float b, float c, float ra, float rb, float rc, uint colour) => s.Bead(x + a * k, y + b * k, z + c * k, ra * k, rb * k, rc * k, colour);
        s.Gloss = .02f;
        const uint fur = 0xFFFAF2, ink = 0x5A2A40;
        B(0, .09f, 0, .085f, .1f, .08f, fur);
        B(0, .23f, .02f, .075f, .07f, .068f, fur);
        B(0, .215f, .085f, .014f, .01f, .01f, 0xFF7A9A);
        foreach (int e in (int[])[-1, 1])
        {
            // The ear at +x ends lower and further out (.1, .4) than the other (-.06, .45), so one
            // flops and one stands.
            s.Rod(fur, (x + e * .035f * k, y + .28f * k, z, .02f * k), (x + e * .05f * k, y + .36f * k, z, .026f * k),
                (x + e * (e > 0 ? .1f : .06f) * k, y + (e > 0 ? .4f : .45f) * k, z, .016f * k));
            B(e * .03f, .24f, .083f, .01f, .012f, .008f, ink);
            B(e * .05f, .03f, .07f, .035f, .03f, .05f, fur);
            B(e * .075f, .13f, .05f, .028f, .045f, .03f, fur);
        }
    }

    public static void Owl(this Solid s, float x, float y, float z, float k)
    {
        void B(float a, float b, float c, float ra, float rb, float rc, uint colour) => s.Bead(x + a * k, y + b * k, z + c * k, ra * k, rb * k, rc * k, colour);
        s.Gloss = .02f;
        B(0, .12f, 0, .1f, .13f, .09f, 0xB87848);
        B(0, .09f, .03f, .07f, .085f, .07f, 0xFFE6C0);
        foreach (int e in (int[])[-1, 1])
        {
            B(e * .04f, .18f, .065f, .04f, .04f, .025f, 0xFFF8EC);
            // Pupils end at .096 and the white of the eyes at .09, so the dark part stays in
            // front. Moving one needs the other moved with it.
            B(e * .04f, .18f, .086f, .018f, .018f, .01f, 0x4A2A40);
            B(e * .09f, .11f, .01f, .03f, .08f, .05f, 0x98603A);
            s.Lathe(x + e * .06f * k, y + .22f * k, z, 0xB87848, (.028f * k, 0), (0, .06f * k));
        }
        B(0, .15f, .09f, .013f, .018f, .016f, 0xFFA83A);
    }

    /// <summary>Somebody asleep, rolled up, the tail round the nose.</summary>
    public static void Curled(this Solid s, float x, float y, float z, float k, uint fur, uint tip) => s.Turned(x, y, z, 0, 0, 0, () =>
    {
        s.Gloss = .02f;
        // Roundness 1 makes these cushions ellipsoids given by full width, height and depth, not
        // by radii as for Ball. The body's lowest point is .1 - .11 = -.01 times k, so it sinks a
        // little into what it lies on.
        s.Cushion(0, .1f * k, 0, .5f * k, .22f * k, .4f * k, fur, 1);
        s.Cushion(.13f * k, .15f * k, .12f * k, .22f * k, .18f * k, .2f * k, fur, 1);
        s.Cushion(.15f * k, .12f * k, .2f * k, .1f * k, .08f * k, .12f * k, tip, 1);
        s.Ball(.155f * k, .135f * k, .262f * k, .016f * k, .013f * k, .012f * k, 0x5A2A20);
        foreach (int e in (int[])[-1, 1])
        {
            s.Lathe((.13f + e * .07f) * k, .21f * k, .11f * k, fur, (.045f * k, 0), (0, .09f * k));
            s.Ball((.135f + e * .055f) * k, .17f * k, .205f * k, .02f * k, .007f * k, .01f * k, 0x5A2A20);
        }
        s.Rod(fur, (-.2f * k, .08f * k, -.08f * k, .05f * k), (-.27f * k, .08f * k, .08f * k, .07f * k), (-.14f * k, .08f * k, .22f * k, .075f * k));
        // Starts inside the end of the fur-coloured tail, at nearly the same radius (.073 against
        // .075), so the change of colour shows no step or gap.
        s.Rod(tip, (-.12f * k, .08f * k, .225f * k, .073f * k), (-.02f * k, .07f * k, .25f * k, .035f * k));
    });

    /// <summary>A cat asleep, its head on its paws.</summary>
    public static void Kitten(this Solid s, float x, float y, float z, float k, uint fur, uint light, float turn) => s.In(x, y, z, () =>
    {
        // The numbers from here on are for size 1. The scale given to the frame applies k, so
        // multiplying by k here as well would count it twice.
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
        s.Rod(fur, (-.2f, .06f, -.02f, .035f), (-.22f, .05f, .12f, .035f), (-.08f, .045f, .17f, .03f));
        // Three stripes at x = -.15, -.08 and -.01 arch over the back, following its curve so that
        // they just break the surface. Their colour is fixed and doesn't follow fur.
        for (int i = 0; i < 3; i++)
            s.Rod(0xEA8838, (-.15f + i * .07f, .2f, -.07f, .016f), (-.15f + i * .07f, .225f, .02f, .016f), (-.15f + i * .07f, .19f, .09f, .016f));
    }, turn, scale: k);

    /// <summary>
    /// The bill points to +x and the one eye is on the side towards +z, so turn the frame to show
    /// it. The body reaches .01 * k below y, which lets it sit in water drawn at that height.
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
