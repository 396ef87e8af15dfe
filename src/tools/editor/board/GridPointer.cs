using System.Numerics;

namespace Tools.Editor;

/// <summary>Lets the mouse paint: a press on a cell, and every cell that it then comes to.</summary>
sealed class GridPointer : Component, IPointerDown, IPointerUp, IPointerEnter, IPointerExit
{
    const int FewFrames = 2;

    static readonly PerWorld<GridTile?> last = new(static () => null);
    static readonly PerWorld<int> left = new(static () => 0);

    static TileEditorManager Editor => TileEditorManager.instance;

    GridTile Tile => Object.Get<GridTile>()!;

    public void OnPointerDown(Pointer pointer)
    {
        if (!pointer.IsMain) return;
        Editor.SetPainting(true);
        Paint(Tile);
    }

    public void OnPointerEnter(Pointer pointer)
    {
        // A fast hand passes over several cells between two frames. One that comes back from beside the board doesn't.
        if (!Editor.isPainting || last.Value is not { } from || Time.Frame - left.Value > FewFrames) Paint(Tile);
        else
            foreach (var cell in Between(from.gridPosition, Tile.gridPosition)) Paint(Editor.GetGridTile(cell.x, cell.y));
    }

    public void OnPointerExit(Pointer pointer)
    {
        left.Value = Time.Frame;
        if (Editor is { isPainting: false, isSettingTeleport: true }) Editor.EndTeleportFocus();
    }

    public void OnPointerUp(Pointer pointer)
    {
        if (!Editor.isPainting) return;
        Tile.AddTreasureInStage();
        Editor.SetPainting(false);
        last.Value = null;
    }

    static void Paint(GridTile tile)
    {
        last.Value = tile;
        tile.Paint();
    }

    /// <summary>The cells of a straight line, without the first.</summary>
    static IEnumerable<GridPosition> Between(GridPosition from, GridPosition to)
    {
        int steps = Math.Max(Math.Abs(to.x - from.x), Math.Abs(to.y - from.y));
        for (int i = 1; i <= steps; i++)
        {
            var at = Vector2.Lerp(new(from.x, from.y), new(to.x, to.y), (float)i / steps);
            yield return new((int)MathF.Round(at.X), (int)MathF.Round(at.Y));
        }
    }
}
