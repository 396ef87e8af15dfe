using static Match3Base.Match3Constants;

namespace Match3Base;

public sealed partial class StageDrawing
{
    /// <summary>Nine rows of eleven signs; blanks between them don't count. A dot is any fruit, # no cell.</summary>
    public string[] Board = [];

    /// <summary>A second picture of the same cells, for what lies under or over their pieces.</summary>
    public string[] Ground = [];

    /// <summary>What the other signs mean: names of pieces and treasures, and the marks of <see cref="Mark"/>.</summary>
    public Dictionary<string, string> Signs = [];

    readonly List<GridPosition> entrances = [], exits = [], closed = [];
    readonly List<(TreasureConfig Treasure, GridPosition Cell)> buried = [];

    void DrawCells()
    {
        char[][] board = Rows(Board), ground = Ground.Length > 0 ? Rows(Ground) : [];
        for (int x = 0; x < BOARD_WIDTH; x++)
        {
            bool isOpen = true;
            for (int y = 0; y < BOARD_HEIGHT; y++)
            {
                var tile = new TileEntry(x, y);
                Draw(tile, board[y][x]);
                if (ground.Length > 0) Draw(tile, ground[y][x]);
                // New pieces come in at the top of each column.
                if (isOpen && !tile.IsWall)
                {
                    tile.IsSpawner |= !tile.IsGravityChanged && !closed.Contains(new(x, y));
                    isOpen = false;
                }
                for (int step = 0; step < Steps.Length; step++) Steps[step].Light(tile, step);
                if (tile.ShouldSerialize()) stage.GridTiles.Add(tile);
            }
        }
        Bury();
        Connect();
    }

    char[][] Rows(string[] picture)
    {
        char[][] rows = [.. picture.Select(row => row.Where(sign => sign != ' ').ToArray())];
        if (rows.Length == BOARD_HEIGHT && Array.TrueForAll(rows, row => row.Length == BOARD_WIDTH)) return rows;
        Report($"a picture needs {BOARD_HEIGHT} rows of {BOARD_WIDTH} signs");
        return [.. Enumerable.Repeat(Enumerable.Repeat('.', BOARD_WIDTH).ToArray(), BOARD_HEIGHT)];
    }

    void Draw(TileEntry tile, char sign)
    {
        if (sign == '.') return;
        if (sign == '#') tile.PiecesId[MATCHABLE_LAYER] = (int)PiecesConfigEnum.WALL;
        else if (!Signs.TryGetValue(sign.ToString(), out var meaning)) Report($"cell ({tile.X},{tile.Y}): nobody says what {sign} means");
        else
            foreach (var word in meaning.Split(' ')) Mark(tile, word);
    }

    void Mark(TileEntry tile, string word)
    {
        var cell = new GridPosition(tile.X, tile.Y);
        switch (word)
        {
            case "empty": tile.IsEmpty = true; break;
            case "exit": tile.IsVanish = true; break;
            case "entry": tile.IsSpawner = true; break;
            case "closed": closed.Add(cell); break;
            case "no_drinks": tile.IsNoDrinkSpawner = true; break;
            case "escape": tile.IsPreIdleVanisher = true; break;
            case "gift": tile.IsPregameBoosterPosition = true; break;
            case "portal_in": entrances.Add(cell); break;
            case "portal_out": exits.Add(cell); break;
            case "belt_left" or "belt_right" or "belt_up" or "belt_down": (tile.IsPreIdleMoving, tile.PreIdleDirection) = (true, Way(word)); break;
            case "fall_left" or "fall_right" or "fall_up" or "fall_down": (tile.IsGravityChanged, tile.GravityDirection) = (true, Way(word)); break;
            default: Place(tile, word); break;
        }
    }

    static Direction Way(string word) => Enum.Parse<Direction>(word[5..], ignoreCase: true);

    void Place(TileEntry tile, string name)
    {
        if (TreasureConfigList.Match3Treasures?.treasures.Find(t => t.Name == name) is { } treasure) buried.Add((treasure, new(tile.X, tile.Y)));
        else if (pieces.Find(IdOf(name)) is { } kind) tile.PiecesId[kind.Layer] = kind.Id;
    }

    /// <summary>The first cell of a treasure is its upper left one. Where it doesn't fit upright it lies on its side.</summary>
    void Bury()
    {
        while (buried is [var (treasure, corner), ..])
        {
            var (width, height) = (treasure.dimension.X, treasure.dimension.Y);
            bool isTurned = !Take(treasure, corner, width, height, out var cells);
            if (isTurned)
            {
                (width, height) = (height, width);
                if (!Take(treasure, corner, width, height, out cells))
                {
                    Report($"cell ({corner.x},{corner.y}): there is no room for a {treasure.Name}");
                    return;
                }
            }
            stage.CollectTreasures.Add(new()
            {
                TreasureConfigId = treasure.id,
                Center = new(corner.x + (width - 1) / 2f, corner.y + (height - 1) / 2f),
                Positions = [.. cells.Select(cell => cell.ToGridPositionF())],
                Rotation = isTurned ? 90 : 0,
                Dimension = new(width, height),
            });
        }
    }

    bool Take(TreasureConfig treasure, GridPosition corner, int width, int height, out List<GridPosition> cells)
    {
        cells = [.. Enumerable.Range(0, width * height).Select(i => new GridPosition(corner.x + i / height, corner.y + i % height))];
        if (!cells.TrueForAll(cell => buried.Contains((treasure, cell)))) return false;
        foreach (var cell in cells) buried.Remove((treasure, cell));
        return true;
    }

    /// <summary>The first way in leads to the first way out, counted column by column.</summary>
    void Connect()
    {
        if (entrances.Count != exits.Count) Report($"{entrances.Count} portals lead in, but {exits.Count} lead out");
        else if (entrances.Count > 0)
            stage.TeleportEntries = [.. entrances.Zip(exits, (from, to) => new TeleportEntry { TeleportIn = from.ToGridPositionF(), TeleportOut = to.ToGridPositionF() })];
    }
}
