using System.Globalization;

namespace Engine;

/// <summary>Red, green, blue and alpha from 0 to 1, as a designer says them: not premultiplied.</summary>
public readonly record struct Colour(float R, float G, float B, float A = 1)
{
    public static readonly Colour White = new(1, 1, 1), Black = new(0, 0, 0), Clear = default;

    public Colour WithAlpha(float alpha) => this with { A = alpha };

    public static Colour operator *(Colour a, Colour b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    public static Colour Mix(Colour from, Colour to, float part) => new(
        from.R + (to.R - from.R) * part,
        from.G + (to.G - from.G) * part,
        from.B + (to.B - from.B) * part,
        from.A + (to.A - from.A) * part);

    /// <summary>Reads "#rgb", "#rrggbb" and "#rrggbbaa", with or without the sign.</summary>
    public static bool TryParse(ReadOnlySpan<char> text, out Colour colour)
    {
        text = text.TrimStart('#');
        colour = White;
        if (text.Length is not (3 or 6 or 8) || !uint.TryParse(text, NumberStyles.HexNumber, CultureInfo.InvariantCulture, out uint value)) return false;
        colour = text.Length switch
        {
            3 => new((value >> 8 & 15) / 15f, (value >> 4 & 15) / 15f, (value & 15) / 15f),
            6 => FromBytes(value << 8 | 255),
            _ => FromBytes(value),
        };
        return true;
    }

    public static Colour Parse(string text) =>
        TryParse(text, out var colour) ? colour : throw new FormatException($"\"{text}\" is no colour such as #ffd032");

    public static implicit operator Colour(string text) => Parse(text);

    static Colour FromBytes(uint rgba) => new((rgba >> 24) / 255f, (rgba >> 16 & 255) / 255f, (rgba >> 8 & 255) / 255f, (rgba & 255) / 255f);

    /// <summary>Four premultiplied bytes, red lowest. Light takes the alpha away, so that the colour is added to what lies behind.</summary>
    internal uint Pack(float fade = 1, float light = 0)
    {
        float a = Math.Clamp(A * fade, 0, 1);
        return Byte(R * a) | Byte(G * a) << 8 | Byte(B * a) << 16 | Byte(a * (1 - light)) << 24;
    }

    static uint Byte(float value) => (uint)(Math.Clamp(value, 0, 1) * 255 + .5f);

    public override string ToString() => $"#{Byte(R):x2}{Byte(G):x2}{Byte(B):x2}{(A < 1 ? Byte(A).ToString("x2") : "")}";
}

/// <summary>How something is coloured.</summary>
/// <param name="Tint">Multiplies every colour of the picture.</param>
/// <param name="Light">0 covers what lies behind, 1 only adds light to it: for glows and beams.</param>
/// <param name="Flash">Covers the picture's own colours as far as its alpha says.</param>
public readonly record struct Ink(Colour Tint, float Light = 0, Colour Flash = default)
{
    public static readonly Ink Plain = new(Colour.White);

    public static implicit operator Ink(Colour tint) => new(tint);
    public static implicit operator Ink(string tint) => new(tint);
}
