using System.Numerics;

namespace Engine;

/// <summary>Shows a sprite in the scene.</summary>
public sealed class SpriteRenderer : Renderer
{
    Vector2? size;

    public Sprite? Sprite { get; set; }

    public Colour Tint { get; set; } = Colour.White;
    /// <summary>1 only adds light to what lies behind.</summary>
    public float Light { get; set; }
    /// <summary>Covers the sprite's own colours as far as its alpha says: a hit flashes white.</summary>
    public Colour Flash { get; set; }
    public bool Mirrored { get; set; }

    /// <summary>In units of the world; as large as the sprite was drawn unless it's set. Kept edges then keep their shape.</summary>
    public Vector2 Size { get => size ?? (Sprite?.Size ?? default) / Sprite.UnitsInWorld; set => size = value; }

    /// <summary>What lies at the object's place: (0, 0) the lower left corner, (1, 1) the upper right.</summary>
    public Vector2 Pivot { get; set; } = new(.5f);

    /// <summary>Laid side by side in this size instead of stretched.</summary>
    public Vector2? Tile { get; set; }

    /// <summary>Only these parts of the drawing are shown, of the whole from (0, 0) to (1, 1): most of a frame is air.</summary>
    public Area[]? Parts { get; set; }

    public float Alpha { get => Tint.A; set => Tint = Tint.WithAlpha(value); }

    Matrix4x4 Place => Mirrored ? Matrix4x4.CreateScale(-1, 1, 1) * Object.Matrix : Object.Matrix;

    public override Bounds Bounds => Bounds.Of(Area.Around(Pivot, Size), Place);

    internal override void Draw(Brush brush)
    {
        if (Sprite is not { } sprite) return;
        var (area, ink) = (Area.Around(Pivot, Size), new Ink(Tint, Light, Flash));
        if (Tile is { } tile) brush.Tile(sprite, Place, area, tile, ink);
        else if (Parts is not null) DrawParts(brush, sprite, area, ink);
        else brush.Draw(sprite, Place, area, ink, 1 / Sprite.UnitsInWorld);
    }

    /// <summary>Has it painted before it's seen.</summary>
    public void Prepare() => Sprite?.Prepare(Size);

    void DrawParts(Brush brush, Sprite sprite, Area area, Ink ink)
    {
        if (!brush.TryFind(sprite, Place, area.Size, out var patch)) return;
        foreach (var part in Parts!) brush.Draw(patch.Part(part), Place, area.Part(part), ink);
    }
}
