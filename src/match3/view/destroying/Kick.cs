using System.Numerics;

namespace Match3Base;

/// <summary>A short shake of the picture. What hangs before the camera stands still.</summary>
static class Kick
{
    const float Seconds = .12f;

    static readonly PerWorld<Tween?> last = new(() => null);

    /// <param name="strength">In cells.</param>
    public static void Camera(float strength)
    {
        if (Engine.Camera.Main?.Object is not { } camera) return;
        // One after the other: two at once would leave the picture aside.
        last.Value?.Kill(complete: true);
        var rest = camera.LocalPosition;
        last.Value = Tween.Value(0f, 1f, Seconds, part => camera.LocalPosition = rest + new Vector3(0, strength * (1 - part) * MathF.Sin(part * MathF.PI * 3), 0)).For(camera).Play();
    }
}
