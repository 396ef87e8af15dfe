using System.Numerics;

namespace Engine;

/// <summary>A drawing, or a plain area of one colour.</summary>
public sealed class Image : Graphic, IMeasured
{
    public Image() => TakesTouches = true;

    public Image(string drawing) : this() => Sprite = Sprite.At(drawing);

    public Sprite? Sprite { get; set; }

    /// <summary>From which side it fills, and how far: 0 nothing, 1 all of it.</summary>
    public Filling Filling { get; set; }
    public float Fill { get; set; } = 1;

    /// <summary>The drawing isn't distorted but stands in the middle, as large as it finds room.</summary>
    public bool KeepsShape { get; set; }

    /// <summary>How large the kept edges of a panel or button are, against the drawing.</summary>
    public float Edges { get; set; } = 1;

    /// <summary>How far it reaches beyond its rectangle: frames and shadows take no room.</summary>
    public float Beyond { get; set; }

    /// <summary>Laid side by side at that size instead of stretched.</summary>
    public Vector2? Tile { get; set; }

    public Vector2 Measure(float room) => Sprite?.Size ?? new(100);

    /// <summary>As large as it was drawn.</summary>
    public void UseOwnSize() => Rect.Size = Measure(0);

    public override void Draw(Brush brush)
    {
        var (place, area) = (Object.Matrix, Rect.Area.Grow(Beyond));
        if (Sprite is not { } sprite) brush.Fill(place, area with { Width = area.Width * Fill }, Ink);
        else if (Tile is { } tile) brush.Tile(sprite, place, area, tile, Ink);
        else if (Fill < 1) brush.Draw(sprite, place, Shaped(area, sprite.Size), Ink, Filling, Fill);
        else brush.Draw(sprite, place, Shaped(area, sprite.Size), Ink, Edges);
    }

    Area Shaped(Area area, Vector2 size)
    {
        if (!KeepsShape) return area;
        size *= MathF.Min(area.Width / size.X, area.Height / size.Y);
        return new(area.Centre.X - size.X / 2, area.Centre.Y - size.Y / 2, size.X, size.Y);
    }
}
