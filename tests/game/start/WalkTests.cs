using System.Numerics;
using Lunvik.Levels;
using Match3Base;
using ZKQuorl;
using ZKQuorl.Flow;

namespace Game.Tests.Start;

/// <summary>The whole game in the hands of somebody who presses everything.</summary>
public sealed class WalkTests : IDisposable
{
    const int Steps = 150, StepsToRestart = 70, LongestRest = 2000;

    // They need to know a level, which only its own popups do.
    static readonly string[] withLevel = ["Match3", "Match3PreGameAccepted", "Match3PlayFromEditor", "Match3Retry"];

    readonly DirectoryInfo data = Directory.CreateTempSubdirectory();
    readonly World world;
    readonly List<string> complaints = [];

    public WalkTests()
    {
        world = new() { Data = data.FullName, WaitsForLoads = true };
        Log.Written += Note;
    }

    public void Dispose()
    {
        Log.Written -= Note;
        world.Quit();
        foreach (var database in Scenes.All<ZKDatabase>(inactive: true)) database.Dispose();
        data.Delete(true);
    }

    void Note(LogLine line)
    {
        if (line.Level != LogLevel.Info) complaints.Add(line.ToString());
    }

    static ZKMachina Flow => ZKMachina.Instance;

    [Fact]
    public void Nothing_hangs_and_nobody_loses_the_back_key_also_after_a_restart()
    {
        Random.Seed(3);
        Scenes.Load("Start");
        Rest("the start");
        for (int step = 1; step <= Steps; step++)
        {
            string what = step % StepsToRestart == 0 ? Restart() : Random.Value < .3f ? Back() : Random.Value < .6f ? Press() : Go();
            Rest(what);
            Assert.True(complaints.Count == 0, $"{what}, step {step}: {complaints.FirstOrDefault()}");
        }
    }

    void Rest(string after)
    {
        for (int frames = 0; !ZKApp.IsInitialized || Flow.IsInInitState() || !Flow.IsIdle; frames++)
        {
            if (frames > LongestRest) Assert.Fail($"{Flow.GetCurrentState()} hangs after {after}");
            world.Frame(1 / 30f);
        }
    }

    string Restart()
    {
        ZKApp.LocalSave.Load(ZKApp.LocalSave.Save());
        world.Frame(1 / 30f);
        Rest("a restart");
        Assert.Same(Flow, Match3Services.Instance.GetService<IZKMachina>());
        return "a restart";
    }

    string Back()
    {
        string from = $"Escape in {Flow.GetCurrentState()}";
        world.Frame(1 / 30f, [new(InputKind.KeyDown, Key: Key.Escape), new(InputKind.KeyUp, Key: Key.Escape)]);
        return from;
    }

    string Press()
    {
        var buttons = Scenes.All<Button>().FindAll(b => !withLevel.Contains(b.Object.Name));
        var button = buttons[Random.Range(0, buttons.Count)].Object;
        var at = button.GetInParents<Canvas>()!.ToScreen(Vector3.Transform(new(button.Rect.Area.Centre, 0), button.Matrix));
        string what = $"{button.Name} in {Flow.GetCurrentState()}";
        world.Frame(1 / 30f, [new(InputKind.Down, at), new(InputKind.Up, at)]);
        return what;
    }

    /// <summary>Some way that leads on from here.</summary>
    string Go()
    {
        var state = Flow.GetCurrentState();
        var ways = Enum.GetValues<ZKMachinaTriggers>().Where(t => Flow.HasTransition(state, t) && !withLevel[1..].Contains(t.ToString())).ToArray();
        if (ways.Length == 0) return Back();
        var way = ways[Random.Range(0, ways.Length)];
        Flow.DispatchTrigger(way, way == ZKMachinaTriggers.Match3 ? NextLevel.Prepare() : null);
        return $"{way} from {state}";
    }
}
