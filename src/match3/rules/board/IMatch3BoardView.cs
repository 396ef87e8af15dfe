using System.Collections;
using System.Numerics;
using ZKMatch3Base;

namespace Match3Base;

/// <summary>What the rules tell or ask the board on the screen. Without a screen there is none.</summary>
public interface IMatch3BoardView
{
    ICanSwapExtension? CanSwapExtension { get; set; }

    /// <summary>World position of the moves counter.</summary>
    Vector3 MovesUIPosition { get; }

    /// <summary>Plays the cell's own motion, as a teleport has one.</summary>
    void AnimateVisualTileBehaviour(GridPosition position);

    event Action<Piece>? OnPieceTapped;
    event Action<Piece, Piece?>? OnSwapPieces;
    event Action<GridPosition>? OnDestroySpecialWithDoubleTap;

    /// <summary>Fills the board with pieces, over several frames.</summary>
    IEnumerator Init(IMatch3BoardController board, IBoardAnimations? animations);

    void FillEmptyTiles();
    void ResetTappedPiece();
    void OnApplyInGameBooster(Match3DestroyTileBooster booster, GridPosition position);

    /// <summary>Shows a piece coming in the place of another, and calls back when it is there.</summary>
    void ReplaceWithEffect(Piece piece, Action arrived);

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
