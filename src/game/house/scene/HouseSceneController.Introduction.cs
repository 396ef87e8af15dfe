using Lunvik.General.Collection;

namespace Lunvik.House;

/// <summary>A new player is shown one thing after the other.</summary>
public sealed partial class HouseSceneController
{
    static HousePregameButton? PlayButton => Scenes.Find<HousePregameButton>(inactive: true);
    static MapAccessButton? MapButton => Scenes.Find<MapAccessButton>(inactive: true);

    void RunNextOnBoardingStepIfAvailable()
    {
        SkipWhatIsBehind();
        if (Onboarding.ShowHouseFirstAccess(OnOnboardingHouseFirstAccessDone) || Onboarding.ShowPregameButtonSpotlight(OnOnboardingHouseFirstAccessDone)) return;
        if (!Onboarding.ShowHouseFirstDecorationEnabled()) Onboarding.ShowMapButtonSpotlight(() => OnOnboardingMapButton(true));
        // The way to the sets is lit when the friends speak of it.
        else if (!new CollectionCatalogRemoteConfig().CatalogToggle && houseController is { HouseView: var view } house
            && house.GetCurrentRoom()?.slotControllers.Find(static s => !s.HasEquippedDecoration() && s.HasParentSlotEquipped()) is { SlotView: var place })
            PivotCamera.SnapToPositionAndRotation(place.Object.Position, view.InitialRotation);
    }

    void Spotlight(bool apply) => eventManager.DispatchEvent(new HUDSpotlightEvent { identifier = Onboarding.GetCurrentHudSpotlightStep(), apply = apply });

    /// <summary>A save may know more than the introduction: it must not wait for a level that was won, or that will never come.</summary>
    void SkipWhatIsBehind()
    {
        var levels = gameStatus.ProgressionSystem.match3System;
        if (levels.GetMatch3Level() > 0) Onboarding.SetWonFirstLevel();
        if (!levels.IsCurrentMatch3LevelAvailable() && Onboarding.GetCurrentIntroStep() != OnboardingIntroSteps.INTRO_DONE) Onboarding.SkipIntroTutorial();
    }

    void OnOnboardingHouseFirstAccessDone()
    {
        SkipWhatIsBehind();
        if (Onboarding.GetCurrentIntroStep() != OnboardingIntroSteps.INTRO_PRESENT_PREGAME_BUTTON)
        {
            RunNextOnBoardingStepIfAvailable();
            return;
        }
        // While the friends still leave, it comes with the house's buttons.
        Spotlight(Flow.GetCurrentState() != ZKMachinaStates.DIALOG);
        PlayButton?.SetActiveOnboardingArrow(true);
        ZKApp.Audio.TransitionToSnapshot("Spotlight_Mode", editModeMixerSnapshotTransitionTime);
    }

    void OnOnboardingMapButton(bool apply)
    {
        Spotlight(apply);
        MapButton?.SetActiveOnboardingArrow(true);
        ZKApp.Audio.TransitionToSnapshot("Spotlight_Mode", editModeMixerSnapshotTransitionTime);
    }
}
