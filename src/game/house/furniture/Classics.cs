/*
 * Draws a low table, a standing lamp and a filled shelf out of turned profiles, boxes, balls and
 * leaves. Each method works alone from the floor at y = 0 upwards with its numbers written in
 * place, so a part that rests on another repeats that one's height and has to move with it. Gloss
 * and Glow stay on the Solid until set again, which is why they are changed between parts.
 */
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture;

/// <summary>Plain pieces in any colour. The first house is furnished with them, and others are built on them.</summary>
static partial class Classics
{
    public static void Table(Solid s)
    {
        s.Gloss = .16f;
        for (int i = 0; i < 3; i++)
        {
            var (si, c) = MathF.SinCos(i * MathF.Tau / 3 + .5f);
            s.Lathe(c * .4f, 0, si * .4f, Walnut, (.035f, 0), (.05f, .36f));
        }
        s.Lathe(0, .36f, 0, Oak, (0, 0), (.6f, 0), (.64f, .02f), (.65f, .045f), (.64f, .07f), (.6f, .09f), (0, .09f));
        // tulips, books, a cup
        s.Gloss = .35f;
        // Stands at .45, the top of the table: .36 for the legs plus .09 for the board. The books
        // and the cup count from the same height.
        s.Lathe(-.2f, .45f, -.18f, 0x5CC8C4, (0, 0), (.08f, 0), (.12f, .08f), (.11f, .16f), (.06f, .23f), (.08f, .27f), (.05f, .26f));
        s.Gloss = .08f;
        uint[] cups = [0xFF6A7E, 0xFFC83A, 0xFF8FB4, 0xB98AF0, 0xFF6A7E];
        for (int i = 0; i < 5; i++)
        {
            var (si, c) = MathF.SinCos(i * 1.26f);
            float x = -.2f + c * .1f, z = -.18f + si * .1f, y = .9f + (i % 2) * .08f;
            // The stem starts inside the vase at .66 and is as long as what is left up to the
            // flower, so it ends in the flower's middle at either height, .9 or .98.
            s.Lathe(x, .66f, z, 0x4FAE4A, (.011f, 0), (.011f, y - .66f));
            s.Ball(x, y, z, .058f, .075f, .058f, cups[i]);
            s.Leaf(-.2f, .68f, -.18f, i * 72 + 30, 60, .26f, .08f, 70, 0x5FBE4E, 0x8FDC6A);
        }
        s.Box(.2f, .475f, .2f, .34f, .05f, .24f, .012f, 0x7A5AD8);
        s.Box(.21f, .52f, .2f, .3f, .045f, .22f, .012f, 0xFF8A6A);
        // The lower book's pages: thinner than the cover, but reaching z = .3225 where the cover
        // stops at .32, so they show only at the front.
        s.Box(.2f, .475f, .205f, .32f, .034f, .235f, .005f, Cream);
        s.Gloss = .4f;
        s.Lathe(.22f, .545f, .18f, Cream, (0, 0), (.05f, 0), (.075f, .05f), (.08f, .1f), (.07f, .1f), (.065f, .07f), (0, .07f));
    }

    public static void Lamp(Solid s)
    {
        s.Gloss = .5f;
        s.Lathe(0, 0, 0, Sun, (0, 0), (.2f, 0), (.2f, .03f), (.17f, .05f), (.03f, .06f), (.022f, .1f), (.022f, 1.5f));
        s.Gloss = 0;
        s.Glow = .62f;
        s.Lathe(0, 1.42f, 0, 0xFFE3A0, (.34f, 0), (.33f, .04f), (.2f, .44f));
        s.Glow = .95f;
        s.Lathe(0, 1.84f, 0, 0xFFF3C8, (.2f, 0), (0, .01f));
        // Back to zero before the trim, or it and whatever the caller adds later would shine too.
        s.Glow = 0;
        s.Lathe(0, 1.405f, 0, 0xFF8F6A, (.35f, 0), (.345f, .04f));
    }

    public static void Shelf(Solid s)
    {
        s.Gloss = .1f;
        const float w = 1.3f, h = 1.9f, d = .36f;
        s.Box(0, h / 2, -d / 2 + .02f, w, h, .04f, .01f, 0xF4E2FA);
        s.Box(-w / 2, h / 2, 0, .07f, h, d, .02f, Cream);
        s.Box(w / 2, h / 2, 0, .07f, h, d, .02f, Cream);
        float[] ys = [.06f, .5f, .95f, 1.4f, h];
        foreach (float y in ys)
            s.Box(0, y, 0, w + .04f, .06f, d + .02f, .02f, Cream);
        uint[] cs = [0xFF6A7E, 0xFFC23A, 0x45B8D8, 0x7FCB55, 0x9A74E8, 0xFF9A5A, 0x3FB8A8, 0xFFF0D0];
        var r = new Generator(5);
        for (int k = 0; k < 4; k++)
        {
            // Where the books stop on each board. The second, third and fourth boards stop early
            // to leave room for the vase, the ball and the plant further down.
            float x = -.56f, end = k == 1 ? .1f : k == 2 ? .3f : k == 3 ? -.05f : .56f;
            while (x < end)
            {
                // Thickness, height and colour are drawn in this order from one seeded generator,
                // so an extra draw changes the books after it. The last book starts before end but
                // may reach past it by up to its own thickness.
                float t = .05f + r.Value * .05f, hh = .24f + r.Value * .11f;
                s.Box(x + t / 2, ys[k] + .03f + hh / 2, .02f, t - .006f, hh, .24f, .012f, cs[r.Range(0, cs.Length)]);
                x += t;
            }
        }
        s.Gloss = .35f;
        s.Lathe(.36f, .53f, .02f, 0x5CC8C4, (0, 0), (.07f, 0), (.12f, .1f), (.1f, .2f), (.05f, .26f), (.06f, .29f));
        s.Ball(.46f, 1.05f, .03f, .09f, .09f, .09f, 0xFFC83A);
        s.Lathe(.3f, 1.43f, .02f, 0xFF9A7A, (0, 0), (.07f, 0), (.1f, .13f), (0, .13f));
        for (int i = 0; i < 9; i++)
            s.Leaf(.3f, 1.54f, .02f, i * 40, 60, .26f, .09f, 130, 0x55B850, 0xA8E878);
        s.Gloss = .1f;
        s.Box(-.3f, h + .13f, 0, .3f, .2f, .24f, .03f, 0xFFB66A);
        s.Box(-.3f, h + .24f, 0, .33f, .05f, .27f, .02f, 0xFF8F6A);
    }
}
