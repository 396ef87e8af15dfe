using System.Numerics;

namespace Match3Base;

/// <summary>Keeps a picture behind the scene as large as what the camera sees.</summary>
public sealed class Backdrop : Component
{
    protected override void OnLateUpdate()
    {
        if (Camera.Main is not { } camera) return;
        var seen = new Vector2(camera.Aspect, 1) * (2 * camera.HalfHeight * Sprite.UnitsInWorld);
        var rect = Object.Rect;
        // Also when a blow kicks the camera: nothing must be seen beyond its edge.
        var middle = camera.Object.Position with { Z = Object.Position.Z };
        if (Object.Position != middle) Object.Position = middle;
        if (rect.SizeDelta != seen) rect.SizeDelta = seen;
        if (Object.LocalScale.X != 1 / Sprite.UnitsInWorld) Object.LocalScale = new(1 / Sprite.UnitsInWorld);
    }
}
