using Lunvik.General.Collection;

namespace Lunvik.House;

/// <summary>Which places the player sees: the next few, so that there is a choice and no crowd.</summary>
public sealed partial class RoomController
{
    const int SLOT_VISIBILITY = 3;

    public void EnterEditMode()
    {
        isInEditMode = true;
        ShowPadlock(true);
        roomView.IsRoomSlotSelected = false;
        if (IsLocked || roomView.IsRoomViewLocked) return;
        int revealed = 0;
        bool isNews = false;
        foreach (var slot in slotControllers)
        {
            if (revealed == SLOT_VISIBILITY) break;
            slot.EnterEditMode();
            if (!slot.HasEquippedDecoration() && slot.HasParentSlotEquipped())
            {
                isNews |= !slot.HasAlreadyBeenVisible;
                slot.ChangeSlotVisibility(true);
                if (!slot.IsVip()) revealed++;
            }
            else if (slot.GetConfig().CategoryType == CategoryType.NormalCategory) slot.HideSlotIcon();
        }
        if (isNews) DispatchRoomSlotsStatusEvent();
    }

    public void ExitEditMode()
    {
        isInEditMode = false;
        slotControllers.ForEach(static s => s.ExitEditMode());
    }

    public void ChangeSlotVisibility(bool visible)
    {
        if (Houses.IsRoomUnlocked(RoomId)) slotControllers.ForEach(s => s.ChangeSlotVisibility(visible));
    }

    /// <summary>Films hide all decorations, to show the room as it was found.</summary>
    public void SetEquippedDecorationVisibility(bool visible)
    {
        slotControllers.ForEach(s => s.SetEquippedDecorationVisibility(visible));
        foreach (var covering in (ReadOnlySpan<CategoryType>)[CategoryType.FloorCategory, CategoryType.WallCategory])
        {
            if (!visible) roomView.Uncover(covering);
            roomView.ReformProps(covering)?.Active = !visible;
        }
    }

    /// <summary>Pins and padlocks would stand in the way of what is tried.</summary>
    void HandleCatalogueOpens(ZKMachinaScreenBase? catalogue)
    {
        ShowPadlock(false);
        HandleListOpens(null);
    }

    void HandleCatalogueLeft(ZKMachinaScreenBase? catalogue)
    {
        ShowPadlock(true);
        HandleListCloses(null);
    }

    /// <summary>The padlocks come back with the pins, when the player decorates on.</summary>
    void HandleSetsOpen(ZKMachinaScreenBase? sets) => ShowPadlock(false);

    void HandleListOpens(UICollectionDecorationCatalog? list)
    {
        if (IsLocked) return;
        slotControllers.ForEach(static s => s.HideSlotIcon());
        MarkSelection();
    }

    void HandleListCloses(UICollectionDecorationCatalog? list)
    {
        MarkSelection();
        if (!IsLocked && isInEditMode) EnterEditMode();
    }

    public void ShowPadlock(bool shown)
    {
        if (padlockController.Exists()) padlockController.Object.Active = shown;
    }

    void MarkSelection() => roomView.IsRoomSlotSelected = !IsLocked && slotControllers.Exists(static s => s.IsSelected());
}
