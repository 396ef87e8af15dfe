using static Lunvik.House.Furniture.Forms;
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Living;

static class ScallopRug
{
    [Template("Furniture/Rug/SeaShell")]
    static SceneObject Template() => Piece.Of(Build);

    static void Build(Solid s) => s.Turned(0, 0, 0, 0, 180, 0, () => s.Rug("room/rug-scallop", Pearl, Shell(1.42f)));
}
