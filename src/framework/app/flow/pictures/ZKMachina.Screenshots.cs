/*
 * Takes pictures of the configured screens for each language and window size, with time sped up.
 * TakeScreenshots raises the time scale and starts Photograph, which asks for languages in its
 * outer loop and sizes in its inner one, and runs the screen manager's routine for each shot. At
 * the end the scale becomes 1 and OnScreenshotFinish is raised.
 */
using System.Collections;

namespace ZKQuorl.Flow;

public sealed partial class ZKMachina
{
    internal const float SCREENSHOT_TOOL_TIMESCALE = 100;

    public event Action? OnScreenshotFinish;

    public void TakeScreenshots(ZKMachinaScreenshotConfig screenshotConfig) => TakeScreenshots(screenshotConfig, null, null, null);

    /// <summary>Photographs the screens in each language and size. The flow itself stays where it is.</summary>
    public void TakeScreenshots(ZKMachinaScreenshotConfig screenshotConfig, ZKScreenshotChangeToNextLanguageStrategy? nextLanguageStrategy,
        ZKScreenshotChangeToNextResolutionStrategy? nextResolutionStrategy, ZKScreenshotOutputDirStrategy? outputDirStrategy)
    {
        Time.Scale = SCREENSHOT_TOOL_TIMESCALE;
        foreach (object? step in new object?[] { screenshotConfig, nextLanguageStrategy, nextResolutionStrategy, outputDirStrategy })
            if (step is null) this.LogError("Assertion Failed!");
        Run(Photograph(screenshotConfig, nextLanguageStrategy ?? Once().Invoke, nextResolutionStrategy, outputDirStrategy));
    }

    IEnumerator Photograph(ZKMachinaScreenshotConfig config, ZKScreenshotChangeToNextLanguageStrategy nextLanguage,
        ZKScreenshotChangeToNextResolutionStrategy? nextResolution, ZKScreenshotOutputDirStrategy? outputDir)
    {
        while (nextLanguage())
        {
            yield return Wait.EndOfFrame;
            // Made anew for each language: a shared Once would already answer no for the second
            // one, which would get no pictures. A given strategy must likewise start over after
            // its false.
            var next = nextResolution ?? Once().Invoke;
            while (next())
            {
                // Real time, since at scale 100 a tenth of a game second lasts one millisecond.
                yield return Wait.RealSeconds(.1f);
                foreach (var shot in config.Screenshots)
                    if (GetState(shot.State) is { } state && state.GetScreenPrefab() is not null)
                        yield return Run(Screens.TakeScreenshotRoutine(state, shot.StateParam ?? state.ScreenParams, outputDir?.Invoke() ?? "", config.WaitAnimationSeconds));
            }
        }
        Time.Scale = 1;
        yield return Wait.EndOfFrame;
        // InstantiateScreen switched on the canvas of each photographed layer, and the loop leaves
        // it on.
        Screens.UpdateVisibleLayers();
        OnScreenshotFinish?.Invoke();
    }

    /// <summary>Answers yes once, and no ever after.</summary>
    static Func<bool> Once()
    {
        bool asked = false;
        // The assignment itself yields true, so only the first call passes.
        return () => !asked && (asked = true);
    }
}
