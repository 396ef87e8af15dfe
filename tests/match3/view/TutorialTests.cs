using ZKQuorl.Flow;
using ZKQuorl.Services;

namespace Match3.Tests;

/// <summary>A level that takes the player by the hand.</summary>
public sealed class TutorialTests
{
    readonly World world = new();
    readonly List<string> told = [];

    // In step 0 the piece at 1, 1 goes up to 1, 0; step 1 lights 3, 0 alone.
    ShownMatch Begin(bool suggestsBooster = false, IZKMachina? screens = null)
    {
        GameServices.RegisterService<ICredits>(new TestCredits(3));
        var stage = TestStage.Draw("""
            ABCD
            BCDA
            """);
        foreach (var (x, y, visual, input) in new[] { (1, 1, 1, 0), (1, 0, 1, 1), (2, 0, 1, 1), (3, 0, 2, 0) })
            (stage.At(x, y).isSpotlightVisual, stage.At(x, y).isSpotlightInput) = (visual, input);
        stage.Tags = [new() { Name = "spotlight0", Value = "level_play" }, new() { Name = "spotlight1", Value = "level_retry" }, new() { Name = "booster", Value = "booster_mallet_tutorial" }];
        (stage.HasSpotlightBoosterInfo, stage.SpotlightBoosterType) = (suggestsBooster, DestructionBoosterType.SINGLE);
        var match = new ShownMatch(stage, screens);
        match.Events.AddEventListener<StartSpotlightStepEvent>(e => told.Add($"start {e.SpotlightStatistics.GetStepId()}"));
        match.Events.AddEventListener<FinishedSpotlightStepEvent>(e => told.Add($"end {e.SpotlightStatistics.GetStepId()}{(e.SpotlightStatistics.GetUsedSuggestedBooster() ? " by booster" : "")}"));
        return match;
    }

    static Match3Spotlight Spotlight => Scenes.Find<Match3Spotlight>()!;
    static IEnumerable<bool> CornerIsUsable => Scenes.All<DisabledWhileOnboarding>().Select(static b => b.Get<Button>()!.IsUsable);
    static Piece At(int x, int y) => new(x, y, 3, false);

    [Theory]
    [InlineData(1, 1, 1, 0, true)]
    [InlineData(1, 0, 1, 1, true)]
    [InlineData(1, 0, 2, 0, false)]
    [InlineData(1, 1, 0, 1, false)]
    public void OnlyTheShownSwapIsAllowed(int x1, int y1, int x2, int y2, bool allowed)
    {
        Begin();
        Assert.Equal(allowed, Spotlight.CanSwap(At(x1, y1), At(x2, y2)));
    }

    [Fact]
    public void AMoveEndsAStepOnceHoweverOftenItDestroys()
    {
        var match = Begin();
        match.Events.DispatchEvent<Match3StabilizeEvent>();
        Assert.Equal([false, false], CornerIsUsable);
        for (int round = 0; round < 3; round++) match.Events.DispatchEvent<Match3SwapEvent>();
        match.Events.DispatchEvent<Match3StabilizeEvent>();
        Assert.Equal(["start 0", "end 0", "start 1"], told);
        match.Events.DispatchEvent<Match3SwapEvent>();
        match.Events.DispatchEvent<Match3StabilizeEvent>();
        Assert.Equal(["start 0", "end 0", "start 1", "end 1"], told);
        Assert.Equal((false, null), (Spotlight.TryGetSpotlightHint(), match.Board.GetCanSwapExtension()));
        Assert.Equal([true, true], CornerIsUsable);
    }

