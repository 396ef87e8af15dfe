using static Match3Base.Match3Constants;

namespace Match3Base;

/// <summary>What lies under the grass of a board. Treasures are known by their place in the stage's list.</summary>
public sealed class BuriedTreasures
{
    List<List<GridPosition>> treasures = [];

    /// <summary>Treasure cells still under grass, and which treasure it is.</summary>
    Dictionary<GridPosition, int> treasureMap = [];

    public BuriedTreasures(IStageConfig stage, Tile[,] tiles)
    {
        foreach (var treasure in stage.GetCollectTreasures())
        {
            List<GridPosition> cells = [.. treasure.Positions.Select(p => p.ToGridPosition())];
            foreach (var cell in cells)
            {
                if (BoardUtils.IsOutOfBounds(cell)) throw new InvalidDataException($"a treasure of {stage.GetName()} lies outside the board, at {cell}");
                if (tiles[cell.x, cell.y].Layers[GRASS_LAYER] != (int)PiecesConfigEnum.EMPTY_TILE) treasureMap.Add(cell, treasures.Count);
            }
            treasures.Add(cells);
        }
    }

    /// <summary>The grass of this cell has gone. Tells which treasure lay below it; -1 for none.</summary>
    public int RemoveTreasurePosition(int x, int y) => treasureMap.Remove(new(x, y), out int index) ? index : -1;

    public bool CheckTreasureDiscovery(int treasureIndex) => treasures[treasureIndex] is { Count: > 0 } cells && !cells.Exists(treasureMap.ContainsKey);

    public List<GridPosition> GetTreasurePositions(int treasureIndex) => treasures[treasureIndex];
    public void RemoveTreasure(int treasureIndex) => treasures[treasureIndex].Clear();

    public List<List<GridPosition>> GetTreasures() => treasures;
    public Dictionary<GridPosition, int> GetTreasuresMap() => treasureMap;

    public void SetTreasureMap(List<List<GridPosition>> newTreasures, Dictionary<GridPosition, int> newMap) =>
        (treasures, treasureMap) = ([.. newTreasures.Select(cells => cells.ToList())], new(newMap));
}
