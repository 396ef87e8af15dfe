namespace Lunvik.House;

/// <summary>Hides a place together with what stands in it, as long as its wall is down.</summary>
public sealed class SlotHider : Component
{
    CastShadow? castShadow;
    bool hidden, wasPreviouslyHidden;

    public SlotView SlotView { get; private set; } = null!;

    public event Action<SlotHider>? OnVisibilityChanged;

    protected override void OnStarted()
    {
        SlotView = Get<SlotView>()!;
        SlotView.OnVisibilityChanged += HandlePin;
        castShadow = Get<CastShadow>();
        if (castShadow is not null) castShadow.OnChangeState += HandleShouldHideIcon;
    }

    protected override void OnDestroyed()
    {
        if (SlotView is not null) SlotView.OnVisibilityChanged -= HandlePin;
        if (castShadow is not null) castShadow.OnChangeState -= HandleShouldHideIcon;
    }

    void HandlePin(bool shown) => HandleShouldHideIcon(hidden);

    public void HandleShouldHideIcon(bool hide)
    {
        (wasPreviouslyHidden, hidden) = (hidden, hide);
        SlotView.SetSlotVisibility(hide);
        OnVisibilityChanged?.Invoke(this);
    }

    public bool IsHidden() => hidden;
    public void UpdateVisibility(bool isVisible) => HandleShouldHideIcon(!isVisible);
    public void ForceSlotShow() => HandleShouldHideIcon(false);
    public void RestoreLastSlotVisibilityState() => HandleShouldHideIcon(wasPreviouslyHidden);
    public void ResetCastState() => castShadow?.ResetPreviousState();

    public void SetCastShadowActive(bool active)
    {
        if (castShadow is not null) castShadow.IsEnabled = active;
    }
}
