using Lunvik.Levels;
using Lunvik.Persistence;
using Match3Base;
using Match3Base.Events;
using ZKMatch3Base;
using ZKQuorl;
using ZKQuorl.Flow;
using ZKQuorl.Services;

namespace Game.Tests.Levels;

/// <summary>What a level asks of the game and leaves behind.</summary>
public sealed class LevelTests : IDisposable
{
    readonly Player player = new();
    readonly ZKMachinaMockImplementation screens = new();

    public LevelTests() => player.LoadGame();

    public void Dispose() => player.Dispose();

    static IMatch3System Levels => GameStatus.Instance.ProgressionSystem.match3System;
    static int Lives => GameStatus.Instance.LivesSystem.GetCurrentLives();
    static bool IsLifeHeld => ZKPlayerPrefs.Get("playerHasLivesToBeConsumed", false);

    /// <summary>A level up to its first move.</summary>
    (Match3Context Context, Match3Statistics Statistics) Begin()
    {
        var level = new NextLevel(GameStatus.Instance).Prepare();
        Match3Services.Instance.RegisterService<IZKMachina>(screens);
        level.Match3Context.StartGameStrategy.RunBeforeMatch3Initialize(level.StageConfig);
        return (level.Match3Context, new(level.StageConfig, level.StageIndex));
    }

    [Theory]
    [InlineData(GameOverType.None, 4)]
    [InlineData(GameOverType.OutOfMoves, 5)]
    [InlineData(GameOverType.BubbleScape, 4)]
    [InlineData(GameOverType.GiveUp, 4)]
    [InlineData(GameOverType.TooManyShuffles, 5)]
    public void A_lost_level_costs_a_life_or_not(GameOverType ending, int lives)
    {
        var (context, statistics) = Begin();
        Assert.True(IsLifeHeld);
        if (ending != GameOverType.GiveUp) context.EndGameStrategy.RunAfterMatch3EndGame(context, statistics);
        context.EndGameStrategy.RunAfterMatch3GameOver(ending);
        Assert.Equal((lives, false), (Lives, IsLifeHeld));
        if (ending != GameOverType.OutOfMoves) return;
        ((OutOfMovesScreenParams)screens.Triggers[^1].Parameters!).Declined();
        Assert.Equal((4, ZKMachinaTriggers.Match3Retry), (Lives, screens.Triggers[^1].Trigger));
    }

    [Fact]
    public void Minutes_bought_before_a_crash_run_from_the_next_start_on()
    {
        ZKObjectSerializer.Instance.SerializeAndSave("_ZKCreditManager", new Dictionary<string, double> { ["infinity_lives"] = 60 });
        for (int starts = 0; starts < 2; starts++)
        {
            player.Start();
            player.LoadGame();
        }
        Assert.Equal(0, player[ZKCreditType.infinity_lives]);
        Assert.InRange(GameStatus.Instance.LivesSystem.GetInfinityLifeRemainingTime(), 3500, 3600);
    }

