namespace Lunvik.House;

/// <summary>The rules of the open house: which rooms are unlocked, and when all of it is finished.</summary>
public sealed partial class HouseController : IEditMode, IDisposable
{
    readonly HouseModel houseModel;
    readonly GameStatus gameStatus;
    readonly IEventManager eventManager;
    readonly IZKMachina flow;

    public List<RoomController> roomControllers { get; } = [];
    public HouseView HouseView { get; }
    public bool IsMastered { get; set; }

    public HouseController(HouseModel houseModel, HouseView houseView, GameStatus gameStatus, IEventManager eventManager, IZKMachina flow)
    {
        (this.houseModel, HouseView, this.gameStatus, this.eventManager, this.flow) = (houseModel, houseView, gameStatus, eventManager, flow);
        var views = houseView.Object.AllInChildren<RoomView>(inactive: true);
        foreach (var room in HouseConfig.Rooms)
        {
            var controller = new RoomController(new(room, HouseConfig), views.First(v => v.Object.Name.EqualsIgnoreCase(room.PrefabName)), gameStatus, eventManager, flow);
            controller.OnMastered += HandleRoomMastered;
            roomControllers.Add(controller);
        }
        UpdateRoomUnlocks();
        foreach (var view in views) view.OnTapInaccessibleRoom += ShowInaccessibleWarning;
        IsMastered = roomControllers.TrueForAll(static r => r.IsMastered);
        Scenes.Find<SlotTracker>(inactive: true)?.Reset();
        OfferParameters();
        DispatchEnterHouse();
    }

    IHouseSystem Houses => gameStatus.ProgressionSystem.houseSystem;

    public HouseConfig HouseConfig => houseModel.houseConfig;
    public RoomConfig? CurrentRoomConfig => GetCurrentRoom()?.RoomConfig;

    /// <summary>The one that the player works on; the last one in a finished house.</summary>
    public RoomController? GetCurrentRoom() => roomControllers.Find(static r => !r.IsMastered && !r.IsLocked) ?? roomControllers.LastOrDefault();

    void DispatchEnterHouse()
    {
        var room = GetCurrentRoom();
        eventManager.DispatchEvent(new EnterHouseEvent
        {
            HouseId = HouseConfig.Id, CurrentRoomId = room?.RoomId, CurrentRoomEquippedSlots = room?.GetEquippedSlotsCount(false) ?? 0,
            CurrentRoomTotalSlots = room?.GetTotalSlotsCount(false) ?? 0, IsLastRoomInHouse = room?.IsLastRoomInHouse() ?? false,
        });
    }

    public void EnterEditMode() => roomControllers.ForEach(static r => r.EnterEditMode());
    public void ExitEditMode() => roomControllers.ForEach(static r => r.ExitEditMode());
    public void ChangeSlotVisibility(bool visible) => roomControllers.ForEach(r => r.ChangeSlotVisibility(visible));

    public void ShowDecoration() => roomControllers.ForEach(static r => r.SetEquippedDecorationVisibility(true));
    public void HideDecoration() => roomControllers.ForEach(static r => r.SetEquippedDecorationVisibility(false));

    void ShowInaccessibleWarning(RoomView room)
    {
        if (flow.GetCurrentState() != ZKMachinaStates.DIALOG) room.ShowInaccessibleRoomWarning();
    }

    public void DestroyView() => ZKApp.InstanceManager.Destroy(HouseView.Object);

    public void Dispose()
    {
        foreach (var room in roomControllers)
        {
            room.OnMastered -= HandleRoomMastered;
            room.Dispose();
        }
        foreach (var view in HouseView.Object.AllInChildren<RoomView>(inactive: true)) view.OnTapInaccessibleRoom -= ShowInaccessibleWarning;
        WithdrawParameters();
    }
}
