/*
 * Builds an armchair as an open flower: a green stem foot, seven petals around a cushion and a
 * butterfly on top, drawn by Build when Template passes it to Piece.Of.
 */
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Living;

static class RosebudChair
{
    [Template("Furniture/Armchair/RoseDream")]
    static SceneObject Template() => Piece.Of(Build);

    static void Build(Solid s)
    {
        s.Gloss = .1f;
        s.Lathe(0, 0, 0, Fern, (.3f, 0), (.3f, .03f), (.09f, .07f), (.08f, .16f), (.4f, .3f));
        for (int i = 0; i < 7; i++)
        {
            // back is 1 for the petal at the rear and falls towards 0 at the front, so petal
            // height runs from 1.0 at i = 0 to about .41 at i = 3.
            float a = i * 360 / 7f + 180, back = (1 + MathF.Cos((a - 180) * MathF.PI / 180)) / 2;
            // Seven is odd, so petals 0 and 6 are both even neighbours; the last gets its own
            // distance, .46, to keep them from lying in one layer.
            s.Turned(0, .2f, 0, 0, a, 0, () => s.Turned(0, 0, i == 6 ? .46f : i % 2 == 0 ? .39f : .43f, 18, 0, 0,
                () => s.Cushion(0, .16f + back * .32f, 0, .54f, .38f + back * .62f, .13f, i % 2 == 0 ? Petal : Rose, .8f)));
        }
        s.Cushion(0, .42f, .02f, .72f, .24f, .7f, Blush, .9f);
        // a butterfly has taken it for a real one
        s.Turned(.3f, 1.02f, -.3f, -30, 20, 20, () =>
        {
            foreach (int k in (int[])[-1, 1])
                s.Turned(0, 0, 0, 0, k * 35, 0, () =>
                {
                    s.Ball(k * .07f, .04f, 0, .07f, .06f, .01f, Sun);
                    s.Ball(k * .05f, -.04f, 0, .05f, .045f, .01f, 0xFFE08A);
                });
            s.Rod(Violet, (0, -.06f, 0, .012f), (0, .07f, 0, .012f));
        });
    }
}
