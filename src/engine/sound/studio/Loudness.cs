namespace Engine;

/// <summary>How loud people find a sound, in dB: heights count more and deep bass less.</summary>
public static class Loudness
{
    /// <summary>Music: its average without the pauses. Effects: their loudest fifth of a second.</summary>
    public static double Of(Samples clip, bool music)
    {
        int window = clip.Length == 0 ? 1 : Samples.Rate / 20;
        var energy = new double[clip.Length / window + 1];
        Measure(clip.Left, energy, window);
        Measure(clip.Right, energy, window);
        int size = music ? 8 : 4;
        var blocks = new List<double>();
        for (int i = 0; i < energy.Length; i++)
        {
            double sum = 0;
            for (int k = i; k < Math.Min(energy.Length, i + size); k++) sum += energy[k];
            blocks.Add(sum / (size * window) + 1e-12);
        }
        if (!music) return Db(blocks.Max());
        double floor = blocks.Average() * .1;
        return Db(blocks.Where(b => b > floor).Average());
    }

    static double Db(double energy) => 10 * Math.Log10(energy) - .69;

    // The two filters of ITU-R BS.1770 at 48 kHz: the head's lift above 2 kHz, then the ear's weakness under 100 Hz.
    static void Measure(float[] x, double[] energy, int window)
    {
        double a1 = 0, a2 = 0, b1 = 0, b2 = 0;
        for (int i = 0, block = 0, left = window; i < x.Length; i++)
        {
            double a = x[i] + 1.69065929318241 * a1 - .73248077421585 * a2;
            double head = 1.53512485958697 * a - 2.69169619 * a1 + 1.19839281085285 * a2;
            (a2, a1) = (a1, a);
            double b = head + 1.99004745483398 * b1 - .99007225036621 * b2, ear = b - 2 * b1 + b2;
            (b2, b1) = (b1, b);
            energy[block] += ear * ear;
            if (--left == 0) { left = window; block++; }
        }
    }
}
