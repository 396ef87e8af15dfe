namespace Match3Base;

/// <summary>Cells that go together, and where their special piece appears.</summary>
public struct Match(int patternId, List<GridPosition> positions, GridPosition spawnPosition, int matchableId)
{
    public int patternId = patternId;
    public List<GridPosition> positions = positions;
    public GridPosition spawnPosition = spawnPosition;
    public int matchableId = matchableId;
}
