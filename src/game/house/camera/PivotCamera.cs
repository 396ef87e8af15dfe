using System.Numerics;

namespace Lunvik.House;

/// <summary>The eye on the house. It hangs under a pivot that moves over the floor and turns; anybody may lead it while a house is open.</summary>
public sealed partial class PivotCamera : Component
{
    const float SNAP_DURATION = .7f, Radians = MathF.PI / 180;

    static readonly PerWorld<PivotCamera?> current = new(static () => null);

    CameraInput cameraInput = null!;
    Action? turned;
    bool rotating, snapping;
    float rotateOffset = -.1f;

    /// <summary>Where the camera went last: in the catalogue it turns round this place.</summary>
    Vector3 newPosition;

    /// <summary>How far above the middle a place is seen that the camera went to, as a part of half the picture's height.</summary>
    public float slotOffset { get; init; } = .1f;

    /// <summary>It begins to turn.</summary>
    public static event Action? OnRotate { add => Eye.turned += value; remove => Eye.turned -= value; }

    static PivotCamera Eye => current.Value ?? throw new InvalidOperationException("no house is open");

    SceneObject Pivot => Object.Parent!;

    protected override void OnCreated() => current.Value = this;

    protected override void OnStarted()
    {
        rotateOffset = Get<Camera>()!.HalfHeight * slotOffset / MathF.Sin(Object.LocalAngles.X * Radians);
        cameraInput = Scenes.Find<CameraInput>()!;
    }

    protected override void OnDestroyed()
    {
        if (current.Value == this) current.Value = null;
    }

    public static float GetCameraCurrentRotation() => Eye.Pivot.LocalAngles.Y;

    public static void InitPivotCamera(float initialRotation) => Eye.Pivot.LocalAngles += new Vector3(0, initialRotation, 0);

    /// <summary>Goes to a place and turns to it.</summary>
    public static Tween SnapToPositionAndRotation(Vector3 position, float signedAngle, float duration = SNAP_DURATION) => Eye.Snap(position, signedAngle, duration);

    Tween Snap(Vector3 position, float signedAngle, float duration)
    {
        float angle = signedAngle % 360;
        if (angle > 180) angle -= 360;
        cameraInput.DoMaxZoomIn();
        newPosition = position;
        return Sequence.Together(Pivot.MoveTo(position - FromPivot(position.Y, angle), duration), Pivot.TurnTo(new(0, angle, 0), duration).Ease(Ease.OutQuad)).Play();
    }

    /// <summary>Goes to a place as the camera stands. Nothing while it still goes to another.</summary>
    public static Tween? SnapTo(Vector3 target) => Eye.Snap(target);

    Tween? Snap(Vector3 target)
    {
        if (snapping) return null;
        cameraInput.DoMaxZoomIn();
        snapping = true;
        newPosition = target with { Y = 0 };
        return Pivot.MoveTo(newPosition - FromPivot(target.Y, Pivot.LocalAngles.Y), SNAP_DURATION).OnComplete(() => snapping = false).Play();
    }

    Vector3 FromPivot(float height, float yaw)
    {
        float offset = rotateOffset - height / MathF.Atan2(Object.LocalPosition.Y, Object.LocalPosition.Z);
        var (sin, cos) = MathF.SinCos(yaw * Radians);
        return new Vector3(sin, 0, cos) * offset;
    }

    public static void SetDefaultZoom() => Eye.cameraInput.SetDefaultZoom();
    public static Tween RestoreZoom() => Eye.cameraInput.RestoreZoom();
    public static void DefaultZoomOut() => Eye.cameraInput.DoMaxZoomOut();
    public static void SetCameraInputActive(bool mode) => Eye.cameraInput.Enabled = mode;

    /// <summary>Remembers how the house is seen, for the next visit.</summary>
    public static void SavePivotCameraState()
    {
        var (place, yaw, far) = Eye.cameraInput.View;
        HouseSceneLoadScreen.HouseState = HouseSceneLoadScreen.HouseState with { CameraPivotPosition = place, CameraRotation = yaw, CameraSize = far };
    }

    public static void LoadPivotCameraState()
    {
        var state = HouseSceneLoadScreen.HouseState;
        Eye.cameraInput.View = (state.CameraPivotPosition, state.CameraRotation, state.CameraSize);
    }
}
