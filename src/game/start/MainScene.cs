using ZKQuorl.Flow;

namespace Lunvik.Start;

/// <summary>The game's own first scene: it sends the player on to the home screen.</summary>
sealed class MainScene : Component
{
    protected override void OnStarted()
    {
        ZKMachina.Instance.ScheduleTrigger(ZKMachinaStates.DLC_LOADER, ZKMachinaTriggers.Home);
        ZKMachina.Instance.DispatchTrigger(ZKMachinaTriggers.DLCLoader);
    }

    [Scene("Main", 1)]
    static IEnumerable<SceneObject> Build() => [new("Camera") { new Camera() }, new("Main") { new MainScene() }];
}
