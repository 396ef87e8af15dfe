using System.Numerics;

namespace Engine;

public enum TouchPhase { Began, Moved, Ended, Cancelled }

/// <summary>A finger or the mouse's main button from press to release. Places are window pixels.</summary>
public sealed class Touch
{
    public TouchPhase Phase { get; internal set; }
    public Vector2 Start { get; internal init; }
    public Vector2 Position { get; internal set; }
    public Vector2 Delta { get; internal set; }

    public bool IsOver => Phase >= TouchPhase.Ended;

    internal int Finger { get; init; }
    /// <summary>How far from its start it has ever been.</summary>
    internal float Reach;
    internal readonly List<Gesture> Gestures = [];
}
