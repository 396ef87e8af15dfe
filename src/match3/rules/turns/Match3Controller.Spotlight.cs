namespace Match3Base;

public sealed partial class Match3Controller
{
    void InitSpotlight(IMatch3Spotlight spotlight)
    {
        events.AddEventListener<StartSpotlightStepEvent>(LogStepStarted);
        events.AddEventListener<FinishedSpotlightStepEvent>(LogStepFinished);
        Match3Context.ExternalEventManager.AddEventListener<SpotlightDestroyEvent>(PlayUnlikeOthers);
        spotlight.OnDestroyAction += ForgetSteps;
        spotlight.Init(Match3Context.ExternalEventManager, Match3BoardController);
    }

    void ForgetSpotlight()
    {
        ForgetSteps();
        Match3Context.ExternalEventManager.RemoveEventListener<SpotlightDestroyEvent>(PlayUnlikeOthers);
    }

    void ForgetSteps()
    {
        spotlight!.OnDestroyAction -= ForgetSteps;
        events.RemoveEventListener<StartSpotlightStepEvent>(LogStepStarted);
        events.RemoveEventListener<FinishedSpotlightStepEvent>(LogStepFinished);
    }

    void LogStepStarted(StartSpotlightStepEvent step) => analytics?.LogTutorialStepsStartedEvent(step.SpotlightStatistics);
    void LogStepFinished(FinishedSpotlightStepEvent step) => analytics?.LogTutorialStepsCompletedEvent(step.SpotlightStatistics);

    /// <summary>While a tutorial runs, everybody gets the same pieces. Levels without one keep the seed that their report names.</summary>
    void PlayUnlikeOthers(SpotlightDestroyEvent _)
    {
        if (StageConfig.GetStageInfo().HasSpotlight()) Random.Seed(Time.Now.Millisecond);
    }
}
