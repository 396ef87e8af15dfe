using System.Numerics;
using Desktop;
using Match3Base;
using Lunvik.House;
using Lunvik.Map;
using PricklePear;
using ZKQuorl;
using ZKQuorl.Flow;

namespace Drive;

/// <summary>Plays the game by a file of steps, without a display: in frames of a sixtieth, or live.</summary>
sealed class Driver : IDisposable
{
    const float Frame = 1 / 60f, Longest = 30;
    const long LongestReal = 5000;
    // As long as a person's finger rests.
    const int PressFrames = 4, DragFrames = 20, MostMoves = 60;
    static readonly string[] WaysOn = ["Collect", "Next", "Skip"];

    readonly List<Step> steps;
    readonly string pictures;
    readonly Album album;
    readonly string data = Directory.CreateTempSubdirectory("drive").FullName;
    readonly List<LogLine> complaints = [];
    readonly Dictionary<string, string> settings = [];
    Options options;
    readonly Pace? live;
    readonly MovedClock clock = new();
    Machine machine;
    readonly Ears ears;
    float time;
    Film? film;

    public Driver(List<Step> steps, string pictures)
    {
        (this.steps, this.pictures, album) = (steps, pictures, new(pictures));
        ears = new(Path.Combine(Directory.CreateDirectory(pictures).FullName, "sounds.txt"));
        Log.Written += Hear;
        foreach (var step in steps)
            if (step.Verb == "data") Copy(step);
            else if (step is { Verb: "set", Words: [var key, ..] }) settings[key] = step.Rest[key.Length..].Trim();
        // They open by themselves, and other scripts would find them in their way.
        if (!settings.ContainsKey("gifts"))
        {
            settings.TryAdd("DailyRewardsRemoteConfig", """{ "Toggle": false }""");
            settings.TryAdd("SpecialProductOfferConfiguration", """{ "ActiveSpecialProductOfferIdList": [] }""");
        }
        options = new() { DataFolder = data, Unseen = Size(settings.GetValueOrDefault("window", "1280 720")), Settings = settings };
        live = settings.GetValueOrDefault("pace") == "live" ? new() : null;
        machine = Open();
    }

    Machine Open()
    {
        var opened = Game.Start(options);
        if (live is not null) opened.World.WaitsForLoads = false;
        opened.World.Calendar = clock;
        return opened;
    }

    static (int, int) Size(string text) =>
        text.Split(' ') is [var width, var height] ? (int.Parse(width), int.Parse(height)) : throw new StepFailedException($"a window is as large as 1280 720, not {text}");

    void Hear(LogLine line)
    {
        Console.WriteLine($"  {line.Level}: {line}");
        if (line.Level != LogLevel.Info) complaints.Add(line);
    }

    /// <summary>The run changes a copy: the next one starts with the same save.</summary>
    void Copy(Step step)
    {
        string from = Path.Combine(Path.GetDirectoryName(Path.GetFullPath(step.File))!, step.Rest);
        if (!Directory.Exists(from)) throw step.Fail($"there is no folder {from}");
        foreach (string file in Directory.EnumerateFiles(from, "*", SearchOption.AllDirectories))
        {
            string to = Path.Combine(data, Path.GetRelativePath(from, file));
            Directory.CreateDirectory(Path.GetDirectoryName(to)!);
            File.Copy(file, to, overwrite: true);
        }
    }

    public void Run()
    {
        foreach (var step in steps)
        {
            try { Do(step); }
            catch (StepFailedException)
            {
                Shoot("failed");
                throw;
            }
        }
    }

