using System.Runtime.Intrinsics;

namespace Engine;

/// <summary>A small living room with wood and cloth: a few early echoes, then a soft tail.</summary>
static class SmallRoom
{
    const int Memory = 2132;   // a little more than the longest way

    // Samples that sound needs along eight ways through the room; no two have a common divisor.
    static readonly int[] ways = [1031, 1193, 1327, 1481, 1613, 1787, 1949, 2131];
    static readonly (int Late, float Left, float Right)[] echoes = [(337, .5f, .45f), (641, .35f, .4f), (1181, .3f, .27f)];
    static readonly Vector256<float> sides = Vector256.Create(1f, -1, 1, -1, 1, -1, 1, -1);
    static readonly Vector256<float> toLeft = Vector256.Create(1f, 0, 1, 0, -1, 0, 1, 0), toRight = Vector256.Create(0f, 1, 0, 1, 0, -1, 0, 1);

    /// <param name="share">How much of the room is heard beside the sound itself.</param>
    /// <param name="tail">Seconds until the room is still.</param>
    public static void Fill(Samples clip, float share, float tail)
    {
        if (share <= 0) return;
        float[] left = clip.Left, right = clip.Right, dryLeft = (float[])left.Clone(), dryRight = (float[])right.Clone();
        foreach (var (late, toTheLeft, toTheRight) in echoes)
        {
            clip.Add(dryLeft, left, late, share * toTheLeft);
            clip.Add(dryRight, right, late + 64, share * toTheRight);
        }

        var memory = new float[Memory * 8];
        var keep = Vector256.Create([.. ways.Select(way => MathF.Pow(10, -3f * way / (tail * Samples.Rate)))]);
        var soft = Vector256<float>.Zero;
        float bass = 0;
        // A loop's room already rings from its end when it starts.
        int length = clip.Length, before = clip.Loops ? (int)(tail * Samples.Rate) : 0;
        for (int i = -before, j = (length - before % length) % length, now = 0; i < length; i++, now = now + 1 < Memory ? now + 1 : 0)
        {
            float l = dryLeft[j], r = dryRight[j], into = (l + r) * .5f;
            bass += (into - bass) * .022f;   // under 170 Hz a small room only booms
            var back = Vector256.Create(
                Back(memory, now, 0), Back(memory, now, 1), Back(memory, now, 2), Back(memory, now, 3),
                Back(memory, now, 4), Back(memory, now, 5), Back(memory, now, 6), Back(memory, now, 7));
            soft += (back - soft) * .42f;   // curtains swallow the heights
            var heard = soft * keep;
            var next = heard - Vector256.Create(Vector256.Sum(heard) * .25f - (into - bass) * .35f) + sides * ((l - r) * .25f);
            next.CopyTo(memory, now * 8);
            if (i >= 0)
            {
                left[j] += share * Vector256.Dot(heard, toLeft);
                right[j] += share * Vector256.Dot(heard, toRight);
            }
            if (++j == length) j = 0;
        }
    }

    static float Back(float[] memory, int now, int way)
    {
        int then = now - ways[way];
        return memory[(then < 0 ? then + Memory : then) * 8 + way];
    }
}
