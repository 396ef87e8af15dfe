/*
 * Builds the debug console in code and translates log colours into ones that suit its dark panel.
 * Console is the template: it makes the tabs, their views and the open button, hands the parts to
 * a ZKDebugUI and ties the clicks to it. Page, Scroll, Row, Source and Settings build the pieces.
 * Parts are made first and wired afterwards, since ZKDebugUI takes references to finished objects.
 */
using ZKQuorl.Logs;
using static Engine.Plain;

namespace ZKQuorl;

/// <summary>How the console looks.</summary>
static class ConsoleLook
{
    const string Critical = "#c5183e";

    // From Verbose to Critical: the log's own colours can't be read on the dark.
    static readonly Colour[] levels = ["#a494dc", "#ffffff", "#ffd85a", "#ff9a8a", Critical];

    /// <summary>How a line of that colour looks here, and whether it stands on a red bar.</summary>
    public static (Colour Colour, bool IsCritical) Of(string logColour)
    {
        // Finds the level whose log colour this is and returns the console's colour at the same
        // place, so the array must follow the order of LogLevel. The colour of level 2 gives
        // "#ffd85a" and false, that of level 4 gives Critical and true. Where levels share a
        // colour the lowest wins, and an unknown colour comes back unchanged.
        for (int i = 0; i < levels.Length; i++)
            if (LogConfig.ColorOf((Logs.LogLevel)i) == logColour) return (levels[i], i == levels.Length - 1);
        return (logColour, false);
    }

    [Template("ZKDebugCanvas")]
    static SceneObject Console()
    {
        var keys = new[] { Button("Log", 114, 70), Button("Log settings", 268, 70), Button("Build", 138, 70), Button("Ads, raw", 196, 70), Button("Ads, parsed", 252, 70) };
        var rows = new SceneObject("Rows") { new Rect(), new Engine.Column { Hugs = true, Stretches = true } };
        var (build, raw, parsed) = (Page(), Page(), Page());
        // These levels are the buttons; inside this method they hide the colour array of the same
        // name.
        var settings = Settings(out var levels, out var all, out var sources, out var remote);
        // Has to keep the order of keys: Zip pairs views and keys by place, and whatever is left
        // over on the longer side is dropped without a word.
        SceneObject[] views = [Scroll("Logs", rows).With(_ => new ZKDebugUILogs()), settings, Scroll("Build", build), Scroll("Raw", raw), Scroll("Parsed", parsed)];
        // Logs is the view that shows first.
        foreach (var view in views[1..]) view.Active = false;

        var (frames, memory) = (Words("", 30, Mint), Words("", 30, Mint));
        var clear = Button("Clear", 146, 70, Red);
        var close = Kit.Cross(72);
        var info = Words("", 30, Faint);
        var panel = Panel(1840, 1000).Hold(Anchor.Middle)
            .With(Kit.Row(12, keys).Hold(Anchor.UpperLeft, 32, -30))
            .With(views)
            .With(Kit.Row(24, frames, memory, clear, close).Hold(Anchor.UpperRight, -32, -28))
            .With(info.Hold(Anchor.LowerRight, -32, 24));
        panel.Active = false;

        var button = Flat("Console", 72, 72, Chosen).With(Words(">", 44, weight: Weight.Display).Hold(Anchor.Middle));
        var canvas = new SceneObject("ZKDebugCanvas") { new Canvas { Order = 1000 }, panel, button };
        panel.Add(new PerformanceDebugUI { FpsText = frames.Get<Text>()!, MemoryText = memory.Get<Text>()! });
        // Must sit on the object that has the Text, since BuildInfoUI looks for it there and
        // throws when there is none.
        info.Add(new BuildInfoUI());

        // Row and Source are handed over as methods, not as objects, so each call builds a new
        // line or toggle.
        var console = new ZKDebugUI
        {
            DebugCanvas = canvas, DebugUiButton = button, TextContainer = rows, TextEntryPrefab = Row,
            BuildInfoText = build.Get<Text>()!, AdsConfigText = raw.Get<Text>()!, AdsConfigParsedText = parsed.Get<Text>()!,
            Views = [.. views.Zip(keys)],
            logLevelButtons = levels, togShouldSendToRemote = remote, togSrcTypeAll = all, sourceTypeTogglePrefab = Source, layout = sources,
        };
        canvas.Add(console);
        button.Add(new PressAndRelease { Pressed = console.OnPressDebugButton, Released = console.OnReleaseDebugButton });
        void On(SceneObject key, Action action) => key.GetInChildren<Button>(true)!.Clicked += action;
        // On looks for a Button in the object it is given, so this one has to be there before the
        // next line.
        button.Add(new Button { Colours = ControlColours.None });
        On(button, console.Toggle);
        On(close, console.Toggle);
        On(clear, console.OnPressClearLogs);
        return canvas;
    }

