namespace ZKQuorl.Logs;

/// <summary>How the debug console shows logs, and where else they go.</summary>
public static class LogConfig
{
    // By level, from Verbose to Critical.
    static readonly string[] colors = ["#ffffff", "#A9A9A9", "#ffa500", "#ff0000", "#DC143C"];

    /// <summary>What the remote service knows the game by.</summary>
    public static string ApplicationName { get; private set; } = "";
    public static bool ShouldSendToDatadog { get; private set; }

    // Nobody answers there: without settings no log leaves this machine.
    public static string DatadogBaseURL => Settings.Get("LogService", "https://logs.invalid") + "/v1/input/";
    public static string DatadogAPIKey => Settings.Get("LogServiceToken");

    /// <summary>{0} is the time, {1} the source, {2} the message.</summary>
    public static string Template { get; private set; } = "[{0}] [{1}]: {2}";
    public static string DateFormat { get; private set; } = "hh:mm:ss.fff";
    public static int LogCapacity => 1000;

    public static LogLevel LevelOfLog { get; private set; }
    /// <summary>What plain messages of the platform count as.</summary>
    public static LogLevel ExternalLogsLevel { get; private set; } = LogLevel.Info;
    public static List<SourceTypes> SrcTypesFilter { get; private set; } = [SourceTypes.All];

    public static void SetAppName() => ApplicationName = BuildConfig.Get().BundleId;

    public static void SetShouldSendLogToRemote(bool flag)
    {
        if (flag && ApplicationName == "") SetAppName();
        ShouldSendToDatadog = flag;
    }

    public static void SetDateFormat(string format) => DateFormat = format;
    public static void SetLevelOfLog(LogLevel level) => LevelOfLog = level;
    public static void SetExternalLogLevel(LogLevel level) => ExternalLogsLevel = level;

    /// <summary>Refuses a template without a place for time and source.</summary>
    public static bool SetTemplate(string template)
    {
        if (!template.Contains("{0}") || !template.Contains("{1}")) return false;
        Template = template;
        return true;
    }

    internal static string ColorOf(LogLevel level) => colors[(int)level];

    public static bool SetCritialLogColor(string color) => SetColor(LogLevel.Critical, color);
    public static bool SetErrorLogColor(string color) => SetColor(LogLevel.Error, color);
    public static bool SetWarningLogColor(string color) => SetColor(LogLevel.Warning, color);
    public static bool SetInfoLogColor(string color) => SetColor(LogLevel.Info, color);
    public static bool SetVerboseLogColor(string color) => SetColor(LogLevel.Verbose, color);

    public static bool SetNewLogColors(string critical, string error, string warning, string info, string verbose) =>
        SetNewLogColors([critical, error, warning, info, verbose]);

    /// <summary>Five colours, from Critical to Verbose.</summary>
    public static bool SetNewLogColors(IReadOnlyList<string> newColors)
    {
        if (newColors.Count != colors.Length) return false;
        for (int i = 0; i < colors.Length; i++) colors[^(i + 1)] = newColors[i];
        return true;
    }

    static bool SetColor(LogLevel level, string color)
    {
        colors[(int)level] = color;
        return true;
    }

    internal static bool Shows(SourceTypes type) => SrcTypesFilter.Contains(SourceTypes.All) || SrcTypesFilter.Contains(type);

    public static void SetSourceTypeFilter(List<SourceTypes> list) => SrcTypesFilter = list;

    public static void SetSourceTypeFilter(params SourceTypes[] types) =>
        SrcTypesFilter = types.Contains(SourceTypes.All) ? [SourceTypes.All] : [.. types];

    public static void AddSrcTypeToSourceTypeFilter(params SourceTypes[] types)
    {
        if (types.Contains(SourceTypes.All)) SrcTypesFilter = [SourceTypes.All];
        else SrcTypesFilter.AddRange(types.Except(SrcTypesFilter).ToList());
    }

    public static void RemoveSrcTypeToSourceTypeFilter(params SourceTypes[] types)
    {
        foreach (var type in types) SrcTypesFilter.Remove(type);
    }

    /// <summary>Nothing is shown any more.</summary>
    public static void CleanSrcTypeFilter() => SrcTypesFilter = [];
}
