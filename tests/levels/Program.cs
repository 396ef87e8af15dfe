using System.Diagnostics;
using Levels;
using Match3.Tests;

_ = new World { WaitsForLoads = true, Calendar = new GameTime() };
if (Options.Parse(args) is not { } options) return 1;
TestStage.Catalogue();
// The player explains every move.
Log.Written += static line =>
{
    if (line.Level > LogLevel.Info) Console.Error.WriteLine(line);
};
if (options.WatchedSeconds > 0) return new WatchedPlay(options.Seed).Play(options.Stages, options.WatchedSeconds);
if (options.RandomMoves == 0)
{
    Report.Run(options);
    return 0;
}

long start = Stopwatch.GetTimestamp();
var chaos = new Chaos(options.Seed);
var faults = chaos.Play(options.Stages, options.RandomMoves);
foreach (var fault in faults) Console.WriteLine(fault);
Console.WriteLine($"{chaos.Moves:#,0} moves, {chaos.Won} matches won, {chaos.Lost} lost, {faults.Count} faults, {Stopwatch.GetElapsedTime(start).TotalSeconds:0} s");
return faults.Count;

/// <summary>The clock has a say in chance, and the same seed must play the same.</summary>
sealed class GameTime : TimeProvider
{
    public override DateTimeOffset GetUtcNow() => DateTimeOffset.UnixEpoch.AddSeconds(Time.Total);
}
