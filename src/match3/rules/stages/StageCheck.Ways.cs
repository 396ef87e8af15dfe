namespace Match3Base;

public sealed partial class StageCheck
{
    /// <summary>Conveyors must form closed circuits, each cell with one that brings and one that takes.</summary>
    void Conveyors()
    {
        var targets = new HashSet<GridPosition>();
        foreach (var tile in stage.GetFullGridTiles())
        {
            if (!tile.IsPreIdleMoving) continue;
            var next = new GridPosition(tile.X, tile.Y) + tile.PreIdleDirection;
            if (!stage.IsInsideBoard(next.x, next.y) || !stage.GetGridTile(next.x, next.y).IsPreIdleMoving) Report(tile.X, tile.Y, "the conveyor leads to no other conveyor");
            else if (!targets.Add(next)) Report(next.x, next.y, "two conveyors lead here");
        }
    }

    /// <summary>Follows gravity and teleports from every cell: a piece must come to rest.</summary>
    void EndlessFalls()
    {
        var exits = new Dictionary<GridPosition, GridPosition>();
        foreach (var teleport in stage.GetTeleportEntries() ?? [])
        {
            GridPosition entrance = teleport.TeleportIn.ToGridPosition(), exit = teleport.TeleportOut.ToGridPosition();
            if (!IsField(entrance)) Report(entrance.x, entrance.y, "a teleport begins outside the playing field");
            else if (!IsField(exit)) Report(exit.x, exit.y, "a teleport ends outside the playing field");
            else if (!exits.TryAdd(entrance, exit)) Report(entrance.x, entrance.y, "two teleports begin here");
        }
        var settled = new HashSet<GridPosition>();
        foreach (var tile in stage.GetFullGridTiles())
            if (Falls(new(tile.X, tile.Y), exits, settled, []) is { } cell)
            {
                Report(cell.x, cell.y, "pieces that come here fall for ever");
                return;
            }
    }

    GridPosition? Falls(GridPosition cell, Dictionary<GridPosition, GridPosition> exits, HashSet<GridPosition> settled, HashSet<GridPosition> way)
    {
        if (settled.Contains(cell)) return null;
        if (!way.Add(cell)) return cell;
        if (exits.TryGetValue(cell, out var exit) && Falls(exit, exits, settled, way) is { } behind) return behind;
        foreach (var direction in DirectionUtils.Directions)
        {
            var next = cell + direction;
            // The cell it falls into decides from where it takes pieces; a spawner takes none.
            if (direction == Direction.Center || !IsField(next) || stage.GetGridTile(next.x, next.y) is { IsSpawner: true }) continue;
            if (stage.GetGridTile(next.x, next.y).GravityDirection == direction && Falls(next, exits, settled, way) is { } below) return below;
        }
        way.Remove(cell);
        settled.Add(cell);
        return null;
    }

    bool IsField(GridPosition cell) => stage.IsInsideBoard(cell.x, cell.y) && !stage.GetGridTile(cell.x, cell.y).IsWall;
}
