namespace Engine;

public enum TimelineEnd { Stop, Hold, Loop }

/// <summary>Plays a longer scene: tracks whose clips begin and end at their times.</summary>
public sealed class Timeline : Mover
{
    double? duration;
    bool playing, begun;

    public IReadOnlyList<TimelineTrack> Tracks { get; init; } = [];
    /// <summary>The end of the last clip, unless it is set.</summary>
    public double Duration
    {
        get => duration ?? (Tracks.Count == 0 ? 0 : Tracks.Max(static t => t.End));
        init => duration = value;
    }

    public double Time { get; set; }
    public TimelineEnd AtEnd { get; set; }
    public bool PlaysAtOnce { get; set; } = true;
    public bool IsUnscaled { get; init; }

    /// <summary>Time stands still at speed 0 as well as while it is paused: two owners can hold it.</summary>
    public float Speed { get; set; } = 1;
    public bool IsPaused { get; set; }

    public bool IsPlaying => playing && !IsPaused;

    public void Play() => (playing, IsPaused) = (true, false);

    public void Stop()
    {
        playing = false;
        Time = 0;
    }

    protected internal override void OnStarted()
    {
        if (PlaysAtOnce) Play();
    }

    internal override void Move()
    {
        if (!IsPlaying) return;
        // The frame that finds it at its start shows the start.
        if (begun) Time += (IsUnscaled ? Engine.Time.UnscaledDelta : Engine.Time.Delta) * Speed;
        begun = true;
        bool end = Time >= Duration - Tween.Tolerance;
        if (end) Time = Duration;
        foreach (var track in Tracks) Guard.Call(track.Step, this, this);
        if (!end || !IsPlaying) return;
        if (AtEnd == TimelineEnd.Stop) Stop();
        else if (AtEnd == TimelineEnd.Loop) Time = 0;
    }
}
