using static Lunvik.House.Furniture.Forms;
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Living;

static class TeaAtSea
{
    [Template("Furniture/LowTable/SeaShell")]
    static SceneObject Template() => Piece.Of(Build);

    static void Build(Solid s)
    {
        s.Gloss = .4f;
        foreach (var (x, z) in new[] { (-.42f, .16f), (.42f, .16f), (0f, -.34f) })
            s.Lathe(x, 0, z, Sun, (.03f, 0), (.045f, .36f));
        s.Gloss = .2f;
        s.Turned(0, .4f, -.5f, -90, 180, 0, () =>
        {
            s.Board(0, 0, 0, .09f, .04f, Pearl, Shell(1.02f));
            for (int i = -4; i <= 4; i++)
            {
                var (si, c) = MathF.SinCos(i * Rib);
                s.Rod(Lilac, (si * .2f, c * .2f, .04f, .008f), (si * .9f, c * .9f, .036f, .026f));
            }
        });
        s.Gloss = .35f;
        s.Teapot(-.06f, .45f, .02f, 1.1f, Violet);
        s.Cup(.3f, .45f, .16f, Pearl);
        s.Cup(-.02f, .45f, .32f, Pearl);
    }
}
