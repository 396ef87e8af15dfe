using Lunvik.Persistence;
using ZKQuorl;
using ZKQuorl.Flow;
using static ZKQuorl.Flow.ZKMachinaStates;

namespace Game.Tests;

/// <summary>The whole game, with a player at home who knows the introduction.</summary>
public sealed class AtHome : IDisposable
{
    const int LongestWay = 2000;

    readonly DirectoryInfo data = Directory.CreateTempSubdirectory();
    readonly World world;

    public AtHome()
    {
        world = new() { Data = data.FullName, WaitsForLoads = true };
        Random.Seed(4);
        Scenes.Load("Start");
        Arrive(HOME);
        GameStatus.Instance.OnboardingSystem.SkipIntroTutorial();
        ZKMachina.Instance.DispatchTrigger(ZKMachinaTriggers.House);
        Arrive(HOUSE);
    }

    public void Dispose()
    {
        world.Quit();
        foreach (var database in Scenes.All<ZKDatabase>(inactive: true)) database.Dispose();
        data.Delete(true);
    }

    public void Wait(float seconds)
    {
        for (float passed = 0; passed < seconds; passed += 1 / 30f) world.Frame(1 / 30f);
    }

    public void Arrive(ZKMachinaStates state)
    {
        var flow = ZKMachina.Instance;
        for (int frames = 0; !ZKApp.IsInitialized || flow.GetCurrentState() != state || !flow.IsIdle; frames++)
        {
            if (frames > LongestWay) Assert.Fail($"it came to {flow.GetCurrentState()}, not to {state}");
            world.Frame(1 / 30f);
        }
        // What has come starts in the next one.
        world.Frame(1 / 30f);
    }
}
