using System.Numerics;

namespace Engine;

/// <summary>How the reference is scaled to a window of another shape.</summary>
public enum CanvasFit
{
    /// <summary>All of the reference is seen, and more on one side.</summary>
    Expand,
    /// <summary>The window is filled, and a part of the reference lies outside.</summary>
    Shrink,
    Width,
    Height,
}

/// <summary>A layer above the scene that widgets hang on. Its 0, 0 is the middle of the window; while it's disabled nothing of it shows, but all of it stays active.</summary>
public sealed class Canvas : Component
{
    /// <summary>The higher lies above.</summary>
    public int Order { get; set; }

    public CanvasFit Scaling { get; set; }
    public Vector2 Reference { get; set; } = new(1920, 1080);

    /// <summary>With a camera, the canvas hangs before it in the scene, so that places in both mean the same.</summary>
    public Camera? Camera { get; set; }
    public float Distance { get; set; } = 10;

    /// <summary>Its width and height in its own units: the reference's, and more or less where the window has another shape.</summary>
    public Vector2 Size { get; private set; } = new(1920, 1080);

    /// <summary>Pixels for one of its units.</summary>
    public float Scale { get; private set; } = 1;

    /// <summary>What no notch covers, in its own units.</summary>
    public Area SafeArea { get; private set; }

    protected internal override void OnEnabled()
    {
        World.Current.Picture.Canvases.Add(this);
        Fit();
    }

    protected internal override void OnDisabled() => World.Current.Picture.Canvases.Remove(this);

    internal void Fit()
    {
        var window = new Vector2(Math.Max(1, Screen.Width), Math.Max(1, Screen.Height));
        var ratio = window / Reference;
        Scale = Scaling switch
        {
            CanvasFit.Width => ratio.X,
            CanvasFit.Height => ratio.Y,
            CanvasFit.Shrink => MathF.Max(ratio.X, ratio.Y),
            _ => MathF.Min(ratio.X, ratio.Y),
        };
        Size = window / Scale;
        var safe = Screen.SafeArea;
        SafeArea = new(safe.X / Scale - Size.X / 2, safe.Y / Scale - Size.Y / 2, safe.Width / Scale, safe.Height / Scale);
        if (Camera.Exists()) Hang(Camera);
        Object.Rect.Fit();
    }

    void Hang(Camera camera)
    {
        var (o, eye) = (Object, camera.Object);
        var (place, size) = (eye.Position + eye.Forward * Distance, new Vector3(camera.HeightAt(Distance) / Size.Y));
        if (o.Position != place) o.Position = place;
        if (o.Rotation != eye.Rotation) o.Rotation = eye.Rotation;
        if (o.LocalScale != size) o.LocalScale = size;
    }

    /// <summary>From the world to this canvas's part of the screen.</summary>
    Matrix4x4 View => Matrix4x4.Invert(Object.Matrix, out var back) ? back * Matrix4x4.CreateOrthographic(Size.X, Size.Y, -1000, 1000) : default;

    /// <summary>From a place in window pixels to the world at this canvas.</summary>
    public Vector3 ToWorld(Vector2 pixels) => Object.ToWorld(new(pixels / Scale - Size / 2, 0));

    /// <summary>From the world to window pixels, as far as this canvas shows it.</summary>
    public Vector2 ToScreen(Vector3 place)
    {
        var own = Object.ToLocal(place);
        return (new Vector2(own.X, own.Y) + Size / 2) * Scale;
    }

    internal void Draw(Brush brush)
    {
        brush.Look(View, Screen.Width, Screen.Height);
        Draw(Object, brush);
    }

    void Draw(SceneObject o, Brush brush)
    {
        if (!o.ActiveInTree) return;
        foreach (var component in o.OwnComponents)
        {
            if (!component.IsRunning) continue;
            if (component is IGraphicGroup group) group.Begin(brush);
            if (component is IGraphic graphic) Guarded(graphic, brush);
        }
        foreach (var child in o.Children)
            if (child.Get<Canvas>() is null) Draw(child, brush);
        for (int i = o.OwnComponents.Count - 1; i >= 0; i--)
            if (o.OwnComponents[i] is IGraphicGroup group && o.OwnComponents[i].IsRunning) group.End(brush);
    }

    static void Guarded(IGraphic graphic, Brush brush)
    {
        try { graphic.Draw(brush); }
        catch (Exception e) { Log.Error("It can't be drawn", graphic, e); }
    }
}

/// <summary>A component that can be seen on a canvas. Parents are drawn before their children, children in order.</summary>
public interface IGraphic
{
    void Draw(Brush brush);
}

/// <summary>A component that changes how all below it looks: it fades or clips it.</summary>
public interface IGraphicGroup
{
    /// <summary>Before its own object is drawn.</summary>
    void Begin(Brush brush);

    /// <summary>After all below it have been drawn.</summary>
    void End(Brush brush);
}
