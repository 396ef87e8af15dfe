namespace Engine;

public static partial class Kit
{
    /// <summary>How much words may shrink where they have to fit.</summary>
    const float Smallest = .5f;

    /// <summary>White letters with a dark edge: titles, and whatever stands on colour.</summary>
    public static SceneObject Title(string term, float size = 84, Colour? edge = null, float edgeWidth = .15f) =>
        Words(term, new() { Size = size, Colour = Colour.White, Edge = edge ?? Paint.Violet, EdgeWidth = edgeWidth });

    /// <summary>Violet letters on paper: what a row or a card is called.</summary>
    public static SceneObject Label(string term, float size, Colour? colour = null) =>
        Words(term, new() { Size = size, Colour = colour ?? Paint.Heading });

    /// <summary>A sentence on paper. It breaks where its box ends.</summary>
    public static SceneObject Sentence(string term, float size, float width = 560) =>
        Words(term, new() { Size = size, Colour = Paint.Ink, Weight = Weight.Text, Smallest = .6f }, width);

    /// <summary>A number or a name that code sets: it isn't translated.</summary>
    public static SceneObject Number(string value, float size, Colour? edge = null, float edgeWidth = .17f) =>
        Plain(value, new() { Size = size, Colour = Colour.White, Edge = edge ?? Paint.Violet, EdgeWidth = edgeWidth, EvenDigits = true });

    static SceneObject Words(string term, Text text, float width = 0)
    {
        text.Value = term;
        return Plain(term, text, width).With(_ => new LocalisedText(term));
    }

    static SceneObject Plain(string value, Text text, float width = 0)
    {
        text.Value = value;
        text.Wraps = width > 0;
        var o = new SceneObject("Text") { new Rect(), text };
        if (width > 0) o.Rect.Width = width;
        else text.Hugs = true;
        return o;
    }

    /// <summary>Letters shrink where a word is wider than that.</summary>
    public static SceneObject Fitting(this SceneObject words, float width)
    {
        var text = words.Get<Text>()!;
        (text.Hugs, text.Smallest) = (false, Smallest);
        return words.Sized(width, text.Size * 1.4f);
    }

    /// <summary>Lets a text fill its parent but for a margin, and shrink when it finds no room there.</summary>
    static SceneObject Fitted(SceneObject words, float left, float top, float right, float bottom)
    {
        words.Rect.Fill(left, top, right, bottom);
        words.Get<Text>()!.Smallest = Smallest;
        return words;
    }
}
