using static Lunvik.House.Furniture.Forms;
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Living;

static class StarTable
{
    [Template("Furniture/LowTable/MoonKitchenGarden")]
    static SceneObject Template() => Piece.Of(Build);

    static void Build(Solid s)
    {
        s.Gloss = .4f;
        for (int i = 0; i < 5; i++)
        {
            var (si, c) = MathF.SinCos(i * MathF.Tau / 5);
            s.Lathe(si * .42f, 0, -c * .42f, Silver, (.03f, 0), (.045f, .36f));
        }
        s.Gloss = .2f;
        s.Turned(0, .39f, 0, -90, 0, 0, () =>
        {
            s.Board(0, 0, 0, .08f, .04f, Silver, Star(5, .82f, .44f));
            s.Board(0, 0, .03f, .05f, .02f, Blue, Star(5, .74f, .39f));
        });
        s.Pumpkin(-.12f, .45f, -.08f, 1);
        s.Gloss = .3f;
        s.Cup(.24f, .45f, .12f, Sky);
    }
}
