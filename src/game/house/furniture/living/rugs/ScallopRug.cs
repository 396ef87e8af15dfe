using static Lunvik.House.Furniture.Living.Forms;
using static Lunvik.House.Furniture.Living.Tints;

namespace Lunvik.House.Furniture.Living;

static class ScallopRug
{
    [Template("Furniture/Rug/SeaShell")]
    static SceneObject Template() => Piece.Of(Build);

    static void Build(Solid s) => s.Turned(0, 0, 0, 0, 180, 0, () => s.Rug("room/rug-scallop", Pearl, Fan(1.42f, 9)));
}
