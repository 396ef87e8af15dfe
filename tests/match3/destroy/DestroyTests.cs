/*
 * Runs the destruction rules on small boards drawn as text and checks what is destroyed, damaged
 * or created. A test draws a stage with slashes between its rows, lets Board build the controller,
 * triggers one destruction by double tap, swap or whole-grid match, and looks at the cells that
 * remain. Rest turns the board back into the same notation, so input and expectation can be read
 * side by side. A DestroyEntry is kept where the test must also see what the step recorded.
 */
using static Match3Base.Match3Constants;

namespace Match3.Tests.Destroy;

public sealed class DestroyTests
{
    /// <summary>
    /// xUnit creates the class anew for a test case, so each one runs in its own World.
    /// </summary>
    readonly World world = new();

    /// <summary>
    /// Adds signs to those TestStage draws without help, such as A to F. The second half of a pair
    /// is the piece id that ends up on the board.
    /// </summary>
    static readonly Dictionary<char, int> signs = new()
    {
        ['1'] = 35, ['2'] = 34, ['h'] = 48, ['H'] = 49, ['t'] = 130, ['o'] = 71, ['l'] = 100, ['w'] = 156, ['x'] = 160, ['j'] = 37,
    };

    static Match3BoardController Board(string picture, Action<StageConfig>? more = null, PowerUpMode mode = PowerUpMode.ColorlessSpecials)
    {
        var stage = TestStage.Draw(picture.Replace('/', '\n'), signs);
        // Changes have to be made before the controller is built from the stage.
        more?.Invoke(stage);
        return stage.Board(mode);
    }

    /// <summary>
    /// The size comes from the drawing: "ABC/DEF" has its first slash at 3 and one slash in all, so
    /// it is 3 wide and 2 high. A drawing of one row has no slash and would give a width of -1.
    /// </summary>
    static string Rest(Match3BoardController board, string picture) =>
        board.Picture(picture.IndexOf('/'), picture.Count(c => c == '/') + 1).Replace('\n', '/');

    static Piece At(IMatch3BoardController board, int x, int y) => new(x, y, board.GetPieceIdAtPosition(x, y, MATCHABLE_LAYER), false);

    static void Cover(StageConfig stage, int layer, int id, params (int x, int y)[] cells)
    {
        foreach (var (x, y) in cells) stage.At(x, y).PiecesId![layer] = id;
    }

    /// <summary>What goes off at a cell, and what it leaves.</summary>
    [Theory]
    [InlineData("ABCDE/BC-EB/CADAC", 2, 1, "ABCDE/...../CADAC")]
    [InlineData("ABCDE/BC|EB/CADAC", 2, 1, "AB.DE/BC.EB/CA.AC")]
    [InlineData("ABCDE/B*-EB/CADAC", 2, 1, "ABCDE/.*.../CADAC")] // an effect passes over a rainbow
    [InlineData("ABCDE/B|-EB/CADAC", 2, 1, "A.CDE/...../C.DAC")] // one sets off the next
    [InlineData("ABCDE/BC*EB/CADAC", 2, 1, null)] // a rainbow by itself takes the commonest colour
    public void ADoubleTapSetsASpecialPieceOff(string picture, int x, int y, string? after)
    {
        var board = Board(picture);
        board.DestroyByPosition(new(x, y), new(), false);
        // The rainbow case fixes no exact picture: C is the commonest with four cells, but the
        // test only asks that the rainbow's own cell is empty and at least one other cell with it.
        if (after is not null) Assert.Equal(after, Rest(board, picture));
        else Assert.Equal((-1, true), (board.GetPieceIdAtPosition(x, y, 1), Rest(board, picture).Count(c => c == '.') > 1));
    }

    [Theory]
    [InlineData("ABCDE/B-|EB/CADAC", "two lines: a cross", "AB.DE/...../CA.AC")]
    [InlineData("ABCDE/B*AEB/CADAC", "a rainbow and a colour", ".BCDE/B..EB/C.D.C")]
    [InlineData("ABCDE/B**EB/CADAC", "two rainbows: everything", "...../...../.....")]
    public void TwoSpecialPiecesDoSomethingTogether(string picture, string what, string after)
    {
        var board = Board(picture);
        // The pieces at (1,1) and (2,1) trade places first, so the cross of the first case is
        // centred on column 2.
        Assert.True(board.CheckMatchOnSwap(At(board, 1, 1), At(board, 2, 1), new()), what);
        Assert.Equal(after, Rest(board, picture));
    }

    [Fact]
    public void ARainbowTurnsAColourIntoWhatItWasSwappedWith()
    {
        var board = Board("ABCDE/B*-EB/CBDAF/EEEDE", null);
        board.CheckMatchOnSwap(At(board, 1, 1), At(board, 2, 1), new());
        // The commonest colour became lines, and each cleared at least its own row or column.
        Assert.DoesNotContain('E', Rest(board, "ABCDE/B*-EB/CBDAF/EEEDE"));
        Assert.True(board.GetDestroyer().destroyList.Count > 1);
    }

