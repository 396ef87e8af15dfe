using System.Diagnostics;
using System.Globalization;
using Career;

const string Usage = """
    --seed 3     the same seed gives the same life
    --offers .2  so much of what is offered for money is bought
    --kills 0    so often the game is killed at any moment, and goes on with what it has stored
    --like DIR   decorates as a player did on the screen, who left DIR/before and DIR/after, and compares
    """;

int seed = 1, kills = 0;
float offers = .2f;
string? folder = null, like = null;
for (int i = 0; i < args.Length; i += 2)
    switch (args[i], args.ElementAtOrDefault(i + 1))
    {
        case ("--seed", { } value): seed = int.Parse(value); break;
        case ("--offers", { } value): offers = float.Parse(value, CultureInfo.InvariantCulture); break;
        case ("--kills", { } value): kills = int.Parse(value); break;
        case ("--like", { } value): like = value; break;
        case ("--goes-on-in", { } value): folder = value; break;
        default: Console.Error.WriteLine(Usage); return 1;
    }
Log.Written += line => { if (line.Level >= LogLevel.Warning) Console.WriteLine(line); };
if (folder is not null) return Victim.Live(folder, seed);
if (like is not null)
{
    var different = Twin.Compare(like);
    different.ForEach(Console.WriteLine);
    return different.Count;
}

long start = Stopwatch.GetTimestamp();
// In memory, where there is such a folder: a life holds thousands of writes, and each waits for the disk.
folder = Path.Combine(Directory.Exists("/dev/shm") ? "/dev/shm" : Path.GetTempPath(), $"career-{Environment.ProcessId}");
Directory.CreateDirectory(folder);
try
{
    if (!Victim.Kill(folder, seed, kills)) return 1;
    var life = new Life(folder, seed + kills, offers);
    while (life.Live()) { }
    Console.WriteLine(life.Sum());
    life.Finish(isWhole: kills == 0);
    Console.WriteLine($"{life.Won} levels won, {life.Lost} lost, {life.Days:0.0} days, {life.Waited} of them waited for coins, {life.Starts} starts, the last in {OpenGame.LoadTime.TotalMilliseconds:0} ms, {Stopwatch.GetElapsedTime(start).TotalSeconds:0.0} s");
    foreach (var problem in life.Problems) Console.WriteLine(problem);
    return life.Problems.Count;
}
finally { Directory.Delete(folder, true); }
