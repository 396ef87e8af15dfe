namespace Match3Base;

/// <summary>A cell of the board.</summary>
public struct GridPosition(int x, int y) : IEquatable<GridPosition>
{
    public int x = x;
    public int y = y;

    public static bool operator ==(GridPosition a, GridPosition b) => a.x == b.x && a.y == b.y;
    public static bool operator !=(GridPosition a, GridPosition b) => !(a == b);

    public static GridPosition operator +(GridPosition a, GridPosition b) => new(a.x + b.x, a.y + b.y);

    public static GridPosition operator +(GridPosition position, Direction direction) =>
        new(position.x + DirectionUtils.DirectionIncrementX(direction), position.y + DirectionUtils.DirectionIncrementY(direction));

    public readonly void Deconstruct(out int column, out int row) => (column, row) = (x, y);

    public readonly GridPositionF ToGridPositionF() => new(x, y);

    /// <summary>The neighbours above, below, left and right that belong to the playing field.</summary>
    public readonly List<GridPosition> Get4AdjacentPositions(IMatch3BoardController board)
    {
        var neighbours = new List<GridPosition>(4);
        foreach (var direction in DirectionUtils.OrthogonalDirectionsNoCenter)
        {
            var neighbour = this + direction;
            if (board.IsPieceTile(neighbour.x, neighbour.y)) neighbours.Add(neighbour);
        }
        return neighbours;
    }

    public readonly bool Equals(GridPosition other) => this == other;
    public override readonly bool Equals(object? other) => other is GridPosition position && this == position;
    public override readonly int GetHashCode() => x * 31 + y;
    public override readonly string ToString() => $"({x},{y})";
}
