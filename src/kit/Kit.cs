using System.Numerics;

namespace Engine;

/// <summary>The game's own widgets, one call each. Sizes are units of the 1920 x 1080 reference.</summary>
/// <remarks>Words are terms of the text table; what isn't there shows as it is.</remarks>
public static partial class Kit
{
    /// <summary>An empty object of that size, for widgets to hang in.</summary>
    public static SceneObject Box(string name, float width, float height, params ReadOnlySpan<SceneObject> children) =>
        new SceneObject(name) { new Rect { Size = new(width, height) } }.With(children);

    /// <summary>Widgets side by side.</summary>
    public static SceneObject Row(float spacing, params ReadOnlySpan<SceneObject> children) =>
        new SceneObject("Row") { new Rect(), new Row { Spacing = spacing, Hugs = true } }.With(children);

    public static SceneObject Row(params ReadOnlySpan<SceneObject> children) => Row(30, children);

    /// <summary>Widgets one below the other.</summary>
    public static SceneObject Column(float spacing, params ReadOnlySpan<SceneObject> children) =>
        new SceneObject("Column") { new Rect(), new Column { Spacing = spacing, Hugs = true } }.With(children);

    /// <summary>Widgets in cells of one size, so many side by side.</summary>
    public static SceneObject Grid(int columns, Vector2 cell, float spacing, params ReadOnlySpan<SceneObject> children) =>
        new SceneObject("Grid") { new Rect(), new Grid { Columns = columns, Cell = cell, Spacing = new(spacing), Hugs = true } }.With(children);

    /// <summary>A drawing, as large as it was drawn or as wide and high as said. Fingers reach through it.</summary>
    public static SceneObject Picture(string drawing, float width = 0, float height = 0)
    {
        var image = new Image(drawing) { TakesTouches = false, KeepsShape = true };
        var size = image.Sprite!.Size;
        if (width > 0) size = new(width, height > 0 ? height : width * size.Y / size.X);
        return new SceneObject(drawing[(drawing.LastIndexOf('/') + 1)..]) { new Rect { Size = size }, image };
    }

    static SceneObject Shape(string name, Sprite sprite, float width, float height, float edges = 1, bool touches = true) =>
        new(name) { new Rect { Size = new(width, height) }, new Image { Sprite = sprite, Edges = edges, TakesTouches = touches } };
}
