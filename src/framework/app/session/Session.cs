/*
 * Counts and announces the player's visits. Initialize starts the first; a pause or lost focus
 * stamps the time, and a resume or regained focus compares that stamp with the clock and starts
 * another visit when the gap exceeds the interval. A start logs to analytics, raises the stored
 * count, clears the stamp and only then raises SessionStart.
 */
using ZKQuorl.Services;

namespace ZKQuorl;

/// <summary>The player's visits: one starts with the application, another after every long absence.</summary>
public interface ISession
{
    event EventHandler? SessionStart;
}

/// <summary>Starts a session with the application, and another whenever the player was away for long.</summary>
public sealed class Session(int sessionIntervalInSeconds, ITimeService timeService, IUserPropertyManager userPropertyManager, IAppAnalytics appAnalytics)
    : ISession, IZKAppComponent
{
    const string CUMULATIVE_SESSION_USER_PROPERTY = "cumulative_sessions";

    readonly ITimeService timeService = timeService ?? throw new ArgumentNullException(nameof(timeService));
    readonly IUserPropertyManager userPropertyManager = userPropertyManager ?? throw new ArgumentNullException(nameof(userPropertyManager));
    readonly IAppAnalytics appAnalytics = appAnalytics ?? throw new ArgumentNullException(nameof(appAnalytics));
    DateTime? lastMarkedSessionTime;

    public event EventHandler? SessionStart;

    public void Initialize() => Start();
    public void NotifyAppPause() => lastMarkedSessionTime = timeService.UtcNow();
    public void NotifyLostFocus() => lastMarkedSessionTime = timeService.UtcNow();
    public void NotifyAppResume() => StartAfterAbsence();
    public void NotifyGotFocus() => StartAfterAbsence();

    void StartAfterAbsence()
    {
        // Without a stamp nothing starts. Seconds are rounded up before the comparison: with an
        // interval of 30, an absence of 30.0 s starts nothing, while 30.2 s counts as 31 and does.
        if (lastMarkedSessionTime is { } left && Math.Ceiling((timeService.UtcNow() - left).TotalSeconds) > sessionIntervalInSeconds) Start();
    }

    void Start()
    {
        appAnalytics.LogSessionStart(WebRequests.GetInternetStatus(), true, TimeSpan.Zero);
        userPropertyManager.IncrementUserProperty(CUMULATIVE_SESSION_USER_PROPERTY, 1);
        // Resume and regained focus can both follow one absence; with the stamp cleared, the
        // second finds null and starts nothing.
        lastMarkedSessionTime = null;
        SessionStart?.Invoke(this, EventArgs.Empty);
    }
}

public static class SessionFactory
{
    public static Session Create(int inactiveIntervalSession, IAppAnalytics appAnalytics, ITimeService? timeService = null) =>
        new(inactiveIntervalSession, timeService ?? NativeTimeService.Instance, ZKAnalytics.Instance, appAnalytics);
}
