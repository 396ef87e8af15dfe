using System.Numerics;

namespace Engine;

/// <summary>What the player's hands do in this frame.</summary>
public static class Input
{
    static InputDevices Devices => World.Current.Devices;

    public static bool IsDown(Key key) => Devices.Keys.IsDown(key);

    /// <summary>True for one frame, also for a press that is over already. Keys that a text field takes don't count.</summary>
    public static bool WentDown(Key key) => Devices.Keys.WentDown(key);

    /// <summary>Somebody writes into a field: the keys are letters.</summary>
    public static bool IsWriting => Devices.Focus.TakesKeys;

    /// <summary>The mouse in window pixels, counted from the lower left corner.</summary>
    public static Vector2 Mouse => Devices.Mouse.Position;

    /// <summary>The left button is held.</summary>
    public static bool MouseIsDown => Devices.Mouse.IsDown;

    /// <summary>What a touch at this place of the window would reach, if it's a widget.</summary>
    public static SceneObject? At(Vector2 pixels) => Devices.Pointers.Hit(pixels).Object;
}
