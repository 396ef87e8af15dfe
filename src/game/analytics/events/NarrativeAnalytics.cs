/*
 * Reports when a piece of the story starts and when it ends. Cinematics, comics and dialogues have
 * their own methods for the end, but all pass through LogNarrativeFinished and send the same
 * event, told apart by narrative_type. No values come from the hub, so the caller must supply the
 * order, and should pass the same uid and order at start and end for the two to be matched.
 */
namespace Lunvik.Analytics;

public interface INarrativeStartedAnalytics
{
    void LogNarrativeStarted(string narrativeUid, int narrativeExecutionOrder);
}

public interface INarrativeFinishedAnalytics
{
    void LogFinishedCinematic(string cinematicName, int narrativeOrder, bool wasSkipped);
    void LogFinishedComic(string comicName, int narrativeOrder, bool wasSkipped);
    void LogFinishedDialogue(string narrativeUid, int narrativeOrder, bool wasSkipped, int stepSeen, int stepTotal);
}

sealed class NarrativeStartedAnalytics(IAnalytics analytics, IGameAnalyticsParameterHub hub)
    : AbstractFeatureAnalytics(analytics, hub, "narrative_steps_started"), INarrativeStartedAnalytics
{
    public void LogNarrativeStarted(string narrativeUid, int narrativeExecutionOrder) =>
        LogEvent(new("narrative_uid", narrativeUid), new("narrative_order", narrativeExecutionOrder));
}

sealed class NarrativeFinishedAnalytics(IAnalytics analytics, IGameAnalyticsParameterHub hub)
    : AbstractFeatureAnalytics(analytics, hub, "narrative_steps_finished"), INarrativeFinishedAnalytics
{
    /// <summary>
    /// Cinematics have no steps to count, so both step values are sent as 0, which keeps the
    /// event's shape the same for all three kinds.
    /// </summary>
    public void LogFinishedCinematic(string cinematicName, int narrativeOrder, bool wasSkipped) =>
        LogNarrativeFinished(cinematicName, narrativeOrder, "Cinematic", wasSkipped, 0, 0);

    public void LogFinishedComic(string comicName, int narrativeOrder, bool wasSkipped) =>
        LogNarrativeFinished(comicName, narrativeOrder, "Comic", wasSkipped, 0, 0);

    /// <summary>
    /// The only kind with real step counts: a dialogue left after 4 of 9 steps sends 4 as seen and
    /// 9 as the total.
    /// </summary>
    public void LogFinishedDialogue(string narrativeUid, int narrativeOrder, bool wasSkipped, int stepSeen, int stepTotal) =>
        LogNarrativeFinished(narrativeUid, narrativeOrder, "Dialogue", wasSkipped, stepSeen, stepTotal);

    /// <summary>
    /// The texts for narrative_type are fixed by the three callers above. A new kind of story needs
    /// a method like theirs with a text of its own.
    /// </summary>
    void LogNarrativeFinished(string narrativeUid, int narrativeOrder, string narrativeFeature, bool wasSkipped, int stepSeen, int stepCount) => LogEvent(
        new("narrative_uid", narrativeUid), new("narrative_order", narrativeOrder), new("narrative_type", narrativeFeature),
        new("skip_use", wasSkipped), new("dialogue_steps_seen", stepSeen), new("dialogue_steps_totals", stepCount));
}
