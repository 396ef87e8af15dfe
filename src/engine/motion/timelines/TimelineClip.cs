namespace Engine;

/// <summary>Something that lasts from one time to another.</summary>
public abstract class TimelineClip
{
    public double Start { get; init; }
    public double Length { get; init; }
    public double End => Start + Length;
    internal bool Inside;

    protected internal virtual void OnEntered(Timeline line) { }
    /// <summary>Each frame, with the seconds since its start.</summary>
    protected internal virtual void OnMoved(Timeline line, float seconds) { }
    protected internal virtual void OnLeft(Timeline line) { }
}
