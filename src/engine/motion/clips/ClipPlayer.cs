namespace Engine;

/// <summary>Plays clips by their names, one at a time.</summary>
public class ClipPlayer(params IReadOnlyList<Clip> clips) : Mover
{
    ClipRun? run;

    public IReadOnlyList<Clip> Clips { get; init; } = clips;
    /// <summary>Played each time the object is switched on.</summary>
    public string? First { get; set; }
    public float Speed { get; set; } = 1;

    public bool IsPlaying => run is { IsOver: false };

    public Clip? Clip(string name) => Clips.FirstOrDefault(c => c.Name == name);

    /// <summary>From the start, in place of what plays. None when there is no such clip: whoever waits goes on.</summary>
    public ClipRun? Play(string name, bool? loops = null)
    {
        run?.Stop();
        run = null;
        if (Clip(name) is { } clip) return run = new ClipRun(clip, Object, Find, loops);
        Log.Warning($"There is no clip {name}", this);
        return null;
    }

    public void Stop() => run?.Stop();

    protected virtual SceneObject? Find(string part) => Object.Find(part);

    internal override void Move() => run?.Step(Speed);

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        // Nobody sees it as it was built: it may appear when this frame's motions are over.
        if (First is not null) Play(First)?.Show(0);
    }

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        Stop();
    }
}

/// <summary>Plays clips on a figure whose parts hang in each other: a part is named alone, however deep it hangs.</summary>
public sealed class SkeletalClip(params IReadOnlyList<Clip> clips) : ClipPlayer(clips)
{
    protected override SceneObject? Find(string part) => Find(Object, part);

    static SceneObject? Find(SceneObject o, string part)
    {
        foreach (var child in o.Children)
            if ((child.Name == part ? child : Find(child, part)) is { } found) return found;
        return null;
    }
}
