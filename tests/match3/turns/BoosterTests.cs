using ZKMatch3Base;
using static Match3Base.Match3Constants;

namespace Match3.Tests.Turns;

public sealed class BoosterTests
{
    readonly World world = new();

    static StageConfig Stage(bool hasRoom = true)
    {
        var stage = TestStage.Draw("ABCDE\nBCDEB\nCADAC\nEECBA");
        stage.CollectGoals.Add(new() { PieceId = 3, Amount = 99 });
        if (!hasRoom) foreach (var tile in stage.GridTiles) if (tile.PiecesId![1] > 1) tile.PiecesId[CHAIN_LAYER] = (tile.X, tile.Y) == (0, 0) ? -1 : 9;
        return stage;
    }

    static int[] Specials(PlayedMatch match) =>
        [.. match.Board.GetSpecialPiecesInBoard().Select(cell => match.Board.GetPieceIdAtPosition(cell, MATCHABLE_LAYER)).Order()];

    [Theory]
    [InlineData(StageBoosterType.START_WITH_DOUBLE_LINE_PIECES, new[] { 72, 73 })]
    [InlineData(StageBoosterType.START_WITH_DOUBLE_AREA_PIECES, new[] { 71, 71 })]
    [InlineData(StageBoosterType.START_WITH_SIMILAR_AREA_PIECES, new[] { 30, 71 })]
    public void AChosenBoosterIsOnTheBoardAndPaid(StageBoosterType kind, int[] pieces)
    {
        var booster = Match3BoosterData.GetBooster(kind);
        var match = new PlayedMatch(Stage(), [booster]);
        Assert.Equal(pieces, Specials(match));
        Assert.Equal(2, match.Credits[booster.Credit]);
        Assert.True(match.Settle().CanTouch);
    }

    [Theory]
    [InlineData(0, true)] // the player has none
    [InlineData(3, false)] // only one piece can be replaced, and it needs two
    public void ABoosterThatCannotBePlacedCostsNothing(int owned, bool hasRoom)
    {
        var booster = Match3BoosterData.GetBooster(StageBoosterType.START_WITH_DOUBLE_AREA_PIECES);
        var match = new PlayedMatch(Stage(hasRoom), [booster], credits: owned);
        Assert.Empty(Specials(match));
        Assert.Equal(owned, match.Credits[booster.Credit]);
    }

    [Fact]
    public void AToolCostsOneOfItsKindAndNoMove()
    {
        var (match, tool) = (new PlayedMatch(Stage()).Settle(), Match3BoosterData.GetBooster(DestructionBoosterType.SINGLE));
        match.Use(tool, 2, 1);
        Assert.Equal((20, 2.0), (match.Turns.MoveCounter, match.Credits[tool.Credit]));
        Assert.Equal((-1, 6), (match.Board.GetPieceIdAtPosition(2, 0, 1), match.Board.GetPieceIdAtPosition(2, 1, 1)));

        match.Use(tool, 2, 0); // nothing lies there any more
        Assert.Equal(2, match.Credits[tool.Credit]);
    }

    /// <summary>Without a colour there are no others like it, but it goes as if it were hit.</summary>
    [Theory]
    [InlineData(120, 20, 1)] // a snail
    [InlineData(130, 23, 1)] // tea gives moves
    [InlineData(5, 20, 5)] // all of a colour
    public void ThePinwheelTakesWhatItTouches(int piece, int moves, int collected)
    {
        var stage = Stage();
        stage.At(0, 0).PiecesId![MATCHABLE_LAYER] = piece;
        stage.CollectGoals.Add(new() { PieceId = piece, Amount = 1 });
        var match = new PlayedMatch(stage).Settle().Use(Match3BoosterData.GetBooster(DestructionBoosterType.SIMILAR), 0, 0);
        Assert.Equal((moves, collected), (match.Turns.MoveCounter, match.Statistics.GetNumberOfCollectedPieces(piece)));
    }

    [Fact]
    public void TheWateringCanStrikesFromEveryCell()
    {
        var stage = Stage();
        stage.At(0, 0).PiecesId![MATCHABLE_LAYER] = 37;
        var match = new PlayedMatch(stage).Settle().Use(Match3BoosterData.GetBooster(DestructionBoosterType.CROSS), 0, 0);
        Assert.Equal(".....\n..DEB\nCADAC\n<37>ECBA", match.Board.Picture(5, 4));
    }

    [Fact]
    public void AnOfferGivesItsBoostersAndThenItsMoves()
    {
        var (match, tool) = (new PlayedMatch(Stage()).Settle(), Match3BoosterData.GetBooster(DestructionBoosterType.CROSS));
        var offer = new OutOfMovesBonusItem { MoreMovesToGive = 5, BoostersToGive = [tool, Match3BoosterData.GetBooster(StageBoosterType.START_WITH_DOUBLE_AREA_PIECES)] };
        match.Events.DispatchEvent(new OnAcceptOutOfMovesOfferEvent { BonusAccepted = offer });
        Assert.Equal((25, 4.0), (match.Turns.MoveCounter, match.Credits[tool.Credit]));
        Assert.Equal([71, 71], Specials(match));
    }
}
