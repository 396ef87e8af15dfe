/*
 * Remembers the current screen's name and the two before it, and sends them to the analytics.
 * Names come from loaded scenes and from popups, which are listed while they are open. The static
 * methods share one Seen object, reached through PerWorld. Initialize sets it up, called by the
 * component or by the first popup, whichever comes earlier.
 */
using ZKQuorl.Services;

namespace ZKQuorl;

/// <summary>Knows which screen the player sees, and reports each change.</summary>
public sealed class ScreenTracker : Component
{
    const string CLONE_STRING = "(Clone)", CURRENT_SCREEN = "current_screen", PREVIOUS_SCREEN = "previous_screen", PREVIOUS_SCREEN_2 = "previous_screen_2";

    sealed class Seen
    {
        public readonly List<string> popups = [];
        public bool initialized;
        public string? currentScreen, lastScreen, penultimateScreen;
        public string currentScene = "";
    }

    static readonly PerWorld<Seen> seen = new(static () => new());

    protected override void OnCreated() => Initialize();

    public static void Initialize()
    {
        var now = seen.Value;
        // A second pass would subscribe to Scenes.Loaded again, and each load would be reported
        // twice.
        if (now.initialized) return;
        now.initialized = true;
        now.currentScene = Scenes.Active.Name;
        SetCurrentScreen(now.currentScene);
        Scenes.Loaded += OnSceneLoaded;
    }

    static void OnSceneLoaded(Scene scene)
    {
        // Popups from before the load are forgotten, or they would keep the list from getting
        // empty and the scene's name from being reported on a later removal.
        seen.Value.popups.Clear();
        seen.Value.currentScene = scene.Name;
        SetCurrentScreen(scene.Name);
    }

    public static void AddPopup(string popupName)
    {
        Initialize();
        seen.Value.popups.Add(popupName);
        SetCurrentScreen(popupName);
    }

    /// <summary>The current screen changes only when no other popup is left.</summary>
    public static void RemovePopup(string popupName)
    {
        Initialize();
        // Takes out one entry, so two open popups of the same name count as two.
        seen.Value.popups.Remove(popupName);
        if (seen.Value.popups.Count == 0) SetCurrentScreen(seen.Value.currentScene);
    }

    public static void SetCurrentScreen(string screenName)
    {
        var (now, analytics) = (seen.Value, ZKAnalytics.Instance);
        // The oldest name moves first. With B before C and D arriving, B becomes the penultimate,
        // C the last and D the current; in the other order B would be lost. The first call has
        // nothing to move.
        if (now.lastScreen is not null) analytics.SetUserProperty(PREVIOUS_SCREEN_2, now.penultimateScreen = now.lastScreen);
        if (now.currentScreen is not null) analytics.SetUserProperty(PREVIOUS_SCREEN, now.lastScreen = now.currentScreen);
        now.currentScreen = CleanObjectName(screenName);
        analytics.SetUserProperty(CURRENT_SCREEN, now.currentScreen);
        analytics.SetScreen(now.currentScreen);
        analytics.SendEvent("screen", [new("screen_name", now.currentScreen)]);
    }

    /// <summary>The template's name, from that of its copy.</summary>
    public static string CleanObjectName(string name) => name.Split(CLONE_STRING)[0];
}
