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
}

/// <summary>What lies under a pointer: a widget, a thing in the scene, or nothing.</summary>
readonly record struct Hit(SceneObject? Object, bool IsWidget);

static class Aim
{
    /// <summary>The front-most thing on a canvas that wants touches there.</summary>
    public static SceneObject? Widget(List<Canvas> canvases, Vector2 pixels)
    {
        for (int i = canvases.Count - 1; i >= 0; i--)
        {
            var canvas = canvases[i];
            if (Find(canvas.Object, canvas, canvas.ToWorld(pixels)) is { } found) return found;
        }
        return null;
    }

    // Last drawn, first found: children before their parent, the last child first.
    static SceneObject? Find(SceneObject o, Canvas canvas, Vector3 place)
    {
        if (!o.ActiveInTree) return null;
        bool taken = false;
        foreach (var component in o.OwnComponents)
        {
            if (!component.IsRunning) continue;
            if (component is CanvasGroup { BlocksTouches: false }) return null;
            if (component is Canvas other && other != canvas) return null;
            if (component is Mask && !Lies(place, o)) return null;
            taken |= component is ITouchable { TakesTouches: true };
        }
        for (int i = o.Children.Count - 1; i >= 0; i--)
            if (Find(o.Children[i], canvas, place) is { } found) return found;
        return taken && Lies(place, o) ? o : null;
    }

    static bool Lies(Vector3 place, SceneObject o) => o.Get<Rect>() is { } rect && rect.Area.Contains(rect.ToLocal(place));
}
