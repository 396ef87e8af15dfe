/*
 * Sets out what other rules may ask of the goals and how they report progress. IGoalChecker stands
 * apart for callers that need nothing but the test of a piece id.
 */
namespace Match3Base;

public interface IGoalChecker
{
    bool IsAGoal(int pieceId);
}

/// <summary>What the board, gravity and snapshots ask about goals.</summary>
public interface IMatch3GoalsController : IGoalChecker
{
    /// <summary>
    /// Null when the match runs without goals on the screen.
    /// </summary>
    IGoalsView? GoalsView { get; }

    /// <summary>A goal's number on the screen goes up by one.</summary>
    Action<int>? OnIncrementGoalUIValue { get; set; }

    /// <summary>
    /// Gives -1 as the id when the answer is false.
    /// </summary>
    bool IsDroppingGoalCompleted(out int pieceId);
    void UpdateCollectGoals(DestroyEntry destroyEntry, IMatch3Statistics statistics);
    /// <summary>
    /// Raises what is asked for, while the overload above raises what has been collected.
    /// </summary>
    void UpdateCollectGoals(Piece instantiatedPiece);
    bool HasCompletedAllGoals();
    void UpdateUI();
    void UpdateGoalUI(int goalId);
    Dictionary<int, CollectGoalState> GetPieceCollectGoalsDictionary();
    bool ShouldCollectGoal(int pieceId);
    /// <summary>
    /// Replaces all piece goals, including those missing from the given dictionary.
    /// </summary>
    void SetPieceCollectedGoals(Dictionary<int, CollectGoalState> goals);
    void SetTreasureCollectedGoals(CollectGoalState goal);
    void CalculateGoalsStatistics(IMatch3Statistics statistics);
    void GetCollectGoalsStatus(List<GoalStatus> statusList, IMatch3Statistics statistics);
}
