using System.Diagnostics;
using System.Numerics;
using Match3Base;
using Lunvik.General.Collection;
using Lunvik.House;
using Lunvik.Map;
using Lunvik.Persistence;
using PricklePear;
using ZKQuorl;
using ZKQuorl.Flow;

namespace Drive;

/// <summary>Plays the game by a file of steps, without a display.</summary>
sealed class Driver : IDisposable
{
    const float Longest = 30;
    // The world outside answers in real time, in which thousands of frames can pass; on a busy machine it takes its time.
    static readonly TimeSpan longestReal = TimeSpan.FromMinutes(1);
    const int MostMoves = 60;
    static readonly string[] WaysOn = ["Collect", "Next", "Skip"];

    readonly List<Step> steps;
    readonly List<LogLine> complaints = [];
    readonly Session game;
    readonly Hand hand;

    public Driver(List<Step> steps, string pictures)
    {
        this.steps = steps;
        Log.Written += Hear;
        game = new(pictures, Settings(steps), [.. steps.Where(static s => s.Verb == "data").Select(Save)]);
        hand = new(game);
    }

    static Dictionary<string, string> Settings(List<Step> steps)
    {
        Dictionary<string, string> settings = [];
        foreach (var step in steps)
            if (step is { Verb: "set", Words: [var key, ..] }) settings[key] = step.Rest[key.Length..].Trim();
        if (settings.ContainsKey("gifts")) return settings;
        foreach (var (key, value) in Held.Back) settings.TryAdd(key, value);
        return settings;
    }

    static string Save(Step step)
    {
        string folder = Path.Combine(Path.GetDirectoryName(Path.GetFullPath(step.File))!, step.Rest);
        return Directory.Exists(folder) ? folder : throw step.Fail($"there is no folder {folder}");
    }

    void Hear(LogLine line)
    {
        Console.WriteLine($"  {line.Level}: {line}");
        if (line.Level != LogLevel.Info) complaints.Add(line);
    }

    public void Run()
    {
        foreach (var step in steps)
        {
            try { Do(step); }
            catch (StepFailedException)
            {
                game.Shoot("failed");
                throw;
            }
        }
    }

    void Do(Step step)
    {
        switch (step.Verb)
        {
            case "data" or "set": break;
            case "tap": hand.Tap(Find(step)); break;
            case "drag" when step.Words is [var x, var y, var toX, var toY]: hand.Drag(Point(step, x, y), Point(step, toX, toY)); break;
            case "drag" when step.Words is ["right", var x, var y, var toX, var toY]: hand.Drag(Point(step, x, y), Point(step, toX, toY), InputEvent.RightButton); break;
            case "swap": Swap(step); break;
            case "play": Play(step); break;
            case "wheel" when step.Words is [var clicks, var x, var y] && float.TryParse(clicks, out float amount): hand.Wheel(Point(step, x, y), amount); break;
            case "key": hand.Press([.. step.Rest.Split('+').Select(name => Key(step, name))]); break;
            case "type": hand.Type(step.Rest); break;
            case "wait": Wait(step); break;
            case "shot": game.Shoot(step.Rest); break;
            case "restart": game.Restart(); break;
            case "save": game.Save(step.Rest); break;
            case "later": game.Clock.Move(step); break;
            case "machine": game.Move(step.Rest); break;
            case "film": game.BeginFilm(step); break;
            case "resize": game.Resize(step.Rest); break;
            case "now" when step.Words is [var key, .. var value]: game.Change(key, string.Join(' ', value)); break;
            case "visit": Visit(step); break;
            case "tell": Telling.Begin(step); break;
            case "furnish": Furnishing.Begin(step); break;
            case "end": Ending.Force(step); break;
            case "reach": Ending.Reach(step); break;
            case "earn": Ending.Earn(step); break;
            case "decorate" when step.Rest == "": Ending.Decorate(step); break;
            case "decorate": Decorate(step); break;
            case "expect" when step.Rest == "log none": ExpectSilence(step); break;
            case "expect" when step.Words is ["sound", var cue]: ExpectSound(step, cue); break;
            case "expect": Expect(step); break;
            default: throw step.Fail("there is no such step");
        }
    }

    /// <summary>Goes to the map and into a house, wherever that stands in the list. Its story is skipped.</summary>
    void Visit(Step step)
    {
        if (Game.State != "MAP") ZKMachina.Instance.DispatchTrigger(ZKMachinaTriggers.Map);
        Wait(step, static () => Game.State is "MAP" or "INTRODUCTION" && Game.IsIdle);
        if (Game.State == "INTRODUCTION") GameServices.GetService<IEventManager>()!.DispatchEvent<SkipButtonPressEvent>();
        Wait(step, static () => Game.State == "MAP" && Game.IsIdle);
        var house = Scenes.Find<MapScrollController>()!.GetHouseCellView(step.Rest)?.houseAccessButton ?? throw step.Fail("nobody can go in there");
        house.button.Click();
    }

