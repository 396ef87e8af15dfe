using System.Numerics;

namespace Engine;

/// <summary>A piece of a texture: its lower left and upper right corner there, from 0 to 1, and its size in pixels.</summary>
public readonly record struct Patch(Texture Texture, Vector2 Low, Vector2 High, int Width, int Height)
{
    /// <summary>What was drawn into a target: its first row is the lowest.</summary>
    public static Patch Of(Target t) => new(t.Texture, Vector2.Zero, Vector2.One, t.Texture.Width, t.Texture.Height);

    /// <summary>A part of it, in parts of its width and height from the lower left.</summary>
    public Patch Part(Area part) => this with
    {
        Low = Low + (High - Low) * new Vector2(part.X, part.Y),
        High = Low + (High - Low) * new Vector2(part.Right, part.Top),
    };
}
