using static Match3Base.Match3Constants;

namespace Match3Base;

/// <summary>What the board follows besides its cells. The order of the growing cells decides which of them a draw picks.</summary>
public sealed record BoardTracking(
    Dictionary<GridPosition, int> TiledPieces, GridPosition[] GrowingPieces, OrderedDictionary<GridPosition, TrackerState> DoubleHits,
    PieceCountsState Counts, bool MayGrow);

public sealed partial class Match3BoardController
{
    public (Tile[,] Tiles, BoardTracking Tracking) Capture()
    {
        var copies = new Tile[BOARD_WIDTH, BOARD_HEIGHT];
        foreach (var tile in Tiles)
        {
            copies[tile.X, tile.Y] = new();
            Copy(tile, copies[tile.X, tile.Y]);
        }
        return (copies, new(new(tiledPiecesHandler.GetTiledPiecesOnBoard()), [.. fixedGrowingTracker?.GetTrackedPositions() ?? []],
            doubleHitPieceTracker.Capture(), Counts.Capture(), preIdleHandler.ShouldInstantiateFixedGrowing));
    }

    // Not piece by piece: each would enter the board as new, and change the order in which pieces are known.
    public void Restore(Tile[,] captured, BoardTracking tracking)
    {
        checkerGrid.ClearObstacleSet();
        foreach (var copy in captured)
        {
            Copy(copy, Tiles[copy.X, copy.Y]);
            int id = copy.Layers[MATCHABLE_LAYER];
            SetCheckerCell(copy.X, copy.Y, id);
            if (copy.Layers[CHAIN_LAYER] != Empty || Kind(id) is { Swappable: false }) checkerGrid.AddObstacle(copy.X, copy.Y);
        }
        tiledPiecesHandler.SetTiledPiecesInBoard(tracking.TiledPieces);
        fixedGrowingTracker?.SetTrackedPositions(tracking.GrowingPieces);
        doubleHitPieceTracker.Restore(tracking.DoubleHits);
        Counts.Restore(tracking.Counts);
        preIdleHandler.ShouldInstantiateFixedGrowing = tracking.MayGrow;
        UpdateShuffablePieces(false);
    }

    static void Copy(Tile from, Tile to)
    {
        (to.X, to.Y) = (from.X, from.Y);
        to.HasDefaultPiece = from.HasDefaultPiece;
        to.IsSpawner = from.IsSpawner;
        to.IsVanishTile = from.IsVanishTile;
        to.IsPreIdleSpawner = from.IsPreIdleSpawner;
        to.IsPreIdleVanisher = from.IsPreIdleVanisher;
        to.IsPreIdleMoving = from.IsPreIdleMoving;
        to.PreIdleDirection = from.PreIdleDirection;
        to.GravityDirection = from.GravityDirection;
        to.IsPregameBoosterPosition = from.IsPregameBoosterPosition;
        // Treasures are known by their cells; their layer isn't kept.
        from.Layers.AsSpan(0, TREASURE_LAYER).CopyTo(to.Layers);
        to.Layers[TREASURE_LAYER] = 0;
    }
}
