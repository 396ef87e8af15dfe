using System.Diagnostics;
using Career;

const string Usage = """
    --seed 3     the same seed gives the same life
    --kills 0    so often the game is killed at any moment, and goes on with what it has stored
    """;

int seed = 1, kills = 0;
string? folder = null;
for (int i = 0; i < args.Length; i += 2)
    switch (args[i], args.ElementAtOrDefault(i + 1))
    {
        case ("--seed", { } value): seed = int.Parse(value); break;
        case ("--kills", { } value): kills = int.Parse(value); break;
        case ("--goes-on-in", { } value): folder = value; break;
        default: Console.Error.WriteLine(Usage); return 1;
    }
Log.Written += line => { if (line.Level >= LogLevel.Warning) Console.WriteLine(line); };
if (folder is not null) return Victim.Live(folder, seed);

long start = Stopwatch.GetTimestamp();
folder = Directory.CreateTempSubdirectory("career").FullName;
try
{
    if (!Victim.Kill(folder, seed, kills)) return 1;
    var life = new Life(folder, seed + kills);
    while (life.Live()) { }
    Console.WriteLine(life.Sum());
    life.Finish(isWhole: kills == 0);
    Console.WriteLine($"{life.Won} levels won, {life.Lost} lost, {life.Days:0.0} days, {life.Starts} starts, {Stopwatch.GetElapsedTime(start).TotalSeconds:0.0} s");
    foreach (var problem in life.Problems) Console.WriteLine(problem);
    return life.Problems.Count;
}
finally { Directory.Delete(folder, true); }