    void Do(Step step)
    {
        switch (step.Verb)
        {
            case "data" or "set": break;
            case "tap": Tap(Find(step)); break;
            case "drag" when step.Words is [var x, var y, var toX, var toY]: Drag(Point(step, x, y), Point(step, toX, toY)); break;
            case "swap": Swap(step); break;
            case "play": Play(step); break;
            case "key": Press(Key(step)); break;
            case "type": Advance(new InputEvent(InputKind.Text, Text: step.Rest)); break;
            case "wait": Wait(step); break;
            case "shot": Shoot(step.Rest); break;
            case "restart": Restart(); break;
            case "save": Save(step.Rest); break;
            case "later": clock.Move(step); break;
            case "machine": Move(step.Rest); break;
            case "film": film = Film.Begin(step, album); break;
            case "resize":
                var (width, height) = Size(step.Rest);
                machine.Resize(width, height);
                break;
            case "now" when step.Words is [var key, .. var value]: Change(key, string.Join(' ', value)); break;
            case "visit": Visit(step); break;
            case "tell": Telling.Begin(step); break;
            case "furnish": Furnishing.Begin(step); break;
            case "end": Ending.Force(step); break;
            case "reach": Ending.Reach(step); break;
            case "earn": Ending.Earn(step); break;
            case "decorate" when step.Rest == "": Ending.Decorate(step); break;
            case "decorate": Decorate(step); break;
            case "expect" when step.Rest == "log none": ExpectSilence(step); break;
            case "expect" when step.Words is ["sound", var cue]:
                var heard = ears.Heard();
                if (heard.Count(h => h == cue) != 1) throw step.Fail($"heard were {string.Join(", ", heard)}");
                break;
            case "expect":
                if (!Condition(step)()) throw step.Fail(Sight.Describe());
                break;
            default: throw step.Fail("there is no such step");
        }
    }

    /// <summary>The player closes the game, wherever it is, and comes back.</summary>
    void Restart()
    {
        machine.Dispose();
        machine = Open();
    }

    /// <summary>The player closes the game, and what it has stored is kept beside the pictures.</summary>
    void Save(string name)
    {
        machine.Dispose();
        string to = Directory.CreateDirectory(Path.Combine(pictures, name)).FullName;
        foreach (string file in Directory.EnumerateFiles(data)) File.Copy(file, Path.Combine(to, Path.GetFileName(file)), overwrite: true);
        machine = Open();
    }

    /// <summary>The player sits down at another machine. What lies outside is the same for all.</summary>
    void Move(string to)
    {
        settings["outside"] = Path.Combine(data, "local");
        options = options with { DataFolder = to == "1" ? data : Path.Combine(data, "machine" + to) };
        Restart();
    }

