using System.Numerics;

namespace Engine;

// How it follows its parent, its object and what it holds.
public sealed partial class Rect
{
    /// <summary>The size that was asked for, or that of what it holds where nobody asked.</summary>
    internal Vector2 Wanted(float room)
    {
        if (!float.IsNaN(own.X) && !float.IsNaN(own.Y)) return own;
        var held = Held?.Measure(float.IsNaN(own.X) ? room : own.X) ?? new(100);
        return new(float.IsNaN(own.X) ? held.X : own.X, float.IsNaN(own.Y) ? held.Y : own.Y);
    }

    /// <summary>Puts it somewhere without forgetting what size it wants: the corner counts from the parent's upper left one, downwards.</summary>
    internal void Lay(Vector2 corner, Vector2 room)
    {
        Follow();
        anchorMin = anchorMax = new(0, 1);
        (delta, anchored) = (room, new(corner.X + room.X * pivot.X, -corner.Y - room.Y * (1 - pivot.Y)));
        Fit();
    }

    /// <summary>Follows its content, except where two anchors hold it.</summary>
    internal void Hug(Vector2 content)
    {
        delta = new(IsHeldWide ? delta.X : content.X, anchorMin.Y != anchorMax.Y ? delta.Y : content.Y);
        Fit();
    }

    internal bool IsHeldWide => anchorMin.X != anchorMax.X;

    /// <summary>A layout counts for more than the picture behind it.</summary>
    IMeasured? Held => Object.Get<Layout>() as IMeasured ?? Object.Get<IMeasured>();

    Rect? Outer => HasObject ? Object.Parent?.Get<Rect>() : null;
    Area Frame => Outer?.Area ?? default;

    /// <summary>Whoever moved the object itself moved the rectangle, too.</summary>
    void Follow()
    {
        if (!HasObject) return;
        var at = new Vector2(Object.LocalPosition.X, Object.LocalPosition.Y);
        if (at == driven) return;
        anchored += at - driven;
        driven = at;
    }

    internal void Fit()
    {
        if (!HasObject) { size = delta; return; }
        Follow();
        var before = size;
        if (Object.Get<Canvas>() is { IsOutermost: true } canvas) size = canvas.Size;
        else
        {
            var frame = Frame;
            var between = (anchorMax - anchorMin) * frame.Size;
            size = between + delta;
            Drive(new Vector2(frame.X, frame.Y) + anchorMin * frame.Size + between * pivot + anchored);
        }
        if (size == before) return;
        FitChildren();
        Changed();
    }

    void Drive(Vector2 place)
    {
        if (place == driven) return;
        driven = place;
        Object.LocalPosition = new(place, Object.LocalPosition.Z);
    }

    void FitChildren()
    {
        if (!HasObject) return;
        foreach (var child in Object.Children) child.Get<Rect>()?.Fit();
    }

    /// <summary>What it holds wants another size: layouts round it are gone through before the frame is drawn.</summary>
    public void Changed()
    {
        if (IsRunning) World.Current.Layouts.Mark(Object);
    }

    protected internal override void OnEnabled() => Changed();
    protected internal override void OnDisabled() => World.Current.Layouts.Mark(Object.Parent);
    protected internal override void OnParentChanged() => Changed();
}
