namespace Match3Base;

public sealed partial class Match3Statistics
{
    public void SetPieceAsGoal(int pieceId, CollectGoalState state) => PieceCollectGoals.Add(pieceId, state);

    public CollectGoalState GetTreasureCollectGoalStatus() => TreasureGoalState.Copy();

    public CollectGoalState GetTreasureGoalState() => TreasureGoalState;
    public MultiLevelStatisticsHelper GetMultiLevelStatisticsHelper() => MultiLevelStatisticsHelper;

    public int GetNumberOfCollectedPieces(int id) => PieceCollectGoals.TryGetValue(id, out var goal) ? goal.Collected : 0;
    public int GetPieceCollectGoal(int id) => PieceCollectGoals.TryGetValue(id, out var goal) ? goal.Goal : 0;

    public void InitDroppingProgress() =>
        GoalDroppingProgress.Init(GetPieceCollectGoal((int)PiecesConfigEnum.GOAL_DROPPING), new(stage, graphWeights));

    public float GetDistanceBetweenTiles(int droppingX, int droppingY, int vanishingX, int vanishingY) =>
        GoalDroppingProgress.BoardGraph!.GetDistanceBetweenTiles(droppingX, droppingY, vanishingX, vanishingY);

    // Goals that take several hits are counted by their hits, all others by their pieces.
    public double CalculateProgression(List<GoalCollectPieceEntry> goals) =>
        CalculateMultiLevelCurrentProgression() + CalculateSingleLevelCurrentProgression(goals);

    public int GetGoals(List<GoalCollectPieceEntry> goals) => GetMultilevelGoal() + GetSingleLevelGoal(goals);

    public double CalculateMultiLevelCurrentProgression() => MultiLevelStatisticsHelper.CalculateCurrentProgression();

    public int GetMultilevelGoal() => MultiLevelStatisticsHelper.GetGoal();

    public double CalculateSingleLevelCurrentProgression(List<GoalCollectPieceEntry> goals)
    {
        int sum = 0;
        foreach (var goal in goals)
            if (!MultiLevelStatisticsHelper.IsMultilevelPieceCollectableGoal(goal.PieceId)) sum += GetNumberOfCollectedPieces(goal.PieceId);
        return sum;
    }

    public int GetSingleLevelGoal(List<GoalCollectPieceEntry> goals)
    {
        int sum = 0;
        foreach (var goal in goals)
            if (!MultiLevelStatisticsHelper.IsMultilevelPieceCollectableGoal(goal.PieceId)) sum += GetPieceCollectGoal(goal.PieceId);
        return sum;
    }
}
