/*
 * Ties the controls of the settings view to LogConfig. CreateSourceTypes makes a toggle per source
 * and hangs up the handlers; PopulateConfigSettings later copies the stored level and the remote
 * switch into the view when it is opened. Changes of level or source go to LogConfig at once, and
 * a change of level also has the rows drawn again. While code moves several toggles together, the
 * flag switching keeps their handlers quiet.
 */
using ZKQuorl.Logs;
using LogLevel = ZKQuorl.Logs.LogLevel;

namespace ZKQuorl;

/// <summary>Chooses what the console shows of the log.</summary>
public sealed partial class ZKDebugUI
{
    readonly Dictionary<SourceTypes, Toggle> srcTypesToggles = [];
    bool switching;

    /// <summary>From Verbose to Critical.</summary>
    public required SceneObject[] logLevelButtons { get; init; }
    public required Toggle togShouldSendToRemote { get; init; }
    public required Toggle togSrcTypeAll { get; init; }
    public required Func<string, SceneObject> sourceTypeTogglePrefab { get; init; }
    public required SceneObject layout { get; init; }

    void CreateSourceTypes()
    {
        foreach (var type in Enum.GetValues<SourceTypes>().Where(t => t != SourceTypes.All).Order())
        {
            var row = sourceTypeTogglePrefab(type.ToString());
            row.SetParent(layout);
            srcTypesToggles[type] = row.GetInChildren<Toggle>(true)!;
            srcTypesToggles[type].Changed += _ => OnChangeToggleSrcType();
        }
        togSrcTypeAll.Changed += OnChangeToggleSrcTypeAll;
        togShouldSendToRemote.Changed += LogConfig.SetShouldSendLogToRemote;
        for (int i = 0; i < logLevelButtons.Length; i++)
        {
            // A copy for this round: a handler that captured i itself would find it at
            // logLevelButtons.Length by the time of a click.
            var level = (LogLevel)i;
            logLevelButtons[i].Get<Button>()!.Clicked += () => ChangeLogLevel(level);
        }
    }

    void PopulateConfigSettings()
    {
        togShouldSendToRemote.IsOn = LogConfig.ShouldSendToDatadog;
        ChangeLogLevel(LogConfig.LevelOfLog);
    }

    public void ChangeLogLevel(LogLevel level)
    {
        // Lights the chosen level and the ones after it: with level 2 and five buttons, 2 to 4 are
        // lit, 0 and 1 aren't. The buttons must therefore lie in the order of LogLevel's numbers.
        for (int i = 0; i < logLevelButtons.Length; i++) Plain.Light(logLevelButtons[i], i >= (int)level);
        LogConfig.SetLevelOfLog(level);
        // A shorter history fills only the last rows, so old lines would stay above it if the rows
        // weren't emptied first.
        EmptyRows();
        dirty = true;
    }

    void OnChangeToggleSrcTypeAll(bool on)
    {
        if (switching) return;
        if (on) ShowAll();
        else LogConfig.RemoveSrcTypeToSourceTypeFilter(SourceTypes.All);
    }

    void OnChangeToggleSrcType()
    {
        if (switching) return;
        if (srcTypesToggles.Values.All(t => t.IsOn))
        {
            ShowAll();
            return;
        }
        Switch(() => togSrcTypeAll.IsOn = false);
        LogConfig.SetSourceTypeFilter(srcTypesToggles.Where(t => t.Value.IsOn).Select(t => t.Key).ToList());
    }

    void ShowAll()
    {
        Switch(() =>
        {
            togSrcTypeAll.IsOn = true;
            foreach (var toggle in srcTypesToggles.Values) toggle.IsOn = true;
        });
        LogConfig.SetSourceTypeFilter(SourceTypes.All);
    }

    // Runs a change of several switches at once. Otherwise the first one's event would reset the others.
    void Switch(Action change)
    {
        // Taken back in a finally, so that a handler that throws can't leave the toggles unheard
        // from then on.
        switching = true;
        try { change(); }
        finally { switching = false; }
    }
}
