namespace Engine;

/// <summary>Sounds that are turned up and down together, with those of all groups below.</summary>
public sealed class MixerGroup : Asset
{
    const float Hushed = .5f, HushSeconds = .3f;

    float from = 1, to = 1, seconds;
    double start, hushFrom, hushTo;

    public MixerGroup? Parent { get; init; }
    public float Volume { get; set; } = 1;

    /// <summary>Gives way, at half its level, while something of this group sounds.</summary>
    public MixerGroup? Hushes { get; init; }

    /// <summary>So many seconds its sounds take to leave when they are stopped.</summary>
    public float Leaves { get; init; }

    /// <summary>How loud it is now, with the groups above it and the mood of the game.</summary>
    public float Level => Volume * Math.Min(Mood, Hush) * (Parent?.Level ?? 1);

    float Hush
    {
        get
        {
            double now = Time.UnscaledTotal;
            return float.Lerp(1, Hushed, (float)Math.Clamp(Math.Min(now - hushFrom, hushTo - now) / HushSeconds, 0, 1));
        }
    }

    /// <summary>A sound of it begins.</summary>
    internal void Begin(AudioClip clip)
    {
        if (Hushes is not { } other) return;
        double now = Time.UnscaledTotal;
        if (now > other.hushTo) other.hushFrom = now;
        other.hushTo = Math.Max(other.hushTo, now + clip.Seconds);
    }

    float Mood => seconds <= 0 ? to : float.Lerp(from, to, (float)Math.Clamp((Time.UnscaledTotal - start) / seconds, 0, 1));

    internal void MoveTo(float mood, float duration) => (from, to, start, seconds) = (Mood, mood, Time.UnscaledTotal, duration);
}
