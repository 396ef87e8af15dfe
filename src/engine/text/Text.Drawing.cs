/*
 * Draws the laid-out text from letter pictures painted at one pixel size. Draw brings the layout
 * up to date, lets Print choose pictures when the layout or the size calls for it, and then goes
 * over the same list for the edge and for the faces. Between printings the pictures are stretched
 * to the size needed.
 */
using System.Numerics;

namespace Engine;

public sealed partial class Text
{
    // Letters of one size follow the text's own for so many frames before they are painted anew: while it grows they are stretched.
    const int FramesOfRest = 3;
    const float Drop = .06f;

    /// <summary>
    /// Index counts in set.Letters, Place is on the baseline in the text's own units, and Back is
    /// null without an edge.
    /// </summary>
    readonly record struct Printed(int Index, LetterPicture Face, LetterPicture? Back, Vector2 Place, Colour? Colour);

    readonly List<Printed> print = [];
    float printSize, printUnits, restSize;
    int rested;
    bool isPrinted;

    public override void Draw(Brush brush)
    {
        Lay();
        var place = Object.Matrix;
        if (set.Letters.Count == 0 || !brush.Stands(place, Bounds.Grow(shown), out var stand)) return;
        float pixels = stand.Scale * shown;
        // Only the first printing looks at PixelsPerUnit, so a text that starts out scaled down
        // doesn't get tiny pictures. A new layout alone keeps the old pixel size.
        if (printSize == 0) Print(MathF.Max(pixels, shown * brush.PixelsPerUnit));
        else if (!isPrinted || Rests(pixels)) Print(isPrinted ? pixels : printSize);
        // Print rounds to eighths of a pixel, at most .0625 off, so fresh pictures pass the limit
        // of .1.
        bool exact = stand.IsUpright && MathF.Abs(pixels - printSize) < .1f && printUnits == shown;
        var edge = new Ink(Edge.WithAlpha(Edge.A * Colour.A), Light, Flash);
        if (EdgeWidth > 0)
        {
            // All edges come before any face, or the edge of one letter would cover its neighbour.
            Draw(brush, place, stand, exact, back: true, -Drop, edge);
            Draw(brush, place, stand, exact, back: true, 0, edge);
        }
        Draw(brush, place, stand, exact, back: false, 0, Ink);
    }

    void Draw(Brush brush, in Matrix4x4 place, in Stand stand, bool exact, bool back, float drop, Ink ink)
    {
        var world = World.Current;
        // Units for each pixel of a picture: 44 units painted at 88 pixels give .5.
        float unit = printUnits / printSize;
        foreach (var letter in print)
        {
            // The list is in order of Index, so the rest is hidden too. Written at 2.5 shows
            // letters 0, 1 and 2.
            if (letter.Index >= Written) return;
            if (!(back ? letter.Back! : letter.Face).TryFind(world, out var patch, out var area)) continue;
            // The ink carries over from letter to letter, so one without a colour must take the
            // text's own again.
            if (!back && letter.Colour is { } colour) ink = ink with { Tint = colour * Colour.White.WithAlpha(Colour.A) };
            else if (!back) ink = Ink;
            var at = letter.Place + new Vector2(0, drop * printUnits);
            if (exact) brush.Stamp(patch, Whole(stand.At + at * stand.Scale) + new Vector2(area.X, area.Y), stand.Depth, ink);
            else brush.Draw(patch, place, new(at.X + area.X * unit, at.Y + area.Y * unit, area.Width * unit, area.Height * unit), ink);
        }
    }

    static Vector2 Whole(Vector2 v) => new(MathF.Round(v.X), MathF.Round(v.Y));

    /// <summary>It has had another size for some frames.</summary>
    bool Rests(float pixels)
    {
        if (MathF.Abs(pixels - printSize) < .1f) return false;
        // Each new size starts the count again, so only the fourth frame in a row at the same size
        // gives true.
        if (pixels != restSize) (restSize, rested) = (pixels, 0);
        return ++rested > FramesOfRest;
    }

    /// <summary>Takes letters of about that many pixels.</summary>
    void Print(float pixels)
    {
        var stock = World.Current.Letters;
        print.Clear();
        (printSize, printUnits, isPrinted) = (MathF.Max(1, MathF.Round(pixels * 8) / 8), shown, true);
        for (int i = 0; i < set.Lines.Count; i++)
        {
            var (line, start) = (set.Lines[i], Start(i));
            for (int k = line.First; k < line.End; k++)
            {
                var letter = set.Letters[k];
                // Spaces need no picture, but k still counts them for Written.
                if (letter.IsSpace) continue;
                print.Add(new(
                    k, stock.Get(letter.Letter, letter.Weight, printSize, 0),
                    EdgeWidth > 0 ? stock.Get(letter.Letter, letter.Weight, printSize, EdgeWidth / 2) : null,
                    start + new Vector2((letter.At - line.Left) * shown, 0), letter.Colour));
            }
        }
    }
}
