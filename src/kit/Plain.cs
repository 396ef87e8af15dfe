namespace Engine;

/// <summary>Flat and dark widgets for consoles and workshops, so that nobody takes them for the game. Their words are the makers' own and aren't translated.</summary>
public static class Plain
{
    public static readonly Colour
        Night = "#2a1c62f5", Well = "#160c3c", Key = "#43318a", Chosen = "#8a6cf0", Pale = "#b9a9ee", Faint = "#7a66b8",
        Lit = "#ffd032", Green = "#2a9d3c", Red = "#d91f4e", Mint = "#8ff0dc";

    static readonly Colour onLit = "#3a1c00";
    static readonly ControlColours colours = new(Ink.Plain, new(Colour.White, 0, "#ffffff18"), new("#d0c4f0"), "#2a1c62b0");
    static readonly Sprite flat = Sprite.Draw("flat key", """<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 60 60" data-edges="20"><rect width="60" height="60" rx="18" fill="#fff"/></svg>""");

    /// <summary>A field of one colour with round corners.</summary>
    public static SceneObject Flat(string name, float width, float height, Colour colour, float round = 18) =>
        new(name) { new Rect { Size = new(width, height) }, new Image { Sprite = flat, Colour = colour, Edges = round / 18 } };

    public static SceneObject Panel(float width, float height, params ReadOnlySpan<SceneObject> children) =>
        Flat("Panel", width, height, Night, 28).With(children);

    /// <summary>As wide as its letters need, or shrinking into the width that is given.</summary>
    public static SceneObject Words(string text, float size, Colour? colour = null, Weight weight = Weight.Text, float width = 0)
    {
        var words = new SceneObject("Text") { new Rect(), new Text(text) { Size = size, Colour = colour ?? Colour.White, Weight = weight, Align = Anchor.Left } };
        var shown = words.Get<Text>()!;
        if (width == 0) shown.Hugs = true;
        else (shown.Wraps, shown.Smallest, words.Rect.Size) = (false, .7f, new(width, size * 1.4f));
        return words;
    }

    /// <summary>A small button, named after its word.</summary>
    public static SceneObject Button(string word, float width, float height = 48, Colour? colour = null) =>
        Flat(word, width, height, colour ?? Key, height / 4).With(Words(word, height * .5f, colour is null ? Pale : Colour.White, Weight.Display).Hold(Anchor.Middle))
            .With(_ => new Button { Colours = colours });

    /// <summary>A button that stays lit while it's on.</summary>
    public static SceneObject Toggle(string word, float width, float height = 48, bool on = false)
    {
        var lit = Flat("Lit", width, height, Chosen, height / 4).With(Words(word, height * .5f, Colour.White, Weight.Display).Hold(Anchor.Middle)).Hold(Anchor.Middle);
        lit.Get<Image>()!.TakesTouches = false;
        return Flat(word, width, height, Key, height / 4).With(Words(word, height * .5f, Pale, Weight.Display).Hold(Anchor.Middle), lit)
            .With(_ => new Toggle { Mark = lit, IsOn = on, Colours = colours });
    }

    /// <summary>A line to write in.</summary>
    public static SceneObject Field(string value, float width, float height, string hint = "")
    {
        var (label, ghost) = (new Text { Size = height * .5f, Weight = Weight.Text }, Words(hint, height * .5f, Faint).Hold(Anchor.Left));
        var window = new SceneObject("Window") { Rect.Filling(height / 4, 2, height / 4, 2), new Mask(), ghost, new SceneObject("Label") { Rect.Filling(), label } };
        return Flat("Field", width, height, Chosen.WithAlpha(.5f), height / 4).With(new SceneObject("Well") { Rect.Filling(2), new Image { Sprite = flat, Colour = Well, Edges = height / 80, TakesTouches = false } }, window)
            .With(_ => new TextField { Label = label, Hint = ghost, Value = value, Colours = colours });
    }

    public static SceneObject Slider(float min, float max, float value, float width, float height, bool whole = true)
    {
        SceneObject Line(string name, Colour colour) => new(name) { Rect.Filling(), new Image { Sprite = flat, Colour = colour, Edges = .2f, TakesTouches = false } };
        var (bar, knob) = (Line("Bar", Chosen), Flat("Knob", height * .5f, height * .5f, Colour.White, height * .25f).Hold(Anchor.Left));
        (knob.Rect.Pivot, knob.Get<Image>()!.TakesTouches) = (Anchor.Middle, false);
        var way = new SceneObject("Way") { Rect.Filling(height / 4, height * .42f, height / 4, height * .42f), Line("Groove", Well), bar, knob };
        return Kit.Box("Slider", width, height, way).With(_ => new Slider { Bar = bar.Rect, Knob = knob.Rect, Min = min, Max = max, Whole = whole, Value = value, Colours = colours });
    }

    /// <summary>One of several, chosen from a list that opens below.</summary>
    public static SceneObject DropDown(float width, float height, params string[] options)
    {
        var label = Words("", height * .5f, width: width - height).Hold(Anchor.Left, height / 4);
        var sign = Kit.Picture("icons/arrow", height * .5f).Hold(Anchor.Right, -height / 4).Turned(-90);
        return Flat("DropDown", width, height, Key, height / 4).With(label, sign).With(_ => new DropDown
        {
            Label = label.Get<Text>()!,
            Panel = () => Flat("Panel", width, height, Well, height / 4),
            Line = text => Flat("Line", width, height, Colour.Clear, height / 4).With(Words(text, height * .5f, width: width - height).Hold(Anchor.Left, height / 4)).With(_ => new Button { Colours = colours }),
            Options = options,
            Value = 0,
            Colours = colours,
        });
    }

    /// <summary>Rows that scroll when there are too many. New ones go into <c>Below("Content")</c>.</summary>
    public static SceneObject List(float width, float height, float spacing = 6, params ReadOnlySpan<SceneObject> rows) =>
        Kit.List(width, height, spacing, rows);

    /// <summary>The button of what is shown.</summary>
    public static void Press(SceneObject button, bool chosen) => Dye(button, chosen ? Chosen : Key, chosen ? Colour.White : Pale);

    /// <summary>The button of something that is switched on.</summary>
    public static void Light(SceneObject button, bool lit) => Dye(button, lit ? Lit : Key, lit ? onLit : Pale);

    static void Dye(SceneObject button, Colour face, Colour letters)
    {
        button.Get<Image>()!.Colour = face;
        button.GetInChildren<Text>(true)!.Colour = letters;
    }
}
