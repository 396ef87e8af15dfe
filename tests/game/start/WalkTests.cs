using System.Numerics;
using Match3Base;
using ZKQuorl;
using ZKQuorl.Flow;

namespace Game.Tests.Start;

/// <summary>The whole game in the hands of somebody who presses everything.</summary>
public sealed class WalkTests : IDisposable
{
    const int Steps = 150, StepsToRestart = 70, LongestRest = 2000;
    const float Frame = 1 / 30f;

    readonly DirectoryInfo data = Directory.CreateTempSubdirectory();
    readonly World world;

    public WalkTests() => world = new() { Data = data.FullName, WaitsForLoads = true };

    public void Dispose()
    {
        world.Quit();
        foreach (var database in Scenes.All<ZKDatabase>(inactive: true)) database.Dispose();
        data.Delete(true);
    }

    static ZKMachina Flow => ZKMachina.Instance;

    [Fact]
    public void Nothing_hangs_and_somebody_always_has_the_back_key_also_after_a_restart()
    {
        Random.Seed(4);
        Scenes.Load("Start");
        Rest("the start");
        for (int step = 1; step <= Steps; step++)
        {
            string what = $"step {step} in {Flow.GetCurrentState()}";
            if (step % StepsToRestart == 0) Restart();
            else if (Random.Value < .3f) Escape();
            else if (Random.Value < .6f) Press();
            else Go();
            Rest(what);
            Assert.True(ZKBackKeyManager.Instance.Count > 0, $"the back key is dead in {Flow.GetCurrentState()} after {what}");
        }
    }

    void Rest(string after)
    {
        for (int frames = 0; !ZKApp.IsInitialized || Flow.GetCurrentState() is ZKMachinaStates.INIT or ZKMachinaStates.DLC_LOADER || !Flow.IsIdle; frames++)
        {
            if (frames > LongestRest) Assert.Fail($"{Flow.GetCurrentState()} hangs after {after}");
            world.Frame(Frame);
        }
    }

    /// <summary>While something else has only begun.</summary>
    void Restart()
    {
        Go();
        for (int frames = Random.Range(0, 30); frames > 0; frames--) world.Frame(Frame);
        ZKApp.LocalSave.Load(ZKApp.LocalSave.Save());
        world.Frame(Frame);
        Rest("a restart");
        Assert.Same(Flow, Match3Services.Instance.GetService<IZKMachina>());
    }

    void Escape() => world.Frame(Frame, [new(InputKind.KeyDown, Key: Key.Escape), new(InputKind.KeyUp, Key: Key.Escape)]);

    void Press()
    {
        // A gift has none until it has opened.
        if (Scenes.All<Button>() is not [_, ..] buttons) return;
        var button = buttons[Random.Range(0, buttons.Count)].Object;
        var at = button.GetInParents<Canvas>()!.ToScreen(Vector3.Transform(new(button.Rect.Area.Centre, 0), button.Matrix));
        world.Frame(Frame, [new(InputKind.Down, at), new(InputKind.Up, at)]);
    }

    /// <summary>Some way that leads on from here. The makers' editor isn't part of the game.</summary>
    static void Go()
    {
        var ways = Enum.GetValues<ZKMachinaTriggers>().Where(static t => t != ZKMachinaTriggers.Match3StageEditor && Flow.HasTransition(Flow.GetCurrentState(), t)).ToArray();
        if (ways.Length > 0) Flow.DispatchTrigger(ways[Random.Range(0, ways.Length)]);
    }
}
