/*
 * Lays out a title, a label and a sentence at six sizes, largest first, then puts longer samples
 * with markup, accents and digits below them.
 */
namespace Lunvik.Gallery;

/// <summary>Both pens at all sizes, with everything that a text can do.</summary>
static class LetterPage
{
    public static SceneObject Build()
    {
        var sheet = Kit.Panel(1800, 940).Hold(Anchor.Middle, 0, 20);
        float y = 40;
        foreach (float size in (ReadOnlySpan<float>)[100, 84, 56, 44, 34, 30])
        {
            sheet.With(
                Kit.Title("Pear 0123", size).At(60, y),
                Kit.Label("Cottage", size).At(660, y),
                Kit.Sentence("Hazel paints.", size, 0).At(1120, y));
            // The sizes add up to 348, so y ends at 40 + 348 * 1.35 = 509.8 and the samples below
            // start 20 further down.
            y += size * 1.35f;
        }
        return sheet.With(
            Kit.Sentence("A sentence breaks between <b>words</b>, and <color=#e0284e>what matters</color> has a colour of its own.", 44, 620).At(60, y + 20),
            Kit.Sentence("Příliš žluťoučký kůň, ŁÓDŹ, İstanbul, Ærø, ñandú, œuf, straße", 40, 620).At(740, y + 20),
            Kit.Number("1,234,567", 60).At(1420, y + 20),
            Kit.Title("Unknown: 漢", 60, Paint.Wine).At(1420, y + 120));
    }
}
