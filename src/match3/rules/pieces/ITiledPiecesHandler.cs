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
