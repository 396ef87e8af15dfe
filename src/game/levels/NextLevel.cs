using Lunvik.Core;
using Lunvik.Economy;
using Lunvik.Persistence;
using Match3Base;
using ZKQuorl;
using ZKQuorl.Flow;

namespace Lunvik.Levels;

/// <summary>The level that comes next, with everything it asks of the game.</summary>
public static class NextLevel
{
    /// <summary>Opens the popup before the level, now or as soon as the home screen is there; or says why there is none to play.</summary>
    public static void Open()
    {
        var lives = GameStatus.Instance.LivesSystem;
        if (!GameStatus.Instance.ProgressionSystem.match3System.IsCurrentMatch3LevelAvailable()) Go(ZKMachinaTriggers.ContentOver);
        else if (lives.GetCurrentLives() == 0 && !lives.AreInfinityLivesActive()) Go(ZKMachinaTriggers.GetMoreLives);
        else Go(ZKMachinaTriggers.Match3, Prepare());
    }

    static void Go(ZKMachinaTriggers way, PreGamePopupParams? level = null) => ZKMachina.Instance.ScheduleTrigger(ZKMachinaStates.HOME, way, level);

    /// <summary>All of it is made anew for each start.</summary>
    public static PreGamePopupParams Prepare()
    {
        var match3System = GameStatus.Instance.ProgressionSystem.match3System;
        int level = match3System.GetMatch3Level();
        var stage = GameServices.GetService<IMatch3ProgressionService>()!.GetStage(level);
        var economy = new EconomyRemoteConfig();
        var boosters = new Match3BoosterInventoryStrategy(economy);
        return new()
        {
            StageConfig = stage,
            StageIndex = level + 1,
            Match3Context = new Match3ContextBuilder
            {
                StartGame = new StartGameContext(),
                EndGame = new EndGameContext(),
                BonusGame = new BonusContext(Pay(stage, economy), match3System),
                IsBoosterLocked = match3System.IsBoosterLocked,
                OnNotEnoughBooster = boosters.OnNotEnoughBooster,
                BoosterInventoryStrategy = boosters,
                ExternalEventManager = GameServices.GetService<IEventManager>()!,
                Match3AnalyticsExtension = new Match3AnalyticsExtension(match3System),
            }.Build(),
        };
    }

    static Match3Config Pay(IStageConfig stage, IEconomyRemoteConfig economy)
    {
        var pay = Resources.Load<Match3Config>("MapMatch3Config") ?? new();
        pay.ApplyRemoteConfig(economy);
        var hardLevels = new HardLevelRemoteConfig();
        pay.HardLevelBonusReward = stage.IsHardLevel() && hardLevels.IsHardLevelActive() ? hardLevels.GetHardLevelScReward() : 0;
        return pay;
    }
}
