using Lunvik.HUD;
using ZKQuorl.Services;

namespace Lunvik.QA;

/// <summary>How the testers' tools are laid out: a panel beside the scene, tabs on its left, and a line for each thing to do.</summary>
static class QALook
{
    public const float Width = 824, Height = 936;
    const float PanelWidth = 1172, PanelHeight = 1012, TabWidth = 250, TabHeight = 64;

    [Template("QATools/HouseScene")]
    static SceneObject House() => Panel("QATools/House/", "Saves", "Money", "Boosters", "Level", "House", "Switches", "Sound", "Speed", "Reminders", "Screenshots", "Screens", "Dialogues", "Thumbnails");

    /// <summary>The tools that need no house, for testers who don't want to play through the beginning first.</summary>
    [Template("QATools/Home")]
    static SceneObject Home() => Panel("QATools/House/", "Saves", "Money", "Boosters", "Level", "Switches", "Sound", "Speed", "Reminders", "Screenshots", "Screens", "Dialogues");

    [Template("QATools/Match3")]
    static SceneObject Match()
    {
        var panel = Panel("QATools/Match/", "Board", "End", "Speed", "Screenshots");
        panel.Below("Panel").Add(new Match3QAToolsController());
        var state = Plain.Words("", 44, Plain.Lit, Weight.Display).Hold(Anchor.Top, 0, -8);
        state.Active = false;
        return panel.With(state.With(_ => new StateText { text = state.Get<Text>()! })).With(_ => new Match3QATools { StateDisplayText = state.Get<Text>()! });
    }

    static SceneObject Panel(string folder, params ReadOnlySpan<string> tools)
    {
        var (tabs, shown) = (Kit.Column(8).Named("Tabs").At(30, 30).With(_ => new ToggleGroup()), Kit.Box("Tools", Width, Height).At(316, 36));
        var error = Plain.Words("", 24, "#ff9a8a", width: Width).At(316, 962).With(_ => new LastError());
        var container = Plain.Panel(PanelWidth, PanelHeight, tabs, shown, error).Hold(Anchor.Right, -34).With(_ => new QAToolsTouchLocker { touchLocker = Template.At("defaultLockScreen") });
        container.Active = false;
        // Beside the console's own.
        var opener = Plain.Flat("QA", 72, 72, Plain.Lit).Hold(Anchor.LowerLeft, 80).With(Plain.Words("QA", 34, "#3a1c00", Weight.Display).Hold(Anchor.Middle))
            .With(_ => new Button()).With(_ => new ToggleObjectButton { targets = [container] }).With(_ => new ShowOnDebugTools());
        Template[] templates = [.. tools.ToArray().Select(tool => (Template.At(folder + tool) ?? Template.At("QATools/House/" + tool))!)];
        return new SceneObject("QATools") { new Canvas { Order = 900 }, container, opener }.With(_ => new QAPanelsTool
        {
            qaTabsPanel = tabs, qaTabsPrefab = static name => Plain.Toggle(name, TabWidth, TabHeight), qaToolsPanel = shown, qaTools = templates, qaToolsContainer = container.Rect,
        });
    }

    /// <summary>A tool: its lines from the top down.</summary>
    public static SceneObject Tool(params ReadOnlySpan<SceneObject> lines)
    {
        var tool = Kit.Column(16, lines).At(0, 0);
        tool.Get<Column>()!.Align = Anchor.UpperLeft;
        return tool;
    }

    /// <summary>What it's about on the left, what can be done about it on the right.</summary>
    public static SceneObject Line(string what, params ReadOnlySpan<SceneObject> controls) =>
        Kit.Box(what, Width, 76, Plain.Words(what, 38, weight: Weight.Display).Named("What").Hold(Anchor.Left), Kit.Row(14, controls).Hold(Anchor.Right));

    /// <summary>The same, with a picture before it.</summary>
    public static SceneObject Line(string icon, string what, params ReadOnlySpan<SceneObject> controls)
    {
        var line = Line(what, controls);
        line.Below("What").Hold(Anchor.Left, 94);
        return line.With(Kit.Picture(icon, 72).Hold(Anchor.Left));
    }

    public static SceneObject Key(string word, float width, Colour? colour = null) => Plain.Button(word, width, 72, colour);

    public static SceneObject Plus(float width = 120) => Sign("+", width, Plain.Green);
    public static SceneObject Minus(float width = 120) => Sign("-", width, Plain.Red);

    static SceneObject Sign(string sign, float width, Colour colour)
    {
        var key = Key(sign, width, colour);
        key.GetInChildren<Text>(true)!.Size = 56;
        return key;
    }

    /// <summary>How much the player has of it now.</summary>
    public static SceneObject Balance(ZKCreditType credit, float width = 128) => Plain.Words("", 34, Plain.Mint, width: width).With(_ => new CurrencyDisplayPro { CreditType = credit });

    /// <summary>A sentence about what a control does.</summary>
    public static SceneObject Hint(string words)
    {
        var hint = Plain.Words(words, 28, Plain.Pale, width: Width);
        (hint.Get<Text>()!.Wraps, hint.Get<Text>()!.Hugs) = (true, true);
        hint.Rect.Size = new(Width, float.NaN);
        return hint;
    }

    /// <summary>A choice with its sign before it.</summary>
    [Template("QATools/Toggle")]
    public static SceneObject Choice() => Choice(Width);

    public static SceneObject Choice(float width)
    {
        var tick = Kit.Picture("icons/check", 40).Hold(Anchor.Middle);
        var box = Plain.Flat("Box", 44, 44, Plain.Key, 12).With(tick).Hold(Anchor.Left);
        box.Get<Image>()!.TakesTouches = false;
        var words = Plain.Words("", 29, width: width - 62).Hold(Anchor.Left, 62);
        var row = Plain.Flat("Choice", width, 52, Colour.Clear).With(box, words);
        var toggle = new Toggle { Mark = tick };
        return row.With(_ => toggle).With(_ => new ToggleElement { Toggle = toggle, text = words.Get<Text>()! });
    }
}
