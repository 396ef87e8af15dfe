using Lunvik.Core;
using Lunvik.Economy;
using ZKQuorl;
using ZKQuorl.Flow;
using static ZKQuorl.Flow.StateCallback;
using static ZKQuorl.Flow.ZKMachinaStates;

namespace Lunvik.House;

/// <summary>What the house does when screens come and go over it.</summary>
public sealed partial class HouseSceneController
{
    const string Tag = "HouseScene";

    static readonly ZKMachinaStates[] heard =
        [FEEDBACK, ROOM_PRESENTATION, ROOM_CONCLUSION, ROOM_UNLOCK_FEEDBACK, NOT_ENOUGH_CURRENCY, HOUSE, CATALOG, COLLECTION_CATALOG, PRE_GAME, ROOM_RENOVATION, CINEMATIC, QUIT, RATING];

    static IRatingController? Rating => GameServices.GetService<IRatingController>();

    void SubscribeListeners()
    {
        On(FEEDBACK, OnEnter, ExitEditMode);
        On(FEEDBACK, OnExit, OnFinishFeedback);
        On(ROOM_PRESENTATION, OnEnter, ExitEditMode);
        Flow.AddStateListener(ROOM_PRESENTATION, OnExit, OnExitRoomPresentation, Tag);
        On(ROOM_CONCLUSION, OnWillEnter, ExitEditMode);
        Flow.AddStateListener(ROOM_CONCLUSION, OnExit, OnExitRoomConclusionCelebration, Tag);
        On(ROOM_UNLOCK_FEEDBACK, OnWillEnter, ExitEditMode);
        On(HOUSE, OnReturnToFront, OnReturnToHouse);
        On(CATALOG, OnExit, RunNextOnBoardingStepIfAvailable);
        On(COLLECTION_CATALOG, OnWillEnter, PivotCamera.SetDefaultZoom);
        On(COLLECTION_CATALOG, OnExit, RunNextOnBoardingStepIfAvailable);
        Flow.AddStateListener(NOT_ENOUGH_CURRENCY, OnEnter, OnOpenNotEnoughCoins, Tag);
        On(PRE_GAME, OnWillEnter, OnWillEnterPreGame);
        On(ROOM_RENOVATION, OnEnter, ExitEditMode);
        On(CINEMATIC, OnExit, OnPostMasteredHouseCinematic);
        On(QUIT, OnExit, RunNextOnBoardingStepIfAvailable);
    }

    static void On(ZKMachinaStates state, StateCallback when, Action then) => Flow.AddStateListener(state, when, _ => then(), Tag);

    static void StopListeningToFlow()
    {
        foreach (var state in heard) Flow.RemoveAllListeners(state, Tag);
    }

    void OnFinishSlotInteractionEvent(FinishSlotInteractionEvent? finish)
    {
        PivotCamera.RestoreZoom();
        Flow.ScheduleTrigger(FEEDBACK, ZKMachinaTriggers.House);
        if (houseController is { IsMastered: true }) eventManager.DispatchEvent(new FinishHouseEvent { HouseId = houseId });
    }

    void OnFinishFeedback()
    {
        if (Houses.ShouldShowMasteredCinematic(houseId)) InitCinematic();
        else if (PreviousEditModeState) EnterEditMode();
    }

    void OnExitRoomPresentation(ZKMachinaScreenBase? screen)
    {
        PivotCamera.RestoreZoom();
        EnterEditMode();
        if (screen?.ScreenParams is RoomPresentationScreenParams room) eventManager.DispatchEvent(new PostUnlockRoomEvent { RoomId = room.RoomId });
    }

    void OnExitRoomConclusionCelebration(ZKMachinaScreenBase? screen)
    {
        if (screen?.ScreenParams is not RoomConclusionScreenParams room) return;
        eventManager.DispatchEvent(new PostMasteredRoomEvent { RoomId = room.RoomId });
        if (houseController?.GetNextRoomToUnlock(room.RoomId) is not null) houseController.AnimateRoomUnlocks();
        else
        {
            Rating?.ShowRatingPopup(HOUSE);
            OnContentOver(isMatch3: false);
        }
    }

    /// <summary>A room that is still to be presented has the stage to itself.</summary>
    void OnUnlockRoomEvent(UnlockRoomEvent? unlock)
    {
        if (GameServices.GetService<IRoomPresentationDispatcher>()?.IsRoomPresented(unlock?.RoomId ?? "") != false) return;
        ExitEditMode();
        PreviousEditModeState = false;
    }

    void OnReturnToHouse()
    {
        RestoreMode();
        Onboarding.ShowPregameButtonSpotlight(OnOnboardingHouseFirstAccessDone);
        UpdateMatch3Button(null);
    }

    void RestoreMode()
    {
        if (PreviousEditModeState) EnterEditMode();
        ActivateViewModeBGMLoop(!PreviousEditModeState);
    }

    void OnWillEnterPreGame()
    {
        RestoreMode();
        PreviousEditModeState = inEditMode;
        ExitEditMode();
    }
}
