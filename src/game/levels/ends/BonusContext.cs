using Lunvik.Analytics;
using Lunvik.Economy;
using Lunvik.Persistence;
using Match3Base;
using ZKQuorl;
using ZKQuorl.Flow;
using ZKQuorl.Services;

namespace Lunvik.Levels;

/// <summary>Pays a won level and leads on to the next.</summary>
public sealed class BonusContext : Match3DefaultBonus
{
    readonly int bonusReward, hardLevelBonusReward;
    readonly bool shouldAllowSkipBonus;

    public BonusContext(Match3Config config, int currentMatch3Level)
    {
        (StageClearReward, bonusReward, hardLevelBonusReward) = (config.StageClearReward, config.BonusReward, config.HardLevelBonusReward);
        shouldAllowSkipBonus = currentMatch3Level >= config.MinimumStageToAllowSkipBonus;
    }

    public override int GetBonusMultiplier() => bonusReward;
    public override int GetHardLevelReward() => hardLevelBonusReward;
    public override bool ShouldAllowSkipBonus() => shouldAllowSkipBonus;

    public override void OnAfterBonus(IMatch3Statistics statistics)
    {
        var match3System = GameStatus.Instance.ProgressionSystem.match3System;
        statistics.SetStageClearedReward(StageClearReward);
        statistics.SetBonusReward(BonusAmount - StageClearReward);
        match3System.SetStageClearedRewardType(ZKCreditType.SC);
        match3System.SetStageBonusReward(ZKCreditType.SC);
        BonusAmount += hardLevelBonusReward;
        int level = match3System.GetMatch3Level();
        // Coins without the next level, or the reverse, would pay the stage twice or never.
        GameStatus.Instance.CreditsSystem.SaveTogether(() =>
        {
            if (BonusAmount > 0) GameStatus.Instance.CreditsSystem.AddCredits(ZKCreditType.SC, BonusAmount, "Match3");
            match3System.SetMatch3Level(level + 1);
            Report(level + 1);
        });
        ShowResults(level);
    }

    static void Report(int nextLevel)
    {
        GameStatus.Instance.OnboardingSystem.SetWonFirstLevel();
        PlayerSegmentationStatic.ReportMatch3Win(nextLevel);
        GameServices.GetService<IGameAnalytics>()!.StageProgression().LogStageProgression(nextLevel);
    }

    void ShowResults(int level)
    {
        var row = GameStatus.Instance.ProgressionSystem.match3System.GetMatch3Dao(level + 1);
        if (row is null) this.LogError("Stage {0} was won without having been started", level + 1);
        GameServices.GetService<IEventManager>()!.DispatchEvent(new QuestActionEvent { Amount = row?.LevelScoreTier ?? 0 });
        ZKApp.Audio.PlaySound("sfx_match3_stinger_match_finish_endgame");
        GameServices.GetService<IRatingController>()?.ShowRatingPopupByProgression(level + 1);
        Match3Services.Instance.GetService<IZKMachina>()?.ScheduleTrigger(ZKMachinaStates.MATCH3, ZKMachinaTriggers.Match3PostBonus, new PostBonusParams
        {
            totalEarnings = BonusAmount,
            StageReward = StageClearReward,
            HardReward = hardLevelBonusReward,
            Match3Level = level,
            LevelScore = row?.LevelScoreTier ?? PostBonusParams.NoScore,
            Rewards = [new(ZKCreditType.SC, BonusAmount)],
        });
    }
}
