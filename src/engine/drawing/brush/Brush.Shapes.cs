using System.Numerics;

namespace Engine;

/// <summary>From which side a picture fills.</summary>
public enum Filling { FromLeft, FromRight, FromBelow, FromAbove, Clockwise }

public sealed partial class Brush
{
    /// <summary>Draws only a part of a sprite: 0 nothing, 1 all of it. Clockwise starts at the top.</summary>
    public void Draw(Sprite sprite, in Matrix4x4 place, Area area, Ink ink, Filling filling, float amount)
    {
        if (amount >= 1) { Draw(sprite, place, area, ink); return; }
        if (amount <= 0 || !Meet(place, area, out var corner)) return;
        if (!Find(sprite, corner, area.Size, out var patch)) return;
        if (filling == Filling.Clockwise) { Sector(corner, area, patch, ink, amount); return; }
        var part = filling switch
        {
            Filling.FromLeft => new Area(0, 0, amount, 1),
            Filling.FromRight => new Area(1 - amount, 0, amount, 1),
            Filling.FromBelow => new Area(0, 0, 1, amount),
            _ => new Area(0, 1 - amount, 1, amount),
        };
        Quad(corner, area.Part(part), patch.Part(part), ink);
    }

    // A fan of triangles from the middle, each an eighth of the round at most: between those the edge is straight.
    void Sector(in Corner c, Area area, in Patch patch, in Ink ink, float amount)
    {
        uint tint = ink.Tint.Pack(Fade, ink.Light), flash = Covering(ink).Pack();
        Open(patch.Texture);
        var middle = new Vector2(.5f);
        for (float from = 0; from < amount; from += .125f)
        {
            Vector2 a = Edge(from), b = Edge(MathF.Min(from + .125f, amount));
            var v = Reserve();
            v[0] = At(c, area, patch, middle, tint, flash);
            v[1] = At(c, area, patch, a, tint, flash);
            v[2] = At(c, area, patch, b, tint, flash);
            v[3] = v[2];
        }
    }

    static Vertex At(in Corner c, Area area, in Patch patch, Vector2 part, uint tint, uint flash) =>
        new(c[area.X + area.Width * part.X, area.Y + area.Height * part.Y], patch.Low + (patch.High - patch.Low) * part, tint, flash);

    /// <summary>Where a hand that turns clockwise from the top meets the edge of a square from 0 to 1.</summary>
    static Vector2 Edge(float turn)
    {
        var (sin, cos) = MathF.SinCos(turn * MathF.Tau);
        return new Vector2(.5f) + new Vector2(sin, cos) / (2 * MathF.Max(MathF.Abs(sin), MathF.Abs(cos)));
    }

    void Slice(Sprite sprite, in Corner c, Area area, in Ink ink, float scale)
    {
        var e = sprite.Edges;
        // Too narrow for both edges: they shrink together.
        scale = MathF.Min(scale, MathF.Min(Share(area.Width, e.Left + e.Right), Share(area.Height, e.Top + e.Bottom)));
        var size = sprite.Size * scale;
        if (!Find(sprite, c, size, out var patch)) return;
        ReadOnlySpan<float> x = [0, e.Left * scale, area.Width - e.Right * scale, area.Width];
        ReadOnlySpan<float> y = [0, e.Bottom * scale, area.Height - e.Top * scale, area.Height];
        ReadOnlySpan<float> u = [0, e.Left / sprite.Size.X, 1 - e.Right / sprite.Size.X, 1];
        ReadOnlySpan<float> v = [0, e.Bottom / sprite.Size.Y, 1 - e.Top / sprite.Size.Y, 1];
        for (int row = 0; row < 3; row++)
            for (int column = 0; column < 3; column++)
            {
                var part = new Area(area.X + x[column], area.Y + y[row], x[column + 1] - x[column], y[row + 1] - y[row]);
                if (part.Width > 0 && part.Height > 0)
                    Quad(c, part, patch.Part(new(u[column], v[row], u[column + 1] - u[column], v[row + 1] - v[row])), ink);
            }
    }

    static float Share(float room, float wanted) => wanted <= 0 ? float.MaxValue : room / wanted;
}
