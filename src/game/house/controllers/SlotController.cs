using Lunvik.Analytics;

namespace Lunvik.House;

/// <summary>The rules of one place: when its pin shows, what may stand there, and what follows when the player chooses something.</summary>
public sealed partial class SlotController : IEditMode, IDisposable
{
    static readonly PerWorld<SlotController?> selectedSlot = new(static () => null);

    readonly GameStatus gameStatus;
    readonly IEventManager eventManager;
    readonly IZKMachina flow;
    readonly IGameAnalytics analytics = GameServices.GetService<IGameAnalytics>()!;
    readonly List<SlotController> childrenSlots = [];
    List<DecorationModel> decorationModels = [];
    bool isInEditMode, hasNewDecorations;

    /// <summary>The one place of the house that is being decorated.</summary>
    public static SlotController? SelectedSlot { get => selectedSlot.Value; private set => selectedSlot.Value = value; }

    public SlotModel SlotModel { get; }
    public SlotView SlotView { get; }
    public RoomConfig RoomConfig { get; }

    /// <summary>This place opens when something stands in all of these.</summary>
    public List<SlotController> ParentSlot { get; } = [];

    public bool HasAlreadyBeenVisible { get; private set; }
    public int WasSeenCount { get; private set; }

    public event Action<SlotController, DecorationConfig>? OnFirstDecorationPlaced;
    public event Action<SlotController, bool>? OnDecorateSlot;
    public event Action? OnSelectSlot, OnDeselectSlot;

    public SlotController(SlotModel slotModel, SlotView slotView, RoomConfig roomConfig, GameStatus gameStatus, IEventManager eventManager, IZKMachina flow)
    {
        (SlotModel, SlotView, RoomConfig, this.gameStatus, this.eventManager, this.flow) = (slotModel, slotView, roomConfig, gameStatus, eventManager, flow);
        HasAlreadyBeenVisible = Houses.GetSlotAlreadyBeenVisible(Id);
        WasSeenCount = Houses.GetSlotWasSeenCount(Id);
        slotView.OnClick += HandleClick;
        slotView.OnDispose += HandleViewDisposed;
        if (Houses.GetDecorationInSlot(Id) is { } stored && gameStatus.ProgressionSystem.DecorationCatalog.GetDecoration(stored)?.Config is { } decoration)
        {
            slotView.ForcePlaceDecoration(decoration);
            slotModel.EquippedDecoration = decoration;
        }
        gameStatus.ProgressionSystem.decorationSystem.OnNewDecorationsUnlocked += UpdateDecorationModels;
        UpdateDecorationModels();
    }

    IHouseSystem Houses => gameStatus.ProgressionSystem.houseSystem;
    string Id => SlotModel.slotConfig.Id;

    public DecorationConfig? EquippedDecoration => SlotModel.EquippedDecoration;
    public SlotConfig GetConfig() => SlotModel.slotConfig;
    public List<string> GetChildrenConfigs() => SlotModel.slotConfig.ChildrenSlots;
    public bool HasEquippedDecoration() => EquippedDecoration is not null;
    public bool IsVip() => SlotModel.slotConfig.IsVip();
    public bool IsVisible() => SlotView.IsVisible;
    public bool IsSelected() => SelectedSlot == this;
    public bool HasParentSlotEquipped() => ParentSlot.TrueForAll(static p => p.HasEquippedDecoration());

    bool HoldsFurniture => EquippedDecoration?.Category.CategoryType == CategoryType.NormalCategory;

    public void AddChildSlot(SlotController child)
    {
        childrenSlots.Add(child);
        child.ParentSlot.Add(this);
    }

    public void Dispose()
    {
        SlotView.OnClick -= HandleClick;
        SlotView.OnDispose -= HandleViewDisposed;
        gameStatus.ProgressionSystem.decorationSystem.OnNewDecorationsUnlocked -= UpdateDecorationModels;
        StopWatchingTheCatalogue();
        if (IsSelected()) SelectedSlot = null;
    }

    void HandleViewDisposed()
    {
        SlotView.OnClick -= HandleClick;
        SelectedSlot = null;
    }

    /// <summary>What may stand here, and what of it is new.</summary>
    public void UpdateDecorationModels()
    {
        decorationModels = gameStatus.ProgressionSystem.DecorationCatalog.GetDecorations(SlotModel.slotConfig.Filter);
        ZKDebug.Assert(decorationModels.Count > 0, $"Missing decorations in slot {Id}");
        if (decorationModels is []) return;
        hasNewDecorations = decorationModels.Exists(static m => m.IsNew);
        SlotView.ShowWhatBelongsHere(decorationModels[0].Config);
        SlotView.SetSlotLockState(false, decorationModels.Min(static m => m.Config.GetLevelToUnlock()));
        if (WasSeenCount <= 0) SlotView.ShowNewTag();
        else SlotView.HideNewTag();
    }

    public List<DecorationStatus> GetDecorationStatus() => decorationModels.ConvertAll(m =>
        new DecorationStatus(m, IsAvailable: Houses.HasDecorationInInventory(Id, m.Config.DecorationId), IsLocked: false, IsEquipped: m.Config == EquippedDecoration));

    public void MarkDecorationsAsSeen(List<DecorationModel> models)
    {
        foreach (var model in decorationModels.Where(models.Contains)) model.IsNew = false;
    }

    public void SetEquippedDecorationVisibility(bool visible)
    {
        if (SlotView.GetEquippedDecoration() is not { } decoration) return;
        if (visible) decoration.Show();
        else decoration.Hide();
    }
}
