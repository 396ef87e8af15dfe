/*
 * Builds bushes, trees and scattered flowers out of balls, with a turned trunk for the tree. Bush
 * and Tree draw from the caller's generator and so move it on; Flowers has its own with a fixed
 * seed.
 */
namespace Lunvik.House.Outdoors;

/// <summary>What grows in gardens.</summary>
static class Plants
{
    public static void Bush(Solid s, Generator r, float x, float y, float z, float k, uint c, uint flower)
    {
        s.Ball(x, y, z, .42f * k, .42f * k, .42f * k, c);
        s.Ball(x + .34f * k, y - .06f * k, z + .1f * k, .3f * k, .3f * k, .3f * k, c);
        s.Ball(x - .3f * k, y - .06f * k, z + .14f * k, .32f * k, .32f * k, .32f * k, c);
        for (int i = 0; i < 12; i++)
        {
            // The height angle goes from .35 to 1.25 radians, so blossoms sit on the upper part,
            // just outside the main ball of .42.
            float a = r.Value * 6.28f, e = .35f + r.Value * .9f;
            s.Ball(x + MathF.Cos(a) * MathF.Cos(e) * .43f * k, y + MathF.Sin(e) * .43f * k, z + MathF.Sin(a) * MathF.Cos(e) * .43f * k, .045f, .045f, .045f, flower);
        }
    }

    public static void Tree(Solid s, Generator r, float x, float floor, float z, float k, uint c, uint fruit = 0xFF5A5F)
    {
        s.Lathe(x, floor, z, 0xA8693C, (.16f * k, 0), (.1f * k, .8f * k));
        float m0 = floor + .3f;
        for (int i = 0; i < 26; i++)
        {
            // Spreads 26 balls evenly over a sphere: y steps down from 25/26 to -25/26, q is the
            // radius at that height, and 2.4 radians between neighbours keeps them from lining up.
            float y = 1 - 2 * (i + .5f) / 26, q = MathF.Sqrt(1 - y * y), a = i * 2.4f, m = .3f + r.Value * .1f;
            s.Ball(x + MathF.Cos(a) * q * .52f * k, m0 + (1.1f + y * .5f) * k, z + MathF.Sin(a) * q * .52f * k, m * k, m * k * .92f, m * k, c);
        }
        for (int i = 0; i < 12; i++)
        {
            float a = i * 2.4f, y = -.3f + i * .09f, q = MathF.Sqrt(1 - y * y);
            s.Ball(x + MathF.Cos(a) * q * .8f * k, m0 + (1.1f + y * .78f) * k, z + MathF.Sin(a) * q * .8f * k, .08f, .08f, .08f, fruit);
        }
    }

    public static void Flowers(Solid s, int n, float y, float x0, float z0, float size, Func<float, float, bool> free)
    {
        var r = new Generator(5);
        for (int i = 0; i < n; i++)
        {
            // Both numbers are drawn before the place is tested, so a refused place doesn't shift
            // the others.
            float x = x0 + r.Value * size, z = z0 + r.Value * size;
            uint c = i % 3 == 0 ? 0xFFFFFFu : i % 3 == 1 ? 0xFFD25Au : 0xFF9ABCu;
            if (free(x, z))
                s.Ball(x, y, z, .05f, .035f, .05f, c);
        }
    }
}
