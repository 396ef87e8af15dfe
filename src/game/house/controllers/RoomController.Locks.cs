namespace Lunvik.House;

/// <summary>How the room is locked, opens, and shows itself for the first time.</summary>
public sealed partial class RoomController
{
    PadlockController? padlockController;

    public void InitRoomLockState()
    {
        IsLocked = RoomConfig.IsLocked();
        if (!IsLocked || !roomView.IsCustomizable)
        {
            roomView.InitUnlockedRoom();
            return;
        }
        padlockController = ZKApp.InstanceManager.InstantiateAs<PadlockController>(Template.At("Rooms/Padlock")!, roomView.Object)!;
        padlockController.OnTapPadlock += ShowPadlockMessage;
        roomView.InitLockedRoom(padlockController);
    }

    /// <summary>Looks whether the room has been unlocked. The player sees it open later.</summary>
    public void UpdateRoomLockState()
    {
        bool wasLocked = IsLocked;
        IsLocked = RoomConfig.IsLocked();
        if (wasLocked && !IsLocked && Houses.HasPresentedARoom()) PresentRoom();
    }

    /// <summary>The room is unlocked, and the player hasn't seen it open yet.</summary>
    public bool IsAboutToOpen => !RoomConfig.IsLocked() && roomView is { IsCustomizable: true, IsRoomViewLocked: true };

    /// <param name="onComplete">Called only by a room that opens now.</param>
    public void UpdateRoomVisualState(Action onComplete)
    {
        IsLocked = RoomConfig.IsLocked();
        if (!IsAboutToOpen) return;
        roomView.UnlockRoom(() =>
        {
            var zoom = PivotCamera.RestoreZoom();
            if (isInEditMode) EnterEditMode();
            zoom.Completed += () =>
            {
                onComplete();
                DispatchPresentation();
            };
        });
    }

    public void PresentRoom()
    {
        if (padlockController.Exists()) return;
        roomView.PutOnFocus();
        DispatchPresentation();
    }

    void HandlePresentFirstRoom(PresentFirstRoomEvent? wanted)
    {
        if (roomModel.HouseConfig.Rooms.First(static r => r.PreviousRoomId is "-") == RoomConfig) PresentRoom();
    }

    void DispatchPresentation()
    {
        eventManager.DispatchEvent(new UnlockRoomEvent
        {
            RoomId = RoomId, HasPresentation = RoomConfig.RoomPlanImage is not null, EquippedSlotsCount = GetEquippedSlotsCount(false),
            TotalRoomSlots = GetTotalSlotsCount(false), IsLastRoomInHouse = IsLastRoomInHouse(),
        });
        GameServices.GetService<IRoomPresentationDispatcher>()?.ShowPresentation(Presentation);
    }

    /// <summary>What the player is told about this room when it's new.</summary>
    public RoomPresentationScreenParams Presentation => new()
    {
        RoomId = RoomId, HouseSystem = Houses, TitleLocaleKey = RoomConfig.TitleLocaleKey, ClientNameLocaleKey = roomModel.HouseConfig.ClientName,
        CustomerPhoto = roomModel.HouseConfig.CustomerIcon, RoomSpotlighPhoto = RoomConfig.RoomSpotlight, RoomPlan = RoomConfig.RoomPlanImage, PantoneColors = roomModel.HouseConfig.PantoneColors,
    };

    /// <summary>The camera moves there and stays near.</summary>
    public Tween? PutOnFocus() => roomView.PutOnFocus();

    bool IsTalking => flow.GetCurrentState() == ZKMachinaStates.DIALOG;

    void ShowPadlockMessage()
    {
        if (!IsTalking) padlockController!.ShowLockMessage(IsAvailable());
    }

    void ShowLockedWarning(RoomView view)
    {
        if (!IsTalking) view.ShowLockedRoomWarning(IsAvailable());
    }
}
