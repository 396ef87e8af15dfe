/*
 * Measures the start of a process by launching this same program again as a child, nine times:
 * three goals with three runs each. Print is the parent's side and passes the goal and a shared
 * temporary folder as arguments, by which IsChild knows a child. Show is the child's side: it
 * reaches the goal, writes one marked line with time and memory, and exits. The parent picks that
 * line out of all that the child has written.
 */
using System.Diagnostics;
using Desktop;
using PricklePear;

namespace Bench;

/// <summary>How long a new process takes to its first whole picture, to the home screen and into a level, and how much memory it has then.</summary>
static class StartBench
{
    const string FirstPicture = "--first-picture", Home = "--home", Level = "--level";

    // The game says much, too.
    const string Result = "result:";

    public static bool IsChild(string[] arguments) => arguments is [FirstPicture or Home or Level, _];

    public static void Print()
    {
        Console.WriteLine($"{"start: 1280 x 720",-44}{"first ms",12}{"memory MB",12}");
        string folder = Directory.CreateTempSubdirectory("bench").FullName;
        foreach (string what in (string[])[FirstPicture, Home, Level])
            foreach (string run in (string[])["cold", "warm", "warm again"])
            {
                using var child = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, [what, folder]) { RedirectStandardOutput = true })!;
                // ReadToEnd returns when the child closes its output, so it comes before
                // WaitForExit: a child blocked on a full pipe would never exit. The slice drops
                // the dashes, so "--first-picture" is shown as "first picture".
                Console.WriteLine($"  {what[2..].Replace('-', ' ') + ", " + run,-42}{child.StandardOutput.ReadToEnd().Split('\n').Last(l => l.StartsWith(Result))[Result.Length..]}");
                child.WaitForExit();
            }
        Directory.Delete(folder, true);
    }

    public static void Show(string what, string folder)
    {
        if (what == Home) ShowHome(folder);
        else if (what == Level) new OpenGame(folder).Play();
        else ShowPicture(folder);
        using var self = Process.GetCurrentProcess();
        // Counts from the moment the system started the process, so the runtime's own start is
        // included. Shifting by 20 turns bytes into whole megabytes: 209715200 becomes 200.
        Console.WriteLine($"{Result}{(DateTime.Now - self.StartTime).TotalMilliseconds,12:0}{self.WorkingSet64 >> 20,12}");
        Console.Out.Flush();
        Environment.Exit(0);
    }

    /// <summary>In frames as long as they take: the splash has its time, too.</summary>
    static void ShowHome(string folder)
    {
        var machine = Game.Start(new() { DataFolder = folder, Unseen = (1280, 720) });
        machine.World.WaitsForLoads = false;
        for (long last = Stopwatch.GetTimestamp(); Game.State != "HOME";)
        {
            long now = Stopwatch.GetTimestamp();
            // A slow frame moves the game on by just as much: after 80 ms the next one gets .08.
            machine.Frame((float)Stopwatch.GetElapsedTime(last, now).TotalSeconds, []);
            last = now;
        }
    }

    static void ShowPicture(string folder)
    {
        var machine = new Machine("Bench", folder, (1280, 720));
        new SceneObject("Canvas")
        {
            new Canvas(),
            new("Garden") { Rect.Filling(0), new Image("scenes/garden") },
            new("Crest") { Rect.At(Anchor.Middle, 0, 60, 400, 400), new Image("logo/crest") },
            new("Title") { Rect.At(Anchor.Bottom, 0, 120, 1400, 140), new Text("PricklePear Cottage") { Size = 112, EdgeWidth = .08f } },
        }.Live();
        do machine.Frame(1 / 60f, []);
        while (!machine.World.IsIdle);
        machine.Frame(1 / 60f, []);
    }
}
