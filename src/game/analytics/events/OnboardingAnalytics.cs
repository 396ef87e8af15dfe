/*
 * Reports the start and the end of a tutorial step with the same three values, so both events
 * share one LogStep and differ only in their name.
 */
namespace Lunvik.Analytics;

public interface IOnboardingStartedAnalytics
{
    void LogStep(string stepId, int stepOrder, int tutorialVersion);
}

public interface IOnboardingFinishedAnalytics
{
    void LogStep(string stepId, int stepOrder, int tutorialVersion);
}

abstract class StepAnalytics(IAnalytics analytics, IGameAnalyticsParameterHub hub, string eventTrigger) : AbstractFeatureAnalytics(analytics, hub, eventTrigger)
{
    public void LogStep(string stepId, int stepOrder, int tutorialVersion) =>
        LogEvent(new("step_uid", stepId), new("step_order", stepOrder), new("tutorial_version", tutorialVersion));
}

/// <summary>
/// Needs no body: the public LogStep inherited from StepAnalytics fulfils the interface.
/// </summary>
sealed class OnboardingStartedAnalytics(IAnalytics analytics, IGameAnalyticsParameterHub hub)
    : StepAnalytics(analytics, hub, "tutorial_steps_started"), IOnboardingStartedAnalytics;

sealed class OnboardingFinishedAnalytics(IAnalytics analytics, IGameAnalyticsParameterHub hub)
    : StepAnalytics(analytics, hub, "tutorial_steps_finished"), IOnboardingFinishedAnalytics;
