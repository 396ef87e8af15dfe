namespace Match3Base;

public sealed partial class Match3Statistics
{
    sealed record Objective
    {
        public Objective(double goal, double reached)
        {
            Goal = Math.Max(0, goal);
            Reached = Math.Min(Math.Max(0, reached), Goal);
        }

        public double Goal { get; }
        public double Reached { get; }
    }

    readonly List<int> doubleFruitMoves = [], missingFruitMoves = [];
    readonly Dictionary<string, Objective> objectives = [];
    readonly Dictionary<string, Dictionary<int, double>> objectivesPerMove = [];
    List<string> objectiveTypes = [];

    void ForgetObjectives()
    {
        doubleFruitMoves.Clear();
        missingFruitMoves.Clear();
        objectives.Clear();
        objectivesPerMove.Clear();
    }

    public void RegisterADoublePieceMove(bool isDoubleFruit) => doubleFruitMoves.Add(isDoubleFruit ? 1 : 0);
    public void RegisterAMissingPieceMove(bool isMissingFruit) => missingFruitMoves.Add(isMissingFruit ? 1 : 0);

    public void SetObjectivesType(List<string> types) => objectiveTypes = types;
    public List<string> GetObjectivesType() => objectiveTypes;
    public List<double> GetObjectiveGoals() => [.. objectives.Values.Select(o => o.Goal)];
    public List<double> GetObjectiveGoalsReached() => [.. objectives.Values.Select(o => o.Reached)];
    public Dictionary<string, Dictionary<int, double>> GetObjectivesPerMove() => objectivesPerMove;

    /// <summary>How far an objective is. Names that aren't objectives of this stage are passed over.</summary>
    public void AddObjectiveStatus(string statusGoalName, double goals, double collected)
    {
        if (objectiveTypes.Contains(statusGoalName)) objectives[statusGoalName] = new(goals, collected);
    }

    /// <summary>Notes under this number of moves what every objective has reached.</summary>
    public void RegisterObjectiveCompletion(int move)
    {
        foreach (string type in objectiveTypes)
        {
            if (!objectives.TryGetValue(type, out var objective)) continue;
            if (!objectivesPerMove.TryGetValue(type, out var perMove)) objectivesPerMove.Add(type, perMove = []);
            perMove[move] = objective.Reached;
        }
    }

    double SumOfGoals => objectives.Values.Sum(o => o.Goal);
    double SumReached => objectives.Values.Sum(o => o.Reached);

    public double CalculateGoalsCompletionPercentage() => SumReached / SumOfGoals;

    bool IsAllGoalsCompleted => SumOfGoals <= SumReached;

    public bool WasGameWon() => !isGiveUp && IsAllGoalsCompleted;

    public string GetFinishStatus() =>
        isGiveUp ? "give up" : IsAllGoalsCompleted ? "win" : endedByShuffles ? "reshuffle" : "lose";
}
