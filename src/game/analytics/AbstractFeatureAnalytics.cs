/*
 * Gives event classes their common path to the analytics service. A derived class hands the
 * constructor its event name and the keys of the shared values it wants, then calls LogEvent with
 * its own values. The hub looks the shared ones up at that moment, so they are as fresh as the
 * event.
 */
namespace Lunvik.Analytics;

/// <summary>Sends one kind of event: its own values first, then those it shares with others.</summary>
public abstract class AbstractFeatureAnalytics
{
    readonly IAnalytics analytics;
    readonly IGameAnalyticsParameterHub hub;
    readonly string[] commonParameters;

    protected AbstractFeatureAnalytics(IAnalytics analytics, IGameAnalyticsParameterHub hub, string eventTrigger, params string[] commonParameters)
    {
        analytics.ThrowIfNull("[AbstractFeatureAnalytics] analytics is null");
        hub.ThrowIfNull("[AbstractFeatureAnalytics] gameAnalyticsParameterHubParameterHub is null");
        (this.analytics, this.hub, this.commonParameters) = (analytics, hub, commonParameters);
        EventTrigger = eventTrigger;
    }

    public string EventTrigger { get; }

    /// <summary>
    /// Values passed one by one arrive in a new list, which the hub can extend freely. A caller who
    /// passes a list of its own gets it back with the shared values added.
    /// </summary>
    protected void LogEvent(params List<AnalyticsParameter> eventParameters)
    {
        hub.FillMultipleAnalyticsParameters(commonParameters, eventParameters);
        analytics.SendEvent(EventTrigger, eventParameters);
    }

    /// <summary>Several values as one text.</summary>
    protected static string InBrackets<T>(IEnumerable<T> values) => $"[{string.Join(',', values)}]";
}
