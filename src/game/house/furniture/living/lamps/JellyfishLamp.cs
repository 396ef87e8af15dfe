/*
 * Builds a floor lamp as a jellyfish hanging from a curved stand: a glowing bell with a frilled
 * rim, six tentacles and a small face. The bell's axis is at x = .16, and rim, tentacles and face
 * are placed around it, so they must move together.
 */
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Living;

static class JellyfishLamp
{
    [Template("Furniture/FloorLamp/SeaShell")]
    static SceneObject Template() => Piece.Of(Build);

    static void Build(Solid s)
    {
        s.Gloss = .45f;
        s.Lathe(-.24f, 0, 0, Sun, (0, 0), (.2f, 0), (.2f, .03f), (.05f, .06f), (0, .06f));
        s.Rod(Sun, (-.24f, .04f, 0, .022f), (-.28f, 1.1f, 0, .02f), (-.14f, 1.78f, 0, .02f), (.1f, 1.86f, 0, .018f), (.16f, 1.7f, 0, .016f));
        s.Gloss = .1f;
        s.Glow = .45f;
        s.Lathe(.16f, 1.3f, 0, Lilac, (.1f, .02f), (.32f, 0), (.34f, .06f), (.3f, .2f), (.2f, .32f), (.08f, .38f), (0, .39f));
        for (int i = 0; i < 12; i++)
        {
            var (si, c) = MathF.SinCos(i * MathF.Tau / 12);
            s.Ball(.16f + c * .31f, 1.31f, si * .31f, .065f, .055f, .065f, Pearl);
        }
        s.Glow = .25f;
        for (int i = 0; i < 6; i++)
        {
            var (si, c) = MathF.SinCos(i * MathF.Tau / 6 + .3f);
            // Lengths repeat as .5, .62, .74, so tentacles i and i + 3, which hang opposite each
            // other, match in length but differ in colour.
            float x = .16f + c * .17f, z = si * .17f, l = .5f + i % 3 * .12f;
            s.Rod(i % 2 == 0 ? Violet : 0xFFB0D0, (x, 1.32f, z, .025f), (x + .05f, 1.32f - l * .35f, z, .022f),
                (x - .04f, 1.32f - l * .7f, z, .018f), (x + .03f, 1.32f - l, z, .008f));
        }
        // Without this the face would glow with the tentacles and stand out less from the bell.
        s.Glow = 0;
        s.Turned(.16f, 1.44f, 0, 0, 24, 0, () =>
        {
            foreach (int k in (int[])[-1, 1])
            {
                s.Bead(k * .085f, .03f, .302f, .024f, .03f, .014f, 0x5A3C90);
                s.Bead(k * .15f, -.02f, .285f, .032f, .018f, .014f, 0xFF9AC0);
            }
            s.Rod(0x5A3C90, (-.03f, .005f, .322f, .007f), (0, -.012f, .326f, .007f), (.03f, .005f, .322f, .007f));
        });
    }
}
