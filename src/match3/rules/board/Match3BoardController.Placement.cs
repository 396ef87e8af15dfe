/*
 * Puts pieces on the board and keeps the records derived from them in step: colours and obstacles
 * in the checker grid, special pieces, trackers and cached hints. SetPiece looks up the old and
 * the new kind, lets the method for the layer update the records and stores the id last. On the
 * matchable layer Leave takes the old piece out of the records before Enter adds the new one. A
 * cell is an obstacle while it has a chain or a piece that can't be swapped.
 */
using static Match3Base.Match3Constants;

namespace Match3Base;

public sealed partial class Match3BoardController
{
    const int Empty = (int)PiecesConfigEnum.EMPTY_TILE, Drink = (int)PiecesConfigEnum.GOAL_DROPPING, Rainbow = (int)PiecesConfigEnum.PIECE_REMOVE_EQUAL;

    /// <summary>The kind of a piece; null for an empty place.</summary>
    PieceConfigEntry? Kind(int id) =>
        id == Empty ? null : piecesConfig.Find(id) ?? throw new KeyNotFoundException($"there is no piece {id} in the catalogue");

    public void SetPiece(Piece piece, int layer) => SetPiece(piece.x, piece.y, layer, piece.id);

    /// <summary>
    /// An unknown id or a position off the board throws before any record is touched. Counts is not
    /// updated here: a caller that replaces pieces must do that itself, as Redraw does.
    /// </summary>
    public void SetPiece(int x, int y, int layer, int pieceId)
    {
        var kind = Kind(pieceId);
        int oldId = GetPieceIdAtPosition(x, y, layer);
        // A tile just made holds 0, which is no piece.
        var oldKind = oldId == 0 ? null : Kind(oldId);
        var tile = Tiles[x, y];
        switch (layer)
        {
            case CHAIN_LAYER: SetChain(tile, kind); break;
            case MATCHABLE_LAYER: SetMatchable(tile, oldKind, kind, oldId == pieceId); break;
            case GRASS_LAYER: SetGrass(tile, oldKind, kind); break;
        }
        tile.Layers[layer] = pieceId;
    }

    void SetChain(Tile tile, PieceConfigEntry? kind)
    {
        // Taking a chain away frees the cell only if the piece under it can be swapped; otherwise
        // that piece keeps it an obstacle.
        int under = tile.Layers[MATCHABLE_LAYER];
        if (kind is not null) checkerGrid.AddObstacle(tile.X, tile.Y);
        else if (under is Empty or 0 || Kind(under)!.Swappable) checkerGrid.RemoveObstable(tile.X, tile.Y);
    }

    void SetGrass(Tile tile, PieceConfigEntry? oldKind, PieceConfigEntry? kind)
    {
        var position = new GridPosition(tile.X, tile.Y);
        // Removed before adding, so that writing the same grass again leaves its position
        // registered.
        if (oldKind is { IsTiledPiece: true }) tiledPiecesHandler.RemoveTiledPiecePosition(oldKind.Id, position);
        if (kind is { IsTiledPiece: true }) tiledPiecesHandler.AddTiledPiecePosition(kind.Id, position);
    }

    void SetMatchable(Tile tile, PieceConfigEntry? oldKind, PieceConfigEntry? kind, bool isSame)
    {
        if (matchHints.Count > 0) matchHints.Clear();
        var position = new GridPosition(tile.X, tile.Y);
        // Must run before Enter. When the same piece is written again, the reverse order would
        // strike its position from the records.
        if (oldKind is not null) Leave(oldKind, position);
        // A piece under a chain can't be moved, whichever it is.
        bool isFree = kind is null or { Swappable: true };
        // The obstacle is lifted only if the old piece caused it and no chain still holds the
        // cell.
        if (!isFree) checkerGrid.AddObstacle(tile.X, tile.Y);
        else if (oldKind is { Swappable: false } && tile.Layers[CHAIN_LAYER] is Empty or 0) checkerGrid.RemoveObstable(tile.X, tile.Y);
        if (kind is not null) Enter(kind, position);
        // Another piece is no longer the one the stage fixed, so shuffles may take it. Writing the
        // same id keeps the flag, which Redraw and UpdateMatchChecker rely on.
        if (!isSame) tile.HasDefaultPiece = false;
        checkerGrid.UpdateCell(tile.X, tile.Y, kind is { Matchable: true } ? (int)kind.MatchableId : Empty);
    }

    void Leave(PieceConfigEntry kind, GridPosition position)
    {
        if (kind.PieceType is PieceTypeEnum.Special or PieceTypeEnum.Rainbow) specialPieces.Remove(position);
        if (kind.SwapOnPreIdle) preIdleHandler.RemovePreIdlePiecePosition(position);
        if (kind.IsTiledPiece) tiledPiecesHandler.RemoveTiledPiecePosition(kind.Id, position);
        // Without a tracker no event is sent either. With one, it is sent whenever such a piece is
        // taken out of its cell, a swap included.
        if (!kind.GrowOnPreIdle || fixedGrowingTracker is null) return;
        fixedGrowingTracker.RemovePiece(kind, position);
        eventManager?.DispatchEvent<DestroyedObstacleFixedGrowingEvent>();
    }

    void Enter(PieceConfigEntry kind, GridPosition position)
    {
        if (kind.PieceType is PieceTypeEnum.Special or PieceTypeEnum.Rainbow) specialPieces.Add(position);
        if (kind.SwapOnPreIdle) preIdleHandler.AddPreIdlePiecePosition(position);
        if (kind.IsTiledPiece) tiledPiecesHandler.AddTiledPiecePosition(kind.Id, position);
        if (kind.GrowOnPreIdle) fixedGrowingTracker?.AddPiece(kind, position);
    }

    void SetCheckerCell(int x, int y, int id) =>
        checkerGrid.UpdateCell(x, y, Kind(id) is { Matchable: true } kind ? (int)kind.MatchableId : Empty);

    /// <summary>
    /// Writes each tile's own piece again, which brings the checker grid's colours back in line
    /// with the layers.
    /// </summary>
    public void UpdateMatchChecker()
    {
        foreach (var tile in Tiles) SetPiece(tile.X, tile.Y, MATCHABLE_LAYER, tile.Layers[MATCHABLE_LAYER]);
    }
}
