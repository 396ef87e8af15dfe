using Lunvik.Analytics;
using ZKQuorl;
using ZKQuorl.Flow;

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
    /// <summary>Nothing that can wait may come between now.</summary>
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
