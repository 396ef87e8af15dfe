namespace Engine;

public static partial class Kit
{
    const float RibbonReach = 70, RibbonRise = 36, RibbonHeight = 168;

    /// <summary>The paper that popups and windows are made of.</summary>
    public static SceneObject Panel(float width, float height, params ReadOnlySpan<SceneObject> children) =>
        Shape("Panel", Sprite.At("ui/panel"), width, height, 1.1f).With(children);

    /// <summary>A title on a ribbon.</summary>
    public static SceneObject Ribbon(string term, float width, float height = RibbonHeight, float letters = 84) =>
        Shape("Ribbon", Sprite.At("ui/ribbon"), width, height, height / 131)
            .With(Fitted(Title(term, letters, Paint.Wine, .14f).Named("Title"), height * .6f, 0, height * .6f, height * .16f));

    /// <summary>A popup over the darkened screen. What it holds stands in a column, and the panel grows with it.</summary>
    public static SceneObject Popup(string title, params ReadOnlySpan<SceneObject> content)
    {
        var panel = new SceneObject("Panel")
        {
            new Rect(),
            new Image("ui/panel") { Edges = 1.1f },
            new Column { Hugs = true, Spacing = 44, Margins = new(70, 156, 70, 60) },
        };
        return Popup(title, panel.With(content));
    }

    /// <summary>A popup of a fixed size. What it holds is put in place by hand, from the panel's upper left corner.</summary>
    public static SceneObject Popup(string title, float width, float height, params ReadOnlySpan<SceneObject> content) =>
        Popup(title, Panel(width, height, content));

    /// <summary>A small popup that asks something: who asks, up to three short lines, and the answers.</summary>
    public static SceneObject Question(string title, string sentence, SceneObject who, params ReadOnlySpan<SceneObject> answers) =>
        Popup(title, Row(who, Sentence(sentence, 46, 336).Aligned(Anchor.Left)), Row(answers));

    static SceneObject Popup(string title, SceneObject panel)
    {
        var ribbon = Ribbon(title, 0);
        var rect = ribbon.Rect;
        // It follows the panel's width, whatever that becomes.
        rect.AnchorMin = Anchor.UpperLeft;
        rect.AnchorMax = Anchor.UpperRight;
        rect.Pivot = Anchor.Top;
        rect.IsFree = true;
        (rect.OffsetMin, rect.OffsetMax) = (new(-RibbonReach, RibbonRise - RibbonHeight), new(RibbonReach, RibbonRise));
        panel.Add(ribbon);
        // The bar of counters stays in sight above it.
        panel.Rect.AnchoredPosition = new(0, -55);
        return Over(Paint.Dark, panel).Named("Popup").Roomy().With(_ => new PopupMotion());
    }

    /// <summary>A screen round a panel that is larger where the window is high.</summary>
    /// <param name="width">What a screen without a panel needs at least.</param>
    public static SceneObject Roomy(this SceneObject screen, float width = 0) => screen.With(_ => new RoomyPopup { Width = width });

    /// <summary>Adds the way out to a popup, on the right end of its ribbon.</summary>
    public static SceneObject WithCross(this SceneObject popup)
    {
        var cross = Cross();
        popup.Below("Panel").Add(cross.Hold(Anchor.UpperRight, 96, 74));
        return popup;
    }

    /// <summary>Something in the middle of the screen, over a shade that keeps touches from all behind.</summary>
    public static SceneObject Over(Colour shade, params ReadOnlySpan<SceneObject> children)
    {
        var dark = new SceneObject("Dark") { Rect.Filling(-2), new CanvasGroup(), new Image { Colour = shade } };
        return new SceneObject("Screen") { Rect.Filling(), new CanvasGroup(), dark }.With(children);
    }

    /// <summary>A quiet place on the paper, for what is only shown.</summary>
    public static SceneObject Tray(float width, float height, params ReadOnlySpan<SceneObject> children) =>
        Shape("Tray", Shapes.Tray(36), width, height, touches: false).With(children);

    /// <summary>Paper on paper: something that can be chosen or bought.</summary>
    public static SceneObject Card(CardLook look, float width, float height, params ReadOnlySpan<SceneObject> children)
    {
        var card = Shape("Card", Shapes.Card(look, 32), width, height);
        card.Get<Image>()!.Beyond = 4;
        return card.With(children);
    }

    /// <summary>A place of honour with rays, for the one thing on offer.</summary>
    public static SceneObject Stage(float width, float height, params ReadOnlySpan<SceneObject> children) =>
        Shape("Stage", Shapes.Stage(new(width, height), "#ffffff", "#d9c6f8", "#cdb9ee", 44), width, height, touches: false).With(children);

    /// <summary>The coloured window in a card, brightest where the thing stands.</summary>
    public static SceneObject Window(Backdrop backdrop, float width, float height, params ReadOnlySpan<SceneObject> children)
    {
        var (light, deep) = backdrop switch
        {
            Backdrop.Mint => ("#e8fff6", "#9fe8dc"),
            Backdrop.Honey => ("#fffce6", "#ffdc8a"),
            Backdrop.Rose => ("#fff4f4", "#ffbcc4"),
            Backdrop.Sky => ("#f2fcff", "#a8dcfa"),
            _ => ("#fbf4ff", "#cdb9f8"),
        };
        return Shape("Window", Shapes.Stage(new(width, height), light, deep, null, 24), width, height, touches: false).With(children);
    }
}

/// <summary>Soft colours behind things in cards; never the same twice side by side.</summary>
public enum Backdrop { Mint, Honey, Rose, Sky, Lilac }
