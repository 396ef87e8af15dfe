using static Match3Base.Match3Constants;

namespace Match3Base;

/// <summary>One cell of a board in play.</summary>
public sealed class Tile
{
    public int X, Y;
    public bool IsSpawner;
    public bool IsVanishTile;
    public bool IsPreIdleVanisher;
    public bool IsPreIdleSpawner;
    public bool IsPreIdleMoving;
    public bool IsPregameBoosterPosition;

    /// <summary>The stage fixed what lies here, so a shuffle leaves it. Gone as soon as another piece comes.</summary>
    public bool HasDefaultPiece;

    /// <summary>One piece id for each layer, -1 for none.</summary>
    public readonly int[] Layers = new int[NUMBER_OF_LAYERS];

    public Direction PreIdleDirection;
    public Direction GravityDirection = Direction.Down;

    public int GetMatchableLayerPiece() => Layers[MATCHABLE_LAYER];

    public override bool Equals(object? other) =>
        other is Tile tile && tile.X == X && tile.Y == Y && tile.Layers.AsSpan().SequenceEqual(Layers);

    public override int GetHashCode() => X * 31 + Y;
}
