using System.Diagnostics;
using Career;

int seed = args is ["--seed", var text, ..] ? int.Parse(text) : 1;
long start = Stopwatch.GetTimestamp();
var folder = Directory.CreateTempSubdirectory("career").FullName;
Log.Written += line => { if (line.Level == LogLevel.Error || line.Error is not null) Console.WriteLine(line); };
try
{
    var life = new Life(folder, seed);
    while (life.Live()) { }
    Console.WriteLine(life.Sum());
    life.Finish();
    Console.WriteLine($"{life.Won} levels won, {life.Lost} lost, {life.Days:0} days, {life.Starts} starts, {Stopwatch.GetElapsedTime(start).TotalSeconds:0.0} s");
    foreach (var problem in life.Problems) Console.WriteLine(problem);
    return life.Problems.Count;
}
finally { Directory.Delete(folder, true); }
