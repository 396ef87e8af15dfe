/*
 * Builds a low table as a tree stump with growth rings, six roots and a tiny door, with mushrooms
 * around it and a cup and a snail on top.
 */
using static Lunvik.House.Furniture.Forms;
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Living;

static class MousesStump
{
    [Template("Furniture/LowTable/ForestNook")]
    static SceneObject Template() => Piece.Of(Build);

    static void Build(Solid s)
    {
        s.Gloss = .06f;
        s.Lathe(0, 0, 0, Bark, (.56f, 0), (.48f, .08f), (.46f, .36f), (.5f, .42f), (.46f, .44f));
        s.Lathe(0, .44f, 0, Honey, (.47f, -.01f), (.46f, .01f), (0, .01f));
        // The rings lie at .452, a hair above the wood at .45, so the two surfaces do not
        // coincide.
        for (int i = 1; i < 4; i++)
            s.Lathe(0, .452f, 0, 0xE0A060, (i * .11f, 0), (i * .11f + .025f, 0));
        for (int i = 0; i < 6; i++)
        {
            // The step is a sixth of a turn; starting at 1.72 leaves the door, turned by 24
            // degrees, between two roots.
            var (si, c) = MathF.SinCos(i * 1.047f + 1.72f);
            s.Rod(Bark, (c * .4f, .2f, si * .4f, .08f), (c * .54f, .07f, si * .54f, .07f), (c * .68f, .02f, si * .68f, .03f));
        }
        // somebody small lives here
        s.Turned(0, 0, 0, 0, 24, 0, () =>
        {
            // Larger than the door and set .02 further back, so it shows as a frame around it.
            s.Board(0, .17f, .48f, .06f, .02f, 0xFFD98A, Soft(2, (-.11f, -.16f), (.11f, -.16f), (.12f, .12f), (0, .2f), (-.12f, .12f)));
            s.Board(0, .16f, .5f, .05f, .02f, Cap, Soft(2, (-.08f, -.15f), (.08f, -.15f), (.09f, .1f), (0, .16f), (-.09f, .1f)));
            s.Ball(.045f, .13f, .53f, .014f, .014f, .014f, Sun);
        });
        s.Mushroom(-.12f, 0, .62f, .086f, .132f);
        s.Mushroom(.62f, 0, .2f, .062f, .096f);
        s.Gloss = .3f;
        s.Cup(.14f, .455f, .12f, Moss);
        s.Snail(-.18f, .455f, -.06f, 1);
    }
}
