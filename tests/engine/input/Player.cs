using System.Numerics;

namespace Engine.Tests.Input;

/// <summary>Plays with mouse, fingers and keys on a canvas of 1920 x 1080; places count from its middle, as widgets do.</summary>
class Player
{
    readonly List<InputEvent> events = [];

    public World World { get; } = new();
    public SceneObject Canvas { get; } = new SceneObject("Canvas") { new Canvas() }.Live();

    static Vector2 Pixel(float x, float y) => new(960 + x, 540 + y);

    public Player Down(float x, float y, int finger = 0) => Do(new(InputKind.Down, Pixel(x, y), finger));
    public Player Move(float x, float y, int finger = 0) => Do(new(InputKind.Move, Pixel(x, y), finger));
    public Player Up(float x, float y, int finger = 0) => Do(new(InputKind.Up, Pixel(x, y), finger));
    public Player Wheel(float x, float y, float clicks) => Do(new(InputKind.Wheel, Pixel(x, y), Amount: clicks));
    public Player Press(Key key) => Do(new(InputKind.KeyDown, Key: key)).Do(new(InputKind.KeyUp, Key: key));
    public Player Type(string text) => Do(new(InputKind.Text, Text: text));

    public Player Do(InputEvent e)
    {
        events.Add(e);
        return this;
    }

    /// <summary>All that was done since the last frame falls into this one.</summary>
    public Player Frame(float seconds = 1 / 60f)
    {
        World.Frame(seconds, events.ToArray());
        events.Clear();
        return this;
    }

    /// <summary>Pressed and released within one frame.</summary>
    public Player Tap(float x, float y) => Down(x, y).Up(x, y).Frame();

    public T Add<T>(T component, float x, float y, float width, float height, SceneObject? parent = null) where T : Component
    {
        var o = new SceneObject(typeof(T).Name) { Rect.At(Anchor.Middle, x, y, width, height), component };
        (parent ?? Canvas).Add(o);
        return component;
    }
}
