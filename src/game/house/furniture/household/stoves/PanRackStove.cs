/*
 * Models a stove below a wooden rack with pans, jars and a loaf. Build ties the parts by numbers:
 * the worktop ends at x .07, where the oven's width of .86 begins, and the rail ends at .86 either
 * way, on the inner faces of the uprights.
 */
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Household;

static class PanRackStove
{
    [Template("Furniture/Stove/SunnyWood")]
    static SceneObject Template() => Piece.Of(Build);

    /// <summary>Pans hang over an oak worktop; three buns are in the oven.</summary>
    static void Build(Solid s)
    {
        s.Cupboards(-.45f, 1f, 2, Honey, Cream, Sun);
        s.Oven(.5f, .86f, Teal, Cream);
        s.Gloss = .15f;
        s.Box(-.45f, .87f, .01f, 1.04f, .07f, .68f, .03f, Wood);
        s.Hob(.5f, .85f, .86f, Plum);
        foreach (int k in (int[])[-1, 1])
            s.Box(k * .9f, 1.3f, -.27f, .08f, .94f, .08f, .03f, Wood);
        s.Box(0, 1.74f, -.24f, 1.96f, .07f, .26f, .03f, Wood);
        s.Gloss = .5f;
        s.Rod(Sun, (-.86f, 1.58f, -.2f, .018f), (.86f, 1.58f, -.2f, .018f));
        foreach (var (x, r, c) in new[] { (-.62f, .13f, Teal), (-.26f, .16f, Sun), (.12f, .11f, Coral) })
        {
            s.Gloss = .35f;
            s.Rod(c, (x, 1.57f, -.17f, .018f), (x, 1.4f, -.17f, .018f));
            // Tilt 90 stands the pan on edge. Its centre lies r below the handle's end at 1.4, so
            // the rim meets the handle at any size: r .16 gives 1.24.
            s.In(x, 1.4f - r, -.2f, () => s.Turn(0, 0, 0, c, (0, .0f), (r * .9f, 0), (r, .05f), (r * .9f, .05f), (r * .8f, .02f), (0, .02f)), tilt: 90);
        }
        s.Pot(.7f, .87f, -.02f, .15f, Sun, Teal);
        s.Gloss = .15f;
        s.Box(-.55f, .92f, .06f, .44f, .04f, .28f, .02f, Bark);
        s.Gloss = .1f;
        s.Bead(-.58f, .99f, .06f, .17f, .08f, .09f, 0xE9A552);
        for (int i = -1; i <= 1; i++)
            s.Bead(-.58f + i * .08f, 1.05f, .06f, .014f, .02f, .06f, 0xFFDFA6);
        foreach (var (x, c) in new[] { (-.7f, Teal), (-.48f, Sun), (.5f, Coral), (.72f, Teal) })
        {
            s.Gloss = .35f;
            // 1.775 is the top of the shelf, 1.74 plus half of .07.
            s.Turn(x, 1.775f, -.23f, c, (.07f, 0), (.09f, .04f), (.09f, .15f), (.06f, .18f));
            s.Turn(x, 1.95f, -.23f, Wood, (.07f, 0), (.07f, .03f), (0, .035f));
        }
    }
}
