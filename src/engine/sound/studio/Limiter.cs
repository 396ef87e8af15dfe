namespace Engine;

/// <summary>Turns short peaks down a moment before they come, and slowly up again.</summary>
static class Limiter
{
    const int Ahead = 144;   // 3 ms

    /// <param name="highest">The highest peak that may stay, in dB.</param>
    public static void Soften(Samples clip, double highest)
    {
        float ceiling = (float)Math.Pow(10, highest / 20);
        float[] left = clip.Left, right = clip.Right;
        int length = clip.Length;
        var gain = new float[length];
        bool needed = false;
        for (int i = 0; i < length; i++)
        {
            float peak = Math.Max(Math.Abs(left[i]), Math.Abs(right[i]));
            gain[i] = peak > ceiling ? ceiling / peak : 1;
            needed |= peak > ceiling;
        }
        if (!needed) return;

        // Down early: each moment takes the lowest gain of the next 3 ms. Up again within about 100 ms.
        var held = new float[length];
        Array.Fill(held, 1);
        for (int i = 0; i < length; i++)
            for (int k = 0; gain[i] < 1 && k <= Ahead; k++)
            {
                int at = i - k;
                if (at < 0) { if (!clip.Loops) break; at += length; }
                held[at] = Math.Min(held[at], gain[i]);
            }
        float now = 1;
        for (int round = clip.Loops ? 0 : 1; round < 2; round++)
            for (int i = 0; i < length; i++) held[i] = now = Math.Min(held[i], now + (1 - now) * .0006f);
        float sum = 0;
        for (int k = 0; k < Ahead; k++) sum += clip.Loops ? held[(length - Ahead + k) % length] : held[0];
        for (int i = 0; i < length; i++)
        {
            int gone = i - Ahead;
            sum += held[i] - (gone >= 0 ? held[gone] : clip.Loops ? held[gone + length] : held[0]);
            left[i] *= sum / Ahead;
            right[i] *= sum / Ahead;
        }
    }
}
