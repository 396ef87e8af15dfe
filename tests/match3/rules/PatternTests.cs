namespace Match3.Tests;

public sealed class PatternTests
{
    readonly World world = new();

    static MatchPattern Shape(string grid, DestroyMethod makes = DestroyMethod.Default, bool turned = false) =>
        new() { Grid = MultiBoolArray.Parse(grid), DestroyType = makes, MatchCenter = new(0, 0), ShouldRotate90Degrees = turned };

    static MatchCheckerGrid Grid(string picture, List<MatchPattern> patterns, params List<MatchPattern> basic)
    {
        var rows = picture.Split('/');
        var checker = new MatchCheckerGrid(11, 9, new(null) { PatternsConfig = new() { Patterns = patterns, BasicPatterns = basic }, PreSwapPatternsConfig = new() });
        for (int y = 0; y < rows.Length; y++)
            for (int x = 0; x < rows[y].Length; x++)
                checker.UpdateCell(x, y, rows[y][x] - '0');
        return checker;
    }

    static string Cells(Match match) => string.Concat(match.positions);

    [Theory]
    [InlineData("22222", "XXXXX,XXX", "0:(0,0)(1,0)(2,0)(3,0)(4,0)")]
    [InlineData("22222", "XXX,XXXXX", "0:(0,0)(1,0)(2,0)")] // the order decides, not the length
    [InlineData("02/02/02222", "XXX,X/X/X", "0:(1,2)(2,2)(3,2)")]
    [InlineData("33300/33300/00000", "XXX", "0:(0,0)(1,0)(2,0) 0:(0,1)(1,1)(2,1)")]
    [InlineData("000/000/000", "XXX", "")]
    [InlineData("222", ".XX,XXX", "1:(0,0)(1,0)(2,0)")] // nothing in the first column: never found
    public void TheFirstPatternThatFitsWins(string board, string patterns, string expected)
    {
        List<MatchPattern> shapes = [.. patterns.Split(',').Select(p => Shape(p))];
        var checker = Grid(board, shapes, shapes[0], shapes[^1]);
        List<Match> matches = [];
        checker.FindMatches(matches, true);
        Assert.Equal(expected, string.Join(' ', matches.Select(m => $"{m.patternId}:{Cells(m)}")));
        Assert.Equal(board[0] - '0', checker.GetCellValue(0, 0));
    }

    [Theory]
    [InlineData("2222", "XXXX", 2, 0)]
    [InlineData("2/2/222", "X../X../XXX", 0, 2)]
    [InlineData("222/020/020", "XXX/.X./.X.", 1, 0)]
    [InlineData("0/0022/0022", "XX/XX", 2, 1)]
    public void ASpecialAppearsInTheMiddleOfACascadeAndWhereTheSwapWas(string board, string pattern, int x, int y)
    {
        var shape = Shape(pattern, DestroyMethod.Area);
        var (checker, cascade, swapped) = (Grid(board, [shape], shape), new List<Match>(), new List<Match>());
        checker.FindMatches(cascade, true);
        Assert.Equal(new(x, y), cascade.Single().spawnPosition);
        var cell = cascade[0].positions[0];
        checker.FindMatches(swapped, cell.x, cell.y, true, true);
        Assert.Equal(cell, swapped.Single().spawnPosition);
    }

    [Fact]
    public void ABasicPatternThatNothingMatchesEndsTheSearch()
    {
        // With an earlier match in the list each search reports success.
        List<Match> matches = [new(0, [], default, 0)];
        Grid("222", [Shape("XXXX")], Shape("XX")).FindMatches(matches, true);
        Assert.Single(matches);
    }

    [Fact]
    public void TurnedShapesKeepTheirOrderAndTheirPoints()
    {
        var hint = new HintPattern
        {
            Grid = MultiBoolArray.Parse("XX.X"), PieceToSwap = new(3, 0), SwapDirection = Direction.Left, HintRelevanceLevel = HintsRelevance.MATCH_3,
            ShouldRotate90Degrees = true, ShouldRotate180Degrees = true, ShouldRotate270Degrees = true,
        };
        hint.PrecalculateRotations();
        Assert.Equal([(4, 1), (1, 4), (4, 1), (1, 4)], hint.Rotations.Select(r => (r.Width, r.Height)));
        Assert.Equal([new(3, 0), new(0, 3), new(0, 0), new(0, 0)], hint.PieceToSwapRotations);
        Assert.Equal([Direction.Left, Direction.Up, Direction.Right, Direction.Down], hint.SwapDirectionRotations);
    }
}
