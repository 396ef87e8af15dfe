using System.Collections.Concurrent;
using System.Globalization;
using System.Numerics;

namespace Engine;

/// <summary>How a card looks: paper, chosen or ready, special, done with.</summary>
public enum CardLook { Plain, Green, Gold, Pale }

/// <summary>The plain shapes that panels and cards are made of, drawn by code.</summary>
static class Shapes
{
    static readonly ConcurrentDictionary<string, Sprite> known = new();

    /// <summary>A round box with a line round it, light above and darker below. It keeps its corners at any size.</summary>
    public static Sprite Box(Colour top, Colour low, Colour line, float width, float round) =>
        Make($"box {top} {low} {line} {width} {round}", round + 8, side => $"""
            <defs><linearGradient id="f" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="{Rgb(top)}"/><stop offset="1" stop-color="{Rgb(low)}"/></linearGradient></defs>
            <rect width="{side}" height="{side}" rx="{N(round)}" fill="{Rgb(line)}"/>
            <rect x="{N(width)}" y="{N(width)}" width="{N(side - 2 * width)}" height="{N(side - 2 * width)}" rx="{N(round - width)}" fill="url(#f)"/>
            """);

    public static Sprite Tray(float round) => Box("#e6d9fb", "#f7f0ff", "#cdb9ee", 4, round);

    public static Sprite Card(CardLook look, float round)
    {
        var (edge, frame, top, low) = look switch
        {
            CardLook.Green => (Paint.Leaf, "#6fd631", "#f4ffe0", "#d0f2b0"),
            CardLook.Gold => (Paint.Gold, "#ffc22e", "#fffdf0", "#ffe9b0"),
            CardLook.Pale => ((Colour)"#d9cbea", "", "#f6f0fc", "#e9dff6"),
            _ => ("#d8b98a", "", "#ffffff", "#f0dcf8"),
        };
        if (frame == "") return Box(top, low, edge, 4, round + 4);
        return Make($"card {look} {round}", round + 12, side => $"""
            <defs><linearGradient id="f" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="{top}"/><stop offset="1" stop-color="{low}"/></linearGradient></defs>
            <rect width="{side}" height="{side}" rx="{N(round + 4)}" fill="{Rgb(edge)}"/>
            <rect x="4" y="4" width="{N(side - 8)}" height="{N(side - 8)}" rx="{N(round)}" fill="{frame}"/>
            <rect x="14" y="14" width="{N(side - 28)}" height="{N(side - 28)}" rx="{N(round - 6)}" fill="url(#f)"/>
            """);
    }

    public static Sprite Groove => Make("groove", 32, side => $"""<rect width="{side}" height="64" rx="32" fill="{Rgb(Paint.Violet)}"/>""", 64);

    /// <summary>What fills a groove. A number on it reads better without the shine.</summary>
    public static Sprite Gold(bool shine) => Make($"gold {shine}", 32, side => $"""
        <defs><linearGradient id="f" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#fff07a"/><stop offset="1" stop-color="#ff9a1f"/></linearGradient></defs>
        <rect width="{side}" height="64" rx="32" fill="url(#f)"/>{(shine ? $"""<rect x="24" y="9" width="{side - 48}" height="15" rx="7.5" fill="#fff" opacity=".7"/>""" : "")}
        """, 64);

    /// <summary>A disc with a dark line round it.</summary>
    public static Sprite Round(Colour fill, Colour line) => known.GetOrAdd($"disc {fill} {line}", name => Sprite.Draw(name, $"""
        <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 62 62"><circle cx="31" cy="31" r="31" fill="{Rgb(line)}"/><circle cx="31" cy="30" r="26" fill="{Rgb(fill)}"/></svg>
        """));

    static Sprite Make(string name, float edges, Func<int, string> shapes, int height = 0) => known.GetOrAdd(name, _ =>
    {
        int side = (int)edges * 2 + 40;
        return Sprite.Draw(name, $"""<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 {side} {(height > 0 ? height : side)}" data-edges="{N(edges)}">{shapes(side)}</svg>""");
    });

    /// <summary>A place of honour: light comes from behind the thing in it.</summary>
    public static Sprite Stage(Vector2 size, Colour light, Colour deep, Colour? line, float round, int rays = 12)
    {
        string name = $"stage {size} {light} {deep} {line} {round} {rays}";
        return known.GetOrAdd(name, _ =>
        {
            var (w, h, inset) = (size.X, size.Y, line is null ? 0 : 4);
            return Sprite.Draw(name, $"""
                <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 {N(w)} {N(h)}"><defs>
                <radialGradient id="f" gradientUnits="userSpaceOnUse" cx="{N(w / 2)}" cy="{N(h / 2)}" r="{N(MathF.Max(w, h) * .62f)}"><stop offset="0" stop-color="{Rgb(light)}"/><stop offset="1" stop-color="{Rgb(deep)}"/></radialGradient>
                <clipPath id="c"><rect x="{inset}" y="{inset}" width="{N(w - 2 * inset)}" height="{N(h - 2 * inset)}" rx="{N(round - inset)}"/></clipPath>{Ray(w / 2, h / 2, w, "#ffffff", .32f)}</defs>
                {(line is { } edge ? $"""<rect width="{N(w)}" height="{N(h)}" rx="{N(round)}" fill="{Rgb(edge)}"/>""" : "")}
                <g clip-path="url(#c)"><rect width="{N(w)}" height="{N(h)}" fill="url(#f)"/>{Fan(w / 2, h / 2, w, rays)}</g></svg>
                """);
        });
    }

