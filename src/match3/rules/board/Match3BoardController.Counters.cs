namespace Match3Base;

public sealed partial class Match3BoardController
{
    /// <summary>Kinds whose number on the board is limited.</summary>
    Dictionary<int, PieceCounter> pieceCounters = [];

    /// <summary>How many pieces of each colour lie on the board, in the order of the stage's list.</summary>
    Dictionary<int, int> colourCounts = [];

    void StartCounting()
    {
        (pieceCounters, colourCounts) = ([], []);
        foreach (var entry in stageConfig.GetPiecesProbability())
        {
            if (Kind(entry.PieceId) is { PieceType: PieceTypeEnum.Basic }) colourCounts.Add(entry.PieceId, 0);
            else if (Kind(entry.PieceId) is { DynamicSpawn: true }) pieceCounters.Add(entry.PieceId, new() { MaxCount = entry.LimitOnBoard });
        }
    }

    public int GetPieceCount(int pieceId) => pieceCounters.TryGetValue(pieceId, out var counter) ? counter.ActualCount : -1;

    public bool IsPieceCounterAtMaxCount(int pieceId) =>
        pieceCounters.TryGetValue(pieceId, out var counter) && counter.ActualCount >= counter.MaxCount;

    public void IncrementPieceCounter(int pieceId)
    {
        if (pieceCounters.TryGetValue(pieceId, out var counter)) counter.ActualCount++;
        else CountColour(pieceId, 1);
    }

    public void DecrementPieceCounter(int pieceId)
    {
        if (!pieceCounters.TryGetValue(pieceId, out var counter)) CountColour(pieceId, -1);
        else if (--counter.ActualCount < 0) throw Failure($"Piece Counter for piece {pieceId} is below 0!");
    }

    void CountColour(int pieceId, int change)
    {
        if (piecesConfig.Find(pieceId) is { } kind && colourCounts.TryGetValue((int)kind.MatchableId, out int count))
            colourCounts[(int)kind.MatchableId] = count + change;
    }

    public int GetPieceCountByMatchableId(int matchableId) => colourCounts.GetValueOrDefault(matchableId);

    public Dictionary<int, PieceCounter> GetPieceCounters() => pieceCounters;

    public void SetPieceCounter(Dictionary<int, PieceCounter> counters) =>
        pieceCounters = counters.ToDictionary(c => c.Key, c => new PieceCounter { ActualCount = c.Value.ActualCount, MaxCount = c.Value.MaxCount });

    /// <summary>The colour a player misses most: rare on the board, no goal, and common enough in this stage.</summary>
    public int GetLessFrequentPieceNonObjective(IGoalChecker? goalsController)
    {
        var (rarest, fewest) = (-1, int.MaxValue);
        if (goalsController is null) return rarest;
        foreach (var (colour, count) in colourCounts)
            if (count < fewest && !goalsController.IsAGoal(colour) && IsGreaterThanMinimumDropProbability(colour)) (rarest, fewest) = (colour, count);
        return rarest;
    }

    public bool IsGreaterThanMinimumDropProbability(int pieceId)
    {
        var table = stageConfig.GetPiecesProbability();
        float sum = 0;
        foreach (var entry in table) sum += entry.Probability;
        return table.Find(entry => entry.PieceId == pieceId) is { } found
            && found.Probability / sum * 100 > stageConfig.GetDynamicBalancing().MinimumDropProbability;
    }
}
