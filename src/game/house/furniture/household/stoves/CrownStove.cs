/*
 * Models a stove with cupboards on both sides, a bell-shaped hood and things on the worktop. Build
 * draws the hood under a scaled s.At and restores it before the crown, or the crown and all that
 * follows would be squashed too. Worktop items start near y .9, so a new height touches them all.
 */
using System.Numerics;
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Household;

static class CrownStove
{
    [Template("Furniture/Stove/RoyalRest")]
    static SceneObject Template() => Piece.Of(Build);

    /// <summary>The hood is a bell that wears a crown.</summary>
    static void Build(Solid s)
    {
        s.Cupboards(-.64f, .62f, 1, Coral, Cream, Sun);
        s.Cupboards(.64f, .62f, 1, Coral, Cream, Sun);
        s.Oven(0, .74f, Ruby, Coral);
        s.Gloss = .35f;
        s.Box(0, .87f, .01f, 1.98f, .07f, .72f, .035f, Cream);
        s.Hob(0, .9f, .76f, Plum);
        s.Gloss = .5f;
        s.Rod(Sun, (-.96f, .8f, .37f, .022f), (.96f, .8f, .37f, .022f));
        s.Gloss = .2f;
        s.Box(0, 1.2f, -.31f, 1.9f, .62f, .05f, .02f, Cream);
        var at = s.At;
        // Left of at, the scale works on the hood's own numbers: radius .42 becomes about .441
        // wide and .353 deep, and heights stay.
        s.At = Matrix4x4.CreateScale(1.05f, 1, .84f) * at;
        s.Gloss = .3f;
        s.Turn(0, 1.4f, -.02f, Coral, (.42f, .04f), (.4f, .1f), (.27f, .24f), (.18f, .42f), (.15f, .62f));
        s.Gloss = .5f;
        s.Turn(0, 1.4f, -.02f, Gold, (.4f, 0), (.45f, .01f), (.45f, .07f), (.4f, .09f));
        s.Turn(0, 1.4f, -.02f, 0x9A3A48, (.4f, .002f), (0, .003f));
        s.At = at;
        s.Crown(0, 1.98f, -.02f, .19f, .209f, 7, Gold, Ruby);
        s.Pot(-.18f, .92f, .04f, .13f, Gold, Coral);
        s.Pot(.2f, .92f, -.04f, .1f, Cream, Gold);
        s.Gloss = .5f;
        s.Turn(.68f, .9f, .02f, Gold, (.1f, 0), (.03f, .03f), (.03f, .08f), (.18f, .12f), (.19f, .14f), (0, .12f));
        s.Gloss = .3f;
        s.Turn(.68f, 1.03f, .02f, 0xE9A552, (.14f, 0), (.15f, .1f), (0, .1f));
        // The icing starts .03 below its origin and is .005 wider than the cake, so it hangs over
        // the edge.
        s.Turn(.68f, 1.12f, .02f, Cream, (.155f, -.03f), (.15f, .03f), (0, .04f));
        for (int i = 0; i < 6; i++)
        {
            var (si, co) = MathF.SinCos(i * 1.047f);
            s.Bead(.68f + co * .1f, 1.18f, .02f + si * .1f, .03f, .03f, .03f, Ruby);
        }
        s.Gloss = .15f;
        s.Turn(-.7f, .9f, 0, Gold, (.07f, 0), (.085f, .2f), (.07f, .2f), (0, .18f));
        foreach (var (x, z, l) in new[] { (-.03f, .01f, .2f), (.03f, .02f, .24f), (0f, -.03f, .27f) })
        {
            // The rods start together and fan out, since x is added, times 1.6, at the top only.
            // The bead on the end repeats that sum and must change with it.
            s.Rod(Wood, (-.7f, 1f, 0, .013f), (-.7f + x * 1.6f, 1f + l, z, .013f));
            s.Bead(-.7f + x * 1.6f, 1.02f + l, z, .035f, .05f, .02f, Wood);
        }
    }
}
