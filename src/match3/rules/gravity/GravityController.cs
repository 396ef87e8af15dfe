/*
 * Moves pieces on the board until a sweep changes nothing, and keeps the way of each moved piece
 * for later playback. RunGravity repeats Sweep, which takes the rows from the bottom up and gives
 * each a straight pass and then a sliding one. Both passes pull a piece into an empty cell, except
 * that a teleport pushes it out of its entrance. Moves end in Record, which extends the way kept
 * in path, while steps and tick count moves and sweeps. Init has to run again when the stage
 * changes, since it takes over the tiles, teleports and chances.
 */
using static Match3Base.Match3Constants;

namespace Match3Base;

/// <summary>Refills the board: pieces fall a cell per sweep, slide round corners, pass teleports, and new ones enter.</summary>
public sealed partial class GravityController : IGravityController
{
    const int Empty = -1;

    // A piece that passes every cell for every other piece: no sensible stage needs as many steps.
    const int MostSteps = BOARD_WIDTH * BOARD_HEIGHT * BOARD_WIDTH * BOARD_HEIGHT;

    readonly IMatch3BoardController match3BoardController;
    readonly IMatch3GoalsController? match3GoalsController;
    readonly IMatch3Statistics match3Statistics;
    readonly PieceConfig pieceConfigs;

    /// <summary>When the last piece of this run came into a cell from outside.</summary>
    readonly Dictionary<GridPosition, int> entered = [];

    /// <summary>
    /// Keyed by the cell where the piece is now, so the key moves along with the piece.
    /// </summary>
    Dictionary<GridPosition, GravityPath> path = [];
    Tile[,] tiles = null!;
    int tick, steps;

    public GravityController(IMatch3BoardController board, IMatch3GoalsController? goals, SpawnerManager spawnerManager, IMatch3Statistics statistics)
    {
        match3BoardController = board;
        match3GoalsController = goals;
        match3Statistics = statistics;
        SpawnerManager = spawnerManager;
        // Has to be set before Init, as BuildDynamicChances looks up the piece kinds in it.
        pieceConfigs = board.GetPiecesConfig();
        Init(spawnerManager);
    }

    public SpawnerManager SpawnerManager { get; private set; }

    public void Init(SpawnerManager spawnerManager)
    {
        if (spawnerManager is null) Log.Error("GravityController: SpawnerManager is null!");
        SpawnerManager = spawnerManager!;
        tiles = match3BoardController.GetTiles();
        path = [];
        MapTeleports();
        BuildDynamicChances();
    }

    /// <summary>
    /// Hands out the live dictionary: the next RunGravity clears it, while Init starts a new one.
    /// </summary>
    public Dictionary<GridPosition, GravityPath> GetGravityPaths() => path;

    /// <summary>Sweeps of the last run, the one that moved nothing included.</summary>
    public int GetTicks() => tick;

    public void SetBonusProbabilities() => SpawnerManager.EnableEndGame();

    public void RunGravity()
    {
        (tick, steps) = (0, 0);
        path.Clear();
        entered.Clear();
        while (Sweep()) tick++;
        // Counts the closing sweep too: three sweeps with moves and one without give 4, and a
        // board at rest gives 1.
        tick++;
        if (steps >= MostSteps) Log.Warning("GravityController: pieces fall round in a circle", match3BoardController.GetLoadedStageConfig().GetName());
        UpdateDynamicChances();
    }

    bool Sweep()
    {
        int before = steps;
        // From the bottom up, a column under downward gravity falls as one: once row 2 has taken
        // the piece of row 1, row 1 can take that of row 0 in the same sweep.
        for (int y = BOARD_HEIGHT - 1; y >= 0; y--)
        {
            Pass(y, straight: true);
            Pass(y, straight: false);
        }
        // Reaching MostSteps ends the run even though pieces still move; otherwise a ring of
        // teleports would keep it going for good.
        return steps > before && steps < MostSteps;
    }

    void Pass(int y, bool straight)
    {
        for (int x = 0; x < BOARD_WIDTH && steps < MostSteps;)
        {
            if (!(straight ? FallInto(x, y) : SlideInto(x, y))) x++;
            // After a move the neighbour gets another chance, but column 0 isn't looked at twice.
            else
            {
                steps++;
                x = x > 0 ? x - 1 : 1;
            }
        }
    }

