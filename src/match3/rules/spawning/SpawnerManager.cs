/*
 * Picks the id of each piece that enters the board. Init must run before Spawn, since it creates
 * the weighted tables and the spawner of each entry cell. Spawn hands out owed pieces first, then
 * draws from the general table, where the easy zone may boost the missing colour and the cell's
 * last colour. After EnableEndGame it draws from the bonus table, with no owed pieces and no
 * boosts. Capture and Restore carry the spawners' memory, the owed pieces and both flags, but not
 * the tables.
 */
using static Match3Base.Match3Constants;

namespace Match3Base;

/// <summary>Chooses the pieces that enter the board.</summary>
public sealed class SpawnerManager
{
    public const int INVALID_PIECE_ID = -1;

    const int BonusWeight = 50;

    readonly Spawner?[,] spawners = new Spawner?[BOARD_WIDTH, BOARD_HEIGHT];
    readonly List<int> owed = [];
    DynamicWeightedRandomPiece? generalWeightedRandomPiece, bonusWeightedRandomPiece;
    DynamicBalancingConfig dynamicBalancing = new();
    IMatch3BoardController match3BoardController = null!;
    IGoalChecker? match3GoalsController;
    bool isInEasyZone, isEndGame;

    public void Init(IMatch3BoardController board)
    {
        // Must come before LoadWeightedRandom, which reads the pieces config from the board.
        match3BoardController = board;
        var stage = board.GetLoadedStageConfig();
        LoadWeightedRandom(stage);
        dynamicBalancing = stage.GetDynamicBalancing();
        foreach (var tile in stage.GetFullGridTiles())
            spawners[tile.X, tile.Y] = tile.IsSpawner ? new(!tile.IsNoDrinkSpawner) : null;
    }

    public void SetGoalsManager(IGoalChecker? goalsController) => match3GoalsController = goalsController;

    /// <summary>From now on the player gets the colours that help.</summary>
    public void EnterEasyZone() => isInEasyZone = true;
    public void ExitEasyZone() => isInEasyZone = false;
    public bool IsInEasyZone() => isInEasyZone;

    /// <summary>The level is won: all colours come alike.</summary>
    public void EnableEndGame() => isEndGame = true;

    public void LoadWeightedRandom(IStageConfig? stage)
    {
        if (stage is null)
        {
            Log.Error("SpawnerManager: Load weighted random requires stage configuration!");
            return;
        }
        var pieces = match3BoardController.GetPiecesConfig();
        var table = stage.GetPiecesProbability();
        Dictionary<int, int> general = [], bonus = [];
        // Colours the stage leaves out get their weight in the bonus table only. If the stage
        // lists red with 30 and blue with 0, and green is missing, the general table holds just
        // red 30, and the bonus table holds all three with 50.
        foreach (int colour in pieces.BasicPieces)
            if (!table.Exists(entry => entry.PieceId == colour)) bonus.Add(colour, BonusWeight);
        foreach (var entry in table)
        {
            // Skips unknown ids and kinds marked DynamicSpawn or SwapOnPreIdle; they get into
            // neither table.
            if (pieces.Find(entry.PieceId) is not { DynamicSpawn: false, SwapOnPreIdle: false } kind) continue;
            // Add throws on a repeated key, so a stage may list a piece with a positive
            // probability only once.
            if (entry.Probability > 0) general.Add(entry.PieceId, entry.Probability);
            if (kind.PieceType == PieceTypeEnum.Basic) bonus.Add(entry.PieceId, BonusWeight);
            else if (entry.Probability > 0) bonus.Add(entry.PieceId, entry.Probability);
        }
        // Only the first call with a stage creates the tables; later calls keep them.
        generalWeightedRandomPiece ??= new(general, stage.GetDynamicBalancing().MinimumDropProbability);
        bonusWeightedRandomPiece ??= new(bonus, 0);
    }

    public Spawner? GetSpawner(int x, int y) => BoardUtils.IsInsideBounds(x, y) ? spawners[x, y] : null;

    public int GetMissingFruit() =>
        isInEasyZone && dynamicBalancing.MissingFruitEnabled ? match3BoardController.Counts.GetLessFrequentPieceNonObjective(match3GoalsController) : INVALID_PIECE_ID;

    /// <summary>So many of these come before any other piece.</summary>
    public void Owe(int pieceId, int amount) => owed.AddRange(Enumerable.Repeat(pieceId, amount));

    public int Spawn(int x, int y)
    {
        // Owed pieces go to whichever cell spawns next, in the order they were added. They aren't
        // registered with the spawner, so they don't count towards its last two.
        if (!isEndGame && owed is [var due, ..])
        {
            owed.RemoveAt(0);
            return due;
        }
        var spawner = GetSpawner(x, y);
        var (table, missing, doubled) = isEndGame
            ? (bonusWeightedRandomPiece!, INVALID_PIECE_ID, INVALID_PIECE_ID)
            : (generalWeightedRandomPiece!, GetMissingFruit(), DoubledFruit(spawner));
        // If the missing colour is also the cell's last one, it is boosted once, as the missing
        // colour.
        if (doubled == missing) doubled = INVALID_PIECE_ID;

        int id = table.GetItem(missing, doubled, -1);
        // A boosted piece that isn't in the table leaves a gap, and the draw may fall into it.
        if (id <= 0) id = table.GetDefaultRandomPieceId(-1);
        if (id <= 0)
        {
            Log.Error("SpawnerManager: Could not spawn a valid piece.");
            return INVALID_PIECE_ID;
        }
        spawner?.RegisterSpawnedPiece(id);
        return id;
    }

    /// <summary>
    /// With 5 and 3 remembered, a basic 5 is boosted; with 5 and 5 nothing is, so the boost doesn't
    /// push for a third in a row.
    /// </summary>
    int DoubledFruit(Spawner? spawner) =>
        isInEasyZone && dynamicBalancing.DoubleFruitEnabled && spawner is not null && !spawner.SpawnedDoubleFruit()
        && match3BoardController.GetPieceEntryById(spawner.LastSpawnedPiece()) is { PieceType: PieceTypeEnum.Basic } last ? last.Id : INVALID_PIECE_ID;

    /// <summary>
    /// Cells without a spawner are kept as null, so an index in LastPieces always stands for the
    /// same cell.
    /// </summary>
    internal SpawnerMemory Capture() => new([.. spawners.Cast<Spawner?>().Select(spawner => spawner?.Capture())], [.. owed], isInEasyZone, isEndGame);

    internal void Restore(SpawnerMemory memory)
    {
        isInEasyZone = memory.IsInEasyZone;
        isEndGame = memory.IsEndGame;
        owed.Clear();
        owed.AddRange(memory.Owed);
        int i = 0;
        // Runs through the array in the same order as Capture and counts the empty cells too. The
        // memory must come from a board with the same spawner cells, because a null entry for an
        // existing spawner would make its Restore throw.
        foreach (var spawner in spawners)
        {
            spawner?.Restore(memory.LastPieces[i]!);
            i++;
        }
    }
}

/// <summary>What the spawners remember.</summary>
public sealed record SpawnerMemory(int[]?[] LastPieces, int[] Owed, bool IsInEasyZone, bool IsEndGame);
