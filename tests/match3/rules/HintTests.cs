namespace Match3.Tests;

public sealed class HintTests
{
    readonly World world = new();

    /// <summary>Tries every swap on random boards: a hint exists exactly when one of them matches, and is itself such a swap.</summary>
    [Theory]
    [InlineData(PowerUpMode.ColoredSpecials)]
    [InlineData(PowerUpMode.ColorlessSpecials)]
    public void TheHintPatternsKnowEveryMove(PowerUpMode mode)
    {
        Random.Seed(5);
        int without = 0;
        for (int round = 0; round < 300; round++)
        {
            var checker = new MatchCheckerGrid(11, 9, TestStage.Mode(mode));
            // Few cells and many colours, so that boards without a move come up too.
            for (int x = 0; x < 5; x++)
                for (int y = 0; y < 4; y++) checker.UpdateCell(x, y, Random.Range(1, 9));
            List<Match> matches = [];
            if (checker.FindMatches(matches, true)) continue;

            var moves = Moves(checker).ToHashSet();
            List<MatchHint> best = [], several = [];
            Assert.Equal(moves.Count > 0, checker.FindBestHintOnBoard(best));
            Assert.Equal(moves.Count > 0, checker.FindMatchHints(several, 5));
            foreach (var hint in best.Concat(several)) Assert.Contains((hint.PieceToSwap, hint.PieceToSwap + hint.Direction), moves);
            if (moves.Count == 0) without++;
        }
        Assert.InRange(without, 5, 250);
    }

    static IEnumerable<(GridPosition, GridPosition)> Moves(MatchCheckerGrid checker)
    {
        for (int x = 0; x < 5; x++)
            for (int y = 0; y < 4; y++)
                foreach (var direction in DirectionUtils.OrthogonalDirectionsNoCenter)
                {
                    var (from, to) = (new GridPosition(x, y), new GridPosition(x, y) + direction);
                    if (to.x is < 0 or > 4 || to.y is < 0 or > 3) continue;
                    int a = checker.GetCellValue(from.x, from.y), b = checker.GetCellValue(to.x, to.y);
                    checker.UpdateCell(from.x, from.y, b);
                    checker.UpdateCell(to.x, to.y, a);
                    List<Match> matches = [];
                    checker.FindMatches(matches, to.x, to.y, true, true);
                    bool moved = matches.Exists(m => m.positions.Contains(to));
                    checker.UpdateCell(from.x, from.y, a);
                    checker.UpdateCell(to.x, to.y, b);
                    if (moved) yield return (from, to);
                }
    }

    [Theory]
    [InlineData("(2,2)(2,3)(2,5)", "(2,5) Up")]
    [InlineData("(2,2)(2,4)(2,5)", "(2,2) Down")]
    [InlineData("(1,0)(2,0)(4,0)", "(4,0) Left")]
    [InlineData("(1,1)(2,2)(3,1)", "(2,2) Up")]
    [InlineData("(1,1)(2,1)(3,2)", "(3,2) Up")]
    [InlineData("(0,1)(1,2)(1,3)", "(0,1) Right")]
    public void FindsOutWhichPieceMustHaveMoved(string cells, string expected)
    {
        var positions = cells.Trim('(', ')').Split(")(").Select(c => new GridPosition(c[0] - '0', c[2] - '0')).ToList();
        var hint = new MatchHint(positions, HintType.SWIPE);
        Assert.Equal(expected, $"{hint.PieceToSwap} {hint.Direction}");
    }

    [Fact]
    public void TheBestHintIsTheMostRelevantThenTheLowest()
    {
        const string twoThrees = """
            AACAB
            CEDEC
            EDCDE
            BBDBA
            """;
        List<MatchHint> hints = [];
        TestStage.Draw(twoThrees).Board().GetMatchHints(hints);
        Assert.Equal(new(3, 3), hints.Single().PieceToSwap);

        const string fourAbove = """
            AACAB
            CEAEC
            EDCDE
            BBDBA
            """;
        TestStage.Draw(fourAbove).Board().GetMatchHints(hints);
        Assert.Equal((new(2, 1), Direction.Up), (hints.Single().PieceToSwap, hints[0].Direction));

        var chained = TestStage.Draw(fourAbove);
        chained.At(2, 1).PiecesId[0] = 9;
        chained.Board().GetMatchHints(hints);
        Assert.Equal(new(3, 3), hints.Single().PieceToSwap);
    }

    [Fact]
    public void ALoneSpecialIsAMoveOnlyWhereItCanBeUsedAlone()
    {
        const string alone = """
            ABC
            D-E
            CBA
            """;
        List<MatchHint> hints = [];
        var coloured = TestStage.Draw(alone, new() { ['-'] = 22 }).Board(PowerUpMode.ColoredSpecials);
        coloured.GetMatchHints(hints);
        Assert.Empty(hints);

        TestStage.Draw(alone).Board().GetMatchHints(hints);
        Assert.Equal([Direction.Up, Direction.Down, Direction.Left, Direction.Right, Direction.Center], hints.Select(h => h.Direction));
        Assert.Equal(HintType.DOUBLE_TAP, hints[^1].HintType);

        TestStage.Draw("B*-", new() { ['-'] = 22 }).Board(PowerUpMode.ColoredSpecials).GetMatchHints(hints);
        Assert.Equal(Direction.Right, hints.Single().Direction);
    }
}
