/*
 * Plays one clip on one object. The constructor looks up the parts once; each Step then moves the
 * time on, shows the tracks, runs the calls passed on the way, and wraps or ends the run. A "from"
 * of -1 marks a fresh round, so that calls at 0 run as well.
 */
namespace Engine;

/// <summary>A clip that plays on an object. A routine can wait for its end; one that loops ends when it is stopped.</summary>
public sealed class ClipRun : IWait
{
    readonly SceneObject owner;
    readonly (SceneObject Part, ClipTrack Track)[] tracks;
    double time;
    bool begun;

    internal ClipRun(Clip clip, SceneObject owner, Func<string, SceneObject?>? find = null, bool? loops = null)
    {
        (Clip, this.owner, Loops) = (clip, owner, loops ?? clip.Loops);
        find ??= owner.Find;
        List<(SceneObject, ClipTrack)> found = [];
        foreach (var track in clip.Tracks)
            if ((track.Part == "" ? owner : find(track.Part)) is { } part) found.Add((part, track));
            else Log.Warning($"The clip {clip} moves {track.Part}, which isn't there", owner);
        tracks = [.. found];
    }

    public Clip Clip { get; }
    public bool Loops { get; set; }
    public float Speed { get; set; } = 1;
    public bool IsOver { get; private set; }

    /// <summary>It came to its end; a looping one never does.</summary>
    public event Action? Completed;

    /// <summary>
    /// The parts stay as they are, and Completed isn't raised.
    /// </summary>
    public void Stop() => IsOver = true;

    /// <summary>The first step shows the beginning, whenever it was told to play.</summary>
    internal void Step(float speed)
    {
        if (IsOver) return;
        double from = time;
        if (begun) time += Engine.Time.Delta * speed * Speed;
        else from = -1;
        begun = true;
        bool end = time >= Clip.Duration - Tween.Tolerance;
        // A looping clip of length 0 is kept out of Wrap, which would never get past its end.
        if (end && Loops && Clip.Duration > 0) Wrap(ref from);
        else if (end) time = Clip.Duration;
        if (!Clip.IsIdle || from < 0 || IdleBeat.IsNow) Show((float)time);
        Call(from, time);
        if (!end || Loops || IsOver) return;
        IsOver = true;
        if (Completed is { } completed) Guard.Call(completed, owner);
    }

    void Wrap(ref double from)
    {
        // Rounds skipped in a long frame still run their calls. With a duration of 1, going from
        // .9 to 2.1 runs those after .9, then a whole round, and leaves .1 for Step.
        for (; time >= Clip.Duration - Tween.Tolerance; from = -1)
        {
            Call(from, Clip.Duration);
            time = Math.Max(time - Clip.Duration, 0);
        }
    }

    internal void Show(float at)
    {
        foreach (var (part, track) in tracks)
            if (!part.Gone) track.Show(part, at);
    }

    void Call(double from, double to)
    {
        // A call at .5 runs in the step from .4 to .5, not in the next. An earlier call may stop
        // the run, so that is asked each time.
        foreach (var call in Clip.Calls)
            if (call.Time > from + Tween.Tolerance && call.Time <= to + Tween.Tolerance && !IsOver && !owner.Gone) call.Run(owner);
    }
}
