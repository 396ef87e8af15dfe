namespace ZKQuorl.Services;

public sealed partial class ZKAudio
{
    public void PauseSound(ZKAudioHandle handle) => PlayerOf(handle)?.Pause();
    public void ResumeSound(ZKAudioHandle handle) => PlayerOf(handle)?.Resume();
    public void StopSound(ZKAudioHandle handle) => PlayerOf(handle)?.Stop();

    ZKAudioPlayer? PlayerOf(ZKAudioHandle handle)
    {
        var player = active.GetValueOrDefault(handle.Name)?.Find(p => p.Handle == handle);
        if (player is null) this.LogWarning("[ZKAudio]: Invalid handle!");
        return player;
    }

    public void PauseAllSounds(string name) => ForAll(name, static p => p.Pause());
    public void ResumeAllSounds(string name) => ForAll(name, static p => p.Resume());
    public void StopAllSounds(string name) => ForAll(name, static p => p.Stop());

    void ForAll(string name, Action<ZKAudioPlayer> action)
    {
        if (active.TryGetValue(name, out var players)) players.ToList().ForEach(action);
    }

    /// <summary>A paused sound counts as playing.</summary>
    public bool IsSoundPlaying(string key) => active.TryGetValue(key, out var players) && players.Count > 0;

    public void SetMixerFloat(string key, float value) => mixer.Set(key, value);

    public void TransitionToSnapshot(string snapshotName, float time)
    {
        if (snapshots.TryGetValue(snapshotName, out var snapshot)) mixer.MoveTo(snapshot, time);
    }

    public void AddCustomConfig(ZKAudioConfig config)
    {
        ZKDebug.Assert(config is not null, "ZKAudio: config to be added is null");
        ZKDebug.Assert(config is { audioEntries.Count: > 0 }, "ZKAudio: there is no audio entry to be added.");
        foreach (var entry in config?.audioEntries ?? [])
        {
            if (this.config.ContainsKey(entry.soundName))
            {
                ZKDebug.Log("ZKAudio already have this audio config: " + entry.soundName);
                continue;
            }
            var group = mixer.Group(entry.audioGroup!.Name);
            if (group is null) ZKDebug.LogError("ZKAudio: Could not find the specified audio mixer group");
            this.config[entry.soundName] = entry with { audioGroup = group };
            added[entry.soundName] = config!;
        }
    }

    readonly Dictionary<string, ZKAudioConfig> added = [];

    /// <summary>Forgets the sounds that this configuration brought. A name that was known before it stays.</summary>
    public void RemoveCustomConfig(ZKAudioConfig config)
    {
        ZKDebug.Assert(config is not null, "ZKAudio: config to be added is null");
        foreach (var entry in config?.audioEntries ?? [])
            if (added.GetValueOrDefault(entry.soundName) == config) RemoveAudioConfigEntry(entry.soundName);
    }

    public void RemoveAudioConfigEntry(string soundName)
    {
        if (!config.ContainsKey(soundName)) return;
        StopAllSounds(soundName);
        config.Remove(soundName);
        added.Remove(soundName);
    }

    public void RemoveAllConfigs()
    {
        foreach (var name in config.Keys.ToList()) RemoveAudioConfigEntry(name);
    }
}
