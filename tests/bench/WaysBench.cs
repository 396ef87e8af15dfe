using System.Diagnostics;
using Drive;
using Match3Base;

namespace Bench;

/// <summary>The ways from screen to screen: whether every frame comes in time, also when a screen opens for the first time.</summary>
sealed class WaysBench(OpenGame game)
{
    const double Longest = 16;

    (string Name, Action Does, string To)[] Ways =>
    [
        ("home to settings", Tap("Settings"), "SETTINGS"),
        ("settings to languages", Tap("Languages"), "LANGUAGES"),
        ("another language", Tap("Deutsch"), "LANGUAGES"),
        ("the first one again", Tap("English"), "LANGUAGES"),
        ("languages to settings", Back, "SETTINGS"),
        ("settings to home", Tap("Settings/Close"), "HOME"),
        ("home to the question whether to quit", Back, "QUIT"),
        ("back to home", Tap("Stay"), "HOME"),
        ("home to the popup before a level", Tap("Play"), "PRE_GAME"),
        ("into the level", Tap("PreGame/Play"), "MATCH3"),
        ("out of moves", End("lose"), "OUT_OF_MOVES"),
        ("to the popup for another try", Back, "RETRY"),
        ("into the level again", Tap("Retry/Play"), "MATCH3"),
        ("to what was won", End("win"), "POST_BONUS"),
        ("on to the popup before the next level", Tap("Next"), "PRE_GAME"),
        ("into the next level", Tap("PreGame/Play"), "MATCH3"),
        ("level to the question whether to leave", Tap("Corner/GiveUp"), "MATCH3_GIVE_UP"),
        ("level to home", Tap("GiveUp/GiveUp"), "HOME"),
    ];

    readonly List<double> times = [];

    public void Print()
    {
        Console.WriteLine($"{"ways, but not what a shut curtain hides",-44}{"frames",12}{"over 16 ms",12}{"slowest ms",12}");
        foreach (string time in (string[])["first", "again"])
            foreach (var (name, does, to) in Ways)
            {
                times.Clear();
                does();
                game.Arrive(to, () => Step([]));
                Console.WriteLine($"  {name + ", " + time,-42}{times.Count,12}{times.Count(t => t > Longest),12}{times.Max(),12:0.0}");
            }
        Console.WriteLine();
    }

    Action Tap(string button) => () => game.Tap(button, Step);

    static Action End(string how) => () => Ending.Force(new("", 0, "end", how));

    void Back()
    {
        Step([new(InputKind.KeyDown, Key: Key.Escape)]);
        Step([new(InputKind.KeyUp, Key: Key.Escape)]);
    }

    void Step(IReadOnlyList<InputEvent> events)
    {
        long start = Stopwatch.GetTimestamp();
        game.Step(events);
        double time = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        if (!Scenes.All<GardenCurtain>().Exists(c => c.IsShut)) times.Add(time);
    }
}
