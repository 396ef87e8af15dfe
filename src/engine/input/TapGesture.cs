using System.Numerics;

namespace Engine;

/// <summary>Hears short touches that stay where they are: one, or several after each other.</summary>
public sealed class TapGesture : Gesture
{
    /// <summary>How far a resting finger wanders, in centimetres.</summary>
    internal const float Slack = .1f;

    int done;
    double since;
    Vector2 at;

    public int Taps { get; set; } = 1;

    /// <summary>In centimetres.</summary>
    public float Distance { get; set; } = Slack;

    /// <summary>From each press to its release and to the next press.</summary>
    public float Seconds { get; set; } = .4f;

    public event Action<Touch>? Tapped;

    public static TapGesture Double() => new() { Taps = 2, Seconds = .5f, Distance = .2f };

    public override void Cancel() => done = 0;

    internal override void Began(Touch touch)
    {
        if (touch.Finger < 0) return;
        if (IsLate || Vector2.Distance(at, touch.Start) > Touches.Pixels(Distance)) done = 0;
        if (done == 0) at = touch.Start;
        since = Time.UnscaledTotal;
    }

    internal override void Ended(Touch touch)
    {
        if (touch.Finger < 0) return;
        if (touch.Phase == TouchPhase.Cancelled || IsLate || touch.Reach > Touches.Pixels(Distance)) { done = 0; return; }
        if (++done < Taps) return;
        done = 0;
        if (Tapped is { } tapped) Guard.Call(tapped, touch, this);
    }

    bool IsLate => Time.UnscaledTotal - since > Seconds;
}
