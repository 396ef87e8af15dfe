/*
 * Models a tree-stump basin with a twig-framed mirror. Template passes Build to Piece.Of. Build
 * turns the stump, adds roots and a leaf-green bowl, then builds the mirror in a local frame
 * before placing its posts and the small extras. The stump's top at .8 is the base height for the
 * bowl, spout and posts.
 */
using static Lunvik.House.Furniture.Forms;
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Household;

static class TwigBasin
{
    [Template("Furniture/Basin/ForestNook")]
    static SceneObject Template() => Piece.Of(Build);

    /// <summary>A stump, a leaf that holds water, twigs round the mirror. The hedgehog's sponge is drying.</summary>
    static void Build(Solid s)
    {
        s.Gloss = .08f;
        s.Turn(0, 0, 0, Trunk, (.42f, 0), (.31f, .12f), (.27f, .4f), (.32f, .68f), (.4f, .78f), (.38f, .8f));
        s.Turn(0, .8f, 0, 0xEBB87C, (.38f, 0), (0, .006f));
        // Uneven, hand-set angles in radians keep the roots from looking regular. Each root falls
        // from .16 to .02 as it runs outward.
        foreach (float a in (float[])[.4f, 2.1f, 3.9f, 5.4f])
        {
            var (si, co) = MathF.SinCos(a);
            s.Rod(Trunk, (co * .28f, .16f, si * .26f, .07f), (co * .42f, .04f, si * .36f, .05f), (co * .52f, .02f, si * .42f, .02f));
        }
        s.Gloss = .35f;
        s.Turn(0, .8f, .03f, Moss, (.1f, 0), (.24f, .06f), (.32f, .14f), (.3f, .145f), (.2f, .08f));
        // At this height the bowl's wall spans roughly .23 to .28, so a radius of .245 meets it
        // without showing outside.
        s.Turn(0, .9f, .03f, 0xBDEFF6, (.245f, 0), (0, .004f));
        s.Gloss = .08f;
        s.Rod(Bark, (0, .8f, -.24f, .035f), (0, 1.06f, -.26f, .032f), (0, 1.12f, -.14f, .03f), (0, 1.06f, -.08f, .028f));
        s.In(0, 1.52f, -.26f, () =>
        {
            for (int i = 0; i < 10; i++)
            {
                var (si, co) = MathF.SinCos(i * .628f);
                // Twigs start .628 radians apart but span .85, so each overlaps the next by about
                // .22. Odd ones sit .03 forward, which keeps crossing twigs out of the same plane.
                var (s2, c2) = MathF.SinCos(i * .628f + .85f);
                s.Rod(i % 2 == 0 ? Trunk : Bark, (co * .34f, si * .36f, i % 2 * .03f, .035f), (c2 * .36f, s2 * .38f, i % 2 * .03f, .03f));
            }
            s.Glass(0, 0, .0f, Oval(.33f, .35f));
            s.Gloss = .1f;
            for (int i = 0; i < 7; i++)
            {
                var (si, co) = MathF.SinCos(i * .45f - .2f);
                // The lambda captures the loop's single i, so the leaf colours are right only if
                // In runs it before returning. Odd leaves get 50 degrees of extra roll: the first
                // three are at -100, -24 and -48.
                s.In(co * .37f, si * .39f, .05f, () => s.Bead(0, .06f, 0, .045f, .085f, .018f, i % 2 == 0 ? Moss : Light), roll: i * 26 - 100 + i % 2 * 50);
            }
        });
        s.Gloss = .08f;
        s.Rod(Trunk, (-.2f, .8f, -.26f, .04f), (-.24f, 1.2f, -.27f, .03f));
        s.Rod(Trunk, (.2f, .8f, -.26f, .04f), (.24f, 1.2f, -.27f, .03f));
        s.Mushroom(.42f, 0, .24f, .13f, .17f);
        // A base height of .5 puts this one on the stump's side instead of the floor.
        s.Mushroom(-.3f, .5f, .2f, .09f, .04f, 0xE9A552);
        s.Gloss = .02f;
        s.Bead(.3f, .85f, .2f, .065f, .045f, .05f, 0xFFD25A);
    }
}
