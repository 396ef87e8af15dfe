namespace Engine;

/// <summary>What an instrument is asked to play. Equal tones sound the same, so each is made only once.</summary>
readonly record struct Tone(string Instrument, double Hz)
{
    /// <summary>Where the pitch goes (0: it stays), and in how many seconds.</summary>
    public double To { get; init; }
    public double Glide { get; init; }

    /// <summary>Seconds until it is let go; 0 for what rings freely.</summary>
    public double Length { get; init; }

    /// <summary>Seconds to rise, and to die away; 0 is the instrument's own.</summary>
    public double Attack { get; init; }
    public double Fade { get; init; }

    /// <summary>0 is dull, .5 natural, 1 bright.</summary>
    public double Bright { get; init; }
    public int Seed { get; init; }
}

/// <summary>One tone at its moment and place. Pan goes from -1, left, to 1, right.</summary>
readonly record struct Note(Tone Tone, double At, double Level, double Pan);

/// <summary>Random numbers that are the same on every machine and in every year.</summary>
sealed class Chance(int seed)
{
    uint state = (uint)seed * 2654435761 ^ 0x9E3779B9 | 1;

    /// <summary>Evenly between -1 and 1.</summary>
    public float Next()
    {
        state ^= state << 13; state ^= state >> 17; state ^= state << 5;
        return (int)state * (1f / int.MaxValue);
    }

    public float Between(float low, float high) => low + (high - low) * (Next() + 1) / 2;

    /// <summary>A number for a name.</summary>
    public static int Seed(string name)
    {
        int seed = 17;
        foreach (char c in name) seed = seed * 31 + c;
        return seed;
    }
}
