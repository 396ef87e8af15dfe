using System.Numerics;

namespace Engine;

/// <summary>
/// A place on a canvas, held by anchors in the rectangle of its parent. It moves its object, and whoever moves the object moves it.
/// Under an object without a rectangle its anchors all lie at that object's own place.
/// </summary>
public sealed partial class Rect : Component
{
    static readonly Vector2 middle = new(.5f);

    Vector2 anchorMin = middle, anchorMax = middle, pivot = middle, anchored, delta = new(100), size = new(100), driven;
    Vector2 own = new(float.NaN);

    /// <summary>The lower left anchor: 0, 0 is the parent's lower left corner and 1, 1 the upper right one.</summary>
    public Vector2 AnchorMin { get => anchorMin; set { anchorMin = value; Fit(); } }
    public Vector2 AnchorMax { get => anchorMax; set { anchorMax = value; Fit(); } }

    /// <summary>Both anchors at one point.</summary>
    public Vector2 Anchor { get => anchorMin; set { anchorMin = anchorMax = value; Fit(); } }

    /// <summary>Which of its own points is its place: it turns and grows round this one.</summary>
    public Vector2 Pivot
    {
        get => pivot;
        set
        {
            if (pivot == value) return;
            pivot = value;
            Fit();
            FitChildren();
        }
    }

    /// <summary>From the anchors to the pivot.</summary>
    public Vector2 AnchoredPosition
    {
        get { Follow(); return anchored; }
        set { Follow(); anchored = value; Fit(); }
    }

    /// <summary>How much larger it is than what lies between its anchors.</summary>
    public Vector2 SizeDelta
    {
        get => delta;
        set { own = delta = value; Fit(); }
    }

    /// <summary>From the lower left anchor to its own lower left corner.</summary>
    public Vector2 OffsetMin
    {
        get => AnchoredPosition - delta * pivot;
        set => SetOffsets(value, OffsetMax);
    }

    /// <summary>From the upper right anchor to its own upper right corner.</summary>
    public Vector2 OffsetMax
    {
        get => AnchoredPosition + delta * (Vector2.One - pivot);
        set => SetOffsets(OffsetMin, value);
    }

    void SetOffsets(Vector2 min, Vector2 max)
    {
        Follow();
        own = delta = max - min;
        anchored = min + delta * pivot;
        Fit();
    }

    public Vector2 Size { get => size; set => SizeDelta = value - (anchorMax - anchorMin) * Frame.Size; }
    public float Width { get => size.X; set { own.X = delta.X = value - (anchorMax.X - anchorMin.X) * Frame.Width; Fit(); } }
    public float Height { get => size.Y; set { own.Y = delta.Y = value - (anchorMax.Y - anchorMin.Y) * Frame.Height; Fit(); } }

    /// <summary>Layouts pass it over.</summary>
    public bool IsFree { get; set; }

    /// <summary>Its part of the room that a row or column has left.</summary>
    public float Share { get; set; }

    /// <summary>Itself in its own space.</summary>
    public Area Area => Area.Around(pivot, size);

    /// <summary>Covers its parent but for these margins.</summary>
    public static Rect Filling(float left = 0, float top = 0, float right = 0, float bottom = 0)
    {
        var rect = new Rect();
        rect.Fill(left, top, right, bottom);
        return rect;
    }

    /// <summary>From now on it covers its parent but for these margins.</summary>
    public void Fill(float left = 0, float top = 0, float right = 0, float bottom = 0)
    {
        (AnchorMin, AnchorMax) = (Vector2.Zero, Vector2.One);
        (OffsetMin, OffsetMax) = (new(left, bottom), new(-right, -top));
    }

    /// <summary>Covers its parent but for the same margin on all sides.</summary>
    public static Rect Filling(float margin) => Filling(margin, margin, margin, margin);

    /// <summary>Stands with its own point of that kind on the parent's: (0, 1) in the upper left corner, (.5, .5) in the middle.</summary>
    public static Rect At(Vector2 anchor, float x, float y, float width, float height) =>
        new() { Anchor = anchor, Pivot = anchor, AnchoredPosition = new(x, y), Size = new(width, height) };

    /// <summary>Corners in the world: lower left, upper left, upper right, lower right.</summary>
    public void Corners(Span<Vector3> corners)
    {
        var (area, place) = (Area, Object.Matrix);
        corners[0] = Vector3.Transform(new(area.X, area.Y, 0), place);
        corners[1] = Vector3.Transform(new(area.X, area.Top, 0), place);
        corners[2] = Vector3.Transform(new(area.Right, area.Top, 0), place);
        corners[3] = Vector3.Transform(new(area.Right, area.Y, 0), place);
    }

    /// <summary>From the world to its own space, where its pivot is 0, 0.</summary>
    public Vector2 ToLocal(Vector3 place)
    {
        var local = Object.ToLocal(place);
        return new(local.X, local.Y);
    }

    /// <summary>From a place in window pixels to its own space.</summary>
    public Vector2 ToLocal(Vector2 pixels) => Canvas is { } canvas ? ToLocal(canvas.ToWorld(pixels)) : default;

    /// <summary>The canvas that it hangs on.</summary>
    public Canvas? Canvas => Object.GetInParents<Canvas>();
}
