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
