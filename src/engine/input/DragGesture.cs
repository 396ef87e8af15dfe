using System.Numerics;

namespace Engine;

/// <summary>Hears one finger that pulls.</summary>
public sealed class DragGesture : Gesture
{
    Touch? touch;
    bool dragging;

    /// <summary>So far the finger must go before it pulls, in centimetres.</summary>
    public float DeadZone { get; set; } = .2f;

    /// <summary>How far the finger went since the last event, in the world, at the distance of this object.</summary>
    public Vector3 Delta { get; private set; }

    public event Action? Begun;
    public event Action? Moved;
    public event Action? Completed;
    public event Action? Cancelled;

    public override void Cancel() => End(Cancelled);

    internal override void Began(Touch began)
    {
        if (began.Finger < 0) return;
        // Two fingers do something else.
        if (touch is not null) Cancel();
        else touch = began;
    }

    internal override void Moving(Touch moved)
    {
        if (moved != touch) return;
        if (dragging) Tell(moved.Position - moved.Delta, moved.Position);
        else if (moved.Reach > Touches.Pixels(DeadZone)) Start(moved);
    }

    void Start(Touch moved)
    {
        dragging = true;
        if (Begun is { } begun) Guard.Call(begun, this);
        // The thing begins to move where it lies, without a jump over the dead zone.
        var way = moved.Position - moved.Start;
        if (dragging && way != default) Tell(moved.Start + Vector2.Normalize(way) * MathF.Min(Touches.Pixels(DeadZone), way.Length()), moved.Position);
    }

    void Tell(Vector2 from, Vector2 to)
    {
        if (from == to) return;
        Delta = Place(to) - Place(from);
        if (Moved is { } heard) Guard.Call(heard, this);
    }

    Vector3 Place(Vector2 pixels)
    {
        if (Object.GetInParents<Canvas>() is { } canvas) return canvas.ToWorld(pixels);
        return Camera.Main is { } camera ? camera.ToWorld(pixels, Vector3.Dot(Object.Position - camera.Object.Position, camera.Object.Forward)) : default;
    }

    internal override void Ended(Touch ended)
    {
        if (ended == touch) End(ended.Phase == TouchPhase.Cancelled ? Cancelled : Completed);
    }

    void End(Action? heard)
    {
        bool was = dragging;
        (touch, dragging) = (null, false);
        if (was && heard is not null) Guard.Call(heard, this);
    }
}
