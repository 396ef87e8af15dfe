/*
 * Composes three popups and a sheet of lettering from Kit parts, with fixed words, numbers and
 * positions. A call builds a fresh tree and returns it for the caller to put into a scene. The
 * popups are single expressions, while Letters keeps a running height, so that the text below its
 * samples moves when a size changes.
 */
namespace Lunvik.Gallery;

/// <summary>Screens put together from the kit, to compare with those that were drawn by hand.</summary>
static class GalleryPages
{
    /// <summary>
    /// The chest's .72 is 18/25, written apart from its label, so the two must change together.
    /// </summary>
    public static SceneObject PreGame() => Kit.Popup("Level 24", 1240, 800,
        Kit.Tray(412, 272,
            Kit.Goal("pieces/strawberry", "30").At(36, 14), Kit.Goal("blockers/grass", "12").At(220, 14),
            Kit.Goal("blockers/crate-1", "11").At(36, 136), Kit.Goal("blockers/ice", "6").At(220, 136)).At(60, 156),
        Kit.Choice("boosters/seeds-stripes").Picked().At(510, 160),
        Kit.Choice("boosters/seeds-bombs", "2").At(740, 160),
        Kit.Choice("boosters/seeds-rainbow").Locked("Level 30").At(970, 160),
        Kit.Prize("icons/coin", "+50").At(140, 458),
        Kit.Chest("18/25", .72f, 668).At(510, 454),
        Kit.Button("Play", height: 164).At(400, 576)).WithStars().WithCross();

    /// <summary>
    /// The buttons differ in height but have their middles nearly level: 504 + 112 / 2 = 560 and
    /// 490 + 138 / 2 = 559.
    /// </summary>
    public static SceneObject Quit() => Kit.Popup("Leaving already?", 780, 690,
        Kit.Hero("hazel", "thinking").At(74, 160),
        Kit.Sentence("Your cottage waits for you, just like this.", 46, 336).Sized(336, 280).At(384, 160),
        Kit.Button("Quit", Look.Red, 272, 112).At(74, 504),
        Kit.Button("Stay", Look.Green, 336, 138).At(370, 490));

    /// <summary>Both pens at all sizes, with everything that a text can do.</summary>
    public static SceneObject Letters()
    {
        var sheet = Kit.Panel(1800, 1000).Hold(Anchor.Middle);
        float y = 40;
        foreach (float size in (ReadOnlySpan<float>)[112, 84, 56, 44, 34, 30])
        {
            sheet.With(
                Kit.Title("Prickle 0123", size).At(60, y),
                Kit.Label("Prickle Pear", size).At(700, y),
                Kit.Sentence("Hazel paints, Basil plants.", size, 0).At(1240, y));
            // The six sizes add up to 360, so y ends at 40 + 360 * 1.35 = 526 and the sentences
            // below start at 546.
            y += size * 1.35f;
        }
        return sheet.With(
            Kit.Sentence("A sentence breaks between <b>words</b>, and <color=#e0284e>what matters</color> has a colour of its own.", 44, 620).At(60, y + 20),
            Kit.Sentence("Příliš žluťoučký kůň, ŁÓDŹ, İstanbul, Ærø, ñandú, œuf, straße", 40, 620).At(740, y + 20),
            Kit.Number("1,234,567", 60).At(1420, y + 30), Kit.Title("What is 漢?", 60, Paint.Wine).At(1420, y + 130));
    }

    /// <summary>
    /// Terms and Privacy span the same width as the button above them: 306 + 20 + 306 = 632, which
    /// leaves 74 at either side of 780.
    /// </summary>
    public static SceneObject Settings() => Kit.Popup("Settings", 780, 910,
        Kit.Setting("icons/music", "Music", on: true).At(70, 176),
        Kit.Setting("icons/sound", "Sounds", on: true).At(70, 294),
        Kit.Setting("icons/bell", "Reminders", on: false).At(70, 412),
        Kit.Button("English", Look.Blue, 632, 128, "icons/globe").At(74, 556),
        Kit.Button("Terms", Look.Blue, 306, 108).At(74, 710),
        Kit.Button("Privacy", Look.Blue, 306, 108).At(400, 710)).WithCross();
}
