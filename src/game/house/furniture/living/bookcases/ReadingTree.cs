/*
 * Builds a bookcase as a tree: trunk and roots first, then three boards held by branches, then
 * books, leaves and an owl. The boards table drives the shelves, but the books carry their own
 * heights.
 */
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Living;

static class ReadingTree
{
    [Template("Furniture/Bookcase/ForestNook")]
    static SceneObject Template() => Piece.Of(Build);

    static void Build(Solid s)
    {
        s.Gloss = .05f;
        s.Rod(Bark, (0, .17f, 0, .17f), (.02f, .44f, -.04f, .13f), (-.04f, 1.1f, -.06f, .12f), (.02f, 1.8f, -.04f, .08f));
        foreach (var (x, z) in new[] { (-.36f, .08f), (.36f, .04f), (-.08f, .24f), (.16f, .22f) })
            s.Rod(Bark, (x * .2f, .24f, z * .3f, .09f), (x * .6f, .08f, z * .7f, .075f), (x, .035f, z, .035f));
        (float y, float a, float b)[] boards = [(.42f, -.64f, .5f), (.86f, -.42f, .66f), (1.3f, -.62f, .44f)];
        // a and b are the left and right ends; -.64 and .5 give a centre of -.07 and a width of
        // 1.14.
        foreach (var (y, a, b) in boards)
        {
            s.Box((a + b) / 2, y, .04f, b - a, .06f, .3f, .028f, Honey);
            foreach (float e in new[] { a, b })
                s.Rod(Bark, (0, y - .3f, -.04f, .06f), (e * .5f, y - .2f, 0, .045f), (e * .84f, y - .03f, .02f, .03f));
        }
        // Book heights are board height plus .03, so they must change together with the table
        // above.
        s.Books(-.58f, -.16f, .45f, .05f, .34f, 3);
        s.Books(.16f, .58f, .89f, .05f, .32f, 5);
        s.Books(-.56f, -.2f, 1.33f, .05f, .3f, 7);
        s.Mushroom(.32f, .45f, .06f, .094f, .144f);
        // The test is strict, so a radius of exactly .26 gets Fern.
        foreach (var (x, y, z, r) in new[] { (0f, 1.98f, 0f, .34f), (-.4f, 1.86f, 0f, .26f), (.4f, 1.84f, .02f, .27f), (-.2f, 2.12f, .02f, .24f),
            (.22f, 2.1f, 0f, .25f), (0, 1.86f, .1f, .24f) })
            s.Bead(x, y, z, r, r * .86f, r * .7f, r > .26f ? Leaf : Fern);
        s.Owl(.26f, 1.33f, .06f, 1);
    }
}
