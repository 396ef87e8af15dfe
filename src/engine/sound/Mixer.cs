namespace Engine;

/// <summary>The groups of sounds that are turned up and down together, and the moods between which the game changes.</summary>
public sealed class Mixer : Asset
{
    public IReadOnlyList<MixerGroup> Groups { get; init; } = [];
    public IReadOnlyList<MixerSnapshot> Snapshots { get; init; } = [];

    /// <summary>Volumes that code may set by these names.</summary>
    public IReadOnlyDictionary<string, MixerGroup> Exposed { get; init; } = new Dictionary<string, MixerGroup>();

    public MixerGroup? Group(string name) => Groups.FirstOrDefault(g => g.Name == name);

    /// <summary>Moves to another mood in real time, whatever the game's time does.</summary>
    public void MoveTo(MixerSnapshot snapshot, float seconds)
    {
        foreach (var group in Groups) group.MoveTo(snapshot.Volumes.GetValueOrDefault(group, 1), seconds);
    }

    /// <summary>Sets an exposed volume. False when there's none of that name.</summary>
    public bool Set(string name, float volume)
    {
        if (!Exposed.TryGetValue(name, out var group)) return false;
        group.Volume = volume;
        return true;
    }
}

/// <summary>How loud the groups are in one mood of the game. Those not named play as ever.</summary>
public sealed class MixerSnapshot : Asset
{
    public IReadOnlyDictionary<MixerGroup, float> Volumes { get; init; } = new Dictionary<MixerGroup, float>();
}
