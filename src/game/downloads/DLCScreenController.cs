using System.Collections;

namespace Lunvik.DLC;

/// <summary>Behind the splash the game looks for its content. Nobody waits for it: what hasn't come yet arrives while one plays.</summary>
sealed class DLCScreenController : Component
{
    // Long enough to find what lies on this machine, so that Play leads into the house.
    const float Seconds = 1.5f;

    protected override void OnStarted() => Run(LoadAll());

    IEnumerator LoadAll()
    {
        var controller = new DLCController();
        controller.Init(null);
        // The downloads go on when this screen is gone.
        ZKApp.CoroutineManager.Run(controller.StartDownloads([]));
        yield return Wait.RealSeconds(Seconds);
        if (controller.AreDLCInitialized()) ZKMachina.Instance.DispatchTrigger(ZKMachinaTriggers.Home);
    }

    [Template("Screens/Loader")]
    static SceneObject Build() => new("Loader") { Rect.Filling(), new ZKMachinaScreenBase { UsesDefaultModal = false }, new DLCScreenController() };
}
