/*
 * Draws a bed with a choice of headboards, and a wardrobe, each round its own origin with the back
 * towards -z. Both set Gloss ahead of the shapes that need it. Bed also tilts parts through the
 * Solid's At: it keeps the matrix it was given, multiplies each tilt by it, and puts it back at
 * the end, so that the whole bed follows the caller's placement.
 */
using System.Numerics;
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture;

static partial class Classics
{
    public enum Headboard { Boards, Shell, Rods }

    public static void Bed(Solid s, Headboard head, uint frame, uint cloth, uint accent)
    {
        var at = s.At;
        s.Gloss = .14f;
        foreach (float x in (float[])[-.74f, .74f])
            foreach (float z in (float[])[-.95f, .95f])
                s.Lathe(x, 0, z, frame, (.05f, 0), (.07f, .2f));
        s.Box(0, .27f, 0, 1.72f, .2f, 2.12f, .07f, frame);
        // Half the height is added to .42, so all five boards start there and only their tops
        // differ: 1.14 high in the middle, 1.04 beside it and .74 outside. At .352 wide and .35
        // apart, they just overlap.
        if (head == Headboard.Boards)
            for (int i = -2; i <= 2; i++)
                s.Box(i * .35f, .42f + (1.14f - .1f * i * i) / 2, -1.04f, .352f, 1.14f - .1f * i * i, .13f, .05f, frame);
        if (head == Headboard.Shell)
        {
            s.Gloss = .05f;
            for (int i = -4; i <= 4; i++)
            {
                // Each slat leans outwards about its foot, then moves to its place, then follows
                // the bed. The outermost, i = 4, has its foot at x = .52, leans by .52 radians and
                // is .93 high.
                s.At = Matrix4x4.CreateRotationZ(-i * .13f) * Matrix4x4.CreateTranslation(i * .13f, .2f, -1.02f) * at;
                float h = 1.28f - .022f * i * i;
                s.Box(0, h / 2, 0, .27f, h, .2f, .1f, i % 2 == 0 ? cloth : accent);
            }
            s.At = at;
        }
        if (head == Headboard.Rods)
        {
            s.Gloss = .5f;
            for (int i = -4; i <= 4; i++)
            {
                // h is the height of the tip above the floor. The rod starts at .3, so its outline
                // ends at h - .3 and the ball sits right on top: 1.3 in the middle, .82 at the
                // ends.
                float h = 1.3f - .03f * i * i;
                s.Lathe(i * .2f, .3f, -1.02f, frame, (.028f, 0), (.028f, h - .3f), (0, h - .3f));
                s.Ball(i * .2f, h, -1.02f, .055f, .055f, .055f, frame);
            }
            s.Box(0, .66f, -1.02f, 1.66f, .05f, .05f, .02f, frame);
        }
        s.Gloss = .03f;
        s.Box(0, .46f, .02f, 1.56f, .24f, 2f, .1f, 0xFFFDF6, .02f);
        s.Box(0, .55f, .32f, 1.72f, .26f, 1.46f, .12f, cloth, .05f);
        s.Box(0, .64f, -.4f, 1.7f, .14f, .3f, .07f, 0xFFF8EC, .02f);
        s.Box(0, .6f, .72f, 1.77f, .25f, .36f, .1f, accent, .02f);
        foreach (int k in (int[])[-1, 1])
        {
            // The pillow tilts about its own centre before it is moved; with the factors swapped,
            // it would swing round the bed's origin instead.
            s.At = Matrix4x4.CreateRotationX(-.95f) * Matrix4x4.CreateTranslation(k * .38f, .76f, -.74f) * at;
            s.Pillow(0, 0, 0, .7f, .46f, .26f, 0xFFF8EC);
        }
        s.At = Matrix4x4.CreateRotationX(-.75f) * Matrix4x4.CreateRotationY(.15f) * Matrix4x4.CreateTranslation(.04f, .84f, -.52f) * at;
        s.Pillow(0, 0, 0, .44f, .36f, .2f, accent);
        s.At = at;
    }

    public static void Wardrobe(Solid s)
    {
        s.Gloss = .14f;
        foreach (float x in (float[])[-.5f, .5f])
            foreach (float z in (float[])[-.2f, .2f])
                s.Lathe(x, 0, z, Oak, (.05f, 0), (.07f, .14f));
        s.Box(0, 1.04f, 0, 1.2f, 1.84f, .58f, .06f, 0x9A82F0);
        s.Box(0, 1.97f, .02f, 1.34f, .1f, .68f, .05f, Cream);
        s.Box(0, .17f, .02f, 1.28f, .1f, .64f, .04f, Cream);
        foreach (int k in (int[])[-1, 1])
        {
            s.Box(k * .29f, 1.08f, .28f, .53f, 1.6f, .06f, .025f, 0xB9A4FA);
            s.Box(k * .29f, 1.42f, .305f, .38f, .74f, .04f, .02f, Cream);
            s.Box(k * .29f, .6f, .305f, .38f, .44f, .04f, .02f, Cream);
            for (int i = 0; i < 5; i++)
            {
                var (si, co) = MathF.SinCos(i * MathF.Tau / 5);
                s.Ball(k * .29f + co * .075f, 1.46f + si * .075f, .33f, .055f, .055f, .014f, 0xFF8FB4);
            }
            s.Ball(k * .29f, 1.46f, .34f, .04f, .04f, .016f, Sun);
            s.Gloss = .5f;
            s.Ball(k * .07f, 1.02f, .34f, .035f, .035f, .035f, Sun);
            // Only the knob is shinier; without this, the second door would keep its gloss.
            s.Gloss = .14f;
        }
        s.Gloss = .1f;
        // Stands on the cornice, whose top is at 1.97 + .05 = 2.02.
        s.Lathe(-.25f, 2.02f, 0, 0xFFB0C8, (0, 0), (.24f, 0), (.24f, .22f), (0, .22f));
        s.Lathe(-.25f, 2.22f, 0, 0xFFD98A, (0, .07f), (.26f, .07f), (.26f, 0));
        s.Box(.3f, 2.1f, 0, .42f, .17f, .34f, .04f, 0x58C4C0);
    }
}
