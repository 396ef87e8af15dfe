/*
 * Composes popups and overlays from Kit parts: before a level, on leaving, settings, shop, banner
 * and reward. The methods share no state, and a call builds a fresh tree. Where a screen repeats a
 * part, a local function builds it and its arguments hold what differs. PreGame and Settings place
 * their parts by fixed offsets, while the overlays lean more on anchors.
 */
namespace Lunvik.Gallery;

/// <summary>Screens of the kit alone, with words and numbers that stay: a test compares them with its pictures.</summary>
static class PopupPages
{
    /// <summary>
    /// The choices stand 230 apart, at 510, 740 and 970. The chest's .72 is 18/25 and has to change
    /// with its label.
    /// </summary>
    public static SceneObject PreGame() => Kit.Popup("Level 24", 1240, 800,
        Kit.Tray(412, 272,
            Kit.Goal("pieces/strawberry", "30").At(40, 14), Kit.Goal("blockers/grass", "12").At(224, 14),
            Kit.Goal("blockers/crate-1", "11").At(40, 136), Kit.Goal("blockers/ice", "6").At(224, 136)).At(60, 156),
        Kit.Choice("boosters/seeds-stripes").Picked().At(510, 160),
        Kit.Choice("boosters/seeds-bombs", "2").At(740, 160),
        Kit.Choice("boosters/seeds-rainbow").Locked("Level 30").At(970, 160),
        Kit.Prize("icons/coin", "+50").At(140, 458),
        Kit.Chest("18/25", .72f, 668).At(510, 454),
        Kit.Button("Play", height: 164).At(400, 576)).WithStars().WithCross();

    /// <summary>
    /// No positions are given here: Kit.Question takes the hero and the two buttons as they are and
    /// lays them out.
    /// </summary>
    public static SceneObject Quit() => Kit.Question("Leaving already?", "Your cottage waits for you, just like this.", Kit.Hero("hazel", "thinking"),
        Kit.Button("Quit", Look.Red, 272, 112),
        Kit.Button("Stay", Look.Green, 336, 138));

    /// <summary>
    /// The settings lie 118 apart. Terms and Privacy, with 20 between them, are as wide as the
    /// button above: 306 + 20 + 306 = 632.
    /// </summary>
    public static SceneObject Settings() => Kit.Popup("Settings", 780, 910,
        Kit.Setting("icons/music", "Music", on: true).At(70, 168),
        Kit.Setting("icons/sound", "Sounds", on: true).At(70, 286),
        Kit.Setting("icons/bell", "Reminders", on: false).At(70, 404),
        Kit.Button("English", Look.Blue, 632, 128, "icons/globe").At(74, 542),
        Kit.Button("Terms", Look.Blue, 306, 108).At(74, 694),
        Kit.Button("Privacy", Look.Blue, 306, 108).At(400, 694)).WithCross();

    public static SceneObject Shop()
    {
        // The card's 290 is the window's 254 with 18 at either side, and the amount's 145 is half
        // of it, so these numbers must follow a change of the width.
        SceneObject Offer(Backdrop backdrop, string thing, string amount, SceneObject button) => Kit.Card(CardLook.Plain, 290, 640,
            Kit.Window(backdrop, 254, 330, Kit.Picture(thing, 196).Hold(Anchor.Middle)).At(18, 18),
            Kit.Number(amount, 78).Round(145, 420),
            button.Hold(Anchor.Bottom, 0, 24));
        // Six offers take 6 * 290 + 5 * 18 = 1830, more than the strip's 1400, so they do not fit
        // into it at once.
        var panel = Kit.Panel(1500, 800, Kit.Strip(1400, 680, 18,
            Offer(Backdrop.Mint, "icons/coin", "150", Kit.Button("Free", Look.Green, 254, 110)),
            Offer(Backdrop.Honey, "icons/heart", "1", Kit.Price("", "20", Look.Blue, 254, 110)),
            Offer(Backdrop.Rose, "boosters/mallet", "3", Kit.Price("", "45", Look.Blue, 254, 110)),
            Offer(Backdrop.Sky, "boosters/pinwheel", "3", Kit.Price("", "60", Look.Blue, 254, 110)),
            Offer(Backdrop.Lilac, "boosters/watering-can", "3", Kit.Price("", "60", Look.Blue, 254, 110)),
            Offer(Backdrop.Mint, "shop/jar", "500", Kit.Button("€4.99", Look.Blue, 254, 110))).Hold(Anchor.Middle, 16, -16));
        var tabs = Kit.Tabbed(panel, 90, ("icons/clock", "Daily"), ("icons/basket", "Bundles"), ("icons/gem", "Gems"));
        return Kit.Over(Paint.Dark, tabs.Hold(Anchor.Middle, 80, -30).With(
            Kit.Ribbon("Shop", 620, 150, 72).Hold(Anchor.Top, 0, 60), Kit.Cross().Hold(Anchor.UpperRight, 20, 36)));
    }

    public static SceneObject Banner()
    {
        // Shares its name with Kit.Goal, which it wraps: the unqualified calls below get a column
        // with the name under the goal.
        SceneObject Goal(string icon, string amount, string name) => Kit.Column(0, Kit.Goal(icon, amount, 144, 80), Kit.Label(name, 38));
        return Kit.Over(Paint.Dark, Kit.Banner("Level 24", "happy",
            Kit.Row(140, Goal("pieces/strawberry", "30", "strawberries"), Goal("blockers/grass", "12", "lawns"), Goal("blockers/ice", "6", "ice blocks")).Hold(Anchor.Middle, 300, -26)));
    }

    public static SceneObject Reward()
    {
        // Thing and amount are both anchored to the card and not to each other, so the amounts
        // line up across the row whatever the things look like.
        SceneObject Card(string card, string thing, string amount) => Kit.Picture(card, 336, 448).With(
            Kit.Picture(thing, 220).Hold(Anchor.Middle, 0, 40), Kit.Number(amount, 85).Hold(Anchor.Bottom, 0, 40));
        return Kit.Feast(
            Kit.Row(40, Card("rewards/card-credit", "icons/coin", "250"), Card("rewards/card-booster", "boosters/mallet", "2"), Card("rewards/card-credit", "icons/gem", "15")).Hold(Anchor.Middle, 0, 110),
            Kit.Button("Collect", height: 164).Hold(Anchor.Bottom, 0, 116));
    }
}
