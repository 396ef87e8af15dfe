/*
 * Builds upholstered seats by adding feet, frame, cushions and loose pillows to the Solid the
 * caller hands in. The methods don't call one another, but they share two settings on that Solid.
 * Gloss holds for the shapes added after it and is left at its last value. At, the frame shapes
 * are placed in, is saved before the tilted pillows, replaced for each of them and put back at the
 * end, so the caller's own placing survives.
 */
using System.Numerics;
using static Lunvik.House.Furniture.Tints;

namespace Lunvik.House.Furniture;

static partial class Classics
{
    /// <summary>
    /// The feet reach y = .16 while the frame's underside is at .27 - .13 = .14, so they end inside
    /// it and leave no gap. A change to the frame's height has to keep that overlap.
    /// </summary>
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
        // System.Numerics applies the left matrix first: the pillow tilts and turns about its own
        // middle, then moves to its place on the seat, then follows the sofa's frame. With the
        // translation first, the rotations would swing it round the sofa's origin instead.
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
            // Built from the saved frame each time, not from the last pillow's, so the steps don't
            // add up: x is -.72, -.24, .24 and .72, with the two colours taking turns.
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
                s.Lathe(x, 0, z, Sun, (.025f, 0), (.04f, .18f));
        s.Gloss = .05f;
        s.Box(0, .27f, .06f, 1.96f, .2f, .92f, .1f, dark);
        s.Box(0, .46f, .1f, 1.9f, .24f, .86f, .12f, cloth, .05f);
        var at = s.At;
        for (int i = 0; i <= 12; i++)
        {
            // a runs from -1 to 1 over 13 rolls. The middle one is .98 high and stands at z = -.4,
            // the outer ones are .64 high at about x = ±1.05, z = .26. The angle a * 1.5 has to
            // stay below a quarter turn (1.57), because a negative cosine under the broken
            // exponent gives NaN.
            float a = (i - 6) / 6f, x = MathF.Sin(a * 1.5f) * 1.05f, z = .46f - MathF.Pow(MathF.Cos(a * 1.5f), .55f) * .86f, h = .98f - .34f * a * a;
            // Turns each roll's front towards the seat. The lift of h / 2 puts all their lower
            // ends at .2, however high they are.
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
        // Without this, whatever the caller adds next would land in the pillow's tilted frame.
        s.At = at;
    }
}
