/*
 * Builds a bookcase from the shared Classics.Shelf and crowns it with a ribbed shell and a pearl.
 */
using static Lunvik.House.Furniture.Forms;
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Living;

static class ShellBookcase
{
    [Template("Furniture/Bookcase/SeaShell")]
    static SceneObject Template() => Piece.Of(Build);

    static void Build(Solid s)
    {
        Classics.Shelf(s);
        s.Gloss = .15f;
        s.Turned(.14f, 1.9f, -.1f, 0, 0, 0, () =>
        {
            s.Board(0, 0, 0, .08f, .04f, Pearl, Shell(.5f));
            // Sine gives x and cosine gives y, so i = 0 points straight up and the other eight
            // ribs fan out evenly on both sides.
            for (int i = -4; i <= 4; i++)
            {
                var (si, c) = MathF.SinCos(i * Rib);
                s.Rod(Lilac, (si * .1f, c * .1f, .035f, .01f), (si * .44f, c * .44f, .035f, .024f));
            }
        });
        s.Gloss = .5f;
        s.Ball(.14f, 1.99f, .02f, .06f, .06f, .06f, 0xFFF4F8);
    }
}
