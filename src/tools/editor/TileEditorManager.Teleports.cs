namespace Tools.Editor;

// Teleports are drawn from the cell that swallows to the cell that gives back.
public sealed partial class TileEditorManager
{
    const float Dimmed = .3f;
    const int NoLayer = 5;

    GridTile? currentStartTeleportTile, currentEndTeleportTile, currentTeleportTile;
    List<Colour> availableColors = [];

    /// <summary>The colours of the pairs, in order.</summary>
    public required Colour[] teleportColors { get; init; }

    public OrderedDictionary<GridTile, GridTile> TeleportTiles { get; } = [];

    /// <summary>The colour of the next pair.</summary>
    public Colour GetTeleportColor()
    {
        if (availableColors.Count == 0) availableColors.Add(new(Random.Value, Random.Value, Random.Value));
        return availableColors[0];
    }

    public bool IsTeleportTile(GridTile cell) => currentStartTeleportTile == cell || GetTeleportPair(cell).In is not null;

    public (GridTile? In, GridTile? Out) GetTeleportPair(GridTile cell)
    {
        foreach (var (entrance, exit) in TeleportTiles)
            if (exit == cell) return (entrance, exit);
        return TeleportTiles.TryGetValue(cell, out var end) ? (cell, end) : default;
    }

    /// <summary>The first free cell is the entrance; the exit follows the mouse.</summary>
    public void SetTileTeleport(GridTile cell)
    {
        currentTeleportTile = cell;
        if (IsTeleportTile(cell))
        {
            if (currentEndTeleportTile is not null) DropEnd();
        }
        else if (currentStartTeleportTile is null)
        {
            cell.TurnTeleportIn(GetTeleportColor(), true);
            currentStartTeleportTile = cell;
        }
        else
        {
            cell.TurnTeleportOut(GetTeleportColor(), true);
            RemoveTeleportTile(currentEndTeleportTile);
            currentEndTeleportTile = cell;
        }
    }

    void DropEnd()
    {
        RemoveTeleportTile(currentEndTeleportTile);
        currentEndTeleportTile = currentTeleportTile = null;
    }

    /// <summary>Keeps what was drawn if it is a pair. Otherwise it goes, and so does an older pair that was pressed.</summary>
    public void CommitTeleport()
    {
        if (currentStartTeleportTile is { } start && currentEndTeleportTile is { } end && start != end) Connect(start, end);
        else
        {
            RemoveTeleportTile(currentStartTeleportTile);
            RemoveTeleportTile(currentEndTeleportTile);
            RemoveTeleportTile(currentTeleportTile);
        }
        currentStartTeleportTile = currentEndTeleportTile = currentTeleportTile = null;
    }

    void Connect(GridTile entrance, GridTile exit)
    {
        TeleportTiles[entrance] = exit;
        availableColors.RemoveAt(0);
    }

    public void SetTeleport(GridPosition inPosition, GridPosition outPosition)
    {
        var (entrance, exit, colour) = (GetGridTile(inPosition.x, inPosition.y), GetGridTile(outPosition.x, outPosition.y), GetTeleportColor());
        entrance.TurnTeleportIn(colour, true);
        exit.TurnTeleportOut(colour, true);
        Connect(entrance, exit);
    }

    public void RemoveTeleportTile(GridTile? cell)
    {
        if (cell is null) return;
        if (GetTeleportPair(cell) is not ({ } entrance, { } exit))
        {
            cell.RemoveTeleportLayout();
            return;
        }
        if (!availableColors.Contains(entrance.TileColor)) availableColors.Insert(0, entrance.TileColor);
        entrance.RemoveTeleportLayout();
        exit.RemoveTeleportLayout();
        TeleportTiles.Remove(entrance);
    }

    /// <summary>Only the pair of this cell keeps its colours.</summary>
    public void FocusTeleport(GridTile cell)
    {
        if (!IsTeleportTile(cell)) return;
        var (entrance, exit) = GetTeleportPair(cell);
        foreach (var other in grid.tiles)
        {
            if (other == entrance || other == exit) continue;
            other.canvasGroup.Alpha = Dimmed;
            other.SetLayerFocus(NoLayer);
        }
    }

    public void UnfocusTeleport()
    {
        if (currentEndTeleportTile is not null) DropEnd();
        FocusOnLayer(currentFocusedLayer);
    }

    /// <summary>Gives all cells their colours back when the mouse has left the pair.</summary>
    internal void EndTeleportFocus()
    {
        foreach (var tile in grid.tiles) tile.canvasGroup.Alpha = 1;
        UnfocusTeleport();
    }
}
