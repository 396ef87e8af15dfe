namespace ZKQuorl.Logs;

/// <summary>Takes every record from any thread: it goes to the console, into the history and, if that is switched on, to a remote service.</summary>
public static class LogManagement
{
    static readonly Lock entry = new();
    // Tells this run of the program from others in the remote service.
    static readonly string guidIdentifier = Guid.NewGuid().ToString();
    static CircularBuffer<Log>? logHistory;

    public static Log CreateLog(string source, string message, LogLevel level, SourceTypes srcType) => new(source, message, level, srcType);

    public static void Log(Log record)
    {
        var line = "ZKLogs:" + record.Message;
        if (record.Level >= LogLevel.Error) Engine.Log.Error(line);
        else if (record.Level == LogLevel.Warning) Engine.Log.Warning(line);
        else Engine.Log.Info(line);
        AddLog(record);
    }

    public static void Log(string source, string message, LogLevel level, SourceTypes srcType) => Log(CreateLog(source, message, level, srcType));
    public static void Log(string source, string message, SourceTypes srcType) => Log(source, message, LogLevel.Verbose, srcType);
    public static void LogInfo(string source, string message, SourceTypes srcType) => Log(source, message, LogLevel.Info, srcType);
    public static void LogWarning(string source, string message, SourceTypes srcType) => Log(source, message, LogLevel.Warning, srcType);
    public static void LogError(string source, string message, SourceTypes srcType) => Log(source, message, LogLevel.Error, srcType);
    public static void LogCritical(string source, string message, SourceTypes srcType) => Log(source, message, LogLevel.Critical, srcType);

    public static void LogColor(string source, string message, string color, LogLevel level, SourceTypes srcType)
    {
        var record = CreateLog(source, message, level, srcType);
        record.SetColor(color);
        Log(record);
    }

    public static void AddLog(Log record)
    {
        lock (entry) (logHistory ??= new(LogConfig.LogCapacity)).Add(record);
        if (LogConfig.ShouldSendToDatadog && record.SourceType != SourceTypes.Logs)
            Task.Run(() => new LogDatadog(record, guidIdentifier).PublishLog());
    }

    public static void ResetLogs()
    {
        lock (entry) logHistory = new(LogConfig.LogCapacity);
    }

    /// <summary>How many records the debug console shows.</summary>
    public static int GetLogHistoryCount() => Held().Count(record => record.ShouldShow());

    /// <summary>The last lines that the debug console shows, oldest first.</summary>
    public static IEnumerable<string> GetLogHistory(int count)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(count);
        return Held().Select(record => record.ToString()).Where(line => line.Length > 0).TakeLast(count);
    }

    static Log[] Held()
    {
        lock (entry) return logHistory?.ToArray() ?? [];
    }
}
