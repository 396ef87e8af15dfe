using Lunvik.General.Collection;

namespace Lunvik.House;

/// <summary>The rules of one room: which places are open, when it's finished, and what the player hears of it.</summary>
public sealed partial class RoomController : IEditMode, IDisposable
{
    readonly RoomModel roomModel;
    readonly RoomView roomView;
    readonly GameStatus gameStatus;
    readonly IEventManager eventManager;
    readonly IZKMachina flow;
    bool isInEditMode;

    public List<SlotController> slotControllers { get; } = [];
    public bool IsLocked { get; private set; }
    public bool IsMastered { get; private set; }

    public event Action<RoomController>? OnMastered;

    public RoomController(RoomModel roomModel, RoomView roomView, GameStatus gameStatus, IEventManager eventManager, IZKMachina flow)
    {
        (this.roomModel, this.roomView, this.gameStatus, this.eventManager, this.flow) = (roomModel, roomView, gameStatus, eventManager, flow);
        IsLocked = roomView.IsCustomizable && RoomConfig.IsLocked();
        foreach (var slot in RoomConfig.Slots) Add(slot);
        foreach (var parent in slotControllers) Connect(parent);
        roomView.OnTapLockedRoom += ShowLockedWarning;
        flow.AddStateListener(ZKMachinaStates.CATALOG, StateCallback.OnWillEnter, HandleCatalogueOpens);
        flow.AddStateListener(ZKMachinaStates.CATALOG, StateCallback.OnExit, HandleCatalogueLeft);
        flow.AddStateListener(ZKMachinaStates.COLLECTION_CATALOG, StateCallback.OnWillEnter, HandleSetsOpen);
        UICollectionDecorationCatalog.OnOpen += HandleListOpens;
        UICollectionDecorationCatalog.OnClose += HandleListCloses;
        eventManager.AddEventListener<PresentFirstRoomEvent>(HandlePresentFirstRoom);
        IsMastered = IsComplete;
    }

    IHouseSystem Houses => gameStatus.ProgressionSystem.houseSystem;

    public RoomConfig RoomConfig => roomModel.RoomConfig;
    public string RoomId => RoomConfig.Id;
    public bool IsAvailable() => roomModel.IsRoomContentAvailable();
    public string GetPreviousRoomId() => RoomConfig.PreviousRoomId;
    public bool IsLastRoomInHouse() => roomModel.IsLastRoomInHouse;

    public int GetEquippedSlotsCount(bool includeVips) => slotControllers.Count(s => s.HasEquippedDecoration() && (includeVips || !s.IsVip()));
    public int GetTotalSlotsCount(bool includeVips) => RoomConfig.SlotsAmount(includeVips);
    public int GetUnlockedSlotsCount() => slotControllers.Count(static s => s.HasAlreadyBeenVisible);

    /// <summary>Nothing is missing but what costs gems.</summary>
    bool IsComplete => slotControllers.TrueForAll(static s => s.HasEquippedDecoration() || s.IsVip());

    void Add(SlotConfig slot)
    {
        if (slot.PrefabName is "")
        {
            this.LogWarning("[RoomController] SlotConfig prefab name is empty or null. Id={0}", slot.Id);
            return;
        }
        if (roomView.Object.AllInChildren<SlotView>(inactive: true).Find(v => v.Object.Name.EqualsIgnoreCase(slot.PrefabName)) is not { } view)
        {
            this.LogWarning("[RoomController] SlotView not found for PrefabName={0}", slot.PrefabName);
            return;
        }
        view.FloorHeight += roomView.FloorHeight;
        var controller = new SlotController(new(slot), view, RoomConfig, gameStatus, eventManager, flow);
        controller.OnDecorateSlot += HandleDecorated;
        controller.OnSelectSlot += MarkSelection;
        controller.OnDeselectSlot += MarkSelection;
        slotControllers.Add(controller);
    }

    void Connect(SlotController parent)
    {
        foreach (string child in parent.GetChildrenConfigs())
            if (slotControllers.Find(s => s.GetConfig().Id == child) is { } controller) parent.AddChildSlot(controller);
        if (roomView.ReformProps(parent.GetConfig().CategoryType) is not { } mess) return;
        parent.OnFirstDecorationPlaced += Renovate;
        if (parent.HasEquippedDecoration()) mess.Active = false;
    }

    public void Dispose()
    {
        flow.RemoveStateListener(ZKMachinaStates.CATALOG, StateCallback.OnWillEnter, HandleCatalogueOpens);
        flow.RemoveStateListener(ZKMachinaStates.CATALOG, StateCallback.OnExit, HandleCatalogueLeft);
        flow.RemoveStateListener(ZKMachinaStates.COLLECTION_CATALOG, StateCallback.OnWillEnter, HandleSetsOpen);
        UICollectionDecorationCatalog.OnOpen -= HandleListOpens;
        UICollectionDecorationCatalog.OnClose -= HandleListCloses;
        eventManager.RemoveEventListener<PresentFirstRoomEvent>(HandlePresentFirstRoom);
        roomView.OnTapLockedRoom -= ShowLockedWarning;
        if (padlockController is not null) padlockController.OnTapPadlock -= ShowPadlockMessage;
        slotControllers.ForEach(static s => s.Dispose());
    }
}
