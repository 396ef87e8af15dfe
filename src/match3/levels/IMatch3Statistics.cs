namespace Match3Base;

/// <summary>What one play of one stage counts.</summary>
public interface IMatch3Statistics
{
    DrinkGoalProgress GoalDroppingProgress { get; }
    void Init();
    IStageConfig GetStage();
    void SetPieceAsGoal(int pieceId, CollectGoalState state);
    void InitDroppingProgress();
    void SetInitialStageStartTime();
    void AddToAreaCounter();
    void AddToLineCounter();
    void AddToColumnCounter();
    void AddToRemoveEqualCounter(int totalAdded);
    void AddToCrossCounter();
    void AddShufflesInARow();
    void AddToMinorHintSuggestionCounter();
    int GetMinorHintSuggestionCounter();
    void ResetShufflesInARow();
    MultiLevelStatisticsHelper MultiLevelStatisticsHelper { get; }
    CollectGoalState GetTreasureCollectGoalStatus();
    int GetNumberOfCollectedPieces(int id);
    int GetPieceCollectGoal(int id);
    double CalculateMultiLevelCurrentProgression();
    double CalculateSingleLevelCurrentProgression(List<GoalCollectPieceEntry> goals);
    double CalculateProgression(List<GoalCollectPieceEntry> goals);
    int GetMultilevelGoal();
    int GetSingleLevelGoal(List<GoalCollectPieceEntry> goals);
    int GetGoals(List<GoalCollectPieceEntry> goals);
    void RegisterAMissingPieceMove(bool isMissingFruit);
    void RegisterADoublePieceMove(bool isDoubleFruit);
    void SetObjectivesType(List<string> types);
    List<string> GetObjectivesType();
    List<double> GetObjectiveGoals();
    List<double> GetObjectiveGoalsReached();
    double CalculateGoalsCompletionPercentage();
    int GetAutoConsecutiveReshuffle();
    int GetAutoReshuffleCount();
    void IncrementAutoReshuffleCount();
    bool GetAutoReshuffleEndTheGame();
    void SetAutoReshuffleEndTheGame(bool ended);
    int GetMovesUsed();
    void IncrementMovesUsed();
    int GetMovesLeft();
    void SetMovesLeft(int moves);
    bool IsGiveUp();
    void SetGiveUp(bool givenUp);
    double CalculateTimeSpentOnStage();
    float GetDistanceBetweenTiles(int droppingX, int droppingY, int vanishingX, int vanishingY);
    double GetStageClearedReward();
    double GetStageBonusReward();
    double GetPieceRowUsed();
    double GetPieceColumnUsed();
    double GetPieceArea2Used();
    double GetPieceRemoveEqualUsed();
    double GetPieceCrossSmallUsed();
    double GetPieceRowCreated();
    double GetPieceColumnCreated();
    double GetArea2Created();
    double GetPieceRemoveEqualCreated();
    double GetExtraMovesRetry();
    double GetPieceSmallCrossCreated();
    void InitOutOfMovesUsed();
    void IncrementExtraMovesRetry();
    MultiLevelStatisticsHelper GetMultiLevelStatisticsHelper();
    CollectGoalState GetTreasureGoalState();
    void StartEndGameBonus();
    void RegisterSkipBonus();
    bool GetSkipBonus();
    void AddCreatedRemoveEqualPieceCounter();
    void AddCreatedAreaPieceCounter();
    void AddCreatedRowPieceCounter();
    void AddCreatedCrossPieceCounter();
    void AddCreatedColumnPieceCounter();
    int GetStageIndex();
    bool WasGameWon();
    Dictionary<string, Dictionary<int, double>> GetObjectivesPerMove();
    Dictionary<int, CollectGoalState> PieceCollectGoals { get; }
    void SetBonusReward(int amount);
    void SetStageClearedReward(int amount);
    CollectGoalState TreasureGoalState { get; }
    void RegisterObjectiveCompletion(int move);
    void AddObjectiveStatus(string statusGoalName, double goals, double collected);
    string GetFinishStatus();
    List<string> GetSpecialPieceTypes();
    List<double> GetSpecialPieceCreated();
    List<double> GetSpecialPieceUsed();
    void StoreSpawnerSeed(int seed);
    int GetSpawnerSeed();
}
