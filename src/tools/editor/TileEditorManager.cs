using static Match3Base.Match3Constants;

namespace Tools.Editor;

/// <summary>What the designer holds in the hand, and what it does to a cell.</summary>
public sealed partial class TileEditorManager : EditorPart<TileEditorManager>
{
    public const int MAX_SPOTLIGHT_STEPS = 3;

    public required Grid grid { get; init; }
    public required PieceConfig tilesetConfig { get; init; }
    public required TreasureConfigList treasureConfig { get; init; }
    public required Text SpotlightStepText { get; init; }
    public required SceneObject preIdleDirectionsPopup { get; init; }
    public required SceneObject gravityDirectionPopup { get; init; }

    public bool[] layerVisibility { get; } = [true, true, true, true];

    /// <summary>-1 for none.</summary>
    public int currentFocusedLayer { get; private set; } = -1;

    public int spotlightStep { get; private set; }

    /// <summary>A press is under way.</summary>
    public bool isPainting { get; set; }

    /// <summary>What a press does to a cell. Without one it erases.</summary>
    public TileBrush? Brush { get; private set; }
    public PieceConfigEntry? currentTileBrush => (Brush as PieceBrush)?.tile;
    public TreasureTileButton? currentTreasure { get; set; }

    /// <summary>How often each kind comes when the board is filled at random.</summary>
    public Dictionary<PieceConfigEntry, int> pieceProbabilities { get; set; } = [];

    protected override void OnCreated()
    {
        base.OnCreated();
        availableColors = [.. teleportColors];
    }

    public GridTile GetGridTile(int x, int y) => grid.tiles[x + BOARD_WIDTH * y];

    public void SetCurrentTileBrush(PieceConfigEntry? tile) => Take(Scenes.All<PieceBrush>(inactive: true).Find(brush => brush.tile == tile));

    /// <summary>Puts away whatever is in the hand first.</summary>
    internal void Take(TileBrush? brush)
    {
        TreasureTilesPanel.instance.DeselectAll();
        DeleselectAllBrush();
        Hold(brush);
    }

    public void DeleselectAllBrush()
    {
        Brush?.DeselectBrush();
        Hold(null);
    }

    void Hold(TileBrush? brush)
    {
        Brush = brush;
        preIdleDirectionsPopup.Active = isSettingPreIdleMovement;
        gravityDirectionPopup.Active = isSettingGravityDirection;
    }

    public void SelectTreasure(TreasureTileButton treasure) => currentTreasure = treasure;

    public void SetPainting(bool value)
    {
        isPainting = value;
        if (!value && isSettingTeleport) CommitTeleport();
    }

    public bool isLayerVisible(int layer) => layerVisibility[layer];

    public void ToggleLayerVisibility(int layer)
    {
        layerVisibility[layer] ^= true;
        foreach (var tile in grid.tiles)
            if (tile.objects[layer] is { } there) there.gfx.Active = layerVisibility[layer];
    }

    public void FocusOnLayer(int layer)
    {
        currentFocusedLayer = layer;
        foreach (var tile in grid.tiles) tile.SetLayerFocus(layer);
    }

    public void UnfocusAll()
    {
        foreach (var tile in grid.tiles) tile.canvasGroup.Alpha = 1;
        FocusOnLayer(-1);
    }

    public void IncSpotlightStep() => SetSpotlightStep(Math.Min(spotlightStep + 1, MAX_SPOTLIGHT_STEPS));
    public void DecSpotlightStep() => SetSpotlightStep(Math.Max(spotlightStep - 1, 0));

    void SetSpotlightStep(int step)
    {
        spotlightStep = step;
        SpotlightStepText.Value = $"{step}";
        UpdateSpotlightStatusByStep();
    }

    public void UpdateSpotlightStatusByStep()
    {
        foreach (var tile in grid.tiles) tile.ShowSpotlight(spotlightStep);
    }

    public void UpdateRandomParameters()
    {
        pieceProbabilities = [];
        foreach (var piece in tilesetConfig.entries)
            if (piece is { Layer: MATCHABLE_LAYER, Prefab: not null } and ({ SwapOnPreIdle: false } or { Id: (int)PiecesConfigEnum.GENERAL_RISING_GOAL }))
                pieceProbabilities[piece] = ProbabilityParametersManager.instance.parameters.TryGetValue(piece, out var row) ? (int)row.weight.Value : 0;
    }

    public void ErrorFeedback() => grid.ShowErrorFeedback();
}
