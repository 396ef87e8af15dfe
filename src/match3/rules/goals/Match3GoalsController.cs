/*
 * Holds the stage's goals against what leaves the board and answers whether the match is won or
 * can no longer be won. Init turns the stage's goals into states that live in the statistics, so
 * the counts are shared with whoever reads those. During play UpdateCollectGoals raises the
 * counts, and the checks for winning and losing read them afterwards. The screen hears of changes
 * through the two update events, and the goals can be taken out and put back as a whole.
 */
using static Match3Base.Match3Constants;

namespace Match3Base;

/// <summary>Counts what is destroyed against the goals of the stage, and tells when all are reached.</summary>
public sealed partial class Match3GoalsController : SceneController, IMatch3GoalsController
{
    IMatch3BoardController board = null!;
    IMatch3Statistics statistics = null!;
    Dictionary<int, PieceConfigEntry> knownPieces = [];
    /// <summary>
    /// Tells a stage that asks for nothing from one whose goals are all reached.
    /// </summary>
    bool hasNoGoals;

    public IGoalsView? GoalsView { get; init; }

    /// <summary>The screen should show this state of a goal.</summary>
    public event Action<CollectGoalState>? OnUpdatePieceGoal;
    public event Action<CollectGoalState>? OnUpdateTreasureGoal;

    public Action<int>? OnIncrementGoalUIValue { get; set; }

    /// <summary>
    /// Read through the statistics each time, so it can't be used before Init.
    /// </summary>
    Dictionary<int, CollectGoalState> Goals => statistics.PieceCollectGoals;

    public override void RegisterController() => mvcRoot!.RegisterController(this);

    public void Init(IStageConfig stage, IMatch3BoardController board, IMatch3Statistics statistics, IBonus? bonusContext)
    {
        (this.board, this.statistics) = (board, statistics);
        knownPieces = board.GetPiecesConfig().knownPieces;
        hasNoGoals = stage.GetCollectGoals().Count == 0 && stage.GetCollectTreasures().Count == 0;
        // A goal with an amount of zero or less gets no state, so it is neither counted nor shown.
        foreach (var goal in stage.GetCollectGoals())
            if (goal.Amount > 0) statistics.SetPieceAsGoal(goal.PieceId, new() { ID = goal.PieceId, Goal = goal.Amount });
        // Comes after the loop, because the names are read from the goals just set. The treasure
        // goal is read as well and must be known by now.
        statistics.SetObjectivesType(NameObjectives());
        if (bonusContext is not null) GoalsView?.Init(statistics, this, bonusContext);
    }

    List<string> NameObjectives()
    {
        List<string> names = [];
        foreach (int id in Goals.Keys)
        {
            // A missing name is logged, but the empty one still goes into the list.
            if (knownPieces[id].GoalAnalyticsName == "") Log.Error("GoalsManager: Objetive type name is not defined on config!", knownPieces[id]);
            names.Add(knownPieces[id].GoalAnalyticsName);
        }
        if (statistics.TreasureGoalState.Goal > 0) names.Add("goal_hidden");
        return names;
    }

    /// <summary>Counts what one action destroyed, and marks in it what flies to the goals.</summary>
    public void UpdateCollectGoals(DestroyEntry destroyEntry, IMatch3Statistics statistics)
    {
        foreach (var piece in destroyEntry.piecesToDestroy)
        {
            // Such a piece is left out of everything below, the hits and drinks included.
            if (piece.SkipAsGoal) continue;
            // Comes before the search for a goal, so hits are passed on even for pieces that no
            // goal asks for by id.
            statistics.MultiLevelStatisticsHelper.CollectPiece(piece.Piece);
            if (piece.Piece.id == (int)PiecesConfigEnum.GOAL_DROPPING) statistics.GoalDroppingProgress.CollectGoalDropping(piece.Piece.ToGridPosition());
            if (GoalOf(piece.Piece.id) is not { } goal) continue;
            goal.Collected++;
            // Rises together with Collected, so the number shown holds until the piece arrives:
            // with a goal of 10 and 3 collected it is 7, and 10 - 4 + 1 is 7 again.
            goal.OnTheirWay++;
            // The id of the goal, not of the piece: a bubble may count for the general goal and
            // has to fly there.
            piece.Goal = goal.ID;
        }
        statistics.TreasureGoalState.Collected += destroyEntry.discoveredTreasures.Count;
    }

    /// <summary>One goal may ask for bubbles of any colour.</summary>
    CollectGoalState? GoalOf(int pieceId) => Goals.GetValueOrDefault(pieceId)
        ?? (knownPieces[pieceId].SwapOnPreIdle ? Goals.GetValueOrDefault((int)PiecesConfigEnum.GENERAL_RISING_GOAL) : null);

    /// <summary>Some goals grow with every new piece of theirs.</summary>
    public void UpdateCollectGoals(Piece instantiatedPiece)
    {
        // A piece that is no goal, or whose goal has a fixed size, changes nothing.
        if (!Goals.TryGetValue(instantiatedPiece.id, out var goal) || knownPieces[instantiatedPiece.id].GoalType != PieceGoalType.Dynamic) return;
        goal.Goal++;
        UpdateGoalUI(instantiatedPiece.id);
    }

    public bool HasCompletedAllGoals()
    {
        // With no goals the loop below would find nothing unreached and call the match won at
        // once.
        if (hasNoGoals) return false;
        foreach (var goal in Goals.Values)
            if (!goal.IsReached) return false;
        // A stage without treasures passes here, since 0 of 0 counts as reached.
        return statistics.TreasureGoalState.IsReached;
    }

