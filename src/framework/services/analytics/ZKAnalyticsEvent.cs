namespace ZKQuorl.Services;

/// <summary>An event that knows its name and parameters and sends itself.</summary>
public abstract class ZKAnalyticsEvent(int paramCount)
{
    readonly List<AnalyticsParameter> eventParameters = new(paramCount);

    public abstract string EventName { get; }

    public void AddParameter(string key, bool value) => eventParameters.Add(new(key, value));
    public void AddParameter(string key, double value) => eventParameters.Add(new(key, value));
    public void AddParameter(string key, string? value) => eventParameters.Add(new(key, value));

    public void Submit() => ZKAnalytics.Instance.SendEvent(EventName, eventParameters);

    public override string ToString() => ZKAnalytics.CreateEventLogString(EventName, eventParameters);
}
