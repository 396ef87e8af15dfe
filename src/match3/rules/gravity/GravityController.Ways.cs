/*
 * Tells the sweeps of RunGravity where a piece can come from and whether it may move. Init has
 * MapTeleports turn the stage's teleports into two lookup grids, which must be in place before a
 * sweep asks. HasFallingPiece judges one source cell, while HasPieceInOpositeDirection follows the
 * whole way upstream before a slide is allowed. The answers are read from the live tiles, so they
 * change with each move inside a sweep.
 */
using static Match3Base.Match3Constants;

namespace Match3Base;

public sealed partial class GravityController
{
    /// <summary>
    /// exits is indexed by the entrance cell and entrances by the exit cell; null means that no
    /// teleport has that end there.
    /// </summary>
    readonly GridPosition?[,] exits = new GridPosition?[BOARD_WIDTH, BOARD_HEIGHT], entrances = new GridPosition?[BOARD_WIDTH, BOARD_HEIGHT];

    void MapTeleports()
    {
        Array.Clear(exits);
        Array.Clear(entrances);
        foreach (var teleport in match3BoardController.GetLoadedStageConfig().GetTeleportEntries() ?? [])
        {
            GridPosition entrance = teleport.TeleportIn.ToGridPosition(), exit = teleport.TeleportOut.ToGridPosition();
            if (exits[entrance.x, entrance.y] is not null) throw new InvalidDataException($"two teleports begin at {entrance}");
            exits[entrance.x, entrance.y] = exit;
            // Teleports may share an exit: the first one listed stays, and the walk upstream
            // follows that one alone.
            entrances[exit.x, exit.y] ??= entrance;
        }
    }

    public bool IsTeleportIn(int x, int y, out GridPosition exit) => Read(exits, x, y, out exit);
    public bool IsTeleportOut(int x, int y, out GridPosition entrance) => Read(entrances, x, y, out entrance);
    public bool IsTeleportOut(int x, int y) => InsideBoard(x, y) && entrances[x, y] is not null;
    public bool IsTeleportEmpty(int x, int y) => tiles[x, y].Layers[MATCHABLE_LAYER] == Empty;

    static bool Read(GridPosition?[,] ends, int x, int y, out GridPosition other)
    {
        other = InsideBoard(x, y) && ends[x, y] is { } end ? end : default;
        return InsideBoard(x, y) && ends[x, y] is not null;
    }

    public static bool InsideBoard(int x, int y) => BoardUtils.IsInsideBounds(x, y);

    public bool CanFall(int x, int y, int id) => id != Empty && CanFallIfNotEmpty(x, y, id);

    /// <summary>
    /// Leaves the check for Empty to the caller. An id without a config, a kind without gravity or
    /// a chain on the cell keeps the piece where it is.
    /// </summary>
    public bool CanFallIfNotEmpty(int x, int y, int id) =>
        pieceConfigs.Find(id) is { Gravity: true } && tiles[x, y].Layers[CHAIN_LAYER] == Empty;

    bool HasFallingPiece(GridPosition cell) =>
        InsideBoard(cell.x, cell.y) && CanFall(cell.x, cell.y, tiles[cell.x, cell.y].Layers[MATCHABLE_LAYER]);

    /// <summary>Whether something will still fall straight into the cell, so that nothing may slide in from beside.</summary>
    bool HasPieceInOpositeDirection(int x, int y)
    {
        var cell = new GridPosition(x, y);
        var (up, first) = (Upstream(cell), true);
        // The count ends the walk when gravity directions or teleports lead round through empty
        // cells.
        for (int left = BOARD_WIDTH * BOARD_HEIGHT; left > 0; left--)
        {
            cell += up;
            if (!InsideBoard(cell.x, cell.y)) return false;
            var tile = tiles[cell.x, cell.y];
            if (tile.Layers[MATCHABLE_LAYER] is var id and not Empty) return CanFallIfNotEmpty(cell.x, cell.y, id);
            if (tile.IsSpawner) return true;
            if (entrances[cell.x, cell.y] is { } entrance)
            {
                // A piece waiting in the entrance settles the answer; from an empty entrance the
                // walk goes on against that cell's own gravity.
                if (!IsTeleportEmpty(entrance.x, entrance.y)) return HasFallingPiece(entrance);
                (cell, up, first) = (entrance, Upstream(entrance), true);
                continue;
            }
            if (tile.Layers[CHAIN_LAYER] != Empty) return false;
            // The first cell is left in the direction in which it was reached.
            if (!first) up = Upstream(cell);
            first = false;
        }
        return false;
    }

    Direction Upstream(GridPosition cell) => DirectionUtils.GetOpositeDirection(tiles[cell.x, cell.y].GravityDirection);
}
