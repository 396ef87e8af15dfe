/*
 * Draws a curtained window for both outer walls, from the glowing view at the back to the curtain
 * rail in front. It draws relative to the Solid's At, which it leaves alone, but it ends with
 * Gloss at .4 and Glow at 0.
 */
namespace Lunvik.House.Cottage;

static class Windows
{
    /// <summary>A window with curtains in the wall at x = 0, looking to x; the garden shines through it.</summary>
    public static void Window(Solid s, float z)
    {
        s.Gloss = 0;
        s.Glow = .75f;
        s.Box(.012f, 1.66f, z, .03f, 1.1f, 1.2f, .005f, 0x9FE2FA);
        s.Ball(.02f, 1.24f, z + .3f, .02f, .3f, .45f, 0x8FD65A);
        s.Ball(.02f, 1.16f, z - .35f, .025f, .26f, .4f, 0x74C450);
        s.Ball(.022f, 1.9f, z - .2f, .015f, .07f, .2f, 0xFFFFFF);
        s.Ball(.022f, 1.96f, z - .12f, .015f, .09f, .1f, 0xFFFFFF);
        s.Glow = 0;
        s.Gloss = .1f;
        foreach (float d in new[] { -.62f, 0, .62f })
            s.Box(.05f, 1.66f, z + d, .08f, 1.2f, d == 0 ? .045f : .08f, .02f, 0xFFFDF6);
        // The middle bar is the thin one. The exact comparison holds because 1.69f is the same
        // literal in both places: change them together.
        foreach (float y in (float[])[1.1f, 1.69f, 2.22f])
            s.Box(.05f, y, z, .08f, y == 1.69f ? .045f : .08f, 1.3f, .02f, 0xFFFDF6);
        s.Box(.1f, 1.06f, z, .22f, .05f, 1.44f, .02f, 0xFFFDF6);
        // Folds .085 wide every .075 overlap, and their depth alternates between .09 and .13.
        for (int i = 0; i < 5; i++)
            foreach (int k in (int[])[-1, 1])
                s.Box(.11f, 1.62f, z + k * (.56f + i * .075f), .09f + (i % 2) * .04f, 1.4f, .085f, .04f, 0xFFD98A);
        s.Gloss = .4f;
        s.Box(.13f, 2.34f, z, .05f, .05f, 2f, .025f, 0xE2A566);
        s.Ball(.13f, 2.34f, z - 1.02f, .05f, .05f, .05f, 0xE2A566);
        s.Ball(.13f, 2.34f, z + 1.02f, .05f, .05f, .05f, 0xE2A566);
    }
}
