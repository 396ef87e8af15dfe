using ZKMatch3Base;

namespace Match3.Tests;

/// <summary>What the rules take for granted about the pieces in the content.</summary>
public sealed class CatalogueTests
{
    readonly World world = new();

    [Fact]
    public void EveryKindIsThereAndOnlyFruitIsBasic()
    {
        var pieces = TestStage.Catalogue();
        Assert.Equal(Enum.GetValues<PiecesConfigEnum>().Select(id => (int)id).Where(id => id > 0).Order(), pieces.entries.Select(e => e.Id).Order());
        Assert.Equal([2, 3, 4, 5, 6, 7], pieces.BasicPieces.Order());
        foreach (var kind in pieces.entries)
        {
            Assert.True(kind.PieceType != PieceTypeEnum.Special || kind.MatchDestroy is { EnableDirectionalDestroy: true } or { EnableManualGrid: true }, kind.Name);
            Assert.True(kind.ReplaceOnDestroy == PiecesConfigEnum.EMPTY_TILE || pieces.knownPieces[(int)kind.ReplaceOnDestroy].Layer == kind.Layer, kind.Name);
        }
    }

    [Fact]
    public void AnyTwoPowersHaveACombination()
    {
        var pieces = TestStage.Catalogue();
        var match = new TestMatch(TestStage.Draw("AB"));
        int[] colourless = [70, 71, 72, 73];
        foreach (int one in colourless)
            foreach (int other in colourless)
                Assert.NotNull(match.Board.GetDestroyer().GetPiecesInteration(pieces.knownPieces[one], pieces.knownPieces[other]));
    }

    [Theory]
    [InlineData(3, DestroyMethod.Row, 16)]
    [InlineData(3, DestroyMethod.Rainbow, 30)]
    [InlineData(70, DestroyMethod.Cross, 70)]
    [InlineData(70, DestroyMethod.Row, 73)]
    [InlineData(3, DestroyMethod.Default, -1)]
    [InlineData(-1, DestroyMethod.Row, -1)]
    public void AColourAndAMethodMakeASpecial(int colour, DestroyMethod method, int special) =>
        Assert.Equal(special, TestStage.Catalogue().GetSpecialPieceId(colour, method));

    [Theory]
    [InlineData(0, "0 2 8 6")]
    [InlineData(255, "4 4 4 4")]
    [InlineData(74, "12 5 5 10")]
    [InlineData(208, "0 1 4 3")]
    public void SurfacesJoinTheirNeighbours(int neighbours, string quarters) =>
        Assert.Equal(quarters, string.Join(' ', new TiledPieceConfig().EightNeighboursConfig[neighbours]));

    [Fact]
    public void EveryBoosterCanBeFound()
    {
        foreach (var kind in Enum.GetValues<DestructionBoosterType>()) Assert.Equal(kind, Match3BoosterData.GetBooster(kind).BoosterDestructionBoosterType);
        foreach (var kind in Enum.GetValues<StageBoosterType>()) Assert.Same(Match3BoosterData.GetBooster(kind), Match3BoosterData.GetBooster(Match3BoosterData.GetBooster(kind).Credit));
    }
}
