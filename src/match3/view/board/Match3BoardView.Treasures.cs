/*
 * Lays the treasures of a stage and the soil round them, then looks after that soil while the
 * match runs. InstantiateTreasures places each treasure and has LayBed enter its cells in a
 * TreasureBeds component. From then on that component checks each frame which treasures still
 * exist and sizes the fruit to match. It reads visualBoardGrid, so the cells must be populated
 * first.
 */
using System.Numerics;
using static Match3Base.Match3Constants;

namespace Match3Base;

/// <summary>Treasures lie under the grass, each in a bed of earth.</summary>
public sealed partial class Match3BoardView
{
    readonly List<SceneObject> treasures = [];

    public required Template soil { get; init; }

    /// <summary>In the order of the stage.</summary>
    public SceneObject GetTreasure(int discoveredTreasure) => treasures[discoveredTreasure];

    void InstantiateTreasures()
    {
        // A stage without treasures gets no TreasureBeds at all.
        if (Stage.GetCollectTreasures() is not { Count: > 0 } entries) return;
        var beds = Object.Add(new TreasureBeds { Board = this });
        foreach (var entry in entries)
        {
            var template = TreasureConfigList.Match3Treasures!.knownTreasures[entry.TreasureConfigId].prefab!;
            var treasure = Instances.Instantiate(template, GetPiecePosition(entry.Center.x, entry.Center.y, TREASURE_LAYER), Quaternion.Identity, Object);
            if (treasure.GetInChildren<SpriteRenderer>() is { } picture) picture.Mirrored = entry.Flip;
            treasure.LocalAngles = new(0, 0, entry.Rotation);
            treasures.Add(treasure);
            LayBed(beds, treasure, [.. entry.Positions.Select(p => p.ToGridPosition())]);
        }
    }

    void LayBed(TreasureBeds beds, SceneObject treasure, HashSet<GridPosition> cells)
    {
        foreach (var cell in cells)
        {
            var laid = Lay(soil, cell);
            // Only cells of the same treasure count as neighbours, so two beds that touch keep
            // separate borders. In a bed of two cells, each finds just the other.
            laid.Get<TiledPiecesSwitcher>()!.SwitchByTileValue(TiledPiecesHandler.SumOf(way => cells.Contains(cell + way), TiledType.EightNeighbours), TiledType.EightNeighbours);
            // Add throws on a cell already there, so the cells of two treasures mustn't overlap.
            beds.Cells.Add(cell, (treasure, laid));
        }
    }
}

/// <summary>The earth round treasures. Each bed closes when its treasure has gone; until then the fruit on it makes itself small.</summary>
sealed class TreasureBeds : Component
{
    const float SmallFruit = .76f;

    public required Match3BoardView Board { get; init; }
    public Dictionary<GridPosition, (SceneObject Treasure, SceneObject Soil)> Cells { get; } = [];

    /// <summary>
    /// Closes beds before it sizes the fruit, so fruit over a treasure that has gone begins to grow
    /// in the same frame.
    /// </summary>
    protected override void OnLateUpdate()
    {
        // A Dictionary in current .NET allows Remove inside its own foreach, though not Add.
        foreach (var (cell, (treasure, soil)) in Cells)
            if (!treasure.Exists() && Cells.Remove(cell)) soil.Destroy();
        foreach (var tile in Board.visualBoardGrid)
        {
            if (tile.layers[MATCHABLE_LAYER] is not { } piece) continue;
            // Fruit keeps its full size while grass still covers the bed, and shrinks towards .76
            // once the grass has gone.
            bool isOnBed = tile.layers[GRASS_LAYER] is null && Cells.ContainsKey(piece.Cell);
            piece.SizeTowards(isOnBed ? SmallFruit : 1);
        }
    }
}
