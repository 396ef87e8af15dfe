using System.Globalization;

namespace Match3Base;

/// <summary>Reports how levels are played.</summary>
public interface IMatch3Analytics
{
    void LogGameLevelStartedEvent(IStageConfig stageConfig, IBoosterInventory? boosterInventory, IMatch3AnalyticsExtension? analyticsExtension);
    void LogGameLevelFinished(IMatch3Statistics statistics, IMatch3AnalyticsExtension? analyticsExtension);
    void LogGameLevelFinished2(IMatch3Statistics statistics, IBoosterInventory? boosterInventory, IMatch3AnalyticsExtension? analyticsExtension);
    void LogTutorialStepsStartedEvent(IMatch3SpotlightStatistics spotlightStatistics);
    void LogTutorialStepsCompletedEvent(IMatch3SpotlightStatistics spotlightStatistics);
}

/// <summary>
/// What the game adds to the reports of a level. Asking for it also closes the books of the boosters, so it is
/// asked once for each report.
/// </summary>
public interface IMatch3AnalyticsExtension
{
    List<AnalyticsParameter> ExtendGameLevelStartedParameters(IStageConfig stageConfig, IBoosterInventory? boosterInventory);
    List<AnalyticsParameter> ExtendGameLevelFinishedParameters(IMatch3Statistics statistics);
    List<AnalyticsParameter> ExtendGameLevelFinished2Parameters(IMatch3Statistics statistics, IBoosterInventory? boosterInventory);
}

public sealed class Match3Analytics(IAnalytics analytics) : IMatch3Analytics
{
    // The longest text that a report may carry, without its brackets.
    const int LongestPart = 97;

    public void LogGameLevelStartedEvent(IStageConfig stageConfig, IBoosterInventory? boosterInventory, IMatch3AnalyticsExtension? analyticsExtension) =>
        analytics.SendEvent("game_level_started",
        [
            new("m3_level_uid", stageConfig.GetName()),
            new("m3_level_mechanic", stageConfig.GetTeleportEntries() switch { null => "", [] => "[]", _ => "[teleport]" }),
            new("is_hard_level", stageConfig.IsHardLevel()),
            new("total_moves", stageConfig.GetNumberOfMoves()),
            .. analyticsExtension?.ExtendGameLevelStartedParameters(stageConfig, boosterInventory) ?? [],
        ]);

    public void LogGameLevelFinished(IMatch3Statistics statistics, IMatch3AnalyticsExtension? analyticsExtension) =>
        analytics.SendEvent("game_level_finished",
        [
            new("objective_types", StringfyParameterList(statistics.GetObjectivesType())),
            new("objective_goals", StringfyParameterList(statistics.GetObjectiveGoals())),
            new("objective_goals_reached", StringfyParameterList(statistics.GetObjectiveGoalsReached())),
            new("goal_completion_percentage", statistics.CalculateGoalsCompletionPercentage()),
            new("auto_consecutive_reshuffle", statistics.GetAutoConsecutiveReshuffle()),
            new("auto_reshuffle_count", statistics.GetAutoReshuffleCount()),
            new("moves_used", statistics.GetMovesUsed()),
            new("moves_left", statistics.GetMovesLeft()),
            new("skip_bonus", statistics.GetSkipBonus()),
            new("finish_status", statistics.GetFinishStatus()),
            new("minor_clues_suggestions", statistics.GetMinorHintSuggestionCounter()),
            .. statistics.GetObjectivesPerMove().Values.Take(2).SelectMany(FormatObjective),
            .. analyticsExtension?.ExtendGameLevelFinishedParameters(statistics) ?? [],
        ]);

    public void LogGameLevelFinished2(IMatch3Statistics statistics, IBoosterInventory? boosterInventory, IMatch3AnalyticsExtension? analyticsExtension) =>
        analytics.SendEvent("game_level_finished2",
        [
            new("extra_moves_retries", statistics.GetExtraMovesRetry()),
            new("special_pieces_types", StringfyParameterList(statistics.GetSpecialPieceTypes())),
            new("special_pieces_created", StringfyParameterList(statistics.GetSpecialPieceCreated())),
            new("special_pieces_used", StringfyParameterList(statistics.GetSpecialPieceUsed())),
            new("spawner_seed", statistics.GetSpawnerSeed()),
            .. analyticsExtension?.ExtendGameLevelFinished2Parameters(statistics, boosterInventory) ?? [],
        ]);

    public void LogTutorialStepsStartedEvent(IMatch3SpotlightStatistics spotlightStatistics) =>
        analytics.SendEvent("m3_tutorial_steps_started",
        [
            new("step_id", spotlightStatistics.GetStepId()),
            new("m3_level_uid", spotlightStatistics.GetStageId()),
        ]);

    public void LogTutorialStepsCompletedEvent(IMatch3SpotlightStatistics spotlightStatistics)
    {
        List<AnalyticsParameter> step =
        [
            new("step_id", spotlightStatistics.GetStepId()),
            new("m3_level_uid", spotlightStatistics.GetStageId()),
            new("used_suggested_booster", spotlightStatistics.GetUsedSuggestedBooster()),
            new("number_of_interactions", spotlightStatistics.GetInteractionsNumber()),
        ];
        spotlightStatistics.ResetInteractions();
        analytics.SendEvent("m3_tutorial_steps_completed", step);
    }

    static IEnumerable<AnalyticsParameter> FormatObjective(Dictionary<int, double> reachedPerMove, int index)
    {
        var (part1, part2) = FormatObjectivesPerMove(reachedPerMove);
        return [new($"obj{index + 1}_per_move_part1", part1), new($"obj{index + 1}_per_move_part2", part2)];
    }

    public static (string Part1, string Part2) FormatObjectivesPerMove(Dictionary<int, double> reachedPerMove)
    {
        string all = string.Join(',', reachedPerMove.Values.Cast<object>().Select(Text));
        return all.Length <= LongestPart ? ($"[{all}]", "") : ($"[{all[..LongestPart]}]", $"[{all[LongestPart..]}]");
    }

    public static string StringfyParameterList<T>(IEnumerable<T> list) => $"[{string.Join(", ", list.Cast<object>().Select(Text))}]";

    static string? Text(object? item) => Convert.ToString(item, CultureInfo.InvariantCulture);
}
