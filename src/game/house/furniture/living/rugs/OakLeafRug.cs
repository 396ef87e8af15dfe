using static Lunvik.House.Furniture.Forms;
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Living;

static class OakLeafRug
{
    [Template("Furniture/Rug/ForestNook")]
    static SceneObject Template() => Piece.Of(Build);

    static void Build(Solid s)
    {
        s.Rug("room/rug-leaf", Fern, Soft(2, Both((.06f, -1.2f), (.1f, -.86f), (.5f, -.9f), (.56f, -.56f), (.42f, -.42f), (.86f, -.3f), (.9f, .06f),
            (.56f, .14f), (.8f, .42f), (.66f, .74f), (.4f, .66f), (.34f, 1.06f), (0, 1.26f))));
        s.Turned(.42f, .045f, .34f, -90, 30, 0, () => s.Ladybird(0, 0, 0, 1.6f));
    }
}
