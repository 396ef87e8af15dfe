namespace Match3Base;

/// <summary>The way of one piece in a run of gravity.</summary>
public sealed class GravityPath(int tick)
{
    public int pieceId;
    public readonly List<GridPosition> positions = [];
    public readonly HashSet<int> positionHashSet = [];

    /// <summary>The sweep in which it started.</summary>
    public int Tick = tick;

    /// <summary>Indexes of the cells where it came out of a teleport.</summary>
    public readonly List<int> teleportPoints = [];

    public void AddNewPosition(GridPosition position)
    {
        positions.Add(position);
        positionHashSet.Add(position.GetHashCode());
    }

    public GridPosition GetStartPosition() => positions[0];
    public GridPosition GetEndPosition() => positions[^1];
    public bool ContainsPositionInPath(GridPosition position) => positionHashSet.Contains(position.GetHashCode());
}
