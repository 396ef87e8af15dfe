using Lunvik.Core;
using Lunvik.Economy;
using Lunvik.HUD;
using Lunvik.Levels;
using Lunvik.Persistence;
using Match3Base;
using ZKMatch3Base;
using ZKQuorl;
using ZKQuorl.Flow;
using ZKQuorl.Services;
using static ZKQuorl.Flow.ZKMachinaStates;

namespace Game.Tests.Levels;

/// <summary>The popups round a level. Each test begins and ends in the house.</summary>
public sealed class LoopTests(AtHome game) : IClassFixture<AtHome>
{
    static ZKMachina Flow => ZKMachina.Instance;
    static IMatch3System Levels => GameStatus.Instance.ProgressionSystem.match3System;
    static int Coins => GameStatus.Instance.CreditsSystem.GetCreditAmount(ZKCreditType.SC);
    static int Gems => GameStatus.Instance.CreditsSystem.GetCreditAmount(ZKCreditType.HC);
    /// <summary>What the counter of that name shows: in the house, or after a level.</summary>
    static string Shown(string counter) => HUDController.Instance.GetHUDElementById(counter)!.Object.GetInChildren<CurrencyDisplay>(inactive: true)!.Get<Text>()!.Value;

    void Go(ZKMachinaTriggers way, ZKMachinaStates to, Asset? parameters = null)
    {
        Flow.DispatchTrigger(way, parameters);
        game.Arrive(to);
    }

    void OpenLevel() => Go(ZKMachinaTriggers.Match3, PRE_GAME, new NextLevel(GameStatus.Instance).Prepare());

    static Button Find(string name) => Scenes.All<Button>().Last(b => b.Object.Name == name);

    [Fact]
    public void Who_has_no_life_finds_more_in_the_house()
    {
        var lives = GameStatus.Instance.LivesSystem;
        while (lives.GetCurrentLives() > 0) lives.RemoveLife("test");
        OpenLevel();
        Find("Play").Click();
        game.Arrive(GET_MORE_LIVES);
        lives.RefillLives("test");
        Go(ZKMachinaTriggers.BackKey, HOUSE);
    }

    [Fact]
    public void A_level_that_cant_be_built_leads_back_and_costs_no_life()
    {
        OpenLevel();
        var level = new NextLevel(GameStatus.Instance).Prepare();
        Go(ZKMachinaTriggers.Match3PreGameAccepted, HOUSE, new Match3SceneParams { Stage = new StageConfig { Name = "broken" }, Context = level.Match3Context });
        Assert.False(ZKPlayerPrefs.Get("playerHasLivesToBeConsumed", true));
    }

    [Fact]
    public void New_seeds_are_explained_once()
    {
        var stripes = Match3BoosterData.GetBooster(ZKCreditType.pre_row_column);
        Levels.UnlockBooster(stripes);
        Levels.FinishPregameBoosterIntroduction(stripes);
        foreach (bool isExplained in new[] { true, false })
        {
            OpenLevel();
            Assert.Equal(isExplained, Scenes.Find<PregameTutorial>().Exists());
            // With the lesson goes the popup, also for somebody in a hurry.
            ZKBackKeyManager.Instance.HandleBackKey();
            if (isExplained) ZKBackKeyManager.Instance.HandleBackKey();
            game.Arrive(HOUSE);
            game.Wait(1);
            Assert.Equal(HOUSE, Flow.GetCurrentState());
        }
    }

    [Fact]
    public void Coins_fly_into_a_purse_that_has_them_already()
    {
        OpenLevel();
        Find("Play").Click();
        game.Arrive(MATCH3);
        int before = Coins;
        GameStatus.Instance.CreditsSystem.AddCredits(ZKCreditType.SC, 120, "test");
        Go(ZKMachinaTriggers.Match3PostBonus, POST_BONUS, new PostBonusParams { totalEarnings = 120, StageReward = 50, LevelScore = 2 });
        Assert.Equal(before.ToString(), Shown("Earnings"));
        // Before the first one has arrived.
        Find("Close").Click();
        game.Arrive(HOUSE);
        Assert.Equal((before + 120).ToString(), Shown("Earnings"));
    }

