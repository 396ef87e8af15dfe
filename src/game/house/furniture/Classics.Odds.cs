/*
 * Draws the curled-up cat and a stepladder with a pot on top, each round its own origin. The cat
 * is put together from overlapping balls and two lathed ears. The ladder tilts its two sides
 * through At and restores it before drawing the upper step.
 */
using System.Numerics;
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture;

static partial class Classics
{
    public static void Cat(Solid s)
    {
        s.Gloss = .02f;
        const uint fur = 0xFFB062, cream = 0xFFF0DC, dark = 0xEA8838, ink = 0x5A2A20;
        s.Ball(-.04f, .16f, -.04f, .31f, .18f, .23f, fur);
        s.Ball(.1f, .09f, .2f, .13f, .06f, .08f, cream);
        s.Ball(-.02f, .08f, .2f, .1f, .055f, .08f, cream);
        foreach (float x in (float[])[-.2f, -.09f, .02f])
            s.Ball(x, .215f, -.04f, .032f, .13f, .17f, dark);
        for (int i = 0; i < 16; i++)
        {
            // The tail runs round the body from 3.5 down to 1.55 radians, so from its -x side to
            // the front. Balls come in pairs of fur and dark, and the last three are cream.
            float a = 3.5f - i * .13f;
            s.Ball(-.04f + MathF.Cos(a) * .33f, .06f, MathF.Sin(a) * .27f - .02f, .055f, .055f, .055f, i > 12 ? cream : i % 4 < 2 ? fur : dark);
        }
        // head, turned to +z
        const float hx = .16f, hy = .26f, hz = .16f;
        s.Ball(hx, hy, hz, .165f, .14f, .14f, fur);
        s.Ball(hx, hy - .045f, hz + .105f, .075f, .05f, .05f, cream);
        s.Ball(hx, hy - .018f, hz + .155f, .018f, .013f, .01f, 0xF0627A);
        foreach (int k in (int[])[-1, 1])
        {
            s.Lathe(hx + k * .095f, hy + .08f, hz, dark, (.062f, 0), (.04f, .06f), (0, .12f));
            s.Ball(hx + k * .065f, hy + .02f, hz + .122f, .03f, .009f, .012f, ink);
        }
        s.Ball(hx, hy + .12f, hz + .04f, .02f, .025f, .07f, dark);
    }

    public static void Ladder(Solid s)
    {
        s.Gloss = .14f;
        var at = s.At;
        foreach (int k in (int[])[-1, 1])
        {
            // A side starts .28 off the middle and leans across it by .26 radians. Its top, 1.64
            // along, ends about .14 beyond the middle, still under the upper step, which reaches
            // .17 to each side.
            s.At = Matrix4x4.CreateRotationX(k * .26f) * Matrix4x4.CreateTranslation(0, 0, -k * .28f) * at;
            foreach (float x in (float[])[-.24f, .24f])
                s.Box(x, .82f, 0, .07f, 1.64f, .07f, .025f, Oak);
            for (int i = 0; i < 4; i++)
                s.Box(0, .3f + i * .36f, 0, .46f, .06f, k < 0 ? .06f : .12f, .02f, Oak);
        }
        s.At = at;
        s.Box(0, 1.6f, 0, .6f, .07f, .34f, .03f, 0xFF8F6A);
        s.Gloss = .3f;
        s.Lathe(0, 1.64f, 0, 0xC4D3EA, (0, 0), (.11f, 0), (.13f, .2f), (.11f, .2f), (.11f, .16f), (0, .16f));
        s.Lathe(0, 1.79f, 0, 0x58C4C0, (.112f, 0), (0, .01f));
    }
}
