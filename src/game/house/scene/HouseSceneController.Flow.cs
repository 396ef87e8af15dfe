using Lunvik.Economy;
using static ZKQuorl.Flow.StateCallback;
using static ZKQuorl.Flow.ZKMachinaStates;

namespace Lunvik.House;

/// <summary>What the house does when screens come and go over it.</summary>
public sealed partial class HouseSceneController
{
    const string Tag = "HouseScene";

    readonly HashSet<ZKMachinaStates> heard = [];

    static IRatingController? Rating => GameServices.GetService<IRatingController>();

    void SubscribeListeners()
    {
        On(FEEDBACK, OnEnter, ExitEditMode);
        On(FEEDBACK, OnExit, OnFinishFeedback);
        On(ROOM_PRESENTATION, OnEnter, ExitEditMode);
        On(ROOM_PRESENTATION, OnExit, OnExitRoomPresentation);
        On(ROOM_CONCLUSION, OnWillEnter, ExitEditMode);
        On(ROOM_CONCLUSION, OnWillExit, () => houseController?.ShowPadlocks());
        On(ROOM_CONCLUSION, OnExit, OnExitRoomConclusionCelebration);
        On(ROOM_UNLOCK_FEEDBACK, OnWillEnter, ExitEditMode);
        On(HOUSE, OnReturnToFront, OnReturnToHouse);
        On(CATALOG, OnExit, RunNextOnBoardingStepIfAvailable);
        On(COLLECTION_CATALOG, OnWillEnter, PivotCamera.SetDefaultZoom);
        On(COLLECTION_CATALOG, OnExit, RunNextOnBoardingStepIfAvailable);
        On(NOT_ENOUGH_CURRENCY, OnEnter, OnOpenNotEnoughCoins);
        On(PRE_GAME, OnWillEnter, OnWillEnterPreGame);
        On(ROOM_RENOVATION, OnEnter, ExitEditMode);
        On(CINEMATIC, OnExit, OnPostMasteredHouseCinematic);
        On(QUIT, OnExit, RunNextOnBoardingStepIfAvailable);
    }

    void On(ZKMachinaStates state, StateCallback when, Action then) => On(state, when, _ => then());

    void On(ZKMachinaStates state, StateCallback when, StateChangeEvent then)
    {
        heard.Add(state);
        Flow.AddStateListener(state, when, then, Tag);
    }

    void StopListeningToFlow()
    {
        foreach (var state in heard) Flow.RemoveAllListeners(state, Tag);
        heard.Clear();
    }

    void OnFinishSlotInteractionEvent(FinishSlotInteractionEvent? finish)
    {
        // A finished room is photographed from where its last piece was seen. Turning back, its walls would be on their way up and down.
        if (Flow.NextAfter(HOUSE) != ROOM_CONCLUSION) PivotCamera.RestoreZoom();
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
        if (screen?.ScreenParams is RoomPresentationScreenParams room) eventManager.DispatchEvent(new PostUnlockRoomEvent { RoomId = room.RoomId });
        EnterEditMode();
    }

    void OnExitRoomConclusionCelebration(ZKMachinaScreenBase? screen)
    {
        if (screen?.ScreenParams is not RoomConclusionScreenParams room) return;
        eventManager.DispatchEvent(new PostMasteredRoomEvent { RoomId = room.RoomId });
        if (houseController?.GetNextRoomToUnlock(room.RoomId) is not null) houseController.AnimateRoomUnlocks();
        else
        {
            PivotCamera.RestoreZoom();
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
        if (PreviousEditModeState) EnterEditMode();
        ActivateViewModeBGMLoop(!PreviousEditModeState);
        Onboarding.ShowPregameButtonSpotlight(OnOnboardingHouseFirstAccessDone);
        UpdateMatch3Button(null);
    }

    void OnWillEnterPreGame()
    {
        ActivateViewModeBGMLoop(!PreviousEditModeState);
        ExitEditMode();
    }
}