    [Fact]
    public void After_a_hard_level_too_the_parts_make_the_sum()
    {
        OpenLevel();
        Find("Play").Click();
        game.Arrive(MATCH3);
        Go(ZKMachinaTriggers.Match3PostBonus, POST_BONUS, new PostBonusParams { totalEarnings = 245, StageReward = 100, HardReward = 100, LevelScore = 2 });
        var earnings = Scenes.Find<LevelEarnings>()!;
        earnings.Settle();
        Assert.Equal(("245", "200", "45"), (earnings.Total.Value, earnings.Stage.Value, earnings.Bonus.Value));
        Find("Close").Click();
        game.Arrive(HOUSE);
    }

    [Fact]
    public void A_level_that_is_lost_behind_the_settings_says_so_when_they_close()
    {
        OpenLevel();
        Find("Play").Click();
        game.Arrive(START_BANNER);
        game.Arrive(MATCH3);
        Go(ZKMachinaTriggers.Settings, SETTINGS);
        var match = MVCRoot.instance!.GetController<Match3Controller>()!;
        match.MoveCounter = 0;
        match.RecheckBoardStabilization();
        Go(ZKMachinaTriggers.BackKey, OUT_OF_MOVES);
        Find("Close").Click();
        game.Arrive(RETRY);
        Find("Close").Click();
        game.Arrive(HOUSE);
    }

    [Fact]
    public void A_reward_for_decorating_is_counted_when_it_has_been_seen()
    {
        int before = Coins;
        var events = GameServices.GetService<IEventManager>()!;
        events.DispatchEvent(new MilestoneSlotEvent { RoomId = "1_livingroom", EquippedSlotsCount = 2 });
        Assert.True(Coins > before);
        Assert.Equal(before.ToString(), Shown("SC"));
        events.DispatchEvent(new FinishSlotFeedbackAnimationEvent());
        game.Arrive(REWARD);
        Assert.Equal(before.ToString(), Shown("SC"));
        Go(ZKMachinaTriggers.BackKey, HOUSE);
        game.Wait(1);
        Assert.Equal(Coins.ToString(), Shown("SC"));
    }

    [Fact]
    public void The_gift_for_wins_waits_for_whoever_opens_the_chest_first()
    {
        Levels.SetMatch3Level(7);
        FillChest();
        OpenLevel();
        Find("Play").Click();
        game.Arrive(MATCH3);
        Go(ZKMachinaTriggers.Match3PostBonus, POST_BONUS, new PostBonusParams { totalEarnings = 0, LevelScore = 3 });
        Find("Open").Click();
        game.Arrive(REWARD);
        Go(ZKMachinaTriggers.BackKey, POST_BONUS);
        game.Wait(1);
        Assert.Equal(30, Scenes.Find<UIRewardedAdProgress>()!.Object.Rect.AnchoredPosition.X, .1f);
        Levels.SetMatch3Level(0);
        // The seeds of that level would be presented on the way.
        Levels.FinishPregameBoosterIntroduction(Match3BoosterData.GetBooster(ZKCreditType.pre_row_column));
        Find("Close").Click();
        game.Arrive(HOUSE);
    }

    static IQuest FillChest()
    {
        var quest = GameServices.GetService<IQuestManager>()!.GetCampaigns()[0].Quests[0];
        GameServices.GetService<IEventManager>()!.DispatchEvent(new QuestActionEvent { Amount = quest.GoalAmount });
        return quest;
    }

    [Fact]
    public void A_full_chest_is_emptied_once()
    {
        var quest = FillChest();
        int gems = Gems, reward = quest.Rewards.OfType<CreditReward>().Single(r => r.Credit == ZKCreditType.HC).Amount;
        OpenLevel();
        var open = Find("Open");
        open.Click();
        open.Click();
        game.Arrive(REWARD);
        Assert.Equal((gems + reward, 0), (Gems, quest.Progress));
        Go(ZKMachinaTriggers.BackKey, PRE_GAME);
        Go(ZKMachinaTriggers.BackKey, HOUSE);
    }
}