    /// <summary>
    /// One wrapping text, empty at first; the console fills it through the Text references it is
    /// given.
    /// </summary>
    static SceneObject Page()
    {
        var page = Words("", 30, Colour.White, width: 1740);
        (page.Get<Text>()!.Wraps, page.Get<Text>()!.Hugs, page.Get<Text>()!.Align) = (true, true, Anchor.UpperLeft);
        return page;
    }

    static SceneObject Scroll(string name, SceneObject content)
    {
        var rect = content.Rect;
        // As wide as the view, and as high as its lines.
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (Anchor.UpperLeft, Anchor.UpperRight, Anchor.Top);
        // With the anchors at both upper corners, a size of zero means exactly the view's width.
        // No height is set here, so the content must hug its own, as Rows and the pages do.
        rect.SizeDelta = rect.AnchoredPosition = default;
        return new SceneObject(name) { Rect.Filling(24, 134, 24, 82), new Mask(), new ScrollView { Content = rect, Vertical = true }, content };
    }

    /// <summary>
    /// Three texts side by side on a bar 1792 wide: 17 to 247, 261 to 591 and 600 to 1780. Widening
    /// one means moving those after it.
    /// </summary>
    static SceneObject Row()
    {
        var bar = Flat("Row", 1792, 56, Colour.Clear);
        bar.Get<Image>()!.TakesTouches = false;
        return bar.With(
            Words("", 30, Faint, width: 230).Hold(Anchor.Left, 17),
            Words("", 32, Colour.White, Weight.Display, 330).Hold(Anchor.Left, 261),
            Words("", 32, Colour.White, width: 1180).Hold(Anchor.Left, 600)).With(_ => new LogRow());
    }

    /// <summary>
    /// Scales the object it is given and returns that same one, so the call can stand inside
    /// another.
    /// </summary>
    static SceneObject Small(SceneObject o)
    {
        o.LocalScale = new(.74f);
        return o;
    }

    static SceneObject Source(string name) => Kit.Box(name, 440, 92, Small(Kit.Switch(true)).Hold(Anchor.Left), Words(name, 38, Colour.White).Hold(Anchor.Left, 142));

    static SceneObject Settings(out SceneObject[] levels, out Toggle all, out SceneObject sources, out Toggle remote)
    {
        levels = [.. new[] { "Verbose", "Info", "Warning", "Error", "Critical" }.Select(level => Button(level, 250, 84))];
        var (everything, sending) = (Source("All"), Small(Kit.Switch(false)));
        (all, remote) = (everything.GetInChildren<Toggle>(true)!, sending.Get<Toggle>()!);
        // The cell size equals the box that Source makes, so change both together. The grid goes
        // out to the console as its layout, with the toggle for all sources as its first cell.
        sources = Kit.Grid(4, new(440, 92), 20, everything);
        SceneObject Heading(string words, float y) => Words(words, 40, Colour.White, Weight.Display).At(40, y);
        return new SceneObject("Settings")
        {
            Rect.Filling(), Heading("From this level up", 146), Kit.Row(16, levels).At(38, 210), Heading("From these sources", 356),
            sources.At(44, 418), Heading("Send to the remote log", 694), sending.At(44, 768),
        };
    }
}
