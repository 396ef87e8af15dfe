/*
 * Checks when an absence starts a new session and when a user is asked for a rating. The test
 * class itself serves as clock and analytics: tests move time by changing a field and read what
 * was sent from one list. Sessions are driven by the same notices of focus and pause that an app
 * gets, and ratings by the handlers of the popup's buttons.
 */
using ZKQuorl;
using ZKQuorl.Reviews;
using ZKQuorl.Services;

namespace Framework.Tests;

public class SessionTests : ITimeService, IAnalytics, IUserPropertyManager
{
    readonly List<string> log = [];
    DateTime now = new(2026, 5, 4, 12, 0, 0);

    /// <summary>
    /// The world isn't kept because the tests reach it through World.Current.
    /// </summary>
    public SessionTests() => _ = new World();

    public DateTime UtcNow() => now;
    void IAnalytics.SetScreen(string screenName) { }
    void IAnalytics.SetUserProperty(string propertyName, string propertyValue) { }
    void IAnalytics.IncrementUserProperty(string propertyName, int increment) => log.Add($"{propertyName} +{increment}");
    void IUserPropertyManager.SetUserProperty(string propertyName, string propertyValue) { }
    /// <summary>
    /// Notes the same text as the analytics method of this name, so the log doesn't tell which of
    /// the two was called.
    /// </summary>
    void IUserPropertyManager.IncrementUserProperty(string propertyName, int increment) => log.Add($"{propertyName} +{increment}");
    void IAnalytics.LogPurchase(string purchaseID, float currencyAmount, string currencyCode, bool isValid) { }
    /// <summary>
    /// Just the last parameter is noted, so an event needs at least one and is recognised by that
    /// one.
    /// </summary>
    void IAnalytics.SendEvent(string eventName, IReadOnlyList<AnalyticsParameter> eventParameters) => log.Add($"{eventName} {eventParameters[^1]}");

    [Theory]
    [InlineData(1799.2, 0)]
    [InlineData(1800, 0)]
    [InlineData(1800.2, 1)]
    [InlineData(7200, 1)]
    public void A_long_absence_starts_a_new_session(double seconds, int sessions)
    {
        var session = new Session(1800, this, this, new AppAnalytics(this));
        int started = 0;
        session.SessionStart += (_, _) => started++;
        session.Initialize();
        Assert.Equal(["zk_session_start load_duration_mili=0", "cumulative_sessions +1"], log);
        // Leaving and coming back take two notices each, yet a long absence must count as one new
        // session and not two.
        session.NotifyLostFocus();
        session.NotifyAppPause();
        now = now.AddSeconds(seconds);
        session.NotifyAppResume();
        session.NotifyGotFocus();
        // The 1 is the session that Initialize began. Exactly 1800 seconds still belong to it,
        // 1800.2 start another, and 7200 start one as well, not four.
        Assert.Equal(1 + sessions, started);
    }

    [Fact]
    public void Who_has_rated_or_refuses_is_left_in_peace()
    {
        Scenes.Add("Rate me", () => []);
        var rating = new Rating("https://store.invalid/", new AppAnalytics(this));
        // Tells whether the popup's scene was loaded, and unloads it again so that the next
        // question starts without one.
        bool Asks()
        {
            rating.ShowRatingPopUp("Rate me");
            World.Current.Frame(.02f);
            bool asks = Scenes.IsLoaded("Rate me");
            if (asks) Scenes.Unload("Rate me");
            World.Current.Frame(.02f);
            return asks;
        }
        // Later leaves the question open. Never and Rate both close it, and clearing the history
        // opens it again after Never.
        rating.LaterButton();
        Assert.True(Asks());
        rating.NeverButton();
        Assert.False(Asks());
        rating.ClearUserRatingHistory();
        Assert.True(Asks());
        rating.RateButton();
        Assert.False(Asks());
        // Showing the popup and clearing the history send no event; the three buttons send one
        // each.
        Assert.Equal(["zk_rating rating=later", "zk_rating rating=never", "zk_rating rating=rate"], log);
    }
}
