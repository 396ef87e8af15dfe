using System.Diagnostics;
using Match3Base;

namespace Bench;

/// <summary>The ways from screen to screen: whether every frame comes in time, also when a screen opens for the first time.</summary>
sealed class WaysBench(OpenGame game)
{
    const double Longest = 16;

    static readonly (string Name, string Button, string To)[] ways =
    [
        ("home to settings", "Settings", "SETTINGS"),
        ("settings to home", "Settings/Close", "HOME"),
        ("home to the popup before a level", "Play", "PRE_GAME"),
        ("into the level", "PreGame/Play", "MATCH3"),
        ("level to the question whether to leave", "Corner/GiveUp", "MATCH3_GIVE_UP"),
        ("level to home", "GiveUp/GiveUp", "HOME"),
    ];

    readonly List<double> times = [];

    public void Print()
    {
        Console.WriteLine($"{"ways, but not what a shut curtain hides",-44}{"frames",12}{"over 16 ms",12}{"slowest ms",12}");
        foreach (string time in (string[])["first", "again"])
            foreach (var (name, button, to) in ways)
            {
                times.Clear();
                game.Tap(button, Step);
                game.Arrive(to, () => Step([]));
                Console.WriteLine($"  {name + ", " + time,-42}{times.Count,12}{times.Count(t => t > Longest),12}{times.Max(),12:0.0}");
            }
        Console.WriteLine();
    }

    void Step(IReadOnlyList<InputEvent> events)
    {
        long start = Stopwatch.GetTimestamp();
        game.Step(events);
        double time = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        if (!Scenes.All<GardenCurtain>().Exists(c => c.IsShut)) times.Add(time);
    }
}
