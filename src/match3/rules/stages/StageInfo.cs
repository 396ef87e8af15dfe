using System.Text.RegularExpressions;
using static Match3Base.Match3Constants;

namespace Match3Base;

/// <summary>What follows from a stage and is tedious to work out twice.</summary>
public interface IStageInfo
{
    bool HasChangedGravity { get; }
    List<GridPosition> VanishPoints { get; }
    List<GridPosition> SpawnerPoints { get; }
    List<GridPosition> PreIdleVanishPoints { get; }
    List<GridPosition> PreIdleSpawnerPoints { get; }

    /// <summary>Open sides of each cell: 1 above, 2 left, 4 below, 8 right.</summary>
    int[,] BoardTileMask { get; }

    /// <summary>Chains of cells with their own gravity, each from the source on.</summary>
    List<List<GridPosition>> GravityDirectionalPaths { get; }

    bool HasSpotlightInfo(int currentStep);
    string? BoosterSpotlightTag { get; }
    List<string> SpotlightTags { get; }
    List<SpotlightTextPosition> SpotlightTextPositions { get; }
    bool HasSpotlight();
}

public enum SpotlightTextPosition { UP, DOWN }

/// <summary>What follows from a stage, worked out once.</summary>
public sealed partial class StageInfo : IStageInfo
{
    public const string BOOSTER_TAG = "booster";
    public const string SPOTLIGHT_TAG_PATTERN = "spotlight[0-9]+";
    public const string SPOTLIGHT_POSITION_TAG_PATTERN = "spotlight_position[0-9]+";
    public const int SPOTLIGHT_STEP_LIMIT = 32;

    readonly IStageConfig stage;

    public StageInfo(IStageConfig stage)
    {
        this.stage = stage;
        foreach (var tile in stage.GetFullGridTiles()) ReadCell(tile);
        FindGravityPaths();
        foreach (var tag in stage.GetTags()) ReadTag(tag);
    }

    public bool HasChangedGravity { get; set; }
    public List<GridPosition> VanishPoints { get; set; } = [];
    public List<GridPosition> SpawnerPoints { get; set; } = [];
    public List<GridPosition> PreIdleVanishPoints { get; set; } = [];
    public List<GridPosition> PreIdleSpawnerPoints { get; set; } = [];
    public List<GridPosition> PregameBoosterPositionPoints { get; set; } = [];
    public int[,] BoardTileMask { get; set; } = new int[BOARD_WIDTH, BOARD_HEIGHT];
    public List<List<GridPosition>> GravityDirectionalPaths { get; set; } = [];

    /// <summary>For each tutorial step, the cell that is shown but can't be touched.</summary>
    public Dictionary<int, TileEntry> SpotlightUnlockedPieces { get; set; } = [];

    public string? BoosterSpotlightTag { get; set; }
    public List<string> SpotlightTags { get; set; } = [];
    public List<SpotlightTextPosition> SpotlightTextPositions { get; set; } = [];

    public bool HasSpotlightInfo(int currentStep) => SpotlightUnlockedPieces.ContainsKey(currentStep);
    public bool HasSpotlight() => SpotlightUnlockedPieces.Count > 0;

    public static bool TileIsWall(TileEntry tile) => tile.IsWall;

    void ReadCell(TileEntry tile)
    {
        var cell = new GridPosition(tile.X, tile.Y);
        BoardTileMask[cell.x, cell.y] = Mask(cell, neighbour => !neighbour.IsWall);
        if (tile.IsVanish) VanishPoints.Add(cell);
        if (tile.IsSpawner) SpawnerPoints.Add(cell);
        if (tile.IsPreIdleVanisher) PreIdleVanishPoints.Add(cell);
        if (tile.IsPreIdleSpawner) PreIdleSpawnerPoints.Add(cell);
        if (tile.IsPregameBoosterPosition) PregameBoosterPositionPoints.Add(cell);

        for (int step = 0; step < SPOTLIGHT_STEP_LIMIT; step++)
        {
            // Two such cells cancel each other out: the step has no single piece to point at.
            if (tile.IsSpotlightVisual(step) && !tile.IsSpotlightInput(step) && !SpotlightUnlockedPieces.Remove(step))
                SpotlightUnlockedPieces[step] = tile;
            tile.SpotlightTilemapValues[step] = Mask(cell, neighbour => neighbour.IsSpotlightVisual(step));
        }
    }

    /// <summary>1 above, 2 left, 4 below, 8 right, for each neighbour that passes.</summary>
    int Mask(GridPosition cell, Func<TileEntry, bool> passes)
    {
        return Side(0, -1, 1) + Side(-1, 0, 2) + Side(0, 1, 4) + Side(1, 0, 8);

        int Side(int dx, int dy, int bit)
        {
            var (x, y) = (cell.x + dx, cell.y + dy);
            return stage.IsInsideBoard(x, y) && passes(stage.GetGridTile(x, y)) ? bit : 0;
        }
    }

    void ReadTag(TagEntry tag)
    {
        if (tag.Name == BOOSTER_TAG) BoosterSpotlightTag = tag.Value;
        if (SpotlightTag().IsMatch(tag.Name)) SpotlightTags.Add(tag.Value);
        if (IsTextPosition(tag)) SpotlightTextPositions.Add(Enum.Parse<SpotlightTextPosition>(tag.Value));
    }

    internal static bool IsTextPosition(TagEntry tag) => SpotlightPositionTag().IsMatch(tag.Name);

    [GeneratedRegex(SPOTLIGHT_TAG_PATTERN)]
    private static partial Regex SpotlightTag();

    [GeneratedRegex(SPOTLIGHT_POSITION_TAG_PATTERN)]
    private static partial Regex SpotlightPositionTag();
}
