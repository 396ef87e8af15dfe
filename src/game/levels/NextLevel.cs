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
    static IMatch3System Levels => GameStatus.Instance.ProgressionSystem.match3System;

    static IStageConfig Stage => GameServices.GetService<IMatch3ProgressionService>()!.GetStage(Levels.GetMatch3Level());

    /// <summary>Hard levels pay more, while they are switched on.</summary>
    public static bool IsHard => new HardLevelRemoteConfig().IsHardLevelActive() && Stage.IsHardLevel();

    /// <summary>Opens the popup before the level, or says that there is none to play.</summary>
    public static void Open()
    {
        if (Levels.IsCurrentMatch3LevelAvailable()) ZKMachina.Instance.DispatchTrigger(ZKMachinaTriggers.Match3, Prepare());
        else ZKMachina.Instance.DispatchTrigger(ZKMachinaTriggers.ContentOver, new ContentOverParams { isMatch3 = true });
    }

    /// <summary>All of it is made anew for each start.</summary>
    public static PreGamePopupParams Prepare()
    {
        int level = Levels.GetMatch3Level();
        var lives = GameStatus.Instance.LivesSystem;
        var economy = new EconomyRemoteConfig();
        var boosters = new Match3BoosterInventoryStrategy(economy);
        return new()
        {
            StageConfig = Stage,
            StageIndex = level + 1,
            PregameTutorial = new() { HandlePregameTutorial = PregameTutorial.Offer },
            Match3Context = new Match3ContextBuilder
            {
                StartGame = new StartGameContext(Levels, lives),
                EndGame = new EndGameContext(Levels, lives),
                BonusGame = new BonusContext(Pay(economy), Levels, lives),
                IsBoosterLocked = Levels.IsBoosterLocked,
                OnNotEnoughBooster = boosters.OnNotEnoughBooster,
                BoosterInventoryStrategy = boosters,
                ExternalEventManager = GameServices.GetService<IEventManager>()!,
                Match3AnalyticsExtension = new Match3AnalyticsExtension(Levels),
                Match3BagOfWords = GameServices.GetService<IQuestManager>()?.QuestBagOfWords,
            }.Build(),
        };
    }

    static Match3Config Pay(IEconomyRemoteConfig economy)
    {
        var pay = Resources.Load<Match3Config>("MapMatch3Config") ?? new();
        pay.ApplyRemoteConfig(economy);
        pay.HardLevelBonusReward = IsHard ? new HardLevelRemoteConfig().GetHardLevelScReward() : 0;
        return pay;
    }
}
