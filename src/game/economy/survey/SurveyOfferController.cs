/*
 * Decides when the survey is offered in the house and remembers what the player has done with it.
 * Init hooks the HOUSE state, and each arrival there updates the button and, for a survey not
 * shown before, opens the popup by itself. The popup gets its SurveyInfo from the configuration
 * through a scheduled trigger. The shown and completed marks live in ZKPlayerPrefs, so a separate
 * SurveyCompletionModel, such as the popup's, sees the same state.
 */
using Lunvik.Analytics;
using Lunvik.House;
using Lunvik.HUD;

namespace Lunvik.Survey;

/// <summary>Which surveys the player has seen and answered.</summary>
public interface ISurveyCompletionModel
{
    void SetSurveyCompleted(string surveyId);
    bool IsSurveyCompleted(string surveyId);
    void SetSurveyShown(string surveyId);
    bool WasSurveyShown(string surveyId);
}

public sealed class SurveyCompletionModel : ISurveyCompletionModel
{
    /// <summary>
    /// The survey's identifier is part of the key, so a survey with a new identifier starts unseen
    /// and unanswered. Changing a prefix would forget the marks already stored.
    /// </summary>
    static string GetCompletionPersistenceId(string surveyId) => "SURVEY_COMPLETION_PERSISTENCE_" + surveyId;
    static string GetShownPersistenceId(string surveyId) => "SURVEY_WAS_SHOWN_PERSISTENCE_" + surveyId;

    public void SetSurveyCompleted(string surveyId) => ZKPlayerPrefs.Set(GetCompletionPersistenceId(surveyId), true);
    public bool IsSurveyCompleted(string surveyId) => ZKPlayerPrefs.Get(GetCompletionPersistenceId(surveyId), false);
    public void SetSurveyShown(string surveyId) => ZKPlayerPrefs.Set(GetShownPersistenceId(surveyId), true);
    public bool WasSurveyShown(string surveyId) => ZKPlayerPrefs.Get(GetShownPersistenceId(surveyId), false);
}

/// <summary>Invites the player to a survey: once by itself, then by a button, until it's answered.</summary>
public sealed class SurveyOfferController(ISurveyRemoteConfig surveyConfig, IZKMachina flow, GameStatus player) : IDisposable
{
    const string ZKMachinaTargetStateListenerId = "SurveyOfferStateListenerId";

    readonly IGameAnalytics gameAnalytics = GameServices.GetService<IGameAnalytics>()!;
    readonly SurveyCompletionModel surveyCompletionModel = new();
    readonly IDeactivatableHudButton button = new SurveyOfferButton();
    /// <summary>
    /// Read once at construction, so the configuration needs its values before this object is made.
    /// </summary>
    readonly string surveyId = surveyConfig.GetSurveyInfo().SurveyId;

    bool IsSurveyOfferAvailable => surveyConfig.IsSurveyActive() && !surveyCompletionModel.IsSurveyCompleted(surveyId);
    /// <summary>
    /// Both minimums must be met. The match-3 level is counted from one here: level 9 gives 10 and
    /// meets a minimum stage of 10.
    /// </summary>
    bool IsSurveyOfferUnlocked => player.ProgressionSystem.GameProgression.GetTotalSumOfEquippedSlots() >= surveyConfig.GetMinDecoratedSlotsToUnlock()
        && player.ProgressionSystem.match3System.GetMatch3Level() + 1 >= surveyConfig.GetMinMatch3StageToUnlock();

    public void Init()
    {
        button.SetOnClickAction(() => OpenSurveyPopup(true));
        // A survey that is off or already answered gets no listeners, and the button isn't
        // updated.
        if (!IsSurveyOfferAvailable) return;
        flow.AddStateListener(ZKMachinaStates.HOUSE, StateCallback.OnReturnToFront, OnTargetZKMachinaStateReached, ZKMachinaTargetStateListenerId);
        flow.AddStateListener(ZKMachinaStates.HOUSE, StateCallback.OnEnter, OnTargetZKMachinaStateReached, ZKMachinaTargetStateListenerId);
        // Sets the button now rather than at the next arrival in the house.
        UpdateSurveyOfferButton();
    }

    public void Dispose()
    {
        button.Dispose();
        // Both listeners share one identifier, so this single call covers them.
        flow.RemoveAllListeners(ZKMachinaStates.HOUSE, ZKMachinaTargetStateListenerId);
    }

    void OnTargetZKMachinaStateReached(ZKMachinaScreenBase? house)
    {
        UpdateSurveyOfferButton();
        bool isNew = IsSurveyOfferAvailable && IsSurveyOfferUnlocked && !surveyCompletionModel.WasSurveyShown(surveyId);
        // Leaving before the mark is set matters: during onboarding the survey stays unseen, and a
        // later arrival can still open it.
        if (!isNew || player.OnboardingSystem.IsTeaching) return;
        // Marked before opening, so the popup comes by itself once; from then on the button leads
        // to it.
        surveyCompletionModel.SetSurveyShown(surveyId);
        OpenSurveyPopup(false);
    }

    /// <summary>
    /// Completion is read afresh, so the button goes away at the first arrival after the survey is
    /// answered.
    /// </summary>
    void UpdateSurveyOfferButton() => button.SetAvailable(IsSurveyOfferAvailable && IsSurveyOfferUnlocked);

    void OpenSurveyPopup(bool openedUsingButton)
    {
        flow.ScheduleTrigger(ZKMachinaStates.HOUSE, ZKMachinaTriggers.Survey, surveyConfig.GetSurveyInfo());
        gameAnalytics.SurveyPopupOpened().LogSurveyPopupOpened(openedUsingButton, surveyId);
    }
}

/// <summary>The way to the survey.</summary>
public sealed class SurveyOfferButton() : DeactivatableHudButton(SurveyOfferButtonHudElementId)
{
    public const string SurveyOfferButtonHudElementId = "SurveyOfferButton";

    [Template("HUD/Survey")]
    static SceneObject Build() => HouseButtons.WithWord("icons/letter", "house_survey", 116).Named("Survey").OnDisplay(Anchor.UpperRight, -28, -136, new(320, 0));
}
