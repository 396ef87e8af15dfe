namespace ZKQuorl.Logs;

/// <summary>A record as the remote log service takes it. The members are named as it names them.</summary>
public sealed class LogDatadog(Log record, string run)
{
    const int Ok = 200;

    public string ddsource => "ZKLogs";
    public string host => run;
    public string service => LogConfig.ApplicationName;
    public string status => record.Level.ToString();
    public string message => $"[{record.SourceType}][{record.Source}] {record.Message}";

    public string createDatadogLogJson() => Json.Write(this);

    /// <summary>True when the service took it. That it can't be reached is no news: nothing is logged.</summary>
    public Promise<bool> PublishLog() =>
        Web.Post(LogConfig.DatadogBaseURL + LogConfig.DatadogAPIKey, createDatadogLogJson(), new Dictionary<string, string> { ["Content-Type"] = "application/json" })
            .Answer.Then(Check);

    static bool Check(WebAnswer answer)
    {
        if (answer.Status is not (0 or Ok))
            LogManagement.LogError("LogDatalog", $"Response Code: {(System.Net.HttpStatusCode)answer.Status} Response: {answer.Text}", SourceTypes.Logs);
        return answer.Status == Ok;
    }
}
