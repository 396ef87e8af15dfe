using System.Numerics;

namespace Engine;

/// <summary>Keeps its rectangle, and all that hangs in it, clear of notches.</summary>
public sealed class SafeArea : Component
{
    protected internal override void OnEnabled() => Follow();
    protected internal override void OnLateUpdate() => Follow();

    void Follow()
    {
        if (Object.Rect is not { Canvas: { } canvas } rect) return;
        var (safe, half) = (canvas.SafeArea, canvas.Size / 2);
        Vector2 low = new Vector2(safe.X, safe.Y) + half, high = new Vector2(safe.Right, safe.Top) - half;
        if (rect.AnchorMin == Vector2.Zero && rect.AnchorMax == Vector2.One && rect.OffsetMin == low && rect.OffsetMax == high) return;
        (rect.AnchorMin, rect.AnchorMax) = (Vector2.Zero, Vector2.One);
        (rect.OffsetMin, rect.OffsetMax) = (low, high);
    }
}
