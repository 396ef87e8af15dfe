using static Match3Base.Match3Constants;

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

/// <summary>One level as designed: cells, pieces, goals, treasures, teleports.</summary>
public sealed partial class StageConfig : Asset, IStageConfig
{
    public int Id;

    /// <summary>Only the cells that carry something.</summary>
    public List<TileEntry> GridTiles = [];

    public List<PieceProbabilityEntry> PiecesProbability = [];
    public int NumberOfMoves;
    public List<GoalCollectPieceEntry> CollectGoals = [];
    public List<TreasureEntry> CollectTreasures = [];
    public List<TeleportEntry>? TeleportEntries;
    public DynamicBalancingConfig DynamicBalancing = new();
    public bool HasSpotlightBoosterInfo;
    public DestructionBoosterType SpotlightBoosterType;
    public TagEntry[] Tags = [];

    /// <summary>A mark for the player, and no part of what the stage is: marking it leaves its identifier alone.</summary>
    public bool HardLevel { get; set; }

    /// <summary>How the stage's own file says most of the above. It is gone as soon as it has been read.</summary>
    public StageDrawing? Drawing { get; set; }

    List<TileEntry> tiles = [];
    StageInfo? info;

    protected override void OnRead()
    {
        Drawing?.Fill(this);
        Drawing = null;
    }

    public int GetBoardWidth() => BOARD_WIDTH;
    public int GetBoardHeight() => BOARD_HEIGHT;
    public bool IsInsideBoard(int x, int y) => BoardUtils.IsInsideBounds(x, y);

    public bool IsHardLevel() => HardLevel;
    public void SetHardLevel(bool value) => HardLevel = value;

    public bool HasDoubleFruit() => DynamicBalancing.DoubleFruitEnabled;
    public void SetDoubleFruit(bool value) => DynamicBalancing.DoubleFruitEnabled = value;
    public bool HasMissingFruit() => DynamicBalancing.MissingFruitEnabled;
    public void SetMissingFruit(bool value) => DynamicBalancing.MissingFruitEnabled = value;

    public int GetGridTileIndex(int x, int y) => y + x * BOARD_HEIGHT;
    public TileEntry GetGridTile(int x, int y) => GetFullGridTiles()[GetGridTileIndex(x, y)];
    public List<TileEntry> GetGridTiles() => GridTiles;

    public List<TileEntry> GetFullGridTiles()
    {
        if (tiles.Count == 0) RebuildTiles();
        return tiles;
    }

    public void RebuildTiles()
    {
        // The last entry of a cell counts.
        var stored = new TileEntry?[BOARD_WIDTH * BOARD_HEIGHT];
        foreach (var tile in GridTiles)
            if (IsInsideBoard(tile.X, tile.Y)) stored[GetGridTileIndex(tile.X, tile.Y)] = tile;

        tiles = new(stored.Length);
        for (int i = 0; i < stored.Length; i++)
            tiles.Add(stored[i] ?? new(i / BOARD_HEIGHT, i % BOARD_HEIGHT));
    }

    public IStageInfo GetStageInfo() => info ??= new(this);

    public List<PieceProbabilityEntry> GetPiecesProbability() => PiecesProbability;
    public List<TreasureEntry> GetCollectTreasures() => CollectTreasures;
    public List<TeleportEntry>? GetTeleportEntries() => TeleportEntries;
    public DestructionBoosterType GetSpotlightBoosterType() => SpotlightBoosterType;
    public bool DefinesSpotlightBoosterInfo() => HasSpotlightBoosterInfo;
    public DynamicBalancingConfig GetDynamicBalancing() => DynamicBalancing;
    public int GetNumberOfMoves() => NumberOfMoves;
    public void SetNumberOfMoves(int moves) => NumberOfMoves = moves;
    public List<GoalCollectPieceEntry> GetCollectGoals() => CollectGoals;
    public string GetName() => Name;
    public TagEntry[] GetTags() => Tags;
}
