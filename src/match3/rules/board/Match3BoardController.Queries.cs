/*
 * Answers questions about the board: which piece lies where, what kind it is, and whether a cell
 * is a wall, a goal or covered by a chain. Lookups by position throw outside the board, whereas
 * IsSpawner and IsPieceTile return false there. Some getters hand out lists or sets the controller
 * goes on using, and the two Set methods replace the recorded special and pre-idle positions.
 */
using ZKMatch3Base;
using static Match3Base.Match3Constants;

namespace Match3Base;

public sealed partial class Match3BoardController
{
    public int GetPieceIdAtPosition(GridPosition position, int layer) => GetPieceIdAtPosition(position.x, position.y, layer);

    public int GetPieceIdAtPosition(int x, int y, int layer) =>
        BoardUtils.IsInsideBounds(x, y) ? Tiles[x, y].Layers[layer] : throw Failure($"Invalid position! x: {x} y: {y}");

    public Tile GetTileAtPosition(int x, int y) => BoardUtils.IsInsideBounds(x, y) ? Tiles[x, y] : throw Failure("Invalid position!");

    /// <summary>
    /// The checker grid's colour comes first. It is Empty for a piece that isn't matchable, and
    /// then the piece's own MatchableId from the catalogue is returned, so Empty alone doesn't
    /// prove that the cell has no piece.
    /// </summary>
    public int GetMatchableIdAtPosition(int x, int y)
    {
        int id = GetTileAtPosition(x, y).Layers[MATCHABLE_LAYER];
        int colour = checkerGrid.GetCellValue(x, y);
        if (colour != Empty || id == Empty) return colour;
        return (int)(piecesConfig.Find(id) ?? throw Failure("Piece config does not constains id")).MatchableId;
    }

    public PieceConfigEntry? GetPieceAtTile(Tile tile, int layer) => Kind(tile.Layers[layer]);
    public PieceConfigEntry? GetPieceAtPosition(GridPosition position, int layer) => Kind(GetPieceIdAtPosition(position, layer));
    /// <summary>
    /// Unlike Kind, this doesn't throw for an id the catalogue lacks, so callers must handle null.
    /// </summary>
    public PieceConfigEntry? GetPieceEntryById(int pieceId) => piecesConfig.Find(pieceId);

    public bool IsSpawner(int x, int y) => BoardUtils.IsInsideBounds(x, y) && Tiles[x, y].IsSpawner;
    public bool IsWall(int x, int y) => GetPieceIdAtPosition(x, y, MATCHABLE_LAYER) == (int)PiecesConfigEnum.WALL;
    /// <summary>
    /// The bounds are tested first because IsWall throws for a position off the board.
    /// </summary>
    public bool IsPieceTile(int x, int y) => BoardUtils.IsInsideBounds(x, y) && !IsWall(x, y);
    public bool HasPieceAbove(GridPosition position) => GetPieceIdAtPosition(position, CHAIN_LAYER) != Empty;

    public bool HasAGoalInPosition(GridPosition position) =>
        match3Statistics.PieceCollectGoals.ContainsKey(GetPieceIdAtPosition(position, MATCHABLE_LAYER));

    public List<GridPosition> GetVanishingPoints() => stageConfig.GetStageInfo().VanishPoints;

    /// <summary>
    /// For a rainbow the colour is ignored. In colourless mode each colour is looked up as
    /// PIECE_CROSS_SMALL, so all of them share one set of special pieces.
    /// </summary>
    public int GetSpecialPieceId(int matchableId, DestroyMethod destroyMethod) =>
        destroyMethod == DestroyMethod.Rainbow ? Rainbow
        : piecesConfig.GetSpecialPieceId(IsColourless ? (int)PiecesConfigEnum.PIECE_CROSS_SMALL : matchableId, destroyMethod);

    public int GetMostAvailableNotGoalPieceMatchableId()
    {
        // Refills the shared shuffablePieces list, fixed pieces included, so a list obtained
        // earlier from GetShuffablePieces changes too.
        UpdateShuffablePieces(true);
        var counts = new Dictionary<int, int>();
        var (leader, most) = (Empty, 0);
        foreach (var (x, y) in shuffablePieces)
        {
            int colour = GetMatchableIdAtPosition(x, y);
            if (colour == Empty || match3Statistics.PieceCollectGoals.ContainsKey(colour)) continue;
            int count = counts[colour] = counts.GetValueOrDefault(colour) + 1;
            // The first colour to reach a count keeps the lead on a tie: for A, B, B, A the result
            // is B. Empty is returned when only goal colours are left.
            if (count > most) (leader, most) = (colour, count);
        }
        return leader;
    }

    /// <summary>Whether a booster would do anything on this cell.</summary>
    public bool CanReplaceOrDestroy(GridPosition position, Match3DestroyTileBooster booster)
    {
        var piece = GetPieceAtPosition(position, MATCHABLE_LAYER);
        // SIMILAR needs a loose piece that can be swapped and destroyed. CROSS is accepted on any
        // cell of the board, and other types need a destructible piece, a chain or grass.
        return booster.BoosterDestructionBoosterType == DestructionBoosterType.SIMILAR
            ? piece is { Swappable: true, Destructible: true } && !HasPieceAbove(position)
            : booster.BoosterDestructionBoosterType == DestructionBoosterType.CROSS || piece is { Destructible: true } || HasPieceAbove(position) || GetPieceIdAtPosition(position, GRASS_LAYER) != Empty;
    }

    public OrderedPositions GetSpecialPiecesInBoard() => specialPieces;

    /// <summary>
    /// Each position must hold a piece on the matchable layer, because the hint searches read it
    /// without a null check.
    /// </summary>
    public void SetSpecialPiecesInBoard(IReadOnlyCollection<GridPosition> positions) => specialPieces.Set(positions);

    public List<GridPosition> GetPreIdlePiecesInBoard() => preIdleHandler.GetPreIdlePiecesOnBoard();
    public void SetPreIdlePiecesInBoard(IReadOnlyCollection<GridPosition> positions) => preIdleHandler.SetPreIdlePiecesInBoard(positions);
}