    bool FallInto(int x, int y)
    {
        var tile = tiles[x, y];
        int id = tile.Layers[MATCHABLE_LAYER];
        // A filled cell can only send its piece through a teleport, and only when the exit is
        // free.
        if (id != Empty) return exits[x, y] is { } exit && IsTeleportEmpty(exit.x, exit.y) && CanFallIfNotEmpty(x, y, id) && PassTeleport(new(x, y), exit);

        var source = new GridPosition(x, y) + DirectionUtils.GetOpositeDirection(tile.GravityDirection);
        // A spawner cell is filled by a new piece and doesn't look at the cell upstream, which
        // just serves as the start of the way shown.
        if (tile.IsSpawner) return Enter(source, new(x, y));
        return HasFallingPiece(source) && Move(source, new(x, y), false);
    }

    bool Enter(GridPosition source, GridPosition cell)
    {
        int id = GetPieceToInstantiate(cell.x, cell.y);
        if (id == Empty) return false;
        // Counted at once, so that the next choice in this run already sees this piece when it
        // checks the maximum.
        match3BoardController.Counts.IncrementPieceCounter(id);
        match3BoardController.SetPiece(cell.x, cell.y, MATCHABLE_LAYER, id);
        Record(source, cell, id, false);
        // A whole row may come in with one sweep: one after the other, as from above.
        path[cell].Tick = entered[cell] = Math.Max(tick, entered.GetValueOrDefault(cell, -1) + 1);
        return true;
    }

    bool PassTeleport(GridPosition entrance, GridPosition exit)
    {
        // The view may be missing; the piece passes the teleport all the same.
        if (match3BoardController.GetMatch3BoardView() is { } view)
        {
            view.AnimateVisualTileBehaviour(entrance);
            view.AnimateVisualTileBehaviour(exit);
        }
        return Move(entrance, exit, true);
    }

    bool SlideInto(int x, int y)
    {
        var tile = tiles[x, y];
        // A slide must wait while something can still arrive straight, or it would take that
        // piece's place.
        if (tile.Layers[MATCHABLE_LAYER] != Empty || HasPieceInOpositeDirection(x, y)) return false;
        var up = DirectionUtils.GetOpositeDirection(tile.GravityDirection);
        return SlideFrom(new(x, y), up, DirectionUtils.RotateNeg90(up)) || SlideFrom(new(x, y), up, DirectionUtils.Rotate90(up));
    }

    bool SlideFrom(GridPosition cell, Direction up, Direction side)
    {
        var step = new GridPosition(0, 0) + up + side;
        // Sign keeps the source next to the cell: up (0,-1) and side (1,0) give (1,-1), while two
        // diagonals such as (1,-1) and (1,1) add up to (2,0) and are cut to (1,0).
        var source = new GridPosition(cell.x + Math.Sign(step.x), cell.y + Math.Sign(step.y));
        return HasFallingPiece(source) && Move(source, cell, false);
    }

    bool Move(GridPosition from, GridPosition to, bool isTeleport)
    {
        int id = tiles[from.x, from.y].Layers[MATCHABLE_LAYER];
        match3BoardController.SetPiece(to.x, to.y, MATCHABLE_LAYER, id);
        match3BoardController.SetPiece(from.x, from.y, MATCHABLE_LAYER, Empty);
        Record(from, to, id, isTeleport);
        return true;
    }

    void Record(GridPosition from, GridPosition to, int id, bool isTeleport)
    {
        // A piece that already moved in this run goes on with its way; otherwise a new one starts
        // with the cell it leaves.
        if (!path.Remove(from, out var way))
        {
            way = new(tick);
            way.AddNewPosition(from);
        }
        way.pieceId = id;
        // Taken before the new cell is added, so the count is the index that cell will get.
        if (isTeleport) way.teleportPoints.Add(way.positions.Count);
        way.AddNewPosition(to);
        // Sweeps since the start, less the moves made after the first. A piece that starts in
        // sweep 2 and makes its second move in sweep 5 has three positions: 5 - 2 - 1 = 2 rests.
        // Several moves in one sweep make this negative, and Max then keeps the old value.
        way.Rests = Math.Max(way.Rests, tick - way.Tick - (way.positions.Count - 2));
        path[to] = way;
        if (id == (int)PiecesConfigEnum.GOAL_DROPPING) match3Statistics.GoalDroppingProgress.UpdateDroppingPosition(to, from);
    }
}
