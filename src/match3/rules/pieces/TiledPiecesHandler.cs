/*
 * Keeps the positions of pieces and conveyor cells that are drawn as one surface, and works out
 * for the view a sum that says which neighbours join. Positions are recorded through the Add,
 * Remove and Set methods, with or without a view; only the redraws need one. After the game has
 * started, events about pieces that come and go trigger redraws, which spread from a changed piece
 * to its neighbours of the same id. Conveyors are redrawn only when UpdateTiledTiles is called.
 */
using static Match3Base.Direction;

namespace Match3Base;

/// <summary>Follows pieces and conveyors that are drawn as one surface, and tells the view which neighbours join.</summary>
public interface ITiledPiecesHandler
{
    void Init(IMatch3BoardView? boardView, IEventManager events);
    void AddTiledPiecePosition(int pieceId, GridPosition position);
    void AddTiledTilePosition(Tile tile, GridPosition position);
    void RemoveTiledPiecePosition(int pieceId, GridPosition position);
    void SetTiledPiecesInBoard(Dictionary<GridPosition, int> tiledPieces);
    Dictionary<GridPosition, int> GetTiledPiecesOnBoard();
    Dictionary<GridPosition, TiledTile> GetTiledTilesOnBoard();
    void UpdateTiledPieces();
    void UpdateTiledPiece(GridPosition position);
    void UpdateTiledTiles();
    int GetTiledPiecePositionValue(GridPosition position, int pieceId, TiledType tiledType);
}

/// <summary>A conveyor cell and the circuit it belongs to; 0 before the circuits are counted.</summary>
public sealed class TiledTile(Tile tile)
{
    public Tile tile = tile;
    public int circuitId;
}

public sealed partial class TiledPiecesHandler : ITiledPiecesHandler
{
    static readonly Direction[] directionsList = [Left, Right, Up, Down, Center, UpLeft, UpRight, DownLeft, DownRight];
    static readonly Direction[] orthogonals = [Up, Left, Right, Down], diagonals = [UpLeft, UpRight, DownLeft, DownRight];

    Dictionary<GridPosition, int> tiledPiecesOnBoard = [];
    readonly Dictionary<GridPosition, TiledTile> tiledTilesOnBoard = [];
    IMatch3BoardView? match3BoardView;
    IEventManager? eventManager;

    public void Init(IMatch3BoardView? boardView, IEventManager events)
    {
        match3BoardView = boardView;
        eventManager = events;
        // Without a view there is nothing to redraw, so a match that is only calculated never
        // listens for these events.
        if (boardView is not null) events.AddEventListener<OnMatch3GameStarted>(FollowView);
    }

    // While the board is built, each piece would redraw all its neighbours.
    void FollowView(OnMatch3GameStarted? signal)
    {
        eventManager!.AddEventListener<OnDestroyTiledPiecesEvent>(PieceGone);
        eventManager.AddEventListener<OnInstanciateTiledPiecesEvent>(PieceCame);
    }

    /// <summary>
    /// This only redraws; the position itself is taken out by RemoveTiledPiecePosition.
    /// </summary>
    void PieceGone(OnDestroyTiledPiecesEvent gone) => UpdateNeighbours(gone.Position, gone.PieceId);
    void PieceCame(OnInstanciateTiledPiecesEvent came) => UpdateTiledPiece(came.Position);

    public void AddTiledPiecePosition(int pieceId, GridPosition position) => tiledPiecesOnBoard[position] = pieceId;

    public void RemoveTiledPiecePosition(int pieceId, GridPosition position)
    {
        // Its successor may have come first.
        if (HasPiece(position, pieceId)) tiledPiecesOnBoard.Remove(position);
    }

    /// <summary>
    /// Takes a copy, so the caller's dictionary stays its own. A dictionary fetched earlier from
    /// GetTiledPiecesOnBoard is no longer the current one afterwards.
    /// </summary>
    public void SetTiledPiecesInBoard(Dictionary<GridPosition, int> tiledPieces) => tiledPiecesOnBoard = new(tiledPieces);

    public void AddTiledTilePosition(Tile tile, GridPosition position)
    {
        // A known cell gets the new tile but keeps its circuit number, so NumberCircuits passes
        // over it.
        if (tiledTilesOnBoard.TryGetValue(position, out var known)) known.tile = tile;
        else tiledTilesOnBoard[position] = new(tile);
    }

    public Dictionary<GridPosition, int> GetTiledPiecesOnBoard() => tiledPiecesOnBoard;
    public Dictionary<GridPosition, TiledTile> GetTiledTilesOnBoard() => tiledTilesOnBoard;

    public void UpdateTiledPieces()
    {
        // Walks a copy of the keys, so a position added or removed during the redraws can't break
        // the loop.
        foreach (var position in tiledPiecesOnBoard.Keys.ToArray()) UpdateTiledPiece(position);
    }

    public void UpdateTiledPiece(GridPosition position)
    {
        if (match3BoardView is null || !tiledPiecesOnBoard.TryGetValue(position, out int pieceId)) return;
        if (PieceConfig.Match3Pieces.Find(pieceId) is not { IsTiledPiece: true } kind) return;
        if (match3BoardView.GetTiledPiece(position.x, position.y, kind.Layer) is not { } view) return;
        // The redraw spreads as long as the view answers true. Since the neighbours ask this cell
        // again, it ends only because SwitchTiledPiece answers false at some point; a view that
        // always answered true would recurse without end.
        if (view.SwitchTiledPiece(GetTiledPiecePositionValue(position, pieceId, view.TiledType), view.TiledType)) UpdateNeighbours(position, pieceId);
    }

    void UpdateNeighbours(GridPosition position, int pieceId)
    {
        foreach (var direction in directionsList)
            if (HasPiece(position + direction, pieceId)) UpdateTiledPiece(position + direction);
    }

    bool HasPiece(GridPosition position, int pieceId) => tiledPiecesOnBoard.TryGetValue(position, out int id) && id == pieceId;

    /// <summary>
    /// With the default PositionValues, a piece with its like on the left and right gets 8 + 16 =
    /// 24. One more at the upper left adds 1 for EightNeighbours and nothing for FourNeighbours.
    /// </summary>
    public int GetTiledPiecePositionValue(GridPosition position, int pieceId, TiledType tiledType) =>
        SumOf(direction => HasPiece(position + direction, pieceId), tiledType);

    /// <summary>What the neighbours that join add up to.</summary>
    internal static int SumOf(Func<Direction, bool> joins, TiledType tiledType) =>
        orthogonals.Where(joins).Sum(Weight) + (tiledType == TiledType.EightNeighbours ? diagonals.Where(joins).Sum(Weight) : 0);

    /// <summary>
    /// Increments run from -1 to 1, and adding 1 makes them indexes from 0 to 2 in the table.
    /// </summary>
    static int Weight(Direction direction) =>
        PieceConfig.TiledPieceConfig.PositionValues[1 + DirectionUtils.DirectionIncrementX(direction), 1 + DirectionUtils.DirectionIncrementY(direction)];
}
