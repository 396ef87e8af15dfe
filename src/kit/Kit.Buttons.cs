namespace Engine;

public static partial class Kit
{
    // From this height on a green button is the screen's main one, and sounds like it.
    const float MainHeight = 150;

    /// <summary>A button with a word, and a sign before it if it has one. The word shrinks when it finds no room.</summary>
    public static SceneObject Button(string term, Look look = Look.Green, float width = 440, float height = 152, string? icon = null, float letters = 0)
    {
        if (letters == 0) letters = height * .75f - 32;
        var word = Title(term, letters, EdgeOf(look));
        var face = Face(look, width, height);
        if (look == Look.Green && height >= MainHeight) face.Sounding("sfx_interface_play_button");
        // The lip below the face isn't a part of its middle.
        if (icon is null) return face.With(Fitted(word, letters * .45f, 0, letters * .45f, height * .08f));
        // A letter has an edge, and a picture air round it.
        return face.With(Snug(Row(12, Picture(icon, letters * 1.15f), word), 32, 32 + letters * .2f, height * .08f));
    }

    /// <summary>What it costs in gems stands on the button.</summary>
    public static SceneObject Price(string term, string amount, Look look = Look.Green, float width = 440, float height = 152)
    {
        float letters = height * .5f - 14;
        var price = Row(8, Picture("icons/gem", letters * 1.3f), Number(amount, letters, EdgeOf(look), .15f).Named("Price"));
        return Face(look, width, height).With(Snug(term == "" ? price : Row(letters * .3f, Title(term, letters, EdgeOf(look)), price), 30, 30, height * .08f));
    }

    /// <summary>Pictures say what it does.</summary>
    public static SceneObject Button(Look look, float width, float height, params ReadOnlySpan<SceneObject> pictures) =>
        Face(look, width, height).With(Snug(Row(20, pictures), 26, 26, height * .08f));

    /// <summary>A square button with a sign on it.</summary>
    public static SceneObject IconButton(string icon, Look look = Look.Blue, float size = 104, float part = .6f, bool mirrored = false)
    {
        var sign = Picture(icon, size * part).Hold(Anchor.Middle, 0, size * .055f);
        return Face(look, size, size * 1.05f, size / 140).With(mirrored ? sign.Mirrored() : sign);
    }

    /// <summary>The way out of a popup.</summary>
    public static SceneObject Cross(float size = 100) => IconButton("icons/cross", Look.Red, size).Named("Close").Sounding("sfx_interface_generic_close_button");

    /// <summary>The way on from a picture or a feast.</summary>
    public static SceneObject Next(float size) => IconButton("icons/arrow", Look.Green, size, .66f).Named("Next");

    /// <summary>Past a story or a feast, in the upper right corner. In some languages that is a long word.</summary>
    public static SceneObject Skip() => Button("skip", Look.Blue, 272, 108).Named("Skip").Hold(Anchor.UpperRight, -30, -28);

    /// <summary>A button or toggle that is heard by another cue than its kind.</summary>
    public static SceneObject Sounding(this SceneObject control, string cue)
    {
        control.Get<DefaultSFXButton>()!.defaultSFX = cue;
        return control;
    }

    static SceneObject Face(Look look, float width, float height, float edges = 0)
    {
        string drawing = "ui/button-" + look.ToString().ToLowerInvariant();
        if (edges == 0) edges = MathF.Min(1.15f, height / 124);
        var face = Shape("Face", Sprite.At(drawing + "#face.."), width, height, edges, touches: false);
        face.Rect.Fill();
        return Shape(look + "Button", Sprite.At(drawing + "#..face"), width, height, edges).With(face).Pressable(face.Get<Image>(), 12 * edges);
    }

    static SceneObject Pressable(this SceneObject o, Graphic? face = null, float lip = 0) =>
        o.With(_ => new Button { Face = face }).With(_ => new PressMotion { Lip = lip }).With(_ => new DefaultSFXButton());

    static Colour EdgeOf(Look look) => look switch { Look.Green => Paint.Leaf, Look.Red => Paint.Wine, _ => Paint.Navy };

    /// <summary>Hangs something in the middle of its parent; when there is no room, all of it shrinks.</summary>
    static SceneObject Snug(SceneObject content, float left, float right, float bottom) =>
        new("Snug") { Rect.Filling(left, 0, right, bottom), new Snug(), content };
}
