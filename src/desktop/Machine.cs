using System.Runtime.InteropServices;
using SDL;
using Silk.NET.OpenGL;

namespace Desktop;

/// <summary>A window, what draws in it, and the world that runs there.</summary>
public sealed class Machine : IDisposable
{
    // Nobody sees it: downloads and the like still come to their ends.
    const double HiddenFrame = 1;
    const int IconSize = 128, GivesBackFrom = -3;

    readonly PlayersFolder folder;
    readonly Window window;
    readonly GL gl;
    readonly GlGraphics graphics;
    readonly SdlSpeaker? speaker;
    readonly SteppedCalendar calendar = new();
    readonly bool seen;
    bool hidden;

    /// <param name="unseen">With a size it is drawn without any display, in time steps that the caller chooses.</param>
    public Machine(string title, string dataFolder, (int Width, int Height)? unseen = null)
    {
        seen = unseen is null;
        // What keeps the window from opening is told in the player's language, too.
        _ = new World(new NoPlatform { Language = Window.SystemLanguage });
        folder = new(dataFolder);
        // Without a graphics card, a driver that draws on every core waits for the one on which something else is painted.
        SDL3.SDL_setenv_unsafe("LP_NUM_THREADS", $"{Environment.ProcessorCount * 7 / 8}", 0);
        // A house's light needs much memory for a moment, and Linux would keep 70 MB of it.
        if (OperatingSystem.IsLinux()) mallopt(GivesBackFrom, 1 << 20);
        window = new(title, dataFolder, unseen);
        gl = GL.GetApi(Window.Find);
        graphics = new(gl, window);
        var content = ContentFolder.Find();
        speaker = seen ? new() : null;
        World = new(window, graphics, new SkiaPainter(Path.Combine(content.Root, "fonts", "pear.txt")), speaker)
        {
            Content = content,
            WaitsForLoads = !seen,
        };
        // What the last scene leaves would otherwise be tidied up in the middle of the next, and hold up a frame.
        Scenes.Loaded += static loaded =>
        {
            if (loaded == Scenes.Active) GC.Collect();
        };
        if (!seen) Repeat();
    }

    [DllImport("libc")] static extern int mallopt(int what, int bytes);

    public World World { get; }

    /// <summary>The same steps give the same pictures: chance and the calendar begin alike.</summary>
    void Repeat()
    {
        World.Calendar = calendar;
        Random.Rules.Seed(1);
        Random.Looks.Seed(1);
    }

    /// <summary>Runs until the player closes the window or the game ends.</summary>
    public void Run()
    {
        // The machine shuts down, or somebody ends it from a terminal: everything is still saved.
        using var ended = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Leave);
        using var stopped = PosixSignalRegistration.Create(PosixSignal.SIGINT, Leave);
        var pace = new Pace();
        while (window.IsOpen && !World.IsLeaving)
        {
            if (hidden) Window.Rest(HiddenFrame);
            float seconds = pace.Next(hidden ? 0 : window.FrameSeconds);
            var events = window.Read();
            if (window.WantsPicture) graphics.Forget();
            Frame(seconds, events);
        }
    }

    void Leave(PosixSignalContext signal)
    {
        signal.Cancel = true;
        World.Leave();
    }

    /// <summary>Stands for the game in the task bar.</summary>
    public Sprite Icon { set => window.SetIcon(value.Paint(IconSize, IconSize)); }

    /// <summary>Drawing takes most of a frame's time, and without a display many frames are looked at by nobody.</summary>
    public bool IsWatched { set => graphics.IsUnwatched = !value; }

    /// <summary>The picture of the last watched frame, where no display has taken it.</summary>
    public Pixels Picture => graphics.Read();

    public void Resize(int width, int height) => window.Resize(width, height);

    /// <summary>Runs and shows one frame.</summary>
    public void Frame(float seconds, IReadOnlyList<InputEvent> events)
    {
        foreach (var e in events)
            if (e.Kind is InputKind.Focus or InputKind.Blur) World.Focus(e.Kind == InputKind.Focus);
        if (window.IsHidden != hidden) World.Pause(graphics.IsUnwatched = hidden = !hidden);
        calendar.Advance(seconds);
        World.Frame(seconds, events);
        // No display sets the pace, and drawings that wait for their turn would pile up.
        if (!seen) gl.Finish();
        else if (World.HasPicture && graphics.HasNews && !hidden) window.Show();
    }

    public void Dispose()
    {
        World.Quit();
        speaker?.Dispose();
        graphics.Dispose();
        gl.Dispose();
        window.Dispose();
        folder.Dispose();
    }
}
