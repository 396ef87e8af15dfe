/*
 * Models an upright piano with sheet music, flowers and a stool, plus a cat on top. Template gives
 * Build to Piece.Of and Cat to WithCat, so the cat has a method of its own. Build shifts s.At back
 * by .19 and restores it at the end; Cat's numbers are written without that shift and must be
 * changed by hand if the piano moves.
 */
using System.Numerics;
using static Lunvik.House.Furniture.Forms;
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Household;

static class CatsPiano
{
    [Template("Furniture/Treasure/SunnyWood")]
    static SceneObject Template() => Piece.Of(Build).WithCat(Cat);

    /// <summary>The cat does not mind wrong notes.</summary>
    static void Cat(Solid s) => s.Kitten(-.34f, 1.255f, -.35f, 1.15f, 0xFFB062, 0xFFF0DC, 10);

    static void Build(Solid s)
    {
        var at = s.At;
        // The shift acts before the caller's transform. It takes the lid from z -.18 to -.37,
        // under the cat's -.35.
        s.At = Matrix4x4.CreateTranslation(0, 0, -.19f) * at;
        s.Gloss = .25f;
        s.Box(0, .62f, -.2f, 1.5f, 1.16f, .36f, .04f, Wood);
        s.Box(0, 1.22f, -.18f, 1.6f, .07f, .46f, .03f, Honey);
        s.Box(0, .64f, .1f, 1.5f, .14f, .42f, .04f, Wood);
        foreach (int k in (int[])[-1, 1])
        {
            s.Box(k * .7f, .3f, .02f, .11f, .6f, .5f, .035f, Honey);
            s.Box(k * .72f, .76f, .08f, .07f, .13f, .38f, .03f, Honey);
            s.Plate(k * .44f, .97f, -.015f, .03f, Teal, Oval(.2f, .13f));
            s.Plate(k * .44f, .97f, .0f, .03f, Honey, Heart(.08f));
        }
        s.Gloss = .35f;
        s.Box(0, .725f, .17f, 1.36f, .05f, .26f, .012f, 0xFFFDF6);
        // The slab is 17 keys of .08 wide, so 16 grooves part them.
        for (int i = 1; i < 17; i++)
        {
            float x = -.68f + i * .08f;
            s.Box(x, .752f, .17f, .006f, .006f, .26f, .001f, 0xB9A8C8);
            // Gaps 3, 7, 10 and 14 get no black key: counted from a C, they are E-F and B-C. The
            // other 12 do.
            if (i % 7 != 3 && i % 7 != 0)
                s.Box(x, .765f, .12f, .04f, .04f, .15f, .01f, Plum);
        }
        s.Gloss = .03f;
        s.Box(0, .37f, -.01f, 1.26f, .44f, .03f, .015f, Teal);
        s.In(0, .95f, .05f, () =>
        {
            s.Box(-.115f, 0, 0, .22f, .28f, .012f, .004f, 0xFFFDF6);
            s.Box(.115f, 0, 0, .22f, .28f, .012f, .004f, 0xFFFDF6);
            for (int i = 0; i < 3; i++)
                foreach (int k in (int[])[-1, 1])
                {
                    s.Box(k * .115f, .08f - i * .08f, .008f, .17f, .006f, .004f, .001f, 0xB9A8C8);
                    // i moves the note right by .05 as well as down a line, so the notes run
                    // diagonally over the page.
                    s.Bead(k * .115f - .05f + i * .05f, .085f - i * .08f, .012f, .014f, .011f, .005f, Plum);
                }
        }, tilt: -14);
        s.Gloss = .5f;
        foreach (int k in new[] { -1, 0, 1 })
            s.Rod(Sun, (k * .09f, .06f, .0f, .018f), (k * .09f, .045f, .1f, .022f));
        s.Gloss = .35f;
        s.Turn(.5f, 1.255f, -.18f, Teal, (.06f, 0), (.09f, .07f), (.05f, .16f), (.06f, .19f));
        foreach (var (x, z, h, c) in new[] { (.05f, .03f, .32f, Sun), (-.06f, .02f, .36f, Coral), (.01f, -.04f, .42f, Cream) })
        {
            // The stems start at 1.4, below the vase's rim at 1.445, so their lower ends stay
            // hidden.
            s.Rod(0x5E9A3A, (.5f, 1.4f, -.18f, .01f), (.5f + x, 1.255f + h, -.18f + z, .009f));
            s.Bead(.5f + x, 1.27f + h, -.18f + z, .045f, .04f, .045f, c);
        }
        s.Gloss = .15f;
        // The piano's shift applies here too, so the stool ends up at z .43.
        s.In(.05f, 0, .62f, () =>
        {
            s.Legs(.2f, .11f, .38f, .03f, Wood);
            s.Box(0, .41f, 0, .56f, .06f, .34f, .025f, Wood);
            s.Gloss = .03f;
            s.Box(0, .47f, 0, .54f, .08f, .32f, .035f, Sun, .015f);
        });
        s.At = at;
    }
}
