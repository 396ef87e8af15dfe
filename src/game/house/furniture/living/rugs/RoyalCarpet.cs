using static Lunvik.House.Furniture.Forms;
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Living;

static class RoyalCarpet
{
    [Template("Furniture/Rug/RoyalRest")]
    static SceneObject Template() => Piece.Of(Build);

    static void Build(Solid s)
    {
        s.Rug("room/rug-royal", Sun, Soft(2, (-1.2f, -.7f), (-1.1f, -.8f), (1.1f, -.8f), (1.2f, -.7f), (1.2f, .7f), (1.1f, .8f), (-1.1f, .8f), (-1.2f, .7f)));
        foreach (int k in (int[])[-1, 1])
            for (int i = 0; i < 15; i++)
                s.Rod(i % 2 == 0 ? Sun : Cream, (k * 1.18f, .02f, -.72f + i * .103f, .018f), (k * 1.32f, .018f, -.72f + i * .103f, .024f));
    }
}
