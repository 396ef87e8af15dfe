/*
 * Sets out widgets of the kit in four sheets side by side, with sample values and no handlers.
 * Sheet gives the four their common margins and panel. Endless, Sum and Sleeping make widgets that
 * need a further step after they are built, so that Build can stay a single expression.
 */
using Lunvik.Shop;

namespace Lunvik.Gallery;

/// <summary>Each widget of the kit once.</summary>
static class WidgetPage
{
    /// <summary>
    /// The bars get their fill apart from their labels: .6 is 18/30 and .72 is 18/25. The list's
    /// twelve lines of 96, with 12 between, come to 1284 in a height of 310, so there is something
    /// to scroll.
    /// </summary>
    public static SceneObject Build() => Kit.Row(24,
        Sheet(
            Kit.Counter("icons/heart", "5"),
            Kit.Counter("icons/coin", "2,450", 276),
            Kit.Prize("icons/gem", "+15"),
            Kit.Clock("12:45"),
            Kit.Plate("Level 30"),
            Kit.Row(Kit.Badge("3"), Kit.Goal("pieces/pear", "24"), Kit.Goal("pieces/lemon", "")),
            Kit.Progress(400, 64, .6f, "18/30"),
            Kit.Chest("18/25", .72f, 400)),
        Sheet(
            Kit.Button("Play"),
            Kit.Button("Options", Look.Blue, 360, 128, "icons/gear"),
            Kit.Button("Give up", Look.Red, 300, 112),
            Sleeping(Kit.Button("Collect", Look.Green, 340, 128)),
            Kit.Price("Refill", "12", Look.Green, 420, 140),
            Kit.Row(Kit.IconButton("icons/map"), Kit.IconButton("icons/check", Look.Green), Kit.Cross())),
        Sheet(
            Kit.Row(Kit.Switch(true), Kit.Switch(false)),
            Kit.Slider(0, 10, 4, 380, whole: true),
            Kit.Field("Your name", "", 380),
            Kit.DropDown(380, "Strawberry", "Lemon", "Pear", "Grapes"),
            Kit.Option("English", 360, 92).Picked(),
            Kit.List(380, 310, 12, [.. Enumerable.Range(1, 12).Select(i => Kit.Button("Line " + i, Look.Blue, 340, 96))])),
        Sheet(
            Kit.Row(20, Kit.Card(CardLook.Plain, 120, 140), Kit.Card(CardLook.Green, 120, 140), Kit.Card(CardLook.Gold, 120, 140)),
            Kit.Choice("boosters/mallet", "4"),
            Kit.Stage(400, 180, Endless("strawberry", "lemon", "pear", "grapes", "blueberry", "persimmon").Hold(Anchor.Middle)),
            Sum("Bonus", "50"),
            Kit.Bubble(360, 120, new(40, 170), Kit.Sentence("Lovely!", 44, 320).Hold(Anchor.Middle))))
        .Hold(Anchor.Middle, 0, 20);

    static SceneObject Sheet(params ReadOnlySpan<SceneObject> widgets)
    {
        var sheet = Kit.Column(22, widgets);
        sheet.Get<Column>()!.Margins = new(26, 40, 26, 40);
        sheet.Add(new Image("ui/panel") { Edges = .6f });
        return sheet;
    }

    static SceneObject Endless(params ReadOnlySpan<string> pieces)
    {
        // Six pictures of 100 with 16 after each make a round of 696, well over the 380 that the
        // mask leaves visible.
        var strip = Kit.Box("Endless", 380, 110).With(_ => new Mask())
            .With(_ => new CircularScrollView { Spacing = 16, SnapAtCenter = true, SnapSpeed = 14, Inertia = true, DecelerationRate = 6 });
        // A lambda cannot capture a span, so the pictures are added in a loop once the box stands.
        foreach (string piece in pieces) strip.Add(Kit.Picture("pieces/" + piece, 100));
        return strip;
    }

    static SceneObject Sum(string term, string amount)
    {
        var sum = Kit.Sum(term);
        // The text is found by name, so this depends on Kit.Sum calling it "Amount".
        sum.Text("Amount").Value = amount;
        return sum;
    }

    static SceneObject Sleeping(SceneObject button)
    {
        // Shows how a button looks while it cannot be pressed.
        button.Get<Button>()!.Interactable = false;
        return button;
    }
}
