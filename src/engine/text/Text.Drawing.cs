using System.Numerics;

namespace Engine;

public sealed partial class Text
{
    // Letters of one size follow the text's own for so many frames before they are painted anew: while it grows they are stretched.
    const int FramesOfRest = 3;
    const float Drop = .06f;

    readonly record struct Printed(LetterPicture Face, LetterPicture? Back, Vector2 Place, Colour? Colour);

    List<Printed> print = [], coming = [];
    float printSize, comingSize, printUnits, restSize;
    int rested;
    bool isPrinted, isComing;

    public override void Draw(Brush brush)
    {
        Lay();
        var place = Object.Matrix;
        if (set.Letters.Count == 0 || !brush.Stands(place, Bounds.Grow(shown), out var stand)) return;
        Print(brush, stand.Scale * shown);
        if (print.Count == 0) return;
        bool exact = stand.IsUpright && MathF.Abs(stand.Scale * shown - printSize) < .1f && printUnits == shown;
        var edge = new Ink(Edge.WithAlpha(Edge.A * Colour.A), Light, Flash);
        if (EdgeWidth > 0)
        {
            Draw(brush, place, stand, exact, back: true, -Drop, edge);
            Draw(brush, place, stand, exact, back: true, 0, edge);
        }
        Draw(brush, place, stand, exact, back: false, 0, Ink);
    }

    void Draw(Brush brush, in Matrix4x4 place, in Stand stand, bool exact, bool back, float drop, Ink ink)
    {
        var world = World.Current;
        float unit = printUnits / printSize;
        foreach (var letter in print)
        {
            var picture = back ? letter.Back! : letter.Face;
            if (!picture.IsReady(world)) continue;
            if (!back && letter.Colour is { } colour) ink = ink with { Tint = colour * Colour.White.WithAlpha(Colour.A) };
            else if (!back) ink = Ink;
            var (area, at) = (picture.Area, letter.Place + new Vector2(0, drop * printUnits));
            if (exact) brush.Stamp(picture.Patch, Whole(stand.At + at * stand.Scale) + new Vector2(area.X, area.Y), stand.Depth, ink);
            else brush.Draw(picture.Patch, place, new(at.X + area.X * unit, at.Y + area.Y * unit, area.Width * unit, area.Height * unit), ink);
        }
    }

    static Vector2 Whole(Vector2 v) => new(MathF.Round(v.X), MathF.Round(v.Y));

    /// <summary>Sees to it that there are letters of about that many pixels.</summary>
    void Print(Brush brush, float pixels)
    {
        pixels = MathF.Round(pixels * 8) / 8;
        if (printSize == 0 && !isComing) Order(MathF.Round(MathF.Max(pixels, shown * brush.PixelsPerUnit) * 8) / 8);
        else if (!isPrinted) Order(isComing ? comingSize : printSize);
        else if (pixels != (isComing ? comingSize : printSize) && Rests(pixels)) Order(pixels);
        if (!isComing) return;
        var world = World.Current;
        bool ready = true;
        foreach (var letter in coming) ready &= letter.Face.IsReady(world) & (letter.Back?.IsReady(world) ?? true);
        if (!ready) return;
        (print, coming, printSize, printUnits, isComing) = (coming, print, comingSize, shown, false);
    }

    bool Rests(float pixels)
    {
        if (pixels != restSize) (restSize, rested) = (pixels, 0);
        return ++rested > FramesOfRest;
    }

    void Order(float pixels)
    {
        var stock = World.Current.Letters;
        coming.Clear();
        (comingSize, isComing, isPrinted) = (MathF.Max(pixels, 1), true, true);
        for (int i = 0; i < set.Lines.Count; i++)
        {
            var (line, start) = (set.Lines[i], Start(i));
            for (int k = line.First; k < line.End; k++)
            {
                var letter = set.Letters[k];
                if (letter.IsSpace) continue;
                coming.Add(new(
                    stock.Get(letter.Letter, letter.Weight, comingSize, 0),
                    EdgeWidth > 0 ? stock.Get(letter.Letter, letter.Weight, comingSize, EdgeWidth / 2) : null,
                    start + new Vector2((letter.At - line.Left) * shown, 0), letter.Colour));
            }
        }
    }
}
