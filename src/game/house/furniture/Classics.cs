using System.Numerics;

namespace Lunvik.House.Furniture;

static partial class Classics
{
    const uint Oak = 0xE2A566, Walnut = 0xA8663A, Cream = 0xFFF3DE, Brass = 0xFFC84A;

    public static void Sofa(Solid s, uint cloth, uint dark, uint pillowA, uint pillowB)
    {
        s.Gloss = .03f;
        foreach (float x in (float[])[-.95f, .95f])
            foreach (float z in (float[])[-.32f, .36f])
                s.Lathe(x, 0, z, Walnut, (.03f, 0), (.055f, .16f));
        s.Box(0, .27f, .02f, 2.3f, .26f, .95f, .09f, dark);
        s.Box(0, .66f, -.36f, 2.2f, .8f, .28f, .13f, cloth, .03f);
        s.Box(-.47f, .47f, .1f, .93f, .24f, .78f, .1f, cloth, .05f);
        s.Box(.47f, .47f, .1f, .93f, .24f, .78f, .1f, cloth, .05f);
        s.Box(-.47f, .82f, -.2f, .9f, .5f, .22f, .1f, cloth, .06f);
        s.Box(.47f, .82f, -.2f, .9f, .5f, .22f, .1f, cloth, .06f);
        s.Box(-1.1f, .46f, .04f, .28f, .56f, .98f, .13f, cloth, .02f);
        s.Box(1.1f, .46f, .04f, .28f, .56f, .98f, .13f, cloth, .02f);
        var at = s.At;
        s.At = Matrix4x4.CreateRotationX(-.35f) * Matrix4x4.CreateRotationY(.3f) * Matrix4x4.CreateTranslation(-.72f, .8f, .06f) * at;
        s.Pillow(0, 0, 0, .5f, .48f, .24f, pillowA);
        s.At = Matrix4x4.CreateRotationX(-.4f) * Matrix4x4.CreateRotationY(-.35f) * Matrix4x4.CreateTranslation(.74f, .78f, .08f) * at;
        s.Pillow(0, 0, 0, .46f, .44f, .22f, pillowB);
        s.At = at;
    }

    /// <summary>An oak daybed with loose pillows.</summary>
    public static void Daybed(Solid s, uint cloth, uint pillowA, uint pillowB)
    {
        s.Gloss = .14f;
        foreach (float x in (float[])[-1.06f, 1.06f])
        {
            foreach (float z in (float[])[-.42f, .42f])
                s.Lathe(x, 0, z, Oak, (.035f, 0), (.055f, .5f), (.055f, .74f), (.03f, .78f), (0, .78f));
            s.Box(x, .62f, 0, .06f, .08f, .86f, .03f, Oak);
            s.Box(x, .46f, 0, .05f, .06f, .86f, .02f, Oak);
        }
        s.Box(0, .28f, 0, 2.1f, .12f, .92f, .04f, Oak);
        s.Box(0, .76f, -.43f, 2.1f, .08f, .06f, .03f, Oak);
        for (int i = -4; i <= 4; i++)
            s.Box(i * .22f, .52f, -.43f, .04f, .46f, .04f, .015f, Oak);
        s.Gloss = .03f;
        s.Box(0, .44f, .02f, 2.02f, .22f, .84f, .1f, cloth, .03f);
        var at = s.At;
        for (int i = 0; i < 4; i++)
        {
            s.At = Matrix4x4.CreateRotationX(-.3f) * Matrix4x4.CreateTranslation(-.72f + i * .48f, .78f, -.2f) * at;
            s.Pillow(0, 0, 0, .54f, .5f, .26f, i % 2 == 0 ? pillowA : pillowB);
        }
        s.At = at;
    }

