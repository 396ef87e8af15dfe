using Match3Base;

namespace Lunvik.Levels;

/// <summary>Adds to the reports of a level what only the game knows: which try it was, what it paid, which boosters it cost.</summary>
public sealed class Match3AnalyticsExtension(IMatch3System match3System) : IMatch3AnalyticsExtension
{
    public List<AnalyticsParameter> ExtendGameLevelStartedParameters(IStageConfig stageConfig, IBoosterInventory? boosterInventory)
    {
        var row = match3System.GetMatch3Dao(match3System.GetMatch3Level() + 1);
        List<AnalyticsParameter> parameters =
        [
            new("m3_level_type", row?.StageType),
            new("attempt_number", row?.NumberOfAttempts ?? 0),
            new("m3_level_key", LevelKey(row, stageConfig)),
        ];
        if (boosterInventory is null) return parameters;
        parameters.AddRange(
        [
            new("prebooster_types", StringUtils.StringfyAList(boosterInventory.GetPreGameBoosterTypes())),
            new("preboosters_purchased", StringUtils.StringfyAList(boosterInventory.GetPurchasedPreGameBooster())),
            new("preboosters_used", StringUtils.StringfyAList(boosterInventory.GetUsedPreGameBooster())),
        ]);
        boosterInventory.ResetPreGameBoosterPurchasedData();
        boosterInventory.ResetPreGameBoosterUsageData();
        return parameters;
    }

    public List<AnalyticsParameter> ExtendGameLevelFinishedParameters(IMatch3Statistics statistics) =>
    [
        new("m3_level_key", LevelKey(RowOf(statistics), statistics.GetStage())),
        new("endgame_reward_type", $"[{match3System.GetStageClearedRewardType()}, {match3System.GetStageBonusRewardType()}]"),
        new("endgame_reward_values", $"[{statistics.GetStageClearedReward()}, {statistics.GetStageBonusReward()}]"),
    ];

    public List<AnalyticsParameter> ExtendGameLevelFinished2Parameters(IMatch3Statistics statistics, IBoosterInventory? boosterInventory)
    {
        var row = RowOf(statistics);
        List<AnalyticsParameter> parameters = [new("m3_level_key", LevelKey(row, statistics.GetStage()))];
        if (boosterInventory is not null)
        {
            parameters.AddRange(
            [
                new("boosters_types", StringUtils.StringfyAList(boosterInventory.GetBoosterTypes())),
                new("boosters_purchased", StringUtils.StringfyAList(boosterInventory.GetPurchasedBoosters())),
                new("boosters_used", StringUtils.StringfyAList(boosterInventory.GetUsedBoosters())),
            ]);
            boosterInventory.ResetInGameBoosterUsageAndPurchaseData();
        }
        parameters.Add(new("stars", row?.LevelScoreTier ?? 0));
        return parameters;
    }

    /// <summary>A won level has already moved the player on.</summary>
    Match3DAO? RowOf(IMatch3Statistics statistics) => match3System.GetMatch3Dao(match3System.GetMatch3Level() + (statistics.WasGameWon() ? 0 : 1));

    static string LevelKey(Match3DAO? row, IStageConfig stage) =>
        row is null ? "" : $"[{row.StagePosition}, {stage.GetName()}, {row.NumberOfAttempts}, {row.StageType}]";
}
