using static Lunvik.House.Furniture.Forms;
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Living;

static class HeartRug
{
    [Template("Furniture/Rug/RoseDream")]
    static SceneObject Template() => Piece.Of(Build);

    static void Build(Solid s) => s.Rug("room/rug-heart", Pearl, Heart(2.4f, 2.1f));
}