    /// <summary>Also after a restart.</summary>
    void Change(string setting, string value)
    {
        settings[setting] = value;
        Settings.Set(setting, value);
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
            if (seen != Game.State) Shoot($"before-{name}-{seen = Game.State}");
            if (WaysOn.Select(Sight.Find).FirstOrDefault(at => at is not null) is { } on) Tap(on);
            else if (Game.State == "ROOM_PRESENTATION") Tap(new Vector2(Screen.Width, Screen.Height) / 2);
            return false;
        });
        Tap(Find(step with { Rest = pin }));
        Wait(step, static () => Game.State == "COLLECTION_CATALOG" && Game.IsIdle);
        Tap(Point(step, "283", "900"));
        Wait(step with { Rest = ".6" });
        Shoot(name);
        Tap(Find(step with { Rest = "Confirm" }));
    }

    void Advance(params InputEvent[] events)
    {
        float seconds = live?.Next(Frame) ?? Frame;
        machine.IsWatched = live is not null || film is { Wants: true };
        machine.Frame(seconds, events);
        film?.See(machine);
        ears.Listen(time += seconds);
    }

    void Shoot(string name)
    {
        machine.IsWatched = true;
        machine.Frame(live?.Next(Frame) ?? Frame, []);
        album.Add(name, machine.Picture);
    }

    void Advance(int frames)
    {
        for (int i = 0; i < frames; i++) Advance();
    }

    Vector2 Find(Step step)
    {
        if (step.Words is [var x, var y] && float.TryParse(x, out _)) return Point(step, x, y);
        if (step.Words is ["cell", var column, var row]) return Moves.Place(Cell(step, column, row));
        // It may still be on its way to its place, and hidden for a moment.
        for (Vector2? place = null, before = null; ; Advance())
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

    void Tap(Vector2 at)
    {
        Advance(new InputEvent(InputKind.Move, at), new InputEvent(InputKind.Down, at));
        Advance(PressFrames);
        Advance(new InputEvent(InputKind.Up, at));
        Advance();
    }

    void Drag(Vector2 from, Vector2 to)
    {
        Advance(new InputEvent(InputKind.Move, from), new InputEvent(InputKind.Down, from));
        for (int i = 1; i <= DragFrames; i++) Advance(new InputEvent(InputKind.Move, Vector2.Lerp(from, to, (float)i / DragFrames)));
        Advance(new InputEvent(InputKind.Up, to));
        Advance();
    }

    static GridPosition Cell(Step step, string column, string row) =>
        int.TryParse(column, out int x) && int.TryParse(row, out int y) ? new(x, y) : throw step.Fail("a cell is a column and a row");

    /// <summary>Pulls a piece to its neighbour. Without a cell: as soon as the board rests, a good move or one that matches nothing.</summary>
    void Swap(Step step)
    {
        if (step.Words is [var x, var y, var way]) Make(Cell(step, x, y), Enum.TryParse(way, ignoreCase: true, out Direction direction) ? direction : throw step.Fail("there is no such way"));
        else
        {
            Wait(step, () => Moves.CanMove);
            var (cell, to) = (step.Rest == "badly" ? Moves.FindWrong() : Moves.Find()) ?? throw step.Fail("there is no such move");
            Make(cell, to);
        }
    }

    void Make(GridPosition cell, Direction way)
    {
        var at = Moves.Place(cell);
        if (way != Direction.Center) Drag(at, Moves.Place(cell + way));
        else
        {
            Tap(at);
            Tap(at);
        }
    }

    /// <summary>Makes good moves until something happens, or the worst that there are.</summary>
    void Play(Step step)
    {
        bool isClever = step.Words is not ["badly", ..];
        var happened = Condition(isClever ? step : new(step.File, step.Number, step.Verb, step.Rest["badly".Length..].Trim()));
        for (int moves = 0; !happened(); moves++)
        {
            if (moves > MostMoves) throw step.Fail($"not within {MostMoves} moves. {Sight.Describe()}");
            Wait(step, () => happened() || Moves.CanMove);
            if (!happened() && Moves.Find(isClever) is var (cell, way)) Make(cell, way);
        }
    }

    static Key Key(Step step) => Enum.TryParse(step.Rest, ignoreCase: true, out Key key) ? key : throw step.Fail("there is no such key");

    void Press(Key key)
    {
        Advance(new InputEvent(InputKind.KeyDown, Key: key));
        Advance(new InputEvent(InputKind.KeyUp, Key: key));
    }

    void Wait(Step step)
    {
        if (!float.TryParse(step.Rest, out float seconds)) Wait(step, Condition(step));
        else for (float end = time + seconds - Frame / 2; time < end;) Advance();
    }

    void Wait(Step step, Func<bool> condition)
    {
        // The world outside answers in real time, in which thousands of frames can pass.
        long begun = Environment.TickCount64;
        for (float start = time; !condition();)
        {
            if (time - start > Longest && Environment.TickCount64 - begun > LongestReal) throw step.Fail($"not within {Longest} s. {Sight.Describe()}");
            Advance();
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

    void ExpectSilence(Step step)
    {
        var heard = complaints.ToArray();
        complaints.Clear();
        if (heard.Length > 0) throw step.Fail($"there were {heard.Length} warnings and errors, first: {heard[0]}");
    }

    public void Dispose()
    {
        machine.Dispose();
        album.Dispose();
        Log.Written -= Hear;
        ears.Dispose();
        Directory.Delete(data, true);
    }
}
