/*
 * Models a potted rose tree with a heart for its crown. Build takes outlines from Heart at several
 * sizes and lifts them by about 1.1, so leaves and roses share one centre and that height has to
 * change in all places together.
 */
using static Lunvik.House.Furniture.Forms;
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Household;

static class RoseHeart
{
    [Template("Furniture/Plant/RoseDream")]
    static SceneObject Template() => Piece.Of(Build);

    /// <summary>A rose tree cut into a heart.</summary>
    static void Build(Solid s)
    {
        s.Gloss = .3f;
        s.Turn(0, 0, 0, Cream, (.18f, 0), (.21f, .04f), (.26f, .34f), (.29f, .36f), (.29f, .42f), (.25f, .42f), (.24f, .36f));
        s.Turn(0, .37f, 0, 0x7A4A30, (.24f, 0), (0, .01f));
        s.Bow(0, .25f, .27f, .4f, Rose, Sun);
        s.Gloss = .1f;
        s.Rod(Bark, (-.02f, .36f, 0, .035f), (.03f, .56f, .01f, .03f), (-.01f, .8f, 0, .03f));
        s.Gloss = .05f;
        s.Plate(0, 1.1f, 0, .26f, 0x55AC4C, Heart(.36f), .06f);
        // i % 2 * .06f - .03f puts the leaf beads in turn behind and in front of the plate.
        foreach (var (i, p) in Heart(.32f, points: 12).Index()) s.Bead(p.X, 1.1f + p.Y, i % 2 * .06f - .03f, .12f, .12f, .13f, i % 2 == 0 ? 0x62BE54u : 0x55AC4Cu);
        for (int i = 0; i < 15; i++)
        {
            // The loop count must match points: 15, since i indexes the list. i 0, 3, 6, 9 and 12
            // take the small inner heart, further forward; the other ten follow the edge.
            var p = Heart(i % 3 == 0 ? .17f : .36f, points: 15)[i];
            float z = i % 3 == 0 ? .2f : .12f, k = .062f + i % 2 * .014f;
            uint c = i % 3 == 0 ? Rose : i % 3 == 1 ? Petal : Blush;
            s.Bead(p.X, 1.1f + p.Y, z, k, k, k * .8f, c);
            s.Bead(p.X, 1.105f + p.Y, z + k * .5f, k * .55f, k * .55f, k * .5f, i % 3 == 0 ? Petal : Rose);
        }
        s.Gloss = .2f;
        s.Bead(.3f, .04f, .3f, .05f, .015f, .035f, Petal);
        s.Bead(-.2f, .04f, .36f, .045f, .015f, .03f, Rose);
    }
}
