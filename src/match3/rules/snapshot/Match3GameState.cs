/*
 * Captures the state of a match (board, goals, hints, counters and, if gravity is given, spawning)
 * so that it can be put back later. The constructor takes the first capture, and
 * UpdateToCurrentGameState replaces it with a newer one. RestoreGameState writes it back to the
 * match it came from, while RestoreTo can write it to another match of the same stage. Mutable
 * collections are copied on the way in, so play that goes on doesn't alter the capture. The
 * getters mostly read the capture, but the board graph comes from the live statistics.
 */
namespace Match3Base.Model;

/// <summary>A match as it was at one moment. It can be put back as often as wanted.</summary>
public interface IMatch3GameState
{
    Tile[,] GetTiles();
    Dictionary<int, CollectGoalState> GetPieceCollectGoals();
    CollectGoalState GetTreasureGoalState();
    IReadOnlyCollection<GridPosition> GetSpecialPieces();
    IReadOnlyCollection<GridPosition> GetBubblePieces();
    List<List<GridPosition>> GetTreasures();
    Dictionary<GridPosition, int> GetTreasureMap();
    Dictionary<int, PieceCounter> GetPieceCounters();
    List<MatchHint> GetMatchHints();
    int GetGoalLayersCollected();
    int GetGoalFixedCollected();
    int GetTotalGoalDroppingAsObjective();
    Match3BoardGraph? GetBoardGraph();
    GrassAnalyticsHelper GetGrassAnalyticsHelper();
    bool HasCompletedAllGoals();
    int GetSpecialPiecesCreated();
    int GetMultiLevelStatisticsProgression();
    void RestoreGameState();
}

public sealed class Match3GameState : IMatch3GameState
{
    readonly IMatch3BoardController match3BoardController;
    readonly IMatch3GoalsController match3GoalsController;
    readonly IMatch3Statistics match3Statistics;
    readonly GravityController? gravity;

    /// <summary>
    /// These three are set in the constructor only. UpdateToCurrentGameState doesn't refresh them,
    /// and no restore writes them back.
    /// </summary>
    readonly int specialPiecesCreated, multiLevelStatisticsProgression;
    readonly bool completedAllGoals;

    /// <summary>
    /// The null! fields are filled by UpdateToCurrentGameState, which the constructor calls last,
    /// after the controllers it reads from are set.
    /// </summary>
    Tile[,] tiles = null!;
    BoardTracking tracking = null!;
    SpawnState? spawning;
    Dictionary<int, CollectGoalState> pieceCollectGoals = null!;
    Dictionary<int, PieceState> pieceStatesCollection = null!;
    Dictionary<int, int> statefulPiecesInitialAmount = null!;
    CollectGoalState treasureGoalState = null!;
    GridPosition[] specialPieces = null!, preIdlePieces = null!;
    List<List<GridPosition>> treasures = null!;
    Dictionary<GridPosition, int> treasureMap = null!;
    List<MatchHint> matchHints = null!;
    int goalLayersCollected, goalFixedCollected, doubleHitsCollected;
    DrinkGoalProgress.State drinks = null!;
    GrassAnalyticsHelper grassAnalyticsHelper = null!;

    /// <summary>With gravity given, the chances of pieces to come are kept as well.</summary>
    public Match3GameState(IMatch3BoardController match3BoardController, IMatch3GoalsController match3GoalsController, IMatch3Statistics match3Statistics, GravityController? gravity = null)
    {
        this.match3BoardController = match3BoardController;
        this.match3GoalsController = match3GoalsController;
        this.match3Statistics = match3Statistics;
        this.gravity = gravity;
        // Counts the special pieces that are on the board at this moment, not those made in the
        // course of the match.
        specialPiecesCreated = match3BoardController.GetSpecialPiecesInBoard().Count;
        // The cast drops any fraction, so a progression of 57.9 would be kept as 57.
        multiLevelStatisticsProgression = (int)match3Statistics.MultiLevelStatisticsHelper.CalculateCurrentProgression();
        completedAllGoals = match3GoalsController.HasCompletedAllGoals();
        UpdateToCurrentGameState();
    }

    // Whoever holds an earlier capture keeps it, and no restore gives the match anything of ours: both copy.
    public void UpdateToCurrentGameState()
    {
        (tiles, tracking) = match3BoardController.Capture();
        // Stays null without gravity, and RestoreTo then leaves the spawners as they are.
        spawning = gravity?.Capture();
        // Copying the dictionary alone would still share the goal objects, whose counts change
        // during play, so each value is copied too.
        pieceCollectGoals = match3GoalsController.GetPieceCollectGoalsDictionary().ToDictionary(g => g.Key, g => g.Value.Copy());
        var states = match3BoardController.GetPieceStateHandler();
        // The with expression copies only the record itself. Positions needs a collection of its
        // own, or moves made later would show up in the capture.
        pieceStatesCollection = states.GetPieceStates().ToDictionary(s => s.Key, s => s.Value with { Positions = [.. s.Value.Positions] });
        statefulPiecesInitialAmount = new(states.GetStatefulPiecesInitialAmount());
        treasureGoalState = match3Statistics.GetTreasureCollectGoalStatus();
        specialPieces = [.. match3BoardController.GetSpecialPiecesInBoard()];
        preIdlePieces = [.. match3BoardController.GetPreIdlePiecesInBoard()];
        // Both the outer list and each list of cells are new.
        treasures = [.. match3BoardController.Treasures.GetTreasures().Select(cells => cells.ToList())];
        treasureMap = new(match3BoardController.Treasures.GetTreasuresMap());
        matchHints = [.. match3BoardController.GetMatchHints().Select(Copy)];

        var counts = match3Statistics.MultiLevelStatisticsHelper;
        goalLayersCollected = counts.GoalLayerCollected;
        goalFixedCollected = counts.GoalFixedCollected;
        doubleHitsCollected = counts.GoalFixedDoubleHitCollected;
        // The counters above are plain numbers, but this is an object that the match goes on
        // using, hence the copy.
        grassAnalyticsHelper = counts.GrassAnalyticsHelper.Copy();
        drinks = match3Statistics.GoalDroppingProgress.Capture();
    }

