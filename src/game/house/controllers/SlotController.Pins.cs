namespace Lunvik.House;

/// <summary>When the pin shows, and whether furniture can be tapped.</summary>
public sealed partial class SlotController
{
    public void EnterEditMode()
    {
        isInEditMode = true;
        if (HasParentSlotEquipped())
        {
            ShowSlotIcon();
            SlotView.DisableLongPress();
        }
        if (!HasEquippedDecoration()) return;
        SlotView.FogSlotIcon(true);
        if (!HoldsFurniture) return;
        if (!hasNewDecorations) HideSlotIcon();
        SlotView.EnableTapGesture();
    }

    public void ExitEditMode()
    {
        SlotView.StopPreview();
        HideSlotIcon();
        if (HoldsFurniture) SlotView.EnableLongPress();
        else SlotView.DisableLongPress();
        isInEditMode = false;
    }

    public void ShowSlotIcon()
    {
        if (HasParentSlotEquipped()) SlotView.ShowSlotIcon(hasNewDecorations);
    }

    public void HideSlotIcon() => SlotView.HideSlotIcon();

    /// <summary>The first time it's news for the whole game.</summary>
    public void ChangeSlotVisibility(bool visible)
    {
        if (!visible)
        {
            HideSlotIcon();
            return;
        }
        if (!HasAlreadyBeenVisible)
        {
            eventManager.DispatchEvent(new UnlockSlotEvent { SlotId = Id });
            HasAlreadyBeenVisible = true;
            Houses.SetSlotHasAlreadyBeenVisible(Id, RoomConfig.Id);
            analytics.SlotUnlocked().LogSlotUnlocked(Id, RoomConfig.Id, Houses.GetRoomLocalUnlockOrder(RoomConfig.Id));
        }
        ShowSlotIcon();
    }

    public void UpdateSlotStatus()
    {
        if (HasParentSlotEquipped())
        {
            if (isInEditMode) ShowSlotIcon();
            else if (HasEquippedDecoration()) SlotView.EnableLongPress();
        }
        childrenSlots.ForEach(static c => c.UpdateSlotStatus());
    }
}
