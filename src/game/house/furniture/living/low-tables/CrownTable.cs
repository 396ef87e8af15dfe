/*
 * Builds a low table from a large crown with a red top, and sets an open box of chocolates on it
 * with the lid beside it.
 */
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Living;

static class CrownTable
{
    [Template("Furniture/LowTable/RoyalRest")]
    static SceneObject Template() => Piece.Of(Build);

    static void Build(Solid s)
    {
        s.Gloss = .45f;
        s.Crown(0, 0, 0, .5f, .56f, 8, Sun);
        s.Lathe(0, 0, 0, Coral, (.53f, .05f), (.55f, .09f), (.53f, .13f));
        s.Gloss = .1f;
        s.Lathe(0, .3f, 0, Coral, (.5f, 0), (.54f, .06f), (.5f, .1f), (0, .1f));
        // chocolates; the best one has been eaten
        s.Turned(-.06f, .4f, 0, 0, 20, 0, () =>
        {
            s.Box(0, .03f, 0, .4f, .06f, .32f, .015f, Cream);
            s.Box(0, .035f, 0, .34f, .06f, .26f, .01f, Coral);
            // The remainder gives the column and the whole-number quotient the row, so the skipped
            // i = 6 is column 2, row 1, leaving a gap at x = .04, z = 0.
            for (int i = 0; i < 12; i++)
            if (i != 6)
                s.Ball(-.12f + i % 4 * .08f, .08f, -.08f + i / 4 * .08f, .032f, .028f, .032f, i % 3 == 0 ? 0xFFE6C0u : 0x9A5A3Au);
        });
        s.Turned(.26f, .42f, .16f, 0, -30, 0, () => s.Box(0, 0, 0, .4f, .03f, .32f, .014f, Sun));
    }
}
