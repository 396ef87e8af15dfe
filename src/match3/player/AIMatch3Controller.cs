using System.Collections;
using Match3Base.Mock;

namespace Match3Base;

/// <summary>Plays a stage by itself, on a board that nobody sees.</summary>
public sealed partial class AIMatch3Controller
{
    const int GrantedMoves = 5, MostGrants = 2, MostIdleSteps = 3;

    readonly List<MatchHint> matchHints = new(16);
    readonly RunSettings settings;
    readonly Match3Statistics statistics;
    readonly GravityController gravity;
    readonly IMatch3BoardController board;
    readonly Match3GoalsController goals;
    readonly Match3DestroyController destroyController;
    readonly Match3Controller turns = new();
    readonly NobodyWatches watcher = new();

    int specialPiecesCreated, grantsLeft, movesPlayed, movesFromBoard, idleSteps;

    public AIMatch3Controller(IStageConfig stage, RunSettings settings)
    {
        this.settings = settings;
        grantsLeft = settings.UseMoreMoves ? MostGrants : 0;
        statistics = new(stage, 0);
        int luck = Random.Range(int.MinValue, int.MaxValue);
        var root = new MVCRoot();
        root.Setup(new Match3BoardController(), new Match3GoalsController(), new Match3DestroyController());

        var events = new ZKEventManager();
        gravity = Match3Initializer.BuildRules(root, stage, statistics, null, events);

        // A board knows some two hundred games. Attempts should tell more.
        Random.Seed(luck);

        board = root.GetController<IMatch3BoardController>()!;
        goals = root.GetController<Match3GoalsController>()!;
        destroyController = board.GetDestroyer();
        destroyController.OnSpecialPieceCreated += () => specialPiecesCreated++;
        var match = new Match3SceneParams { Stage = stage, Context = new Match3ContextBuilder { StartGame = watcher, EndGame = watcher, BonusGame = watcher }.Build() };
        turns.Init(match, new ByPassFlowController(), statistics, gravity, externalRoot: root, externalEvents: events);
        Match3BoosterController.PlaceAtOnce(board, settings.PreGameBoosters);
        turns.RecheckBoardStabilization();
        Log.Info("Automatic Player Initialized!");
    }

    /// <summary>How the match went, once it is over.</summary>
    public AutomaticPlayerOutput? Output { get; private set; }

    /// <summary>The whole match, a move for each frame.</summary>
    public IEnumerator Play()
    {
        while (PlayMove()) yield return null;
    }

    /// <summary>False when the match was over already.</summary>
    public bool PlayMove()
    {
        if (Output is not null) return false;
        if (turns.IsOutOfMoves || goals.HasCompletedAllGoals() || GetGameOverStatus() || idleSteps >= MostIdleSteps)
        {
            Output = GenerateLog();
            turns.Destroy();
            return false;
        }
        var move = ChooseMove();
        int moves = turns.MoveCounter, played = statistics.GetMovesUsed();
        // A board that offers nothing may need a shuffle.
        if (move is { } chosen) SimulateMove(chosen);
        else turns.RecheckBoardStabilization();
        // The board has given some, and taken one for this move.
        if (turns.MoveCounter > moves) movesFromBoard += turns.MoveCounter - moves + 1;
        movesPlayed += statistics.GetMovesUsed() - played;
        // A move that the board refuses would be chosen again for ever.
        idleSteps = statistics.GetMovesUsed() == played ? idleSteps + 1 : 0;
        if (grantsLeft > 0 && turns.MoveCounter == 0) GrantMoves();
        return true;
    }

    void GrantMoves()
    {
        grantsLeft--;
        turns.MoveCounter += GrantedMoves;
    }

    /// <summary>Two shuffles have brought no move, or something has got away.</summary>
    bool GetGameOverStatus()
    {
        if (goals.HasLostWhatItNeeds()) return true;
        board.GetMatchHintsForAIPlayer(matchHints, 5, false);
        return turns.ShuffleCounter >= 2 && matchHints.Count == 0;
    }

    MatchHint? ChooseMove() => (int)settings.Intelligence == 0 ? DummyPlayer() : SmartPlayer();

    MatchHint? DummyPlayer()
    {
        board.GetMatchHintsForAIPlayer(matchHints, 20, false);
        return matchHints.Count == 0 ? null : matchHints[Random.Range(0, matchHints.Count)];
    }

    void SimulateMove(MatchHint hint)
    {
        destroyController.ResetToLists();
        var cell = hint.PieceToSwap;
        AtOnce.Run(hint.Direction == Direction.Center ? turns.MoveCycle(cell) : turns.MoveCycle(PieceAt(cell), PieceAt(cell + hint.Direction)));
    }

    Piece PieceAt(GridPosition cell) => new(cell, board.GetPieceIdAtPosition(cell, Match3Constants.MATCHABLE_LAYER), false);

    GameOverType WhyLost()
    {
        if (goals.HasLostWhatItNeeds()) return GameOverType.BubbleScape;
        return turns.IsOutOfMoves ? GameOverType.OutOfMoves : GameOverType.TooManyShuffles;
    }

    AutomaticPlayerOutput GenerateLog()
    {
        var output = new AutomaticPlayerOutput
        {
            moves = movesPlayed,
            MovesFromBoard = movesFromBoard,
            won = goals.HasCompletedAllGoals(),
            shuffles = turns.ShuffleCounter,
            specialPiecesCreated = specialPiecesCreated,
        };
        if (!output.won) output.Loss = WhyLost();
        goals.GetCollectGoalsStatus(output.goals, statistics);
        const int drink = (int)PiecesConfigEnum.GOAL_DROPPING;
        if (output.goals.Find(g => g.GoalId == drink) is { } drinks)
            output.GoalDroppingStatus = new() { GoalName = drinks.GoalName, Goal = statistics.GetPieceCollectGoal(drink), Collected = statistics.GetNumberOfCollectedPieces(drink) };
        if (statistics.TreasureGoalState is { Goal: > 0 } treasures)
        {
            var grass = statistics.MultiLevelStatisticsHelper.GrassAnalyticsHelper;
            output.goals.Add(new() { GoalName = "object_grass", Goal = grass.GrassGoals, Collected = grass.CollectedGrass });
            output.goals.Add(new() { GoalName = "GoalHidden", Goal = treasures.Goal, Collected = treasures.Collected });
        }
        return output;
    }

    /// <summary>Opens no screen and gives no reward.</summary>
    sealed class NobodyWatches : IStartGame, IEndGame, IBonus
    {
        public void RunBeforeMatch3Initialize(IStageConfig stage) { }
        public void RunAfterMatch3Initialize(IStageConfig stage) { }
        public void RunAfterStartGameBannerExit(Action callback) { }
        public void RunAfterMatch3GameOver(GameOverType gameOverType) { }
        public void RunAfterMatch3GameWin() { }
        public void RunAfterMatch3EndGame(Match3Context context, IMatch3Statistics statistics) { }
        public int GetBonusMultiplier() => 1;
        public int GetStageClearReward() => 0;
        public void IncreaseBonusValue(int delta) { }
        public int GetCurrentBonusValue() => 0;
        public void OnStartBonus() { }
        public void OnAfterBonus(IMatch3Statistics statistics) { }
        public bool ShouldAllowSkipBonus() => false;
    }
}
