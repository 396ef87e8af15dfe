using System.Runtime.Intrinsics;

namespace Engine;

/// <summary>The few building blocks that all instruments are made of.</summary>
static class Partials
{
    const int Rate = Samples.Rate;

    /// <summary>Adds a tone that dies away, <paramref name="fade"/> seconds long.</summary>
    public static void Ring(float[] to, double hz, double level, double fade, double at = 0)
    {
        if (hz > 15000) return;
        int from = (int)(at * Rate), end = Math.Min(to.Length, from + (int)(fade * Rate * 1.3)) - 8;
        double turn = Math.Tau * hz / Rate, shrink = Math.Pow(10, -3 / (fade * Rate));
        Span<double> first = stackalloc double[16];
        for (int i = 0; i < 16; i++) first[i] = level * Math.Pow(shrink, i - 8) * Math.Sin(turn * (i - 8));
        Vector256<double> lastLow = Vector256.Create(first), lastHigh = Vector256.Create(first[4..]), low = Vector256.Create(first[8..]), high = Vector256.Create(first[12..]);
        // Like a spring: every sample follows from those eight and sixteen before it, so eight are made at once.
        double a = 2 * Math.Pow(shrink, 8) * Math.Cos(8 * turn), b = Math.Pow(shrink, 16);
        for (int i = from; i <= end; i += 8)
        {
            var place = to.AsSpan(i, 8);
            (Vector256.Create(place) + Vector256.Narrow(low, high)).CopyTo(place);
            (lastLow, low) = (low, a * low - b * lastLow);
            (lastHigh, high) = (high, a * high - b * lastHigh);
        }
    }

    /// <summary>Adds a short burst of noise round one pitch: the touch of a finger, a stick, a stone.</summary>
    public static void Puff(float[] to, double hz, double width, double level, double fade, Chance chance, double at = 0)
    {
        int from = (int)(at * Rate), end = Math.Min(to.Length, from + (int)(fade * Rate * 1.3));
        double shrink = Math.Pow(10, -3 / (fade * Rate)), loud = level * 2;
        var band = new BandFilter(hz, width);
        for (int i = from; i < end; i++, loud *= shrink) to[i] += (float)(loud * band.Pass(chance.Next()) * Math.Min(1, (i - from) / 40.0));
    }

    /// <summary>The moment of contact: too short and high to be a sound of its own, but without it everything is under a blanket.</summary>
    public static void Tick(float[] to, double level, Chance chance) => Puff(to, 7000, .8, level, .009, chance);

    /// <summary>One turn of a wave with these overtones.</summary>
    public static float[] Turn(params ReadOnlySpan<double> overtones)
    {
        var turn = new float[2049];
        for (int k = 0; k < overtones.Length; k++)
            for (int i = 0; i < turn.Length; i++) turn[i] += (float)(overtones[k] * Math.Sin(Math.Tau * (k + 1) * i / 2048));
        return turn;
    }

    /// <summary>How far a wave turns in one sample. A full turn is 2 to the 32, so that it begins again by itself.</summary>
    public static uint Step(double hz) => (uint)(hz / Rate * 4294967296);

    public static float At(float[] turn, uint place)
    {
        uint i = place >> 21;
        return turn[i] + (turn[i + 1] - turn[i]) * ((place & 0x1FFFFF) * (1f / 0x200000));
    }
}
