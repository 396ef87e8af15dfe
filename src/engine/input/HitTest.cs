using System.Numerics;

namespace Engine;

/// <summary>A component whose rectangle can be touched.</summary>
public interface ITouchable
{
    /// <summary>Touches end here instead of reaching what lies behind.</summary>
    bool TakesTouches { get; }
}

/// <summary>A rectangle to be touched that shows nothing.</summary>
public sealed class TouchArea : Component, ITouchable
{
    public bool TakesTouches => true;

    /// <summary>Its corners belong to what lies behind.</summary>
    public bool IsRound { get; init; }
}

/// <summary>What lies under a pointer: a widget, a thing in the scene, or nothing.</summary>
readonly record struct Hit(SceneObject? Object, bool IsWidget);

static class HitTest
{
    // A pressed control may shrink under the finger that holds it.
    const float PressedMargin = 24;

    public static Hit At(World world, Vector2 pixels)
    {
        if (Widget(world, pixels) is { } widget) return new(widget, true);
        if (Camera.Main is not { } camera) return default;
        var ray = camera.RayAt(pixels);
        var nearest = BoxCollider.Nearest(ray, out float distance, null, float.PositiveInfinity, touched: true)?.Object;
        return new(InScene(world, camera, pixels, distance) ?? nearest, false);
    }

    /// <summary>The front-most thing above the scene that wants touches there.</summary>
    public static SceneObject? Widget(World world, Vector2 pixels)
    {
        var canvases = world.Picture.Canvases;
        for (int i = canvases.Count - 1; i >= 0; i--)
            if (canvases[i].IsAbove && Find(canvases[i].Object, canvases[i], canvases[i].ToWorld(pixels)) is { } found) return found;
        return null;
    }

    /// <summary>A widget on a canvas that stands in the scene, if nothing stands before it.</summary>
    static SceneObject? InScene(World world, Camera camera, Vector2 pixels, float before)
    {
        SceneObject? nearest = null;
        var ray = camera.RayAt(pixels);
        foreach (var canvas in world.Picture.Canvases)
        {
            if (!canvas.InWorld || ray.Meet(canvas.Object.Position, canvas.Object.Forward) is not { } distance || distance > before) continue;
            if (Find(canvas.Object, canvas, ray.At(distance)) is { } found) (nearest, before) = (found, distance);
        }
        return nearest;
    }

    // Last drawn, first found: children before their parent, the last child first.
    static SceneObject? Find(SceneObject o, Canvas canvas, Vector3 place)
    {
        if (!o.ActiveInTree) return null;
        bool taken = false;
        float margin = 0;
        foreach (var component in o.OwnComponents)
        {
            if (component is Canvas inner && inner != canvas && (inner.HasOwnOrder || !inner.IsRunning)) return null;
            if (!component.IsRunning) continue;
            if (component is CanvasGroup { BlocksTouches: false }) return null;
            if (component is Mask && !Lies(place, o)) return null;
            if (component is TouchArea { IsRound: true } && !IsInCircle(place, o.Rect)) return null;
            taken |= component is ITouchable { TakesTouches: true };
            if (component is Control { IsPressed: true }) margin = PressedMargin;
        }
        for (int i = o.Children.Count - 1; i >= 0; i--)
            if (Find(o.Children[i], canvas, place) is { } found) return found;
        return taken && Lies(place, o, margin) ? o : null;
    }

    static bool IsInCircle(Vector3 place, Rect rect) => ((rect.ToLocal(place) - rect.Area.Centre) / (rect.Area.Size / 2)).LengthSquared() <= 1;

    // What has shrunk to nothing lies nowhere.
    static bool Lies(Vector3 place, SceneObject o, float margin = 0) =>
        o.Get<Rect>() is { } rect && o.Matrix.GetDeterminant() != 0 && rect.Area.Grow(margin).Contains(rect.ToLocal(place));
}
