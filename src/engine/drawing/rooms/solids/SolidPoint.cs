using System.Numerics;

namespace Engine;

/// <summary>A point of a surface: where it is, where the surface looks there, its colour as an amount of light, its place in a pattern.</summary>
public readonly record struct SolidPoint(Vector3 Place, Vector3 Normal, Vector3 Colour, Vector2 Uv = default);

/// <summary>What a surface keeps from others. Walls darken corners but let the sun in, as a doll's house does.</summary>
public enum Casts { Nothing, SkyShadow, Shadow }

/// <summary>Rows and columns of points: all solids are made of such nets.</summary>
/// <param name="Pattern">The drawing that is laid over it, if any.</param>
/// <param name="Gloss">0 is chalk, 1 a mirror for the sun.</param>
/// <param name="Glow">Light of its own.</param>
public sealed record Net(SolidPoint[,] At, string? Pattern, float Gloss, float Glow, Casts Casts)
{
    public int Rows => At.GetLength(0);
    public int Columns => At.GetLength(1);
}
