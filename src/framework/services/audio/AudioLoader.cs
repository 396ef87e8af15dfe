using ZKQuorl.Services;

namespace ZKQuorl;

/// <summary>Brings the sounds of a scene in place of those before, and plays one of its pieces of music.</summary>
public sealed class AudioLoader : Component
{
    ZKAudioHandle? bgmHandle;

    public List<ZKAudioConfig> AudioConfigs { get; init; } = [];
    /// <summary>Paths of further configurations.</summary>
    public string[] WeakRefAudioConfigs { get; init; } = [];
    public string[] BGMTriggers { get; init; } = [];

    protected override void OnCreated()
    {
        ZKApp.Audio.RemoveAllConfigs();
        foreach (var config in AudioConfigs) ZKApp.Audio.AddCustomConfig(config);
        foreach (var path in WeakRefAudioConfigs)
            if (Resources.Load<ZKAudioConfig>(path) is { } config) ZKApp.Audio.AddCustomConfig(config);
            else this.LogWarning("AudioLoader: invalid config path:{0}", path);
        PlayMusic();
        AudioConfigs.Clear();
    }

    void PlayMusic()
    {
        if (BGMTriggers.Length == 0) return;
        var chosen = BGMTriggers[Random.Looks.Range(0, BGMTriggers.Length)];
        bgmHandle = ZKApp.Audio.PlaySound(chosen);
        foreach (var other in BGMTriggers)
            if (other != chosen) ZKApp.Audio.RemoveAudioConfigEntry(other);
    }

    protected override void OnDestroyed()
    {
        if (bgmHandle?.IsStopped() == false) bgmHandle.Stop();
    }
}

/// <summary>A sound that ends with its object, and pauses while the player is elsewhere.</summary>
public sealed class OneShotSound : Component
{
    ZKAudioHandle? handle;

    public required string AudioKey { get; init; }

    protected override void OnStarted() => handle = ZKApp.Audio.PlaySound(AudioKey);

    protected override void OnAppFocused(bool focused)
    {
        if (handle is null or { State: AudioState.Stopped }) return;
        if (focused) handle.Resume();
        else handle.Pause();
    }

    protected override void OnDestroyed()
    {
        if (handle?.IsStopped() == false) handle.Stop();
    }
}
