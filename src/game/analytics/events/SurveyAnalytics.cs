using Lunvik.Economy;

namespace Lunvik.Analytics;

public interface ISurveyPopupOpenedAnalytics
{
    void LogSurveyPopupOpened(bool popupButtonClicked, string surveyUid);
}

public interface ISurveyStartedAnalytics
{
    void LogSurveyStarted(string surveyUid, string authUserId);
}

public interface ISurveyRejectedAnalytics
{
    void LogSurveyRejected(string surveyUid);
}

public interface ISurveyFinishedAnalytics
{
    void LogSurveyFinishedAnalytics(string surveyUid, IReadOnlyList<RewardPrizesRemoteConfigEntry>? surveyRewards, string authUserId);
}

sealed class SurveyPopupOpenedAnalytics(IAnalytics analytics, IGameAnalyticsParameterHub hub)
    : AbstractFeatureAnalytics(analytics, hub, "survey_pop_up"), ISurveyPopupOpenedAnalytics
{
    public void LogSurveyPopupOpened(bool popupButtonClicked, string surveyUid) =>
        LogEvent(new("popup_button_clicked", popupButtonClicked), new("survey_uid", surveyUid));
}

sealed class SurveyStartedAnalytics(IAnalytics analytics, IGameAnalyticsParameterHub hub)
    : AbstractFeatureAnalytics(analytics, hub, "survey_started"), ISurveyStartedAnalytics
{
    public void LogSurveyStarted(string surveyUid, string authUserId) => LogEvent(new("survey_uid", surveyUid), new("auth_user_id", authUserId));
}

sealed class SurveyRejectedAnalytics(IAnalytics analytics, IGameAnalyticsParameterHub hub)
    : AbstractFeatureAnalytics(analytics, hub, "survey_rejected"), ISurveyRejectedAnalytics
{
    public void LogSurveyRejected(string surveyUid) => LogEvent(new AnalyticsParameter("survey_uid", surveyUid));
}

sealed class SurveyFinishedAnalytics(IAnalytics analytics, IGameAnalyticsParameterHub hub)
    : AbstractFeatureAnalytics(analytics, hub, "survey_finished"), ISurveyFinishedAnalytics
{
    public void LogSurveyFinishedAnalytics(string surveyUid, IReadOnlyList<RewardPrizesRemoteConfigEntry>? surveyRewards, string authUserId)
    {
        var prizes = surveyRewards ?? [];
        // Here, and only here, a comma follows the last one, too.
        LogEvent(new("survey_uid", surveyUid),
            new("survey_reward_types", $"[{string.Concat(prizes.Select(p => p.Type + ","))}]"),
            new("survey_reward_values", $"[{string.Concat(prizes.Select(p => p.Amount + ","))}]"),
            new("auth_user_id", authUserId));
    }
}
