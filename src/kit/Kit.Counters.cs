using System.Numerics;

namespace Engine;

public static partial class Kit
{
    /// <summary>How much the player has of something, on a dark pill. A plus leads to where there is more.</summary>
    public static SceneObject Counter(string icon, string amount, float width = 216) => Box("Counter", width, 88,
        Shape("Pill", Sprite.At("ui/pill"), width - 30, 68, .94f, touches: false).At(30, 10),
        Picture(icon, 88).Named("Icon").Round(44, 44),
        Number(amount, 44).Named("Amount").Fitting(width - 138).Round(88 + (width - 142) / 2, 43),
        Picture("icons/plus", 54).Named("Plus").At(width - 50, 17)).Pressable();

    /// <summary>What is won or paid: the icon hangs over the left end of a dark pill.</summary>
    public static SceneObject Prize(string icon, string amount, float width = 250) => Box("Prize", width, 98,
        Shape("Pill", Sprite.At("ui/pill"), width - 36, 76, 1.05f, touches: false).At(36, 12),
        Picture(icon, 98).Named("Icon").At(0, 0),
        Number(amount, 50).Named("Amount").Fitting(width - 104).Round((width + 94) / 2, 50));

    /// <summary>What comes on top looks out from under a prize, which makes room for it.</summary>
    public static SceneObject WithExtra(this SceneObject prize, string amount)
    {
        const float Out = 166;
        var extra = Extra(prize.Rect.Width - 36 + Out, 76, Golden(amount, 50).Round(prize.Rect.Width - 36 + Out / 2, 38)).At(36, 12);
        prize.Add(extra);
        extra.ToBack();
        prize.Rect.AnchoredPosition -= new Vector2(Out / 2, 0);
        return prize;
    }

    /// <summary>What came on top because a level was hard, on a tag with a burr.</summary>
    public static SceneObject HardTag(string amount) => Extra(176, 68, Picture("icons/burr", 78).Hold(Anchor.Left, -38), Golden(amount, 46).Hold(Anchor.Middle, 14)).Turned(10);

    static SceneObject Extra(float width, float height, params ReadOnlySpan<SceneObject> children) =>
        Shape("Extra", Shapes.Box("#b05cf0", "#7426c8", Paint.Plum, 4, height * .45f), width, height, touches: false).With(children);

    static SceneObject Golden(string amount, float size)
    {
        var number = Number(amount, size, Paint.Plum).Named("Amount");
        number.Get<Text>()!.Colour = "#ffe45c";
        return number;
    }

    /// <summary>A part of a sum: what it's for, and how much.</summary>
    public static SceneObject Sum(string term) => Shape("Sum", Shapes.Tray(37), 308, 74, touches: false).With(
        Fitted(Label(term, 40, Paint.Ink).Aligned(Anchor.Left), 32, 0, 120, 2),
        Label("", 44).Named("Amount").Hold(Anchor.Right, -32, 2));

    /// <summary>The time that is left.</summary>
    public static SceneObject Clock(string time, float width = 300, float letters = 40) => Box("Clock", width, 84,
        Shape("Pill", Sprite.At("ui/pill"), width - 24, 68, .94f, touches: false).At(24, 8),
        Picture("icons/clock", 84).At(-8, 0),
        Number(time, letters, edgeWidth: 0).Named("Time").Round(width / 2 + 34, 42));

    /// <summary>A few words on a dark pill.</summary>
    public static SceneObject Plate(string term) => Plate(34, Title(term, 34));

    /// <summary>Words of that size on a dark pill.</summary>
    public static SceneObject Plate(float letters, params ReadOnlySpan<SceneObject> words) => new SceneObject("Plate")
    {
        new Rect(),
        new Image("ui/pill") { Edges = letters * 1.84f / 72, TakesTouches = false },
        new Row { Hugs = true, Margins = new(letters * .7f, letters * .26f, letters * .7f, letters * .28f) },
    }.With(words);

    /// <summary>A red disc with a number: what waits there, or how many the player has.</summary>
    public static SceneObject Badge(string amount, float size = 62) =>
        Shape("Badge", Disc, size, size, touches: false).With(Number(amount, size * .66f, Paint.Wine, .12f).Named("Amount").Hold(Anchor.Middle, 0, size * .01f));

    /// <summary>Takes the badge away when nothing waits.</summary>
    public static void Tell(this SceneObject badge, int waiting)
    {
        badge.Active = waiting > 0;
        badge.Text("Amount").Value = waiting.ToString(Localisation.Culture);
    }

    static Sprite Disc => Shapes.Round("#fb4663", Paint.Wine);

    /// <summary>A picture with a number over its lower right corner; a tick instead when it's reached.</summary>
    public static SceneObject Goal(string icon, string amount, float size = 112, float letters = 54)
    {
        var goal = Picture(icon, size).Named("Goal");
        return goal.With(
            Number(amount, letters).Named("Amount").Round(size * .96f, size * .96f - letters * .36f),
            Picture("icons/check", size * .62f).Named("Done").At(size * .56f, size * .42f).Shown(amount == ""));
    }

    /// <summary>A dark groove that fills with gold.</summary>
    public static SceneObject Progress(float width, float height, float part, string text = "")
    {
        float inset = height * .17f;
        var bar = new SceneObject("Bar") { Rect.Filling(), new Image { Sprite = Shapes.Gold(shine: text == ""), Edges = (height - 2 * inset) / 64, TakesTouches = false } };
        var groove = Shape("Progress", Shapes.Groove, width, height, height / 64, touches: false).With(new SceneObject("Room") { Rect.Filling(inset), bar });
        groove.Add(new ProgressBar { Bar = bar.Rect, Part = part });
        return groove.With(Number(text, height * .78f, edgeWidth: .26f).Named("Amount").Hold(Anchor.Middle));
    }

    /// <summary>On or off, to be built with or without a thing.</summary>
    public static SceneObject Shown(this SceneObject o, bool shown)
    {
        o.Active = shown;
        return o;
    }
}
