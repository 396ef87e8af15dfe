using System.Diagnostics;
using Desktop;

namespace Bench;

/// <summary>How long a new process takes to its first whole picture, and how much memory it has then.</summary>
static class StartBench
{
    const string Child = "--first-picture";

    public static bool IsChild(string[] arguments) => arguments is [Child, _];

    public static void Print()
    {
        Console.WriteLine($"{"start: 1280 x 720",-44}{"first ms",12}{"memory MB",12}");
        string folder = Directory.CreateTempSubdirectory("bench").FullName;
        foreach (string run in (string[])["cold", "warm", "warm again"])
        {
            using var child = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, [Child, folder]) { RedirectStandardOutput = true })!;
            Console.WriteLine($"  {run,-42}{child.StandardOutput.ReadToEnd().Trim()}");
            child.WaitForExit();
        }
        Directory.Delete(folder, true);
    }

    public static void Show(string folder)
    {
        using var machine = new Machine("Bench", folder, (1280, 720));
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
        using var self = Process.GetCurrentProcess();
        Console.WriteLine($"{(DateTime.Now - self.StartTime).TotalMilliseconds,12:0}{self.WorkingSet64 >> 20,12}");
    }
}