    [Theory]
    [InlineData(70, 70)]
    [InlineData(-70, 0)]
    public void A_won_level_pays_and_leads_to_the_next(int configured, int extra)
    {
        player.Remote.Values["HardLevelConfiguration"] = $$"""{ "IsActive": true, "HardLevelScReward": {{configured}} }""";
        player.HearReports();
        double before = player[ZKCreditType.SC];
        Levels.SetMatch3Level(2);
        // Won at the second attempt.
        Begin();
        var statistics = Begin().Statistics;
        ((StageConfig)statistics.GetStage()).HardLevel = true;
        var context = new NextLevel(GameStatus.Instance).Prepare().Match3Context;
        context.EndGameStrategy.RunAfterMatch3EndGame(context, statistics);
        context.EndGameStrategy.RunAfterMatch3GameWin();
        var bonus = context.BonusStrategy;
        bonus.OnStartBonus();
        bonus.IncreaseBonusValue(3);
        bonus.IncreaseBonusValue(1);
        bonus.OnAfterBonus(statistics);

        int clear = bonus.GetStageClearReward(), special = bonus.GetBonusMultiplier();
        Assert.Equal(clear + 4 * special + extra, player[ZKCreditType.SC] - before);
        // What one level pays on top isn't for the next.
        Assert.Equal(0, Resources.Load<Match3Config>("MapMatch3Config")!.HardLevelBonusReward);
        Assert.Contains(player.Reports.Lines, line => line.StartsWith("stage_progression") && line.Contains($"current_sc={player[ZKCreditType.SC]}"));
        Assert.Equal((clear, 4 * special), (statistics.GetStageClearedReward(), statistics.GetStageBonusReward()));
        Assert.Equal((3, 5, false, 2), (Levels.GetMatch3Level(), Lives, IsLifeHeld, Levels.GetMatch3Dao(3)!.NumberOfAttempts));
        var results = (PostBonusParams)screens.Triggers[^1].Parameters!;
        Assert.Equal((2, 0, clear + 4 * special + extra), (results.Match3Level, results.LevelScore, results.totalEarnings));
    }

    /// <summary>The win is kept when the goals are reached; the bonus comes on top.</summary>
    [Fact]
    public void A_win_outlives_a_crash_in_its_bonus()
    {
        double before = player[ZKCreditType.SC];
        var bonus = Begin().Context.BonusStrategy;
        bonus.OnGoalsReached();
        bonus.OnGoalsReached();
        bonus.OnStartBonus();
        bonus.IncreaseBonusValue(3);
        player.Start();
        player.LoadGame();
        Assert.Equal((1, before + bonus.GetStageClearReward(), 5), (Levels.GetMatch3Level(), player[ZKCreditType.SC], Lives));
    }

    [Fact]
    public void A_full_disk_pays_nothing_until_there_is_room_again()
    {
        double before = player[ZKCreditType.SC];
        var (context, statistics) = Begin();
        using (Player.Fill(LibraryDatabase.FilePath))
        {
            context.BonusStrategy.OnGoalsReached();
            Assert.Equal((0, before), (Levels.GetMatch3Level(), player[ZKCreditType.SC]));
        }
        context.BonusStrategy.OnStartBonus();
        context.BonusStrategy.OnAfterBonus(statistics);
        Assert.Equal((1, before + context.BonusStrategy.GetStageClearReward()), (Levels.GetMatch3Level(), player[ZKCreditType.SC]));
    }

    [Fact]
    public void Reports_name_the_stage_that_was_played_and_close_the_books_once()
    {
        var (context, statistics) = Begin();
        statistics.SetGiveUp(true);
        var (books, report) = (context.BoosterInventoryStrategy!, context.Match3AnalyticsExtension!);
        books.PurchaseGameBooster(Match3BoosterData.GetBooster(ZKCreditType.pre_row_column));
        books.PurchaseGameBooster(Match3BoosterData.GetBooster(ZKCreditType.in_remove_single));
        books.PurchaseGameBooster(Match3BoosterData.GetBooster(ZKCreditType.in_remove_single));
        books.UseInGameBooster(ZKCreditType.in_remove_single);
        string Started() => string.Join(' ', report.ExtendGameLevelStartedParameters(statistics.GetStage(), books));
        string Finished() => string.Join(' ', report.ExtendGameLevelFinished2Parameters(statistics, books));
        Assert.Contains("m3_level_key=[1, Stage1, 1, Progression]", Started());
        Assert.Contains("preboosters_purchased=[0, 0, 0]", Started());
        Assert.Contains("[1, Stage1, 1, Progression]", Finished());
        books.PurchaseGameBooster(Match3BoosterData.GetBooster(ZKCreditType.pre_row_column));
        books.PurchaseGameBooster(Match3BoosterData.GetBooster(ZKCreditType.in_remove_single));
        Assert.Contains("preboosters_purchased=[1, 0, 0]", Started());
        Assert.Contains("boosters_purchased=[1, 0] boosters_used=[0, 0] stars=0", Finished());
    }

