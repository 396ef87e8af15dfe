namespace Engine;

/// <summary>A generator whose numbers follow from its seed alone, the same on every machine.</summary>
public sealed class Generator
{
    ulong state;

    public Generator(int seed) => Seed(seed);

    // Mixed: seeds that follow each other would otherwise give one row of numbers, shifted by a place.
    public void Seed(int seed) => state = Mix((uint)seed + 0x632BE59BD9B4E019UL);

    /// <summary>From <paramref name="low"/> up to but not including <paramref name="high"/>; low when both are equal.</summary>
    public int Range(int low, int high) =>
        high <= low ? low : low + (int)((ulong)Next() * (ulong)((long)high - low) >> 32);

    /// <summary>Both ends are possible.</summary>
    public float Range(float low, float high) => low + (high - low) * Value;

    /// <summary>From 0 to 1, both included.</summary>
    public float Value => (Next() >> 8) / (float)0xFFFFFF;

    // SplitMix64: one addition and three mixing steps, and no seed is a bad one.
    uint Next() => (uint)(Mix(state += 0x9E3779B97F4A7C15) >> 32);

    static ulong Mix(ulong z)
    {
        z = (z ^ z >> 30) * 0xBF58476D1CE4E5B9;
        z = (z ^ z >> 27) * 0x94D049BB133111EB;
        return z ^ z >> 31;
    }
}

/// <summary>Chance for the rules. What is only seen or heard draws from <see cref="Looks"/>, so a seeded level replays the same with and without a screen.</summary>
public static class Random
{
    public static Generator Rules => World.Current.Rules;
    public static Generator Looks => World.Current.Looks;

    public static void Seed(int seed) => Rules.Seed(seed);
    public static int Range(int low, int high) => Rules.Range(low, high);
    public static float Range(float low, float high) => Rules.Range(low, high);
    public static float Value => Rules.Value;
}
