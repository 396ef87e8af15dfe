namespace Match3Base;

// The least of the level statistics and the destroy rules that the board needs; this file goes when they come.

public sealed class MultiLevelStatisticsHelper
{
    public GrassAnalyticsHelper GrassAnalyticsHelper { get; set; } = new();
    public int GoalLayerGoals { get; set; }
    public int GoalLayerCollected { get; set; }
    public int GoalFixedGoals { get; set; }
    public int GoalFixedCollected { get; set; }
    public int GoalFixedDoubleHitGoals { get; set; }

    public double CalculateCurrentProgression() => GoalLayerCollected + GoalFixedCollected;
}

public sealed class GrassAnalyticsHelper
{
    public Dictionary<GridPosition, int> TreasureGrass { get; private init; } = [];
    public int GrassGoals { get; set; }
    public int CollectedGrass { get; set; }

    public GrassAnalyticsHelper Copy() => new() { TreasureGrass = new(TreasureGrass), GrassGoals = GrassGoals, CollectedGrass = CollectedGrass };
}

public sealed class Match3BoardGraph;

public sealed class DrinkGoalProgress
{
    public Match3BoardGraph? BoardGraph { get; private set; }
    public int NotSpawnedDrinks { get; private set; }

    public void Init(int totalDrinkGoals, Match3BoardGraph boardGraph) => (NotSpawnedDrinks, BoardGraph) = (totalDrinkGoals, boardGraph);
    public void UpdateDroppingPosition(GridPosition newPos, GridPosition oldPos) { }
}

public enum ZKCreditType
{
    HC, SC, in_remove_equal, in_remove_single, in_remove_cross,
    pre_row_column, pre_double_area_2, pre_area_2_remove_equal, Lives, infinity_lives, inspiration,
}
