using static Lunvik.House.Furniture.Forms;
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Living;

static class Observatory
{
    [Template("Furniture/Wardrobe/MoonKitchenGarden")]
    static SceneObject Template() => Piece.Of(Build);

    static void Build(Solid s)
    {
        s.Gloss = .35f;
        foreach (float x in (float[])[-.48f, .48f])
            foreach (float z in (float[])[-.18f, .18f])
                s.Lathe(x, 0, z, Silver, (.05f, 0), (.07f, .14f));
        s.Gloss = .12f;
        s.Box(0, .82f, 0, 1.2f, 1.4f, .54f, .05f, Blue);
        s.Gloss = .3f;
        s.Box(0, 1.52f, 0, 1.28f, .08f, .62f, .035f, Silver);
        s.Oval(0, 1.55f, 0, .48f, Silver, (.58f, 0), (.57f, .12f), (.49f, .32f), (.3f, .5f), (0, .58f));
        // something is looking out
        s.Gloss = .05f;
        s.Band(Night, 5, (.12f, 1.64f, .262f, .02f), (.12f, 1.84f, .232f, .03f), (.12f, 2.02f, .145f, .03f), (.12f, 2.12f, .02f, .02f));
        s.Gloss = .35f;
        s.Rod(Sun, (.06f, 1.86f, .1f, .07f), (.56f, 2.24f, .28f, .08f));
        foreach (float f in (float[])[.55f, .98f])
            s.Turned(.06f + f * .5f, 1.86f + f * .38f, .1f + f * .18f, 20, 0, -52, () => s.Lathe(0, 0, 0, Night, (.07f, -.03f), (.1f, -.03f),
                (.1f, .05f), (.075f, .05f), (0, .03f)));
        foreach (int k in (int[])[-1, 1])
        {
            s.Gloss = .12f;
            s.Box(k * .28f, .82f, .26f, .52f, 1.24f, .05f, .025f, 0x7FA6F6);
            s.Board(k * .28f, .82f, .29f, .03f, .012f, Night, Soft(2, (-.19f, -.52f), (.19f, -.52f), (.19f, .4f), (0, .56f), (-.19f, .4f)));
            s.Gloss = .4f;
            s.Bead(k * .06f, .8f, .31f, .034f, .034f, .034f, Silver);
            foreach (var (x, y, r) in new[] { (.06f, .24f, .08f), (-.07f, .02f, .05f), (.05f, -.2f, .06f), (-.06f, -.36f, .035f) })
            {
                s.Glow = .3f;
                s.Board(k * .28f + k * x, .82f + y, .31f, .025f, .01f, Moonlight, Star(5, r, r / 2));
                s.Glow = 0;
            }
        }
    }
}
