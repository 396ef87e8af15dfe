using System.Numerics;

namespace Lunvik.House;

/// <summary>Hangs over its place in the scene, faces the camera, and is always as large as on a canvas.</summary>
public sealed class Upright : Component
{
    const float Reference = 1080;

    /// <summary>Furniture that stands before its place doesn't keep touches from it.</summary>
    const float Nearer = 20;

    Vector3 place;

    protected override void OnCreated() => place = Object.LocalPosition;

    protected override void OnLateUpdate()
    {
        if (Camera.Main is not { } camera) return;
        Object.Position = (Object.Parent?.ToWorld(place) ?? place) - camera.Object.Forward * Nearer;
        Object.Rotation = camera.Object.Rotation;
        float outer = Object.Parent?.Scale.X ?? 1;
        Object.LocalScale = new(camera.HalfHeight * 2 / Reference / outer);
    }
}
