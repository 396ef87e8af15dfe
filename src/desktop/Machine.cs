using System.Diagnostics;
using System.Runtime;
using Silk.NET.OpenGL;

namespace Desktop;

/// <summary>A window, what draws in it, and the world that runs there.</summary>
public sealed class Machine : IDisposable
{
    // Where the screen doesn't set the pace, nobody sees more than this.
    const double ShortestFrame = 1 / 250d, HiddenFrame = 1 / 20d;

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
        Heap.Prepare();
        // A collection that stops everything takes most of a frame.
        GCSettings.LatencyMode = GCLatencyMode.SustainedLowLatency;
        window = new(title, dataFolder, unseen);
        gl = GL.GetApi(Window.Find);
        graphics = new(gl, window);
        var content = ContentFolder.Find();
        speaker = seen ? new() : null;
        World = new(window, graphics, new SkiaPainter(Path.Combine(content.Root, "fonts", "pear.txt")) { GivesWay = !graphics.HasCard }, speaker)
        {
            Content = content,
            WaitsForLoads = !seen,
        };
        if (!seen) Repeat();
    }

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
        var clock = Stopwatch.StartNew();
        double last = 0;
        while (window.IsOpen && !World.IsLeaving)
        {
            double now = clock.Elapsed.TotalSeconds;
            Frame((float)(now - last), window.Read());
            last = now;
            double left = (window.IsHidden ? HiddenFrame : ShortestFrame) - (clock.Elapsed.TotalSeconds - now);
            if (left > .001) Thread.Sleep((int)(left * 1000));
        }
    }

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
        if (window.IsHidden != hidden) World.Pause(hidden = !hidden);
        calendar.Advance(seconds);
        World.Frame(seconds, events);
        if (seen) window.Show();
        // No display sets the pace, and drawings that wait for their turn would pile up.
        else gl.Finish();
    }

    public void Dispose()
    {
        World.Quit();
        speaker?.Dispose();
        graphics.Dispose();
        gl.Dispose();
        window.Dispose();
    }
}