    /// <summary>A shell of upright rolls around a round seat.</summary>
    public static void ShellSofa(Solid s, uint cloth, uint dark, uint pillow)
    {
        s.Gloss = .3f;
        foreach (float x in (float[])[-.8f, .8f])
            foreach (float z in (float[])[-.2f, .34f])
                s.Lathe(x, 0, z, Brass, (.025f, 0), (.04f, .18f));
        s.Gloss = .05f;
        s.Box(0, .27f, .06f, 1.96f, .2f, .92f, .1f, dark);
        s.Box(0, .46f, .1f, 1.9f, .24f, .86f, .12f, cloth, .05f);
        var at = s.At;
        for (int i = 0; i <= 12; i++)
        {
            float a = (i - 6) / 6f, x = MathF.Sin(a * 1.5f) * 1.05f, z = .46f - MathF.Pow(MathF.Cos(a * 1.5f), .55f) * .86f, h = .98f - .34f * a * a;
            s.At = Matrix4x4.CreateRotationY(-a * 1.35f) * Matrix4x4.CreateTranslation(x, .2f + h / 2, z) * at;
            s.Box(0, 0, 0, .25f, h, .2f, .1f, cloth);
        }
        s.At = Matrix4x4.CreateRotationX(-.35f) * Matrix4x4.CreateTranslation(.42f, .8f, .02f) * at;
        s.Pillow(0, 0, 0, .48f, .46f, .24f, pillow);
        s.At = Matrix4x4.CreateRotationX(-.35f) * Matrix4x4.CreateTranslation(-.42f, .8f, .02f) * at;
        s.Pillow(0, 0, 0, .48f, .46f, .24f, Cream);
        s.At = at;
    }

