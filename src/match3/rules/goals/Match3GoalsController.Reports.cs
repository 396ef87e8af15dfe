/*
 * Turns the goals into progress figures for reports. GetCollectGoalsStatus measures each piece
 * goal, and CalculateGoalsStatistics passes those figures on to the statistics and adds the
 * treasures, which are kept apart from the piece goals.
 */
namespace Match3Base;

public sealed partial class Match3GoalsController
{
    /// <summary>How far each goal has come. Drinks count the way they have gone, pieces of several levels their hits.</summary>
    public void GetCollectGoalsStatus(List<GoalStatus> statusList, IMatch3Statistics statistics)
    {
        // Appends to the caller's list without clearing it.
        foreach (var (id, state) in Goals)
        {
            var (goal, collected) = Measure(id, state, statistics);
            statusList.Add(new() { GoalName = knownPieces[id].Name, GoalId = id, Goal = goal, Collected = collected });
        }
    }

    /// <summary>
    /// Picks the source of the figures by goal id; an id without a case of its own falls back to
    /// the plain counts of its state.
    /// </summary>
    static (double Goal, double Collected) Measure(int id, CollectGoalState state, IMatch3Statistics statistics)
    {
        var hits = statistics.MultiLevelStatisticsHelper;
        switch ((PiecesConfigEnum)id)
        {
            case PiecesConfigEnum.GOAL_DROPPING:
                var drinks = statistics.GoalDroppingProgress;
                // Progress is distance covered: if the drinks began 20 cells from the exit in all
                // and 5 remain, this gives 15 of 20.
                double whole = drinks.GetSumInitialMinDistanceToVanisher();
                return (whole, whole - drinks.GetSumMinClosestDistanceToVanisher());
            case PiecesConfigEnum.GOAL_LAYER_1: return (hits.GoalLayerGoals, hits.GoalLayerCollected);
            case PiecesConfigEnum.GOAL_FIXED_1: return (hits.GoalFixedGoals, hits.GoalFixedCollected);
            default: return (state.Goal, state.Collected);
        }
    }

    public void CalculateGoalsStatistics(IMatch3Statistics statistics)
    {
        List<GoalStatus> goals = [];
        GetCollectGoalsStatus(goals, statistics);
        foreach (var goal in goals) statistics.AddObjectiveStatus(goal.GoalName, goal.Goal, goal.Collected);
        // A stage without treasures gets no entry for them.
        if (statistics.TreasureGoalState.Goal <= 0) return;
        var grass = statistics.MultiLevelStatisticsHelper.GrassAnalyticsHelper;
        // The same name that NameObjectives gives the treasure goal, so the two have to change
        // together.
        statistics.AddObjectiveStatus("goal_hidden", grass.GrassGoals, grass.CollectedGrass);
    }
}
