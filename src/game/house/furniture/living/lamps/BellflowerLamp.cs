/*
 * Builds a floor lamp as a potted bellflower: a pot with a bow, a bending stem with leaves, and
 * three hanging flowers with a light in each.
 */
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Living;

static class BellflowerLamp
{
    [Template("Furniture/FloorLamp/RoseDream")]
    static SceneObject Template() => Piece.Of(Build);

    static void Build(Solid s)
    {
        s.Gloss = .3f;
        s.Lathe(-.1f, 0, 0, Petal, (0, 0), (.17f, 0), (.2f, .05f), (.23f, .24f), (.25f, .27f), (.21f, .27f));
        s.Bow(-.1f, .15f, .23f, .24f, Rose);
        s.Gloss = .1f;
        s.Rod(Fern, (-.1f, .2f, 0, .03f), (-.16f, .9f, 0, .026f), (-.06f, 1.5f, 0, .022f), (.22f, 1.72f, 0, .018f), (.44f, 1.56f, 0, .012f));
        for (int i = 0; i < 5; i++)
            s.Leaf(-.1f, .24f, 0, i * 72 + 20, 74, .62f, .2f, 60, Leaf, Light);
        // k scales the bell's profile and its offsets, so the mouth hangs .16 * k below y, with
        // the bulb just inside.
        foreach (var (x, y, k) in new[] { (-.1f, 1.28f, 1.1f), (.2f, 1.48f, 1f), (.44f, 1.36f, .85f) })
        {
            // The bulb of the pass before leaves Glow at .95, so it is cleared here to keep the
            // stalk dark.
            s.Glow = 0;
            s.Rod(Fern, (x, y + .22f, .02f, .01f), (x, y + .08f, .04f, .012f));
            s.Glow = .5f;
            s.Lathe(x, y - .16f * k, .04f, Petal, (.17f * k, 0), (.13f * k, .04f * k), (.115f * k, .14f * k), (.07f * k, .23f * k), (0, .26f * k));
            s.Glow = .95f;
            s.Ball(x, y - .12f * k, .04f, .05f, .06f, .05f, 0xFFF3C8);
        }
        s.Glow = 0;
    }
}
