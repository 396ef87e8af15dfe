/*
 * Walks the game from screen to screen and prints a row for each way, with its frames, the late
 * ones, the slowest, and the seconds until the new screen can be used. The tables hold a name, an
 * action and the state it must lead to; each way starts where the one before it ended, so their
 * order matters. Taps, keys and waiting all advance the game through Step, which fills times and
 * sets lifted for the row being measured.
 */
using System.Diagnostics;
using Desktop;
using Drive;
using Match3Base;
using PricklePear;
using ZKQuorl.Flow;

namespace Bench;

/// <summary>The ways from screen to screen: whether every frame comes in time, also when a screen opens for the first time.</summary>
sealed class WaysBench(OpenGame game)
{
    /// <summary>
    /// Longest is in milliseconds, Frame in seconds. The limit lies just below the 16.7 ms that a
    /// frame has at 60 a second.
    /// </summary>
    const double Longest = 16, Frame = 1 / 60.0;

    (string Name, Action Does, string To)[] AtHome =>
    [
        ("home to settings", Tap("Settings"), "SETTINGS"),
        ("settings to languages", Tap("Languages"), "LANGUAGES"),
        ("another language", Tap("Deutsch"), "LANGUAGES"),
        ("the first one again", Tap("English"), "LANGUAGES"),
        ("languages to settings", Back, "SETTINGS"),
        ("settings to home", Tap("Settings/Close"), "HOME"),
        ("home to the question whether to quit", Back, "QUIT"),
        ("back to home", Tap("Stay"), "HOME"),
    ];

    (string Name, Action Does, string To)[] InTheHouse =>
    [
        ("house to the popup before a level", Tap("Play"), "PRE_GAME"),
        ("into the level", Tap("PreGame/Play"), "MATCH3"),
        ("out of moves", End("lose"), "OUT_OF_MOVES"),
        ("to the popup for another try", Back, "RETRY"),
        ("into the level again", Tap("Retry/Play"), "MATCH3"),
        ("to what was won", End("win"), "POST_BONUS"),
        ("on to the house", Tap("Next"), "HOUSE"),
        ("house to the popup before the next level", Tap("Play"), "PRE_GAME"),
        ("into the next level", Tap("PreGame/Play"), "MATCH3"),
        ("level to the question whether to leave", Tap("Corner/GiveUp"), "MATCH3_GIVE_UP"),
        ("level to the house", Tap("GiveUp/GiveUp"), "HOUSE"),
    ];

    (string Name, Action Does, string To)[] ToTheNextHouse =>
    [
        ("house to the map, with its story", Tap("Map"), "INTRODUCTION"),
        ("to the question whether to skip it", Back, "INTRODUCTION"),
        ("to the map", Tap("Skip"), "MAP"),
        ("into a new house", Tap("HouseUnderWay/Enter"), "DIALOG"),
    ];

    readonly List<double> times = [];
    readonly Pace pace = new();
    long lifted;

    public void Print()
    {
        Console.WriteLine($"{"ways, but not what a shut curtain hides",-44}{"frames",12}{"over 16 ms",12}{"slowest ms",12}{"touchable s",12}");
        Print(AtHome);
        // Walked only once, as no way in the tables leads from the house back to the home screen.
        Print([("home to the house", Tap("Play"), "HOUSE")], "first");
        Print(InTheHouse);
        Console.WriteLine();
    }

    public void PrintNextHouse()
    {
        Ending.Reach(new("", 0, "reach", "house 2"));
        Print(ToTheNextHouse, "first");
        Console.WriteLine();
    }

    void Print((string Name, Action Does, string To)[] ways, params string[] rounds)
    {
        // Without named rounds a table is walked twice, to compare a first opening with a later
        // one. Such a table has to end on the screen where it begins, as AtHome does with HOME and
        // InTheHouse with HOUSE.
        foreach (string time in rounds is [] ? ["first", "again"] : rounds)
            foreach (var (name, does, to) in ways)
            {
                times.Clear();
                // Only a provisional start: Step sets it anew when a lifted finger or a pressed
                // key comes. For ways made by End, which sends no input through Step, it stands.
                lifted = Stopwatch.GetTimestamp();
                does();
                game.Until(() => Game.State == to && ZKMachina.Instance.IsIdle, () => Step([]));
                // Read before Arrive, so the frames stepped there count among the frames but not
                // in these seconds.
                double seconds = Stopwatch.GetElapsedTime(lifted).TotalSeconds;
                game.Arrive(to, () => Step([]));
                Console.WriteLine($"  {name + ", " + time,-42}{times.Count,12}{times.Count(t => t > Longest),12}{times.Max(),12:0.0}{seconds,12:0.00}");
            }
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
        // Comes before the clock is read, so its own time isn't counted as part of the frame.
        pace.Next(Frame);
        long start = Stopwatch.GetTimestamp();
        // A way begins when the finger is lifted, or with the key.
        if (events is [{ Kind: InputKind.Up or InputKind.KeyDown }]) lifted = start;
        game.Step(events);
        double time = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        // Frames under a shut curtain are left out of the list, while the seconds of the way go on
        // through them.
        if (!Scenes.All<GardenCurtain>().Exists(c => c.IsShut)) times.Add(time);
    }
}
