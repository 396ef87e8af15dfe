using Desktop;
using PricklePear;
using ZKQuorl;

namespace Drive;

/// <summary>The game that is driven, and the folder of its player: it can be closed and opened again. Frames are a sixtieth long, or come live.</summary>
sealed class Session : IDisposable
{
    const float Frame = 1 / 60f;

    readonly string pictures;
    readonly string data = Directory.CreateTempSubdirectory("drive").FullName;
    readonly Dictionary<string, string> settings;
    readonly Album album;
    readonly Pace? live;
    Options options;
    Machine machine;
    Film? film;

    public Session(string pictures, Dictionary<string, string> settings, IEnumerable<string> saves)
    {
        this.pictures = pictures;
        this.settings = settings;
        album = new(pictures);
        Ears = new(Path.Combine(Directory.CreateDirectory(pictures).FullName, "sounds.txt"));
        foreach (string save in saves) Copy(save);
        options = new() { DataFolder = data, Unseen = Size(settings.GetValueOrDefault("window", "1280 720")), Settings = settings };
        live = settings.GetValueOrDefault("pace") == "live" ? new() : null;
        machine = Open();
    }

    public Ears Ears { get; }
    public MovedClock Clock { get; } = new();

    /// <summary>Seconds that have been driven.</summary>
    public float Time { get; private set; }

    /// <summary>The run changes a copy: the next one starts with the same save.</summary>
    void Copy(string save)
    {
        foreach (string file in Directory.EnumerateFiles(save, "*", SearchOption.AllDirectories))
        {
            string to = Path.Combine(data, Path.GetRelativePath(save, file));
            Directory.CreateDirectory(Path.GetDirectoryName(to)!);
            File.Copy(file, to, overwrite: true);
        }
    }

    Machine Open()
    {
        var opened = Game.Start(options);
        if (live is not null) opened.World.WaitsForLoads = false;
        opened.World.Calendar = Clock;
        return opened;
    }

    static (int Width, int Height) Size(string text) =>
        text.Split(' ') is [var width, var height] ? (int.Parse(width), int.Parse(height)) : throw new StepFailedException($"a window is as large as 1280 720, not {text}");

    /// <summary>The player closes the game, wherever it is, and comes back.</summary>
    public void Restart()
    {
        machine.Dispose();
        machine = Open();
    }

    /// <summary>The player closes the game, and what it has stored is kept beside the pictures.</summary>
    public void Save(string name)
    {
        machine.Dispose();
        string to = Directory.CreateDirectory(Path.Combine(pictures, name)).FullName;
        foreach (string file in Directory.EnumerateFiles(data)) File.Copy(file, Path.Combine(to, Path.GetFileName(file)), overwrite: true);
        machine = Open();
    }

    /// <summary>The player sits down at another machine. What lies outside is the same for all.</summary>
    public void Move(string to)
    {
        settings["outside"] = Path.Combine(data, "local");
        options = options with { DataFolder = to == "1" ? data : Path.Combine(data, "machine" + to) };
        Restart();
    }

    /// <summary>Also after a restart.</summary>
    public void Change(string setting, string value)
    {
        settings[setting] = value;
        Settings.Set(setting, value);
    }

    public void Resize(string size)
    {
        var (width, height) = Size(size);
        machine.Resize(width, height);
    }

    public void Advance(params InputEvent[] events)
    {
        float seconds = live?.Next(Frame) ?? Frame;
        machine.IsWatched = live is not null || film is { Wants: true };
        machine.Frame(seconds, events);
        film?.See(machine);
        Ears.Listen(Time += seconds);
    }

    public void Advance(int frames)
    {
        for (int i = 0; i < frames; i++) Advance();
    }

    /// <summary>Half a frame early: sums of frame times are never exact.</summary>
    public void Pass(float seconds)
    {
        for (float end = Time + seconds - Frame / 2; Time < end;) Advance();
    }

    public void Shoot(string name)
    {
        machine.IsWatched = true;
        machine.Frame(live?.Next(Frame) ?? Frame, []);
        album.Add(name, machine.Picture);
    }

    public void BeginFilm(Step step) => film = Film.Begin(step, album);

    public void Dispose()
    {
        machine.Dispose();
        album.Dispose();
        Ears.Dispose();
        Directory.Delete(data, true);
    }
}
