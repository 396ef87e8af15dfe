using Match3Base;

namespace Drive;

/// <summary>A board with nearly everything on it that a board can hold.</summary>
static class BusyBoard
{
    // Numbers are pieces; ? a fruit, .. no cell, V a gate. Before a colon: what lies over the fruit.
    static readonly string[] level =
    [
        "..  ?   37  ?   ?   163 ?   ?   120 ?   ..",
        "?   ?   ?   73  ?   ?   162 ?   ?   ?   ?",
        "50  ?   190 ?   42  ?   ?   143 ?   71  ?",
        "?   ?   ?   ?   ?   90  9:  ?   ?   ?   181",
        "?   ?   ?   ?   ?   ?   ?   ?   ?   ?   ?",
        "?   ?   ?   ?   ?   ?   ?   9:  9:  ?   ?",
        "170 ?   ?   ?   60  ?   ?   ..  70  101 100",
        "171 170 ?   ?   38  ?   30  130 ?   31  32",
        "..  112 111 V   34  ?   35  V   33  148 ..",
    ];

    static readonly Dictionary<char, int> grounds = new() { ['M'] = 36, ['L'] = 11, ['b'] = 46, ['c'] = 47 };
    static readonly string[] ground = ["...........", "...........", "...........", "MMLL....cc.", "MMLL....cbb", "ML.......bb", ".LL........", "...........", "..........."];

    static readonly Dictionary<(int, int), Direction> belt = new()
    {
        [(4, 4)] = Direction.Right, [(5, 4)] = Direction.Right, [(6, 4)] = Direction.Down, [(6, 5)] = Direction.Left, [(5, 5)] = Direction.Left, [(4, 5)] = Direction.Up,
    };

    public static StageConfig Draw()
    {
        var stage = new StageConfig { Name = "busy", NumberOfMoves = 30, TeleportEntries = [new() { TeleportIn = new(7, 5), TeleportOut = new(7, 7) }] };
        for (int y = 0; y < 9; y++)
        {
            var cells = level[y].Split(' ', StringSplitOptions.RemoveEmptyEntries);
            for (int x = 0; x < 11; x++) stage.GridTiles.Add(Cell(x, y, cells[x]));
        }
        foreach (int fruit in new[] { 2, 3, 4, 5, 6, 7 }) stage.PiecesProbability.Add(new() { PieceId = fruit, Probability = 20 });
        stage.CollectGoals.Add(new() { PieceId = 3, Amount = 20 });
        stage.CollectTreasures.Add(new() { TreasureConfigId = 1, Center = new(2.5f, 5.5f), Dimension = new(2, 2), Positions = [new(2, 5), new(3, 5), new(2, 6), new(3, 6)] });
        return stage;
    }

    static TileEntry Cell(int x, int y, string sign)
    {
        int piece = sign is ".." ? 1 : int.TryParse(sign, out int id) ? id : -1;
        var cell = new TileEntry(x, y)
        {
            PiecesId = [sign == "9:" ? 9 : -1, piece, grounds.GetValueOrDefault(ground[y][x], -1), -1],
            IsSpawner = piece != 1 && y == (x is 0 or 10 ? 1 : 0), IsVanish = sign == "V",
        };
        if (belt.TryGetValue((x, y), out var way)) (cell.IsPreIdleMoving, cell.PreIdleDirection) = (true, way);
        return cell;
    }
}
