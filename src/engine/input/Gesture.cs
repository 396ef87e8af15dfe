namespace Engine;

/// <summary>Makes sense of the touches that hit its object or something below it. Several gestures may take the same touch.</summary>
public abstract class Gesture : Component
{
    /// <summary>It hears every touch that no widget keeps, wherever it is.</summary>
    public bool Everywhere { get; init; }

    protected internal override void OnEnabled()
    {
        if (Everywhere) World.Current.Devices.Touches.Everywhere.Add(this);
    }

    protected internal override void OnDisabled()
    {
        World.Current.Devices.Touches.Everywhere.Remove(this);
        Cancel();
    }

    /// <summary>Forgets what has been done so far: the fingers must be lifted and put down again.</summary>
    public abstract void Cancel();

    internal virtual void Began(Touch touch) { }
    internal virtual void Moving(Touch touch) { }
    /// <summary>Also when it was cancelled.</summary>
    internal virtual void Ended(Touch touch) { }

    internal void Hear(Touch touch, Action<Gesture, Touch> what)
    {
        if (!IsRunning) return;
        try { what(this, touch); }
        catch (Exception e) { Log.Error("An error in a handler", this, e); }
    }
}
