using ZKQuorl.Logs;

namespace ZKQuorl;

/// <summary>How the console looks: flat and dark, so that nobody takes it for the game.</summary>
static class ConsoleLook
{
    const string Night = "#2a1c62f5", Key = "#43318a", Chosen = "#8a6cf0", Pale = "#b9a9ee", Lit = "#ffd032", Dark = "#3a1c00", Critical = "#c5183e";

    static readonly Sprite flat = Sprite.Draw("flat key", """<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 60 60" data-edges="20"><rect width="60" height="60" rx="18" fill="#fff"/></svg>""");

    // From Verbose to Critical: the log's own colours can't be read on the dark.
    static readonly Colour[] levels = ["#a494dc", "#ffffff", "#ffd85a", "#ff9a8a", Critical];

    /// <summary>How a line of that colour looks here, and whether it stands on a red bar.</summary>
    public static (Colour Colour, bool IsCritical) Of(string logColour)
    {
        for (int i = 0; i < levels.Length; i++)
            if (LogConfig.ColorOf((Logs.LogLevel)i) == logColour) return (levels[i], i == levels.Length - 1);
        return (logColour, false);
    }

    static SceneObject Flat(string name, float width, float height, Colour colour) =>
        new(name) { new Rect { Size = new(width, height) }, new Image { Sprite = flat, Colour = colour } };

    static SceneObject Words(string text, float size, Colour colour, Weight weight = Weight.Text, float width = 0)
    {
        var words = new SceneObject("Text") { new Rect(), new Text(text) { Size = size, Colour = colour, Weight = weight, Align = Anchor.Left } };
        if (width > 0) words.Sized(width, size * 1.4f);
        else words.Get<Text>()!.Hugs = true;
        return words;
    }

    static SceneObject KeyOf(string name, float width, float height = 70, Colour? colour = null, Colour? letters = null) =>
        Flat(name, width, height, colour ?? Key).With(Words(name, height * .5f, letters ?? Pale, Weight.Display).Hold(Anchor.Middle))
            .With(_ => new Button { Colours = ControlColours.None });

    public static void Press(SceneObject key, bool chosen) => Paint(key, chosen ? Chosen : Key, chosen ? Colour.White : Pale);
    public static void Light(SceneObject key, bool lit) => Paint(key, lit ? Lit : Key, lit ? Dark : Pale);

    static void Paint(SceneObject key, Colour face, Colour letters)
    {
        key.Get<Image>()!.Colour = face;
        key.GetInChildren<Text>(true)!.Colour = letters;
    }

    [Template("ZKDebugCanvas")]
    static SceneObject Console()
    {
        var keys = new[] { KeyOf("Log", 114), KeyOf("Log settings", 268), KeyOf("Build", 138), KeyOf("Ads, raw", 196), KeyOf("Ads, parsed", 252) };
        var rows = new SceneObject("Rows") { new Rect(), new Engine.Column { Hugs = true, Stretches = true } };
        var (build, raw, parsed) = (Page(), Page(), Page());
        var settings = Settings(out var levels, out var all, out var sources, out var remote);
        SceneObject[] views = [Scroll("Logs", rows).With(_ => new ZKDebugUILogs()), settings, Scroll("Build", build), Scroll("Raw", raw), Scroll("Parsed", parsed)];
        foreach (var view in views[1..]) view.Active = false;

        var (frames, memory) = (Words("", 30, "#8ff0dc", Weight.Text), Words("", 30, "#8ff0dc", Weight.Text));
        var clear = KeyOf("Clear", 146, colour: "#d91f4e", letters: Colour.White);
        var close = Kit.Cross(72);
        var info = Words("", 30, "#7a66b8");
        var panel = Flat("Panel", 1840, 1000, Night).Hold(Anchor.Middle)
            .With(Kit.Row(12, keys).Hold(Anchor.UpperLeft, 32, -30))
            .With(views)
            .With(Kit.Row(24, frames, memory, clear, close).Hold(Anchor.UpperRight, -32, -28))
            .With(info.Hold(Anchor.LowerRight, -32, 24));
        panel.Get<Image>()!.Edges = 28 / 18f;
        panel.Active = false;

        var button = Flat("Console", 72, 72, Chosen).With(Words(">", 44, Colour.White, Weight.Display).Hold(Anchor.Middle));
        var canvas = new SceneObject("ZKDebugCanvas") { new Canvas { Order = 1000 }, panel, button };
        panel.Add(new PerformanceDebugUI { FpsText = frames.Get<Text>()!, MemoryText = memory.Get<Text>()! });
        info.Add(new BuildInfoUI());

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
        button.Add(new Button { Colours = ControlColours.None });
        On(button, console.Toggle);
        On(close, console.Toggle);
        On(clear, console.OnPressClearLogs);
        return canvas;
    }

    static SceneObject Page()
    {
        var page = Words("", 30, Colour.White, width: 1740);
        (page.Get<Text>()!.Wraps, page.Get<Text>()!.Hugs, page.Get<Text>()!.Align) = (true, true, Anchor.UpperLeft);
        return page;
    }

    static SceneObject Scroll(string name, SceneObject content)
    {
        var rect = content.Rect;
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot, rect.SizeDelta, rect.AnchoredPosition) = (Anchor.UpperLeft, Anchor.UpperRight, Anchor.Top, default, default);
        return new SceneObject(name) { Rect.Filling(24, 134, 24, 82), new Mask(), new ScrollView { Content = rect, Vertical = true }, content };
    }

    static SceneObject Row()
    {
        var bar = Flat("Row", 1792, 56, Colour.Clear);
        bar.Get<Image>()!.TakesTouches = false;
        return bar.With(
            Words("", 30, "#7a66b8", width: 230).Hold(Anchor.Left, 17),
            Words("", 32, Colour.White, Weight.Display, 330).Hold(Anchor.Left, 261),
            Words("", 32, Colour.White, width: 1180).Hold(Anchor.Left, 600)).With(_ => new LogRow());
    }

    static SceneObject Small(SceneObject o)
    {
        o.LocalScale = new(.74f);
        return o;
    }

    static SceneObject Source(string name) => Kit.Box(name, 440, 92, Small(Kit.Switch(true)).Hold(Anchor.Left), Words(name, 38, Colour.White).Hold(Anchor.Left, 142));

    static SceneObject Settings(out SceneObject[] levels, out Toggle all, out SceneObject sources, out Toggle remote)
    {
        levels = [.. new[] { "Verbose", "Info", "Warning", "Error", "Critical" }.Select(level => KeyOf(level, 250, 84))];
        var (everything, sending) = (Source("All"), Small(Kit.Switch(false)));
        (all, remote) = (everything.GetInChildren<Toggle>(true)!, sending.Get<Toggle>()!);
        sources = Kit.Grid(4, new(440, 92), 20, everything);
        SceneObject Heading(string words, float y) => Words(words, 40, Colour.White, Weight.Display).At(40, y);
        return new SceneObject("Settings")
        {
            Rect.Filling(), Heading("From this level up", 146), Kit.Row(16, levels).At(38, 210), Heading("From these sources", 356),
            sources.At(44, 418), Heading("Send to the remote log", 694), sending.At(44, 768),
        };
    }
}