    // So large, light that lies over the whole window still shares a texture.
    const int Soft = 500;

    /// <summary>Rays that fade towards the edge of a square.</summary>
    public static Sprite Rays(Colour colour, int rays)
    {
        string name = $"rays {colour} {rays}";
        return known.GetOrAdd(name, _ => Sprite.Draw(name, $"""
            <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 512 512"><defs>{Ray(256, 256, 256, Rgb(colour), colour.A)}</defs>{Fan(256, 256, 256, rays)}</svg>
            """, Soft));
    }

    /// <summary>Light that fades to the edge of a square.</summary>
    public static Sprite Glow(Colour colour) => known.GetOrAdd($"glow {colour}", name => Sprite.Draw(name, $"""
        <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 256 256"><defs><radialGradient id="f"><stop offset="0" stop-color="{Rgb(colour)}"/><stop offset="1" stop-color="{Rgb(colour)}" stop-opacity="0"/></radialGradient></defs><circle cx="128" cy="128" r="128" fill="url(#f)"/></svg>
        """, Soft));

    /// <summary>Clear towards the right.</summary>
    public static Sprite Fading(Colour colour) => known.GetOrAdd($"fading {colour}", name => Sprite.Draw(name, $"""
        <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 66 66"><defs><linearGradient id="f"><stop offset="0" stop-color="{Rgb(colour)}"/><stop offset="1" stop-color="{Rgb(colour)}" stop-opacity="0"/></linearGradient></defs><rect width="66" height="66" fill="url(#f)"/></svg>
        """));

    /// <summary>A round box whose tail ends at the tip, with room round it for that.</summary>
    public static Sprite Bubble(Vector2 size, Vector2 tip, float margin) => known.GetOrAdd($"bubble {size} {tip}", name =>
    {
        // The tail grows from the side that is nearest to the tip, 70 wide.
        var foot = Vector2.Clamp(tip, new(90), size - new Vector2(90));
        var side = tip.X < 0 || tip.X > size.X ? new Vector2(0, 35) : new(35, 0);
        string tail = $"M{N(foot.X - side.X)} {N(foot.Y - side.Y)}L{N(tip.X)} {N(tip.Y)}L{N(foot.X + side.X)} {N(foot.Y + side.Y)}Z";
        string shapes = $"""<rect width="{N(size.X)}" height="{N(size.Y)}" rx="44"/><path d="{tail}"/>""";
        return Sprite.Draw(name, $"""
            <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 {N(size.X + 2 * margin)} {N(size.Y + 2 * margin)}"><g transform="translate({N(margin)} {N(margin)})" stroke-linejoin="round">
            <g transform="translate(0 8)" fill="#2b1246" opacity=".27">{shapes}</g><g fill="#fff" stroke="{Rgb(Paint.Violet)}" stroke-width="10">{shapes}</g><g fill="#fff">{shapes}</g></g></svg>
            """);
    });

    static string Ray(float x, float y, float reach, string colour, float alpha) =>
        $"""<radialGradient id="r" gradientUnits="userSpaceOnUse" cx="{N(x)}" cy="{N(y)}" r="{N(reach)}"><stop offset=".25" stop-color="{colour}" stop-opacity="{N(alpha)}"/><stop offset="1" stop-color="{colour}" stop-opacity="0"/></radialGradient>""";

    static string Fan(float x, float y, float reach, int rays)
    {
        var path = new System.Text.StringBuilder("<path fill=\"url(#r)\" d=\"");
        for (int i = 0; i < rays; i++)
        {
            float middle = i * MathF.Tau / rays + .13f, half = MathF.PI / rays / 2;
            path.Append($"M{N(x)} {N(y)}L{N(x + reach * MathF.Cos(middle - half))} {N(y + reach * MathF.Sin(middle - half))}L{N(x + reach * MathF.Cos(middle + half))} {N(y + reach * MathF.Sin(middle + half))}Z");
        }
        return path.Append("\"/>").ToString();
    }

    static string Rgb(Colour colour) => colour.WithAlpha(1).ToString();
    static string N(float value) => value.ToString("0.##", CultureInfo.InvariantCulture);
}
