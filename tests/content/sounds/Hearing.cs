using System.Numerics;

namespace Content.Tests;

/// <summary>What ears would find wrong with a sound.</summary>
static class Hearing
{
    public static IEnumerable<string> Faults(SoundRecipe recipe, Samples clip)
    {
        float[] left = clip.Left, right = clip.Right;
        if (left.Concat(right).Any(s => !float.IsFinite(s))) { yield return "broken samples"; yield break; }

        double loud = Loudness.Of(clip, recipe.Group.IsMusic), wanted = recipe.Group.Loudness;
        if (Math.Abs(loud - wanted) > LoudnessGroup.Range + .05) yield return $"{loud:0.0} dB, but '{recipe.Group.Name}' has {wanted}";
        if (Db(Math.Max(Peak(left), Peak(right))) > -1.5) yield return "peak over -1.5 dB";
        if (Math.Max(Math.Abs(left.Average()), Math.Abs(right.Average())) > .0005) yield return "constant offset";

        if (clip.Loops && Math.Max(Seam(left), Seam(right)) > 1.5) yield return "click where the loop joins";
        if (!clip.Loops && Math.Max(Math.Abs(left[0]), Math.Abs(right[0])) > .002) yield return "click at the start";
        if (!clip.Loops && Math.Max(Peak(left.AsSpan()[^480..]), Peak(right.AsSpan()[^480..])) > .002) yield return "cut off at the end";
        if (recipe.Group.Name is "touch" or "match" && !clip.Loops && Starts(clip) > .012) yield return "answers late";

        var (sharp, tone, pitch) = Sharpness(clip);
        if (sharp > -8) yield return "too much between 2 and 5 kHz, where ears tire";
        if (tone > -9) yield return $"whistles at {pitch:0} Hz";
    }

    static double Db(double level) => 20 * Math.Log10(level + 1e-9);

    static float Peak(ReadOnlySpan<float> x)
    {
        float peak = 0;
        foreach (float s in x) peak = Math.Max(peak, Math.Abs(s));
        return peak;
    }

    /// <summary>Seconds until it is a quarter as high as it gets in its first tenth of a second.</summary>
    static double Starts(Samples clip)
    {
        int first = Math.Min(clip.Length, Samples.Rate / 10);
        float near = Math.Max(Peak(clip.Left.AsSpan(0, first)), Peak(clip.Right.AsSpan(0, first))) * .25f;
        int i = 0;
        while (i < first - 1 && Math.Abs(clip.Left[i]) < near && Math.Abs(clip.Right[i]) < near) i++;
        return (double)i / Samples.Rate;
    }

    /// <summary>How sharply the wave bends at the loop's join, beside the sharpest bend near it.</summary>
    static double Seam(float[] x)
    {
        float Bend(int i) => Math.Abs(x[(i + 2 * x.Length) % x.Length] - 2 * x[(i + 1 + 2 * x.Length) % x.Length] + x[(i + 2 + 2 * x.Length) % x.Length]);
        float near = 1e-4f, join = Math.Max(Bend(-2), Bend(-1));
        for (int i = 2; i < 2400; i++) near = Math.Max(near, Math.Max(Bend(i), Bend(-i - 2)));
        return join / near;
    }

    /// <summary>The share of the energy where ears are touchy, and the strongest single tone there, in dB below the whole.</summary>
    static (double Share, double Tone, double Hz) Sharpness(Samples clip)
    {
        const int Size = 4096;
        var energy = new double[Size / 2];
        int hop = Math.Max(Size / 2, clip.Length / 400);
        for (int at = -Size / 2; at < clip.Length; at += hop)
        {
            var x = new Complex[Size];
            for (int i = 0; i < Size; i++)
                if (at + i >= 0 && at + i < clip.Length) x[i] = (clip.Left[at + i] + clip.Right[at + i]) * (.5 - .5 * Math.Cos(Math.Tau * i / Size));
            Fourier.Transform(x);
            for (int i = 1; i < energy.Length; i++) energy[i] += x[i].Real * x[i].Real + x[i].Imaginary * x[i].Imaginary;
        }
        double all = energy.Sum() + 1e-12, share = 0, most = 0, hz = 0;
        for (int i = 2000 * Size / Samples.Rate; i < 5000 * Size / Samples.Rate; i++)
        {
            share += energy[i];
            double tone = energy[i - 1] + energy[i] + energy[i + 1];
            if (tone > most) (most, hz) = (tone, (double)i * Samples.Rate / Size);
        }
        return (10 * Math.Log10(share / all + 1e-9), 10 * Math.Log10(most / all + 1e-9), hz);
    }
}
