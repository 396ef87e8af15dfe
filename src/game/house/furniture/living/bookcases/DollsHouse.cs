/*
 * Builds a bookcase in the shape of a doll's house, with side walls, a pitched roof, four floors
 * and a lit heart in the gable, then furnishes the rooms with books, a bunny and a tea set.
 */
using static Lunvik.House.Furniture.Forms;
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Living;

static class DollsHouse
{
    [Template("Furniture/Bookcase/RoseDream")]
    static SceneObject Template() => Piece.Of(Build);

    static void Build(Solid s)
    {
        s.Gloss = .08f;
        s.Board(0, .98f, -.15f, .05f, .01f, Blush, [new(-.6f, -.92f), new(.6f, -.92f), new(.6f, .42f), new(0, .92f), new(-.6f, .42f)]);
        foreach (int k in (int[])[-1, 1])
        {
            s.Box(k * .6f, .72f, 0, .07f, 1.4f, .36f, .02f, Pearl);
            // The sign of the angle follows the side, so the two roof slabs lean together at the
            // ridge.
            s.Turned(k * .36f, 1.68f, .01f, 0, 0, -k * 39, () => s.Box(0, 0, 0, 1.02f, .09f, .44f, .04f, Rose));
        }
        foreach (float y in (float[])[.06f, .5f, .94f, 1.38f])
            s.Box(0, y, 0, 1.2f, .06f, .35f, .02f, Pearl);
        // Runs from .52 to .92, reaching .01 into the floors below and above; the next wall does
        // the same one storey up.
        s.Box(0, .72f, 0, .05f, .4f, .3f, .015f, Pearl);
        s.Box(.16f, 1.16f, 0, .05f, .4f, .3f, .015f, Pearl);
        s.Books(-.55f, .12f, .09f, 0, .34f, 4);
        s.Books(.06f, .4f, .53f, 0, .32f, 9);
        s.Books(-.55f, -.06f, .97f, 0, .34f, 2);
        s.Board(0, 1.4f, .13f, .04f, .01f, Blush, [new(-.6f, 0), new(.6f, 0), new(0, .48f)]);
        s.Glow = .6f;
        s.Board(0, 1.57f, .16f, .04f, .012f, 0xFFE08A, Heart(.2f, .2f));
        s.Glow = 0;
        s.Bow(0, 2.04f, .23f, .3f, Petal);
        s.Bunny(-.3f, .53f, .04f, .9f);
        s.Gloss = .3f;
        s.Teapot(.36f, .09f, .02f, .9f, Petal);
        s.Cup(.34f, .97f, .04f, Rose);
        s.Cup(.48f, .97f, .04f, Petal);
    }
}
