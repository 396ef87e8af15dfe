/*
 * Shapes a fountain from turned profiles and glowing drops, and a flat stepping stone from a
 * profile of its own.
 */
namespace Lunvik.House.Outdoors;

static class Fountain
{
    /// <summary>A fountain with a stone basin.</summary>
    public static void Build(Solid s)
    {
        s.Gloss = .2f;
        // The pairs are radius and height, from the foot over the rim and down inside to the water
        // at .3.
        s.Lathe(0, 0, 0, 0xFFF3E4, (.8f, 0), (.86f, .06f), (.84f, .3f), (.9f, .36f), (.84f, .42f), (.74f, .4f), (.72f, .3f));
        s.Lathe(0, .3f, 0, 0x6FD8E8, (.74f, 0), (0, .01f));
        s.Lathe(0, .3f, 0, 0xFFF3E4, (.16f, 0), (.09f, .12f), (.09f, .46f), (.36f, .58f), (.42f, .66f), (.36f, .68f), (.32f, .62f));
        s.Lathe(0, .9f, 0, 0x8FE8F2, (.34f, 0), (0, .02f));
        s.Glow = .2f;
        for (int i = 0; i < 7; i++)
        {
            var (si, co) = MathF.SinCos(i * MathF.Tau / 7);
            for (int j = 0; j < 5; j++)
            {
                // Runs from 0 to 1 along a jet: the drops start at radius .4 and height .9 and end
                // at .6 and .35, still inside the basin.
                float t = j / 4f;
                s.Ball(co * (.4f + t * .2f), .9f - t * t * .55f, si * (.4f + t * .2f), .035f, .055f, .035f, 0xC8F6FF);
            }
        }
        s.Ball(0, 1.02f, 0, .09f, .14f, .09f, 0xD8FAFF);
        s.Glow = 0;
    }

    public static void Stone(Solid s, float x, float y, float z, float r = .34f) => s.Lathe(x, y, z, 0xE8DCEB, (r, 0), (r - .01f, .05f), (r - .06f, .07f), (0, .07f));
}
