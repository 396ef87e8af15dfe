using System.Collections;
using Lunvik.House;
using Lunvik.Persistence;

namespace Lunvik.QA;

/// <summary>Takes a picture of every screen of the game in each language, filled with examples.</summary>
public sealed class ScreenshotZKMachinaQATools : Component
{
    const string QA_TOOLS_BUNDLE = "qa-tools-bundle", QA_ZKMACHINA_SCREENSHOT_CONFIG = "ZKMachinaScreenshotConfig";
    const float ButtonsCome = 1;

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
        // What the screens give and open on the way isn't the tester's to keep.
        PictureRun.Begin(Take(config, [.. LocalesToggles.GetSelectedItems<string>()], ResolutionToggles.GetSelectedItems<ScreenResolution>().Count()), then: NewBeginning.Remember());
    }

    static IEnumerator Take(ZKMachinaScreenshotConfig config, List<string> languages, int resolutions)
    {
        // After the picture of the map, the game no longer knows which house was open.
        string house = GameStatus.Instance.PlayerSystem.GetLastHouseVisited() ?? "1";
        foreach (string language in languages)
        {
            string folder = Path.Combine("Screenshots", language);
            PictureRun.Speak(language);
            yield return Open(house);
            yield return Wait.RealSeconds(ButtonsCome);
            PictureRun.Save(folder, $"{ZKMachinaStates.HOUSE}_none");
            yield return null;
            var examples = new ExampleScreens();
            yield return TakeAll(new() { WaitAnimationSeconds = config.WaitAnimationSeconds, Screenshots = [.. config.Screenshots.Select(examples.Fill)] }, folder, resolutions);
        }
        BundleResources.UnloadBundle(QA_TOOLS_BUNDLE);
    }

    /// <summary>Opens the house, whose rooms and places some screens show. After the last pictures of a language another scene is there.</summary>
    static IEnumerator Open(string house)
    {
        var flow = ZKMachina.Instance;
        GameStatus.Instance.OnboardingSystem.SkipIntroTutorial();
        // The map would wait behind its curtain for a new house's story.
        var houses = GameStatus.Instance.ProgressionSystem.houseSystem;
        houses.SetHouseIntroComicSeen(houses.GetLastUnlockedHouse());
        yield return Wait.Until(() => flow.IsIdle);
        if (HouseSceneController.GetInstance() is null) flow.ForceStageDebugOnly(ZKMachinaStates.HOUSE, new HouseSceneParams { HouseId = house, MinimumLoadTime = 0 });
        // Lessons and offers that open there by themselves are closed.
        while (!flow.IsIdle || flow.GetCurrentState() != ZKMachinaStates.HOUSE)
        {
            if (flow.IsIdle) flow.DispatchTrigger(ZKMachinaTriggers.BackKey);
            yield return null;
        }
    }

    static IEnumerator TakeAll(ZKMachinaScreenshotConfig screens, string folder, int resolutions)
    {
        var flow = ZKMachina.Instance;
        // Each call takes pictures in the language that the game speaks now.
        int languages = 1;
        bool isFinished = false;
        void Finish() => isFinished = true;
        flow.OnScreenshotFinish += Finish;
        flow.TakeScreenshots(screens, () => languages-- > 0, () => resolutions-- > 0, () => folder);
        yield return Wait.Until(() => isFinished);
        flow.OnScreenshotFinish -= Finish;
    }

    [Template("QATools/House/Screens")]
    static SceneObject Build()
    {
        var (languages, sizes, take) = (PictureLists.Make("language", 5, all: true), PictureLists.Make("resolution", 5), QALook.Key("Take all pictures", 360, Plain.Green));
        var tool = new ScreenshotZKMachinaQATools { LocalesToggles = languages.Get<ToggleList>()!, ResolutionToggles = sizes.Get<ToggleList>()! };
        take.Get<Button>()!.Clicked += tool.StartScreenshots;
        return QALook.Tool(Kit.Row(20, languages, sizes), take, QALook.Hint("Every screen opens once and is kept in the player's folder, under Screenshots and the language. Then the game begins again, as it was before. Escape ends it sooner.")).With(_ => tool);
    }
}
