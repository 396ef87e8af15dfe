using static Match3Base.Match3Constants;

namespace Tools.Editor;

/// <summary>What lies in one layer of a cell, and how it is seen.</summary>
public sealed record LayerObject(PieceConfigEntry pieceConfig, SceneObject gfx);

/// <summary>One cell of the painted board: its pieces, its marks, and what a press does to it.</summary>
public sealed partial class GridTile : Component
{
    const float Dimmed = .3f;

    static TileEditorManager Editor => TileEditorManager.instance;

    bool isDimmed;

    /// <summary>Where the pieces hang, one for each layer of the board.</summary>
    public required SceneObject[] Slots { get; init; }

    public LayerObject?[] objects { get; } = new LayerObject?[NUMBER_OF_LAYERS];

    /// <summary>The designer or a load put a piece here: pieces at random pass it over.</summary>
    public bool manuallyPlaced { get; set; }

    /// <summary>What is seen of the treasure that covers this cell, with all its other cells.</summary>
    public SceneObject? treasureTile { get; set; }

    public Image tileImage { get; private set; } = null!;
    public CanvasGroup canvasGroup { get; private set; } = null!;

    public required GridPosition gridPosition { get; init; }
    public (float x, float y) position => (gridPosition.x, gridPosition.y);

    public Colour TileColor => tileImage.Colour;
    public void SetTileColor(Colour colour) => tileImage.Colour = colour;

    protected override void OnCreated()
    {
        tileImage = Object.Get<Image>()!;
        canvasGroup = Object.Get<CanvasGroup>()!;
    }

    /// <summary>The mouse presses here or has come here.</summary>
    public void Paint()
    {
        if (!Editor.isPainting)
        {
            if (Editor.isSettingTeleport) Editor.FocusTeleport(this);
        }
        else if (Editor.currentTreasure is { } treasure) InsertTreasure(treasure.treasureConfig, treasure.GetDimension(), treasure.isFlipped(), treasure.GetRotation());
        else if (Editor.Brush is { } brush) brush.Paint(this);
        else EraseTileByLayer();
    }

    /// <summary>The caller says whether the designer placed it.</summary>
    public void SetTile(PieceConfigEntry tile)
    {
        ClearLayer(tile.Layer);
        var gfx = PieceSign.Of(tile, Grid.CellSize);
        Slots[tile.Layer].Add(gfx);
        objects[tile.Layer] = new(tile, gfx);
        gfx.Active = Editor.isLayerVisible(tile.Layer);
        if (tile.Layer == MATCHABLE_LAYER) TurnEmpty(false);
    }

    public void ClearLayer(int layer)
    {
        objects[layer]?.gfx.Destroy();
        objects[layer] = null;
    }

    public void ClearTile()
    {
        for (int layer = 0; layer < objects.Length; layer++) ClearLayer(layer);
        TurnSpawn(false);
        TurnNoDrinkSpawn(false);
        TurnVanish(false);
        TurnEmpty(false);
        TurnPreIdleArrow(false, Direction.Center);
        TurnGravityDirection(false, Direction.Down);
        TurnBubbleSpawn(false);
        TurnBubbleVanish(false);
        TurnSpotlightVisual(0);
        TurnSpotlightInput(0);
        TurnPregameBoosterPosition(false);
        RemoveTreasureFromStage();
        RemoveTeleport();
        manuallyPlaced = false;
    }

    /// <summary>Takes away what lies on top of all that can be seen, and a treasure when nothing else is left.</summary>
    public void EraseTileByLayer()
    {
        int layer = isDimmed ? -1 : Array.FindIndex(objects, static o => o is { gfx.Active: true });
        if (layer >= 0) ClearLayer(layer);
        else if (treasureTile.Exists()) RemoveTreasureFromStage();
        if (Array.TrueForAll(objects, static o => o is null)) manuallyPlaced = false;
    }

    /// <summary>Only this layer keeps its colours; -1 gives them back to all.</summary>
    public void SetLayerFocus(int layer)
    {
        for (int i = 0; i < objects.Length; i++)
        {
            if (i == layer || objects[i] is not { } there) continue;
            there.gfx.Get<CanvasGroup>()!.Alpha = layer == -1 ? 1 : Dimmed;
            isDimmed = layer != -1;
        }
    }

    public bool HasBubble() => isPreIdleSpawner || Array.Exists(objects, static o => o is { pieceConfig.SwapOnPreIdle: true });

    public void InsertTreasure(TreasureConfig treasureType, GridPositionF dimension, bool flip, int rotation)
    {
        if (Editor.currentTreasure is null) return;
        if (Editor.treasurePlacing is null) Editor.StartPlacingTreasure(this, treasureType, dimension, flip, rotation);
        else Editor.UpdateTreasurePosition(this);
    }

    public void AddTreasureInStage()
    {
        if (Editor.currentTreasure is not null) Editor.AddTreasureToStage();
    }

    public void RemoveTreasureFromTile()
    {
        if (treasureTile.Exists()) treasureTile.DestroyNow();
        treasureTile = null;
    }

    public void RemoveTreasureFromStage()
    {
        RemoveTreasureFromTile();
        Editor.RemoveTreasureAt(gridPosition.ToGridPositionF());
    }
}
