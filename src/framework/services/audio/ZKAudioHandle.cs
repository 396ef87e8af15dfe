/*
 * Lets whoever started a sound follow and control it. Pause, Resume and Stop only pass the handle
 * to ZKApp.Audio; the ZKAudioPlayer that holds it writes State and then runs the matching
 * callback, so a callback already sees the new state.
 */
namespace ZKQuorl.Services;

public enum AudioState { Playing = 0, Paused = 1, Stopped = 2 }

/// <summary>One playback, as whoever asked for it sees it.</summary>
public sealed class ZKAudioHandle
{
    public ZKAudioHandle() => Name = "Invalid handle";
    public ZKAudioHandle(ZKAudioConfigEntry entry) => (Name, IsLoop) = (entry.soundName, entry.isLoop);

    public string Name { get; }
    public bool IsLoop { get; }
    /// <summary>
    /// Stopped until ZKAudioPlayer.Play takes the handle, so one made without an entry reads as
    /// over.
    /// </summary>
    public AudioState State { get; internal set; } = AudioState.Stopped;
    public Action? OnPause { get; set; }
    public Action? OnResume { get; set; }
    public Action? OnStop { get; set; }

    public bool IsPlaying() => State == AudioState.Playing;
    public bool IsPaused() => State == AudioState.Paused;
    public bool IsStopped() => State == AudioState.Stopped;

    public void Pause() => ZKApp.Audio.PauseSound(this);
    public void Resume() => ZKApp.Audio.ResumeSound(this);
    public void Stop() => ZKApp.Audio.StopSound(this);
}
