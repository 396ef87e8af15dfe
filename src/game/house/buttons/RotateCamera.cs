namespace Lunvik.House;

/// <summary>How the camera turns by its buttons.</summary>
public sealed class CameraMotionConfig : Asset
{
    /// <summary>In degrees.</summary>
    public int RotationStep = 90;
    public float RotationTimeDuration = .5f;
}

/// <summary>Turns the house by a quarter, and pulses while there is something new on its other side.</summary>
public sealed class RotateCamera : Component
{
    const string CAMERA_MOTION_CONFIG_PATH = "CameraMotionConfig";

    CameraMotionConfig cameraMotion = null!;
    SlotTracker slotTracker = null!;
    Sequence? notificationSequence;

    public required Image[] notificationIcon { get; init; }
    public float notificationPulseDuration { get; init; } = 1;
    public float notificationPulseInterval { get; init; } = 1;
    public float notificationPulseMaxScale { get; init; } = 1.1f;

    protected override void OnCreated()
    {
        slotTracker = Get<SlotTracker>()!;
        slotTracker.UpdateHiddenSlots += HandleHiddenSlots;
        HandleHiddenSlots(0);
        notificationSequence = Sequence.Of(
            Swell(notificationPulseMaxScale).Delay(notificationPulseInterval), Swell(1),
            Swell(notificationPulseMaxScale), Swell(1)).Forever().Play();
    }

    Tween Swell(float to) => Tween.To(() => notificationIcon[0].Object.LocalScale.X, SetScale, to, notificationPulseDuration / 4, this).Ease(Ease.OutQuad);

    void SetScale(float scale)
    {
        foreach (var icon in notificationIcon) icon.Object.LocalScale = new(scale);
    }

    protected override void OnStarted()
    {
        ZKMachina.Instance.AddStateListener(ZKMachinaStates.HOUSE, StateCallback.OnEnter, Init);
        Init(null);
    }

    void Init(ZKMachinaScreenBase? house) => cameraMotion = Resources.Load<CameraMotionConfig>(CAMERA_MOTION_CONFIG_PATH) ?? new();

    protected override void OnDestroyed()
    {
        ZKMachina.Instance.RemoveStateListener(ZKMachinaStates.HOUSE, StateCallback.OnEnter, Init);
        notificationSequence?.Kill();
        slotTracker.UpdateHiddenSlots -= HandleHiddenSlots;
    }

    /// <param name="sign">1 or -1.</param>
    public void Rotate(int sign) => PivotCamera.Rotate(sign * cameraMotion.RotationStep, cameraMotion.RotationTimeDuration);

    void HandleHiddenSlots(int count)
    {
        foreach (var icon in notificationIcon) icon.Enabled = count > 0;
    }
}
