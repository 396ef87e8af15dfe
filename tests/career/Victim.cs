using System.Diagnostics;

namespace Career;

/// <summary>A life in a process of its own, which is killed.</summary>
static class Victim
{
    const string Begins = "begins";
    const int LongestLife = 3000;

    public static int Live(string folder, int seed)
    {
        Console.WriteLine(Begins);
        var life = new Life(folder, seed);
        while (life.Live()) { }
        foreach (var problem in life.Problems) Console.WriteLine(problem);
        return life.Problems.Count;
    }

    /// <summary>False when one of them found something wrong with what the one before had left.</summary>
    public static bool Kill(string folder, int seed, int times)
    {
        var chance = new Generator(seed);
        for (int i = 0; i < times; i++)
        {
            var start = new ProcessStartInfo(Environment.ProcessPath!) { RedirectStandardOutput = true };
            // Started by the runtime's own program, the first argument says which game.
            if (Path.GetFileNameWithoutExtension(Environment.ProcessPath) == "dotnet") start.ArgumentList.Add(typeof(Victim).Assembly.Location);
            foreach (var argument in new[] { "--goes-on-in", folder, "--seed", $"{seed + i}" }) start.ArgumentList.Add(argument);
            using var victim = Process.Start(start)!;
            victim.StandardOutput.ReadLine();
            Thread.Sleep(chance.Range(0, LongestLife));
            bool isOver = victim.HasExited;
            victim.Kill();
            var said = victim.StandardOutput.ReadToEnd();
            if (said == "" && isOver) break;
            if (said == "") continue;
            Console.WriteLine($"After {i} kills:\n{said}");
            return false;
        }
        return true;
    }
}
