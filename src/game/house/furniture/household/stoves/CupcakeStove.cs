/*
 * Models a stove under a sloping striped awning, with six cakes on a stand. Build puts up the
 * posts, then lays ten strips whose height and tilt agree with the posts by their numbers alone.
 */
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Household;

static class CupcakeStove
{
    [Template("Furniture/Stove/RoseDream")]
    static SceneObject Template() => Piece.Of(Build);

    /// <summary>A striped awning with a bow keeps the steam off the cakes.</summary>
    static void Build(Solid s)
    {
        s.Cupboards(-.47f, .96f, 2, Petal, Cream, Sun);
        s.Oven(.47f, .88f, Petal, Cream, 0xFF9FB6);
        s.Gloss = .3f;
        s.Box(0, .87f, .01f, 1.96f, .07f, .7f, .035f, Cream);
        s.Hob(.47f, .9f, .86f, Rose);
        s.Gloss = .15f;
        foreach (int k in (int[])[-1, 1])
        {
            s.Turn(k * .88f, .9f, -.26f, Cream, (.035f, 0), (.03f, 1.05f));
            // The front posts end .25 lower than the back ones to suit the awning's slope.
            s.Turn(k * .88f, .9f, .24f, Cream, (.035f, 0), (.03f, .8f));
            s.Knobs(Sun, .05f, (k * .88f, 1.99f, -.26f));
        }
        s.Gloss = .03f;
        for (int i = 0; i < 10; i++)
        {
            // Strips are .2 apart but .204 wide, so they overlap slightly and leave no gap.
            float x = -.9f + i * .2f;
            uint c = i % 2 == 0 ? Petal : Cream;
            s.In(x, 1.82f, -.03f, () => s.Box(0, 0, 0, .204f, .06f, .74f, .02f, c), tilt: 22);
            s.Bead(x, 1.66f, .32f, .1f, .12f, .032f, c);
        }
        s.Bow(0, 1.72f, .37f, .46f, Rose, Blush);
        s.Gloss = .35f;
        s.Turn(-.46f, .9f, .02f, Cream, (.11f, 0), (.03f, .04f), (.03f, .13f), (.23f, .16f), (.24f, .18f), (0, .17f));
        for (int i = 0; i < 6; i++)
        {
            var (si, co) = MathF.SinCos(i * 1.257f);
            // Five cakes stand a fifth of a turn apart, 1.257 radians; the last has q 0 and takes
            // the middle.
            float q = i == 5 ? 0 : .15f;
            s.Gloss = .1f;
            s.Turn(-.46f + co * q, 1.08f, .02f + si * q, 0xE9A552, (.035f, 0), (.05f, .06f));
            s.Bead(-.46f + co * q, 1.16f, .02f + si * q, .057f, .045f, .057f, i % 2 == 0 ? Blush : Cream);
            s.Bead(-.46f + co * q, 1.21f, .02f + si * q, .02f, .02f, .02f, Ruby);
        }
        s.Pot(.66f, .92f, .0f, .13f, Rose, Cream);
    }
}
