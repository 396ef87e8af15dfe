using System.Diagnostics;
using static System.FormattableString;

namespace Levels;

/// <summary>Prints how hard each stage is. The speed goes beside the table, which is the same every time.</summary>
static class Report
{
    public static void Run(Options options)
    {
        Console.WriteLine($"{"stage",-10}{"won",7}{"knowing",9}{"moves",8}{"9 of 10",9}{"7 of 10",9}{"half",6}{"shuffles",10}{"specials",10}{"lost: moves",13}{"shuffles",10}{"got away",10}");
        var lines = new List<string>();
        foreach (var stage in options.Stages)
        {
            if (StageCheck.Problems(stage, PieceConfig.Match3Pieces) is { Count: > 0 } problems) Console.WriteLine($"{stage.Name}: {string.Join("; ", problems)}");
            else lines.Add(Play(stage, options));
        }
        if (options.Table is { } file) File.WriteAllText(file, Table(lines));
    }

    static string Play(StageConfig stage, Options options)
    {
        long start = Stopwatch.GetTimestamp();
        var attempts = Play(stage, options, knowsWhatFalls: false);
        double seconds = Stopwatch.GetElapsedTime(start).TotalSeconds;
        double won = Share(attempts, a => a.won), moves = attempts.Average(a => a.moves), knowing = Share(Play(stage, options, knowsWhatFalls: true), a => a.won);
        Console.WriteLine(
            Invariant($"{stage.Name,-10}{won,6:0}%{knowing,8:0}%{moves,8:0.0}{Needed(attempts, .9),9}{Needed(attempts, .7),9}{Needed(attempts, .5),6}")
            + Invariant($"{attempts.Average(a => a.shuffles),10:0.00}{attempts.Average(a => a.specialPiecesCreated),10:0.0}")
            + Invariant($"{Lost(GameOverType.OutOfMoves),12:0}%{Lost(GameOverType.TooManyShuffles),9:0}%{Lost(GameOverType.BubbleScape),9:0}%"));
        Console.Error.WriteLine($"{stage.Name,-10}{attempts.Sum(a => a.moves) / seconds,10:#,0} moves a second");
        return Invariant($"| {stage.Id}{(stage.HardLevel ? ", hard" : "")} | {Lesson(stage)} | {Goals(stage)} | {(stage.NumberOfMoves < 0 ? "∞" : stage.NumberOfMoves)} | {won:0} % | {knowing:0} % | {moves:0.0} |");

        double Lost(GameOverType how) => Share(attempts, a => a.Loss == how);
    }

    static List<AutomaticPlayerOutput> Play(StageConfig stage, Options options, bool knowsWhatFalls)
    {
        Random.Seed(options.Seed);
        var runner = new AutomaticPlayerRunner();
        AtOnce.Run(runner.RunAllAttempts(new()
        {
            StageToTest = stage,
            NumberOfMovesToTest = options.Moves ?? stage.NumberOfMoves,
            NumberOfAttempts = options.Attempts,
            Intelligence = options.Intelligence,
            Wavering = options.Wavering,
            KnowsWhatFalls = knowsWhatFalls,
            Balancing = stage.DynamicBalancing,
        }, null));
        return runner.Outputs;
    }

    static string Lesson(StageConfig stage) => string.Join(' ', stage.GetStageInfo().SpotlightTags.Select(term => Localisation.Text(term)));

    static string Goals(StageConfig stage)
    {
        var goals = stage.CollectGoals.Select(goal => $"{goal.Amount} {PieceConfig.Match3Pieces.entries.Find(kind => kind.Id == goal.PieceId)!.Name.Replace('_', ' ')}");
        if (stage.CollectTreasures.Count > 0) goals = goals.Append($"{stage.CollectTreasures.Count} treasures");
        return string.Join(", ", goals);
    }

    static double Share(List<AutomaticPlayerOutput> attempts, Func<AutomaticPlayerOutput, bool> which) => 100.0 * attempts.Count(which) / attempts.Count;

    /// <summary>With how many moves this share of the players would have won.</summary>
    static string Needed(List<AutomaticPlayerOutput> attempts, double share)
    {
        int[] moves = [.. attempts.Where(a => a.won).Select(a => a.moves).Order()];
        int place = (int)Math.Ceiling(share * attempts.Count) - 1;
        return place < moves.Length ? Invariant($"{moves[place]}") : "-";
    }

    static string Table(List<string> lines) => $"""
        # The stages, and how hard they are

        The automatic player, who is as good as most people, played each of them. `tests/levels` writes this page:

        ```sh
        dotnet run -c Release --project tests/levels -- --stages all --attempts 400 --seed 7 --table content/stages.md
        ```

        A new rule comes every fourth stage or so, in an easy one after a hard one. Whatever else is new keeps to a rule that the player knows by then.
        Levels are balanced by the share that is won. The next column is that of a player who knows which fruit will fall: where the two differ much, luck decides.
        The last column tells how many moves a game took on average, won or lost.

        | stage | teaches | to collect | moves | won | knowing what falls | moves played |
        | ---: | --- | --- | ---: | ---: | ---: | ---: |
        {string.Join('\n', lines)}

        """;
}
