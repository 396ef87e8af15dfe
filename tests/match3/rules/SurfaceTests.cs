namespace Match3.Tests;

/// <summary>Pieces and belts that are drawn as one with their neighbours.</summary>
public sealed class SurfaceTests
{
    readonly World world = new();

    [Fact]
    public void OnlyTheSameSurfaceJoins()
    {
        TestStage.Catalogue();
        var surfaces = new TiledPiecesHandler();
        foreach (var (x, y, id) in new[] { (0, 0, 11), (1, 0, 11), (0, 1, 11), (1, 1, 11), (2, 0, 36) }) surfaces.AddTiledPiecePosition(id, new(x, y));
        Assert.Equal(208, surfaces.GetTiledPiecePositionValue(new(0, 0), 11, TiledType.EightNeighbours));
        Assert.Equal(80, surfaces.GetTiledPiecePositionValue(new(0, 0), 11, TiledType.FourNeighbours));

        // The next level of the same grass may come before the old one is taken away.
        surfaces.AddTiledPiecePosition(36, new(1, 0));
        surfaces.RemoveTiledPiecePosition(11, new(1, 0));
        Assert.Equal(16, surfaces.GetTiledPiecePositionValue(new(1, 0), 36, TiledType.EightNeighbours));
    }

    [Fact]
    public void ABeltShowsWhereItComesFromAndGoes()
    {
        TestStage.Catalogue();
        var belts = new TiledPiecesHandler();
        // Two circuits side by side: they touch, but don't join.
        foreach (int left in new[] { 0, 2 })
            foreach (var (x, y, way) in new[] { (0, 0, Direction.Right), (1, 0, Direction.Down), (1, 1, Direction.Left), (0, 1, Direction.Up) })
                belts.AddTiledTilePosition(new() { PreIdleDirection = way }, new(left + x, y));
        belts.UpdateTiledTiles();
        Assert.Equal([1, 1, 1, 1, 2, 2, 2, 2], belts.GetTiledTilesOnBoard().Values.Select(t => t.circuitId));
        Assert.Equal([80, 72, 10, 18], belts.GetTiledTilesOnBoard().Take(4).Select(t => belts.CircuitMask(t.Key, t.Value)));
    }
}
