namespace Match3Base;

/// <summary>A piece that is drawn as one surface with its neighbours has a picture for each way in which they join.</summary>
public sealed partial class PieceFX : ITiledPieceView
{
    public bool TiledPiece { get; init; }
    public TiledType TiledType { get; init; }

    /// <summary>Its variants are pictures, or else objects.</summary>
    public TiledPiecesSwitcher? TiledPiecesSwitcher { get; init; }
    public IReadOnlyList<TiledPiecePropertiesComponent> TilePiecesObjects { get; init; } = [];

    SceneObject? currentTileObject;

    public bool SwitchTiledPiece(int value, TiledType tiledType)
    {
        if (TiledPiecesSwitcher is { } switcher) return switcher.SwitchByTileValue(value, tiledType);
        if (GetPieceTileByValue(value, tiledType) is not { } next || next == currentTileObject) return false;
        SetPieceTile(next);
        return true;
    }

    public SceneObject? GetCurrentPieceTile() => currentTileObject;

    public SceneObject? GetPieceTileByValue(int value, TiledType tileType) =>
        TilePiecesObjects.FirstOrDefault(variant => variant.TilePositionValue(tileType) == value)?.Object;

    public void SetPieceTile(SceneObject nextObject)
    {
        if (currentTileObject is not null) currentTileObject.Active = false;
        currentTileObject = nextObject;
        nextObject.Active = true;
    }
}
