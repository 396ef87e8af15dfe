using Lunvik.Analytics;
using Lunvik.Catalogue;
using Lunvik.General.Collection;
using static ZKQuorl.Flow.ZKMachinaStates;

namespace Lunvik.House;

/// <summary>From the tap on the place to the last thing that was tried there.</summary>
public sealed partial class SlotController
{
    DecorationConfig? previewDecoration;
    bool wasCatalogDragUsed;
    int decorationCatalogSelectedCount;

    bool CanBeTapped => flow.GetCurrentState() switch
    {
        HOUSE or DIALOG_ONBOARD or DIALOG_ONBOARD_HOUSE => true,
        DIALOG => gameStatus.OnboardingSystem.GetCurrentIntroStep() == OnboardingIntroSteps.INTRO_PRESENT_DECORATION,
        _ => false,
    };

    void HandleClick()
    {
        // With a change of screens already on its way, the catalogue would never open.
        if (SelectedSlot is not null || !CanBeTapped || !flow.IsIdle) return;
        PivotCamera.SetDefaultZoom();
        SlotView.SnapToBestView();
        SelectSlot();
        previewDecoration = null;
        ZKApp.Audio.PlaySound("sfx_customization_catalogue_open");
        if (new CollectionCatalogRemoteConfig().CatalogToggle)
            flow.DispatchTrigger(ZKMachinaTriggers.OpenCollectionCatalog, CollectionCatalogScreenParams.Create(DecorationCatalogScreenEntryPoint.Slot, this));
        else OpenCarousel();
        (wasCatalogDragUsed, decorationCatalogSelectedCount) = (false, 0);
        analytics.DecorationStarted().LogDecorationStarted(HouseId, RoomConfig.Id, Id, WasSeenCount);
    }

    string? HouseId => GameServices.GetService<IGameAnalyticsParameterHub>()?.GetKeyValue(AnalyticsConstants.HOUSE_UID) as string;

    void OpenCarousel()
    {
        var offer = Carousel;
        eventManager.DispatchEvent(new CatalogOpenRequestEvent { SlotId = Id });
        flow.ScheduleTrigger(HOUSE, ZKMachinaTriggers.OpenCatalog, offer);
        flow.AddStateListener(CATALOG, StateCallback.OnExit, HandleCatalogueLeft);
        eventManager.AddEventListener<CatalogDragEvent>(HandleDrag);
    }

    /// <summary>What the carousel shows for this place.</summary>
    public DecorationCatalogParams Carousel => new()
    {
        Decorations = GetDecorationStatus(), eventManager = eventManager, GameStatusInstance = gameStatus, SlotId = Id, SelectedDecoration = EquippedDecoration,
        OnDecorationConfirmed = (decoration, isNew) => ApplyDecoration(decoration, isNew, null, null),
        OnDecorationSelected = (decoration, _) => PreviewDecorationByUI(decoration), OnDecorationCanceled = CancelDecoration,
    };

    void HandleCatalogueLeft(ZKMachinaScreenBase? catalogue)
    {
        StopWatchingTheCatalogue();
        CleanupSlot();
    }

    void HandleDrag(CatalogDragEvent? drag)
    {
        wasCatalogDragUsed = true;
        eventManager.RemoveEventListener<CatalogDragEvent>(HandleDrag);
    }

    void StopWatchingTheCatalogue()
    {
        flow.RemoveStateListener(CATALOG, StateCallback.OnExit, HandleCatalogueLeft);
        eventManager.RemoveEventListener<CatalogDragEvent>(HandleDrag);
    }

    public void SelectSlot()
    {
        if (!IsSelected())
        {
            SelectedSlot?.DeselectSlot();
            SelectedSlot = this;
            OnSelectSlot?.Invoke();
        }
        MarkAsSeen();
    }

    public void DeselectSlot()
    {
        if (!IsSelected()) return;
        SelectedSlot = null;
        OnDeselectSlot?.Invoke();
    }

    public void MarkAsSeen()
    {
        Houses.SetSlotWasSeen(Id, RoomConfig.Id);
        WasSeenCount = Houses.GetSlotWasSeenCount(Id);
    }

    /// <summary>The player looks at it in the catalogue.</summary>
    public void PreviewDecorationByUI(DecorationConfig decoration)
    {
        if (previewDecoration is null ? HasEquippedDecoration() : previewDecoration.Id != decoration.Id) decorationCatalogSelectedCount++;
        PreviewDecoration(decoration);
    }

    public void PreviewDecoration(DecorationConfig decoration)
    {
        previewDecoration = decoration;
        SlotView.PreviewDecoration(decoration);
    }

    public void StopPreview()
    {
        previewDecoration = null;
        SlotView.StopPreview();
    }

    /// <summary>The player leaves without a choice.</summary>
    public void CancelDecoration() => analytics.DecorationFinished().LogDecorationFinished(HouseId, RoomConfig.Id, Id, WasSeenCount,
        Houses.GetRoomLocalUnlockOrder(RoomConfig.Id), 0, "", null, Houses.GetDecorationSlotCount(Id), false, wasCatalogDragUsed, false, decorationCatalogSelectedCount, null, null);

    /// <summary>The catalogue closes: the place is as it was, or as it has become.</summary>
    public void CleanupSlot()
    {
        DeselectSlot();
        UpdateDecorationModels();
        StopPreview();
        UpdateSlotStatus();
        if (isInEditMode) ShowSlotIcon();
    }
}
