using System.Numerics;

namespace Engine;

public enum PinchState { Began, Changed, Ended }

/// <summary>What the fingers did since the last frame.</summary>
/// <param name="Delta">Window pixels that their middle moved.</param>
/// <param name="Turn">Degrees, positive to the left.</param>
/// <param name="Scale">Over 1 when they spread.</param>
/// <param name="Touches">How many fingers are down.</param>
public readonly record struct Pinch(Vector2 Delta, float Turn, float Scale, int Touches, PinchState State);

/// <summary>One finger pulls, two also turn and spread. The wheel counts as two fingers that spread, the mouse's right button as two that turn.</summary>
public sealed class PinchGesture : Gesture
{
    const float DegreesPerCentimetre = 25, ScalePerClick = 1.1f;

    readonly List<Touch> touches = [];
    Vector2 middle, between;
    int fingers;
    bool moving;
    Touch? turning;

    public PinchGesture() => Everywhere = true;

    public event Action<Pinch>? Changed;

    public override void Cancel()
    {
        touches.Clear();
        Stop();
    }

    internal override void Began(Touch touch)
    {
        if (touch.Finger >= 0) touches.Add(touch);
        else if (turning is null)
        {
            turning = touch;
            Tell(new(default, 0, 1, 2, PinchState.Began));
        }
    }

    internal override void Moving(Touch touch)
    {
        if (touch == turning) Tell(new(default, touch.Delta.X / Touches.Pixels(1) * DegreesPerCentimetre, 1, 2, PinchState.Changed));
    }

    internal override void Ended(Touch touch)
    {
        touches.Remove(touch);
        if (touch != turning) return;
        turning = null;
        Tell(new(default, 0, 1, 2, PinchState.Ended));
    }

    internal void Wheel(float clicks) => Tell(new(default, 0, MathF.Pow(ScalePerClick, clicks), 2, PinchState.Changed));

    /// <summary>Once a frame: all fingers have moved by then.</summary>
    internal void Step()
    {
        if (touches.Count == 0) { Stop(); return; }
        var (before, apart) = (middle, between);
        Measure();
        // One finger more or less moves their middle, not the picture.
        if (touches.Count != fingers) { fingers = touches.Count; return; }
        if (!moving)
        {
            if (touches[0].Reach <= Touches.Pixels(TapGesture.Slack) && touches.Count == 1) return;
            moving = true;
            Tell(new(default, 0, 1, fingers, PinchState.Began));
        }
        if (middle == before && between == apart) return;
        Tell(new(middle - before, Turn(apart, between), apart == default ? 1 : between.Length() / apart.Length(), fingers, PinchState.Changed));
    }

    void Stop()
    {
        fingers = 0;
        if (!moving) return;
        moving = false;
        Tell(new(default, 0, 1, 0, PinchState.Ended));
    }

    void Tell(Pinch pinch)
    {
        if (Changed is { } changed) Guard.Call(changed, pinch, this);
    }

    void Measure()
    {
        middle = default;
        foreach (var touch in touches) middle += touch.Position / touches.Count;
        between = touches.Count > 1 ? touches[1].Position - touches[0].Position : default;
    }

    static float Turn(Vector2 from, Vector2 to) =>
        MathF.Atan2(from.X * to.Y - from.Y * to.X, Vector2.Dot(from, to)) * 180 / MathF.PI;
}