    /// <summary>
    /// Uses the controllers given to the constructor, so the match returns to its own earlier
    /// state.
    /// </summary>
    public void RestoreGameState() => RestoreTo(match3BoardController, match3GoalsController, match3Statistics, gravity);

    /// <summary>Brings another match of the same stage to where this one was.</summary>
    public void RestoreTo(IMatch3BoardController board, IMatch3GoalsController goals, IMatch3Statistics statistics, GravityController? gravity)
    {
        board.Restore(tiles, tracking);
        // Both sides are needed: a capture made with gravity, and a target that has one. Otherwise
        // the target's chances of pieces to come stay as they are, while the rest is still
        // restored.
        if (spawning is not null) gravity?.Restore(spawning);
        goals.SetPieceCollectedGoals(pieceCollectGoals);
        goals.SetTreasureCollectedGoals(treasureGoalState);
        board.SetSpecialPiecesInBoard(specialPieces);
        board.SetPreIdlePiecesInBoard(preIdlePieces);
        board.Treasures.SetTreasureMap(treasures, treasureMap);
        // The board's own list is emptied and refilled in place, so whoever already holds it sees
        // the restored hints. The captured list is a separate one and survives the Clear.
        var hints = board.GetMatchHints();
        hints.Clear();
        hints.AddRange(matchHints.Select(Copy));

        var counts = statistics.MultiLevelStatisticsHelper;
        counts.GoalLayerCollected = goalLayersCollected;
        counts.GoalFixedCollected = goalFixedCollected;
        counts.GoalFixedDoubleHitCollected = doubleHitsCollected;
        // Copied once more on the way out. If the match got the captured object itself, it would
        // count on in it, and a second restore would bring back the wrong numbers.
        counts.GrassAnalyticsHelper = grassAnalyticsHelper.Copy();
        statistics.GoalDroppingProgress.Restore(drinks);
        board.GetPieceStateHandler().UpdateStateHandler(pieceStatesCollection, statefulPiecesInitialAmount);
    }

    /// <summary>
    /// Used for capture and restore alike, so neither side shares hint objects with the other. The
    /// relevance is not taken over: each copy gets MATCH_3.
    /// </summary>
    static MatchHint Copy(MatchHint hint) => new(hint.Positions, hint.HintType, hint.PieceToSwap, hint.Direction, HintsRelevance.MATCH_3);

    /// <summary>
    /// The getters hand out the captured collections themselves, not copies. Changing one changes
    /// what the next restore puts back.
    /// </summary>
    public Tile[,] GetTiles() => tiles;
    public Dictionary<int, CollectGoalState> GetPieceCollectGoals() => pieceCollectGoals;
    public Dictionary<int, PieceState> GetPieceStatesCollection() => pieceStatesCollection;
    public Dictionary<int, int> GetStatefulPiecesInitialAmount() => statefulPiecesInitialAmount;
    public CollectGoalState GetTreasureGoalState() => treasureGoalState;
    public IReadOnlyCollection<GridPosition> GetSpecialPieces() => specialPieces;
    /// <summary>
    /// Returns the positions captured from GetPreIdlePiecesInBoard.
    /// </summary>
    public IReadOnlyCollection<GridPosition> GetBubblePieces() => preIdlePieces;
    public List<List<GridPosition>> GetTreasures() => treasures;
    public Dictionary<GridPosition, int> GetTreasureMap() => treasureMap;
    /// <summary>
    /// Part of the board tracking that was captured together with the tiles.
    /// </summary>
    public Dictionary<int, PieceCounter> GetPieceCounters() => tracking.Counts.Limited;
    public List<MatchHint> GetMatchHints() => matchHints;
    public int GetGoalLayersCollected() => goalLayersCollected;
    public int GetGoalFixedCollected() => goalFixedCollected;
    /// <summary>
    /// Taken from the captured drink progress, unlike the board graph below.
    /// </summary>
    public int GetTotalGoalDroppingAsObjective() => drinks.NotSpawned;
    /// <summary>
    /// Read from the live statistics at the time of the call, so it may belong to a later moment
    /// than the rest of the capture.
    /// </summary>
    public Match3BoardGraph? GetBoardGraph() => match3Statistics.GoalDroppingProgress.BoardGraph;
    public GrassAnalyticsHelper GetGrassAnalyticsHelper() => grassAnalyticsHelper;
    public bool HasCompletedAllGoals() => completedAllGoals;
    public int GetSpecialPiecesCreated() => specialPiecesCreated;
    public int GetMultiLevelStatisticsProgression() => multiLevelStatisticsProgression;
}