    [Theory]
    [InlineData("AAA/1B2", "..." + "/.B1")]
    [InlineData("AAA/HBh", ".../" + "hB.")]
    public void AMatchHitsItsNeighboursOnce(string picture, string after)
    {
        var board = Board(picture);
        board.CheckMatchOnWholeGrid(new());
        // Ids are turned back into signs: -1 is a dot and 5 is B, while the rest is looked up in
        // signs. An id that is not listed there, such as an A that survived, makes First throw and
        // fails the test. One hit takes 34 to 35 and 49 to 48, while 35 and 48 are gone after it.
        Assert.Equal(after, string.Join('/', Enumerable.Range(0, 2).Select(y => string.Concat(Enumerable.Range(0, 3)
            .Select(x => board.GetPieceIdAtPosition(x, y, 1) is var id && id == -1 ? '.' : id == 5 ? 'B' : signs.First(s => s.Value == id).Key)))));
    }

    [Fact]
    public void AChainSavesItsPieceAndItsNeighbours()
    {
        var board = Board("AAA/1B1", stage => Cover(stage, CHAIN_LAYER, 9, (0, 0)));
        board.CheckMatchOnWholeGrid(new());
        // The chain at (0,0) is used up instead of the A beneath it, which stays as 3. The crate
        // below that cell keeps its 35, whereas the one below the unchained (2,0) is destroyed.
        Assert.Equal((3, -1, 35, -1), (board.GetPieceIdAtPosition(0, 0, 1), board.GetPieceIdAtPosition(0, 0, CHAIN_LAYER), board.GetPieceIdAtPosition(0, 1, 1), board.GetPieceIdAtPosition(2, 1, 1)));
    }

    [Fact]
    public void ASpecialPieceAppearsOnTheFirstFreeCellOfItsMatch()
    {
        var board = Board("AAAA/BCBC", stage => Cover(stage, CHAIN_LAYER, 9, (2, 0)));
        board.CheckMatchOnWholeGrid(new());
        Assert.Equal(73, board.GetPieceIdAtPosition(0, 0, 1));
        Assert.Equal(3, board.GetPieceIdAtPosition(2, 0, 1));
    }

    [Fact]
    public void TheLastGrassUncoversATreasureAndClearsIt()
    {
        var board = Board("AAAB/CDCE/EBEC", stage =>
        {
            Cover(stage, GRASS_LAYER, 11, (1, 0));
            Cover(stage, GRASS_LAYER, 36, (0, 0));
            // Only (1,0) of the two treasure cells has grass, so one match uncovers the whole
            // treasure. The 36 at (0,0) lies outside it and merely drops to 11.
            stage.CollectTreasures.Add(new() { Positions = [new(1, 0), new(1, 1)] });
        });
        var entry = new DestroyEntry();
        board.CheckMatchOnWholeGrid(entry);
        Assert.Equal([0], entry.discoveredTreasures);
        Assert.Equal("...B/C.CE/EBEC", Rest(board, "AAAB/CDCE/EBEC"));
        Assert.Equal(11, board.GetPieceIdAtPosition(0, 0, GRASS_LAYER));
        // The D at (1,1) is not part of the match. It goes because the treasure lies under it,
        // with its own trigger type and a delay of 1.
        Assert.Contains(entry.piecesToDestroy, p => p is { Piece: { x: 1, y: 1 }, TriggerType: DestroyTriggerType.GoalHidden, Delay: 1 });
    }

    [Fact]
    public void LanternsLeaveTogetherWhenAllBurn()
    {
        var board = Board("AAAB/lCDl/EBBB");
        board.CheckMatchOnWholeGrid(new());
        // The upper match touches the left lantern and the lower match the right one, so both go
        // from 100 to 101 in one step and are still there.
        Assert.Equal((101, 101), (board.GetPieceIdAtPosition(0, 1, 1), board.GetPieceIdAtPosition(3, 1, 1)));
        board.GetDestroyer().ResetToLists();
        Assert.True(board.UpdateStatefulPieces());
        board.GetDestroyer().UpdateMatch3BoardController();
        Assert.Equal((-1, -1), (board.GetPieceIdAtPosition(0, 1, 1), board.GetPieceIdAtPosition(3, 1, 1)));
        // A second pass finds nothing left to change, which is what ends a loop over this call.
        Assert.False(board.UpdateStatefulPieces());
    }

    [Fact]
    public void AGeneratorScattersItsSeedsAwayFromItself()
    {
        var board = Board("AAABC/xBCDE/BDEBC/CEBCD/DBCDE");
        board.UpdateShuffablePieces(true);
        var entry = new DestroyEntry();
        board.CheckMatchOnWholeGrid(entry);
        var seeds = entry.piecesToInstantiate.Where(p => p.id == 163).ToList();
        Assert.NotEmpty(seeds);
        // The generator stands at (0,1), so a seed may lie neither in column 0 nor in row 1. The
        // board must hold the seed as well as the entry.
        Assert.All(seeds, s => Assert.True(s.x != 0 && s.y != 1 && board.GetPieceIdAtPosition(s.x, s.y, 1) == 163));
        Assert.Equal(seeds.Count, seeds.Distinct().Count());
    }
}
