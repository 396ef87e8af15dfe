/*
 * Sets the height its camera sees from the shape of the screen, so that the width stays within
 * maxCameraWidth. It runs at the start and whenever AdjustCameraSize is called, then tells the
 * listeners, which the whole class shares.
 */
namespace ZKQuorl;

/// <summary>Lets its camera see the usual height, or less where the screen is so wide that more than the picture would show.</summary>
public sealed class CameraResizer : Component
{
    static readonly PerWorld<CameraResizer?> current = new(static () => null);
    static readonly PerWorld<List<Action>> listeners = new(static () => []);

    public static CameraResizer? instance { get => current.Value; private set => current.Value = value; }

    public static event Action? OnCameraAdjusted
    {
        add { if (value is not null) listeners.Value.Add(value); }
        remove { if (value is not null) listeners.Value.Remove(value); }
    }

    public float targetCameraSize { get; init; } = 2.844883f;
    public float maxCameraWidth { get; init; } = 1.905064f;
    public float epsilon { get; init; } = 1.2e-7f;

    public float aspectRatio { get; private set; }
    public float cameraSize { get; private set; }
    public float cameraWidth { get; private set; }
    public Camera camera => Object.Get<Camera>() ?? throw new InvalidOperationException($"{Object.Name} has no camera");

    protected override void OnStarted() => AdjustCameraSize();

    public void AdjustCameraSize()
    {
        instance = this;
        aspectRatio = (float)Screen.Width / Screen.Height;
        // Size and width are taken before the change and keep the old values afterwards.
        // HalfHeight makes the width a half one, too.
        cameraSize = camera.HalfHeight;
        cameraWidth = cameraSize * aspectRatio;
        bool narrow = cameraWidth < maxCameraWidth && cameraWidth - maxCameraWidth > epsilon;
        // With the defaults, a 9:16 screen gives 1.905064 / 0.5625, about 3.39, so the target
        // 2.844883 holds; 16:9 gives about 1.07, which is used.
        camera.HalfHeight = narrow ? targetCameraSize : Math.Min(maxCameraWidth / aspectRatio, targetCameraSize);
        // Goes over a copy, so a listener may unsubscribe while it is called.
        foreach (var listener in listeners.Value.ToArray()) listener();
    }
}
