using static Match3Base.Match3Constants;

namespace Match3Base;

/// <summary>What is wrong with a stage, by cell. Such a stage would stop or crash a match, so the board refuses it.</summary>
public sealed class StageCheck
{
    readonly IStageConfig stage;
    readonly PieceConfig pieces;
    readonly List<string> problems = [];

    StageCheck(IStageConfig stage, PieceConfig pieces) => (this.stage, this.pieces) = (stage, pieces);

    public static List<string> Problems(IStageConfig stage, PieceConfig pieces)
    {
        var check = new StageCheck(stage, pieces);
        foreach (var tile in stage.GetFullGridTiles()) check.Cell(tile);
        check.SpawnTable();
        check.Tags();
        if (check.problems.Count == 0) check.Conveyors();
        if (check.problems.Count == 0) check.EndlessFalls();
        return check.problems;
    }

    public static void Refuse(IStageConfig stage, PieceConfig pieces)
    {
        if (Problems(stage, pieces) is { Count: > 0 } problems)
            throw new InvalidDataException($"Match3BoardController: stage {stage.GetName()}, {string.Join("; ", problems)}");
    }

    void Report(int x, int y, string problem) => problems.Add($"cell ({x},{y}): {problem}");

    void Cell(TileEntry tile)
    {
        if (tile.PiecesId.Count != NUMBER_OF_LAYERS)
        {
            Report(tile.X, tile.Y, "Invalid number of layers");
            return;
        }
        // The treasure layer isn't consulted by any rule.
        for (int layer = 0; layer < TREASURE_LAYER; layer++)
        {
            int id = tile.PiecesId[layer];
            if (PieceConfig.IsEmpty(id)) continue;
            if (pieces.Find(id) is not { } kind) Report(tile.X, tile.Y, $"Invalid piece id {id}");
            else if (kind.Layer != layer) Report(tile.X, tile.Y, $"piece {id} belongs on layer {kind.Layer}, not {layer}");
        }
    }

    void SpawnTable()
    {
        // With fewer colours the first fill can't avoid matches, and cascades don't end.
        int colours = stage.GetPiecesProbability().Count(entry => entry.Probability > 0 && pieces.Find(entry.PieceId) is { PieceType: PieceTypeEnum.Basic });
        if (colours < 3) problems.Add("spawn table: fewer than three colours");
        if (stage.GetDynamicBalancing().MinimumDropProbability is < 0 or >= 50) problems.Add("balancing: the minimum drop probability must be below 50");
        var seen = new HashSet<int>();
        foreach (var entry in stage.GetPiecesProbability())
        {
            if (pieces.Find(entry.PieceId) is null) problems.Add($"spawn table: Invalid piece id {entry.PieceId}");
            if (!seen.Add(entry.PieceId)) problems.Add($"spawn table: piece {entry.PieceId} stands there twice");
        }
    }

    void Tags()
    {
        foreach (var tag in stage.GetTags())
            if (StageInfo.IsTextPosition(tag) && !Enum.TryParse<SpotlightTextPosition>(tag.Value, out _)) problems.Add($"tag {tag.Name}: {tag.Value} is neither UP nor DOWN");
    }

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
