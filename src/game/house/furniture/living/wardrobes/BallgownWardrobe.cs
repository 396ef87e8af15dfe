using static Lunvik.House.Furniture.Forms;
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Living;

static class BallgownWardrobe
{
    [Template("Furniture/Wardrobe/RoseDream")]
    static SceneObject Template() => Piece.Of(Build);

    static void Build(Solid s)
    {
        s.Gloss = .1f;
        foreach (float x in (float[])[-.46f, .46f])
            foreach (float z in (float[])[-.18f, .18f])
                s.Bead(x, .07f, z, .08f, .08f, .08f, Pearl);
        s.Board(0, 1.04f, -.02f, .52f, .05f, Petal, Soft(2, (-.62f, -.86f), (-.56f, -.93f), (.56f, -.93f), (.62f, -.86f), (.6f, .5f), (.62f, .92f),
            (0, 1.16f), (-.62f, .92f), (-.6f, .5f)));
        void Door()
        {
            s.Gloss = .1f;
            s.Box(.25f, 0, 0, .5f, 1.46f, .05f, .025f, Blush);
            s.Board(.25f, .3f, .035f, .04f, .015f, Rose, Heart(.28f, .28f));
            s.Gloss = .5f;
            s.Bead(.44f, -.04f, .05f, .035f, .035f, .035f, Sun);
        }
        s.Turned(-.52f, .94f, .26f, 0, 0, 0, Door);
        s.Gloss = .02f;
        s.Box(.26f, .94f, .24f, .5f, 1.46f, .02f, .005f, 0xB84A78);
        // the ball gown no longer fits in
        s.Board(.25f, 1.26f, .27f, .1f, .05f, Pearl, Soft(2, (-.12f, .22f), (-.05f, .16f), (.05f, .16f), (.12f, .22f), (.12f, -.16f), (-.12f, -.16f)));
        for (int i = 0; i < 5; i++)
        {
            float a = (i - 2) * .1f;
            s.Rod(i % 2 == 0 ? Pearl : 0xFFE3EC, (.25f + a * .4f, 1.12f, .27f, .05f), (.25f + a, .66f, .32f, .085f), (.25f + a * 1.4f, .3f, .36f, .1f));
        }
        s.Bow(.25f, 1.12f, .33f, .2f, Rose);
        s.Turned(.52f, .94f, .27f, 0, 128, 0, () =>
        {
            s.Gloss = .1f;
            s.Box(.25f, 0, 0, .5f, 1.46f, .05f, .025f, Blush);
        });
        s.Bow(0, 1.9f, .26f, .56f, Rose);
    }
}
