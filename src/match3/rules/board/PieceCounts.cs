namespace Match3Base;

/// <summary>How many pieces lie on a board: of each colour, and of those kinds whose number is limited.</summary>
public sealed class PieceCounts
{
    readonly IStageConfig stage;
    readonly PieceConfig pieces;
    Dictionary<int, PieceCounter> limited = [];

    // In the order of the stage's list.
    Dictionary<int, int> colours = [];

    public PieceCounts(IStageConfig stage, PieceConfig pieces)
    {
        (this.stage, this.pieces) = (stage, pieces);
        foreach (var entry in stage.GetPiecesProbability())
        {
            if (pieces.Find(entry.PieceId) is { PieceType: PieceTypeEnum.Basic }) colours.Add(entry.PieceId, 0);
            else if (pieces.Find(entry.PieceId) is { DynamicSpawn: true }) limited.Add(entry.PieceId, new() { MaxCount = entry.LimitOnBoard });
        }
    }

    /// <summary>-1 for a kind whose number isn't limited.</summary>
    public int GetPieceCount(int pieceId) => limited.TryGetValue(pieceId, out var counter) ? counter.ActualCount : -1;

    public bool IsPieceCounterAtMaxCount(int pieceId) => limited.TryGetValue(pieceId, out var counter) && counter.ActualCount >= counter.MaxCount;

    public int GetPieceCountByMatchableId(int matchableId) => colours.GetValueOrDefault(matchableId);

    public void IncrementPieceCounter(int pieceId)
    {
        if (limited.TryGetValue(pieceId, out var counter)) counter.ActualCount++;
        else CountColour(pieceId, 1);
    }

    public void DecrementPieceCounter(int pieceId)
    {
        if (!limited.TryGetValue(pieceId, out var counter)) CountColour(pieceId, -1);
        else if (--counter.ActualCount < 0) throw new InvalidOperationException($"there are fewer than no pieces {pieceId}");
    }

    void CountColour(int pieceId, int change)
    {
        if (pieces.Find(pieceId) is { } kind && colours.TryGetValue((int)kind.MatchableId, out int count))
            colours[(int)kind.MatchableId] = count + change;
    }

    /// <summary>The colour a player misses most: rare on the board, no goal, and common enough in this stage.</summary>
    public int GetLessFrequentPieceNonObjective(IGoalChecker? goals)
    {
        var (rarest, fewest) = (-1, int.MaxValue);
        if (goals is null) return rarest;
        foreach (var (colour, count) in colours)
            if (count < fewest && !goals.IsAGoal(colour) && IsGreaterThanMinimumDropProbability(colour)) (rarest, fewest) = (colour, count);
        return rarest;
    }

    bool IsGreaterThanMinimumDropProbability(int pieceId)
    {
        var table = stage.GetPiecesProbability();
        float sum = 0;
        foreach (var entry in table) sum += entry.Probability;
        return table.Find(entry => entry.PieceId == pieceId) is { } found && found.Probability / sum * 100 > stage.GetDynamicBalancing().MinimumDropProbability;
    }

    /// <summary>A private copy, to be restored as often as wanted.</summary>
    public PieceCountsState Capture() => new(Copy(limited), new(colours));

    public void Restore(PieceCountsState state) => (limited, colours) = (Copy(state.Limited), new(state.Colours));

    static Dictionary<int, PieceCounter> Copy(Dictionary<int, PieceCounter> counters) =>
        counters.ToDictionary(c => c.Key, c => new PieceCounter { ActualCount = c.Value.ActualCount, MaxCount = c.Value.MaxCount });
}

public sealed record PieceCountsState(Dictionary<int, PieceCounter> Limited, Dictionary<int, int> Colours);
