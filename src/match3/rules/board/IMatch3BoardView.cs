using System.Numerics;

namespace Match3Base;

/// <summary>What the rules tell or ask the board on the screen. Without a screen there is none.</summary>
public interface IMatch3BoardView
{
    ICanSwapExtension? CanSwapExtension { get; set; }

    /// <summary>World position of the moves counter.</summary>
    Vector3 MovesUIPosition { get; }

    /// <summary>Plays the cell's own motion, as a teleport has one.</summary>
    void AnimateVisualTileBehaviour(GridPosition position);

    ITiledPieceView? GetTiledPiece(int x, int y, int layer);
    ITiledTileView? GetTiledTile(GridPosition position);
}

/// <summary>A piece drawn as one surface with its neighbours.</summary>
public interface ITiledPieceView
{
    TiledType TiledType { get; }

    /// <summary>Shows the artwork for these neighbours; true when it changed.</summary>
    bool SwitchTiledPiece(int neighbours, TiledType tiledType);
}

/// <summary>A conveyor cell drawn with its circuit.</summary>
public interface ITiledTileView
{
    void SetTiledTile(int neighbours, TiledType tiledType);
    void SetTiledTileDirection(Direction direction);
}
