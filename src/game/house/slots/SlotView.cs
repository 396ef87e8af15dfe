using System.Numerics;

namespace Lunvik.House;

/// <summary>A place for a decoration in a room of the scene, with the pin over it.</summary>
public sealed partial class SlotView : Component
{
    const float SnapSeconds = .7f, BelowBubble = .45f;

    SlotLongPress slotLongPress = null!;

    /// <summary>The camera turns to the place's own side, counted from where it looks itself.</summary>
    public bool HasBestAngle { get; init; } = true;
    public float BestAngleValue { get; init; } = 225;

    /// <summary>Shown until the player chooses something.</summary>
    public DecorationConfig? DefaultDecoration { get; init; }

    /// <summary>Where the pin's tip is.</summary>
    public Vector3 iconOffset { get; init; } = Vector3.UnitY;

    /// <summary>How high the camera looks.</summary>
    public float FloorHeight { get; set; }

    public CloneTransform[] CloneTransforms { get; init; } = [];

    public SlotButton SlotButton { get; private set; } = null!;

    /// <summary>False while the wall that carries the place is down.</summary>
    public bool IsVisible { get; private set; } = true;

    /// <summary>The pin comes or goes.</summary>
    public event Action<bool>? OnVisibilityChanged;
    public event Action? OnClick, OnDispose;

    protected override void OnStarted()
    {
        SlotButton = ZKApp.InstanceManager.InstantiateAs<SlotButton>(Template.At("Slots/SlotIconPrefab")!, Object)!;
        SlotButton.Object.LocalPosition = iconOffset;
        slotLongPress = ZKApp.InstanceManager.InstantiateAs<SlotLongPress>(Template.At("Slots/SlotLongPressPrefab")!, Object)!;
        SlotButton.OnClick += Click;
        slotLongPress.OnTapDecoration += Click;
        HideSlotIcon();
        slotLongPress.Disable();
        if (DefaultDecoration is not null) InstantiateDecoration(DefaultDecoration, view => { (defaultObject = view).Show(); });
    }

    protected override void OnDestroyed()
    {
        previewObject?.Dispose();
        currentObject?.Dispose();
        defaultObject?.Dispose();
        OnDispose?.Invoke();
    }

    void Click() => OnClick?.Invoke();

    public void SetSlotLockState(bool isLocked, int minLevelToUnlock) => SlotButton.SetSlotLockState(isLocked, minLevelToUnlock);
    public void ShowWhatBelongsHere(DecorationConfig decoration) => SlotButton.ShowWhatBelongsHere(decoration);
    public void ShowNewTag() => SlotButton.ShowNewTag();
    public void HideNewTag() => SlotButton.HideNewTag();
    public void ShowLockedWarning(int match3Level) => SlotButton.ShowLockedWarning(match3Level);
    public void FogSlotIcon(bool active) => SlotButton.SetTransparentSlot(active);

    /// <summary>Over furniture only where there is something new to choose. Floors and walls keep their pin.</summary>
    public void ShowSlotIcon(bool haveNewDecoration)
    {
        if (!haveNewDecoration && currentObject?.Decoration.Category.CategoryType == CategoryType.NormalCategory) return;
        ShowPin(true);
    }

    public void HideSlotIcon() => ShowPin(false);

    void ShowPin(bool shown)
    {
        SlotButton.Object.Active = shown;
        OnVisibilityChanged?.Invoke(shown);
    }

    // Behind a wall that is down nothing can be tapped, but it will come up again.
    public void EnableTapGesture() => slotLongPress.EnableTap();
    public void EnableLongPress() => slotLongPress.Enable();
    public void DisableLongPress() => slotLongPress.Disable();

    /// <summary>Where somebody speaks in the upper part of the window, the camera looks higher and the place is seen below.</summary>
    public Tween SnapToBestView() => PivotCamera.SnapToPositionAndRotation(
        Object.Position with { Y = FloorHeight + (ZKMachina.Instance.GetCurrentState() is ZKMachinaStates.DIALOG_ONBOARD or ZKMachinaStates.DIALOG_ONBOARD_HOUSE ? BelowBubble : 0) },
        HasBestAngle ? Object.Angles.Y + BestAngleValue : PivotCamera.GetCameraCurrentRotation(), SnapSeconds);

    public void PlayConfirmDecorationAudioTrigger(DecorationConfig decoration, bool equippedSameDecoration) => ZKApp.Audio.PlaySound(
        equippedSameDecoration ? "sfx_customization_catalogue_equip"
        : decoration.IsVIP ? "sfx_customization_catalogue_buy_with_hc" : "sfx_customization_catalogue_buy_with_sc");

    public void SetSlotVisibility(bool hide)
    {
        IsVisible = !hide;
        UpdateSlotVisibility();
    }

    public void UpdateSlotVisibility()
    {
        foreach (var renderer in Object.AllInChildren<Renderer>(inactive: true)) renderer.Enabled = IsVisible;
        SlotButton.Enabled = slotLongPress.Enabled = IsVisible;
    }
}
