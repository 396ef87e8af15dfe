using System.Numerics;

namespace Lunvik.House;

/// <summary>Lets fingers move the camera: one pulls the house along, two turn it and bring it nearer.</summary>
public sealed partial class CameraInput : Component
{
    const float MAX_ROTATION_STEP = 100, ZoomSeconds = 1, Farther = 1.15f, Narrowest = 1.56f;

    PinchGesture manipulationGesture = null!;
    Camera cam = null!;
    float sinCameraAngle, originalZoom, rotationTotal, viewSafeRadius, narrow = 1;
    bool enabledRotation;
    Vector3 originalPlace, originalAngles;
    Tween? zooming, returning;

    /// <summary>Half the height that is seen at the nearest and from farthest away.</summary>
    public required Vector2 ZoomLimits { get; set; }

    /// <summary>Half the height from which all of the house is seen.</summary>
    public float DefaultZoom { get; set; } = 5;
    public float PanSpeed { get; init; } = 1;

    /// <summary>The house follows the finger.</summary>
    public bool NaturalPan { get; init; } = true;
    public bool NaturalZoom { get; init; } = true;
    public required SceneObject Pivot { get; init; }
    public float RotationSpeed { get; init; } = 1;

    /// <summary>So far two fingers turn before the house does: they may only want to bring it nearer.</summary>
    public float RotationThreshold { get; init; } = 15;

    /// <summary>Whoever turns no more than this between two frames has stopped.</summary>
    public float RotationMinimumStep { get; init; } = .5f;

    /// <summary>Moves whatever screen is open.</summary>
    public bool isDebugMode { get; init; }

    protected override void OnStarted()
    {
        cam = Camera.Main!;
        var eye = cam.Object.LocalPosition;
        sinCameraAngle = MathF.Cos(MathF.PI / 2 - MathF.Atan2(MathF.Abs(eye.Y), MathF.Abs(eye.Z)));
        manipulationGesture = Get<PinchGesture>()!;
        manipulationGesture.Changed += ManipulationTransformedHandler;
        Fit();
        SetDefaultZoom();
    }

    protected override void OnDestroyed()
    {
        if (manipulationGesture is not null) manipulationGesture.Changed -= ManipulationTransformedHandler;
    }

    /// <summary>A house is there, and fingers may pull it.</summary>
    public void Init(HouseView house)
    {
        viewSafeRadius = house.ViewSafeRadius;
        DefaultZoom = house.HalfHeight * narrow;
        ZoomLimits = ZoomLimits with { Y = house.Farthest * Farther * narrow };
    }

    /// <summary>All of the house, as it's seen when it opens.</summary>
    public void ShowAll()
    {
        cam.HalfHeight = DefaultZoom;
        SetDefaultZoom();
    }

    /// <summary>Remembers how the player sees the house. On the way to a place or back, that is how it was before.</summary>
    public void SetDefaultZoom()
    {
        if (zooming is { IsOver: false }) return;
        (originalZoom, originalPlace, originalAngles) = (cam.HalfHeight, Pivot.LocalPosition, Pivot.LocalAngles with { Y = PivotCamera.Facing });
    }

    public Tween RestoreZoom()
    {
        returning?.Kill();
        returning = Sequence.Together(Pivot.LocalMoveTo(originalPlace, ZoomSeconds), Pivot.TurnTo(originalAngles, ZoomSeconds)).Play();
        return Zoom(originalZoom);
    }

    public void DoMaxZoomIn()
    {
        returning?.Kill();
        Zoom(ZoomLimits.X);
    }

    public void DoMaxZoomOut() => Zoom(DefaultZoom);

    /// <summary>The window may get another shape on the way.</summary>
    Tween Zoom(float size) => zooming = Tween.To(() => HalfHeight, v => HalfHeight = v, size / narrow, ZoomSeconds, cam).Play();

    /// <summary>Half the height that is seen, counted as in a wide window.</summary>
    float HalfHeight { get => cam.HalfHeight / narrow; set => cam.HalfHeight = value * narrow; }

    /// <summary>How the player sees the house. On the way back from a place, that is how it will be.</summary>
    public (Vector3 Place, float Yaw, float HalfHeight) View
    {
        get => returning is { IsOver: false } ? (originalPlace, originalAngles.Y, originalZoom / narrow) : (Pivot.LocalPosition, PivotCamera.Facing, HalfHeight);
        set
        {
            (Pivot.LocalPosition, HalfHeight) = (value.Place, value.HalfHeight);
            Pivot.LocalAngles += new Vector3(0, value.Yaw, 0);
            SetDefaultZoom();
        }
    }

    public void ManipulationTransformedHandler(Pinch pinch)
    {
        if (pinch.State == PinchState.Began)
        {
            Rest();
            returning?.Kill();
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
        float size = (NaturalZoom ? 1 / scale : scale) * cam.HalfHeight;
        if (Enabled && size > ZoomLimits.X && size < ZoomLimits.Y) cam.HalfHeight = size;
    }

    void ApplyPosition(Vector2 delta)
    {
        if (!Enabled || viewSafeRadius == 0) return;
        delta /= cam.PixelsHigh / (2 * cam.HalfHeight);
        var move = Vector3.Transform(new(delta.X, 0, delta.Y / sinCameraAngle), Pivot.Rotation) * (NaturalPan ? -PanSpeed : PanSpeed);
        var candidate = Pivot.LocalPosition + move;
        // Gone to a place at the edge, the camera may stand outside: it must find back.
        if (candidate.Length() < MathF.Max(viewSafeRadius, Pivot.LocalPosition.Length())) Pivot.LocalPosition = candidate;
    }

    /// <summary>A window that is less wide shows the same from farther away.</summary>
    void Fit()
    {
        float now = MathF.Max(1, Narrowest / cam.Aspect), by = now / narrow;
        if (by == 1) return;
        narrow = now;
        cam.HalfHeight *= by;
        originalZoom *= by;
        DefaultZoom *= by;
        ZoomLimits *= by;
    }
}
