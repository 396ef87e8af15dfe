using System.Numerics;

namespace Engine;

/// <summary>A rectangle from its lower left corner; y goes up.</summary>
public readonly record struct Area(float X, float Y, float Width, float Height)
{
    public static Area Centred(Vector2 size) => new(-size.X / 2, -size.Y / 2, size.X, size.Y);

    /// <summary>Of that size, with 0, 0 at a pivot between (0, 0), the lower left, and (1, 1).</summary>
    public static Area Around(Vector2 pivot, Vector2 size) => new(-pivot.X * size.X, -pivot.Y * size.Y, size.X, size.Y);

    public float Right => X + Width;
    public float Top => Y + Height;
    public Vector2 Size => new(Width, Height);
    public Vector2 Centre => new(X + Width / 2, Y + Height / 2);

    public bool Contains(Vector2 point) => point.X >= X && point.Y >= Y && point.X < Right && point.Y < Top;
    public Area Grow(float by) => new(X - by, Y - by, Width + 2 * by, Height + 2 * by);

    /// <summary>A part of it, given as if it lay from (0, 0) to (1, 1).</summary>
    public Area Part(Area part) => new(X + Width * part.X, Y + Height * part.Y, Width * part.Width, Height * part.Height);

    public static Area Between(Vector2 low, Vector2 high) => new(low.X, low.Y, high.X - low.X, high.Y - low.Y);
}
