using static Match3Base.PiecesConfigEnum;

namespace Match3Base;

public sealed partial class StageConfig
{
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
            CountOf(kind => kind.DestroyMethod == DestroyMethod.Row), CountOf(kind => kind.DestroyMethod == DestroyMethod.Column), CountOf(kind => kind.DestroyMethod == DestroyMethod.Area),
            CountOf(kind => kind is { SwapOnPreIdle: true, Matchable: true }), .. Counts(GOAL_DROPPING, GOAL_BREAKING, OBST_BREAKING, GOAL_FALLING),
            .. Counts(OBST_FIXED_1, OBST_FIXED_2, OBST_FIXED_3, OBST_FIXED_4, OBST_FIXED_5), .. Counts(GOAL_FIXED_1, GOAL_FIXED_2, GOAL_FIXED_3),
            .. Counts(OBST_LAYER_1, OBST_LAYER_2, GOAL_LAYER_1, GOAL_LAYER_2, OBST_HOLDING),
            .. Treasures(), TeleportEntries?.Count ?? 0,
            DynamicBalancing.MissingFruitEnabled, DynamicBalancing.DoubleFruitEnabled, DynamicBalancing.MovesThreshold, DynamicBalancing.DelayedMovesThreshold, DynamicBalancing.MinimumDropProbability,
        ]);
    }

    int CountOf(Func<PieceConfigEntry, bool> isMeant) => piecesCounter.Sum(count => PieceConfig.Match3Pieces.Find(count.Key) is { } kind && isMeant(kind) ? count.Value : 0);
    IEnumerable<object> Counts(params IEnumerable<PiecesConfigEnum> kinds) => kinds.Select(kind => (object)GetPieceAbsoluteCount((int)kind));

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
