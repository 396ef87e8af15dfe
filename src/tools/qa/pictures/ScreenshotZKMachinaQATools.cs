using System.Collections;

namespace Lunvik.QA;

/// <summary>Takes a picture of every screen of the game in each language, filled with examples.</summary>
public sealed class ScreenshotZKMachinaQATools : Component
{
    const string QA_TOOLS_BUNDLE = "qa-tools-bundle", QA_ZKMACHINA_SCREENSHOT_CONFIG = "ZKMachinaScreenshotConfig";

    List<string> languages = [];
    List<ScreenResolution> resolutions = [];
    int currentScreenshotLanguageIndex, currentScreenshotResolutionIndex;

    public required ToggleList LocalesToggles { get; init; }
    public required ToggleList ResolutionToggles { get; init; }

    protected override void OnCreated()
    {
        PictureLists.OfLanguages(LocalesToggles);
        PictureLists.OfResolutions(ResolutionToggles);
    }

    public void StartScreenshots()
    {
        if (BundleResources.LoadAsset<ZKMachinaScreenshotConfig>(QA_TOOLS_BUNDLE, QA_ZKMACHINA_SCREENSHOT_CONFIG) is not { } config)
        {
            ZKDebug.LogError($"Could not load {QA_ZKMACHINA_SCREENSHOT_CONFIG} file from bundle {QA_TOOLS_BUNDLE}");
            return;
        }
        languages = [.. LocalesToggles.GetSelectedItems<string>()];
        resolutions = [.. ResolutionToggles.GetSelectedItems<ScreenResolution>()];
        currentScreenshotLanguageIndex = currentScreenshotResolutionIndex = -1;
        PictureRun.Begin(Take(new() { WaitAnimationSeconds = config.WaitAnimationSeconds, Screenshots = [.. config.Screenshots.Select(new ExampleScreens().Fill)] }));
    }

    IEnumerator Take(ZKMachinaScreenshotConfig config)
    {
        var (flow, scene, isFinished) = (ZKMachina.Instance, Scenes.Active, false);
        void Finish() => isFinished = true;
        flow.OnScreenshotFinish += Finish;
        flow.TakeScreenshots(config, ChangeToNextLanguageStrategy, ChangeToNextResolutionStrategy, OutputDirectoryStrategy);
        yield return Wait.Until(() => isFinished);
        flow.OnScreenshotFinish -= Finish;
        BundleResources.UnloadBundle(QA_TOOLS_BUNDLE);
        // The picture of home has taken the place of the scene in which the player was.
        if (scene != Scenes.Active && flow.GetCurrentState() != ZKMachinaStates.HOME) flow.ForceStageDebugOnly(ZKMachinaStates.HOME);
    }

    bool ChangeToNextLanguageStrategy()
    {
        if (++currentScreenshotLanguageIndex >= languages.Count) return false;
        PictureRun.Speak(languages[currentScreenshotLanguageIndex]);
        currentScreenshotResolutionIndex = -1;
        return true;
    }

    bool ChangeToNextResolutionStrategy() => ++currentScreenshotResolutionIndex < resolutions.Count;

    string OutputDirectoryStrategy() => Path.Combine("Screenshots", Localisation.Language.Name);

    [Template("QATools/House/Screens")]
    static SceneObject Build()
    {
        var (languages, sizes, take) = (PictureLists.Make("language", 5, all: true), PictureLists.Make("resolution", 5), QALook.Key("Take all pictures", 360, Plain.Green));
        var tool = new ScreenshotZKMachinaQATools { LocalesToggles = languages.Get<ToggleList>()!, ResolutionToggles = sizes.Get<ToggleList>()! };
        take.Get<Button>()!.Clicked += tool.StartScreenshots;
        return QALook.Tool(Kit.Row(20, languages, sizes), take, QALook.Hint("Every screen opens once and is kept in the player's folder, under Screenshots and the language. The game is at home afterwards.")).With(_ => tool);
    }
}
