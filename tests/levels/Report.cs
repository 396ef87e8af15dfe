using System.Diagnostics;

namespace Levels;

/// <summary>Prints how hard each stage is. The speed goes beside the table, which is the same every time.</summary>
static class Report
{
    public static void Run(Options options)
    {
        Console.WriteLine($"{"stage",-10}{"won",7}{"moves",8}{"shuffles",10}{"specials",10}{"lost: moves",13}{"shuffles",10}");
        foreach (var stage in options.Stages) Play(stage, options);
    }

    static void Play(StageConfig stage, Options options)
    {
        Random.Seed(options.Seed);
        var settings = new RunSettings
        {
            StageToTest = stage,
            NumberOfMovesToTest = stage.NumberOfMoves,
            NumberOfAttempts = options.Attempts,
            Intelligence = options.Intelligence,
            Balancing = stage.DynamicBalancing,
        };
        var runner = new AutomaticPlayerRunner();
        long start = Stopwatch.GetTimestamp();
        AtOnce.Run(runner.RunAllAttempts(settings, null));
        double seconds = Stopwatch.GetElapsedTime(start).TotalSeconds;

        var attempts = runner.Outputs;
        Console.WriteLine(FormattableString.Invariant(
            $"{stage.Name,-10}{Share(attempts, a => a.won),6:0}%{attempts.Average(a => a.moves),8:0.0}{attempts.Average(a => a.shuffles),10:0.00}{attempts.Average(a => a.specialPiecesCreated),10:0.0}{Share(attempts, a => a.Loss == GameOverType.OutOfMoves),12:0}%{Share(attempts, a => a.Loss == GameOverType.TooManyShuffles),9:0}%"));
        Console.Error.WriteLine($"{stage.Name,-10}{attempts.Sum(a => a.moves) / seconds,10:#,0} moves a second");
    }

    static double Share(List<AutomaticPlayerOutput> attempts, Func<AutomaticPlayerOutput, bool> which) => 100.0 * attempts.Count(which) / attempts.Count;
}
