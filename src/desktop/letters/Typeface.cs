using SkiaSharp;

namespace Desktop;

/// <summary>One weight of our typeface. Any thread may ask.</summary>
sealed class Typeface(Skeletons skeletons, string weight)
{
    const string Unknown = "□";

    // A wide shape takes long, and whoever only asks how wide a word is doesn't wait for it.
    readonly Lock one = new(), oneWide = new();
    readonly Pen pen = skeletons.Pen(weight);
    readonly Dictionary<string, Glyph> glyphs = [];
    readonly Dictionary<(string, string), float> gaps = [];
    readonly Dictionary<(string, float), SKPath> wide = [];

    public List<PlacedLetter> Set(string line, bool evenDigits)
    {
        lock (one)
        {
            var places = new List<PlacedLetter>(line.Length);
            float x = 0;
            string last = "";
            bool spaced = false;
            foreach (var rune in line.EnumerateRunes())
            {
                string letter = rune.ToString();
                if (letter is " " or "\u00a0")
                {
                    places.Add(new(letter, x / 1000, pen.Space / 1000));
                    x += pen.Space;
                    spaced = true;
                    continue;
                }
                var glyph = Get(letter);
                bool even = IsEven(letter);
                if (last != "") x += even || IsEven(last) ? pen.Gap / 2 : Gap(last, letter, spaced);
                float side = even ? (Get("0").Ink.Width - glyph.Ink.Width) / 2 : 0;
                places.Add(new(letter, (x + side) / 1000, glyph.Ink.Width / 1000));
                x += glyph.Ink.Width + 2 * side;
                (last, spaced) = (letter, false);
            }
            return places;

            bool IsEven(string letter) => evenDigits && char.IsAsciiDigit(letter[0]);
        }
    }

    /// <summary>A letter's outline with its left edge at 0, or the shape behind it: wider by an edge, a part of the size, and without holes.</summary>
    public SKPath Outline(string letter, float size, float edge)
    {
        Glyph glyph;
        lock (one) glyph = Get(letter);
        lock (oneWide)
        {
            var path = edge > 0 ? Wide(letter, glyph, edge) : glyph.Path;
            var scaled = new SKPath();
            path.Transform(SKMatrix.CreateScaleTranslation(size / 1000, -size / 1000, -glyph.Ink.Left * size / 1000, 0), scaled);
            return scaled;
        }
    }

    SKPath Wide(string letter, Glyph glyph, float edge)
    {
        if (wide.TryGetValue((letter, edge), out var path)) return path;
        using var paint = new SKPaint { Style = SKPaintStyle.StrokeAndFill, StrokeWidth = edge * 2000, StrokeJoin = SKStrokeJoin.Round };
        using var rough = Outlines.Unite(glyph.Path, 1, SKPathFillType.Winding);
        using var fat = paint.GetFillPath(rough) ?? new SKPath(rough);
        return wide[(letter, edge)] = Outlines.Unite(fat, .6f, SKPathFillType.Winding);
    }

    float Gap(string a, string b, bool spaced) => spaced ? (Gap(a, b) + pen.Gap) / 2 : Gap(a, b);

    float Gap(string a, string b) =>
        gaps.TryGetValue((a, b), out float gap) ? gap : gaps[(a, b)] = Glyph.Gap(Get(a), Get(b), pen.Gap);

    Glyph Get(string letter)
    {
        if (glyphs.TryGetValue(letter, out var glyph)) return glyph;
        if (skeletons.IsJoined(letter, out var parts)) return glyphs[letter] = Join(parts.Letter, parts.Mark);
        if (skeletons.Has(letter)) return glyphs[letter] = Glyph.Of(new Drawer(skeletons, pen).Draw(letter), Anchor(letter, '|', 0));
        if (letter == Unknown) throw new InvalidDataException($"the typeface has no {Unknown} to show for unknown letters");
        Log.Warning($"The typeface has no letter \"{letter}\"");
        return glyphs[letter] = Get(Unknown);
    }

    Glyph Join(string letter, string mark)
    {
        var (below, above) = (Get(letter), Get(mark));
        // An SKRect's Top is the lower edge here.
        bool stands = above.Ink.MidY > 0;
        float x = Anchor(letter, stands ? '^' : '_', below.Ink.MidX), y = stands ? below.Ink.Bottom + pen.Lift - above.Ink.Top : 0;
        using var moved = new SKPath();
        above.Path.Transform(SKMatrix.CreateTranslation(x, y), moved);
        using var both = below.Path.Op(moved, SKPathOp.Union) ?? new SKPath(below.Path);
        return below.Marked(above, x, y, Outlines.Unite(both, .1f, SKPathFillType.EvenOdd));
    }

    float Anchor(string letter, char kind, float otherwise)
    {
        float at = skeletons.Anchor(letter, kind, float.NaN);
        return float.IsNaN(at) ? otherwise : at * pen.Stretch;
    }
}
