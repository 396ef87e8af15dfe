using static Lunvik.House.Furniture.Forms;
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Living;

static class SleepingMoonRug
{
    [Template("Furniture/Rug/MoonKitchenGarden")]
    static SceneObject Template() => Piece.Of(Build);

    static void Build(Solid s) => s.Rug("room/rug-moon", Silver, Star(10, 1.22f, .98f));
}