    /// <summary>Taps on through whatever comes before the place's pin, with a picture of each, then chooses the first thing for that place.</summary>
    void Decorate(Step step)
    {
        string pin = step.Rest + "/Drop", name = step.Rest.Replace('/', '-'), seen = "";
        Wait(step, () =>
        {
            if (Sight.Find(pin) is not null) return true;
            if (!Game.IsIdle || Game.State == "HOUSE") return false;
            if (seen != Game.State) game.Shoot($"before-{name}-{seen = Game.State}");
            if (WaysOn.Select(Sight.Find).FirstOrDefault(at => at is not null) is { } on) hand.Tap(on);
            else if (Game.State == "ROOM_PRESENTATION") hand.Tap(new Vector2(Screen.Width, Screen.Height) / 2);
            return false;
        });
        hand.Tap(Find(step with { Rest = pin }));
        Wait(step, static () => Game.State == "COLLECTION_CATALOG" && Game.IsIdle);
        var purchases = GameStatus.Instance.ProgressionSystem.DecorationPurchases;
        var thing = Scenes.All<UIDecoration>().First(d => purchases.CanAfford(d.DecorationSlotPair.DecorationConfig, isRedecoration: false).Succeeded);
        hand.Tap(Find(step with { Rest = $"Content/{thing.Object.Name}" }));
        Wait(step with { Rest = ".6" });
        game.Shoot(name);
        hand.Tap(Find(step with { Rest = "Confirm" }));
    }

    Vector2 Find(Step step)
    {
        if (step.Words is [var x, var y] && float.TryParse(x, out _)) return Point(step, x, y);
        if (step.Words is ["cell", var column, var row]) return Moves.Place(Cell(step, column, row));
        // It may still be on its way to its place, and hidden for a moment.
        for (Vector2? place = null, before = null; ; game.Advance())
        {
            Wait(step, () => (place = Sight.Find(step.Rest)) is not null);
            if (place == before) return place!.Value;
            before = place;
        }
    }

    /// <summary>From the reference, which counts from the upper left, to this window, as a canvas shows it.</summary>
    static Vector2 Point(Step step, string x, string y)
    {
        if (!float.TryParse(x, out float left) || !float.TryParse(y, out float top)) throw step.Fail("a place is two numbers");
        float scale = MathF.Min(Screen.Width / 1920f, Screen.Height / 1080f);
        return new Vector2(Screen.Width, Screen.Height) / 2 + new Vector2(left - 960, 540 - top) * scale;
    }

    static GridPosition Cell(Step step, string column, string row) =>
        int.TryParse(column, out int x) && int.TryParse(row, out int y) ? new(x, y) : throw step.Fail("a cell is a column and a row");

    /// <summary>Pulls a piece to its neighbour. Without a cell: as soon as the board rests, a good move or one that matches nothing.</summary>
    void Swap(Step step)
    {
        if (step.Words is [var x, var y, var way]) hand.Swap(Cell(step, x, y), Enum.TryParse(way, ignoreCase: true, out Direction direction) ? direction : throw step.Fail("there is no such way"));
        else
        {
            Wait(step, () => Moves.CanMove);
            var (cell, to) = (step.Rest == "badly" ? Moves.FindWrong() : Moves.Find()) ?? throw step.Fail("there is no such move");
            hand.Swap(cell, to);
        }
    }

    /// <summary>Makes good moves until something happens, or the worst that there are.</summary>
    void Play(Step step)
    {
        bool isClever = step.Words is not ["badly", ..];
        var happened = Condition(isClever ? step : step with { Rest = step.Rest["badly".Length..].Trim() });
        for (int moves = 0; !happened(); moves++)
        {
            if (moves > MostMoves) throw step.Fail($"not within {MostMoves} moves. {Sight.Describe()}");
            Wait(step, () => happened() || Moves.CanMove);
            if (!happened() && Moves.Find(isClever) is var (cell, way)) hand.Swap(cell, way);
        }
    }

    static Key Key(Step step, string name) => Enum.TryParse(name, ignoreCase: true, out Key key) ? key : throw step.Fail("there is no such key");

    void Wait(Step step)
    {
        if (!float.TryParse(step.Rest, out float seconds)) Wait(step, Condition(step));
        else game.Pass(seconds);
    }

    void Wait(Step step, Func<bool> condition)
    {
        long begun = Stopwatch.GetTimestamp();
        for (float start = game.Time; !condition();)
        {
            if (game.Time - start > Longest && Stopwatch.GetElapsedTime(begun) > longestReal) throw step.Fail($"not within {Longest} s. {Sight.Describe()}");
            game.Advance();
        }
    }

    static Func<bool> Condition(Step step)
    {
        string what = step.Words.ElementAtOrDefault(0) ?? "", rest = step.Rest[what.Length..].Trim().Trim('"');
        return what switch
        {
            "idle" => static () => Game.IsIdle,
            "board" => static () => Moves.CanMove,
            "state" => () => Game.State == rest,
            "text" => () => Sight.Texts().Any(t => t.Contains(rest)),
            _ => throw step.Fail("nobody knows what that means"),
        };
    }

    static void Expect(Step step)
    {
        if (!Condition(step)()) throw step.Fail(Sight.Describe());
    }

    void ExpectSound(Step step, string cue)
    {
        var heard = game.Ears.Heard();
        if (heard.Count(h => h == cue) != 1) throw step.Fail($"heard were {string.Join(", ", heard)}");
    }

    void ExpectSilence(Step step)
    {
        var heard = complaints.ToArray();
        complaints.Clear();
        if (heard.Length > 0) throw step.Fail($"there were {heard.Length} warnings and errors, first: {heard[0]}");
    }

    public void Dispose()
    {
        game.Dispose();
        Log.Written -= Hear;
    }
}
