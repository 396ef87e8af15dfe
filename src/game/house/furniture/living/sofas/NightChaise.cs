using static Lunvik.House.Furniture.Forms;
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Living;

static class NightChaise
{
    [Template("Furniture/Sofa/MoonKitchenGarden")]
    static SceneObject Template() => Piece.Of(Build);

    static void Build(Solid s)
    {
        s.Gloss = .4f;
        foreach (float x in (float[])[-.9f, .9f])
            foreach (float z in (float[])[-.28f, .36f])
                s.Lathe(x, 0, z, Silver, (.03f, 0), (.05f, .18f));
        s.Gloss = .03f;
        s.Box(0, .27f, .04f, 2.2f, .2f, .9f, .09f, Night);
        s.Cushion(.06f, .46f, .06f, 2.1f, .28f, .84f, Blue);
        s.Board(-.02f, .36f, -.36f, .2f, .09f, Blue, Soft(2, (-1.12f, 0), (1.08f, 0), (1.1f, .2f), (.3f, .36f), (-.3f, .66f), (-.78f, .98f), (-1.14f, .86f)));
        s.Rod(Night, (-1.04f, .8f, .44f, .12f), (-1.06f, .84f, .1f, .14f), (-1.06f, .9f, -.3f, .15f));
        s.Box(-1.05f, .52f, .06f, .16f, .5f, .8f, .07f, Blue);
        s.Turned(-.62f, .78f, 0, -20, 16, 10, () => s.Board(0, 0, 0, .14f, .07f, Moonlight, Star(5, .29f, .16f), .06f));
        s.Gloss = .4f;
        foreach (var (x, y, r) in new[] { (-.2f, .78f, .08f), (.12f, .68f, .05f), (.42f, .64f, .07f), (-.14f, .98f, .045f) })
            s.Board(x, y, -.255f, .03f, .01f, Silver, Star(5, r, r / 2));
        // a blanket for cold feet
        s.Gloss = .02f;
        s.Band(Sky, 9, (.74f, .3f, .53f, .03f), (.74f, .58f, .47f, .03f), (.74f, .63f, .1f, .03f), (.74f, .62f, -.22f, .03f));
    }
}
