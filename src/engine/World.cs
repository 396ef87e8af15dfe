using System.Collections;

namespace Engine;

/// <summary>Everything that runs: scenes, routines, time, chance. One is current at a time; each test starts a new one.</summary>
public sealed partial class World
{
    static volatile World? current;

    public static World Current => current ?? throw new InvalidOperationException("no World has been started");

    internal Clock Clock { get; } = new();
    internal Life Life { get; } = new();
    internal MainThreadQueue Queue { get; } = new();
    internal Routines Routines { get; }
    internal SceneSet Scenes { get; }
    internal Tweens Tweens { get; } = new();
    internal Motion Motion { get; } = new();
    internal Generator Rules { get; } = new(Environment.TickCount);
    internal Generator Looks { get; } = new(Environment.TickCount);

    readonly Listeners<Action> closing = new();
    readonly List<(Exception Error, Func<bool> Handled)> rejections = [];
    int building;

    /// <summary>Without a machine to run on, everything runs unseen.</summary>
    public World(IPlatform? platform = null, IGraphics? graphics = null, IPainter? painter = null, ISoundOut? speaker = null)
    {
        current = this;
        (Platform, Graphics, Painter) = (platform ?? new NoPlatform(), graphics ?? new NoGraphics(), painter ?? new NoPainter());
        Routines = new(Clock);
        Scenes = new(this);
        Works = new(Queue);
        Speakers = new(speaker ?? new NoSoundOut());
        Picture = new(this);
    }

    /// <summary>Where dates and the time of day come from.</summary>
    public TimeProvider Calendar { get => Clock.Source; set => Clock.Source = value; }

    /// <summary>A promise was rejected, and at the end of the frame nobody had handled it.</summary>
    public event Action<Exception>? RejectionUnhandled;

    /// <summary>Runs one frame. The order of its phases is what everything above the engine leans on.</summary>
    public void Frame(float seconds, IReadOnlyList<InputEvent>? events = null)
    {
        // What the last frame waited for its drawings isn't time: a motion would begin in its middle.
        Clock.Advance(WaitsForLoads ? seconds : MathF.Max(0, seconds - Picture.Atlas.Held));
        Events = events ?? [];
        Picture.Begin();
        Devices.ReadKeys();

        Life.Start();

        Devices.Dispatch();
        if (WaitsForLoads) Works.Finish();
        Queue.Run();
        Life.Update();
        Tweens.Step(Clock);

        Routines.StepFrame();

        Motion.Step();

        Life.LateUpdate();
        BoxCollider.ReportMeetings(this);

        Speakers.Step(Time.UnscaledDelta);
        // A camera may have moved since the frame began, and layouts fill what it sees now.
        Picture.Measure();
        Layouts.Settle();
        Picture.Draw();

        Routines.StepEndOfFrame();

        Life.CleanUp();
        Scenes.Step();
        ReportRejections();
        if (WaitsForLoads) preferences?.Finish(); else preferences?.Write();
    }

    /// <summary>Starts a routine that belongs to the application and goes on through all scenes.</summary>
    public Routine Run(IEnumerator steps) => Routines.Run(null, steps);

    bool isHidden, isBehind;

    /// <summary>The player looks elsewhere: another window is in front, or nothing of this one can be seen.</summary>
    public bool IsAway => isHidden || isBehind;

    public void Pause(bool paused)
    {
        isHidden = paused;
        Life.Tell(c => c.OnAppPaused(paused));
    }

    public void Focus(bool focused)
    {
        isBehind = !focused;
        Life.Tell(c => c.OnAppFocused(focused));
    }

    /// <summary>Ends the program after this frame.</summary>
    public void Leave() => IsLeaving = true;
    public bool IsLeaving { get; private set; }

    /// <summary>Raised when the program ends and everybody has saved: for files that are to be closed.</summary>
    public event Action? Closing { add => closing.Add(value); remove => closing.Remove(value); }

    /// <summary>The last call: when it returns, everything is written.</summary>
    public void Quit()
    {
        Life.Tell(static c => c.OnAppQuitting());
        foreach (var handler in closing.All) Guard.Call(handler);
        preferences?.Finish();
    }

    /// <summary>True while a template or scene builds: what is made meanwhile is a part of it.</summary>
    internal bool Building => building > 0;

    internal T Build<T>(Func<T> build)
    {
        building++;
        try { return build(); }
        finally { building--; }
    }

    internal void Unhandled(Exception error, Func<bool> handled) => rejections.Add((error, handled));

    void ReportRejections()
    {
        for (int i = 0; i < rejections.Count; i++)
        {
            var (error, handled) = rejections[i];
            if (handled()) continue;
            if (RejectionUnhandled is { } raised) Guard.Call(raised, error);
            else Log.Error("A promise failed and nobody asked why", null, error);
        }
        rejections.Clear();
    }
}
