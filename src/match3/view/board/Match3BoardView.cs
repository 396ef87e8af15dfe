using System.Collections;
using System.Numerics;
using ZKMatch3Base;
using static Match3Base.Match3Constants;

namespace Match3Base;

/// <summary>The board on the screen. It knows no rules: it follows the board of the match and hands on what the player touches.</summary>
public sealed partial class Match3BoardView : Component, IMatch3BoardView
{
    public const float CELL_WIDTH = 1, CELL_HEIGHT = 1;

    IMatch3BoardController match3BoardController = null!;
    IBoardAnimations? boardAnimationController;
    PieceConfig pieceConfig = null!;
    IEventManager eventManager = null!;

    /// <summary>Shown where a booster puts a piece.</summary>
    public required Template ReplacePieceFX { get; init; }

    /// <summary>Marks an empty cell and takes its touches.</summary>
    public required Template emptyPrefab { get; init; }

    /// <summary>What is seen on each cell, column and row.</summary>
    public VisualTile[,] visualBoardGrid { get; private set; } = new VisualTile[0, 0];

    /// <summary>Where the moves are counted: what gives moves flies there.</summary>
    public SceneObject? MovesCounter { get; set; }
    public Vector3 MovesUIPosition => MovesCounter?.Position ?? default;

    static IInstanceManager Instances => ZKApp.InstanceManager;

    public int BoardWidthSize() => BOARD_WIDTH;

    public IEnumerator Init(IMatch3BoardController match3BoardController, IBoardAnimations? boardAnimationController)
    {
        this.match3BoardController = match3BoardController;
        this.boardAnimationController = boardAnimationController;
        pieceConfig = match3BoardController.GetPiecesConfig();
        eventManager = Match3Services.Instance.GetService<IEventManager>()!;
        eventManager.AddEventListener<OnHidingMatch3SceneElementsEvent>(HideMatch3Elements);
        eventManager.AddEventListener<TouchInteractionEvent>(SetTouchInteraction);
        eventManager.AddEventListener<OnToggleInGameBooster>(ResetTappedPiece);
        eventManager.AddEventListener<BonusEvent>(LightUp);
        yield return PopulateBoard();
        match3BoardController.UpdateTiledPieces();
        match3BoardController.UpdateTiledTiles();
    }

    /// <summary>The world place of a cell or of a point between cells. The upper layers lie nearer.</summary>
    public Vector3 GetPiecePosition(float x, float y, int layer)
    {
        var middle = Object.Position;
        return new(middle.X + x - BOARD_WIDTH / 2f + CELL_WIDTH / 2, middle.Y + BOARD_HEIGHT / 2f - y - CELL_HEIGHT / 2, layer);
    }

    public Vector3 GetPiecePosition(Piece p) => GetPiecePosition(p.x, p.y, MATCHABLE_LAYER);
    public Vector3 GetPiecePosition(GridPosition pos, int layer) => GetPiecePosition(pos.x, pos.y, layer);

    /// <summary>The cell must lie on the board.</summary>
    public VisualPieceBehaviour? GetVisualPiece(int x, int y, int layer) => visualBoardGrid[x, y].layers[layer];

    /// <summary>False off the board. A cell on it may be empty all the same.</summary>
    public bool TryGetVisualPiece(int x, int y, out VisualPieceBehaviour? visualPiece, int layer)
    {
        bool isInside = BoardUtils.IsInsideBounds(x, y);
        visualPiece = isInside ? GetVisualPiece(x, y, layer) : null;
        return isInside;
    }

    public void SetVisualPiece(int x, int y, int layer, VisualPieceBehaviour? piece)
    {
        visualBoardGrid[x, y].layers[layer] = piece;
        if (piece is not null) (piece.x, piece.y) = (x, y);
    }

    public ITiledPieceView? GetTiledPiece(int x, int y, int layer) => GetVisualPiece(x, y, layer)?.pieceFx is { TiledPiece: true } tiled ? tiled : null;

    void LightUp(BonusEvent bonus)
    {
        if (bonus.Type != BonusEventType.BEGIN_BONUS || BackgroundImageCanvas is not { } garden) return;
        Instances.Instantiate(Template.At("Effects/BonusRays")!, garden.Object);
        Instances.Instantiate(Template.At("Effects/Petals")!, Eye);
    }

    /// <summary>A booster strikes.</summary>
    public void OnApplyInGameBooster(Match3DestroyTileBooster booster, GridPosition pos)
    {
        if (booster.FX is { } effect) Instances.Instantiate(effect, GetPiecePosition(pos, MATCHABLE_LAYER) with { Z = MATCHABLE_LAYER - 10 }, Quaternion.Identity);
    }
}
