using Lunvik.General.Collection;

namespace Lunvik.House;

/// <summary>What the player has chosen lands in the room, and the game goes on from there.</summary>
public sealed partial class SlotController
{
    /// <param name="isNewDecoration">It was bought just now.</param>
    /// <param name="setConfig">From this set of the catalogue.</param>
    public void ApplyDecoration(DecorationConfig decoration, bool isNewDecoration, DecorationSetConfig? setConfig, RoomConfig? room)
    {
        bool isFirst = !HasEquippedDecoration();
        var slot = SlotModel.slotConfig;
        if (isFirst) gameStatus.ProgressionSystem.GameProgression.UpdateHouseProgressionState(slot.HouseId, SlotModel);
        if (slot.CategoryType == CategoryType.WallCategory) SlotView.SnapToBestView();
        SlotView.PlayConfirmDecorationAudioTrigger(decoration, decoration == EquippedDecoration);
        // This is asked first, as the decoration may be the room's last.
        bool isMastered = Houses.IsRoomMastered(RoomConfig.Id) || Houses.IsHouseMastered(slot.HouseId);
        // All of it is kept or nothing: a house that counts as finished, with a place still empty, could never be completed.
        GameDatabase.GetInstance().SaveTogether(() => PersistEquippedDecoration(decoration, isFirst, isNewDecoration, setConfig, room));
        if (isFirst && slot.CategoryType != CategoryType.NormalCategory && OnFirstDecorationPlaced is { } renovate)
        {
            SlotView.StopPreview();
            renovate(this, decoration);
            return;
        }
        ShowDecorationFeedback(isFirst, isMastered);
        EquipDecoration(decoration);
    }

    void PersistEquippedDecoration(DecorationConfig decoration, bool isFirst, bool isNew, DecorationSetConfig? set, RoomConfig? room)
    {
        SlotModel.EquippedDecoration = decoration;
        eventManager.DispatchEvent(new DecorateSlotEvent { SlotId = Id, DecorationId = decoration.Id, IsFirstTime = isFirst });
        OnDecorateSlot?.Invoke(this, isFirst);
        // The first room's board follows the talk about the first piece. If the game is closed before, it comes with the next visit.
        if (gameStatus.OnboardingSystem.GetCurrentIntroStep() == OnboardingIntroSteps.INTRO_PRESENT_PROGRESSION_BAR) Houses.StartPresentingRoom(RoomConfig.Id);
        var prices = decoration.GetPrice(applyRedecorationDiscount: !isFirst);
        int order = Houses.SetDecorationInSlot(Id, decoration.DecorationId, RoomConfig.Id);
        analytics.DecorationFinished().LogDecorationFinished(HouseId, RoomConfig.Id, Id, WasSeenCount, Houses.GetRoomLocalUnlockOrder(RoomConfig.Id), order,
            decoration.Id, prices, Houses.GetDecorationSlotCount(Id), !isNew, wasCatalogDragUsed, true, decorationCatalogSelectedCount, set, room);
    }

    /// <summary>What was on trial stays for good.</summary>
    public void EquipDecoration(DecorationConfig? decoration)
    {
        SlotView.PlaceDecoration((decoration ?? previewDecoration ?? EquippedDecoration)!);
        SlotView.EnableTapGesture();
        previewDecoration = null;
    }

    public void ShowDecorationFeedback(bool isFirstTime, bool isRoomOrHouseMastered)
    {
        if (!isFirstTime || isRoomOrHouseMastered)
        {
            flow.DispatchTrigger(ZKMachinaTriggers.House);
            FinishFeedback(progresses: false);
            return;
        }
        flow.DispatchTrigger(ZKMachinaTriggers.Feedback, new DecorationFeedbackScreenParams
        {
            FinishFeedbackAnimation = () => FinishFeedback(progresses: true), SlotPosition = SlotView.Object.Position,
        });
    }

    void FinishFeedback(bool progresses)
    {
        if (progresses) eventManager.DispatchEvent(new FinishSlotFeedbackAnimationEvent());
        else PivotCamera.RestoreZoom();
        // It fills in full light: this is the first reward of all. The friends point at it afterwards.
        if (gameStatus.OnboardingSystem.ShowProgressionBar(PivotCamera.DefaultZoomOut)) ZKApp.Audio.TransitionToSnapshot("Spotlight_Mode", 1);
    }
}
