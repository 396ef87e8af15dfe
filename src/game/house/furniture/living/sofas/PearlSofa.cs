using static Lunvik.House.Furniture.Forms;
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Living;

static class PearlSofa
{
    [Template("Furniture/Sofa/SeaShell")]
    static SceneObject Template() => Piece.Of(Build);

    static void Build(Solid s)
    {
        Classics.ShellSofa(s, Lilac, Violet, Pearl);
        s.Gloss = .05f;
        s.Turned(0, .78f, .05f, -22, 0, 12, () => s.Board(0, 0, 0, .1f, .05f, 0xFFA48A, Star(5, .24f, .12f), .05f));
    }
}
