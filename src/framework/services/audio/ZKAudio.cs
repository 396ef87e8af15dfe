using System.Numerics;

namespace ZKQuorl.Services;

/// <summary>Plays the game's sounds by their names. Until the start nothing is heard.</summary>
public interface IAudioManager
{
    void AddCustomConfig(ZKAudioConfig config);
    void RemoveCustomConfig(ZKAudioConfig config);
    void RemoveAudioConfigEntry(string soundName);
    void RemoveAllConfigs();
    /// <summary>An additive sound may join copies of itself, up to the cue's limit. Any other starts only when no copy sounds.</summary>
    ZKAudioHandle PlaySound(ZKAudioConfigEntry? audioConfig, bool additively = true, int variation = -1);
    ZKAudioHandle PlaySound(string name, bool additively = true, int variation = -1);
    ZKAudioHandle PlaySound(ZKAudioHandle handle, bool additively = true, int variation = -1);
    ZKAudioHandle Play3DSound(ZKAudioConfigEntry? audioConfig, Vector3 position, bool additively = true, int variation = -1);
    ZKAudioHandle Play3DSound(string name, Vector3 position, bool additively = true, int variation = -1);
    void ResumeSound(ZKAudioHandle handle);
    void PauseSound(ZKAudioHandle handle);
    void StopSound(ZKAudioHandle handle);
    void ResumeAllSounds(string name);
    void PauseAllSounds(string name);
    void StopAllSounds(string name);
    bool IsSoundPlaying(string key);
    void SetMixerFloat(string key, float value);
    void TransitionToSnapshot(string snapshotName, float time);
    void Prewarm(int amount);
}

/// <summary>Decides whether a cue may sound now, lends it a player and takes that back when it ends.</summary>
public sealed partial class ZKAudio : IAudioManager, IZKAppComponent
{
    const string Folder = "ZKAudio";

    readonly Dictionary<string, MixerSnapshot> snapshots = [];
    readonly Dictionary<string, ZKAudioConfigEntry> config = [];
    readonly Dictionary<string, List<ZKAudioPlayer>> active = [];
    readonly Dictionary<string, float> lastPlayed = [];
    readonly Queue<ZKAudioPlayer> stored = new();
    Mixer mixer = null!;
    bool initialized;

    public bool Initialized() => initialized;

    public void Initialize()
    {
        var mixers = Resources.LoadAll<Mixer>(Folder);
        ZKDebug.Assert(mixers.Length > 0, "[ZKAudio]: Could not find a mixer on Resources/ZKAudio/Mixer");
        ZKDebug.Assert(mixers.Length < 2, "[ZKAudio]: More than one mixer on ZKAudio folder");
        mixer = mixers[0];
        var configs = Resources.LoadAll<ZKAudioConfig>(Folder);
        foreach (var clip in configs.Where(static c => c.isNeededFirst).SelectMany(static c => c.audioEntries).SelectMany(static e => e.audioClips)) clip.Prepare();
        foreach (var entry in configs.SelectMany(static c => c.audioEntries))
            if (entry.audioGroup is null) this.LogError("{0} entry audioGroup can't be null.", entry.soundName);
            else config[entry.soundName] = entry;
        foreach (var snapshot in Resources.LoadAll<ZKAudioSnapshotConfig>(Folder).SelectMany(c => c.snapshotEntries))
            snapshots[snapshot.Name] = snapshot;
        Prewarm(config.Values.Select(e => e.audioGroup).Distinct().Count());
        Sound.Cues = name => PlaySound(name);
        initialized = true;
    }

    public void Prewarm(int amount)
    {
        while (stored.Count < amount) stored.Enqueue(ZKAudioPlayer.Make(TakeBack));
    }

    public ZKAudioHandle PlaySound(ZKAudioHandle handle, bool additively = true, int variation = -1) => PlaySound(handle.Name, additively, variation);
    public ZKAudioHandle PlaySound(string name, bool additively = true, int variation = -1) => Play(Find(name), null, additively, variation);
    public ZKAudioHandle PlaySound(ZKAudioConfigEntry? audioConfig, bool additively = true, int variation = -1) => Play(Known(audioConfig), null, additively, variation);
    public ZKAudioHandle Play3DSound(string name, Vector3 position, bool additively = true, int variation = -1) => Play(Find(name), position, additively, variation);
    public ZKAudioHandle Play3DSound(ZKAudioConfigEntry? audioConfig, Vector3 position, bool additively = true, int variation = -1) => Play(Known(audioConfig), position, additively, variation);

    ZKAudioConfigEntry? Find(string name)
    {
        if (!config.TryGetValue(name, out var entry) && initialized) ZKDebug.LogError("ZKAudio: invalid sound id " + name);
        return entry;
    }

    ZKAudioConfigEntry? Known(ZKAudioConfigEntry? entry)
    {
        if (entry is null) this.LogError("[ZKAudio]: Invalid config");
        return entry;
    }

    ZKAudioHandle Play(ZKAudioConfigEntry? entry, Vector3? position, bool additively, int variation)
    {
        if (entry is null || !CanPlaySound(entry, additively)) return new();
        ZKDebug.Assert(variation >= -1, "[ZKAudio]: Invalid variation range");
        ZKDebug.Assert(variation < entry.audioClips.Count, "[ZKAudio]: Variation out of range");
        if (variation == -1) variation = Random.Looks.Range(0, entry.audioClips.Count);
        // A mistake must show before a player is borrowed: nobody would give it back.
        ArgumentOutOfRangeException.ThrowIfGreaterThanOrEqual((uint)variation, (uint)entry.audioClips.Count, nameof(variation));

        var handle = new ZKAudioHandle(entry);
        var player = stored.TryDequeue(out var spare) ? spare : ZKAudioPlayer.Make(TakeBack);
        Playing(entry.soundName).Add(player);
        player.Play(handle, entry, variation, position);
        if (entry.cooldown > 0) lastPlayed[entry.soundName] = (float)Time.Total;
        return handle;
    }

    bool CanPlaySound(ZKAudioConfigEntry entry, bool additively)
    {
        int count = Playing(entry.soundName).Count;
        if (!additively) return count == 0;
        return count <= entry.simultaneous
            && (!lastPlayed.TryGetValue(entry.soundName, out float last) || entry.cooldown <= ((float)Time.Total - last) * 1000d);
    }

    List<ZKAudioPlayer> Playing(string name) => active.TryGetValue(name, out var players) ? players : active[name] = new(16);

    void TakeBack(ZKAudioPlayer player)
    {
        foreach (var players in active.Values) players.Remove(player);
        stored.Enqueue(player);
    }

    public void Shutdown()
    {
        foreach (var name in active.Keys.Reverse().ToList()) StopAllSounds(name);
        while (stored.TryDequeue(out var player))
            if (player.Exists()) player.Object.Destroy();
        active.Clear();
        lastPlayed.Clear();
        config.Clear();
        snapshots.Clear();
        Sound.Cues = null;
        initialized = false;
    }
}
