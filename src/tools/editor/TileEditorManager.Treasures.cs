using System.Numerics;
using static Match3Base.Match3Constants;

namespace Tools.Editor;

// A treasure is pulled to its place by its upper left cell and stays where it's let go, if it fits.
public sealed partial class TileEditorManager
{
    const float TreasureSize = .9f;

    static readonly Colour wrong = new(1, .4f, .4f, .7f);

    int _newTreasurePlacingId, _rotationTreasure;
    bool _flipTreasure;
    GridPositionF _dimensionTreasure = new();
    GridPosition _treasurePosition;

    /// <summary>In the order in which they were placed.</summary>
    public List<TreasureEntry> treasuresList { get; } = [];

    /// <summary>What is seen of the one that isn't let go yet.</summary>
    public SceneObject? treasurePlacing { get; private set; }

    /// <param name="dimension">As it lies: a turned treasure brings its width and height swapped.</param>
    public void StartPlacingTreasure(GridTile cell, TreasureConfig treasureType, GridPositionF dimension, bool flip, int rotation)
    {
        (_newTreasurePlacingId, _dimensionTreasure, _flipTreasure, _rotationTreasure) = (treasureType.id, dimension, flip, rotation);
        treasurePlacing = treasureType.prefab!.Copy(grid.Treasures);
        treasurePlacing.LocalScale *= Grid.CellSize * TreasureSize * new Vector3(flip ? -1 : 1, 1, 1);
        treasurePlacing.LocalAngles = new(0, 0, rotation);
        UpdateTreasurePosition(cell);
    }

    public void UpdateTreasurePosition(GridTile cell)
    {
        _treasurePosition = cell.gridPosition;
        var corner = cell.Object.LocalPosition;
        const float Half = Grid.CellSize / 2;
        treasurePlacing!.LocalPosition = corner + new Vector3(Half * (_dimensionTreasure.x - 1), -Half * (_dimensionTreasure.y - 1), 0);
        foreach (var picture in treasurePlacing.AllInChildren<SpriteRenderer>()) picture.Tint = isTreasureInValidPosition() ? Colour.White : wrong;
    }

    public bool isTreasureInValidPosition()
    {
        var (x, y) = _treasurePosition;
        if (x + _dimensionTreasure.X > BOARD_WIDTH || y + _dimensionTreasure.Y > BOARD_HEIGHT) return false;
        return !CoveredCells().Any(cell => treasuresList.Exists(treasure => treasure.Positions.Contains(cell)));
    }

    IEnumerable<GridPositionF> CoveredCells()
    {
        for (int i = 0; i < _dimensionTreasure.X; i++)
            for (int j = 0; j < _dimensionTreasure.Y; j++) yield return new(_treasurePosition.x + i, _treasurePosition.y + j);
    }

    public void AddTreasureToStage()
    {
        if (treasurePlacing is not { } shown) return;
        treasurePlacing = null;
        if (!isTreasureInValidPosition())
        {
            shown.Destroy();
            return;
        }
        var (width, height) = (_dimensionTreasure.X, _dimensionTreasure.Y);
        var treasure = new TreasureEntry
        {
            TreasureConfigId = _newTreasurePlacingId,
            Center = new((width - 1) * .5f + _treasurePosition.x, (height - 1) * .5f + _treasurePosition.y),
            Positions = [.. CoveredCells()],
            Rotation = _rotationTreasure,
            Flip = _flipTreasure,
            Dimension = new(width, height),
        };
        foreach (var cell in treasure.Positions) GetGridTile(cell.X, cell.Y).treasureTile = shown;
        treasuresList.Add(treasure);
    }

    public void RemoveTreasureAt(GridPositionF pos)
    {
        int covering = treasuresList.FindIndex(treasure => treasure.Positions.Contains(pos));
        if (covering >= 0) treasuresList.RemoveAt(covering);
    }

    /// <summary>Another tool was taken before it was let go.</summary>
    internal void ForgetTreasure()
    {
        treasurePlacing?.Destroy();
        (treasurePlacing, currentTreasure) = (null, null);
    }
}
