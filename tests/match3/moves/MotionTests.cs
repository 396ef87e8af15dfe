/*
 * Lets a computer player make up to 150 moves on a stage and compares the view with the rules
 * after them. Stages supplies the numbers 1 to 13: the first twelve are loaded from resources, and
 * the last is built by Busy from the tables below. A move that leaves a difference, logs a warning
 * or takes too long fails the test with the board before and after it. The tables level, ground
 * and belt are read by the same coordinates, so they have to keep the same size and orientation.
 */
namespace Match3.Tests;

/// <summary>The board shows what the match does, and ends as the match says.</summary>
public sealed class MotionTests
{
    [Theory]
    [MemberData(nameof(Stages))]
    public void Try(int number)
    {
        var world = new World();
        var stage = Resources.Load<StageConfig>($"Match3/Configs/Stages/Stage{Math.Min(number, 12)}")!;
        // Works on a copy so that the loaded resource keeps its own moves and goals.
        stage = stage.Copy(); stage.NumberOfMoves = 200;
        // Raises the goals for ids below 8, so that the match isn't won after a few moves.
        foreach (var g in stage.CollectGoals) if (g.PieceId < 8) g.Amount = 5000;
        if (number == 13) stage = Busy();
        var log = new List<string>();
        // Info lines and lines that mention drinks are let through. What remains in the list
        // counts as a failure.
        void Hear(LogLine l) { if (l.Level is not LogLevel.Info && !l.ToString().Contains("Drinks")) log.Add(l.ToString()); }
        Log.Written += Hear;
        VisibleMatch match; try { match = new VisibleMatch(stage, number);} catch (Exception e) { Assert.Fail(e + string.Join('\n', log)); return; }
        Assert.True(match.Settle(), string.Join('\n', log));
        List<MatchHint> hints = [];
        for (int i = 0; i < 150; i++)
        {
            hints.Clear();
            match.Board.GetMatchHintsForAIPlayer(hints, 20, false);
            if (hints.Count == 0 || match.Turns.Match3GoalsController.HasCompletedAllGoals()) break;
            // The match was created with the stage number as its seed, so the same stage draws the
            // same moves again.
            var hint = hints[Random.Range(0, hints.Count)];
            string before = match.Board.Picture(11, 9);
            // Center marks a special piece that is set off in place, so it has no second cell to
            // swap with.
            if (hint.Direction == Direction.Center) match.Turns.OnDestroySpecialWithDoubleTap(hint.PieceToSwap);
            else match.Swap(hint.PieceToSwap.x, hint.PieceToSwap.y, hint.Direction);
            int f = Time.Frame;
            bool ok = match.Settle(1 / 60f, 1500);
            int frames = Time.Frame - f;
            if (match.Turns.Match3GoalsController.HasCompletedAllGoals()) break;
            // At 60 frames a second, 600 frames are ten seconds for one move.
            if (!ok || match.Differences() != "" || log.Count > 0 || frames > 600)
                Assert.Fail($"{i} {hint.PieceToSwap} {hint.Direction} ok {ok} {frames}\n{match.Differences()}\n{string.Join('\n', log)}\n{before}\n{match.Board.Picture(11, 9)}");
        }
        Log.Written -= Hear;
    }

    /// <summary>
    /// Nine rows of eleven cells. A number is a piece id, ".." is written as id 1, "9:" is a chain
    /// with no piece set, V is an exit, and ? leaves the piece open.
    /// </summary>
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

    /// <summary>
    /// Six cells form a closed loop, right along row 4 and back along row 5. Each direction must
    /// lead to another cell of the belt.
    /// </summary>
    static readonly Dictionary<(int, int), Direction> belt = new()
    {
        [(4, 4)] = Direction.Right, [(5, 4)] = Direction.Right, [(6, 4)] = Direction.Down, [(6, 5)] = Direction.Left, [(5, 5)] = Direction.Left, [(4, 5)] = Direction.Up,
    };

    static StageConfig Busy()
    {
        // The teleport leads past the ".." at (7,6), which cuts column 7 in two.
        var stage = new StageConfig { Name = "busy", NumberOfMoves = 230, TeleportEntries = [new() { TeleportIn = new(7, 5), TeleportOut = new(7, 7) }] };
        for (int y = 0; y < 9; y++)
        {
            var cells = level[y].Split(' ', StringSplitOptions.RemoveEmptyEntries);
            for (int x = 0; x < 11; x++)
            {
                string sign = cells[x];
                int piece = sign is ".." ? 1 : int.TryParse(sign, out int id) ? id : -1;
                // The entries of PiecesId are layers: chain, piece, ground and an empty last one.
                // Columns 0 and 10 begin with "..", so their spawner is in row 1 instead of row 0.
                var cell = new TileEntry(x, y) { PiecesId = [sign == "9:" ? 9 : -1, piece, grounds.GetValueOrDefault(ground[y][x], -1), -1], IsSpawner = piece != 1 && y == (x is 0 or 10 ? 1 : 0), IsVanish = sign == "V" };
                if (belt.TryGetValue((x, y), out var way)) (cell.IsPreIdleMoving, cell.PreIdleDirection) = (true, way);
                stage.GridTiles.Add(cell);
            }
        }
        foreach (int fruit in new[] { 2, 3, 4, 5, 6, 7 }) stage.PiecesProbability.Add(new() { PieceId = fruit, Probability = 20 });
        stage.CollectGoals.Add(new() { PieceId = 3, Amount = 2000 });
        // Center is the middle of the four positions: columns 2 and 3 give 2.5, rows 5 and 6 give
        // 5.5. Only (2,6) of them has a ground sign.
        stage.CollectTreasures.Add(new() { TreasureConfigId = 1, Center = new(2.5f, 5.5f), Dimension = new(2, 2), Positions = [new(2, 5), new(3, 5), new(2, 6), new(3, 6)] });
        return stage;
    }

    public static IEnumerable<object[]> Stages() => Enumerable.Range(1, 13).Select(i => new object[] { i });
}
