using System.Numerics;

namespace Lunvik.House;

/// <summary>Lets fingers move the camera: one pulls the house along, two turn it and bring it nearer.</summary>
public sealed partial class CameraInput : Component
{
    const float DEFAULT_ZOOM = 5, MAX_ROTATION_STEP = 100, ZoomSeconds = 1, Narrowest = 1.56f;

    PinchGesture manipulationGesture = null!;
    Camera cam = null!;
    HouseView? houseView;
    float sinCameraAngle, rotationTotal;
    bool enabledRotation;
    Tween? zooming, returning, turningBack, zoomingBack;

    /// <summary>How all of the house is seen from where the camera stands.</summary>
    Framing all = new(default, DEFAULT_ZOOM);

    /// <summary>How far away the camera is, from 0 at the nearest to 1, where it sees all of the house. So the house fills as much of the window after that has changed, and from every side.</summary>
    float far = 1;

    (Vector3 Place, float Yaw, float Far) original;

    /// <summary>Half the height that is seen at the nearest, in a window that isn't narrow.</summary>
    public float Nearest { get; init; } = 2.9f;

    /// <summary>Half the height that is seen at the nearest and from farthest away.</summary>
    public Vector2 ZoomLimits => new(Nearest * MathF.Max(1, Narrowest / cam.Aspect), all.HalfHeight);

    public float PanSpeed { get; init; } = 1;

    /// <summary>The house follows the finger.</summary>
    public bool NaturalPan { get; init; } = true;
    public bool NaturalZoom { get; init; } = true;
    public required SceneObject Pivot { get; init; }
    public float RotationSpeed { get; init; } = 1;

    /// <summary>By how many degrees two fingers turn before the house turns with them: they may only want to bring it nearer.</summary>
    public float RotationThreshold { get; init; } = 15;

    /// <summary>Whoever turns no more than this between two frames has stopped.</summary>
    public float RotationMinimumStep { get; init; } = .5f;

    /// <summary>The camera can be moved whatever screen is open.</summary>
    public bool isDebugMode { get; init; }

    float Far
    {
        get => far;
        set => cam.HalfHeight = float.Lerp(ZoomLimits.X, ZoomLimits.Y, far = value);
    }

    protected override void OnStarted()
    {
        cam = Camera.Main!;
        var eye = cam.Object.LocalPosition;
        sinCameraAngle = MathF.Cos(MathF.PI / 2 - MathF.Atan2(MathF.Abs(eye.Y), MathF.Abs(eye.Z)));
        manipulationGesture = Get<PinchGesture>()!;
        manipulationGesture.Changed += ManipulationTransformedHandler;
        SetDefaultZoom();
    }

    protected override void OnDestroyed()
    {
        if (manipulationGesture is not null) manipulationGesture.Changed -= ManipulationTransformedHandler;
    }

    /// <summary>A house is there, and fingers may pull it.</summary>
    public void Init(HouseView house)
    {
        houseView = house;
        all = Seen;
        Far = far;
    }

    /// <summary>Shows all of the house, as when it opens.</summary>
    public void ShowAll()
    {
        all = Seen;
        (Far, Pivot.LocalPosition) = (1, all.Place);
        SetDefaultZoom();
    }

    /// <summary>From another side, or in another window, all of the house is seen from somewhere else. The nearer the camera, the less it follows.</summary>
    void Fit()
    {
        var before = all;
        all = Seen;
        Pivot.LocalPosition += (all.Place - before.Place) * far;
        Far = far;
    }

    Framing Seen => houseView.Exists() ? houseView.Seen(PivotCamera.GetCameraCurrentRotation(), cam.Aspect) : all;

    /// <summary>Remembers how the player sees the house. On the way to a place, what was remembered before still holds.</summary>
    public void SetDefaultZoom()
    {
        if (zooming is not { IsOver: false } || zoomingBack is not null) original = View;
    }

    public Tween RestoreZoom()
    {
        StopReturning();
        returning = Pivot.LocalMoveTo(original.Place, ZoomSeconds).Play();
        turningBack = Pivot.TurnTo(Pivot.LocalAngles with { Y = original.Yaw }, ZoomSeconds).Play();
        return zoomingBack = Zoom(original.Far);
    }

