using ZKQuorl.Logs;

namespace ZKQuorl;

/// <summary>Where a message comes from. All is for filters only.</summary>
public enum SourceTypes { All = -1, Undefined, Build, Ads, External, Logs, Game }

/// <summary>Logs without an object to speak for; others use the extensions, which name their class.</summary>
public static class ZKDebug
{
    /// <summary>Loose objects are logged only when this is on.</summary>
    public static bool IsDebug { get; private set; }

    /// <summary>The first step of a start: from here on the build says what is logged.</summary>
    public static void RegisterLogHandler() => IsDebug = BuildConfig.Get().DebugLogs;

    public static void Log(string message, string source = "", SourceTypes srcType = SourceTypes.Undefined) =>
        LogManagement.Log(source, message, srcType);

    public static void Log(params object?[] objects)
    {
        if (IsDebug) Log(string.Concat(objects));
    }

    public static void LogInfo(string message, string source = "", SourceTypes srcType = SourceTypes.Undefined) =>
        LogManagement.LogInfo(source, message, srcType);

    public static void LogWarning(string message, string source = "", SourceTypes srcType = SourceTypes.Undefined) =>
        LogManagement.LogWarning(source, message, srcType);

    public static void LogError(string message, string source = "", SourceTypes srcType = SourceTypes.Undefined) =>
        LogManagement.LogError(source, message, srcType);

    public static void LogCritical(string message, string source = "", SourceTypes srcType = SourceTypes.Undefined) =>
        LogManagement.LogCritical(source, message, srcType);

    public static void LogColor(string message, string hexColor, string source = "", SourceTypes srcType = SourceTypes.Undefined) =>
        LogManagement.LogColor(source, message, hexColor, Logs.LogLevel.Verbose, srcType);

    /// <summary>Only says that something is wrong; the game goes on.</summary>
    public static void Assert(bool condition, string message, string source = "", SourceTypes srcType = SourceTypes.Undefined)
    {
        if (!condition) LogError(message, source, srcType);
    }

    public static void ClearLogHistory() => LogManagement.ResetLogs();
    public static IEnumerable<string> GetLogHistory(int count) => LogManagement.GetLogHistory(count);
}
