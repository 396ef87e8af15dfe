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
