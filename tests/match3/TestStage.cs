namespace Match3.Tests;

/// <summary>Stages drawn as text. Letters are fruit, # is a wall, a dot an empty cell, ? a random piece; other signs are said by the test.</summary>
static class TestStage
{
    static readonly Dictionary<char, int> signs = new()
    {
        ['#'] = 1, ['.'] = -1, ['?'] = -1, ['F'] = 2, ['A'] = 3, ['D'] = 4, ['B'] = 5, ['C'] = 6, ['E'] = 7,
        ['*'] = 30, ['+'] = 70, ['o'] = 71, ['|'] = 72, ['-'] = 73,
    };

    /// <summary>What the picture leaves out, right and below, is wall.</summary>
    public static StageConfig Draw(string picture, Dictionary<char, int>? more = null)
    {
        var rows = picture.ReplaceLineEndings("\n").Split('\n', StringSplitOptions.RemoveEmptyEntries);
        var stage = new StageConfig { Name = "drawn", NumberOfMoves = 20 };
        for (int x = 0; x < Match3Constants.BOARD_WIDTH; x++)
            for (int y = 0; y < Match3Constants.BOARD_HEIGHT; y++)
            {
                char sign = y < rows.Length && x < rows[y].Length ? rows[y][x] : '#';
                int id = more?.TryGetValue(sign, out int special) == true ? special : signs[sign];
                stage.GridTiles.Add(new(x, y) { PiecesId = [-1, id, -1, -1], IsEmpty = sign == '.' });
            }
        foreach (int colour in new[] { 3, 4, 5, 6, 7 }) stage.PiecesProbability.Add(new() { PieceId = colour, Probability = 20 });
        return stage;
    }

    public static TileEntry At(this StageConfig stage, int x, int y) => stage.GridTiles[y + x * Match3Constants.BOARD_HEIGHT];

    public static PieceConfig Catalogue()
    {
        Match3Services.Instance.RegisterService<IMatch3PiecesConfigProvider>(new Match3PiecesConfigProvider());
        return PieceConfig.Match3Pieces;
    }

    public static PowerUpModeLoader Mode(PowerUpMode mode = PowerUpMode.ColorlessSpecials)
    {
        var loader = new PowerUpModeLoader(new() { PowerUpMode = mode });
        loader.Init();
        return loader;
    }

    /// <summary>The board alone; nothing falls or counts until a test says so.</summary>
    public static Match3BoardController Board(this IStageConfig stage, PowerUpMode mode = PowerUpMode.ColorlessSpecials, IMatch3Statistics? statistics = null)
    {
        var events = new ZKEventManager();
        Match3Services.Instance.RegisterService<IEventManager>(events);
        var board = new Match3BoardController();
        board.Init(Catalogue(), stage, statistics ?? new Match3Statistics(stage, 1), Mode(mode), null, events);
        return board;
    }

    /// <summary>The board as a picture again; pieces without a sign are shown by their number.</summary>
    public static string Picture(this IMatch3BoardController board, int columns, int rows) => string.Join('\n', Enumerable.Range(0, rows).Select(y =>
        string.Concat(Enumerable.Range(0, columns).Select(x => Sign(board.GetPieceIdAtPosition(x, y, Match3Constants.MATCHABLE_LAYER))))));

    static string Sign(int id) => id == -1 ? "." : signs.FirstOrDefault(s => s.Value == id).Key is var sign and not '\0' ? sign.ToString() : $"<{id}>";
}
