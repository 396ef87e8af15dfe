/*
 * Builds a stone fireplace with a burning fire, a log mantel with plants and stockings, and a
 * sleeping hedgehog in front. Template passes Build to Piece.Of, and Build draws from the masonry
 * outwards. It first moves the Solid's frame back and restores it at the end, so all coordinates
 * between are relative to the shifted frame. Gloss and Glow are set ahead of the shapes they are
 * meant for and stay until assigned again.
 */
using System.Numerics;
using static Lunvik.House.Furniture.Forms;
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture.Household;

static class HedgehogsHearth
{
    [Template("Furniture/Treasure/ForestNook")]
    static SceneObject Template() => Piece.Of(Build);

    /// <summary>Warm stones, toadstools on the mantel, and a hedgehog that fell asleep.</summary>
    static void Build(Solid s)
    {
        var at = s.At;
        // With the row vectors of System.Numerics the left matrix acts first, so the piece moves
        // .11 back along its own z axis before the former frame applies.
        s.At = Matrix4x4.CreateTranslation(0, 0, -.11f) * at;
        var r = new Generator(3);
        s.Gloss = .06f;
        s.Box(0, .5f, -.12f, 1.36f, 1f, .36f, .05f, 0x9A8AA0);
        s.Box(0, .04f, .1f, 1.6f, .09f, .84f, .04f, 0xB4A4B8);
        s.Box(0, 1.5f, -.16f, .74f, .84f, .28f, .05f, 0x9A8AA0);
        uint[] stone = [0xC9BBCB, 0xB3A5B9, 0xD8CCD6, 0xA99BB2];
        // Stones are .165 high at a pitch of .17, leaving a thin joint. The + 1 keeps the colour
        // index from going negative at k = -1, and the two columns start on different colours.
        foreach (int k in (int[])[-1, 1])
            for (int i = 0; i < 5; i++)
                s.Box(k * (.53f + i % 2 * .02f), .17f + i * .17f, .08f, .27f + i % 2 * .04f, .165f, .16f, .045f, stone[(i + k + 1) % 4]);
        for (int i = 0; i < 5; i++)
        {
            // Five stones span -.9 to .9 radians around the arch. The factor 57.3 turns radians
            // into degrees for roll, and the minus sign makes each stone lean with the curve.
            float a = (i - 2) * .45f;
            s.In(MathF.Sin(a) * .45f, .4f + MathF.Cos(a) * .4f, .08f, () => s.Box(0, 0, 0, .19f, .17f, .16f, .045f, stone[(i + 2) % 4]), roll: -a * 57.3f);
        }
        // Four rows of two: i / 2 is integer division and gives the row. Odd rows shift by .04, so
        // the upright joints do not line up.
        for (int i = 0; i < 8; i++)
            s.Box((i % 2 - .5f) * .36f + (i / 2 % 2) * .04f - .02f, 1.21f + i / 2 * .19f, -.02f, .34f, .175f, .07f, .024f, stone[(i * 3 + 1) % 4]);
        s.Box(0, 1.95f, -.16f, .84f, .1f, .38f, .04f, 0xD8CCD6);
        s.Gloss = .1f;
        s.Plate(0, .42f, .04f, .06f, 0x4A3040, Arch(.74f, .7f));
        s.Glow = .35f;
        s.Plate(0, .3f, .06f, .06f, 0xE0602A, Arch(.6f, .4f));
        s.Glow = 0;
        foreach (var (a, b) in new[] { (-.22f, .2f), (.22f, -.2f) })
            s.Rod(Trunk, (a, .13f, .2f, .06f), (b, .17f, .14f, .055f));
        s.Rod(Bark, (-.2f, .12f, .28f, .055f), (.2f, .12f, .28f, .055f));
        s.Glow = .7f;
        // The colour also decides the depth: values above 0xFFA000, the yellow flames, stand .07
        // further forward. So 0xFFE06A starts at z = .24 and 0xFF7A2A at .17, and recolouring a
        // flame can move it.
        foreach (var (x, h, w, c) in new[] { (-.13f, .24f, .075f, 0xFF7A2Au), (.02f, .38f, .1f, 0xFF8A2Au), (.15f, .22f, .07f, 0xFF7A2Au),
            (0f, .2f, .06f, 0xFFE06Au), (-.1f, .12f, .04f, 0xFFD04Au), (.13f, .11f, .04f, 0xFFD04Au) })
            s.Rod(c, (x, .2f, .17f + (c > 0xFFA000 ? .07f : 0), w), (x + .02f, .2f + h * .6f, .17f + (c > 0xFFA000 ? .07f : 0), w * .55f),
                (x - .01f, .2f + h, .17f + (c > 0xFFA000 ? .06f : 0), .006f));
        s.Glow = 0;
        s.Gloss = .1f;
        s.In(0, 1.05f, .04f, () => s.Turn(0, 0, 0, Trunk, (0, -.82f), (.085f, -.82f), (.1f, -.8f), (.095f, 0), (.1f, .8f), (.085f, .82f)), roll: 90);
        // Discs close the log .002 beyond its ends. Both get the same roll, so the sign in k *
        // .006 is what makes each one bulge outwards.
        foreach (int k in (int[])[-1, 1])
            s.In(k * .822f, 1.05f, .04f, () => s.Turn(0, 0, 0, 0xEBB87C, (.082f, 0), (0, k * .006f)), roll: -90);
        // The log's top is at 1.05 + .1 = 1.15, so what stands on it starts a little lower and
        // sinks in, leaving no gap on the round surface.
        s.Mushroom(-.6f, 1.13f, .04f, .13f, .14f);
        s.Mushroom(-.44f, 1.13f, .06f, .08f, .07f, 0xE9A552);
        s.Gloss = .02f;
        s.Bead(-.52f, 1.13f, .04f, .17f, .035f, .08f, Moss);
        s.Gloss = .4f;
        s.Turn(.52f, 1.14f, .03f, Moss, (.07f, 0), (.1f, .06f), (.05f, .15f), (.06f, .18f));
        for (int i = 0; i < 6; i++)
            s.Leaf(.52f, 1.3f, .03f, i * 60, 64, .26f, .09f, 90, i % 2 == 0 ? Moss : 0x4A9A46u, Light);
        s.Gloss = .03f;
        foreach (var (x, c) in new[] { (-.3f, Ruby), (.3f, Moss) })
        {
            s.Rod(c, (x, .94f, .17f, .05f), (x, .78f, .18f, .05f), (x + .03f, .73f, .19f, .055f), (x + .09f, .72f, .2f, .045f));
            s.Turn(x, .9f, .17f, Cream, (.058f, 0), (.065f, .02f), (.058f, .07f));
        }
        // The hedgehog is built around its own origin with the face towards +x; this frame sets it
        // on the hearth and turns it.
        s.In(.42f, .085f, .4f, () =>
        {
            s.Gloss = .05f;
            s.Bead(0, .09f, 0, .15f, .1f, .12f, 0x8A5A3C);
            for (int i = 0; i < 16; i++)
            {
                // Steps of 2.4 radians, near the golden angle, keep successive spines from lining
                // up.
                var (si, co) = MathF.SinCos(i * 2.4f);
                // up is the height on a unit sphere and e the radius of the circle there. up ends
                // at .925 here; from i = 17 it would pass 1 and the root would give NaN, so more
                // spines need a smaller step.
                float up = .25f + i * .045f, e = MathF.Sqrt(1 - up * up);
                s.Rod(i % 2 == 0 ? 0x9A6844u : 0x754A32u, (co * e * .12f - .02f, .09f + up * .08f, si * e * .1f, .026f),
                    (co * e * .19f - .04f, .09f + up * .13f, si * e * .155f, .005f));
            }
            s.Bead(.12f, .07f, .02f, .07f, .055f, .065f, 0xFFE3BE);
            s.Bead(.19f, .065f, .025f, .016f, .014f, .014f, Plum);
            s.Rod(Plum, (.15f, .095f, .07f, .005f), (.168f, .088f, .066f, .005f));
        }, turn: -50);
        // Gives the caller back the frame it passed in; without this, later shapes on the same
        // Solid would be shifted too.
        s.At = at;
    }
}
