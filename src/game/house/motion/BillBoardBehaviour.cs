namespace Lunvik.House;

/// <summary>Turns its back plane to the camera, so that what looks along its -z is always seen from the front.</summary>
public sealed class BillBoardBehaviour : Component
{
    SceneObject? cameraTransform;

    protected override void OnCreated() => cameraTransform = Camera.Main?.Object;

    protected override void OnUpdate()
    {
        if (cameraTransform.Exists()) Object.Angles = new(-cameraTransform.Angles.X, cameraTransform.Angles.Y - 180, 0);
    }
}
