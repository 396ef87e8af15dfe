using System.Numerics;
using static Match3Base.Match3Constants;

namespace Match3.Tests;

/// <summary>What is seen follows what the board holds.</summary>
public sealed class BoardViewTests
{
    readonly World world = new();

    static void SameAsBoard(ShownMatch match)
    {
        for (int x = 0; x < BOARD_WIDTH; x++)
            for (int y = 0; y < BOARD_HEIGHT; y++)
                for (int layer = 0; layer < NUMBER_OF_LAYERS; layer++)
                {
                    int id = match.Board.GetPieceIdAtPosition(x, y, layer);
                    var piece = match.View.GetVisualPiece(x, y, layer);
                    // An empty cell has a placeholder, so that it can be touched; a wall has nothing.
                    if (id == 1 || id == -1 && layer != MATCHABLE_LAYER) Assert.Null(piece);
                    else Assert.Equal((id, x, y, match.View.GetPiecePosition(x, y, layer)), (piece!.id, piece.x, piece.y, piece.Object.Position));
                }
    }

    [Fact]
    public void EveryPieceIsSeenOnItsCell()
    {
        var stage = TestStage.Draw("""
            ##A.#
            B-C*D
            """);
        (stage.At(0, 1).PiecesId[0], stage.At(1, 1).PiecesId[2]) = (9, 36);
        SameAsBoard(new(stage));
    }

    [Fact]
    public void AReplacedPieceLeavesWhereItsFollowerIsByThen()
    {
        var match = new ShownMatch("ABCD");
        var old = match.View.GetVisualPiece(0, 0, 1)!;
        var power = match.View.ReplaceVisualPiece(0, 0, 73, .5f, 1);
        match.Frames(15);
        Assert.True(old.Exists() && old.Object.Active);
        Assert.Same(power, match.View.GetVisualPiece(0, 0, 1));

        // Meanwhile the board moves on: two others lie on those cells.
        match.View.SwapPieces(new GridPosition(0, 0), new(1, 0));
        match.Frames(20);
        Assert.False(old.Object.Active);
        Assert.Equal([4 + 1, 73], [match.View.GetVisualPiece(0, 0, 1)!.id, match.View.GetVisualPiece(1, 0, 1)!.id]);
    }

    [Fact]
    public void ABrambleGrowsIntoAHoleOfTheSameMove()
    {
        var match = new ShownMatch("ABCD");
        match.View.RemoveVisualPiece(2, 0, 1, true);
        match.View.ReplaceVisualPiece(2, 0, 170, 0, 1);
        Assert.Equal(170, match.View.GetVisualPiece(2, 0, 1)!.id);
    }

    [Fact]
    public void ASeedLandsAfterTheFruitBelowItHasBurst()
    {
        Piece fruit = new(1, 0, 3, false), seed = new(1, 0, (int)PiecesConfigEnum.GOAL_GENERATED_PIECE, false);
        var gone = new DestroyedPiece(fruit, MATCHABLE_LAYER, 3, 0);
        var changes = new BoardChanges([new() { piecesToInstantiate = { seed } }, new() { piecesToDestroy = { gone } }], TestStage.Catalogue());
        Assert.False(changes.Arrive((new(1, 0), MATCHABLE_LAYER)));
        Assert.Equal(seed.id, changes.Leave(gone));
    }

    [Fact]
    public void APowerIsStillMadeWhenTheBoardIsHidden()
    {
        var match = new ShownMatch("ABCD");
        match.View.Object.Active = false;
        match.View.ReplaceVisualPiece(0, 0, 73, 0, 1);
        Assert.Equal(73, match.View.GetVisualPiece(0, 0, 1)!.id);
    }

    [Fact]
    public void APieceOutOfThePoolHearsEachTapOnce()
    {
        var match = new ShownMatch("ABCD").OnlyListen();
        for (int i = 0; i < 3; i++)
        {
            match.View.RemoveVisualPiece(0, 0, 1, true);
            match.View.InstantiatePiece(0, 0, 3, 1);
        }
        match.Frames(1).Tap(0, 0);
        Assert.Equal(["tap 0,0:3"], match.Asked);
    }

    [Fact]
    public void FruitIsSmallOnlyOverATreasureInTheOpen()
    {
        var stage = TestStage.Draw("""
            ABC
            BCA
            """);
        stage.At(1, 0).PiecesId[GRASS_LAYER] = 11;
        stage.CollectTreasures.Add(new() { TreasureConfigId = 0, Center = new(0, .5f), Positions = [new(0, 0), new(1, 0)] });
        var match = new ShownMatch(stage).Frames(30);
        Assert.Equal([true, false, false], new[] { 0, 1, 2 }.Select(x => IsSmall(match.View.GetVisualPiece(x, 0, 1)!)));

        // Out of the pool it comes back at its full size, wherever it's needed next.
        match.View.RemoveVisualPiece(0, 0, 1, true);
        Assert.False(IsSmall(match.View.InstantiatePiece(2, 1, 3, 1)));

        static bool IsSmall(VisualPieceBehaviour piece) => piece.Object.Find("Body/Pictures")!.LocalScale.X < 1;
    }

    [Fact]
    public void SurfacesJoinWithTheirNeighbours()
    {
        var stage = TestStage.Draw("""
            AB
            BA
            """);
        foreach (var (x, y) in new[] { (0, 0), (1, 0), (0, 1) }) stage.At(x, y).PiecesId[GRASS_LAYER] = 11;
        var match = new ShownMatch(stage);
        Assert.Equal(["0 0", "64 0", "192 0", "0 64"], Quarters(0, 0));

        // One goes, and the others close their edges.
        match.Events.DispatchEvent<OnMatch3GameStarted>();
        match.Board.SetPiece(1, 0, GRASS_LAYER, -1);
        match.View.RemoveVisualPiece(1, 0, GRASS_LAYER, true);
        Assert.Equal(["0 0", "128 0", "128 64", "0 64"], Quarters(0, 0));

        string[] Quarters(int x, int y) => [.. match.View.GetVisualPiece(x, y, GRASS_LAYER)!.Object.AllInChildren<SpriteRenderer>().Select(r => r.Sprite!.Name.Split('@')[1][..^6])];
    }

    [Theory]
    // Wide windows are filled from edge to edge, high ones from top to bottom, and a small board doesn't grow without end.
    [InlineData("ABCDABCDABC", 1000, 1001, 5.76f)]
    [InlineData("A\nB\nC\nD\nA\nB\nC\nD\nA", 1000, 1001, 4.75f)]
    [InlineData("AB", 1000, 1001, 4.4f)]
    public void TheBoardFillsWhatIsFree(string picture, int width, int height, float halfHeight)
    {
        _ = new World(new NoPlatform { Width = width, Height = height });
        var match = new ShownMatch(picture);
        match.View.AbsoluteMargin = default;
        match.View.FitCamera();
        match.Frames(10);
        float cell = height / 2f / Camera.Main!.HalfHeight;
        Assert.Equal(2 * MathF.Floor(height / 4f / halfHeight), cell, .001f);
        // Its middle lies in the middle of the window, but each cell begins with a pixel.
        var rows = picture.Split('\n');
        Assert.True(Vector2.Distance(new(width / 2f, height / 2f), match.Pixel((rows[0].Length - 1) / 2f, (rows.Length - 1) / 2f)) < 1);
        var corner = match.Pixel(-.5f, -.5f);
        Assert.True(Vector2.Distance(corner, Vector2.Round(corner)) < .01f, $"{corner}");
    }
}