    void StopReturning()
    {
        returning?.Kill();
        StopTurningBack();
    }

    /// <summary>Answers by how many degrees the house would still have turned.</summary>
    public float StopTurningBack()
    {
        if (turningBack is not { IsOver: false }) return 0;
        turningBack.Kill();
        return MathF.IEEERemainder(original.Yaw - PivotCamera.GetCameraCurrentRotation(), 360);
    }

    public void DoMaxZoomIn()
    {
        StopReturning();
        Zoom(0);
    }

    public void DoMaxZoomOut() => Zoom(1);

    Tween Zoom(float to)
    {
        zoomingBack = null;
        return zooming = Tween.To(() => Far, v => Far = v, to, ZoomSeconds, cam).Play();
    }

    /// <summary>How the player sees the house. On the way back from a place, that is how it will be, but for what the player has changed meanwhile.</summary>
    public (Vector3 Place, float Yaw, float Far) View
    {
        get => (returning is { IsOver: false } ? original.Place : Pivot.LocalPosition,
            turningBack is { IsOver: false } ? original.Yaw : PivotCamera.Facing,
            zoomingBack is { IsOver: false } ? original.Far : far);
        set
        {
            Pivot.LocalAngles += new Vector3(0, value.Yaw, 0);
            Fit();
            (Pivot.LocalPosition, Far) = (value.Place, value.Far);
            SetDefaultZoom();
        }
    }

    public void ManipulationTransformedHandler(Pinch pinch)
    {
        if (pinch.State == PinchState.Began)
        {
            Rest();
            returning?.Kill();
            // Who only pulls the house doesn't want it askew.
            if (pinch.Touches == 2) StopTurningBack();
        }
        var state = isDebugMode ? ZKMachinaStates.HOUSE : ZKMachina.Instance.GetCurrentState();
        if (state != ZKMachinaStates.DIALOG && pinch.Touches == 2)
        {
            if (ShouldApplyRotation(pinch)) ApplyRotation(turned = pinch.Turn * RotationSpeed);
            // A wheel comes in clicks.
            if (Touches.Count == 0) zoom *= pinch.Scale;
            else ApplyZoom(pinch.Scale);
        }
        if (state is not (ZKMachinaStates.COLLECTION_CATALOG or ZKMachinaStates.CATALOG or ZKMachinaStates.DIALOG)) ApplyPosition(pulled = pinch.Delta);
    }

    bool ShouldApplyRotation(in Pinch pinch)
    {
        if (MathF.Abs(pinch.Turn) > MAX_ROTATION_STEP) return false;
        if (MathF.Abs(pinch.Turn) <= RotationMinimumStep || pinch.State != PinchState.Changed)
        {
            (enabledRotation, rotationTotal) = (false, 0);
            return false;
        }
        rotationTotal += pinch.Turn;
        return enabledRotation |= MathF.Abs(rotationTotal) > RotationThreshold;
    }

    void ApplyRotation(float by)
    {
        if (Enabled) PivotCamera.Rotate(by, 0);
    }

    void ApplyZoom(float scale)
    {
        if (!Enabled || scale == 1) return;
        float size = (NaturalZoom ? 1 / scale : scale) * cam.HalfHeight;
        Far = Math.Clamp((size - ZoomLimits.X) / (ZoomLimits.Y - ZoomLimits.X), 0, 1);
    }

    void ApplyPosition(Vector2 delta)
    {
        if (!Enabled || houseView is null) return;
        delta /= cam.PixelsHigh / (2 * cam.HalfHeight);
        var move = Vector3.Transform(new(delta.X, 0, delta.Y / sinCameraAngle), Pivot.Rotation) * (NaturalPan ? -PanSpeed : PanSpeed);
        var candidate = Pivot.LocalPosition + move;
        // Gone to a place at the edge, the camera may stand outside: it must find back.
        if (candidate.Length() < MathF.Max(houseView.ViewSafeRadius, Pivot.LocalPosition.Length())) Pivot.LocalPosition = candidate;
    }
}
