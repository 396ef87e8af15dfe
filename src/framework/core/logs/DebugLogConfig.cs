/*
 * Holds the settings of the debug console and of remote logging. Get is the way in: PerWorld loads
 * the asset once it is needed in a world, and Get then applies the remote setting.
 */
namespace ZKQuorl.Logs;

public enum DebugUiPosition { TopLeft, TopRight, BottomLeft, BottomRight }

/// <summary>Where the debug console's button sits, and whether logs go to the remote service.</summary>
public sealed class DebugLogConfig : Asset
{
    static readonly PerWorld<DebugLogConfig> loaded = new(Load);

    public bool configSet;
    public DebugUiPosition AnchorPosition;
    public bool LogToDataDog;
    public Colour CriticalColor = Colour.Black, ErrorColor = new(1, 0, 0), WarningColor = new(1, 1, 0), InfoColor = new(.5f, .5f, .5f), VerboseColor = Colour.White;

    public static DebugLogConfig Get()
    {
        // Runs with every Get, so a changed remote setting reaches LogConfig at the next call.
        loaded.Value.Initialize();
        return loaded.Value;
    }

    void Initialize()
    {
        Engine.Log.Info("=====INITIALIZING DEBUG LOG CONFIG=======");
        LogConfig.SetShouldSendLogToRemote(LogToDataDog);
    }

    static DebugLogConfig Load()
    {
        if (Resources.Load<DebugLogConfig>(nameof(DebugLogConfig)) is { } config) return config;
        ZKDebug.LogWarning("No DebugLog configs were set for this project. Read information at DebugLogConfig");
        // PerWorld keeps this fallback too, so later calls in the same world neither load nor warn
        // again.
        return new();
    }
}
