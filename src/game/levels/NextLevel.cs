using Lunvik.Economy;
using Match3Base;

namespace Lunvik.Levels;

/// <summary>The level that comes next, with everything it asks of the game.</summary>
public sealed class NextLevel(GameStatus player)
{
    readonly IMatch3System levels = player.ProgressionSystem.match3System;

    static IMatch3ProgressionService Stages => GameServices.GetService<IMatch3ProgressionService>()!;

    // Who has won them all can still play his own, by the rules of the last one.
    IStageConfig Stage => Stages.GetStage(Math.Min(levels.GetMatch3Level(), Stages.GetNumberOfStages() - 1));

    /// <summary>Hard levels pay more, while they are switched on.</summary>
    public bool IsHard => new HardLevelRemoteConfig().IsHardLevelActive() && Stage.IsHardLevel();

    /// <summary>Opens the popup before the level, or says that there is none to play.</summary>
    public void Open(IZKMachina flow)
    {
        if (levels.IsCurrentMatch3LevelAvailable()) flow.DispatchTrigger(ZKMachinaTriggers.Match3, Prepare());
        else flow.DispatchTrigger(ZKMachinaTriggers.ContentOver, new ContentOverParams { isMatch3 = true });
    }

    /// <summary>All of it is made anew for each start.</summary>
    public PreGamePopupParams Prepare()
    {
        int level = levels.GetMatch3Level();
        var economy = new EconomyRemoteConfig();
        var boosters = new Match3BoosterInventoryStrategy(economy, player.CreditsSystem);
        return new()
        {
            StageConfig = Stage,
            StageIndex = level + 1,
            PregameTutorial = new() { HandlePregameTutorial = buttons => PregameTutorial.Offer(buttons, levels) },
            Match3Context = new Match3ContextBuilder
            {
                StartGame = new StartGameContext(levels, player.LivesSystem),
                EndGame = new EndGameContext(levels, player.LivesSystem),
                BonusGame = new BonusContext(Pay(economy), player),
                IsBoosterLocked = levels.IsBoosterLocked,
                OnNotEnoughBooster = boosters.OnNotEnoughBooster,
                BoosterInventoryStrategy = boosters,
                ExternalEventManager = GameServices.GetService<IEventManager>()!,
                Match3AnalyticsExtension = new Match3AnalyticsExtension(levels),
                Match3BagOfWords = GameServices.GetService<IQuestManager>()?.QuestBagOfWords,
            }.Build(),
        };
    }

    Match3Config Pay(IEconomyRemoteConfig economy)
    {
        var pay = Resources.Load<Match3Config>("MapMatch3Config")?.Copy() ?? new();
        pay.ApplyRemoteConfig(economy);
        pay.HardLevelBonusReward = IsHard ? new HardLevelRemoteConfig().GetHardLevelScReward() : 0;
        return pay;
    }
}
