/*
 * Takes one picture of a screen made just for it: the screen is created, shown, given game time
 * for its motions, saved and destroyed. Photograph waits for this routine before it starts the
 * next shot.
 */
using System.Collections;

namespace ZKQuorl.Flow;

sealed partial class ZKMachinaScreenManager
{
    const string DEFAULT_SCREENSHOT_FOLDER = "Screenshots", FALLBACK_LANGUAGE_FOLDER = "CurrentLanguage";

    public IEnumerator TakeScreenshotRoutine(ZKMachinaState state, Asset? stateParams, string outputDir, float waitAnimationSeconds)
    {
        if (InstantiateScreen(state, stateParams) is not { } screen) yield break;
        yield return Wait.Seconds(1);
        screen.Show();
        yield return Wait.EndOfFrame;
        // Lifts a scale that Show has lowered, but keeps one above 100.
        Time.Scale = MathF.Max(Time.Scale, ZKMachina.SCREENSHOT_TOOL_TIMESCALE);
        yield return Wait.Until(() => screen.IsShowing);
        // A screen may halt the game's time when it shows, and this routine with it.
        Time.Scale = ZKMachina.SCREENSHOT_TOOL_TIMESCALE;
        yield return Wait.Seconds(waitAnimationSeconds);
        var folder = outputDir != "" ? outputDir : Path.Combine(DEFAULT_SCREENSHOT_FOLDER, FALLBACK_LANGUAGE_FOLDER);
        var shown = string.IsNullOrEmpty(stateParams?.Name) ? "none" : stateParams.Name;
        // A state X without named parameters gives X_none.png, so only the folder can tell
        // languages and sizes apart.
        Engine.Screen.Save(Path.Combine(World.Current.Data, folder, $"{state.Name}_{shown}.png"));
        yield return Wait.EndOfFrame;
        ZKApp.InstanceManager.Destroy(screen.Object);
        yield return Wait.EndOfFrame;
    }
}
