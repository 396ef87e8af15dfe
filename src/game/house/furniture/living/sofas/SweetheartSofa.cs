using static Lunvik.House.Furniture.Forms;
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Living;

static class SweetheartSofa
{
    [Template("Furniture/Sofa/RoseDream")]
    static SceneObject Template() => Piece.Of(Build);

    static void Build(Solid s)
    {
        s.Gloss = .03f;
        s.Drape(0, 0, .04f, 2.1f, .42f, .92f, Rose);
        s.Board(0, .76f, -.36f, .24f, .11f, Petal, Heart(1.9f, 1.2f), .06f);
        s.Cushion(0, .5f, .08f, 1.72f, .26f, .8f, Blush);
        foreach (int k in (int[])[-1, 1])
        {
            s.Rod(Petal, (k * 1, .62f, -.34f, .15f), (k * 1.02f, .62f, .1f, .15f), (k * 1.02f, .6f, .4f, .15f));
            s.Box(k * 1, .4f, .03f, .2f, .44f, .8f, .08f, Petal);
        }
        s.Bow(0, .98f, -.18f, .5f, Rose);
        // a letter with a heart on it
        s.Turned(.4f, .64f, .2f, -80, 20, 0, () =>
        {
            s.Box(0, 0, 0, .26f, .18f, .012f, .005f, Pearl);
            s.Board(0, 0, .012f, .012f, .005f, Rose, Heart(.08f, .08f));
        });
    }
}
