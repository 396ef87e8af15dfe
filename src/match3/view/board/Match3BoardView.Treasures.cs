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
        foreach (var entry in Stage.GetCollectTreasures())
        {
            var template = TreasureConfigList.Match3Treasures!.knownTreasures[entry.TreasureConfigId].prefab!;
            var treasure = Instances.Instantiate(template, GetPiecePosition(entry.Center.x, entry.Center.y, TREASURE_LAYER), Quaternion.Identity, Object);
            if (treasure.GetInChildren<SpriteRenderer>() is { } picture) picture.Mirrored = entry.Flip;
            treasure.LocalAngles = new(0, 0, entry.Rotation);
            treasure.Add(new TreasureBed { Cells = LayBed([.. entry.Positions.Select(p => p.ToGridPosition())]) });
            treasures.Add(treasure);
        }
    }

    SceneObject[] LayBed(HashSet<GridPosition> cells) => [.. cells.Select(cell =>
    {
        var laid = Lay(soil, cell);
        laid.Get<TiledPiecesSwitcher>()!.SwitchByTileValue(DirectionUtils.Directions.Sum(way => cells.Contains(cell + way) ? PieceConfig.TiledPieceConfig.PositionValues[1 + DirectionUtils.DirectionIncrementX(way), 1 + DirectionUtils.DirectionIncrementY(way)] : 0), TiledType.EightNeighbours);
        return laid;
    })];
}

/// <summary>The earth round a treasure closes when that has gone.</summary>
public sealed class TreasureBed : Component
{
    public required SceneObject[] Cells { get; init; }

    protected override void OnDisabled()
    {
        foreach (var cell in Cells)
            if (cell.Exists()) cell.Destroy();
    }
}
