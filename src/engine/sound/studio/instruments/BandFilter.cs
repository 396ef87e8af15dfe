namespace Engine;

/// <summary>Lets through what lies round one pitch. A width of 1 is about an octave.</summary>
struct BandFilter
{
    readonly double g, damp, scale;
    double low, mid;

    public BandFilter(double hz, double width)
    {
        g = Math.Tan(Math.PI * Math.Min(hz, 20000) / Samples.Rate);
        damp = width;
        scale = 1 / (1 + g * (g + damp));
    }

    public double Pass(double x)
    {
        double high = (x - (damp + g) * mid - low) * scale, band = mid + g * high, deep = low + g * band;
        mid = band + g * high;
        low = deep + g * band;
        return band * damp;
    }
}
