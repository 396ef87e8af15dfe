/*
 * Holds the board as colours and a separate set of obstacles, and lays pattern shapes on it to
 * find cells of one colour. The constructor has the patterns work out their turned shapes first,
 * because the searches go through those shapes only. A search asks the colours for the placements
 * allowed by a window, takes the first, and leaves its cells in one shared list that the match
 * finding reads next.
 */
using System.Diagnostics.CodeAnalysis;

namespace Match3Base;

/// <summary>Finds matches and possible moves on a plain grid of colours.</summary>
public sealed partial class MatchCheckerGrid
{
    readonly MatchPatternsConfig? patternsConfig;
    readonly HintPatternsConfig? preSwapPatternsConfig;
    /// <summary>
    /// Shared by all searches and overwritten by the next one, so whoever keeps the cells must copy
    /// them.
    /// </summary>
    readonly List<GridPosition> found = new(Match3Constants.BOARD_WIDTH * Match3Constants.BOARD_HEIGHT);

    int sizeX, sizeY;
    Colours colours;
    bool[] obstacles;

    public MatchCheckerGrid(int width, int height, PowerUpModeLoader? powerUpModeLoader)
    {
        Resize(width, height);
        if (powerUpModeLoader is null) Log.Error("MatchCheckerGrid: PowerUpModeLoader cannot be null");
        patternsConfig = powerUpModeLoader?.PatternsConfig;
        preSwapPatternsConfig = powerUpModeLoader?.PreSwapPatternsConfig;
        patternsConfig?.Patterns.ForEach(pattern => pattern.PrecalculateRotations());
        patternsConfig?.BasicPatterns.ForEach(pattern => pattern.PrecalculateRotations());
        preSwapPatternsConfig?.Patterns.ForEach(pattern => pattern.PrecalculateRotations());
    }

    [MemberNotNull(nameof(colours), nameof(obstacles))]
    void Resize(int width, int height)
    {
        sizeX = width;
        sizeY = height;
        colours = new(width, height);
        obstacles = new bool[width * height];
    }

    /// <summary>
    /// Replaces the colours and also the obstacles, even at the same size, so obstacles must be
    /// added again afterwards.
    /// </summary>
    public void SetLogicalGrid(MultiIntArray grid)
    {
        if (grid is null) Log.Error("MatchCheckerGrid: grid is null!");
        ArgumentNullException.ThrowIfNull(grid);
        Resize(grid.Width, grid.Height);
        for (int y = 0; y < sizeY; y++)
            for (int x = 0; x < sizeX; x++)
                colours[x, y] = grid[x, y];
    }

    /// <summary>-1 where nothing can match.</summary>
    public void UpdateCell(int x, int y, int id)
    {
        CheckBounds(x, y);
        colours[x, y] = id;
    }

    public int GetCellValue(int x, int y)
    {
        CheckBounds(x, y);
        return colours[x, y];
    }

    void CheckBounds(int x, int y)
    {
        if (x >= sizeX) Log.Error("MatchCheckerGrid: x is out of bounds");
        if (y >= sizeY) Log.Error("MatchCheckerGrid: y is out of bounds");
    }

    public MatchPatternsConfig? GetPatternsConfig() => patternsConfig;

    // Obstacles are cells whose piece can't be moved: they matter to hints only.
    public void AddObstacle(int x, int y) => obstacles[x + y * sizeX] = true;
    public void RemoveObstable(int x, int y) => obstacles[x + y * sizeX] = false;
    public void ClearObstacleSet() => Array.Clear(obstacles);
    /// <summary>
    /// The cast turns a negative coordinate into a huge number, so a cell off the board on any side
    /// is simply no obstacle.
    /// </summary>
    public bool isObstacle(int x, int y) => (uint)x < sizeX && (uint)y < sizeY && obstacles[x + y * sizeX];
    public bool isObstacle(GridPosition position) => isObstacle(position.x, position.y);

    /// <summary>Lays the shape where it fits first and notes the cells it covers, column by column.</summary>
    bool Search(Shape shape, int x, int y)
    {
        found.Clear();
        // With a negative x or y the shape may lie anywhere. Otherwise its box must cover the
        // cell: on a board 9 wide, a row of three around (4, 2) may start at (2, 2), (3, 2) or (4,
        // 2).
        var placements = colours.Placements(shape, colours.Window(shape, x, y));
        if (placements == 0) return false;
        Note(shape, colours.First(placements));
        return true;
    }

    void Note(Shape shape, GridPosition corner)
    {
        // A column of three laid at (2, 1) gives (2, 1), (2, 2), (2, 3); the middle of a line is
        // later taken from this order.
        found.Clear();
        foreach (var cell in shape.Cells) found.Add(corner + cell);
    }

    bool Search(PatternBase pattern, int x, int y)
    {
        // The unturned shape comes first, then the turned ones, and the first that fits ends the
        // search.
        foreach (var shape in pattern.Shapes)
            if (Search(shape, x, y)) return true;
        return false;
    }
}
