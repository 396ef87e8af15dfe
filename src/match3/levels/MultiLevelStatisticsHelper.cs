namespace Match3Base;

/// <summary>Counts the hits of goals that need more than one.</summary>
public sealed class MultiLevelStatisticsHelper
{
    bool enabled = true;

    public GrassAnalyticsHelper GrassAnalyticsHelper { get; set; } = new();

    public int GoalLayerGoals { get; set; }
    public int GoalLayerCollected { get; set; }
    public int GoalFixedGoals { get; set; }
    public int GoalFixedCollected { get; set; }
    public int GoalFixedDoubleHitGoals { get; set; }
    public int GoalFixedDoubleHitCollected { get; set; }

    public void Enable() => enabled = true;
    public void Disable() => enabled = false;

    /// <summary>What the board of a stage asks for at the start.</summary>
    public void CountGoals(Tile[,] tiles, BuriedTreasures treasures, PieceConfig pieces)
    {
        foreach (var cell in treasures.GetTreasures().SelectMany(cells => cells))
        {
            int layers = pieces.HitsUntilGone(tiles[cell.x, cell.y].Layers[Match3Constants.GRASS_LAYER], PiecesConfigEnum.OBST_LAYER_1);
            if (layers == 0) continue;
            GrassAnalyticsHelper.GrassGoals += layers;
            GrassAnalyticsHelper.TreasureGrass.Add(cell, layers);
        }
        foreach (var tile in tiles)
        {
            GoalLayerGoals += pieces.HitsUntilGone(tile.Layers[Match3Constants.GRASS_LAYER], PiecesConfigEnum.GOAL_LAYER_1);
            GoalFixedGoals += pieces.HitsUntilGone(tile.GetMatchableLayerPiece(), PiecesConfigEnum.GOAL_FIXED_1);
            GoalFixedDoubleHitGoals += pieces.HitsUntilGone(tile.GetMatchableLayerPiece(), PiecesConfigEnum.GOAL_FIXED_DOUBLEHIT_1);
        }
    }

    public static bool IsMultilevelPieceCollectableGoal(int id) => (PiecesConfigEnum)id is
        PiecesConfigEnum.GOAL_LAYER_1 or PiecesConfigEnum.GOAL_FIXED_1 or PiecesConfigEnum.GOAL_FIXED_DOUBLEHIT_1;

    public void CollectPiece(Piece piece)
    {
        if (!enabled) return;
        switch ((PiecesConfigEnum)piece.id)
        {
            case PiecesConfigEnum.GOAL_FIXED_1 or PiecesConfigEnum.GOAL_FIXED_2 or PiecesConfigEnum.GOAL_FIXED_3:
                GoalFixedCollected++;
                break;
            case PiecesConfigEnum.OBST_LAYER_1 or PiecesConfigEnum.OBST_LAYER_2:
                GrassAnalyticsHelper.DestroyGrassOverTreasure(piece);
                break;
            case PiecesConfigEnum.GOAL_LAYER_1 or PiecesConfigEnum.GOAL_LAYER_2:
                GoalLayerCollected++;
                break;
            case PiecesConfigEnum.GOAL_FIXED_DOUBLEHIT_1 or PiecesConfigEnum.GOAL_FIXED_DOUBLEHIT_2:
                GoalFixedDoubleHitCollected++;
                break;
        }
    }

    public double CalculateCurrentProgression() =>
        GoalLayerCollected + GoalFixedCollected + GrassAnalyticsHelper.CollectedGrass + GoalFixedDoubleHitCollected;

    public int GetGoal() => GoalLayerGoals + GoalFixedGoals + GrassAnalyticsHelper.GrassGoals + GoalFixedDoubleHitGoals;
}

/// <summary>The grass that still hides treasures.</summary>
public sealed class GrassAnalyticsHelper
{
    public Dictionary<GridPosition, int> TreasureGrass { get; private init; } = [];
    public int GrassGoals { get; set; }
    public int CollectedGrass { get; set; }

    public void DestroyGrassOverTreasure(Piece piece)
    {
        if ((PiecesConfigEnum)piece.id is not (PiecesConfigEnum.OBST_LAYER_1 or PiecesConfigEnum.OBST_LAYER_2)) return;
        var cell = piece.ToGridPosition();
        if (!TreasureGrass.TryGetValue(cell, out int layers)) return;
        TreasureGrass[cell] = layers - 1;
        CollectedGrass++;
    }

    public GrassAnalyticsHelper Copy() => new() { TreasureGrass = new(TreasureGrass), GrassGoals = GrassGoals, CollectedGrass = CollectedGrass };
}
