/*
 * Holds the current step of the introduction and is the one place where it is changed, announced
 * and saved. Init must come first: it takes the services and loads the saved step. After that GoTo
 * sets CurrentStep, whose setter dispatches an OnboardingProgressEvent, and then stores the step
 * through persistence. Begin and Finish report to analytics, and Tell asks for a dialogue through
 * the event manager.
 */
using Lunvik.Analytics;
using static Lunvik.House.OnboardingIntroSteps;

namespace Lunvik.House;

/// <summary>Leads a new player through the first house and into the second. What begins with Show answers false outside its step.</summary>
public interface IOnboardingSystem
{
    void Init(IEventManager eventManager, IPlayerPrefs playerPrefs, IZKMachina zkMachina,
        IOnboardingStartedAnalytics onboardingStartedAnalytics, IOnboardingFinishedAnalytics onboardingFinishedAnalytics, bool isSetCatalogFeatureEnabled);
    bool IsMapOnboarding();
    void SkipIntroTutorial();
    void OnComicFinish(string houseId);
    OnboardingIntroSteps GetCurrentIntroStep();
    /// <summary>A lesson is under way: offers and popups wait.</summary>
    bool IsTeaching { get; }
    string GetCurrentHudSpotlightStep();
    bool IsMapFirstAccess();
    bool OnEnterHouse1();
    bool ShowHouseFirstAccess(Action? runAfterNarrativeAction);
    bool ShowPregameButtonSpotlight(Action? runAfterNarrativeAction);
    void SetWonFirstLevel();
    bool ShowHouseFirstDecorationEnabled();
    bool ShowHouseFirstCatalogAccess();
    bool ShowProgressionBar(Action? runAfterNarrativeAction);
    void PrepareToShowMapButtonSpotlight(Action? runAfterNarrativeAction, bool shouldWaitDialog);
    bool ShowMapButtonSpotlight(Action? runAfterNarrativeAction);
    void MapButtonSpotlightPressed();
    bool ShouldShowHouse2FirstAccess();
    bool OnEnterHouse2();
    void SetMapButtonCurrentStep();
    bool IsOnFirstCatalogAccess();
}

public sealed partial class OnboardingSystem : IOnboardingSystem
{
    /// <summary>
    /// Screen listeners are added and removed under this one key, so both sides must use the same
    /// value.
    /// </summary>
    const string ZKMACHINA_CONTEXT = "OnboardingZkMachinaContext";
    const int ONBOARDING_VERSION = 1;

    OnboardingPersistence? persistence;
    bool isSetCatalogFeatureEnabled;
    IEventManager eventManager = null!;
    IZKMachina zkMachina = null!;
    IOnboardingStartedAnalytics onboardingStartedAnalytics = null!;
    IOnboardingFinishedAnalytics onboardingFinishedAnalytics = null!;

    /// <summary>
    /// Setting it only announces the step. To have it saved as well, go through GoTo.
    /// </summary>
    public OnboardingIntroSteps CurrentStep
    {
        get;
        private set
        {
            // Stored before the event goes out, so a listener that asks for the current step
            // already gets the new one.
            field = value;
            eventManager.DispatchEvent(new OnboardingProgressEvent { CurrentStep = value });
        }
    }

    public void Init(IEventManager eventManager, IPlayerPrefs playerPrefs, IZKMachina zkMachina,
        IOnboardingStartedAnalytics onboardingStartedAnalytics, IOnboardingFinishedAnalytics onboardingFinishedAnalytics, bool isSetCatalogFeatureEnabled)
    {
        (this.eventManager, this.zkMachina, this.isSetCatalogFeatureEnabled) = (eventManager, zkMachina, isSetCatalogFeatureEnabled);
        (this.onboardingStartedAnalytics, this.onboardingFinishedAnalytics) = (onboardingStartedAnalytics, onboardingFinishedAnalytics);
        persistence = new(playerPrefs);
        // Goes through the setter, so the loaded step is announced too; the event manager must
        // therefore be assigned before this line. Nothing is written back.
        CurrentStep = persistence.GetIntroStep();
    }

    public OnboardingIntroSteps GetCurrentIntroStep() => CurrentStep;
    /// <summary>
    /// Just two steps count as free time: the pause after the first house, and the end. A step
    /// added later counts as teaching unless it is named here.
    /// </summary>
    public bool IsTeaching => CurrentStep is not (INTRO_HOUSE1_DONE or INTRO_DONE);
    public bool IsMapFirstAccess() => CurrentStep == INTRO_MAP_COMIC;
    public bool IsOnFirstCatalogAccess() => CurrentStep == INTRO_PRESENT_DECORATION;

    /// <summary>
    /// The steps are named one by one, so their order in the enum doesn't matter. INTRO_MAP_BUTTON
    /// is not among them.
    /// </summary>
    public bool IsMapOnboarding() => CurrentStep is INTRO_MAP_COMIC or INTRO_MAP_HOUSE_BUTTON_0 or INTRO_MAP_HOUSE_BUTTON_1
        or INTRO_MAP_COMIC2 or INTRO_MAP_HOUSE2_BUTTON_0 or INTRO_MAP_HOUSE2_BUTTON_1;

    /// <summary>The part of the display that the player is pointed at.</summary>
    public string GetCurrentHudSpotlightStep() => CurrentStep switch
    {
        INTRO_PRESENT_PREGAME_BUTTON => "playbutton",
        INTRO_PRESENT_DECORATION => "catalog",
        INTRO_PRESENT_PROGRESSION_BAR => "progressionbar",
        INTRO_MAP_BUTTON => "mapbutton",
        _ => "",
    };

    /// <summary>
    /// Works from whatever step the player is on, and is saved, so the introduction stays skipped
    /// at the next start.
    /// </summary>
    public void SkipIntroTutorial() => GoTo(INTRO_DONE);

    void GoTo(OnboardingIntroSteps step)
    {
        CurrentStep = step;
        Keep(step);
    }

    void Keep(OnboardingIntroSteps step) => (persistence ?? throw new InvalidOperationException("OnboardingPersistence not initialized.")).SetIntroStep(step);

    void Begin(string stepId, int order) => onboardingStartedAnalytics.LogStep(stepId, order, ONBOARDING_VERSION);
    void Finish(string stepId, int order) => onboardingFinishedAnalytics.LogStep(stepId, order, ONBOARDING_VERSION);

    /// <summary>Asks for the dialogue of a step. False when there is none, or none that may be shown again.</summary>
    bool Tell(string narrativeId, bool again = false)
    {
        // The event carries the answer back: a listener has to set IsTold while DispatchEvent
        // runs, since it is read right after. AfterDialogue takes false as a sign not to wait.
        var dialogue = new OnboardingEvent { NarrativeId = narrativeId, IgnoreHasPlayedEvent = again };
        eventManager.DispatchEvent(dialogue);
        return dialogue.IsTold;
    }

    /// <summary>
    /// INTRO_PRESENT_DECORATION becomes INTRO_PRESENT_DECORATION_NEW with the feature on, and keeps
    /// its plain name otherwise.
    /// </summary>
    string TranslateOnboardingStepToNewCatalogFeature(OnboardingIntroSteps step) => isSetCatalogFeatureEnabled ? step + "_NEW" : step.ToString();
}
