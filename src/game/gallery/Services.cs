using Lunvik.Start;

namespace Lunvik.Gallery;

/// <summary>Pages that need a purse, a shop or an orchestra start the game's modules first, and come back with them.</summary>
static class Services
{
    public static SceneObject Show(Func<SceneObject> page)
    {
        if (ZKApp.IsInitialized) return page();
        ZKApp.Initialize(GameInitialization.Arguments with { GameFirstScene = "Gallery" });
        return Kit.Title("Starting…").Hold(Anchor.Middle);
    }
}
