namespace Match3Base;

/// <summary>What happened in one play of one stage. It dies with the level.</summary>
public sealed partial class Match3Statistics : IMatch3Statistics
{
    readonly IStageConfig stage;
    readonly int stageIndex;
    readonly string graphWeights;

    double startTime;
    bool isGiveUp, skippedBonus, endedByShuffles;
    int movesUsed, movesLeft, shuffles, shufflesInARow, longestShuffles, plainHints, extraMovesRetries;
    int stageClearedReward, bonusReward, spawnerSeed;

    public Match3Statistics(IStageConfig stage, int stageIndex, string graphWeights = Match3BoardGraph.DefaultWeights)
    {
        this.stage = stage;
        this.stageIndex = stageIndex;
        this.graphWeights = graphWeights;
        Init();
    }

    public Dictionary<int, CollectGoalState> PieceCollectGoals { get; private set; } = [];
    public CollectGoalState TreasureGoalState { get; private set; } = new();
    public DrinkGoalProgress GoalDroppingProgress { get; private set; } = null!;
    public MultiLevelStatisticsHelper MultiLevelStatisticsHelper { get; private set; } = null!;

    /// <summary>Starts anew for another play. Moves, rewards, seed and objective names stay as they are.</summary>
    public void Init()
    {
        isGiveUp = endedByShuffles = false;
        startTime = shuffles = shufflesInARow = longestShuffles = plainHints = extraMovesRetries = 0;
        TreasureGoalState = new() { Goal = stage.GetCollectTreasures()?.Count ?? 0 };
        PieceCollectGoals = [];
        GoalDroppingProgress = new(stage);
        MultiLevelStatisticsHelper = new();
        ForgetSpecials();
        ForgetObjectives();
    }

    public IStageConfig GetStage() => stage;
    public int GetStageIndex() => stageIndex;

    public void SetInitialStageStartTime() => startTime = Time.Total;
    public double CalculateTimeSpentOnStage() => Time.Total - startTime;

    public void StoreSpawnerSeed(int seed) => spawnerSeed = seed;
    public int GetSpawnerSeed() => spawnerSeed;

    public void IncrementMovesUsed() => movesUsed++;
    public int GetMovesUsed() => movesUsed;
    public void SetMovesLeft(int moves) => movesLeft = moves;
    public int GetMovesLeft() => movesLeft;

    public void AddToMinorHintSuggestionCounter() => plainHints++;
    public int GetMinorHintSuggestionCounter() => plainHints;

    public void AddShufflesInARow() => shufflesInARow++;
    public int GetAutoConsecutiveReshuffle() => shufflesInARow;
    public void IncrementAutoReshuffleCount() => shuffles++;
    public int GetAutoReshuffleCount() => shuffles;
    public void SetAutoReshuffleEndTheGame(bool ended) => endedByShuffles = ended;
    public bool GetAutoReshuffleEndTheGame() => endedByShuffles;

    public void ResetShufflesInARow()
    {
        longestShuffles = Math.Max(longestShuffles, shufflesInARow);
        shufflesInARow = 0;
    }

    public void SetGiveUp(bool givenUp) => isGiveUp = givenUp;
    public bool IsGiveUp() => isGiveUp;

    public void RegisterSkipBonus() => skippedBonus = true;
    public bool GetSkipBonus() => skippedBonus;

    public void SetStageClearedReward(int amount) => stageClearedReward = amount;
    public double GetStageClearedReward() => stageClearedReward;
    public void SetBonusReward(int amount) => bonusReward = amount;
    public double GetStageBonusReward() => bonusReward;

    public void InitOutOfMovesUsed() => extraMovesRetries = 0;
    public void IncrementExtraMovesRetry() => extraMovesRetries++;
    public double GetExtraMovesRetry() => extraMovesRetries;
}
