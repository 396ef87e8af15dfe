using System.Numerics;

namespace Engine;

/// <summary>How a thing stands on the screen.</summary>
/// <param name="At">Where its own 0, 0 lies, in pixels.</param>
/// <param name="Scale">Pixels for one of its units.</param>
/// <param name="IsUpright">Neither turned nor distorted, so that pixels can be met exactly.</param>
readonly record struct Stand(Vector2 At, float Depth, float Scale, bool IsUpright);

public sealed partial class Brush
{
    internal bool Stands(in Matrix4x4 place, Area area, out Stand stand)
    {
        stand = default;
        if (!Meet(place, area, out var c)) return false;
        var half = pixels / (2 * c.At.W);
        Vector2 right = new Vector2(c.Right.X, c.Right.Y) * half, up = new Vector2(c.Up.X, c.Up.Y) * half;
        bool upright = MathF.Abs(right.Y) < 1e-4f && MathF.Abs(up.X) < 1e-4f && MathF.Abs(right.X - up.Y) < 1e-3f && up.Y > 0 && c.Right.W == 0 && c.Up.W == 0;
        stand = new(new Vector2(c.At.X, c.At.Y) * half + pixels / 2, c.At.Z / c.At.W, up.Length(), upright);
        return stand.Scale > 0;
    }

    /// <summary>Puts a patch on whole pixels, as it was painted.</summary>
    internal void Stamp(in Patch patch, Vector2 pixel, float depth, Ink ink)
    {
        var corner = new Corner(new(-1, -1, depth, 1), new(2 / pixels.X, 0, 0, 0), new(0, 2 / pixels.Y, 0, 0));
        Quad(corner, new(MathF.Round(pixel.X), MathF.Round(pixel.Y), patch.Width, patch.Height), patch, ink);
    }
}
