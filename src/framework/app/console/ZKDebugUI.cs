/*
 * Runs the console from its creation until a long press hides it. OnCreated puts the instance into
 * live and wires the keys; Open switches to a view and asks for fresh rows through the static
 * RefreshLogs. That only raises dirty, and the next OnUpdate draws the history once, however many
 * requests came before it. The rows are made at the first drawing and filled again at later ones.
 */
using System.Collections;
using ZKQuorl.Logs;

namespace ZKQuorl;

/// <summary>The console of test builds: what was logged, what is shown of it, the build and the ads configuration.</summary>
public sealed partial class ZKDebugUI : Component
{
    const int Rows = 200;
    const double LongPress = 2;

    static readonly PerWorld<ZKDebugUI?> live = new(static () => null);
    /// <summary>
    /// Static, so the texts can be set before a console exists; OnStarted copies both into the
    /// view.
    /// </summary>
    static readonly PerWorld<(string Raw, string Parsed)> ads = new(static () => ("", ""));

    readonly List<LogRow> debugLogsText = [];
    double pressedTime;
    bool dirty;

    public required SceneObject DebugCanvas { get; init; }
    public required SceneObject DebugUiButton { get; init; }
    public required SceneObject TextContainer { get; init; }
    public required Func<SceneObject> TextEntryPrefab { get; init; }
    public required Text BuildInfoText { get; init; }
    public required Text AdsConfigText { get; init; }
    public required Text AdsConfigParsedText { get; init; }
    /// <summary>Log, settings, build, and the ads configuration raw and parsed: each with the key that opens it.</summary>
    public required (SceneObject View, SceneObject Key)[] Views { get; init; }

    public static void SetAdsConfig(string text) => ads.Value = ads.Value with { Raw = Secrets.Hide(text) };
    public static void SetAdsParsedConfig(string text) => ads.Value = ads.Value with { Parsed = Secrets.Hide(text) };

    /// <summary>Shows what was logged since, if anybody is looking.</summary>
    public static void RefreshLogs()
    {
        // Nothing is marked while the canvas is out of sight; Open asks again when a view is
        // opened. Exists is checked because live is emptied only by the long press and may still
        // hold a console that is gone.
        if (live.Value is { } console && console.Exists() && console.DebugCanvas.ActiveInTree) console.dirty = true;
    }

    protected override void OnCreated()
    {
        SetButtonAnchorPosition(DebugLogConfig.Get().AnchorPosition);
        live.Value = this;
        CreateSourceTypes();
        for (int i = 0; i < Views.Length; i++)
        {
            // Holds this round's view for the handler. Reading Views[i] at the click would reach
            // past the end, as i has finished the loop by then.
            var view = Views[i].View;
            Views[i].Key.Get<Button>()!.Clicked += () => Open(view);
        }
    }

    protected override void OnStarted()
    {
        BuildInfoText.Value = BuildConfig.Get().ToString();
        (AdsConfigText.Value, AdsConfigParsedText.Value) = ads.Value;
    }

    protected override void OnUpdate()
    {
        if (!dirty) return;
        // Lowered before the drawing, so a request that arrives meanwhile is kept for the next
        // update.
        dirty = false;
        RefreshInstanceLogs();
    }

    void Open(SceneObject view)
    {
        SwitchActiveLog(view);
        // The place in Views counts: 1 has to be the settings, and Toggle opens 0 as the log.
        if (view == Views[1].View) PopulateConfigSettings();
        RefreshLogs();
    }

    void SwitchActiveLog(SceneObject shown)
    {
        foreach (var (view, key) in Views)
        {
            view.Active = view == shown;
            Plain.Press(key, view == shown);
        }
    }

    void RefreshInstanceLogs()
    {
        if (debugLogsText.Count == 0) CreateRows();
        var lines = LogManagement.GetLogHistory(Rows).ToArray();
        // Fills from the bottom: 3 lines go to rows 197, 198 and 199, and 200 lines fill them all.
        // The history must not be longer than Rows, or the index would start below zero.
        for (int i = 0; i < lines.Length; i++) debugLogsText[Rows - lines.Length + i].Show(lines[i]);
        Layout.Now();
        // The newest lie at the end.
        TextContainer.GetInParents<ScrollView>()!.VerticalPosition = 0;
    }

    // The rows are made when somebody first looks: two hundred of them take their time, and most players never do.
    void CreateRows()
    {
        for (int i = 0; i < Rows; i++)
        {
            var row = TextEntryPrefab().Named("Log" + i);
            row.SetParent(TextContainer);
            debugLogsText.Add(row.Get<LogRow>()!);
        }
    }

    public void OnPressClearLogs()
    {
        LogManagement.ResetLogs();
        EmptyRows();
    }

    void EmptyRows()
    {
        // An empty line doesn't match LogRow's pattern, so all three columns turn blank. Before
        // the first drawing there are no rows and nothing happens.
        foreach (var row in debugLogsText) row.Show("");
    }

    public void Toggle()
    {
        var panel = DebugCanvas.Below("Panel");
        panel.Active = !panel.Active;
        if (panel.Active) Open(Views[0].View);
    }

    public void OnPressDebugButton() => pressedTime = Time.Now.TimeOfDay.TotalSeconds;

    /// <summary>A long press puts the console away until the next start.</summary>
    public void OnReleaseDebugButton()
    {
        // Exactly 2 seconds still count as a short press, which changes nothing here.
        if (Time.Now.TimeOfDay.TotalSeconds - pressedTime <= LongPress) return;
        DebugCanvas.Active = false;
        // With live empty RefreshLogs has nobody to mark, and IsHidden keeps InstantiateZKCanvas
        // from making another console.
        live.Value = null;
        ZKDebugTools.IsHidden.Value = true;
    }

    void SetButtonAnchorPosition(DebugUiPosition position)
    {
        var rect = DebugUiButton.Rect;
        // Anchor and pivot get the same corner, so the zero position set by PutIntoCorner lays the
        // button's corner on that of its parent. Any other position value falls to the upper left.
        rect.Anchor = rect.Pivot = position switch
        {
            DebugUiPosition.TopRight => Anchor.UpperRight,
            DebugUiPosition.BottomLeft => Anchor.LowerLeft,
            DebugUiPosition.BottomRight => Anchor.LowerRight,
            _ => Anchor.UpperLeft,
        };
        Run(PutIntoCorner(rect));
    }

    static IEnumerator PutIntoCorner(Rect rect)
    {
        yield return Wait.EndOfFrame;
        rect.AnchoredPosition = default;
    }
}
