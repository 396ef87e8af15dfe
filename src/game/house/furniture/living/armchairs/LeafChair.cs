/*
 * Models an armchair as a turned wooden base with a moss cushion, one large leaf for the back, two
 * smaller leaves for the arms and mushrooms at its foot, all drawn by the Build callback that
 * Template gives to Piece.Of.
 */
using static Lunvik.House.Furniture.Forms;
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Living;

static class LeafChair
{
    [Template("Furniture/Armchair/ForestNook")]
    static SceneObject Template() => Piece.Of(Build);

    static void Build(Solid s)
    {
        s.Gloss = .06f;
        s.Lathe(0, 0, .04f, Bark, (.42f, 0), (.36f, .08f), (.34f, .3f), (.36f, .34f), (0, .34f));
        s.Gloss = .02f;
        s.Cushion(0, .4f, .06f, .86f, .22f, .82f, Moss, .9f);
        s.Gloss = .12f;
        s.Turned(0, .38f, -.26f, -14, 0, 0, () =>
        {
            s.Board(0, .48f, 0, .12f, .055f, Leaf, Soft(2, Both((.1f, -.5f), (.54f, -.14f), (.47f, .28f), (.06f, .56f), (0, .66f))));
            s.Rod(Light, (0, .06f, .06f, .03f), (0, .6f, .062f, .022f), (0, 1.0f, .055f, .01f));
            // Side veins shorten towards the tip: i = 0 ends .32 out at height .4, i = 2 ends .2
            // out at height .8.
            foreach (int k in (int[])[-1, 1])
                for (int i = 0; i < 3; i++)
                    s.Rod(Light, (0, .2f + i * .22f, .06f, .016f), (k * (.32f - i * .06f), .4f + i * .2f, .055f, .009f));
            s.Ladybird(.22f, .7f, .07f, 1);
        });
        // k flips the x offset and the last two angles, so the arms mirror each other while
        // sharing the same -8 lean.
        foreach (int k in (int[])[-1, 1])
            s.Turned(k * .34f, .36f, -.02f, -8, -k * 62, -k * 24, () =>
        {
            s.Board(0, .26f, 0, .09f, .04f, Fern, Soft(2, (-.06f, -.28f), (.06f, -.28f), (.3f, -.08f), (.24f, .16f), (0, .36f), (-.24f, .16f), (-.3f, -.08f)));
            s.Rod(Light, (0, .04f, .045f, .018f), (0, .5f, .045f, .01f));
        });
        s.Mushroom(.42f, 0, .42f, .094f, .144f);
        s.Mushroom(.58f, 0, .3f, .062f, .096f);
    }
}