    [Fact]
    public void A_booster_unlocks_when_its_level_comes_and_stays()
    {
        var bombs = Match3BoosterData.GetBooster(ZKCreditType.pre_double_area_2);
        Levels.SetMatch3Level(bombs.UnlockLevel - 2);
        Assert.Equal((true, false), (Levels.IsBoosterLocked(bombs), Levels.ShouldIntroduceBooster(bombs)));
        Levels.SetMatch3Level(bombs.UnlockLevel - 1);
        Levels.UnlockBooster(Match3BoosterData.GetPreGameBoosters().Values);
        Levels.SetMatch3Level(0);
        Assert.Equal((false, true, true), (Levels.IsBoosterLocked(bombs), Levels.ShouldIntroduceBooster(bombs), Levels.ShouldShowTutorial(bombs)));
    }

    [Fact]
    public void Special_pieces_together_earn_stars()
    {
        player.Remote.Values["Match3LevelScoreRemoteConfig"] = """
            { "LevelScoreToggle": true, "TierTriggers": [100, 250, 400], "SpecialPiecesComboPoints": { "Row": { "Area": 130 }, "Area": { "Row": 1 } } }
            """;
        using var bar = new Match3ScoreBarController(Levels);
        List<(float, float)> shown = [];
        bar.OnUpdate += (part, score) => shown.Add((part, score));
        void Use(DestroyMethod first, DestroyMethod second) => player.Events.DispatchEvent(new ActivateSpecialPiecesComboEvent { DestroyMethod1 = first, DestroyMethod2 = second });
        Use(DestroyMethod.Column, DestroyMethod.Area);
        Use(DestroyMethod.Rainbow, DestroyMethod.Area);
        Use(DestroyMethod.Row, DestroyMethod.Area);
        Assert.Equal([(.325f, 130), (.325f, 130), (.65f, 260)], shown);
        Assert.Equal(2, Levels.GetMatch3Dao(1)!.LevelScoreTier);
    }

    [Theory]
    [InlineData("""{ "Progression": [{ "StageIndex": 0, "StageName": "Stage3", "NumberOfMoves": 7 }, { "StageIndex": 900, "StageName": "Stage2", "NumberOfMoves": 8 }] }""", "Stage3", 7)]
    [InlineData("""{ "Progression": [{ "StageIndex": 0, "StageName": "Stage3", "NumberOfMoves": 7 }, { "StageIndex": 0, "StageName": "Stage2", "NumberOfMoves": 8 }] }""", "Stage1", 0)]
    [InlineData("""{ "Progression": [{ "StageIndex": 0, "StageName": "Stage3", "NumberOfMoves": 7 }, { "StageIndex": 1, "StageName": "../../Credits", "NumberOfMoves": 8 }] }""", "Stage1", 0)]
    [InlineData("""{ "Progression": [{ "StageIndex": 0, "StageName": "Stage3", "NumberOfMoves": 7 }, { "StageIndex": 1, "StageName": "Stage2", "NumberOfMoves": 0 }] }""", "Stage1", 0)]
    [InlineData("""{ "Progression": null }""", "Stage1", 0)]
    public void Other_stages_from_outside_count_all_or_not_at_all(string remote, string first, int moves)
    {
        int builtIn = Resources.Load<StageConfig>("Match3/Configs/Stages/Stage3")!.NumberOfMoves, stages = new Match3ProgressionService().GetNumberOfStages();
        player.Remote.Values["ProgressionConfig"] = remote;
        var service = new Match3ProgressionService();
        Assert.Equal((first, stages), (service.GetStage(0).GetName(), service.GetNumberOfStages()));
        Assert.Equal(moves == 0 ? builtIn : moves, Resources.Load<StageConfig>("Match3/Configs/Stages/Stage3")!.NumberOfMoves);
    }
}
