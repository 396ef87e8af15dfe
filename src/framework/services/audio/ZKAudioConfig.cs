namespace ZKQuorl.Services;

/// <summary>Names sounds and says how each is played.</summary>
public sealed class ZKAudioConfig : Asset
{
    public List<ZKAudioConfigEntry> audioEntries { get; init; } = [];
    /// <summary>The first screen needs them, so they are computed while the game starts.</summary>
    public bool isNeededFirst { get; init; }
}

public sealed record ZKAudioConfigEntry
{
    public string soundName { get; init; } = "";
    /// <summary>One of them is chosen each time.</summary>
    public List<AudioClip> audioClips { get; init; } = [];
    public MixerGroup? audioGroup { get; init; }
    public bool isLoop { get; init; } = true;
    /// <summary>While more than so many copies sound, no other starts.</summary>
    public int simultaneous { get; init; } = 1;
    /// <summary>Milliseconds of game time between two copies.</summary>
    public double cooldown { get; init; }
    public FloatRange Pitch { get; init; } = new(1, 1);
    public FloatRange Volume { get; init; } = new(1, 1);
}

/// <summary>The moods of the mixer that the game may ask for by name.</summary>
public sealed class ZKAudioSnapshotConfig : Asset
{
    public List<MixerSnapshot> snapshotEntries { get; init; } = [];
}

public readonly record struct FloatRange(float Min, float Max)
{
    // A narrower range can't be heard.
    const float Audible = .01f;

    public float Draw()
    {
        ZKDebug.Assert(Min <= Max, "Assertion Failed!");
        return Max - Min > Audible ? Random.Looks.Range(Min, Max) : Max;
    }
}
