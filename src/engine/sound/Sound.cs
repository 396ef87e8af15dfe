namespace Engine;

/// <summary>What holds for all that can be heard.</summary>
public static class Sound
{
    /// <summary>From 0, silence, to 1.</summary>
    public static float Volume { get => World.Current.Speakers.Volume; set => World.Current.Speakers.Volume = value; }

    /// <summary>Plays the cues that widgets ask for by name. Without it they are silent.</summary>
    public static Action<string>? Cues { get => World.Current.Speakers.Cues; set => World.Current.Speakers.Cues = value; }
}
