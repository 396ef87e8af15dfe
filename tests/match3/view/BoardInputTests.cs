namespace Match3.Tests;

/// <summary>What the board makes of fingers.</summary>
public sealed class BoardInputTests
{
    readonly World world = new();

    const string Level = """
        ABCD
        BCDA
        CDAB
        """;

    [Theory]
    [InlineData(1, 1, .9f, .1f, "swap 1,1:6 2,1:4")]
    [InlineData(1, 1, -.9f, .1f, "swap 1,1:6 0,1:5")]
    [InlineData(1, 1, .1f, -.9f, "swap 1,1:6 1,0:5")]
    [InlineData(1, 1, 0, .9f, "swap 1,1:6 1,2:4")]
    // Nothing lies there, or beyond the edge: the match still says no in its own way.
    [InlineData(0, 0, -.9f, 0, "swap 0,0:3 -1,0:-1")]
    [InlineData(1, 1, .3f, 0, "")]
    public void APullIsASwap(int x, int y, float dx, float dy, string asked)
    {
        var match = new ShownMatch(Level).OnlyListen();
        var piece = match.View.GetVisualPiece(x, y, 1)!;
        var before = piece.Object.LocalPosition;
        match.Drag(x, y, dx, dy).Frames(12);
        Assert.Equal(asked, string.Join("; ", match.Asked));
        // Only a piece that will swap stays under the finger.
        Assert.Equal(asked.Contains("-1,0") || asked == "", before == piece.Object.LocalPosition);
    }

    [Fact]
    public void TwoTapsSwapNeighbours()
    {
        var match = new ShownMatch(Level).OnlyListen();
        match.Tap(0, 0).Tap(2, 2).Tap(2, 1);
        Assert.Equal(["tap 0,0:3", "tap 2,2:3", "swap 2,2:3 2,1:4", "tap 2,1:4"], match.Asked);
        // The selection is gone with the swap, and so is its ring, even if the swap is refused: the next neighbour only selects.
        Assert.False(match.View.selectedPieceAsset!.Active);
        match.Tap(1, 1);
        Assert.Equal("tap 1,1:6", match.Asked[^1]);
        Assert.True(match.View.selectedPieceAsset.Active);
        match.Tap(1, 1);
        Assert.False(match.View.selectedPieceAsset.Active);
        match.Tap(1, 2);
        Assert.DoesNotContain(match.Asked[4..], asked => asked.StartsWith("swap"));
    }

    [Fact]
    public void OnlyPowersHearADoubleTap()
    {
        var match = new ShownMatch("""
            -BCD
            BCDA
            """).OnlyListen();
        foreach (int x in new[] { 0, 1 })
            for (int tap = 0; tap < 2; tap++) match.TapQuickly(x, 0);
        Assert.Equal(["double 0,0"], match.Asked.Where(asked => asked.StartsWith("double")));
    }

    [Fact]
    public void ALockedBoardHearsNothing()
    {
        var match = new ShownMatch(Level).OnlyListen();
        void Lock() => match.Events.DispatchEvent(new TouchInteractionEvent { Enable = false });
        var piece = match.View.GetVisualPiece(1, 1, 1)!.Object;
        var place = piece.Position;

        match.Pull(1, 1, .3f, 0);
        Assert.NotEqual(place, piece.Position);
        Lock();
        Assert.Equal(place, piece.Position);

        match.Tap(0, 0).Drag(1, 1, 1, 0);
        Assert.Empty(match.Asked);
        Assert.Equal(place, piece.Position);

        // A pull that is still under way when the board is free again counts.
        match.Pull(1, 1, 1, 0);
        Lock();
        Assert.Equal(place, piece.Position);
        match.Events.DispatchEvent(new TouchInteractionEvent { Enable = true });
        match.Frames(2);
        Assert.Equal(["swap 1,1:6 2,1:4"], match.Asked);

        // A fruit that bursts under the finger comes back as another one, which nobody has pulled.
        Lock();
        match.Release(2, 1).Pull(1, 2, 1, 0);
        match.View.RemoveVisualPiece(1, 2, 1, true);
        match.Frames(1).View.InstantiatePiece(1, 2, 4, 1);
        match.Events.DispatchEvent(new TouchInteractionEvent { Enable = true });
        match.Frames(2);
        Assert.Single(match.Asked);
    }

    [Fact]
    public void ChainsHoldAPieceAndEmptyCellsTakeTaps()
    {
        var stage = TestStage.Draw("""
            A.CD
            BCDA
            """);
        stage.At(0, 0).PiecesId[0] = 9;
        var match = new ShownMatch(stage).OnlyListen();
        match.Drag(0, 0, 0, .9f).Tap(0, 0).Tap(0, 1).Tap(1, 0);
        Assert.Equal(["swap 0,0:3 0,1:-1", "tap 0,0:3", "tap 0,1:5", "tap 1,0:-1"], match.Asked);
        // The empty cell is chosen now, and the piece before it isn't.
        Assert.False(match.View.selectedPieceAsset!.Active);
    }
}
