/*
 * Builds a canopied garden swing with a cushioned seat, climbing flowers and an open book.
 * Template passes Build to Piece.Of, and Build works from the frame to the canopy, ropes, seat and
 * ornaments. Loops over k = -1 and 1 mirror a part across the middle, either left to right or
 * front to back. Gloss is state on the Solid and has to be set before the shapes it is meant for.
 */
using static Lunvik.House.Furniture.Forms;
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Household;

static class RoseSwing
{
    [Template("Furniture/Treasure/RoseDream")]
    static SceneObject Template() => Piece.Of(Build);

    /// <summary>Room for two under the roses.</summary>
    static void Build(Solid s)
    {
        s.Gloss = .2f;
        foreach (int k in (int[])[-1, 1])
        {
            s.Rod(Cream, (k * .84f, .04f, .4f, .045f), (k * .8f, 1.2f, .1f, .04f), (k * .78f, 1.7f, 0, .04f));
            s.Rod(Cream, (k * .84f, .04f, -.4f, .045f), (k * .8f, 1.2f, -.1f, .04f), (k * .78f, 1.7f, 0, .04f));
            s.Rod(Cream, (k * .83f, .3f, -.34f, .028f), (k * .83f, .3f, .34f, .028f));
            s.Knobs(Sun, .06f, (k * .86f, 1.78f, 0));
        }
        s.Gloss = .03f;
        for (int i = 0; i < 9; i++)
        {
            // Strips sit .19 apart but are .194 wide, so neighbours overlap slightly and no slit
            // shows. Nine of them run from x = -.76 to .76, and the odd count puts the same colour
            // at both ends.
            float x = -.76f + i * .19f;
            uint c = i % 2 == 0 ? Petal : Cream;
            foreach (int k in (int[])[-1, 1])
                s.In(x, 1.74f, k * .2f, () => s.Box(0, 0, 0, .194f, .05f, .46f, .02f, c), tilt: k * 26);
            s.Bead(x, 1.61f, .41f, .097f, .099f, .03f, c);
        }
        s.Gloss = .5f;
        foreach (int k in (int[])[-1, 1])
        {
            s.Rod(Sun, (k * .62f, 1.7f, 0, .014f), (k * .62f, .74f, .2f, .014f));
            s.Rod(Sun, (k * .62f, 1.7f, 0, .014f), (k * .62f, .98f, -.2f, .014f));
        }
        s.Gloss = .15f;
        s.Box(0, .46f, .02f, 1.3f, .07f, .52f, .03f, Cream);
        s.Gloss = .03f;
        s.Box(0, .54f, .03f, 1.24f, .13f, .5f, .06f, Rose, .02f);
        // An ellipse with a scalloped upper edge. Max(0, si) removes the scallops from the lower
        // half and fades them out at the sides; the edge dips where co is 0 or about ±.67, since
        // 4.7 * .67 is close to pi.
        s.In(0, .84f, -.22f, () => s.Plate(0, 0, 0, .1f, Petal, Round(a =>
        {
            var (si, co) = MathF.SinCos(a);
            return new(co * .64f, si * .27f + .05f * MathF.Abs(MathF.Sin(co * 4.7f)) * MathF.Max(0, si));
        }), .04f), tilt: -12);
        foreach (int k in (int[])[-1, 1])
            s.Rod(Cream, (k * .63f, .5f, -.2f, .035f), (k * .65f, .76f, -.1f, .035f), (k * .65f, .76f, .2f, .035f), (k * .63f, .5f, .24f, .035f));
        s.In(-.36f, .78f, -.05f, () => s.Plate(0, 0, 0, .1f, Cream, Heart(.19f), .03f), tilt: -24, roll: 12);
        s.In(.36f, .76f, -.04f, () => s.Plate(0, 0, 0, .09f, Blush, Oval(.17f, .17f), .03f), tilt: -24);
        s.Bow(0, 1.6f, .47f, .4f, Rose, Sun);
        for (int i = 0; i < 9; i++)
        {
            // t runs from 0 to 1 up the front posts, moving the flowers inwards and back as the
            // posts lean. The 8 is the loop count less one, so change both together.
            float t = i / 8f;
            foreach (int k in (int[])[-1, 1])
            {
                float y = .3f + t * 1.2f, z = (.36f - t * .34f) * 1;
                s.Gloss = .05f;
                s.Bead(k * (.86f - t * .05f), y, z + .03f, .05f + i % 2 * .011f, .055f, .05f, i % 3 == 0 ? Rose : i % 3 == 1 ? 0x62BE54u : Blush);
            }
        }
        s.Gloss = .1f;
        s.Box(.12f, .635f, .14f, .2f, .03f, .15f, .008f, Teal);
        // Two pages .1 wide, centred at ±.05, meet in the middle of the cover below.
        s.In(.12f, .655f, .14f, () =>
        {
            foreach (int k in (int[])[-1, 1])
                s.Box(k * .05f, 0, 0, .1f, .012f, .14f, .004f, 0xFFFDF6);
        }, turn: 0);
    }
}
