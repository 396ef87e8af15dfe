using static Lunvik.House.Furniture.Forms;
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Household;

static class SeashellFridge
{
    [Template("Furniture/Cupboard/SeaShell")]
    static SceneObject Template() => Piece.Of(Build);

    /// <summary>A round-shouldered fridge; its crown is a shell, a drawing hangs on its door.</summary>
    static void Build(Solid s)
    {
        s.Gloss = .3f;
        foreach (int k in (int[])[-1, 1])
            s.Turn(k * .3f, 0, .1f, Sun, (.04f, 0), (.06f, .12f));
        s.Gloss = .4f;
        s.Box(0, .88f, -.02f, .96f, 1.56f, .56f, .17f, Pearl);
        s.Box(0, 1.26f, .25f, .86f, .62f, .1f, .05f, Lilac);
        s.Box(0, .55f, .25f, .86f, .74f, .1f, .05f, Lilac);
        s.Gloss = .2f;
        s.Fan(0, 1.5f, -.06f, .5f, 9, 168, Lilac, Mauve);
        s.Gloss = .7f;
        s.Bead(0, 1.68f, .06f, .075f, .075f, .075f, 0xFFFFFF);
        s.Gloss = .6f;
        s.Rod(Sun, (-.33f, 1.08f, .3f, .022f), (-.33f, 1.12f, .36f, .022f), (-.33f, 1.34f, .36f, .022f), (-.33f, 1.38f, .3f, .022f));
        s.Rod(Sun, (-.33f, .56f, .3f, .022f), (-.33f, .6f, .36f, .022f), (-.33f, .8f, .36f, .022f), (-.33f, .84f, .3f, .022f));
        s.Gloss = .03f;
        s.In(.12f, .62f, .305f, () =>
        {
            s.Box(0, 0, 0, .28f, .34f, .01f, .004f, 0xFFFFFF);
            s.Plate(0, -.02f, .01f, .012f, 0xFF9A5A, Oval(.08f, .05f));
            s.In(-.1f, -.02f, .01f, () => s.Plate(0, 0, 0, .01f, 0xFF9A5A, Heart(.04f)), roll: 90);
            s.Bead(.045f, -.01f, .02f, .01f, .01f, .006f, Plum);
            s.Bead(0, .15f, .015f, .025f, .025f, .015f, Teal);
        }, roll: -7);
        s.In(.18f, 1.3f, .3f, () => s.Star(0, 0, 0, .08f, Coral, .3f), roll: 14);
        s.Gloss = .4f;
        s.In(0, 1.3f, .3f, () => s.Fan(0, -.05f, 0, .11f, 5, 130, Cream, Blush), roll: -16);
    }
}
