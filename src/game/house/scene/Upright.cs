namespace Lunvik.House;

/// <summary>Hangs in the scene and faces the camera, always as large as on a canvas.</summary>
public sealed class Upright : Component
{
    const float Reference = 1080;

    protected override void OnLateUpdate()
    {
        if (Camera.Main is not { } camera) return;
        Object.Rotation = camera.Object.Rotation;
        Object.LocalScale = new(camera.HalfHeight * 2 / Reference);
    }
}
