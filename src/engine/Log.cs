namespace Engine;

public enum LogLevel { Info, Warning, Error }

public sealed record LogLine(LogLevel Level, string Text, object? Source, Exception? Error)
{
    public override string ToString() =>
        (Source is null ? Text : $"{Text} ({Source})") + (Error is null ? "" : Environment.NewLine + Error);
}

/// <summary>What the engine has to say. Without a listener it goes to the console.</summary>
public static class Log
{
    public static event Action<LogLine>? Written;

    public static void Info(string text, object? source = null) => Write(new(LogLevel.Info, text, source, null));
    public static void Warning(string text, object? source = null, Exception? error = null) => Write(new(LogLevel.Warning, text, source, error));
    public static void Error(string text, object? source = null, Exception? error = null) => Write(new(LogLevel.Error, text, source, error));

    static void Write(LogLine line)
    {
        if (Written is { } written) written(line);
        else ConsoleLines.Add(line.Level == LogLevel.Info ? Console.Out : Console.Error, line.ToString());
    }
}
