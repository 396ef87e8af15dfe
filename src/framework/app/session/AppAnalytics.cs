/*
 * Turns installs, session starts and ratings into named analytics events. Installs and session
 * starts carry the same parameters, so both go through LogStart and differ only in the event's
 * name, while LogRating sends its single parameter itself.
 */
using ZKQuorl.Reviews;
using ZKQuorl.Services;

namespace ZKQuorl;

public interface IAppAnalytics
{
    void LogInstall(WebRequests.InternetStatus deviceStatus, bool resumedApp, TimeSpan loadingTime);
    void LogRating(RatingValue ratingOption);
    void LogSessionStart(WebRequests.InternetStatus deviceStatus, bool resumedApp, TimeSpan loadingTime);
}

/// <summary>Reports the application's own life: installs, sessions, ratings.</summary>
public sealed class AppAnalytics(IAnalytics analytics) : IAppAnalytics
{
    /// <summary>
    /// Hides the constructor's parameter of the same name, so the methods use the checked value,
    /// and null fails here rather than at the first event.
    /// </summary>
    readonly IAnalytics analytics = analytics ?? throw new ArgumentNullException(nameof(analytics));

    public void LogInstall(WebRequests.InternetStatus deviceStatus, bool resumedApp, TimeSpan loadingTime) =>
        LogStart("zk_install", deviceStatus, resumedApp, loadingTime);

    public void LogSessionStart(WebRequests.InternetStatus deviceStatus, bool resumedApp, TimeSpan loadingTime) =>
        LogStart("zk_session_start", deviceStatus, resumedApp, loadingTime);

    /// <summary>
    /// The member's own name is sent, Later as "later", so renaming one changes what is reported.
    /// </summary>
    public void LogRating(RatingValue ratingOption) =>
        analytics.SendEvent("zk_rating", [new("rating", ratingOption.ToString().ToLowerInvariant())]);

    /// <summary>
    /// Loading time goes out in whole milliseconds, 1234.6 as 1235.
    /// </summary>
    void LogStart(string name, WebRequests.InternetStatus deviceStatus, bool resumedApp, TimeSpan loadingTime) => analytics.SendEvent(name,
    [
        new("device_status", deviceStatus.ToString().ToLowerInvariant()),
        new("resumed_app", resumedApp),
        new("load_duration_mili", Math.Round(loadingTime.TotalMilliseconds)),
    ]);
}
