namespace Match3.Tests;

/// <summary>Whole matches, played by the machine on a board with all its motions.</summary>
public sealed class WholeMatchTests
{
    readonly World world = new();

    /// <summary>Nearly everything that a board can hold.</summary>
    static StageConfig Busy()
    {
        var stage = TestStage.Draw("""
            #?W??f??s?#
            ???-??d????
            h?e?b??w?o?
            ?????m????S
            ???????????
            ???????????
            g???t??#+Ll
            rg??p?*M?54
            #nN?2?1?3i#
            """, new()
        {
            ['W'] = 37, ['f'] = 163, ['s'] = 120, ['d'] = 162, ['h'] = 50, ['e'] = 190, ['b'] = 42, ['w'] = 143, ['m'] = 90, ['S'] = 181, ['g'] = 170, ['r'] = 171, ['t'] = 60,
            ['p'] = 38, ['L'] = 101, ['l'] = 100, ['M'] = 130, ['5'] = 31, ['4'] = 32, ['3'] = 33, ['2'] = 34, ['1'] = 35, ['n'] = 112, ['N'] = 111, ['i'] = 148,
        });
        for (int x = 0; x < 11; x++) stage.At(x, x is 0 or 10 ? 1 : 0).IsSpawner = true;
        foreach (var (x, y) in new[] { (6, 3), (7, 5), (8, 5) }) stage.At(x, y).PiecesId[0] = 9;
        for (int x = 0; x < 4; x++) stage.At(x, 5).PiecesId[2] = stage.At(x, 4).PiecesId[2] = x < 2 ? 36 : 11;
        for (int x = 8; x < 11; x++) stage.At(x, 4).PiecesId[2] = x == 8 ? 47 : 46;
        foreach (var (x, y, way) in new[] { (4, 4, Direction.Right), (5, 4, Direction.Down), (5, 5, Direction.Left), (4, 5, Direction.Up) })
            (stage.At(x, y).IsPreIdleMoving, stage.At(x, y).PreIdleDirection) = (true, way);
        (stage.At(3, 8).IsVanish, stage.At(7, 8).IsVanish) = (true, true);
        stage.TeleportEntries = [new() { TeleportIn = new(7, 5), TeleportOut = new(7, 7) }];
        stage.CollectGoals.Add(new() { PieceId = 37, Amount = 3 });
        stage.CollectTreasures.Add(new() { TreasureConfigId = 1, Center = new(2.5f, 4.5f), Dimension = new(2, 2), Positions = [new(2, 4), new(3, 4), new(2, 5), new(3, 5)] });
        return stage;
    }

    static StageConfig StageOf(int number) => number == 0 ? Busy() : Resources.Load<StageConfig>($"Match3/Configs/Stages/Stage{number}")!.Copy();

    [Theory]
    [InlineData(0, 0, 1), InlineData(0, 0, 10), InlineData(5, 20, 10), InlineData(12, 0, 10), InlineData(24, 5, 10)]
    public void WhatIsSeenIsWhatIs(int number, float intelligence, float speed)
    {
        const int Moves = 60;
        var stage = StageOf(number);
        stage.NumberOfMoves = Moves;
        // It is never won: all moves are played.
        stage.CollectGoals.Add(new() { PieceId = 2, Amount = 9999 });
        List<string> wrong = [];
        void Hear(LogLine line)
        {
            if (line.Level == LogLevel.Error) wrong.Add(line.ToString());
        }

        Log.Written += Hear;
        try
        {
            var match = new VisibleMatch(stage, number);
            int thingsBefore = 0;
            match.Turns.OnStabilize += () =>
            {
                if (match.Differences() is { Length: > 0 } differences) wrong.Add($"With {match.Turns.MoveCounter} moves left:\n{differences}");
                if (match.Turns.MoveCounter == Moves / 2) thingsBefore = Things();
            };
            Time.Scale = speed;
            AIMatch3Controller.ForVisualBoard(match.Turns, intelligence).PlayOnVisualBoard();
            match.Until(() => wrong.Count > 0 || match.Turns.MoveCounter == 0 && match.State == "Idle" && !match.Animations.IsAnyAnimationRunning, "all moves are played");
            Assert.Empty(wrong);
            Assert.InRange(Things(), 1, thingsBefore * 1.2);
        }
        finally { Log.Written -= Hear; }
    }

    /// <summary>Whatever a move leaves behind shows here. What waits in pools doesn't count: it is used again.</summary>
    static int Things() => Scenes.All<Component>().Count;
}
