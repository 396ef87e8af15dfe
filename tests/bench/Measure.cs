using System.Diagnostics;

namespace Bench;

/// <summary>Something to measure: prepared once, then stepped many times.</summary>
public sealed record Work(string Name, Func<Action> Prepare, int Steps = 2000);

/// <summary>Prints the median and the slowest twentieth of many steps, how long all processors worked for one, and what it allocates.</summary>
public static class Measure
{
    public static void Run(string title, IEnumerable<Work> works)
    {
        Console.WriteLine($"{title,-44}{"median ms",12}{"95 % under",12}{"CPU ms",12}{"bytes/step",12}");
        foreach (var work in works) Print(work);
        Console.WriteLine();
    }

    static void Print(Work work)
    {
        var step = work.Prepare();
        for (int i = 0; i < work.Steps / 4; i++) step();
        var times = new double[work.Steps];
        var worked = Environment.CpuUsage.TotalTime;
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < work.Steps; i++)
        {
            long start = Stopwatch.GetTimestamp();
            step();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        long bytes = (GC.GetAllocatedBytesForCurrentThread() - before) / work.Steps;
        double cpu = (Environment.CpuUsage.TotalTime - worked).TotalMilliseconds / work.Steps;
        Array.Sort(times);
        Console.WriteLine($"  {work.Name,-42}{times[work.Steps / 2],12:0.000}{times[work.Steps * 19 / 20],12:0.000}{cpu,12:0.000}{bytes,12}");
    }
}
