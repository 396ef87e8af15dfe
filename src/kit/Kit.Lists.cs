namespace Engine;

public static partial class Kit
{
    /// <summary>Widgets one below the other that scroll when there are too many. New ones go into <c>Below("Content")</c>.</summary>
    public static SceneObject List(float width, float height, float spacing, params ReadOnlySpan<SceneObject> children) =>
        Scrolling(width, height, new Rect { AnchorMin = Anchor.UpperLeft, AnchorMax = Anchor.UpperRight, Pivot = Anchor.Top, SizeDelta = default },
            new Column { Spacing = spacing, Hugs = true, Margins = new(0, 10, 0, 10) }, children);

    /// <summary>Widgets side by side that scroll when there are too many.</summary>
    public static SceneObject Strip(float width, float height, float spacing, params ReadOnlySpan<SceneObject> children) =>
        Scrolling(width, height, new Rect { AnchorMin = Anchor.LowerLeft, AnchorMax = Anchor.UpperLeft, Pivot = Anchor.Left, SizeDelta = default },
            new Row { Spacing = spacing, Hugs = true, Margins = new(10, 0, 10, 0) }, children);

    static SceneObject Scrolling(float width, float height, Rect held, Line line, ReadOnlySpan<SceneObject> children)
    {
        var content = new SceneObject("Content") { held, line };
        var list = new SceneObject("List") { new Rect { Size = new(width, height) }, new Mask(), content.With(children) };
        return list.With(_ => new ScrollView { Content = held, Vertical = line is Column, Horizontal = line is Row });
    }

    /// <summary>A number between two others, to be pulled.</summary>
    public static SceneObject Slider(float min, float max, float value, float width, bool whole)
    {
        var bar = new SceneObject("Bar") { Rect.Filling(), new Image { Sprite = Shapes.Gold(shine: true), Edges = .4f, TakesTouches = false } };
        var knob = Shape("Knob", Shapes.Round("#ffffff", Paint.Violet), 64, 64, touches: false).Hold(Anchor.Left);
        knob.Rect.Pivot = Anchor.Middle;
        var way = new SceneObject("Way") { Rect.Filling(20, 0, 20, 0), knob };
        var groove = new SceneObject("Groove") { Rect.Filling(0, 14, 0, 14), new Image { Sprite = Shapes.Groove, Edges = .56f, TakesTouches = false }, new SceneObject("Room") { Rect.Filling(6), bar } };
        return Box("Slider", width, 64, groove, way).With(_ => new Slider { Bar = bar.Rect, Knob = knob.Rect, Min = min, Max = max, Whole = whole, Value = value });
    }

    /// <summary>A line to write in, and what stands there while it's empty.</summary>
    public static SceneObject Field(string hint, string value, float width, float height = 84)
    {
        float letters = height * .5f;
        var label = new Text { Size = letters, Colour = Paint.Ink, Weight = Weight.Text };
        var ghost = Label(hint, letters, "#b9a8dc").Aligned(Anchor.Left);
        var window = new SceneObject("Window") { Rect.Filling(24, 4, 24, 4), new Mask(), Fitted(ghost, 0, 0, 0, 0), new SceneObject("Label") { Rect.Filling(), label } };
        return Shape("Field", Shapes.Box("#ffffff", "#f7f0ff", "#8a6cf0", 5, 24), width, height)
            .With(window).With(_ => new TextField { Label = label, Hint = ghost, Value = value });
    }

    /// <summary>One of several, chosen from a list that opens below.</summary>
    public static SceneObject DropDown(float width, params string[] options)
    {
        const float Height = 84;
        SceneObject Word(string text) => Fitted(Number(text, 40, edgeWidth: 0), 24, 0, 24, 0);
        SceneObject Line(string text)
        {
            var word = Word(text);
            (word.Get<Text>()!.Colour, word.Get<Text>()!.Align) = (Paint.Ink, Anchor.Left);
            return Shape("Line", Shapes.Box("#fffaf0", "#fffaf0", "#fffaf0", 0, 16), width, Height * .8f).With(word).With(_ => new Button());
        }
        var label = Word("");
        (label.Get<Text>()!.Colour, label.Get<Text>()!.Align) = (Paint.Ink, Anchor.Left);
        var drop = Shape("DropDown", Shapes.Box("#ffffff", "#f0dcf8", "#8a6cf0", 5, 24), width, Height)
            .With(label, Shape("Sign", Shapes.Round("#8a6cf0", Paint.Violet), 56, 56, touches: false).With(Picture("icons/arrow", 36).Hold(Anchor.Middle)).Hold(Anchor.Right, -14).Turned(-90));
        return drop.With(_ => new DropDown
        {
            Label = label.Get<Text>()!,
            Panel = () => Shape("Panel", Shapes.Box("#fffaf0", "#ffeed0", "#8a6cf0", 6, 28), width, Height),
            Line = Line,
            Options = options,
            Value = 0,
        });
    }
}
