/*
 * Moves the player from the map through the first house to the second, one step at a time. Most
 * methods first compare CurrentStep with the step they serve and do nothing, or answer false, when
 * it differs. Where the player must press something, a spotlight is reported as begun and a screen
 * listener is set; opening that screen reports it as finished.
 */
using static Lunvik.House.OnboardingIntroSteps;
using static ZKQuorl.Flow.ZKMachinaStates;

namespace Lunvik.House;

/// <summary>From the first house's door to its first won level, and on to the second house.</summary>
public sealed partial class OnboardingSystem
{
    public void OnComicFinish(string houseId)
    {
        // The current step isn't looked at here, so the id alone decides where the player lands.
        // An id other than 1 or 2 changes nothing.
        if (houseId == "1")
        {
            GoTo(INTRO_MAP_HOUSE_BUTTON_1);
            Begin("tutorial_map_step1", 2);
        }
        else if (houseId == "2")
        {
            GoTo(INTRO_MAP_HOUSE2_BUTTON_1);
            Begin("tutorial_house_transition_step2", 10);
        }
    }

    public bool OnEnterHouse1()
    {
        if (CurrentStep is not (INTRO_MAP_HOUSE_BUTTON_0 or INTRO_MAP_HOUSE_BUTTON_1)) return false;
        Finish("tutorial_map_step1", 2);
        GoTo(INTRO_PRESENT_MIRRA);
        return true;
    }

    public bool ShowHouseFirstAccess(Action? runAfterNarrativeAction)
    {
        if (CurrentStep != INTRO_PRESENT_MIRRA) return false;
        // True is returned while the dialogue may still be open. If Tell finds none to show,
        // AfterDialogue goes on at once, so the step can't get stuck here.
        AfterDialogue(() =>
        {
            GoTo(INTRO_PRESENT_PREGAME_BUTTON);
            runAfterNarrativeAction?.Invoke();
        }, () => Tell(nameof(INTRO_PRESENT_MIRRA)));
        return true;
    }

    public bool ShowPregameButtonSpotlight(Action? runAfterNarrativeAction)
    {
        if (CurrentStep != INTRO_PRESENT_PREGAME_BUTTON) return false;
        runAfterNarrativeAction?.Invoke();
        Begin("tutorial_m3_play_step0", 3);
        // The step stays the same until the level is won, so this can run again after a loss;
        // BeforeEntering clears the old listener first.
        BeforeEntering(PRE_GAME, PregameButtonSpotlightPressed);
        return true;
    }

    void PregameButtonSpotlightPressed()
    {
        Finish("tutorial_m3_play_step0", 3);
        StopWaitingFor(PRE_GAME);
        BeforeEntering(MATCH3, PlayerConfirmToEnterFirstLevel);
        Begin("tutorial_m3_play_step1", 4);
    }

    void PlayerConfirmToEnterFirstLevel()
    {
        // The listener may fire after the step has moved on, and then nothing must be reported.
        if (CurrentStep != INTRO_PRESENT_PREGAME_BUTTON) return;
        StopWaitingFor(MATCH3, PRE_GAME);
        Finish("tutorial_m3_play_step1", 4);
    }

    public void SetWonFirstLevel()
    {
        if (CurrentStep == INTRO_PRESENT_PREGAME_BUTTON) GoTo(INTRO_PRESENT_DECORATION);
    }

    public void SetMapButtonCurrentStep()
    {
        if (CurrentStep == INTRO_HOUSE1_DONE) GoTo(INTRO_MAP_BUTTON);
    }

    public void PrepareToShowMapButtonSpotlight(Action? runAfterNarrativeAction, bool shouldWaitDialog)
    {
        if (CurrentStep != INTRO_MAP_BUTTON) return;
        // No dialogue is asked for here, so the callback waits until one ends or is left.
        if (shouldWaitDialog) AfterDialogue(() => runAfterNarrativeAction?.Invoke());
        else runAfterNarrativeAction?.Invoke();
    }

    public bool ShowMapButtonSpotlight(Action? runAfterNarrativeAction)
    {
        if (CurrentStep != INTRO_MAP_BUTTON) return false;
        runAfterNarrativeAction?.Invoke();
        BeforeEntering(MAP, MapButtonSpotlightPressed);
        Begin("tutorial_house_transition_step0", 8);
        return true;
    }

    public void MapButtonSpotlightPressed()
    {
        GoTo(INTRO_MAP_COMIC2);
        StopWaitingFor(MAP);
        Finish("tutorial_house_transition_step0", 8);
    }

    public bool ShouldShowHouse2FirstAccess()
    {
        if (CurrentStep != INTRO_MAP_COMIC2) return false;
        // Asking also moves the step on, so a second call answers false.
        GoTo(INTRO_MAP_HOUSE2_BUTTON_1);
        return true;
    }

    public bool OnEnterHouse2()
    {
        if (CurrentStep is not (INTRO_MAP_HOUSE2_BUTTON_0 or INTRO_MAP_HOUSE2_BUTTON_1)) return false;
        Finish("tutorial_house_transition_step2", 10);
        GoTo(INTRO_DONE);
        return true;
    }
}