    /// <summary>
    /// Finds the first reached goal whose piece is of a kind that vanishes; other reached goals are
    /// passed over.
    /// </summary>
    public bool IsDroppingGoalCompleted(out int pieceId)
    {
        foreach (var (id, goal) in Goals)
        {
            pieceId = id;
            if (goal.IsReached && knownPieces[id].Vanish) return true;
        }
        // The loop leaves the last id it tried in pieceId, so a failed search has to reset it.
        pieceId = -1;
        return false;
    }

    /// <summary>
    /// A bubble counts through its own id, its matchable id or the general goal. An unknown id
    /// gives false here, while GoalOf would throw for it.
    /// </summary>
    public bool IsAGoal(int pieceId) => Goals.ContainsKey(pieceId)
        || (knownPieces.GetValueOrDefault(pieceId) is { SwapOnPreIdle: true } kind
            && (Goals.ContainsKey((int)kind.MatchableId) || Goals.ContainsKey((int)PiecesConfigEnum.GENERAL_RISING_GOAL)));

    /// <summary>
    /// False without a goals view, as there is nowhere for the piece to fly.
    /// </summary>
    public bool ShouldCollectGoal(int pieceId) => IsAGoal(pieceId) && GoalsView?.ShouldCollectGoal(pieceId) == true;

    /// <summary>Bubbles that have risen to the thorns.</summary>
    public List<GridPosition> FindBubblesAtThorns() => board.GetLoadedStageConfig().GetStageInfo().PreIdleVanishPoints.FindAll(cell =>
        knownPieces.GetValueOrDefault(board.GetPieceIdAtPosition(cell, MATCHABLE_LAYER)) is { SwapOnPreIdle: true });

    /// <summary>
    /// A single bubble at the thorns is enough.
    /// </summary>
    public bool CheckGameOverByBubble() => FindBubblesAtThorns().Count > 0;

    /// <summary>What mustn't get away has got away: no move would help any more.</summary>
    public bool HasLostWhatItNeeds() => CheckGameOverByBubble() || FindGoalOutOfReach() is not null;

    /// <summary>The goal that can't be reached any more: of its snails or bubbles, which nothing brings back, too many have left.</summary>
    public CollectGoalState? FindGoalOutOfReach()
    {
        foreach (var goal in Goals.Values)
        {
            if (goal.IsReached || !(knownPieces[goal.ID].SwapOnPreIdle || goal.ID == (int)PiecesConfigEnum.GENERAL_RISING_GOAL)) continue;
            int left = 0;
            // Empty cells are sorted out before GoalOf, whose lookup would throw on -1. A bubble
            // with a goal of its own counts for that one and not for the general goal.
            foreach (var tile in board.GetTiles())
                if (tile.GetMatchableLayerPiece() is var id and not -1 && GoalOf(id) == goal) left++;
            // With 6 of 10 collected and 3 left on the board, 9 is too few and the goal is
            // returned; with 4 left it can still be reached.
            if (goal.Collected + left < goal.Goal) return goal;
        }
        return null;
    }

    public void UpdateUI()
    {
        // Sends every goal whether it changed or not, which suits a first drawing or a restored
        // state.
        foreach (var goal in Goals.Values) OnUpdatePieceGoal?.Invoke(goal);
        OnUpdateTreasureGoal?.Invoke(statistics.TreasureGoalState);
    }

    /// <summary>
    /// The id must be that of a goal, otherwise the lookup throws.
    /// </summary>
    public void UpdateGoalUI(int goalId) => OnUpdatePieceGoal?.Invoke(Goals[goalId]);

    /// <summary>
    /// The dictionary is new but the states in it are the live ones, so later counting shows in it.
    /// Whoever wants to keep a moment has to copy them.
    /// </summary>
    public Dictionary<int, CollectGoalState> GetPieceCollectGoalsDictionary() => new(Goals);

    public void SetPieceCollectedGoals(Dictionary<int, CollectGoalState> goals)
    {
        // Clears first, so the live dictionary itself must not be passed in. The one from
        // GetPieceCollectGoalsDictionary is separate and survives this.
        Goals.Clear();
        // Copies keep the caller's states apart from the running match. Copy leaves OnTheirWay at
        // 0, so the number shown doesn't wait for pieces that will not arrive.
        foreach (var (id, goal) in goals) Goals.Add(id, goal.Copy());
    }

    public void SetTreasureCollectedGoals(CollectGoalState goal)
    {
        // Filled in place, so whoever already holds the treasure state sees the new values.
        var treasures = statistics.TreasureGoalState;
        treasures.ID = goal.ID;
        treasures.Collected = goal.Collected;
        treasures.Goal = goal.Goal;
    }

    /// <summary>Ends the match the way a tester wants it.</summary>
    public void SetAllGoalsStatusForWinOrLose(bool win)
    {
        if (BuildConfig.Get().IsRelease)
        {
            Log.Error("Cant force winning or lose conditions on non development builds!");
            return;
        }
        // Raises no event: the screen follows only when UpdateUI is called.
        if (win)
            foreach (var goal in Goals.Values) goal.Collected = goal.Goal;
        statistics.TreasureGoalState.Collected = win ? statistics.TreasureGoalState.Goal : 0;
    }

    public void DebugGoals()
    {
        foreach (var (id, goal) in Goals) Log.Info($"{id}: {goal.Collected} / {goal.Goal}");
    }
}
