using System.Numerics;

namespace Engine;

/// <summary>Points and triangles as the graphics card keeps them.</summary>
public abstract class Shape : IDisposable
{
    public abstract void Dispose();
}

/// <summary>A picture of solid things. While they move each drawing replaces the last; at rest, the mean of many has smooth edges.</summary>
public abstract class Stage : IDisposable
{
    /// <summary>What it shows now. Its first row is the lowest.</summary>
    public abstract Texture Picture { get; }

    public abstract void Draw(in StageView view, ReadOnlySpan<StagePart> parts, ReadOnlySpan<StageGlow> glows, StageLook look);

    /// <summary>Draws once more and mixes it in.</summary>
    /// <param name="share">How much the new one counts: 1 forgets those before.</param>
    public abstract void Refine(in StageView view, ReadOnlySpan<StagePart> parts, ReadOnlySpan<StageGlow> glows, float share);

    /// <summary>Hands over what it shows. It begins anew.</summary>
    public abstract Texture Take();

    public abstract void Dispose();
}

/// <summary>How much a moving picture may cost.</summary>
public enum StageLook { Smooth, Plain, Quick }

/// <param name="View">From the world to the picture.</param>
/// <param name="ToEye">From the things to who looks.</param>
/// <param name="Sharpness">0 for patterns that stay calm while they move, less for finer ones.</param>
public readonly record struct StageView(Matrix4x4 View, Vector3 ToEye, Vector3 ToSun, float Sharpness);

/// <summary>Triangles that follow each other in a shape, and how they look.</summary>
/// <param name="Light">The picture of the light on them.</param>
/// <param name="Tint">Multiplies their colours, as an amount of light.</param>
/// <param name="Highlight">Added to all they show.</param>
/// <param name="Closed">Nobody sees their inner side.</param>
public readonly record struct StagePart(Shape Shape, int First, int Count, Matrix4x4 Place, Texture Light, Texture? Pattern, Vector3 Tint, float Highlight, bool Closed)
{
    /// <summary>Another pattern, which shows on the upper side of the edge.</summary>
    public Texture? Former { get; init; }
    public Plane Edge { get; init; }
}

/// <summary>A soft disc of light over the picture. Place and radii count from -1 to 1 across it.</summary>
public readonly record struct StageGlow(Vector2 Place, Vector2 Radii, Vector3 Colour);

sealed class NoShape : Shape
{
    public override void Dispose() { }
}

sealed class NoStage(Texture picture) : Stage
{
    public override Texture Picture => picture;
    public override void Draw(in StageView view, ReadOnlySpan<StagePart> parts, ReadOnlySpan<StageGlow> glows, StageLook look) { }
    public override void Refine(in StageView view, ReadOnlySpan<StagePart> parts, ReadOnlySpan<StageGlow> glows, float share) { }
    public override Texture Take() => picture;
    public override void Dispose() { }
}
