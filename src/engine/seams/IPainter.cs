using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Turns drawings and letters into pixels. Any thread may ask.</summary>
public interface IPainter
{
    /// <summary>Paints an SVG text that fills the whole picture.</summary>
    Pixels Paint(string svg, int width, int height);

    /// <summary>Where each letter of a line stands, in parts of the letters' size.</summary>
    IReadOnlyList<PlacedLetter> Set(string line, Weight weight, bool evenDigits = false);

    /// <summary>Paints one letter in white at that size in pixels. An edge, a part of the size, makes it wider all round and fills its holes: the dark shape behind it.</summary>
    PaintedLetter Paint(string letter, Weight weight, float size, float edge = 0);
}

/// <summary>The two pens of our typeface: for titles, numbers and buttons, and for sentences.</summary>
public enum Weight { Display, Text }

public readonly record struct PlacedLetter(string Letter, float At, float Width);

/// <summary>A letter's pixels, and where their lower left corner lies from its place on the baseline.</summary>
public readonly record struct PaintedLetter(Pixels Pixels, Vector2 Offset);

/// <summary>Rows of premultiplied RGBA, the highest first.</summary>
public sealed record Pixels(byte[] Rgba, int Width, int Height)
{
    public static Pixels Clear(int width, int height) => new(new byte[width * height * 4], width, height);

    /// <summary>The same with clear pixels all round it.</summary>
    public Pixels Framed()
    {
        var framed = Clear(Width + 2, Height + 2);
        for (int y = 0; y < Height; y++) Rgba.AsSpan(y * Width * 4, Width * 4).CopyTo(framed.Rgba.AsSpan(((y + 1) * framed.Width + 1) * 4));
        return framed;
    }

    /// <summary>The same with its outermost pixels once more all round it.</summary>
    public Pixels Rimmed()
    {
        var rimmed = Clear(Width + 2, Height + 2);
        var from = MemoryMarshal.Cast<byte, uint>(Rgba.AsSpan());
        var to = MemoryMarshal.Cast<byte, uint>(rimmed.Rgba.AsSpan());
        for (int y = 0; y < rimmed.Height; y++)
        {
            var row = from.Slice(Math.Clamp(y - 1, 0, Height - 1) * Width, Width);
            var target = to.Slice(y * rimmed.Width, rimmed.Width);
            row.CopyTo(target[1..]);
            (target[0], target[^1]) = (row[0], row[^1]);
        }
        return rimmed;
    }
}

/// <summary>Paints nothing; every letter is half as wide as it is high.</summary>
public sealed class NoPainter : IPainter
{
    public Pixels Paint(string svg, int width, int height) => Pixels.Clear(width, height);

    public IReadOnlyList<PlacedLetter> Set(string line, Weight weight, bool evenDigits = false) =>
        [.. line.EnumerateRunes().Select((letter, i) => new PlacedLetter(letter.ToString(), i * .5f, .5f))];

    public PaintedLetter Paint(string letter, Weight weight, float size, float edge = 0) =>
        new(Pixels.Clear((int)MathF.Ceiling(size / 2), (int)MathF.Ceiling(size)), default);
}
