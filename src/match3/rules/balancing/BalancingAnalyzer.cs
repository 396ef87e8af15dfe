namespace Match3Base;

/// <summary>Notices near the end of the moves that the player has fallen behind, and asks for better pieces.</summary>
public sealed class BalancingAnalyzer
{
    readonly SpawnerManager spawnerManager;
    readonly IMatch3Statistics statistics;
    readonly DynamicBalancingConfig? settings;
    readonly List<GoalCollectPieceEntry> goals = [];
    readonly int moves;
    readonly double progressionRatio;

    public BalancingAnalyzer(IMatch3BoardController board, SpawnerManager spawnerManager, IMatch3Statistics statistics)
    {
        (this.spawnerManager, this.statistics) = (spawnerManager, statistics);
        var stage = board.GetLoadedStageConfig();
        settings = stage.GetDynamicBalancing();
        moves = stage.GetNumberOfMoves();
        goals.AddRange(stage.GetCollectGoals().Where(g => g.Amount > 0));
        progressionRatio = moves <= 0 ? 0 : (double)statistics.GetGoals(goals) / moves;
    }

    public bool IsBalancingEnabled => settings is { DoubleFruitEnabled: true } or { MissingFruitEnabled: true };

    /// <summary>Goal pieces that each move must bring.</summary>
    public double GetProgressionRatio() => progressionRatio;

    /// <summary>Decides anew after every move; true when the player gets help.</summary>
    public bool TryActivateDynamicBalancing(int remainingMoves)
    {
        if (!IsBalancingEnabled) return false;
        bool helps = IsProgressionOnActivationLimits(remainingMoves);
        if (helps) spawnerManager.EnterEasyZone();
        else spawnerManager.ExitEasyZone();
        return helps;
    }

    public bool IsProgressionOnActivationLimits(int remainingMoves) =>
        remainingMoves <= settings!.MovesThreshold
        && statistics.CalculateProgression(goals) < progressionRatio * (moves - remainingMoves - settings.DelayedMovesThreshold);
}
