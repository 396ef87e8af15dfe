namespace Match3Base;

/// <summary>The way of one piece in a run of gravity.</summary>
public sealed class GravityPath(int tick)
{
    HashSet<int>? hashes;

    public int pieceId;

    /// <summary>From where it started to where it rests. A new piece starts one step before its spawner.</summary>
    public readonly List<GridPosition> positions = [];

    /// <summary>The sweep in which it started.</summary>
    public int Tick = tick;

    /// <summary>So many sweeps it stood still on its way, until the one before it went on.</summary>
    public int Rests;

    /// <summary>Indexes of the cells where it came out of a teleport.</summary>
    public readonly List<int> teleportPoints = [];

    // Made when first asked for: without a screen nobody asks.
    public HashSet<int> positionHashSet => hashes ??= [.. positions.Select(p => p.GetHashCode())];

    public void AddNewPosition(GridPosition position)
    {
        positions.Add(position);
        hashes = null;
    }

    public GridPosition GetStartPosition() => positions[0];
    public GridPosition GetEndPosition() => positions[^1];
    public bool ContainsPositionInPath(GridPosition position) => positionHashSet.Contains(position.GetHashCode());
}
