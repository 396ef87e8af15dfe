using System.Numerics;

namespace Engine;

/// <summary>Points of a rectangle as anchors, pivots and alignments name them: 0, 0 is the lower left corner.</summary>
public static class Anchor
{
    public static readonly Vector2
        UpperLeft = new(0, 1), Top = new(.5f, 1), UpperRight = new(1, 1),
        Left = new(0, .5f), Middle = new(.5f, .5f), Right = new(1, .5f),
        LowerLeft = new(0, 0), Bottom = new(.5f, 0), LowerRight = new(1, 0);
}
