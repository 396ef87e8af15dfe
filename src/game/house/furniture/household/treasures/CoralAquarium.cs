/*
 * Builds an aquarium on legs from primitive shapes, with a castle, weeds, bubbles and fish inside.
 * Template hands Build to Piece.Of, and Build does nothing but issue calls on the Solid it
 * receives. Gloss and Glow are state on that Solid: each assignment is meant for the shapes after
 * it, so moving a shape past one changes its look. Positions are absolute except in the side
 * scenes, which s.In places in a frame of their own.
 */
using static Lunvik.House.Furniture.Forms;
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Household;

static class CoralAquarium
{
    [Template("Furniture/Treasure/SeaShell")]
    static SceneObject Template() => Piece.Of(Build);

    /// <summary>Clear water, a castle, and a fish that looks back.</summary>
    static void Build(Solid s)
    {
        s.Gloss = .3f;
        s.Legs(.62f, .2f, .16f, .07f, Sun);
        s.Box(0, .34f, 0, 1.5f, .4f, .58f, .08f, Lilac);
        s.Box(0, .55f, 0, 1.58f, .08f, .64f, .035f, Pearl);
        // Ten beads at a pitch of .15 run from x = -.675 to .675, so the row stays centred;
        // another count needs another start.
        for (int i = 0; i < 10; i++)
            s.Bead(-.675f + i * .15f, .51f, .29f, .08f, .065f, .035f, i % 2 == 0 ? Pearl : Mauve);
        s.Fan(0, .2f, .29f, .2f, 7, 140, Mauve, Pearl);
        s.Gloss = .25f;
        s.Glow = .35f;
        // Panes go at the back and, in the loop below, at both sides. The front gets none, so the
        // fish are seen directly.
        s.Box(0, .98f, -.24f, 1.4f, .8f, .04f, .01f, 0x7FD6F0);
        foreach (int k in (int[])[-1, 1])
            s.Box(k * .69f, .98f, 0, .02f, .8f, .5f, .004f, 0x8FE0F4);
        s.Box(0, 1.34f, 0, 1.38f, .02f, .48f, .004f, 0xC8F4FC);
        s.Glow = .1f;
        s.Box(0, .62f, 0, 1.38f, .06f, .48f, .02f, 0xFFE0A8);
        s.Glow = 0;
        s.Gloss = .35f;
        foreach (int i in (int[])[-1, 1])
            foreach (int k in (int[])[-1, 1])
                s.Rod(Pearl, (i * .7f, .58f, k * .26f, .028f), (i * .7f, 1.38f, k * .26f, .028f));
        s.Box(0, 1.41f, 0, 1.5f, .07f, .6f, .03f, Pearl);
        s.Fan(0, 1.4f, 0, .34f, 9, 165, Lilac, Mauve);
        s.Gloss = .7f;
        s.Bead(0, 1.47f, .1f, .06f, .06f, .06f, 0xFFE9F2);
        // This faint glow covers the fish, weeds, castle and bubbles, until the last line sets it
        // back to 0.
        s.Glow = .12f;
        s.Gloss = .3f;
        // Draws one fish around (x, y, z), with k scaling each offset and size: at k = 1.4 the
        // tail ends .21 behind the centre. The tail points to -x, and the only eye sits towards
        // +z, so the fish has to be viewed from that side.
        void Fish(float x, float y, float z, float k, uint a, uint b)
        {
            s.Bead(x, y, z, .1f * k, .075f * k, .045f * k, a);
            s.Rod(b, (x - .08f * k, y, z, .02f * k), (x - .15f * k, y + .05f * k, z, .03f * k));
            s.Rod(b, (x - .08f * k, y, z, .02f * k), (x - .15f * k, y - .05f * k, z, .03f * k));
            // The band is slightly taller and deeper than the body (.078 against .075, .047
            // against .045), so it shows around it instead of vanishing inside.
            s.Bead(x - .01f * k, y, z, .025f * k, .078f * k, .047f * k, b);
            s.Bead(x + .055f * k, y + .015f * k, z + .036f * k, .02f * k, .02f * k, .01f * k, 0xFFFFFF);
            s.Bead(x + .06f * k, y + .015f * k, z + .045f * k, .011f * k, .012f * k, .006f * k, Plum);
        }
        Fish(-.38f, 1.02f, .12f, 1.4f, 0xFF8A3A, 0xFFF6E6);
        Fish(.1f, 1.1f, .14f, 1f, 0xFFD83A, Violet);
        Fish(.46f, .9f, .14f, 1.15f, Rose, Blush);
        foreach (int k in (int[])[-1, 1])
        {
            // The quarter turn lays this small scene along a side pane, its local x running
            // through the depth of the tank. The frame keeps y at 0, so heights match those of the
            // main tank.
            s.In(k * .685f, 0, 0, () =>
            {
                Fish(k * -.04f, 1.08f, 0, .9f, 0xFFD83A, 0xFF8A3A);
                s.Rod(0x4FB86A, (-.15f, .62f, 0, .02f), (-.12f, .78f, 0, .022f), (-.16f, .92f, 0, .008f));
                s.Rod(0x7CD07A, (.14f, .62f, 0, .02f), (.11f, .72f, 0, .022f), (.14f, .82f, 0, .008f));
            }, turn: k * 90);
        }
        // The tower ends at .64 + .25 = .89, just where the roof on the next line begins; move
        // both together.
        s.Turn(.22f, .64f, -.06f, Mauve, (.1f, 0), (.09f, .2f), (.115f, .21f), (.115f, .25f), (0, .25f));
        s.Turn(.22f, .89f, -.06f, Coral, (.1f, 0), (0, .14f));
        s.Turn(.08f, .64f, -.04f, Mauve, (.07f, 0), (.065f, .12f), (.08f, .13f), (.08f, .16f), (0, .16f));
        s.Plate(.22f, .72f, .035f, .02f, Violet, Arch(.07f, .11f));
        // h is the full height of a weed, bent at 35 and 70 percent of it. The u suffixes make c a
        // uint; plain literals would make it an int, which does not convert implicitly.
        foreach (var (x, h, c) in new[] { (-.56f, .5f, 0x4FB86Au), (-.47f, .34f, 0x7CD07Au), (.56f, .42f, 0x4FB86Au), (.48f, .26f, 0x7CD07Au) })
            s.Rod(c, (x, .64f, .02f, .028f), (x + .04f, .64f + h * .35f, .02f, .026f), (x - .03f, .64f + h * .7f, .02f, .022f), (x + .02f, .64f + h, .02f, .008f));
        s.Star(-.2f, .7f, .14f, .07f, Coral);
        // Bubbles zigzag by .03 and rise from y = .8 to 1.225, below the water surface at 1.34,
        // while their size cycles through three steps.
        for (int i = 0; i < 6; i++)
            s.Bead(-.14f + i % 2 * .03f, .8f + i * .085f, .08f, .014f + i % 3 * .006f, .014f + i % 3 * .006f, .014f, 0xFFFFFF);
        s.Glow = 0;
    }
}
