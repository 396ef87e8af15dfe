using static Lunvik.House.Furniture.Forms;
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Living;

static class ClothesRail
{
    [Template("Furniture/Wardrobe/SunnyWood")]
    static SceneObject Template() => Piece.Of(Build);

    static void Build(Solid s)
    {
        s.Gloss = .14f;
        foreach (int k in (int[])[-1, 1])
            foreach (int e in (int[])[-1, 1])
                s.Rod(Oak, (k * .6f, .03f, e * .26f, .034f), (k * .56f, 1.78f, e * .02f, .032f));
        s.Rod(Oak, (-.68f, 1.72f, 0, .03f), (.68f, 1.72f, 0, .03f));
        s.Box(0, .24f, 0, 1.22f, .05f, .46f, .02f, Oak);
        void Hung(float x, float turn, uint cloth, float l, float hem, float sleeve) => s.Turned(x, 1.62f, 0, 0, turn, 0, () =>
        {
            s.Gloss = .4f;
            s.Rod(Sun, (0, -.06f, 0, .011f), (0, .06f, 0, .011f), (.03f, .1f, 0, .011f));
            s.Gloss = .02f;
            s.Board(0, -.04f - l / 2, 0, .09f, .044f, cloth, Soft(2, (-.08f, l / 2), (.08f, l / 2), (.22f, l / 2 - .04f), (.13f, l * .12f),
                (hem, -.46f * l), (hem, -l / 2), (-hem, -l / 2), (-hem, -.46f * l), (-.13f, l * .12f), (-.22f, l / 2 - .04f)));
            foreach (int k in (int[])[-1, 1])
            if (sleeve > 0)
                s.Rod(cloth, (k * .15f, -.12f, 0, .05f), (k * .24f, -.12f - sleeve, 0, .046f));
        });
        Hung(-.4f, 64, Teal, .62f, .17f, .34f);
        Hung(-.18f, 60, Cream, .56f, .17f, .12f);
        Hung(.04f, 56, 0xFF9A7A, .7f, .2f, .3f);
        Hung(.33f, 30, Sun, .9f, .3f, 0);
        s.Gloss = .3f;
        foreach (float x in (float[])[-.4f, -.2f])
        {
            s.Rod(Sun, (x, .52f, -.04f, .064f), (x, .34f, -.04f, .06f));
            s.Rod(Sun, (x, .33f, -.04f, .06f), (x, .32f, .12f, .056f));
        }
        s.Turned(.26f, .27f, .04f, 0, 0, 0, () => s.Hat());
    }
}
