using Lunvik.Analytics;
using Lunvik.Economy;
using Match3Base;

namespace Lunvik.Levels;

/// <summary>Pays a won level and leads on to the next.</summary>
public sealed class BonusContext : Match3DefaultBonus
{
    readonly GameStatus player;
    readonly IMatch3System match3System;
    readonly int level, bonusReward, hardLevelBonusReward;
    readonly bool shouldAllowSkipBonus;
    bool isWinKept;

    public BonusContext(Match3Config config, GameStatus player)
    {
        this.player = player;
        match3System = player.ProgressionSystem.match3System;
        level = match3System.GetMatch3Level();
        StageClearReward = config.StageClearReward;
        bonusReward = config.BonusReward;
        hardLevelBonusReward = config.HardLevelBonusReward;
        shouldAllowSkipBonus = level >= config.MinimumStageToAllowSkipBonus;
    }

    public override int GetBonusMultiplier() => bonusReward;
    public override int GetHardLevelReward() => hardLevelBonusReward;
    public override bool ShouldAllowSkipBonus() => shouldAllowSkipBonus;

    /// <summary>Kept at once: the game may end while the bonus is counted.</summary>
    public override void OnGoalsReached()
    {
        if (isWinKept) return;
        // Coins without the next level, or the reverse, would pay the stage twice or never.
        isWinKept = Pay(StageClearReward + hardLevelBonusReward, () =>
        {
            match3System.SetMatch3Level(level + 1);
            LevelStars.Owe(level + 1);
            player.LivesSystem.CancelLifeToBeConsumedOnNextSession();
            player.OnboardingSystem.SetWonFirstLevel();
            PlayerSegmentationStatic.ReportMatch3Win(level + 1);
        });
    }

    /// <summary>False when nothing could be saved: then nothing is paid either.</summary>
    bool Pay(int coins, Action? together = null) => player.CreditsSystem.SaveOrTakeBack(() =>
    {
        if (coins > 0) player.CreditsSystem.AddCredits(ZKCreditType.SC, coins, "Match3");
        together?.Invoke();
    });

    public override void OnAfterBonus(IMatch3Statistics statistics)
    {
        int bonus = BonusAmount - StageClearReward;
        statistics.SetStageClearedReward(StageClearReward);
        statistics.SetBonusReward(bonus);
        match3System.SetStageClearedRewardType(ZKCreditType.SC);
        match3System.SetStageBonusReward(ZKCreditType.SC);
        // The win may not have been saved yet, and there may be room on the disk again.
        OnGoalsReached();
        bool isBonusPaid = isWinKept && Pay(bonus);
        // The report names the coins that the player has now.
        if (isWinKept) GameServices.GetService<IGameAnalytics>()!.StageProgression().LogStageProgression(level + 1);
        ShowResults(isWinKept ? StageClearReward : 0, isWinKept ? hardLevelBonusReward : 0, isBonusPaid ? bonus : 0);
    }

    /// <summary>Shows only what was paid.</summary>
    void ShowResults(int stageReward, int hardReward, int bonus)
    {
        BonusAmount = stageReward + hardReward + bonus;
        var row = match3System.GetMatch3Dao(level + 1);
        if (row is null) this.LogError("Stage {0} was won without having been started", level + 1);
        LevelStars.Count(GameServices.GetService<IEventManager>()!);
        ZKApp.Audio.PlaySound("sfx_match3_stinger_match_finish_endgame");
        GameServices.GetService<IRatingController>()?.ShowRatingPopupByProgression(level + 1);
        Match3Services.Instance.GetService<IZKMachina>()?.ScheduleTrigger(ZKMachinaStates.MATCH3, ZKMachinaTriggers.Match3PostBonus, new PostBonusParams
        {
            totalEarnings = BonusAmount,
            StageReward = stageReward,
            HardReward = hardReward,
            Match3Level = level,
            LevelScore = row?.LevelScoreTier ?? PostBonusParams.NoScore,
            Rewards = [new(ZKCreditType.SC, BonusAmount)],
        });
    }
}
