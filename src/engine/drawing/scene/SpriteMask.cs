using System.Numerics;

namespace Engine;

/// <summary>Cuts a sprite's shape out of what is drawn in a range of the order, or leaves only that.</summary>
public sealed class SpriteMask : Component
{
    public Sprite? Sprite { get; set; }
    public Vector2? Size { get; set; }

    /// <summary>The layer and the orders in it, both ends included, for which it counts.</summary>
    public string SortingLayer { get; set; } = "Default";
    public int Back { get; set; } = int.MinValue;
    public int Front { get; set; } = int.MaxValue;

    internal bool Covers(Renderer renderer) => renderer.Order >= Back && renderer.Order <= Front && renderer.SortingLayer == SortingLayer;

    internal void Draw(Brush brush)
    {
        if (Sprite is null) return;
        brush.Draw(Sprite, Object.Matrix, Area.Centred(Size ?? Sprite.Size / Sprite.UnitsInWorld), Ink.Plain);
    }
}