    public static void Armchair(Solid s, uint cloth, uint dark, uint pillow)
    {
        s.Gloss = .03f;
        foreach (float x in (float[])[-.36f, .36f])
            foreach (float z in (float[])[-.3f, .34f])
                s.Lathe(x, 0, z, Walnut, (.03f, 0), (.05f, .18f));
        s.Box(0, .3f, .02f, 1f, .24f, .9f, .1f, dark);
        s.Box(0, .72f, -.34f, .94f, .86f, .26f, .13f, cloth, .05f);
        s.Box(0, .5f, .1f, .7f, .24f, .74f, .1f, cloth, .06f);
        s.Box(-.45f, .5f, .04f, .22f, .5f, .9f, .11f, cloth, .02f);
        s.Box(.45f, .5f, .04f, .22f, .5f, .9f, .11f, cloth, .02f);
        var at = s.At;
        s.At = Matrix4x4.CreateRotationX(-.4f) * Matrix4x4.CreateTranslation(0, .8f, -.08f) * at;
        s.Pillow(0, 0, .05f, .46f, .42f, .2f, pillow);
        s.At = at;
    }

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
        s.Lathe(-.2f, .45f, -.18f, 0x5CC8C4, (0, 0), (.08f, 0), (.12f, .08f), (.11f, .16f), (.06f, .23f), (.08f, .27f), (.05f, .26f));
        s.Gloss = .08f;
        uint[] cups = [0xFF6A7E, 0xFFC83A, 0xFF8FB4, 0xB98AF0, 0xFF6A7E];
        for (int i = 0; i < 5; i++)
        {
            var (si, c) = MathF.SinCos(i * 1.26f);
            float x = -.2f + c * .1f, z = -.18f + si * .1f, y = .9f + (i % 2) * .08f;
            s.Lathe(x, .66f, z, 0x4FAE4A, (.011f, 0), (.011f, y - .66f));
            s.Ball(x, y, z, .058f, .075f, .058f, cups[i]);
            s.Leaf(-.2f, .68f, -.18f, i * 72 + 30, 60, .26f, .08f, 70, 0x5FBE4E, 0x8FDC6A);
        }
        s.Box(.2f, .475f, .2f, .34f, .05f, .24f, .012f, 0x7A5AD8);
        s.Box(.21f, .52f, .2f, .3f, .045f, .22f, .012f, 0xFF8A6A);
        s.Box(.2f, .475f, .205f, .32f, .034f, .235f, .005f, Cream);
        s.Gloss = .4f;
        s.Lathe(.22f, .545f, .18f, Cream, (0, 0), (.05f, 0), (.075f, .05f), (.08f, .1f), (.07f, .1f), (.065f, .07f), (0, .07f));
    }

    public static void Lamp(Solid s)
    {
        s.Gloss = .5f;
        s.Lathe(0, 0, 0, Brass, (0, 0), (.2f, 0), (.2f, .03f), (.17f, .05f), (.03f, .06f), (.022f, .1f), (.022f, 1.5f));
        s.Gloss = 0;
        s.Glow = .62f;
        s.Lathe(0, 1.42f, 0, 0xFFE3A0, (.34f, 0), (.33f, .04f), (.2f, .44f));
        s.Glow = .95f;
        s.Lathe(0, 1.84f, 0, 0xFFF3C8, (.2f, 0), (0, .01f));
        s.Glow = 0;
        s.Lathe(0, 1.405f, 0, 0xFF8F6A, (.35f, 0), (.345f, .04f));
    }

    public static void Plant(Solid s)
    {
        s.Gloss = .3f;
        s.Lathe(0, 0, 0, 0xFF9A7A, (0, 0), (.17f, 0), (.2f, .05f), (.25f, .34f), (.28f, .36f), (.28f, .42f), (.24f, .42f), (.23f, .37f), (0, .37f));
        s.Lathe(0, .13f, 0, Cream, (.214f, 0), (.225f, .05f));
        s.Lathe(0, .369f, 0, 0x7A4A30, (.23f, 0), (0, .01f));
        s.Gloss = .22f;
        for (int i = 0; i < 17; i++)
        {
            float t = i / 16f;
            s.Leaf(0, .38f, 0, i * 137.5f, 52 + t * 34, 1.05f - .1f * (i % 3) + t * .15f, .3f - t * .06f, 105 - t * 50, i % 2 == 0 ? 0x3FA652u : 0x5CBF52u, 0xA8E878);
        }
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
            float x = -.56f, end = k == 1 ? .1f : k == 2 ? .3f : k == 3 ? -.05f : .56f;
            while (x < end)
            {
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

    /// <summary>Five beds that differ at the head: arch, shell, canopy, cloud, brass.</summary>
    public static void Bed(Solid s, int head, uint frame, uint cloth, uint accent)
    {
        var at = s.At;
        s.Gloss = .14f;
        foreach (float x in (float[])[-.74f, .74f])
            foreach (float z in (float[])[-.95f, .95f])
                s.Lathe(x, 0, z, frame, (.05f, 0), (.07f, .2f));
        s.Box(0, .27f, 0, 1.72f, .2f, 2.12f, .07f, frame);
        if (head == 0)
        for (int i = -2; i <= 2; i++)
            s.Box(i * .35f, .42f + (1.14f - .1f * i * i) / 2, -1.04f, .352f, 1.14f - .1f * i * i, .13f, .05f, frame);
        if (head == 1)
        {
            s.Gloss = .05f;
            for (int i = -4; i <= 4; i++)
            {
                s.At = Matrix4x4.CreateRotationZ(-i * .13f) * Matrix4x4.CreateTranslation(i * .13f, .2f, -1.02f) * at;
                float h = 1.28f - .022f * i * i;
                s.Box(0, h / 2, 0, .27f, h, .2f, .1f, i % 2 == 0 ? cloth : accent);
            }
            s.At = at;
        }
        if (head == 2)
        {
            foreach (float x in (float[])[-.8f, .8f])
                foreach (float z in (float[])[-1f, 1f])
                {
                    s.Lathe(x, .3f, z, frame, (.05f, 0), (.04f, 1.75f), (.0f, 1.75f));
                    s.Ball(x, 2.1f, z, .075f, .075f, .075f, 0xFFC84A);
                }
            s.Box(0, .85f, -1.02f, 1.6f, .5f, .08f, .04f, frame);
            s.Gloss = .03f;
            s.Box(0, 2.02f, -.62f, 1.72f, .09f, .86f, .04f, cloth);
            for (int i = 0; i < 9; i++)
                s.Ball(-.76f + i * .19f, 1.98f, -.19f, .1f, .12f, .04f, i % 2 == 0 ? cloth : accent);
            foreach (int k in (int[])[-1, 1])
                for (int i = 0; i < 4; i++)
                    s.Box(k * .82f, 1.2f, -.95f + i * .085f, .08f + i % 2 * .03f, 1.6f, .09f, .04f, cloth);
        }
        if (head == 3)
        {
            s.Gloss = .03f;
            foreach (var (x, y, r) in new[] { (-.62f, .72f, .3f), (-.24f, .98f, .36f), (.24f, .92f, .34f), (.62f, .7f, .29f), (0f, .66f, .4f) })
                s.Ball(x, y, -1f, r, r, .13f, accent);
        }
        if (head == 4)
        {
            s.Gloss = .5f;
            for (int i = -4; i <= 4; i++)
            {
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
            s.At = Matrix4x4.CreateRotationX(-.95f) * Matrix4x4.CreateTranslation(k * .38f, .76f, -.74f) * at;
            s.Pillow(0, 0, 0, .7f, .46f, .26f, 0xFFF8EC);
        }
        s.At = Matrix4x4.CreateRotationX(-.75f) * Matrix4x4.CreateRotationY(.15f) * Matrix4x4.CreateTranslation(.04f, .84f, -.52f) * at;
        s.Pillow(0, 0, 0, .44f, .36f, .2f, accent);
        s.At = at;
    }

    public static void Nightstand(Solid s)
    {
        s.Gloss = .14f;
        foreach (float x in (float[])[-.2f, .2f])
            foreach (float z in (float[])[-.16f, .16f])
                s.Lathe(x, 0, z, Oak, (.025f, 0), (.04f, .16f));
        s.Box(0, .36f, 0, .56f, .42f, .46f, .05f, Cream);
        s.Box(0, .59f, 0, .62f, .06f, .52f, .03f, Oak);
        s.Box(0, .45f, .23f, .44f, .14f, .03f, .012f, 0xFFFDF6);
        s.Box(0, .28f, .23f, .44f, .14f, .03f, .012f, 0xFFFDF6);
        s.Gloss = .5f;
        s.Ball(0, .45f, .26f, .03f, .03f, .03f, Brass);
        s.Ball(0, .28f, .26f, .03f, .03f, .03f, Brass);
        s.Gloss = .35f;
        s.Lathe(0, .62f, 0, 0xFF8FB4, (0, 0), (.1f, 0), (.13f, .09f), (.09f, .2f), (.03f, .26f), (.02f, .34f));
        s.Gloss = 0;
        s.Glow = .6f;
        s.Lathe(0, .9f, 0, 0xFFE9B8, (.22f, 0), (.12f, .26f));
        s.Glow = .95f;
        s.Lathe(0, 1.15f, 0, 0xFFF3C8, (.12f, 0), (0, .01f));
        s.Glow = 0;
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
            s.Ball(k * .29f, 1.46f, .34f, .04f, .04f, .016f, Brass);
            s.Gloss = .5f;
            s.Ball(k * .07f, 1.02f, .34f, .035f, .035f, .035f, Brass);
            s.Gloss = .14f;
        }
        s.Gloss = .1f;
        s.Lathe(-.25f, 2.02f, 0, 0xFFB0C8, (0, 0), (.24f, 0), (.24f, .22f), (0, .22f));
        s.Lathe(-.25f, 2.22f, 0, 0xFFD98A, (0, .07f), (.26f, .07f), (.26f, 0));
        s.Box(.3f, 2.1f, 0, .42f, .17f, .34f, .04f, 0x58C4C0);
    }

    public static void Ladder(Solid s)
    {
        s.Gloss = .14f;
        var at = s.At;
        foreach (int k in (int[])[-1, 1])
        {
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
