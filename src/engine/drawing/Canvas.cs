using System.Numerics;

namespace Engine;

/// <summary>How the reference is scaled to a window of another shape.</summary>
public enum CanvasFit
{
    /// <summary>All of the reference is seen, and more on one side.</summary>
    Expand,
    /// <summary>The window is filled, and a part of the reference lies outside.</summary>
    Shrink,
    /// <summary>It follows the window's width, its height or something between, as <see cref="Canvas.Match"/> says.</summary>
    Match,
}

/// <summary>
/// A layer above the scene that widgets hang on. Its 0, 0 is the middle of the window; while it's disabled nothing of it shows, but all of it stays active.
/// One within another is a part of it, unless it has an order of its own.
/// </summary>
public sealed partial class Canvas : Renderer
{
    public CanvasFit Scaling { get; set; }
    public Vector2 Reference { get; set; } = new(1920, 1080);

    /// <summary>0 for the window's width, 1 for its height: between them twice and half as large cancel out.</summary>
    public float Match { get; set; }

    /// <summary>With a camera, the canvas hangs before it in the scene, so that places in both mean the same.</summary>
    public Camera? Camera { get; set; }
    public float Distance { get; set; } = 10;

    /// <summary>It's a thing of the scene, as large as its rectangle, seen by cameras and sorted with the others.</summary>
    public bool InWorld { get; set; }

    /// <summary>Within another canvas: it doesn't lie where it hangs but where its order says, among all canvases.</summary>
    public bool HasOwnOrder { get; set; }

    /// <summary>Its width and height in its own units: the reference's, and more or less where the window has another shape.</summary>
    public Vector2 Size { get; private set; } = new(1920, 1080);

    /// <summary>Pixels for one of its units.</summary>
    public float Scale { get; private set; } = 1;

    /// <summary>What no notch covers, in its own units.</summary>
    public Area SafeArea { get; private set; }

    public override Bounds Bounds => Bounds.Of(Object.Rect.Area, Object.Matrix);

    /// <summary>The canvas round it.</summary>
    internal Canvas? Outer => Object.Parent?.GetInParents<Canvas>();

    /// <summary>It covers the window.</summary>
    internal bool IsOutermost => !InWorld && Outer is null;

    Canvas Outermost => Outer?.Outermost ?? this;

    protected internal override void OnEnabled()
    {
        World.Current.Picture.Canvases.Add(this);
        Fit();
    }

    protected internal override void OnDisabled() => World.Current.Picture.Canvases.Remove(this);

    internal void Fit()
    {
        if (!IsOutermost) return;
        var window = new Vector2(Math.Max(1, Screen.Width), Math.Max(1, Screen.Height));
        var ratio = window / Reference;
        Scale = Scaling switch
        {
            CanvasFit.Match => MathF.Pow(ratio.X, 1 - Match) * MathF.Pow(ratio.Y, Match),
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

    /// <summary>From a place in window pixels to the world at this canvas.</summary>
    public Vector3 ToWorld(Vector2 pixels)
    {
        var outermost = Outermost;
        if (!outermost.InWorld) return outermost.Object.ToWorld(new(pixels / outermost.Scale - outermost.Size / 2, 0));
        if (Camera.Main is not { } camera) return default;
        return camera.ToWorld(pixels, Vector3.Dot(Object.Position - camera.Object.Position, camera.Object.Forward));
    }

    /// <summary>From the world to window pixels, as far as this canvas shows it.</summary>
    public Vector2 ToScreen(Vector3 place)
    {
        var outermost = Outermost;
        if (outermost.InWorld) return Camera.Main?.ToScreen(place) ?? default;
        var own = outermost.Object.ToLocal(place);
        return (new Vector2(own.X, own.Y) + outermost.Size / 2) * outermost.Scale;
    }
}
