namespace Match3Base;

/// <summary>A stage as the rules read it.</summary>
public interface IStageConfig
{
    int GetBoardWidth();
    int GetBoardHeight();
    bool IsInsideBoard(int x, int y);
    bool IsHardLevel();
    void SetHardLevel(bool value);

    /// <summary>The identifier as it was when it was first asked for. Only <see cref="GetGameLevelConfigId"/> works it out again.</summary>
    string GetStageHash();

    bool HasDoubleFruit();
    void SetDoubleFruit(bool value);
    bool HasMissingFruit();
    void SetMissingFruit(bool value);
    int GetGridTileIndex(int x, int y);
    TileEntry GetGridTile(int x, int y);
    string GetMinimumJson(bool forceRegenerate);
    string GetGameLevelConfigId(bool forceRegenerate);
    void RebuildTiles();
    List<PieceProbabilityEntry> GetPiecesProbability();
    List<TreasureEntry> GetCollectTreasures();
    IStageInfo GetStageInfo();
    List<TileEntry> GetGridTiles();
    List<TeleportEntry>? GetTeleportEntries();
    List<TileEntry> GetFullGridTiles();
    DestructionBoosterType GetSpotlightBoosterType();
    bool DefinesSpotlightBoosterInfo();
    DynamicBalancingConfig GetDynamicBalancing();
    int GetNumberOfMoves();
    void SetNumberOfMoves(int moves);
    List<GoalCollectPieceEntry> GetCollectGoals();
    string GetName();
    TagEntry[] GetTags();
}
