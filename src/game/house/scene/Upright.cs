using System.Numerics;

namespace Lunvik.House;

/// <summary>Hangs over its place in the scene, faces the camera, and is always as large as on a canvas.</summary>
public sealed class Upright : Component
{
    const float Reference = 1080;

    /// <summary>In a window less wide than that for its height, signs get smaller, as the buttons round the house do.</summary>
    const float Narrowest = 1.11f;

    /// <summary>Furniture that stands before its place doesn't keep touches from it.</summary>
    const float Nearer = 20;

    /// <summary>So high it is, in units of a canvas: over a place at the upper edge of the window it comes down, as far as that helps.</summary>
    public float High { get; init; }

    Vector3 place;

    /// <summary>The height of a window, in units of the display.</summary>
    public static float UnitsHigh(float aspect) => Reference * MathF.Max(1, Narrowest / aspect);

    protected override void OnCreated() => place = Object.LocalPosition;

    /// <summary>It may come late in a frame, and is seen in that one already.</summary>
    protected override void OnEnabled() => Face();

    protected override void OnLateUpdate() => Face();

    void Face()
    {
        if (Camera.Main is not { } camera) return;
        var at = Object.Parent?.ToWorld(place) ?? place;
        float height = UnitsHigh(camera.Aspect);
        float unit = camera.HalfHeight * 2 / height, hidden = camera.ToScreen(at).Y / camera.PixelsHigh * height + High - height;
        Object.Position = at - camera.Object.Forward * Nearer - camera.Object.Up * (Math.Clamp(hidden, 0, High) * unit);
        Object.Rotation = camera.Object.Rotation;
        float outer = Object.Parent?.Scale.X ?? 1;
        Object.LocalScale = new(unit / outer);
    }
}
