using ZKQuorl.Flow;
using static ZKQuorl.Flow.ZKMachinaStates;

namespace Content.Tests;

/// <summary>A mistake in the ways between the screens shows as a button that does nothing, or as a game that stands still.</summary>
public class FlowTests
{
    readonly Dictionary<ZKMachinaStates, FlowState> states;

    public FlowTests()
    {
        _ = new World();
        states = Resources.Load<FlowGraph>("ZKMachina/Flow")!.States.ToDictionary(s => s.Name);
    }

    static bool IsScene(FlowState state) => state.Layer == ZKMachinaLayer.Scene;

    [Fact]
    public void EveryStateIsThereOnceAndCanBeReached()
    {
        // Nobody leads to these two, and they have no screen.
        Assert.Equal(Enum.GetValues<ZKMachinaStates>().Except([CAMPAIGN_OVERVIEW, QUESTS_WARNING]).Order(), states.Keys.Order());
        HashSet<ZKMachinaStates> reached = [INIT];
        var next = new Queue<ZKMachinaStates>(reached);
        while (next.TryDequeue(out var state))
            foreach (var target in states[state].To.Values)
                if (reached.Add(target)) next.Enqueue(target);
        Assert.Empty(states.Keys.Except(reached));
    }

    [Fact]
    public void NoStateLocksThePlayerIn()
    {
        foreach (var state in states.Values)
        {
            Assert.False(IsScene(state) && state.Stackable, $"{state.Name} is a scene, so nothing can wait behind it");
            Assert.False(state.To.ContainsValue(state.Name), $"{state.Name} leads to itself");
            Assert.True(state.To.Keys.Any(t => t != ZKMachinaTriggers.BackKey) || !IsScene(state), $"nothing leads on from {state.Name}");
            Assert.True(IsScene(state) || state.Name == INIT || !state.HasSpecialBackKey || state.ShouldReturnToPreviousState, $"{state.Name} can't be closed");
            Assert.All(state.Ways.Keys, way => Assert.Contains(way, state.To.Values));
        }
    }

    // What the rules schedule for a state; without a way it would be dropped.
    [Theory]
    [InlineData(HOUSE, "GetMoreLives RoomUnlock Cinematic ContentOver Dialog DialogOnboard BoosterTutorial RoomConclusion RoomPresentation OpenCatalog Survey SpecialProductOffer Rating")]
    [InlineData(MATCH3, "Match3StartGame Match3AllGoalsCompleted Match3PostBonus Match3GiveUp")]
    [InlineData(MAP, "House")]
    [InlineData(CATALOG, "House")]
    [InlineData(COLLECTION_CATALOG, "House")]
    [InlineData(FEEDBACK, "House")]
    public void WhatIsScheduledFindsItsWay(ZKMachinaStates state, string triggers)
    {
        var scheduled = triggers.Split(' ').Select(Enum.Parse<ZKMachinaTriggers>).ToArray();
        Assert.Empty(scheduled.Except(states[state].To.Keys));
        Assert.True(scheduled.Length == 1 || states[state].CanScheduleMultipleTriggers, $"{state} would drop all but the first");
    }

    /// <summary>The house asks for itself when it opens, and the map for itself after a comic: with a way there they would load for ever.</summary>
    [Fact]
    public void ScenesThatOthersPlayOverAreNotLoadedAgain()
    {
        Assert.All(new[] { CINEMATIC, INTRODUCTION }, s => Assert.False(IsScene(states[s])));
        Assert.Equal([DLC_LOADER, HOME, HOUSE, MAP, MATCH3, STAGE_EDITOR], states.Values.Where(IsScene).Select(s => s.Name).OrderBy(s => s.ToString()));
    }

    // What the player chooses there; without a way the button does nothing.
    [Theory]
    [InlineData(HOUSE, "OpenCollectionCatalog DailyRewards IAPStore Reward Map Match3StageEditor")]
    [InlineData(MAP, "DLCOnDemand Introduction NotEnoughCurrency")]
    [InlineData(INTRODUCTION, "Map")]
    [InlineData(CATALOG, "Feedback RoomRenovation NotEnoughCurrency Dialog DialogOnboard")]
    [InlineData(COLLECTION_CATALOG, "Feedback RoomRenovation NotEnoughCurrency Dialog DialogOnboard Reward")]
    [InlineData(PRE_GAME, "Reward RewardAdNotReady RewardAdFail RewardedAdMatch3WinInfo")]
    [InlineData(POST_BONUS, "Reward IAPStore RewardAdNotReady RewardAdFail RewardedAdMatch3WinInfo")]
    [InlineData(REWARD, "House Match3ReturnFromMatch3")]
    [InlineData(GET_MORE_LIVES, "IAPStore RewardAdNotReady")]
    [InlineData(OUT_OF_MOVES, "IAPStore RewardedGacha")]
    [InlineData(NOT_ENOUGH_BOOSTER, "IAPStore")]
    [InlineData(REWARDED_GACHA, "Match3")]
    [InlineData(IAP_STORE, "Reward IAPStoreConfirmation RewardAdNotReady RewardAdFail")]
    [InlineData(DAILY_REWARDS, "House IAPStore RewardAdNotReady RewardAdFail")]
    [InlineData(SPECIAL_PRODUCT_OFFER, "IAPStoreConfirmation")]
    [InlineData(SURVEY, "Reward")]
    [InlineData(STAGE_EDITOR, "Match3PlayFromEditor House")]
    public void WhatIsChosenFindsItsWay(ZKMachinaStates state, string triggers) =>
        Assert.Empty(triggers.Split(' ').Select(Enum.Parse<ZKMachinaTriggers>).Except(states[state].To.Keys));

    /// <summary>The player goes on where a gift or an answer came in between.</summary>
    [Fact]
    public void WhatComesInBetweenEndsNothing() =>
        Assert.All(new[] { REWARD, IAP_STORE, IAP_STORE_CONFIRMATION, REWARD_AD_FAIL, REWARD_AD_NOT_READY, NOT_ENOUGH_CURRENCY }, s => Assert.True(states[s].Stackable));
}
