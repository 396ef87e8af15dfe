using System.Numerics;

namespace Engine;

/// <summary>Puts its children side by side.</summary>
public sealed class Row() : Line(upright: false);

/// <summary>Puts its children one below the other.</summary>
public sealed class Column() : Line(upright: true);

public abstract class Line : Layout, IMeasured
{
    readonly bool upright;
    readonly List<Vector2> sizes = [];

    float spacing;
    Insets margins;
    Vector2 align = Anchor.Middle;
    bool stretches, hugs;

    private protected Line(bool upright) => this.upright = upright;

    public float Spacing { get => spacing; set { spacing = value; Changed(); } }
    public Insets Margins { get => margins; set { margins = value; Changed(); } }

    /// <summary>Where the children stand when there is room left: (0, 1) is the upper left.</summary>
    public Vector2 Align { get => align; set { align = value; Changed(); } }

    /// <summary>A column's children are as wide as it is, a row's as high.</summary>
    public bool Stretches { get => stretches; set { stretches = value; Changed(); } }

    /// <summary>It is as large as its children need, except where it is held by two anchors.</summary>
    public bool Hugs { get => hugs; set { hugs = value; Changed(); } }

    Vector2 Border => new(margins.Left + margins.Right, margins.Top + margins.Bottom);

    public Vector2 Measure(float room)
    {
        float along = -spacing, across = 0;
        foreach (var child in Object.Children)
        {
            if (!Counts(child)) continue;
            var size = child.Rect.Wanted(room - Border.X);
            along += Along(size) + spacing;
            across = MathF.Max(across, Across(size));
        }
        return Turn(MathF.Max(along, 0), across) + Border;
    }

    protected internal override void Arrange()
    {
        var rect = Object.Rect;
        if (hugs && Object.Parent?.Get<Layout>() is null) rect.Hug(Measure(rect.IsHeldWide ? rect.Width : float.PositiveInfinity));
        var room = rect.Size - Border;
        float taken = Gather(room);
        float at = (Along(room) - taken) * (upright ? 1 - align.Y : align.X);
        int i = 0;
        foreach (var child in Object.Children)
        {
            if (!Counts(child)) continue;
            var size = sizes[i++];
            float aside = (Across(room) - Across(size)) * (upright ? align.X : 1 - align.Y);
            child.Rect.Lay(Turn(at, aside) + new Vector2(margins.Left, margins.Top), size);
            at += Along(size) + spacing;
        }
    }

    /// <summary>Finds the children's sizes, and how long they are together.</summary>
    float Gather(Vector2 room)
    {
        sizes.Clear();
        float taken = -spacing, shares = 0;
        foreach (var child in Object.Children)
        {
            if (!Counts(child)) continue;
            var rect = child.Rect;
            var size = rect.Wanted(room.X);
            sizes.Add(Turn(Along(size), stretches ? Across(room) : Across(size)));
            taken += spacing + (rect.Share > 0 ? 0 : Along(size));
            shares += rect.Share;
        }
        return shares > 0 ? Divide(room, MathF.Max(Along(room) - taken, 0) / shares) : taken;
    }

    float Divide(Vector2 room, float part)
    {
        int i = 0;
        foreach (var child in Object.Children)
        {
            if (!Counts(child)) continue;
            if (child.Rect.Share is > 0 and var share)
            {
                // A text that has less room needs more lines.
                var size = upright ? sizes[i] : child.Rect.Wanted(part * share);
                sizes[i] = Turn(part * share, stretches ? Across(room) : Across(size));
            }
            i++;
        }
        return Along(room);
    }

    static bool Counts(SceneObject child) => child.Active && !child.Rect.IsFree;

    float Along(Vector2 v) => upright ? v.Y : v.X;
    float Across(Vector2 v) => upright ? v.X : v.Y;
    Vector2 Turn(float along, float across) => upright ? new(across, along) : new(along, across);
}
