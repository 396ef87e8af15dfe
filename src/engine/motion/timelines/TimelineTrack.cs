namespace Engine;

/// <summary>One line of a <see cref="Timeline"/>. It is stepped in every frame in which the timeline plays.</summary>
public abstract class TimelineTrack
{
    public abstract double End { get; }
    protected internal abstract void Step(Timeline line);
}

/// <summary>Enters and leaves its clips as time passes over them, also when a long frame passes over one whole.</summary>
public sealed class ClipTimelineTrack(params IReadOnlyList<TimelineClip> clips) : TimelineTrack
{
    double last = double.NegativeInfinity;

    public override double End => clips.Count == 0 ? 0 : clips.Max(static c => c.End);

    protected internal override void Step(Timeline line)
    {
        double now = line.Time + Tween.Tolerance, before = now < last ? double.NegativeInfinity : last;
        foreach (var clip in clips)
        {
            bool passed = clip.End > before && clip.Start > before && clip.End <= now;
            if (!clip.Inside && (now >= clip.Start && now < clip.End || passed))
            {
                clip.Inside = true;
                clip.OnEntered(line);
            }
            if (!clip.Inside) continue;
            clip.OnMoved(line, (float)Math.Clamp(line.Time - clip.Start, 0, clip.Length));
            if (now >= clip.Start && now < clip.End) continue;
            clip.Inside = false;
            clip.OnLeft(line);
        }
        // A clip may have held the time at its start.
        last = Math.Min(now, line.Time + Tween.Tolerance);
    }
}
