/*
 * Builds the board from the stage's tile entries. LoadTile makes one tile and LoadPiece chooses
 * its piece and registers it with the trackers that follow such pieces. The order in LoadBoard
 * matters: fill tables and Counts come before the tiles, because LoadPiece draws and counts.
 * Initial matches, treasures, the shuffle list and the goal count follow, since they read the
 * finished board.
 */
using static Match3Base.Match3Constants;

namespace Match3Base;

public sealed partial class Match3BoardController
{
    public void LoadBoard(IStageConfig config)
    {
        // Checked first, so a stage without tiles throws before anything on the board has changed.
        var cells = stageConfig.GetFullGridTiles() ?? throw new InvalidDataException("Match3BoardController: gridTiles on Stage is null");
        checkerGrid = new(BOARD_WIDTH, BOARD_HEIGHT, powerUpModeLoader);
        specialPieces.Clear();
        matchHints.Clear();
        MakeFillTables();
        Counts = new(config, piecesConfig);

        tiles = new Tile[BOARD_WIDTH, BOARD_HEIGHT];
        // Entries may come in any order, but each coordinate needs one: later loops read every
        // tile.
        foreach (var cell in cells) tiles[cell.X, cell.Y] = LoadTile(cell);
        RemoveInitialMatches();
        Treasures = new(config, tiles);
        UpdateShuffablePieces(false);
        match3Statistics.MultiLevelStatisticsHelper.CountGoals(tiles, Treasures, piecesConfig);
    }

    Tile LoadTile(TileEntry cell)
    {
        var tile = new Tile
        {
            X = cell.X, Y = cell.Y,
            IsSpawner = cell.IsSpawner,
            IsPreIdleSpawner = cell.IsPreIdleSpawner,
            IsPreIdleMoving = cell.IsPreIdleMoving,
            PreIdleDirection = cell.PreIdleDirection,
            IsVanishTile = cell.IsVanish,
            IsPreIdleVanisher = cell.IsPreIdleVanisher,
            GravityDirection = cell.GravityDirection,
            IsPregameBoosterPosition = cell.IsPregameBoosterPosition,
        };
        var position = new GridPosition(cell.X, cell.Y);
        if (cell.IsPreIdleMoving)
        {
            tiledPiecesHandler.AddTiledTilePosition(tile, position);
            preIdleHandler.AddPreIdleTilePosition(position);
        }
        // Must come before LoadPiece, which reads the chain from the tile. The matchable layer is
        // overwritten below, as its piece may be drawn or substituted.
        cell.PiecesId.CopyTo(tile.Layers);
        if (tile.Layers[CHAIN_LAYER] != Empty) checkerGrid.AddObstacle(cell.X, cell.Y);
        if (Kind(tile.Layers[GRASS_LAYER]) is { IsTiledPiece: true } grass) tiledPiecesHandler.AddTiledPiecePosition(grass.Id, position);
        tile.Layers[MATCHABLE_LAYER] = LoadPiece(cell, tile, position);
        return tile;
    }

    int LoadPiece(TileEntry cell, Tile tile, GridPosition position)
    {
        int id = cell.PiecesId[MATCHABLE_LAYER];
        // A cell the stage marks as empty counts as fixed and stays empty. One that merely names
        // no piece gets a random one and is not fixed.
        tile.HasDefaultPiece = id != Empty || cell.IsEmpty;
        if (!tile.HasDefaultPiece) id = GetRandomPieceId(tile.Layers[CHAIN_LAYER] != Empty);
        // Fixed and drawn pieces are both substituted before they are registered, so the trackers
        // below see the final id.
        if (id != Empty) id = powerUpModeLoader.SubstitutePieces(id, piecesConfig);
        if (Kind(id) is { } kind)
        {
            if (kind.PieceType is PieceTypeEnum.Special or PieceTypeEnum.Rainbow) specialPieces.Add(position);
            if (!kind.Swappable) checkerGrid.AddObstacle(position.x, position.y);
            if (kind.SwapOnPreIdle) preIdleHandler.AddPreIdlePiecePosition(position);
            if (kind.IsTiledPiece) tiledPiecesHandler.AddTiledPiecePosition(id, position);
            if (kind.ReplacePieceOnPreIdle) doubleHitPieceTracker.AddPieceToTrack(new(position, id, false));
            if (kind.HasState)
            {
                if (!statefulPieces.TryGetValue(id, out var positions)) statefulPieces[id] = positions = [];
                positions.Add(position);
            }
        }
        Counts.IncrementPieceCounter(id);
        // The tile isn't in the array yet, so its colour goes straight to the checker grid and not
        // through SetPiece.
        SetCheckerCell(position.x, position.y, id);
        return id;
    }
}
