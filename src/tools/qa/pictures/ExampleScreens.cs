using Lunvik.DailyRewards;
using Lunvik.Economy;
using Lunvik.Levels;
using Lunvik.Persistence;
using Lunvik.Survey;
using ZKMatch3Base;
using ZKQuorl.Services;

namespace Lunvik.QA;

/// <summary>An entry in a list of screens: it stands for a made-up level.</summary>
public sealed class ExampleLevel : Asset
{
    public int StageIndex { get; init; }
}

/// <summary>An entry in a list of screens: it stands for a place in the open house.</summary>
public sealed class ExamplePlace : Asset;

/// <summary>Fills screens that otherwise open only in the middle of the game.</summary>
sealed partial class ExampleScreens
{
    readonly StageConfig dummyStageConfig = new() { CollectGoals = [new() { PieceId = 3, Amount = 100 }, new() { PieceId = 5, Amount = 200 }] };
    readonly Match3Context dummyMatch3DefaultContext = new Match3ContextBuilder { IsBoosterLocked = static _ => false }.Build();
    int pregameBoosterTutorialCount;

    public ScreenshotState Fill(ScreenshotState screen) => screen with
    {
        StateParam = screen switch
        {
            { State: ZKMachinaStates.PRE_GAME or ZKMachinaStates.RETRY, StateParam: ExampleLevel level } => Level(level.StageIndex),
            { State: ZKMachinaStates.OUT_OF_MOVES } => new OutOfMovesScreenParams
            {
                Match3Statistics = Statistics(), CurrentBonus = OutOfMovesProgressionConfig.Load().Bonuses[0], Accepted = static _ => { }, Declined = static () => { },
            },
            { State: ZKMachinaStates.MATCH3_GIVE_UP } => new GiveUpParams { match3Statistics = Statistics() },
            { State: ZKMachinaStates.POST_BONUS } => new PostBonusParams { totalEarnings = 300 },
            { State: ZKMachinaStates.NOT_ENOUGH_BOOSTER } => new NotEnoughBoosterScreenParams { Booster = Match3BoosterData.GetBooster(DestructionBoosterType.SINGLE), OfferAmount = 3, OfferCost = 15 },
            { State: ZKMachinaStates.BOOSTER_TUTORIAL } => new ScreenBoosterParams { booster = Match3BoosterData.GetBooster(ZKCreditType.pre_row_column) },
            { State: ZKMachinaStates.REWARD } => new RewardScreenParams { RewardsBundle = new() { Rewards = [new CreditReward { Credit = ZKCreditType.SC, Amount = 100 }] } },
            { State: ZKMachinaStates.REWARDED_GACHA } => Wheel(),
            { State: ZKMachinaStates.DAILY_REWARDS } => new DailyRewardsPopupParams { DailyRewardsController = new(ZKMachina.Instance, GameStatus.Instance.CreditsSystem) },
            { State: ZKMachinaStates.SPECIAL_PRODUCT_OFFER } => Offer(),
            { State: ZKMachinaStates.SURVEY } => new SurveyInfo { SurveyId = "", SurveyUrl = "", IsRewardNoticeActive = true, SurveyRewardList = [] },
            { State: ZKMachinaStates.CATALOG } => Place.Carousel,
            { State: ZKMachinaStates.COLLECTION_CATALOG, StateParam: ExamplePlace } => ListOfPlace(),
            { State: ZKMachinaStates.ROOM_PRESENTATION } => Room.Presentation,
            { State: ZKMachinaStates.ROOM_CONCLUSION } => Room.Conclusion,
            { State: ZKMachinaStates.ROOM_UNLOCK_FEEDBACK } => Unlock(),
            _ => screen.StateParam,
        },
    };

    /// <summary>The first levels teach the seeds, one after the other.</summary>
    PreGamePopupParams Level(int stageIndex) => new()
    {
        Name = $"Level{stageIndex}", StageConfig = dummyStageConfig, StageIndex = stageIndex, Match3Context = dummyMatch3DefaultContext,
        PregameTutorial = stageIndex < 3 ? new() { HandlePregameTutorial = HandlePregameTutorial } : null,
    };

    void HandlePregameTutorial(List<BoosterButton> boosterButtons)
    {
        if (boosterButtons.Count > 0) PregameTutorial.Begin(boosterButtons[0].Object.GetInParents<ZKMachinaScreenBase>()!.Object, boosterButtons[pregameBoosterTutorialCount++ % boosterButtons.Count]);
    }

    Match3Statistics Statistics()
    {
        var statistics = new Match3Statistics(dummyStageConfig, 1);
        statistics.SetPieceAsGoal(3, new() { ID = 3, Collected = 15, Goal = 100 });
        statistics.SetPieceAsGoal(5, new() { ID = 5, Collected = 90, Goal = 200 });
        return statistics;
    }
}
