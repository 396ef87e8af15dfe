namespace Engine;

/// <summary>Sounds that are turned up and down together, with those of all groups below.</summary>
public sealed class MixerGroup : Asset
{
    float from = 1, to = 1, seconds;
    double start;

    public MixerGroup? Parent { get; init; }
    public float Volume { get; set; } = 1;

    /// <summary>How loud it is now, with the groups above it and the mood of the game.</summary>
    public float Level => Volume * Mood * (Parent?.Level ?? 1);

    float Mood => seconds <= 0 ? to : float.Lerp(from, to, (float)Math.Clamp((Time.UnscaledTotal - start) / seconds, 0, 1));

    internal void MoveTo(float mood, float duration) => (from, to, start, seconds) = (Mood, mood, Time.UnscaledTotal, duration);
}
