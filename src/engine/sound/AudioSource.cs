namespace Engine;

/// <summary>Plays one sound at a time. It falls silent when its object is switched off.</summary>
public sealed class AudioSource : Component
{
    const float Near = 6;   // so many metres away a sound begins to get softer

    Voice? voice;

    public AudioClip? Clip { get; set; }
    public MixerGroup? Group { get; set; }
    public bool Loop { get; set; }
    public float Volume { get; set; } = 1;
    /// <summary>2 is twice as fast and an octave higher.</summary>
    public float Pitch { get; set; } = 1;
    /// <summary>-1 left, 1 right.</summary>
    public float Pan { get; set; }
    /// <summary>1 is heard from where its object stands, with the camera's ears; 0 is the same everywhere.</summary>
    public float Spatial { get; set; }

    public bool IsPlaying => voice is { IsOver: false, Paused: false };

    /// <summary>Starts from the beginning. A sound that isn't computed in time stays out: nobody waits for it.</summary>
    public void Play()
    {
        Stop();
        if (Clip is not null && IsRunning) voice = World.Current.Speakers.Play(this, Clip);
    }

    public void Pause() => SetPaused(true);
    public void Resume() => SetPaused(false);

    void SetPaused(bool paused)
    {
        if (voice is not null) voice.Paused = paused;
    }

    public void Stop()
    {
        voice?.Stop();
        voice = null;
    }

    protected internal override void OnDisabled() => Stop();

    /// <summary>How loud it is on the left and on the right.</summary>
    internal (float Left, float Right) Loudness()
    {
        float level = Volume * (Group?.Level ?? 1), pan = Pan;
        if (Spatial > 0 && Camera.Main is { } camera)
        {
            var way = camera.Object.ToLocal(Object.Position);
            float distance = way.Length();
            level *= float.Lerp(1, Math.Min(1, Near / Math.Max(Near, distance)), Spatial);
            pan += Spatial * way.X / Math.Max(1, distance);
        }
        return (level * Math.Clamp(1 - pan, 0, 1), level * Math.Clamp(1 + pan, 0, 1));
    }
}
