namespace Match3Base;

public sealed partial class StageConfig
{
    static readonly int[][] specials = [[16, 22, 25, 19, 28, 14, 73], [17, 23, 26, 20, 29, 13, 72], [15, 21, 24, 18, 27, 12, 71]];
    static readonly int[][] moving = [[40, 42, 43, 41, 44, 39], [37], [60], [38], [120]];
    static readonly int[][] fixedObstacles = [[31], [32], [33], [34], [35]], fixedGoals = [[48], [49], [50]], layered = [[11], [36], [47], [46]], chains = [[9]];

    readonly Dictionary<int, int> piecesCounter = [];

    public void LoadPiecesCounter()
    {
        piecesCounter.Clear();
        foreach (var tile in GridTiles)
            foreach (int id in tile.PiecesId)
                if (id != -1 && !tile.IsEmpty) piecesCounter[id] = piecesCounter.GetValueOrDefault(id) + 1;
    }

    public int GetPieceAbsoluteCount(int id) => piecesCounter.GetValueOrDefault(id);

    /// <summary>The stage as one row of the designers' table.</summary>
    public string StageToCSV()
    {
        LoadPiecesCounter();
        return string.Join(',', [
            Name, "-", NumberOfMoves, .. Objectives(), GetGameLevelConfigId(false), "-", "-", "-", HardLevel, "-",
            .. Counts(specials), .. Counts(moving), .. Counts(fixedObstacles), .. Counts(fixedGoals), .. Counts(layered), .. Counts(chains),
            .. Treasures(), TeleportEntries?.Count ?? 0,
            DynamicBalancing.MissingFruitEnabled, DynamicBalancing.DoubleFruitEnabled, DynamicBalancing.MovesThreshold, DynamicBalancing.DelayedMovesThreshold, DynamicBalancing.MinimumDropProbability,
        ]);
    }

    IEnumerable<object> Counts(int[][] groups) => groups.Select(ids => (object)ids.Sum(GetPieceAbsoluteCount));

    object[] Objectives()
    {
        int first = CollectGoals is [var goal, ..] ? goal.Amount : 0;
        if (CollectTreasures.Count > 0) return ["goal_hidden", NameOfGoal(0, "-"), CollectTreasures.Count, first];
        return [NameOfGoal(0, ""), NameOfGoal(1, "-"), first, CollectGoals is [_, var second] ? second.Amount : 0];
    }

    string NameOfGoal(int index, string none) =>
        index < CollectGoals.Count ? PieceConfig.Match3Pieces.Find(CollectGoals[index].PieceId)?.Name ?? none : none;

    object[] Treasures()
    {
        var counts = new int[3];
        foreach (var treasure in CollectTreasures)
            if ((uint)treasure.TreasureConfigId < counts.Length) counts[treasure.TreasureConfigId]++;
            else Log.Warning("GoalHidden id not registered", Name);
        return [counts[0], counts[1], counts[2]];
    }
}