    [Fact]
    public void AStepEndsUnderAPopupToo()
    {
        var screens = new ZKMachinaMockImplementation();
        var match = Begin(screens: screens);
        screens.TriggerRegisteredStateListeners(ZKMachinaStates.START_BANNER, StateCallback.OnExit);
        match.Events.DispatchEvent<Match3StabilizeEvent>();
        // The pieces still change places when the player asks to leave.
        screens.TriggerRegisteredStateListeners(ZKMachinaStates.MATCH3, StateCallback.OnWillSendToBack);
        match.Events.DispatchEvent<Match3SwapEvent>();
        screens.TriggerRegisteredStateListeners(ZKMachinaStates.MATCH3, StateCallback.OnReturnToFront);
        match.Events.DispatchEvent<Match3StabilizeEvent>();
        Assert.Equal(["start 0", "end 0", "start 1"], told);
    }

    [Fact]
    public void TheSuggestedToolHasToBeUsedAndThatIsTheStep()
    {
        var match = Begin(suggestsBooster: true);
        var tools = Scenes.All<InGameBoosterButton>();
        Assert.Equal([true, false, false], tools.Select(t => t.Toggle.Interactable));
        Assert.False(match.Board.CanSwap(At(1, 1), At(1, 0), false));
        Assert.False(Spotlight.CanSelect(At(1, 1)));

        tools[0].Toggle.IsOn = true;
        Assert.False(tools[0].Toggle.Interactable);
        match.Tap(0, 0);
        Assert.Equal(["start 0"], told);
        // The player asks to leave, and stays.
        match.Events.DispatchEvent<OnGiveUpOpened>();
        match.Tap(1, 1);
        Assert.Equal(["start 0", "end 0 by booster", "start 1"], told);
        Assert.False(tools[0].Toggle.IsOn);
    }

    [Fact]
    public void APullIsATouchOfItsStep()
    {
        var match = Begin();
        match.Events.DispatchEvent<Match3StabilizeEvent>();
        match.Events.AddEventListener<FinishedSpotlightStepEvent>(e => told.Add($"{e.SpotlightStatistics.GetInteractionsNumber()} touches"));
        match.Drag(1, 1, 0, -.9f).Tap(0, 0).Events.DispatchEvent<Match3SwapEvent>();
        Assert.Equal("2 touches", told[^1]);
    }

    [Fact]
    public void FruitInTheDarkStaysWhereItIs()
    {
        var match = Begin();
        match.Events.DispatchEvent<Match3StabilizeEvent>();
        match.Events.DispatchEvent(new TouchInteractionEvent { Enable = true });
        foreach (var (x, y, moves) in new[] { (1, 1, true), (0, 1, false) })
        {
            var fruit = match.View.GetVisualPiece(x, y, 1)!.Object;
            var place = fruit.Position;
            match.Pull(x, y, 0, -.3f);
            Assert.Equal(moves, place != fruit.Position);
            match.Release(x, y).Frames(12);
        }
    }

    [Fact]
    public void SeedsLeaveALessonItsFruit()
    {
        Begin();
        var cells = MVCRoot.instance!.GetController<Match3BoosterController>()!.GetPregameBoosterPositions(2);
        Assert.Equal([(0, 0), (0, 1), (2, 1), (3, 1)], cells.Take(4).Select(c => (c.x, c.y)).Order());
    }

    [Fact]
    public void WithoutStepsToolsAreFreeWhenTheBoardRests()
    {
        GameServices.RegisterService<ICredits>(new TestCredits(3));
        var match = new ShownMatch("ABCD");
        var mallet = Scenes.Find<InGameBoosterButton>()!;
        Assert.False(mallet.CanSelect());
        match.Events.DispatchEvent<Match3StabilizeEvent>();
        Assert.True(mallet.CanSelect());
    }

    [Theory]
    [InlineData(1, Direction.Up)]
    [InlineData(8, Direction.Right)]
    [InlineData(6, Direction.None)]
    [InlineData(9, Direction.None)]
    public void TheHandGoesToTheOnlyLitNeighbour(int mask, Direction way) =>
        Assert.Equal(way, SpotlightVisual.GetWorldHandAnimation(new(0, 0) { SpotlightTilemapValues = [mask] }, 0));
}
