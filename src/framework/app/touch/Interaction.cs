using System.Collections;
using System.Numerics;

namespace ZKQuorl;

public enum InteractionType { touch, click }

public delegate void InteractionCallback(Interaction interaction);

/// <summary>Follows one finger, or the mouse, until it lets go.</summary>
public sealed class Interaction(Vector2 position, InteractionType type, Touch? touch)
{
    const float tapThreshold = .01f;

    public Vector2 position { get; private set; } = position;
    public Vector2 initialPosition { get; private set; }
    public InteractionType type { get; } = type;
    public Touch? touch { get; } = touch;
    public float duration { get; private set; }

    /// <summary>It has hardly moved.</summary>
    public bool tap
    {
        get
        {
            var way = Vector2.Abs(position - initialPosition) / new Vector2(Screen.Width, Screen.Height);
            return way.X < tapThreshold && way.Y < tapThreshold;
        }
    }

    /// <summary>Calls <paramref name="moved"/> in every frame until the finger lets go, then <paramref name="ended"/>. It also stops with the component.</summary>
    public void MonitorTouch(Component mb, InteractionCallback moved, InteractionCallback ended) => mb.Run(Follow(moved, ended));

    Vector2? Pointer => type == InteractionType.touch
        ? Touches.Count > 0 ? Touches.All[0].Position : null
        : Input.MouseIsDown ? Input.Mouse : null;

    IEnumerator Follow(InteractionCallback moved, InteractionCallback ended)
    {
        ZKInteractionLib.singleInteractionInCourse = true;
        try
        {
            initialPosition = Pointer ?? position;
            while (Pointer is { } at)
            {
                position = at;
                moved(this);
                yield return Wait.Seconds(Time.Delta);
                duration += Time.Delta;
            }
        }
        finally { ZKInteractionLib.singleInteractionInCourse = false; }
        ended(this);
    }
}

/// <summary>Lets one interaction happen at a time.</summary>
public static class ZKInteractionLib
{
    static readonly PerWorld<bool> busy = new(static () => false);

    public static bool singleInteractionInCourse { get => busy.Value; internal set => busy.Value = value; }

    /// <summary>The first finger on the screen, unless there is none or it is being followed already.</summary>
    public static Interaction? GetSingleTouchInteraction() =>
        singleInteractionInCourse || Touches.Count == 0 ? null : new(Touches.All[0].Position, InteractionType.touch, Touches.All[0]);
}
