/*
 * Keeps track of the treasures hidden under grass and counts the goals that lie in layers. A
 * treasure is known by its index in treasures, and treasureMap leads from each cell still covered
 * to that index. LoadTreasures reads the grass from the tiles, so these must be loaded first. As
 * grass goes, RemoveTreasurePosition takes cells out of the map, and CheckTreasureDiscovery
 * reports a treasure once none of its cells is left there.
 */
using static Match3Base.Match3Constants;

namespace Match3Base;

public sealed partial class Match3BoardController
{
    List<List<GridPosition>> treasures = [];

    /// <summary>Treasure cells still under grass, and which treasure it is.</summary>
    Dictionary<GridPosition, int> treasureMap = [];

    void LoadTreasures()
    {
        (treasures, treasureMap) = ([], []);
        foreach (var treasure in stageConfig.GetCollectTreasures())
        {
            List<GridPosition> cells = [.. treasure.Positions.Select(p => p.ToGridPosition())];
            foreach (var cell in cells)
            {
                // The cast turns a negative number into a huge one, so a single comparison catches
                // both ends: -1 becomes 4294967295.
                if ((uint)cell.x >= BOARD_WIDTH) throw new InvalidDataException("Match3BoardController: Invalid x position");
                if ((uint)cell.y >= BOARD_HEIGHT) throw new InvalidDataException("Match3BoardController: Invalid y position");
                // The treasure joins the list only after this loop, so the current count is its
                // index, 0 for the first. A covered cell claimed by two treasures makes Add throw.
                if (Tiles[cell.x, cell.y].Layers[GRASS_LAYER] != Empty) treasureMap.Add(cell, treasures.Count);
            }
            treasures.Add(cells);
        }
    }

    /// <summary>Goals that take several hits are counted by their hits.</summary>
    void CountGoalLayers()
    {
        var counts = match3Statistics.MultiLevelStatisticsHelper;
        foreach (var cell in treasures.SelectMany(cells => cells))
        {
            // Three cells with OBST_LAYER_1 and one with OBST_LAYER_2 add 3 + 2 = 5 to GrassGoals;
            // cells with other grass add nothing.
            int layers = (PiecesConfigEnum)Tiles[cell.x, cell.y].Layers[GRASS_LAYER] switch { PiecesConfigEnum.OBST_LAYER_1 => 1, PiecesConfigEnum.OBST_LAYER_2 => 2, _ => 0 };
            if (layers == 0) continue;
            counts.GrassAnalyticsHelper.GrassGoals += layers;
            counts.GrassAnalyticsHelper.TreasureGrass.Add(cell, layers);
        }
        foreach (var tile in Tiles)
        {
            // Added to the totals without a reset, so running this twice counts the board twice.
            counts.GoalLayerGoals += (PiecesConfigEnum)tile.Layers[GRASS_LAYER] switch { PiecesConfigEnum.GOAL_LAYER_1 => 1, PiecesConfigEnum.GOAL_LAYER_2 => 2, _ => 0 };
            switch ((PiecesConfigEnum)tile.Layers[MATCHABLE_LAYER])
            {
                case PiecesConfigEnum.GOAL_FIXED_1: counts.GoalFixedGoals++; break;
                case PiecesConfigEnum.GOAL_FIXED_2: counts.GoalFixedGoals += 2; break;
                case PiecesConfigEnum.GOAL_FIXED_3: counts.GoalFixedGoals += 3; break;
                case PiecesConfigEnum.GOAL_FIXED_DOUBLEHIT_1: counts.GoalFixedDoubleHitGoals++; break;
                case PiecesConfigEnum.GOAL_FIXED_DOUBLEHIT_2: counts.GoalFixedDoubleHitGoals += 2; break;
            }
        }
    }

    /// <summary>
    /// Gives the index of the treasure the cell belonged to, or -1 if it covered none. Test for -1
    /// before passing it on, as Treasure throws for it.
    /// </summary>
    public int RemoveTreasurePosition(int x, int y) => treasureMap.Remove(new(x, y), out int index) ? index : -1;

    /// <summary>
    /// An emptied treasure has no cells left to cover, so without the count test it would be
    /// reported as found again.
    /// </summary>
    public bool CheckTreasureDiscovery(int treasureIndex) =>
        Treasure(treasureIndex) is { Count: > 0 } cells && !cells.Exists(treasureMap.ContainsKey);

    public List<GridPosition> GetTreasurePositions(int treasureIndex) => Treasure(treasureIndex);
    /// <summary>
    /// Empties the entry but keeps its place, because removing it would shift the indices stored in
    /// treasureMap.
    /// </summary>
    public void RemoveTreasure(int treasureIndex) => Treasure(treasureIndex).Clear();

    List<GridPosition> Treasure(int index) =>
        (uint)index < treasures.Count ? treasures[index] : throw Failure("Invalid treasure index");

    public List<List<GridPosition>> GetTreasures() => treasures;
    public Dictionary<GridPosition, int> GetTreasuresMap() => treasureMap;

    /// <summary>
    /// Copies the lists and the map, so later changes to the caller's own don't reach the board.
    /// The map's values must be indices into the list passed with it.
    /// </summary>
    public void SetTreasureMap(List<List<GridPosition>> newTreasures, Dictionary<GridPosition, int> newMap) =>
        (treasures, treasureMap) = ([.. newTreasures.Select(cells => cells.ToList())], new(newMap));

    public GoalStatus GetTreasureGoalStatus()
    {
        var grass = match3Statistics.MultiLevelStatisticsHelper.GrassAnalyticsHelper;
        return new() { GoalName = "goal_hidden", Goal = grass.GrassGoals, Collected = grass.CollectedGrass };
    }
}
