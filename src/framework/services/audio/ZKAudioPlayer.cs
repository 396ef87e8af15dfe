/*
 * Joins an AudioSource to the handle of the sound it plays, on a scene object that is active only
 * while there is a handle. Make builds the object, Play fills the source from a config entry, and
 * Stop, called from outside or by OnUpdate at the sound's end, frees the player through Ended.
 */
using System.Numerics;

namespace ZKQuorl.Services;

/// <summary>Plays one sound at a time, and tells when it has ended.</summary>
sealed class ZKAudioPlayer : Component
{
    readonly AudioSource source = new();

    public ZKAudioHandle? Handle { get; private set; }
    public required Action<ZKAudioPlayer> Ended { get; init; }

    public static ZKAudioPlayer Make(Action<ZKAudioPlayer> ended)
    {
        var player = new ZKAudioPlayer { Ended = ended };
        var home = new SceneObject(nameof(ZKAudioPlayer)) { player.source, player }.Live();
        home.KeepAcrossLoads();
        home.Active = false;
        return player;
    }

    /// <summary>
    /// Expects a free player: a handle still held would be replaced without its OnStop.
    /// </summary>
    public void Play(ZKAudioHandle handle, ZKAudioConfigEntry entry, int variation, Vector3? position)
    {
        Object.Active = true;
        Handle = handle;
        source.Clip = entry.audioClips[variation];
        source.Loop = entry.isLoop;
        source.Group = entry.audioGroup;
        source.Pitch = entry.Pitch.Draw();
        source.Volume = entry.Volume.Draw();
        source.Spatial = position is null ? 0 : 1;
        if (position is { } place) Object.Position = place;
        source.Play();
        handle.State = AudioState.Playing;
    }

    public void Pause()
    {
        source.Pause();
        Handle!.State = AudioState.Paused;
        Handle.OnPause?.Invoke();
    }

    public void Resume()
    {
        source.Resume();
        Handle!.State = AudioState.Playing;
        Handle.OnResume?.Invoke();
    }

    public void Stop()
    {
        // Handle is cleared before Ended and OnStop run, so a Stop from within them returns here
        // and nobody hears of the end twice.
        if (Handle is not { } handle) return;
        source.Stop();
        Handle = null;
        handle.State = AudioState.Stopped;
        Object.Active = false;
        Ended(this);
        handle.OnStop?.Invoke();
    }

    protected override void OnUpdate()
    {
        // A silent source counts as ended only in state Playing; a paused sound keeps its handle.
        if (Handle is { State: AudioState.Playing } && !source.IsPlaying) Stop();
    }
}
