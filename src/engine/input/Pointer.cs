using System.Numerics;

namespace Engine;

/// <summary>The mouse, one of its other buttons, or a finger. Places are window pixels from the lower left corner.</summary>
public sealed class Pointer
{
    internal Pointer(int finger) => Finger = finger;

    /// <summary>0 for the mouse, more for real fingers, less for the mouse's other buttons.</summary>
    public int Finger { get; }

    /// <summary>The mouse's main button or a finger: what presses buttons.</summary>
    public bool IsMain => Finger >= 0;

    public Vector2 Position { get; internal set; }

    /// <summary>How far it went since it was last heard of.</summary>
    public Vector2 Delta { get; internal set; }

    /// <summary>Where it went down.</summary>
    public Vector2 PressedAt { get; internal set; }

    public bool IsDown { get; internal set; }

    /// <summary>Clicks of the wheel, positive away from the player.</summary>
    public float Wheel { get; internal set; }

    internal bool Known, Dragging;
    internal SceneObject? Pressed, Clicked, Dragged;
    internal readonly List<SceneObject> Over = [];
}

// A component hears what happens on its own object, and on those below it that have no such component themselves.

public interface IPointerDown { void OnPointerDown(Pointer pointer); }
public interface IPointerUp { void OnPointerUp(Pointer pointer); }
/// <summary>Pressed and released on the same thing.</summary>
public interface IPointerClick { void OnPointerClick(Pointer pointer); }
/// <summary>Comes for all parents, too.</summary>
public interface IPointerEnter { void OnPointerEnter(Pointer pointer); }
public interface IPointerExit { void OnPointerExit(Pointer pointer); }
public interface IBeginDrag { void OnBeginDrag(Pointer pointer); }
public interface IDrag { void OnDrag(Pointer pointer); }
public interface IEndDrag { void OnEndDrag(Pointer pointer); }
public interface IPointerWheel { void OnPointerWheel(Pointer pointer); }
