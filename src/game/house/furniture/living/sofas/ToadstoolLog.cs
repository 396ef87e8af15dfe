using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Living;

static class ToadstoolLog
{
    [Template("Furniture/Sofa/ForestNook")]
    static SceneObject Template() => Piece.Of(Build);

    static void Build(Solid s)
    {
        s.Gloss = .08f;
        s.Rod(Bark, (-.88f, .28f, .02f, .27f), (0, .27f, .04f, .29f), (.88f, .28f, .02f, .27f));
        foreach (int k in (int[])[-1, 1])
            s.Turned(k * 1.07f, .28f, .02f, 0, 0, -k * 90, () =>
            {
                s.Lathe(0, 0, 0, Honey, (.2f, -.04f), (.2f, .06f), (0, .065f));
                s.Lathe(0, .066f, 0, Bark, (.13f, 0), (.11f, 0));
            });
        s.Gloss = .02f;
        s.Cushion(0, .56f, .06f, 1.6f, .22f, .76f, Moss);
        foreach (var (x, h, w) in new[] { (-.52f, .78f, .8f), (.56f, .7f, .74f), (.02f, .98f, .84f) })
            s.Cushion(x, .38f + h / 2, x == .02f ? -.28f : -.31f, w, h, .27f, x == .02f ? Moss : Fern, .8f);
        s.Mushroom(-.96f, 0, .1f, .335f, .516f);
        s.Mushroom(.96f, 0, .06f, .296f, .456f);
        s.Mushroom(.84f, 0, .44f, .101f, .156f, 0xFFB45A);
        s.Snail(-.3f, .67f, .26f, 1.2f);
    }
}
