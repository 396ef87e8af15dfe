using static Match3Base.Match3Constants;

namespace Match3Base;

public sealed partial class StageInfo
{
    void FindGravityPaths()
    {
        var seen = new HashSet<GridPosition>();
        foreach (var tile in stage.GetFullGridTiles())
        {
            if (tile.IsWall || !tile.IsGravityChanged) continue;
            HasChangedGravity = true;
            if (seen.Add(new(tile.X, tile.Y))) GravityDirectionalPaths.Add(PathThrough(tile, seen));
        }

        // Two walks can meet; a path that others cover whole says nothing new.
        var covered = GravityDirectionalPaths.FindAll(path => path.TrueForAll(cell =>
            GravityDirectionalPaths.Exists(other => other != path && other.Contains(cell))));
        GravityDirectionalPaths.RemoveAll(covered.Contains);
    }

    List<GridPosition> PathThrough(TileEntry tile, HashSet<GridPosition> seen)
    {
        var head = tile;
        for (int steps = BOARD_WIDTH * BOARD_HEIGHT; steps > 0; steps--)
        {
            var next = Beside(head, head.GravityDirection);
            if (next is null || next.GravityDirection != head.GravityDirection) break;
            head = next;
            seen.Add(new(head.X, head.Y));
        }

        // No more steps than cells: directions that point round in a ring would lead on for ever.
        var path = new List<GridPosition>();
        var current = head;
        for (int steps = BOARD_WIDTH * BOARD_HEIGHT; steps > 0 && current is not null; steps--)
        {
            var cell = new GridPosition(current.X, current.Y);
            if (path.Contains(cell)) break;
            seen.Add(cell);
            path.Insert(0, cell);
            current = Beside(current, DirectionUtils.GetOpositeDirection(current.GravityDirection));
        }
        return path;
    }

    TileEntry? Beside(TileEntry tile, Direction direction)
    {
        var cell = new GridPosition(tile.X, tile.Y) + direction;
        return stage.IsInsideBoard(cell.x, cell.y) && stage.GetGridTile(cell.x, cell.y) is { IsGravityChanged: true } next ? next : null;
    }
}
