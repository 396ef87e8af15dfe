using Lunvik.Catalogue;
using Lunvik.House;

namespace Lunvik.General.Collection;

/// <summary>Decorations on the shelf: all that one place takes, or all of a set for the places of a room. A tap tries one.</summary>
public sealed partial class UICollectionDecorationCatalog : Component
{
    readonly ICollectionCatalogModel model = GameServices.GetService<ICollectionCatalogModel>()!;
    readonly IEventManager eventManager = GameServices.GetService<IEventManager>()!;
    DecorationListing DecorationListing = null!;
    DecorationSetConfig? openedSet;

    public required ScrollView Cards { get; init; }
    public required LocalisedText Title { get; init; }
    public required Button CloseButton { get; init; }
    public required Button BuyButton { get; init; }
    public required Button CancelButton { get; init; }

    public UIDecoration? FocusedDecoration { get; private set; }
    public bool IsOpen { get; private set; }

    protected override void OnCreated()
    {
        DecorationListing = new(Cards.Content.Object, model);
        Object.GetInParents<ZKMachinaScreenBase>()!.OnHide += GiveBack;
        CloseButton.Clicked += () => Tell.CloseButtonClick?.Invoke(this);
        BuyButton.Clicked += Buy;
        CancelButton.Clicked += Cancel;
    }

    /// <summary>Shows everything that the place takes.</summary>
    public void Open(SlotController slotController, Action? onComplete = null)
    {
        var slot = slotController.SlotModel.slotConfig;
        var decorations = model.GetDecorationBySlot(slot) ?? [];
        if (decorations is [var first, ..]) Title.Term = "choose_" + first.Category.Name.ToLowerInvariant();
        Show(decorations.Select(d => new DecorationSlotPair(slotController, d)), null, onComplete);
        var equipped = model.GetDecorationEquippedInSlot(slot);
        if (DecorationListing.Listing.Find(c => c.DecorationSlotPair.DecorationConfig == equipped) is { } cell) Focus(cell);
    }

    /// <summary>Shows everything of the set, once for each place of the room that takes it.</summary>
    public void Open(DecorationSetConfig set, RoomConfig? room, Action? onComplete = null)
    {
        Title.Term = set.DisplayNameLocaleKey;
        Show(model.GetPairs(set, room), set, onComplete);
    }

    void Show(IEnumerable<DecorationSlotPair> pairs, DecorationSetConfig? set, Action? onComplete)
    {
        openedSet = set;
        Object.Active = IsOpen = true;
        DecorationListing.GenerateList(pairs);
        foreach (var cell in DecorationListing.Listing.OrderBy(static c => Rank(c.State)).ToArray())
        {
            cell.Object.ToFront();
            cell.OnClick += HandleClick;
        }
        Cards.HorizontalPosition = 0;
        if (DecorationListing.Listing.Find(static c => c.State == DecorationState.Available) is { } first) HandOnboardingControl.ShowOn(first.Object);
        Get<LowerPanel>()!.SlideIn(onComplete);
        Tell.Open?.Invoke(this);
    }

    /// <summary>What can be bought comes first, and what is still locked last.</summary>
    static int Rank(DecorationState state) => state switch
    {
        DecorationState.Available => 0,
        DecorationState.Bought => 1,
        DecorationState.Equipped => 2,
        _ => 3,
    };

    void Focus(UIDecoration? cell)
    {
        var previous = FocusedDecoration;
        FocusedDecoration = cell;
        foreach (var other in DecorationListing.Listing) other.IsSelected = other == cell;
        Tell.DecorationFocusChange?.Invoke(previous, cell);
    }

    void HandleClick(UIDecoration cell)
    {
        if (cell.State == DecorationState.Locked || !ZKMachina.Instance.IsIdle) return;
        var slot = cell.DecorationSlotPair.SlotController;
        if (cell != FocusedDecoration)
        {
            // What was tried in the same place stays until the next thing comes, or it would stand empty for a moment.
            if (FocusedDecoration?.DecorationSlotPair.SlotController is { } before && before != slot) before.CleanupSlot();
            slot.SelectSlot();
            slot.PreviewDecorationByUI(cell.DecorationSlotPair.DecorationConfig);
            slot.SlotView.SnapToBestView();
            eventManager.DispatchEvent(new CatalogDragEvent());
            Focus(cell);
        }
        UpdateButtons();
        LogStarted(slot);
    }

    void Buy()
    {
        // This may be a second tap, while the first one already leads on.
        if (FocusedDecoration is not { } cell || !ZKMachina.Instance.IsIdle) return;
        var (slot, decoration) = cell.DecorationSlotPair;
        switch (model.GetDecorationState(decoration, cell.DecorationSlotPair.SlotConfig))
        {
            case DecorationState.Locked:
                Tell.DecorationLockedClick?.Invoke(cell);
                break;
            case DecorationState.Available:
                var attempt = model.TryBuyDecoration(decoration, cell.DecorationSlotPair.SlotConfig);
                if (attempt.Succeeded) Place(isNew: true, Tell.DecorationBuyClick);
                else if (attempt.MissingCredits.Count > 0) ZKMachina.Instance.DispatchTrigger(ZKMachinaTriggers.NotEnoughCurrency, Match3NotEnoughCoinViewScreenParams.Create(attempt));
                break;
            case DecorationState.Bought:
                Place(isNew: false, Tell.DecorationEquipClick);
                break;
        }

        void Place(bool isNew, Action<UIDecoration>? tell)
        {
            slot.ApplyDecoration(decoration, isNew, openedSet, slot.RoomConfig);
            slot.CleanupSlot();
            tell?.Invoke(cell);
        }
    }

    void Cancel()
    {
        if (FocusedDecoration is not { } cell) return;
        var slot = cell.DecorationSlotPair.SlotController;
        slot.CancelDecoration();
        slot.CleanupSlot();
        Focus(null);
        UpdateButtons();
    }

    public void Close(Action? onComplete = null)
    {
        IsOpen = false;
        CleanupSlots();
        if (FocusedDecoration is not null) Focus(null);
        UpdateButtons();
        Get<LowerPanel>()!.SlideOut(() =>
        {
            DecorationListing.DestroyAll();
            onComplete?.Invoke();
        });
        Tell.Close?.Invoke(this);
    }

    /// <summary>Takes away what was only on trial.</summary>
    void CleanupSlots()
    {
        foreach (var slot in DecorationListing.Listing.Select(static c => c.DecorationSlotPair.SlotController).Distinct())
            if (slot.SlotView.Exists()) slot.CleanupSlot();
    }

    /// <summary>The cards go back to their pool before the screen ends and takes them along.</summary>
    void GiveBack()
    {
        CleanupSlots();
        DecorationListing.DestroyAll();
    }

    protected override void OnDestroyed()
    {
        CleanupSlots();
        eventManager.DispatchEvent<CatalogCancelEvent>();
    }
}
