using System.Diagnostics;
using Desktop;
using Drive;
using PricklePear;

namespace Bench;

/// <summary>The whole game, drawn without a display, and somebody who taps what can be tapped.</summary>
sealed class OpenGame : IDisposable
{
    const int MostFrames = 60 * 60, PressFrames = 4;
    // Frames come as fast as they can, but loads take their time, and more of it on a busy machine.
    static readonly TimeSpan longest = TimeSpan.FromMinutes(2);

    readonly string folder;
    readonly Machine machine;

    public OpenGame(string? data = null)
    {
        folder = data ?? Directory.CreateTempSubdirectory("bench").FullName;
        machine = Game.Start(new() { DataFolder = folder, Unseen = (1280, 720), Settings = Held.Back });
        // As for a player: no frame waits for what is still being painted.
        machine.World.WaitsForLoads = false;
        Arrive("HOME");
        // From this level on a few teach nothing: nobody is led by the hand.
        Ending.Reach(new("", 0, "reach", "39"));
    }

    /// <summary>Into the next level.</summary>
    public void Play()
    {
        if (Game.State == "HOME") Tap("Play");
        Until(() => Game.State is "DIALOG" or "HOUSE" && Game.IsIdle, Frame);
        // A story is told once.
        if (Game.State == "DIALOG") Tap("Skip");
        Arrive("HOUSE");
        Tap("Play");
        Arrive("PRE_GAME");
        Tap("PreGame/Play");
        Arrive("MATCH3");
    }

    /// <summary>One frame, until its picture is there.</summary>
    public Action Frame => field ??= () => Step([]);

    public void Step(IReadOnlyList<InputEvent> events) => machine.Frame(1 / 60f, events);

    public void Until(Func<bool> happened, Action step)
    {
        long start = Stopwatch.GetTimestamp();
        for (int i = 0; !happened(); i++)
        {
            if (i > MostFrames && Stopwatch.GetElapsedTime(start) > longest) throw new StepFailedException($"It never comes. {Sight.Describe()}");
            step();
        }
    }

    public void Arrive(string state, Action? step = null) => Until(() => Game.State == state && Game.IsIdle, step ?? Frame);

    public void Tap(string name, Action<IReadOnlyList<InputEvent>>? step = null)
    {
        step ??= Step;
        Until(() => Sight.Find(name) is not null, Frame);
        var at = Sight.Find(name)!.Value;
        step([new(InputKind.Move, at), new(InputKind.Down, at)]);
        for (int i = 0; i < PressFrames; i++) step([]);
        step([new(InputKind.Up, at)]);
    }

    /// <summary>A screen that is opened by this button, and left alone.</summary>
    public Work Rest(string screen, string? button = null, string state = "") => new(screen, () =>
    {
        if (button is not null)
        {
            Tap(button);
            Arrive(state);
        }
        return Frame;
    }, 300);

    public void Dispose()
    {
        machine.Dispose();
        Directory.Delete(folder, true);
    }
}
