using System.Numerics;
using static Match3Base.Match3Constants;

namespace Tools.Editor;

// A treasure is pulled to its place by its upper left cell and stays where it's let go, if it fits.
public sealed partial class TileEditorManager
{
    const float TreasureSize = .9f;

    static readonly Colour wrong = new(1, .4f, .4f, .7f);

    // What lies in the hand, and the cell over which it's held.
    TreasureEntry held = new();
    GridPosition corner;

    /// <summary>In the order in which they were placed.</summary>
    public List<TreasureEntry> treasuresList { get; } = [];

    /// <summary>What is seen of the one that isn't let go yet.</summary>
    public SceneObject? treasurePlacing { get; private set; }

    /// <param name="dimension">As it lies: a turned treasure brings its width and height swapped.</param>
    public void StartPlacingTreasure(GridTile cell, TreasureConfig treasureType, GridPositionF dimension, bool flip, int rotation)
    {
        held = new() { TreasureConfigId = treasureType.id, Dimension = new(dimension.X, dimension.Y), Flip = flip, Rotation = rotation };
        treasurePlacing = treasureType.prefab!.Copy(grid.Treasures);
        treasurePlacing.LocalScale *= Grid.CellSize * TreasureSize * new Vector3(flip ? -1 : 1, 1, 1);
        treasurePlacing.LocalAngles = new(0, 0, rotation);
        UpdateTreasurePosition(cell);
    }

    public void UpdateTreasurePosition(GridTile cell)
    {
        corner = cell.gridPosition;
        const float Half = Grid.CellSize / 2;
        treasurePlacing!.LocalPosition = cell.Object.LocalPosition + new Vector3(Half * (held.Dimension.x - 1), -Half * (held.Dimension.y - 1), 0);
        var tint = isTreasureInValidPosition() ? Colour.White : wrong;
        foreach (var picture in treasurePlacing.AllInChildren<SpriteRenderer>()) picture.Tint = tint;
    }

    public bool isTreasureInValidPosition()
    {
        if (corner.x + held.Dimension.X > BOARD_WIDTH || corner.y + held.Dimension.Y > BOARD_HEIGHT) return false;
        return !CoveredCells().Any(cell => treasuresList.Exists(treasure => treasure.Positions.Contains(cell)));
    }

    IEnumerable<GridPositionF> CoveredCells()
    {
        for (int i = 0; i < held.Dimension.X; i++)
            for (int j = 0; j < held.Dimension.Y; j++) yield return new(corner.x + i, corner.y + j);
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
        held.Center = new((held.Dimension.X - 1) * .5f + corner.x, (held.Dimension.Y - 1) * .5f + corner.y);
        held.Positions = [.. CoveredCells()];
        foreach (var cell in held.Positions) GetGridTile(cell.X, cell.Y).treasureTile = shown;
        treasuresList.Add(held);
    }

    public void RemoveTreasureAt(GridPositionF pos)
    {
        int covering = treasuresList.FindIndex(treasure => treasure.Positions.Contains(pos));
        if (covering >= 0) treasuresList.RemoveAt(covering);
    }

    /// <summary>Drops a treasure that wasn't let go yet: another tool was taken.</summary>
    internal void ForgetTreasure()
    {
        treasurePlacing?.Destroy();
        treasurePlacing = null;
        currentTreasure = null;
    }
}
