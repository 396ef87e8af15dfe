using static ZKQuorl.Flow.ZKMachinaStates;

namespace Lunvik.House;

/// <summary>A finished house is celebrated with a film, and then the map shows the next one.</summary>
public sealed partial class HouseSceneController
{
    void SetCinematicMode(SetCinematicEvent? film)
    {
        houseController?.ExitEditMode();
        houseController?.SetCinematicMode(film is { IsEnabled: true });
    }

    void ShowEquippedDecoration(ShowEquippedDecorationsEvent? wish)
    {
        if (wish is { shouldHideDecorations: true }) houseController?.HideDecoration();
        else houseController?.ShowDecoration();
    }

    public void InitCinematic()
    {
        var house = houseController!.HouseConfig;
        Flow.ScheduleTrigger(HOUSE, ZKMachinaTriggers.Cinematic, new TimelineScreenParams
        {
            BundleName = house.MasteredHouseCinematicBundle, SceneName = house.MasteredHouseCinematicAsset, ZkMachinaState = CINEMATIC, AfterTimelineCallback = OnCinematicExit,
        });
        eventManager.AddEventListener<OnCinematicExitEvent>(OnCinematicExit);
    }

    /// <summary>The game was closed between the last decoration and the film's end.</summary>
    void CelebrateAfterAll()
    {
        eventManager.DispatchEvent(new FinishHouseEvent { HouseId = houseId });
        InitCinematic();
    }

    void OnCinematicExit(OnCinematicExitEvent? skipped) => OnCinematicExit();

    void OnCinematicExit()
    {
        eventManager.RemoveEventListener<OnCinematicExitEvent>(OnCinematicExit);
        Flow.DispatchTrigger(ZKMachinaTriggers.House);
        houseController?.ShowDecoration();
        houseController?.EnterEditMode();
        houseController?.ExitCinematicMode();
    }

    void OnPostMasteredHouseCinematic()
    {
        // The film counts as seen only now: whoever closed the game in its middle finds it again. Testers also see it in a house that isn't finished.
        if (Houses.IsHouseMastered(houseId)) Houses.SetMasteredCinematicAsSeen(houseId);
        eventManager.DispatchEvent(new PostMasteredHouseEvent { HouseId = houseId });
        bool asksForRating = Rating?.ShowRatingPopup(HOUSE) == true;
        if (asksForRating) On(RATING, StateCallback.OnExit, () => Onboarding.PrepareToShowMapButtonSpotlight(() => ShowMapButton(true), false));
        else Onboarding.PrepareToShowMapButtonSpotlight(() => ShowMapButton(false), true);
        if (gameStatus.ProgressionSystem.GameProgression.HasNextHouse(houseId)) MapButton?.SetActiveOnboardingArrow(true);
        else OnContentOver(isMatch3: false);
    }

    void ShowMapButton(bool apply) => Onboarding.ShowMapButtonSpotlight(() => OnOnboardingMapButton(apply));
}
