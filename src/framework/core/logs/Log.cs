namespace ZKQuorl.Logs;

public enum LogLevel { Verbose, Info, Warning, Error, Critical }

/// <summary>One thing that was said. The debug console shows it as <see cref="ToString"/> puts it.</summary>
public sealed class Log(string source, string message, LogLevel level, SourceTypes sourceType)
{
    public LogLevel Level { get; } = level;
    public DateTime Time { get; } = DateTime.UtcNow;
    public SourceTypes SourceType { get; } = sourceType;
    public string Source { get; } = source;
    public string Message { get; } = message;
    /// <summary>Such as "#ff0000". Empty: the colour of the level.</summary>
    public string Color { get; private set; } = "";

    public void SetColor(string color) => Color = color;

    public bool ShouldShow() => Level >= LogConfig.LevelOfLog && LogConfig.Shows(SourceType);

    /// <summary>A coloured line for the debug console; empty when its filter hides it.</summary>
    public override string ToString()
    {
        if (!ShouldShow()) return "";
        var color = Color.Length > 0 ? Color : LogConfig.ColorOf(Level);
        var body = LogConfig.Template.FormatInvariant(Time.ToString(LogConfig.DateFormat), Source, Message);
        return $"<color={color}>{body}</color>\n";
    }
}
